using Simulation;
using Simulation.Ids;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.Opponent;
using Simulation.States;
using Simulation.Units;
using static Simulation.Messages.PlayerInput.Types;

namespace Server.Battles;

/// <summary>The computer in the seat of a neighbour: plays, and now and then has something to say.</summary>
internal sealed class StandIn
{
    private const int Percent = 100;

    // Before this step, both players are still being introduced, and nobody would see a greeting.
    private const int Greeting = 60;

    // Steps between two remarks: more would be a nuisance.
    private const int Pause = 100;

    // After 14 s without a card, the player would think that nobody is there.
    private const int FirstCardPatience = 140;

    // A main tower with a smaller share of its health won't last.
    private const float Doomed = 0.2f;

    private readonly Random random;
    private readonly Seat seat;
    private readonly ComputerPlayer player;
    private readonly int lastSteps;
    private PlayerInput? remark;
    private int remarkStep;
    private int quietUntil;
    private int[] crowns = [0, 0];
    private bool hasPraised;

    public StandIn(Simulator simulator, BattleConfig config, Seat seat, Skill skill, Random random)
    {
        this.random = random;
        this.seat = seat;
        player = new ComputerPlayer(simulator, seat.Info.PlayerId, skill, new BattleRandom(random.Next()));
        lastSteps = MatchData.TryGet(config.MatchType, out var match) ? match.TotalSteps - Pause : int.MaxValue;
        Plan(60, Greeting, ChatTypes.Text, (int)TextEmoteTypes.GoodLuck);
        Plan(60, Greeting, ChatTypes.Emote, (int)EmoteTypes.Peasant_happy);
    }

    /// <summary>Leaves the first card to the player for a while, so that somebody who has never won can look around first.</summary>
    public bool WaitsForFirstCard { get; set; }

    /// <summary>What it does after a step, mostly nothing.</summary>
    public IEnumerable<PlayerInput> Act(SimulationStepState state)
    {
        var others = state.validInputs.Where(input => !input.PlayerId.Equals(seat.Info.PlayerId)).ToArray();
        WaitsForFirstCard &= state.step < FirstCardPatience && others.All(input => input.Type != PlayerInputTypes.PlayCard);
        if (!WaitsForFirstCard && player.Play(state) is { } card)
            yield return card;

        Consider(state, others);
        if (remark == null || state.step < remarkStep)
            yield break;
        yield return remark;
        remark = null;
        quietUntil = state.step + Pause;
    }

    private void Consider(SimulationStepState state, PlayerInput[] others)
    {
        if (state.points is { } points && !points.SequenceEqual(crowns))
        {
            var hasTaken = points[seat.Info.Team] > crowns[seat.Info.Team];
            crowns = [.. points];
            Plan(50, state.step + 8, ChatTypes.Emote, (int)(hasTaken ? EmoteTypes.Mage_Happy : EmoteTypes.Bowman_sad), (int)EmoteTypes.StoneGolem_special_1);
            Plan(40, state.step + 8, ChatTypes.Text, (int)(hasTaken ? TextEmoteTypes.Wow : TextEmoteTypes.Oops), (int)TextEmoteTypes.Wow);
        }

        if (others.Any(input => input.Type == PlayerInputTypes.Chat))
            Plan(50, state.step + 15, ChatTypes.Text, (int)TextEmoteTypes.ThankYou, (int)TextEmoteTypes.WellPlayed);

        if (!hasPraised && (state.step >= lastSteps || state.units.Any(unit => unit.type == UnitData.MainTowerId && unit.hpCurrent < unit.hpMax * Doomed)))
        {
            hasPraised = true;
            Plan(60, state.step + 5, ChatTypes.Text, (int)TextEmoteTypes.GoodGame, (int)TextEmoteTypes.GoodGame);
        }
    }

    /// <summary>Plans a remark, unless another one is planned.</summary>
    private void Plan(int chance, int step, ChatTypes type, params int[] choice)
    {
        if (remark != null || step < quietUntil || random.Next(Percent) >= chance)
            return;

        remarkStep = step + random.Next(10);
        remark = new PlayerInput { Type = PlayerInputTypes.Chat, PlayerId = seat.Info.PlayerId, ChatType = type, Value = choice[random.Next(choice.Length)] };
    }
}
