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

    private static int Plays(CardData card, int level)
    {
        const int steps = 500;
        var config = new BattleConfig { MatchType = Const.NORMALBATTLE_MATCH };
        for (var team = 0; team < Const.TEAMS; team++)
        {
            config.PlayerInfos.Add(new PlayerInfo
            {
                PlayerId = new Guid(team + 1, 0, 0, new byte[8]),
                Team = team,
                Level = 1,
                Deck = { new Card { Type = card.Type, Level = level } },
            });
        }

        var simulator = new Simulator(config);
        var played = 0;
        for (var step = 0; step < steps; step++)
        {
            var lane = step / 10 % 2 == 0 ? 350 : 1450;
            var inputs = config.PlayerInfos.Where(_ => step % 10 == 0).Select(player => new PlayerInput
            {
                PlayerId = player.PlayerId,
                Value = card.Type,
                Position = new Position { X = 1250, Y = player.Team == 0 ? lane : 1800 - lane },
            });
            played += simulator.Step([.. inputs], generateState: true)!.validInputs.Length;
        }

        return played;
    }
}
