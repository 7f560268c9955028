using Engine;
using Language;
using Look;
using Simulation.Cards;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;

namespace OrvClient.UI;

/// <summary>A card as a gift: it lies on its face until it is taken.</summary>
internal sealed class ItemDisplayCardFree : ItemDisplayCard
{
    private readonly ImageHSBA back = new() { Name = "Back" };
    private readonly ImageHSBA gift = new(Signs.Gift) { Name = "Gift" };
    private readonly LanguageUpdater textGift = Kit.Title(Words.AGift, 27);

    /// <summary>The player has just taken it.</summary>
    private bool playAnimation;

    public ItemDisplayCardFree()
    {
        textGift.FitsBox = true;
        back.Add(gift, textGift);
        Face.Add(back);
    }

    public override bool StaysBright => true;

    public override void OnBuy() => playAnimation = true;

    public override void Refresh(StoreItemState item, bool soldOut)
    {
        base.Refresh(item, soldOut);
        if (CardData.TryGet(item.Item, out var card) && ConfigExtraData.TryGetRarity(card.RarityType, out var rarity))
            back.Sprite = MenuPictures.BackOfCard(rarity.rarity);
        if (playAnimation && soldOut && ActiveInTree)
            Turn(() => ShowBack(false));
        else
            ShowBack(!soldOut);
        playAnimation = false;
    }

    protected override void Resized()
    {
        base.Resized();
        back.Place((Width - Tile.Width) / 2, (Height - Tile.Height - Line) / 2, Tile.Width, Tile.Height);
        gift.Fill(14, 16, 14, 16);
        textGift.Place(0, back.Height, back.Width, Line);
    }

    private void ShowBack(bool isBack) => (back.Active, Tile.Active) = (isBack, !isBack);
}
