using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>What is in the chests of the store, in the player's arena.</summary>
internal sealed class CanvasContentChestsInfo : Window
{
    private const float ListHeight = 860;
    private const float RowHeight = 196;
    private const float RowGap = 12;

    private readonly LanguageUpdater languageArena = Kit.Text(Words.Arena, 32);
    private readonly RowList<int> list;
    private readonly PopUpChestInfo popUpChestInfo = new();

    public CanvasContentChestsInfo()
    {
        list = Kit.List(ListHeight, () => new ChestRow(popUpChestInfo.Show), spacing: RowGap);
        var frame = Kit.Frame(Words.ChestsOfToday, languageArena, list);
        frame.Width = 680;
        frame.Padding = new(28, 76, 28, 40);
        Add(frame, popUpChestInfo);
    }

    public override void Hide()
    {
        popUpChestInfo.Hide();
        base.Hide();
    }

    protected override void Created()
    {
        this.Listen<ListMessage>(MessageTypes.ShowContentChestsInfo, Show);
        this.Listen(MessageTypes.DayCycle, () =>
        {
            if (IsOpen)
                Hide();
        });
    }

    private void Show(ListMessage chests)
    {
        languageArena.PostText = $" {ServiceProvider.gameService.ProfileData.ArenaLevel + 1}";
        // An offer may hold a single chest.
        list.High(Math.Min(ListHeight, chests.list.Count * (RowHeight + RowGap) + RowGap));
        Show();
        list.Show(chests.list, from: 0);
    }

    private sealed class ChestRow : DynamicScrollObject<int>
    {
        private static readonly Tone[] rarities = [Palette.Orange, Palette.Violet, Palette.Gold];

        private readonly ChestDisplayer chest = new();
        private readonly Row sure;

        public ChestRow(Action<ChestDisplayer> onClickChest)
        {
            chest.languageName = Kit.Text(null, 34).On(SKTextAlign.Left);
            chest.textGold = Kit.Value("", 28).On(SKTextAlign.Left);
            chest.textTotalCards = Kit.Value("", 28).On(SKTextAlign.Left);
            chest.textsRaritiesCards = [.. rarities.Select(static _ => Kit.BrightValue("", 26))];
            chest.iconsRarities = [.. rarities.Select((tone, i) =>
            {
                var tag = new Node { Name = "Rarity" }.Place(0, 0, 84, 44);
                tag.Add(new ImageHSBA(Sprites.Row(tone)), chest.textsRaritiesCards[i].Fill(bottom: 2));
                return tag;
            })];
            this.High(RowHeight);
            sure = Kit.Row([.. chest.iconsRarities, Kit.QuietText(Words.ForSure, 24)]);
            sure.Alignment = Alignment.MiddleLeft;
            var button = new ReboundButton(
                new ImageHSBA(Sprites.Row()),
                new ImageHSBA(MenuPictures.ChestRays).Place(-6, -6, 210, 200),
                chest.Place(20, 16, 158, 158),
                chest.languageName.Place(206, 20, 340, 48),
                Kit.Icon(Treasure.Gold, 46).Place(200, 77, 46, 46), chest.textGold.Place(250, 76, 130, 48),
                Kit.Icon(Signs.Cards, 46).Place(388, 77, 46, 46), chest.textTotalCards.Place(438, 76, 90, 48),
                sure.Place(206, 130, 380, 48));
            button.onClick += () => onClickChest(chest);
            Add(button.Fill());
        }

        public override void UpdateScrollObject(int item, int index)
        {
            base.UpdateScrollObject(item, index);
            chest.Initialize(null, item, ServiceProvider.gameService.ProfileData.ArenaLevel);
            sure.Active = chest.HasSpecialCards;
        }
    }
}
