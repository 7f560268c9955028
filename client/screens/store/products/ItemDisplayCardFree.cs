using Engine;
using Language;
using Look;
using Simulation.Cards;
using SkiaSharp;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;

namespace OrvClient.UI;

/// <summary>A card as a gift: it lies on its face until it is taken, and then tells what it is.</summary>
internal sealed class ItemDisplayCardFree : ItemDisplayCard
{
    private readonly ImageHSBA back = new() { Name = "Back" };
    private readonly ImageHSBA gift = new(Signs.Gift) { Name = "Gift" };
    private readonly LanguageUpdater nameLineOneLanguage = Kit.Title(null, 27);
    private Words? wordCardName;

    /// <summary>The player has just taken it.</summary>
    private bool playAnimation;

    public ItemDisplayCardFree()
    {
        nameLineOneLanguage.FitsBox = true;
        textAmount.FontSize = 30;
        back.Add(gift);
        Face.Add(back, nameLineOneLanguage);
    }

    public override bool StaysBright => true;

    public override void OnBuy() => playAnimation = true;

    public override void Refresh(StoreItemState item, bool soldOut)
    {
        base.Refresh(item, soldOut);
        if (CardData.TryGet(item.Item, out var card) && ConfigExtraData.TryGetRarity(card.RarityType, out var rarity))
            back.Sprite = MenuPictures.BackOfCard(rarity.rarity);
        wordCardName = ConfigExtraData.NameOf(item.ContentType, item.Item);
        if (playAnimation && soldOut && ActiveInTree)
            Turn(() => ShowBack(false));
        else
            ShowBack(!soldOut);
        playAnimation = false;
    }

    protected override void Resized()
    {
        base.Resized();
        var (left, top) = ((Width - Tile.Width) / 2, (Height - Tile.Height - Line) / 2);
        back.Place(left, top, Tile.Width, Tile.Height);
        gift.Fill(14, 16, 14, 16);
        nameLineOneLanguage.Place(4, top + Tile.Height, Width - 8, Line);
        // The name has the line below, so the amount stands in the corner of the card.
        textAmount.On(SKTextAlign.Right).Place(left, top + 6, Tile.Width - 10, Line);
    }

    private void ShowBack(bool isBack)
    {
        back.Active = isBack;
        Tile.Active = textAmount.Active = !isBack;
        nameLineOneLanguage.Word = isBack ? Words.AGift : wordCardName;
    }
}
