using Engine;
using Google.Protobuf.Collections;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.UI;

/// <summary>A stall of the market with its wares, or offers that stand alone, one below the other.</summary>
internal sealed class StoreZoneDisplayer : UI, IStoreZoneDisplayer
{
    private const int MostInRow = 4;
    private const float AwningHeight = 88;
    private const float Gap = 8;
    private const float OfferGap = 24;
    private const float InfoWidth = 62, InfoHeight = 66;

    private static readonly Sprite back = new(Stalls.Back);

    private readonly Tone? tone;
    private readonly Dictionary<int, StoreProductDisplayer> productDisplayers = [];
    private readonly List<StoreProductDisplayer> shown = [];
    private readonly List<int> typesChests = [];
    private readonly ImageHSBA wall = new(back) { Name = "Back" };
    private readonly ImageHSBA awning = new() { Name = "Awning", Pivot = new(0.5f, 1) };
    private readonly LanguageUpdater textTitle = Kit.Title(null, 34);
    private readonly BlockButton buttonInfo = Kit.Round(Signs.Info);
    private ClockBox? clock;

    /// <param name="tone">Of the stall; none takes that of its wares.</param>
    public StoreZoneDisplayer(Tone? tone)
    {
        this.tone = tone;
        buttonInfo.onClick += OnClickInfo;
        textTitle.FitsBox = true;
    }

    public event Action? OnAfterBuy;

    public int Type { get; private set; }
    public bool HasStall { get; init; } = true;

    /// <summary>Whether its wares are replaced every day.</summary>
    public bool ChangesDaily { get; init; }
    public ChestInfoTypes chestInfoTypes { get; init; }

    /// <summary>The cloth swings while the market moves past.</summary>
    public float Sway { set => awning.Scale = new(1, 1 + value); }

    public void Init(StoreZoneState zoneState, MapField<int, StoreProductState> productStates)
    {
        Type = zoneState.Type;
        Name = $"StoreZone {Type}";
        _ = new EnableOnActiveChildren(this, shown);
        if (ConfigExtraData.TryGetWord(zoneState.TitleWord, out var title))
            textTitle.Word = title.word;
        if (HasStall)
            Add(wall, awning, textTitle);
        Add(buttonInfo);
        if (ChangesDaily)
            Add(clock = new(DateCountdown.ToNextDay()));
    }

    public void Refresh(StoreZoneState zoneState, MapField<int, StoreProductState> productStates)
    {
        shown.Clear();
        typesChests.Clear();
        foreach (var displayer in zoneState.Displayers)
        {
            if (!productStates.TryGetValue(displayer.ProductType, out var product) || OfferClock.HasEnded(product)
                || ViewOf(displayer.ProductType, displayer.ProductFormatType, product) is not { } view)
            {
                continue;
            }

            view.Refresh(product);
            shown.Add(view);
            foreach (var item in product.ItemStates)
            {
                if (item.ContentType == ContentTypes.Chests && !typesChests.Contains(item.Item))
                    typesChests.Add(item.Item);
            }
        }

        foreach (var (type, view) in productDisplayers)
        {
            if (shown.Contains(view))
                continue;
            view.Destroy();
            productDisplayers.Remove(type);
        }

        buttonInfo.Active = typesChests.Count > 0 && (chestInfoTypes == ChestInfoTypes.Content || CanvasProbabilitiesChestInfo.Page != "");
        PlaceProducts();
    }

    protected override void Resized() => PlaceProducts();

    private StoreProductDisplayer? ViewOf(int type, int format, StoreProductState product)
    {
        if (productDisplayers.TryGetValue(type, out var view))
            return view;
        if (!ConfigExtraData.TryGetStoreProductFormat(format, out var record) || record.prefab() is not StoreProductDisplayer made)
            return null;

        if (HasStall)
        {
            made.Stall = tone ?? made.Tone ?? Palette.Violet;
            awning.Sprite ??= Roof(made.Stall);
        }

        made.Title = textTitle.Word;
        made.OnAfterBuy += () => OnAfterBuy?.Invoke();
        made.OnFold += PlaceProducts;
        productDisplayers.Add(type, made);
        // Over the back wall, under the roof.
        Insert(HasStall ? 1 : 0, made);
        made.Init(product);
        return made;
    }

    private void PlaceProducts()
    {
        if (shown.Count == 0)
            return;

        var y = HasStall ? PlaceWares() : PlaceOffers();
        if (Height != y)
            Height = y;
    }

    private float PlaceOffers()
    {
        // There is no roof for the button, so it sits on the first offer with a chest.
        var withInfo = buttonInfo.Active ? shown.Find(static view => view.HasChest) : null;
        var y = 0f;
        foreach (var view in shown)
        {
            var height = view.WantedHeight;
            view.RoomForInfo = view == withInfo ? InfoWidth : 0;
            if (view == withInfo)
                buttonInfo.Place(Width - InfoWidth - 16, y + 14 * view.Unfolded, InfoWidth, InfoHeight).Opacity = view.Unfolded;
            view.Place(0, y - height * (1 - view.Unfolded) / 2, Width, height).Scale = new(1, view.Unfolded);
            y += (height + OfferGap) * view.Unfolded;
        }

        return Math.Max(0, y - OfferGap);
    }

    private float PlaceWares()
    {
        var rows = (shown.Count + MostInRow - 1) / MostInRow;
        var inRow = (shown.Count + rows - 1) / rows;
        var width = (Width - 32 - (inRow - 1) * Gap) / Math.Max(2, inRow);
        var height = shown.Max(static view => view.WantedHeight);
        for (var i = 0; i < shown.Count; i++)
        {
            var inThisRow = Math.Min(inRow, shown.Count - i / inRow * inRow);
            var left = (Width - inThisRow * (width + Gap) + Gap) / 2;
            shown[i].Place(left + i % inRow * (width + Gap), 92 + i / inRow * (height + Gap), width, height);
        }

        var bottom = 92 + rows * (height + Gap);
        wall.Place(8, 24, Width - 16, bottom - 16);
        awning.Fill(4, 0, 4, bottom + 10 - AwningHeight);
        textTitle.Place(clock != null || buttonInfo.Active ? 160 : 80, 0, Width - (clock != null || buttonInfo.Active ? 340 : 160), 52);
        buttonInfo.Place(Width - InfoWidth - 16, -6, InfoWidth, InfoHeight);
        clock?.Place(Width - 168, 7, 150, 40);
        return bottom + 10;
    }

    private static Sprite Roof(Tone tone) => Sprite.Of(tone, static tone => new((canvas, rect) => Stalls.Awning(canvas, rect, tone)));

    private void OnClickInfo()
    {
        if (chestInfoTypes == ChestInfoTypes.Content)
            MessageManager.SendMessage(MessageTypes.ShowContentChestsInfo, new ListMessage { list = [.. typesChests] }, now: true);
        else
            MessageManager.SendMessage(MessageTypes.ShowProbabilitiesChestInfo, now: true);
    }
}
