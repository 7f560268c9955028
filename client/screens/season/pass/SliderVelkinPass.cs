using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The crowns towards the next tier, or towards more gold in the pot.</summary>
internal sealed class SliderVelkinPass : UI
{
    private const float Seconds = 0.5f;

    private readonly ImageHSBA fill = new() { Name = "Crowns", Filling = Fillings.FromLeft };
    private readonly LanguageUpdater text = Kit.Title(null, 32);
    private readonly ImageHSBA ticks = new() { Name = "Ticks", Opacity = 0.35f };
    private readonly ImageHSBA crown = new() { Name = "Crown" };
    private readonly ImageHSBA disc = new() { Name = "Tier" };
    private readonly Label textTier = Kit.BrightValue("", 36);
    private readonly ImageHSBA coin = new(Treasure.Gold) { Name = "Coin" };
    private readonly ClipPlayer player;
    private float filled = -1;

    /// <param name="isSmall">Without crown and ticks, as on home.</param>
    public SliderVelkinPass(bool isSmall = false)
    {
        player = new(this) { UsesRealTime = true };
        var bar = new Node { Name = "Bar" };
        bar.Add(new ImageHSBA(Sprites.Trough), fill);
        text.FitsBox = true;
        if (isSmall)
        {
            (text.FontSize, textTier.FontSize) = (20, 20);
            bar.Add(text.Fill(left: 4, right: 10, bottom: 2));
            disc.Add(textTier.Fill(bottom: 6));
            Add(bar.Place(-3, 0, 64, 28), disc.Place(52, -7, 42, 44), coin.Place(53, -6, 40, 40));
            return;
        }

        bar.Add(ticks, text.Fill(bottom: 2));
        disc.Add(textTier.Fill(bottom: 10));
        Add(bar.Place(56, 14, 530, 54), crown.Place(0, 0, 78, 78), disc.Place(562, 0, 84, 84), coin.Place(560, -2, 86, 86));
    }

    private static Sprite Divisions => Sprite.Of(ConfigData.config.CrownsPerTier, static crowns => new((canvas, rect) => Bars.Divisions(canvas, rect, crowns), margin: 0));

    protected override void Created() => this.Listen(MessageTypes.UpdateData, OnUpdateData);

    protected override void Appeared()
    {
        filled = -1;
        OnUpdateData();
    }

    protected override void Vanished() => player.Stop();

    private void OnUpdateData()
    {
        if (!ActiveInTree || ServiceProvider.gameService?.Season is not { } season
            || !ConfigExtraData.TryGetTeamColor(ServiceProvider.gameService.ProfileData.TeamColor, out var team))
        {
            return;
        }

        var isFull = PassProgress.IsBankFull;
        ticks.Sprite = Divisions;
        crown.Sprite = team.crown;
        fill.Sprite = Sprites.Filling(isFull ? Palette.Gold : team.tone);
        text.Word = isFull ? Words.PotIsFull : null;
        text.PostText = isFull ? "" : $"{season.Crowns}/{ConfigData.config.CrownsPerTier}";
        Fill(isFull ? 1 : (float)season.Crowns / Math.Max(1, ConfigData.config.CrownsPerTier));

        var next = PassProgress.Reached + 1;
        disc.Active = next < PassProgress.Tiers;
        coin.Active = !disc.Active;
        textTier.Text = $"{next}";
        disc.Sprite = Sprites.Round(PassProgress.Unlocked < next ? Buttons.Disabled : Palette.Sky);
    }

    /// <summary>Glides there, unless it has only just come into view.</summary>
    private void Fill(float part)
    {
        if (part == filled)
            return;
        if (filled < 0)
            fill.FillAmount = part;
        else
            player.Play(new Clip(Seconds).Move((float value) => fill.FillAmount = value, (0, fill.FillAmount), (Seconds, part, Ease.InOut)));
        filled = part;
    }
}
