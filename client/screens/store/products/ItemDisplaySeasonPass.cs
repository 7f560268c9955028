using Engine;
using Look;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Seasons;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;

namespace OrvClient.UI;

/// <summary>
/// What the pass brings over the whole season, as this player gets it: the towers, a row of what can be counted, and a row
/// of faces, colours and emotes. In the place of what the player already has stands what the tier gives instead.
/// </summary>
internal sealed class ItemDisplaySeasonPass : ItemDisplay
{
    private const float HeroHeight = 400;

    private readonly bool isLarge;
    private readonly Node amounts = new() { Name = "Amounts" };
    private readonly Node looks = new() { Name = "Looks" };
    private readonly ImageHSBA tower = new() { Name = "Tower" };
    private readonly ImageHSBA[] sideTowers = [new(), new()];
    private readonly AlternativeSeasonResourceDisplay alternativeTowerDisplayer = new();
    private Tier[] shown = [];

    /// <param name="isLarge">In a window of its own.</param>
    public ItemDisplaySeasonPass(bool isLarge)
    {
        this.isLarge = isLarge;
        tower.Add(alternativeTowerDisplayer);
        if (!isLarge)
        {
            Add(amounts, looks, tower);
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
        Add(hero, new ImageHSBA(Sprites.Tray).Fill(top: HeroHeight + 16), amounts, looks);
    }

    public override void Refresh(StoreItemState item, bool soldOut)
    {
        Tier[] tiers = [.. Tiers()];
        if (tiers.SequenceEqual(shown))
            return;

        shown = tiers;
        ShowLooks();
        ShowAmounts();
        Resized();
    }

    protected override void Resized()
    {
        if (isLarge)
        {
            var height = (Height - HeroHeight - 32) / 2;
            Spread(amounts.Place(8, HeroHeight + 24, Width - 16, height));
            Spread(looks.Place(8, HeroHeight + 24 + height, Width - 16, height));
        }
        else
        {
            var height = (Height - 88) / 2;
            tower.Place(Width - 230, (Height - 220) / 2, 220, 220);
            Spread(amounts.Place(10, 82, Width - 244, height));
            Spread(looks.Place(10, 82 + height, Width - 244, height));
        }
    }

    private static IEnumerable<Tier> Tiers()
    {
        foreach (var (i, tier) in SeasonData.Current.Tiers.Index())
        {
            if (tier.PassRewards is not [var element, ..] || element.GetReward(ServiceProvider.gameService.Season.Pass, i) is not { } reward)
                continue;
            var place = element.PotentialRewards.IndexOf(reward);
            ContentTypes? replaced = place > 0 ? element.PotentialRewards[place - 1].Content : null;
            yield return new(reward, replaced is ContentTypes.Avatar or ContentTypes.Emote or ContentTypes.TowerSkin ? replaced : null);
        }
    }

    private void ShowLooks()
    {
        looks.Clear();
        tower.Sprite = sideTowers[0].Sprite = sideTowers[1].Sprite = null;
        alternativeTowerDisplayer.Active = false;
        foreach (var (reward, replaced) in shown)
        {
            switch (reward.Content)
            {
                case ContentTypes.Avatar when ConfigExtraData.TryGetAvatar(reward.Type, out var avatar):
                    AddLook(new ImageHSBA(avatar.avatarImage));
                    break;
                case ContentTypes.TeamColor when ConfigExtraData.TryGetTeamColor(reward.Type, out var colour):
                    AddLook(new ImageHSBA(colour.crystal));
                    break;
                case ContentTypes.Emote when ConfigExtraData.TryGetEmote(reward.Type, out var emote):
                    AddLook(new ImageHSBA(emote.still));
                    break;
                case ContentTypes.TowerSkin when ConfigExtraData.TryGetTowerSkin(reward.Type, out var skin):
                    tower.Sprite = skin.picture;
                    sideTowers[0].Sprite = sideTowers[1].Sprite = skin.miniature;
                    break;
                case ContentTypes.Chests or ContentTypes.Gold or ContentTypes.Gems when replaced != null:
                    var alternative = replaced == ContentTypes.TowerSkin ? alternativeTowerDisplayer : new();
                    alternative.Active = true;
                    alternative.Initialize(reward);
                    if (alternative != alternativeTowerDisplayer)
                        AddLook(alternative);
                    break;
            }
        }
    }

    /// <summary>On a tile, because faces are cut off at their edges.</summary>
    private void AddLook(Node picture)
    {
        var look = new Node { Name = "Look" };
        look.Add(new ImageHSBA(Sprites.Bubble).Fill(2, 4, 2, 4), picture.Fill(8, 10, 8, 10));
        looks.Add(look);
    }

    private void ShowAmounts()
    {
        amounts.Clear();
        var gold = Of(ContentTypes.Gold).Sum(static tier => tier.Reward.Amount);
        if (gold > 0 && ConfigExtraData.TryGetResource((int)ResourceTypes.Gold_bag, out var sack))
            AddAmount(sack.spriteImage, $"{gold}");

        foreach (var (type, count) in Of(ContentTypes.Chests).CountBy(static tier => tier.Reward.Type).OrderByDescending(static kind => kind.Key))
        {
            if (!ConfigExtraData.TryGetChest(type, out var chest))
                continue;
            AddAmount(chest.closed, $"x{count}");
            // In a season without towers, the best chest stands there.
            if (!alternativeTowerDisplayer.Active)
                tower.Sprite ??= chest.closed;
        }

        // Gems that stand in for something tell their amount there.
        var gems = Of(ContentTypes.Gems).Sum(static tier => tier.Replaced == null ? tier.Reward.Amount : 0);
        if (gems > 0 && ConfigExtraData.TryGetResource((int)ResourceTypes.Gem_pile, out var pile))
            AddAmount(pile.spriteImage, $"{gems}");

        IEnumerable<Tier> Of(ContentTypes content) => shown.Where(tier => tier.Reward.Content == content);
    }

    private void AddAmount(Sprite picture, string amount)
    {
        var text = Kit.BrightValue(amount, 28);
        (text.FitsBox, text.AnchorMax) = (true, new(1, 0.4f));
        var good = new Node { Name = "Amount" };
        good.Add(new ImageHSBA(picture).Fill(6, 0, 6, 12), text);
        amounts.Add(good);
    }

    /// <summary>Evenly, and smaller when there are too many.</summary>
    private static void Spread(Node row)
    {
        foreach (var (i, good) in row.Children.Index())
        {
            var width = row.Width / row.Children.Count;
            var size = Math.Min(width, row.Height);
            good.Place(i * width + (width - size) / 2, (row.Height - size) / 2, size, size);
        }
    }

    /// <param name="Replaced">What the reward stands in for, because the player has it: a face, an emote or towers.</param>
    private sealed record Tier(PotentialReward Reward, ContentTypes? Replaced);
}
