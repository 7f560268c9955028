using Simulation;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;

namespace Content.Tests;

[Collection(nameof(LoadedContent))]
public class BattleTests
{
    public static TheoryData<CardTypes> Cards => [.. Content.Cards.AllCards.InOrder.Select(card => card.Type)];

    /// <summary>Both sides play the card on both lanes, again and again, so that it meets itself and the towers.</summary>
    [Theory]
    [MemberData(nameof(Cards))]
    public void A_card_works_at_every_level(CardTypes type)
    {
        var card = CardData.Data[(int)type];
        var output = Console.Out;
        var complaints = new StringWriter();
        Console.SetOut(complaints);
        try
        {
            for (var level = 1; level <= RarityData.Data[card.RarityType].MaxLevel; level++)
                Assert.True(Plays(card, level) >= 4, $"level {level}");
        }
        finally
        {
            Console.SetOut(output);
        }

        Assert.Empty(complaints.ToString());
    }

    /// <summary>Nobody defends: whatever the card does to the towers, it must do from either end.</summary>
    [Theory]
    [MemberData(nameof(Cards))]
    public void Neither_end_of_the_board_has_an_edge(CardTypes type) => Assert.Equal(Damage(type, 0), Damage(type, 1));

    private static int Damage(CardTypes type, int team)
    {
        const int steps = 600;
        var config = Config((int)type, level: 1);
        var simulator = new Simulator(config);
        var state = simulator.Step([Play(config.PlayerInfos[team], (int)type, 850, 350)], generateState: true)!;
        Assert.NotEmpty(state.validInputs);
        var lowest = int.MaxValue;
        for (var step = 1; step < steps && !state.finished; step++)
        {
            lowest = Math.Min(lowest, state.units.Where(unit => unit.team != team).Sum(unit => unit.hpCurrent));
            state = simulator.Step(null, generateState: true)!;
        }

        return lowest;
    }

    private static int Plays(CardData card, int level)
    {
        const int steps = 500;
        var config = Config(card.Type, level);
        var simulator = new Simulator(config);
        var played = 0;
        for (var step = 0; step < steps; step++)
        {
            var lane = step / 10 % 2 == 0 ? 350 : 1450;
            var inputs = config.PlayerInfos.Where(_ => step % 10 == 0)
                .Select(player => Play(player, card.Type, 1250, player.Team == 0 ? lane : 1800 - lane));
            played += simulator.Step([.. inputs], generateState: true)!.validInputs.Length;
        }

        return played;
    }

    private static BattleConfig Config(int card, int level)
    {
        var config = new BattleConfig { MatchType = Content.Board.Matches.Tutorial };
        for (var team = 0; team < Const.TEAMS; team++)
        {
            config.PlayerInfos.Add(new PlayerInfo
            {
                PlayerId = new Guid(team + 1, 0, 0, new byte[8]),
                Team = team,
                Level = 1,
                Deck = { new Card { Type = card, Level = level } },
            });
        }

        return config;
    }

    private static PlayerInput Play(PlayerInfo player, int card, int x, int y) =>
        new() { PlayerId = player.PlayerId, Value = card, Position = new Position { X = x, Y = y } };
}
