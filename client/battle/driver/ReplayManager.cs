using System.Numerics;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.States;
using Simulation.Utils;
using static Simulation.Messages.PlayerInput.Types;

namespace OrvClient.Battles;

/// <summary>A recorded battle, with both hands to be seen.</summary>
public sealed class ReplayManager : BattleManagerBase
{
    public static readonly Vector2 Offset = new(-9, -16);

    private readonly AreaInputCards areaInputCards = new();
    private readonly PanelPlayerCards[] teamPlayers;

    public ReplayManager() : base(Offset, new BattleHudController(isReplay: true))
    {
        PanelPlayerCards Panel(PlayerInfo player, int teamOnScreen, TeamColorPrefabData color) =>
            new(Simulator.playersDictionary[player.PlayerId].deck, teamOnScreen, positionTransformer, areaInputCards, color, isReplay: true);
        teamPlayers = [Panel(team0, 0, teamColor0), Panel(team1, 1, teamColor1)];
        // In a replay nobody places cards, so a touched one doesn't darken the board.
        restrictedZoneController.Active = false;
        Add(areaInputCards);
        Add(teamPlayers);
        Add(hudController, new BattleSpeedController(isReplay: true), new CanvasBattleDynamicUI(hudController));
    }

    public override ButtonCardSlot? GetButtonCardSlots(int index) => null;

    public override bool SendCardInput(int cardType, Vector2i position, GhostContainer ghostContainer) => false;

    protected override void Created()
    {
        base.Created();
        if (ServiceProvider.battleService.BattleMessage is { ReconnectionMessage: { } history } message)
        {
            currentStep = Math.Max(message.Step - 10, 0);
            Worker.Receive(history, []);
        }

        StartBattle();
    }

    protected override void ProcessStepInput(PlayerInput input)
    {
        var team = team0.PlayerId.Equals(input.PlayerId) ? 0 : 1;
        switch (input.Type)
        {
            case PlayerInputTypes.SelectCard:
                MessageManager.SendMessage(MessageTypes.BattleCardSelected, new CardSelectedMessage { teamOnScreen = team, cardType = input.Value });
                break;
            case PlayerInputTypes.Chat:
                MessageManager.SendMessage(MessageTypes.ChatIngameReceive, new IngameChatMessage(input.ChatType, input.Value, team));
                break;
            case PlayerInputTypes.PlayCard:
                var position = input.Position.ToVector2i();
                if (team == 1)
                    Simulator.RotatePosition(ref position);
                ShowClock(position, input.Value, team == 0 ? teamColor0 : teamColor1);
                break;
        }
    }

    protected override void StepDrawn(Course course, SimulationStepState state)
    {
        foreach (var player in state.playerStepState!.Value)
            teamPlayers[player.playerId == team0.PlayerId ? 0 : 1].Show(player.cards, []);
    }
}
