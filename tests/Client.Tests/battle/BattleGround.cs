using System.Numerics;
using System.Runtime.CompilerServices;
using Client.Tests.UI;
using Engine;
using Language;
using OrvClient.Battles;
using OrvClient.Services;

namespace Client.Tests.Battles;

/// <summary>A battle on a stage, whose worker follows the frames.</summary>
internal sealed class BattleGround : IDisposable
{
    private readonly BattleTime time = new(new DateTimeOffset(2026, 5, 1, 12, 0, 0, TimeSpan.Zero));

    /// <param name="start">Begins the battle, once its clock runs.</param>
    /// <param name="isReplay">Watches it instead of playing.</param>
    public BattleGround(Func<SampleBattle> start, bool isReplay = false)
    {
        Given.Start();
        LanguageConfig.Instance.SetLanguage(0);
        ServiceProvider.host = new(Given.Platform()) { Time = time };
        Host = new(BattlePages.Begin(() => Service = start(), isReplay));
    }

    public TestHost Host { get; }
    public SampleBattle Service { get; private set; } = null!;
    public BattleManagerBase Battle => BattleManagerBase.Instance;

    public int Elixir => int.Parse(Host.Find<PanelElixir>().Find<Label>()!.Text);

    public IEnumerable<BattleCardButton> Hand => Host.Find<PanelPlayerCards>().buttonCardSlots
        .Select(slot => slot.rectTransfrom.Children.OfType<BattleCardButton>().FirstOrDefault(card => card.Active)).OfType<BattleCardButton>();

    public void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            Compute();
            Host.Frames();
        }
    }

    /// <summary>The battle goes on while the screen stands still.</summary>
    public void Hang(int frames)
    {
        for (var i = 0; i < frames; i++)
            Compute();
    }

    /// <summary>Until a step has been drawn.</summary>
    public void Until(int step) => Until(() => Battle.GetCurrentStep() > step, $"step {step}");

    public void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string awaited = "")
    {
        for (var i = 0; !condition(); i++)
        {
            Assert.True(i < 20_000, $"Waited in vain for {awaited}, until step {Battle.GetCurrentStep()}.");
            Frames();
        }
    }

    /// <summary>Takes a card and carries it to a place of the view without letting go.</summary>
    public void Carry(BattleCardButton card, Vector2 place)
    {
        var from = card.ToView(card.Size / 2);
        Host.Press(from);
        Host.Move(Vector2.Lerp(from, place, 0.5f));
        Host.Move(place);
    }

    public void Dispose() => Host.Dispose();

    private void Compute()
    {
        time.Advance(TimeSpan.FromSeconds(TestHost.FrameSeconds));
        time.AwaitWorker(Battle.Worker);
    }
}
