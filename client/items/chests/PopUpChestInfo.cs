using Engine;
using Language;
using Look;
using OrvClient.Services;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A note beside a chest: what is in it, in the player's arena. It goes with the next press elsewhere.</summary>
public sealed class PopUpChestInfo : UI
{
    private const float Wide = 376;
    private const float TipInset = 70;
    private const float Line = 36;

    private static readonly Rarity[] rarities = [Rarity.Rare, Rarity.Epic, Rarity.Legendary];

    private readonly NoteGround ground = new(Palette.Ivory);
    private readonly Node body = new() { Name = "Body" };
    private readonly Label textGold = Kit.Value("", 32).On(SKTextAlign.Left);
    private readonly Label textTotalCards = Kit.Value("", 32).On(SKTextAlign.Left);
    private readonly Label[] textsRaritiesCards = [.. rarities.Select(static _ => Kit.BrightValue("", 32))];
    private readonly Node[] iconsRarities;
    private readonly LanguageUpdater objectTextProbability = Kit.Text(Words.CardsByChance, 24);
    private readonly LanguageUpdater objectChancesOfLegendaryCard = Kit.Text(Words.PerhapsLegendary, 24);

    public PopUpChestInfo()
    {
        StartsHidden = true;
        textGold.FitsBox = true;
        iconsRarities = [.. rarities.Select((rarity, i) => new CardBack(rarity, textsRaritiesCards[i], top: 76))];
        body.Add(Kit.Icon(Treasure.Gold).Place(24, 20, 52, 52), textGold.Place(82, 22, 122, 48),
            Kit.Icon(Signs.Cards).Place(212, 20, 52, 52), textTotalCards.Place(274, 22, 90, 48), objectTextProbability, objectChancesOfLegendaryCard);
        body.Add(iconsRarities);
        Add(ground, body, new AutoHideClickOutside(this) { forceHideOnDrag = true, onHide = Hide });
    }

    public void Show(ChestDisplayer chestDisplayer)
    {
        chestDisplayer.LoadChestInfo(
            ServiceProvider.gameService.ProfileData.ArenaLevel, textGold, textTotalCards, textsRaritiesCards, iconsRarities, out var hasChancesOfLegendaryCard);
        objectTextProbability.Active = !chestDisplayer.HasSpecialCards;
        objectChancesOfLegendaryCard.Active = hasChancesOfLegendaryCard;
        var height = PlaceCards();

        this.Sized(Wide, height + NoteGround.Tip);
        var (lowerLeft, _, upperRight, _) = chestDisplayer.Corners;
        var isBelow = lowerLeft.Y - Height > NoteGround.Margin;
        // Towards the middle of the screen.
        ground.PointAt(chestDisplayer, fromAbove: !isBelow, lean: (Wide / 2 - TipInset) * (lowerLeft.X + upperRight.X > Stage.ViewSize.X ? -1 : 1));
        body.Fill(top: isBelow ? NoteGround.Tip : 0, bottom: isBelow ? 0 : NoteGround.Tip);
        Active = false;
        Active = true;
        this.Pop(0.6f);
    }

    public void Hide() => Active = false;

    /// <returns>How high the note is.</returns>
    private float PlaceCards()
    {
        var shown = iconsRarities.Where(static icon => icon.Active).ToList();
        for (var i = 0; i < shown.Count; i++)
            shown[i].Place(Wide / 2 + (i - shown.Count / 2f) * 114 + 9, 84, 96, 126);
        var height = shown.Count > 0 ? 228f : 84;
        var texts = new[] { objectTextProbability, objectChancesOfLegendaryCard }.Where(static text => text.Active).ToList();
        for (var i = 0; i < texts.Count; i++)
            texts[i].Place(14, height - 10 + i * Line, Wide - 28, 44);
        return texts.Count > 0 ? height + 10 + texts.Count * Line : height;
    }
}
