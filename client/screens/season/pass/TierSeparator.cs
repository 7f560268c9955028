using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>
/// Between what is reached and what is to come. For gems, the cloth is unrolled by one more tier; while that isn't open
/// yet, a press tells when it will be.
/// </summary>
internal sealed class TierSeparator : UI
{
    public const float Tall = 96;

    private static readonly Sprite crystal = Sprite.Icon(Treasure.Crystal(Palette.Sky));
    private static readonly Sprite sleepingCrystal = Sprite.Icon(Treasure.Crystal(Palette.Grey));

    private readonly TurningRays shine = new(MenuPictures.ChestRays, speed: -12);
    private readonly BlockButton button = Kit.Round(Treasure.Crystal(Palette.Sky), Palette.Gold);
    private readonly Hint popUpInfo = Kit.Hint(Words.TierOpensIn);
    private readonly DateCountdown timer = DateCountdown.ToNextDay();

    public TierSeparator()
    {
        timer.Active = timer.Visible = false;
        timer.onUpdate = time => popUpInfo.Text.PostText = $"\n{time}";
        Add(shine.Place(250, -62, 220, 220), button.Place(308, -4, 104, 108), timer, popUpInfo);
        button.onClick += OnClick;
    }

    private static bool IsForSale => PassProgress.Reached < PassProgress.Unlocked;

    public void Refresh()
    {
        popUpInfo.Text.SetValue(0, $"{PassProgress.Unlocked + 1}");
        shine.Active = IsForSale;
        button.Tone = IsForSale ? Palette.Gold : Buttons.Disabled;
        button.Icon!.Sprite = IsForSale ? crystal : sleepingCrystal;
        if (IsForSale)
            popUpInfo.Hide();
    }

    protected override void Update()
    {
        // The time is only shown together with the note.
        if (timer.Active && !popUpInfo.Active)
            timer.Active = false;
    }

    private void OnClick()
    {
        if (IsForSale)
        {
            Above<CanvasVelkinPass>()?.ShowPopUpBuyTier();
            return;
        }

        timer.Active = true;
        popUpInfo.Toggle(button);
    }
}
