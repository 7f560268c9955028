using Simulation;
using Simulation.Cards;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.Tutorial;

namespace Content.Tests;

/// <summary>The tutorial's battles, against what a player does who was told where to tap.</summary>
[Collection(nameof(LoadedContent))]
public class TutorialTests(LoadedContent content)
{
    private const int Tutorial = 1;
    private const int DeckSeed = 2;

    private static readonly Guid player = new(1, 0, 0, new byte[8]);
    private static readonly Guid tutor = new(2, 0, 0, new byte[8]);

    /// <summary>From which step each card is played, from which slot of the hand, and where.</summary>
    [Theory]
    [InlineData(0, new[] { 5, 1, 1250, 350 }, new[] { 45, 1, 1250, 350 }, new[] { 86, 2, 1250, 1450 })]
    [InlineData(0, new[] { 20, 1, 850, 350 }, new[] { 60, 1, 450, 750 }, new[] { 100, 2, 850, 1450 })]
    [InlineData(3, new[] { 30, 0, 1200, 350 }, new[] { 33, 0, 1100, 350 }, new[] { 36, 0, 1000, 350 })]
    [InlineData(3, new[] { 40, 0, 1200, 350 }, new[] { 55, 0, 1100, 350 }, new[] { 70, 0, 1000, 350 })]
    public void The_three_guided_plays_win(int tutorialStep, params int[][] plays)
    {
        var next = 0;
        Assert.Equal(0, Fight(tutorialStep, (simulator, step) =>
        {
            if (next == plays.Length || step < plays[next][0])
                return null;
            var card = simulator.playersDictionary[player].cards.currentCards[plays[next][1]];
            Assert.Equal(Simulation.Effects.EffectDefinition.Types.EffectModules.Spawner, CardData.Data[card].EffectDefinition.Type);
            return Play(card, plays[next][2], plays[next++][3]);
        }));
    }

    /// <summary>Any card, anywhere, every now and then.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void The_last_opponent_loses_to_a_beginner(int seed)
    {
        var random = new Random(seed);
        Assert.Equal(0, Fight(6, (simulator, step) => step % 50 != 0
            ? null
            : Play(simulator.playersDictionary[player].cards.currentCards[random.Next(4)], random.Next(400, 1450), random.Next(200, 1600))));
    }

    /// <summary>Every 15 seconds a card that can be paid, somewhere on the own half.</summary>
    [Fact]
    public void The_last_opponent_loses_to_a_slow_beginner_nine_times_in_ten()
    {
        var won = 0;
        for (var seed = 0; seed < 40; seed++)
        {
            var random = new Random(seed);
            won += Fight(6, (simulator, step) =>
            {
                if (step % 150 != 149)
                    return null;
                var own = simulator.playersDictionary[player];
                var payable = own.cards.currentCards.Where(card => CardData.Data[card].ElixirCost <= own.elixir.Value).ToArray();
                return payable.Length == 0 ? null : Play(payable[random.Next(payable.Length)], random.Next(400, 1300), random.Next(200, 1600));
            }) == 0 ? 1 : 0;
        }

        Assert.InRange(won, 36, 40);
    }

    /// <summary>The team that wins.</summary>
    private int Fight(int tutorialStep, Func<Simulator, int, PlayerInput?> play)
    {
        var script = BattleTutorial.Parser.ParseFrom(File.ReadAllBytes($"{content.Folder}/{StarterContent.TutorialFolder}/{tutorialStep}"));
        var match = MatchData.Data[Tutorial];
        var tutorsPlays = script.GetStepMessages(tutor, match.TotalSteps + match.ExtraSteps);
        var simulator = new Simulator(new BattleConfig
        {
            MatchType = Tutorial,
            PlayerInfos =
            {
                Player(player, 0, Deck(tutorialStep)),
                Player(tutor, 1, script.Deck),
            },
        });
        for (var step = 0; ; step++)
        {
            var inputs = tutorsPlays[step]?.PlayerInputs.ToList() ?? [];
            if (play(simulator, step) is { } input)
                inputs.Add(input);
            if (simulator.Step(inputs, generateState: true)!.finished)
                return simulator.TeamWin;
        }
    }

    /// <summary>Before the last battle, the new cards have been taken into it.</summary>
    private static IEnumerable<int> Deck(int tutorialStep)
    {
        var deck = CardData.List.Where(card => card.TutorialStarter).Select(card => card.Type).ToArray();
        foreach (var card in tutorialStep == 6 ? FirstDeck.UseCards : [])
            deck[card.DeckSlot] = card.CardType;
        return deck;
    }

    private static PlayerInfo Player(Guid id, int team, IEnumerable<int> deck) => new()
    {
        PlayerId = id,
        Team = team,
        Level = 1,
        DeckSeed = DeckSeed,
        Deck = { deck.Select(card => new Card { Type = card, Level = 1 }) },
    };

    private static PlayerInput Play(int card, int x, int y) =>
        new() { PlayerId = player, Value = card, Position = new Position { X = x, Y = y } };
}
