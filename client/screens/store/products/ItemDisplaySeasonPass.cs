using Engine;
using Look;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Seasons;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;

namespace OrvClient.UI;

/// <summary>What the pass brings over the whole season, as this player gets it.</summary>
internal sealed class ItemDisplaySeasonPass : ItemDisplay
{
    private const int Columns = 3;
    private const int MostInStore = 4;
    private const int MostInWindow = 6;
    private const float HeroHeight = 400;

    private readonly bool isLarge;
    private readonly Node goods = new() { Name = "Goods" };
    private readonly ImageHSBA tower = new() { Name = "Tower" };
    private readonly ImageHSBA[] sideTowers = [new(), new()];
    private readonly List<(Sprite Picture, string Amount)> shown = [];

    /// <param name="isLarge">In a window of its own.</param>
    public ItemDisplaySeasonPass(bool isLarge)
    {
        this.isLarge = isLarge;
        if (!isLarge)
        {
            Add(goods, tower);
            return;
        }

        var hero = new Node { Name = "Hero" }.High(HeroHeight);
        hero.Add(
            new ImageHSBA(WareGround.Of(Palette.Violet, price: 2)),
            new ImageHSBA(MenuPictures.ChestRays).Place(62, -40, 460, 460),
            sideTowers[0].Place(20, 152, 180, 180),
            sideTowers[1].Place(384, 152, 180, 180),
            tower.Place(142, 70, 300, 300),
            Kit.Icon(Signs.Ticket).Place(22, 14, 96, 96),
            new ClockBox(DateCountdown.ToSeasonEnd()).Place(396, 24, 166, 46));
        Add(hero, goods);
    }

    public override void Refresh(StoreItemState item, bool soldOut)
    {
        var before = shown.ToArray();
        shown.Clear();
        Sum();
        if (shown.SequenceEqual(before))
            return;

        goods.Clear();
        if (isLarge)
            goods.Add(new ImageHSBA(Sprites.Tray));
        foreach (var (picture, amount) in shown.Take(isLarge ? MostInWindow : MostInStore))
        {
            var good = new Node { Name = "Good" };
            // What can't be counted lies on a tile: faces are cut off at their edges.
            if (amount == "")
                good.Add(new ImageHSBA(Sprites.Bubble).Fill(2, 4, 2, 4), new ImageHSBA(picture).Fill(8, 10, 8, 10));
            else
                good.Add(new ImageHSBA(picture).Fill(6, 0, 6, 12), Kit.BrightValue(amount, 28).Fill(top: isLarge ? 70 : 60));
            goods.Add(good);
        }

        Resized();
    }

    protected override void Resized()
    {
        if (!isLarge)
        {
            tower.Place(Width - 194, 0, 184, Height - 6);
            goods.Fill();
            for (var i = 0; i < goods.Children.Count; i++)
                goods.Children[i].Place(16 + i * 114, 82, 104, Height - 86);
            return;
        }

        goods.Place(0, HeroHeight + 16, Width, Height - HeroHeight - 16);
        var (width, height) = (Width / Columns, (goods.Height - 16) / 2);
        for (var i = 1; i < goods.Children.Count; i++)
            goods.Children[i].Place((i - 1) % Columns * width + width / 2 - 58, 8 + (i - 1) / Columns * height, 116, height);
    }

    /// <summary>What the player already has is there as what stands in for it.</summary>
    private void Sum()
    {
        tower.Sprite = sideTowers[0].Sprite = sideTowers[1].Sprite = null;
        var (gold, gems) = (0, 0);
        var chests = new SortedDictionary<int, int>(Comparer<int>.Create(static (a, b) => b - a));
        var looks = new List<(Sprite, string)>();
        foreach (var (i, tier) in SeasonData.Current.Tiers.Index())
        {
            if (tier.PassRewards.Count == 0 || tier.PassRewards[0].GetReward(ServiceProvider.gameService.Season.Pass, i) is not { } reward)
                continue;
            switch (reward.Content)
            {
                case ContentTypes.Gold:
                    gold += reward.Amount;
                    break;
                case ContentTypes.Gems:
                    gems += reward.Amount;
                    break;
                case ContentTypes.Chests:
                    chests[reward.Type] = chests.GetValueOrDefault(reward.Type) + 1;
                    break;
                case ContentTypes.Avatar when ConfigExtraData.TryGetAvatar(reward.Type, out var avatar):
                    looks.Add((avatar.avatarImage, ""));
                    break;
                case ContentTypes.TeamColor when ConfigExtraData.TryGetTeamColor(reward.Type, out var colour):
                    looks.Add((colour.crystal, ""));
                    break;
                case ContentTypes.Emote when ConfigExtraData.TryGetEmote(reward.Type, out var emote):
                    looks.Add((emote.still, ""));
                    break;
                case ContentTypes.TowerSkin when ConfigExtraData.TryGetTowerSkin(reward.Type, out var skin):
                    tower.Sprite = skin.picture;
                    foreach (var side in sideTowers)
                        side.Sprite = skin.miniature;
                    break;
            }
        }

        if (gold > 0 && ConfigExtraData.TryGetResource((int)ResourceTypes.Gold_bag, out var sack))
            shown.Add((sack.spriteImage, $"{gold}"));
        foreach (var (type, amount) in chests.Take(1))
        {
            if (!ConfigExtraData.TryGetChest(type, out var chest))
                continue;
            shown.Add((chest.closed, $"x{amount}"));
            // For whoever has the season's tower already, the best chest stands there.
            tower.Sprite ??= chest.closed;
        }

        if (gems > 0 && ConfigExtraData.TryGetResource((int)ResourceTypes.Gem_pile, out var pile))
            shown.Add((pile.spriteImage, $"{gems}"));
        shown.AddRange(looks);
    }
}
