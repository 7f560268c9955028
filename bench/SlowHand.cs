using Simulation;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.States;

namespace Bench;

/// <summary>Plays any card, anywhere, every eight seconds, like somebody who is still finding out what cards are.</summary>
internal sealed class SlowHand(Simulator simulator, Guid player)
{
    private const int Pause = 80;

    private readonly Random random = new(simulator.battleConfig.PlayerInfos[0].DeckSeed);
    private int inputs;

    public PlayerInput? Play(SimulationStepState state)
    {
        if (state.step % Pause != Pause - 1)
            return null;

        var hand = state.playerStepState!.Value[0];
        var card = hand.cards.currentCards.FirstOrDefault(card => card != CardData.NONE && CardData.Data[card].ElixirCost <= hand.elixir);
        if (card == CardData.NONE)
            return null;

        var data = CardData.Data[card];
        var position = new Position { X = random.Next(simulator.Size.x), Y = random.Next(simulator.Size.y) };
        simulator.GetValidPosition(position, 0, 0, data.Restricted, data.EffectDefinition.SpawnerParameters == null);
        return new PlayerInput { PlayerId = player, Value = card, Position = position, InputId = inputs++ };
    }
}
