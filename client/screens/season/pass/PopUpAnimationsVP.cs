using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Applause over the whole window: a tier was unrolled, or the pass is there. A press ends it.</summary>
internal sealed class PopUpAnimationsVP : PopUp
{
    private const float Seconds = 2.6f;
    private const float Fade = 0.25f;

    private static readonly Sprite crystal = Sprite.Icon(Treasure.Crystal(Palette.Sky));

    private readonly Node applause = new() { Name = "Applause" };
    private readonly Node parts = new() { Name = "Parts" };
    private readonly ImageHSBA rays = new(MenuPictures.ChestRays) { Name = "Rays" };
    private readonly ImageHSBA confetti = new(PassPictures.Confetti) { Name = "Confetti" };
    private readonly ImageHSBA picture = new() { Name = "Picture" };
    private readonly Label textTier = Kit.BrightValue("", 170);
    private readonly Ribbon title = new(null, Palette.Violet, 56) { AnchoredPosition = new(0, -800) };
    private readonly ClipPlayer player;

    public PopUpAnimationsVP()
    {
        executeAnimation = false;
        player = new(this) { UsesRealTime = true };
        parts.Add(rays.Place(-200, 0, 1120, 1120), confetti.Place(10, 120, 700, 900),
            picture.Place(160, 360, 400, 400), textTier.Place(210, 450, 300, 200), title);
        applause.Add(new Fog(Palette.Ink.WithAlpha(165)), parts);
        Add(applause);
    }

    public bool IsShown => Active && !StartsHidden;

    /// <summary>What is or was celebrated last.</summary>
    public bool IsForPass { get; private set; }

    public void ShowTierUnlocked(int tier)
    {
        IsForPass = false;
        picture.Sprite = crystal;
        textTier.Text = $"{tier}";
        Play(Words.Tier, $" {tier}!", new Clip(Seconds)
            .Move((float y) => picture.AnchoredPosition = picture.AnchoredPosition with { Y = y }, (0, 300), (0.35f, -560, Ease.In), (0.45f, -530, Ease.Out), (0.55f, -560, Ease.In))
            .Move((float scale) => textTier.Scale = new(scale), (0, 0), (0.5f, 0), (0.51f, 2.4f), (0.75f, 1, Ease.In))
            .At(0.35f, static () => Singleton.Instance.SoundPlayer.PlaySound(Sounds.Landing))
            .At(0.75f, static () => Singleton.Instance.SoundPlayer.PlaySound(Sounds.LevelUp, duckMusic: true)));
    }

    public void ShowPass()
    {
        IsForPass = true;
        picture.Sprite = Sprite.Icon(Signs.Ticket);
        textTier.Text = "";
        Play(Words.SeasonPass, "!", new Clip(Seconds)
            .Move((float angle) => picture.Rotation = angle, (0, -720), (0.7f, 0, Ease.Out))
            .Move((float scale) => picture.Scale = new(scale), (0, 0), (0.7f, 1, Ease.Overshoot))
            .At(0.05f, static () => Singleton.Instance.SoundPlayer.PlaySound(Sounds.RareReward, duckMusic: true)));
    }

    /// <summary>Only the fog, which stays until it is hidden.</summary>
    public void Show()
    {
        IsForPass = parts.Active = false;
        Open(new Clip(Fade).Move((float opacity) => applause.Opacity = opacity, (0, 0), (Fade, 1)));
    }

    protected override void Vanished()
    {
        player.Stop();
        // Put away with its window.
        Active = false;
    }

    private void Play(Words word, string after, Clip clip)
    {
        (title.Label.Word, title.Label.PostText) = (word, after);
        (picture.Rotation, picture.Scale) = (0, new(1));
        picture.Place(160, 360, 400, 400);
        parts.Active = true;
        Open(clip
            .Move((float opacity) => applause.Opacity = opacity, (0, 0), (Fade, 1), (Seconds - Fade, 1), (Seconds, 0))
            .Move((float angle) => rays.Rotation = angle, (0, 0), (Seconds, -30))
            .Move((float y) => confetti.AnchoredPosition = confetti.AnchoredPosition with { Y = y }, (0, 300), (Seconds, -760, Ease.Out))
            .Move((float scale) => title.Scale = new(scale), (0, 0), (0.7f, 0), (1, 1, Ease.Overshoot))
            .At(Seconds, Hide));
    }

    private void Open(Clip clip)
    {
        ShowPopUp();
        Window.Block(this);
        player.Play(clip);
    }
}
