using System.Numerics;
using Engine;
using Language;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>An amount of gold or gems, as a heap with its number.</summary>
public class ResourceDisplayer : UI
{
    /// <summary>Smaller than this, the number would cover the heap.</summary>
    private const float LeastHeightWithNumber = 60;

    private readonly ReboundButton button;
    private readonly ImageHSBA picture = new() { Name = "Heap" };

    /// <summary>Stands before the amount.</summary>
    public string preTextsAmount = "";

    /// <summary>Counts from what the player has to what it will be; only where a screen wants it.</summary>
    public AnimatedSliderAndText? slider;
    public Action<ResourceDisplayer>? onClicked;

    /// <summary>The amount has the colour of what it counts.</summary>
    public bool applyColorData = true;

    // Only where a screen has placed them. The pictures are white, and take the colours of gold or gems.
    public Picture? background;
    public Picture? gradient;
    public LanguageUpdater? languageName;
    public Label? textResource;

    public ResourceDisplayer()
    {
        button = new(picture, TextAmount);
        button.onClick += () => onClicked?.Invoke(this);
        Add(button);
    }

    public ResourcePrefabData? ResourcePrefabData { get; private set; }
    public Label TextAmount { get; } = Kit.BrightValue();

    public void Initialize(Action<ResourceDisplayer>? clicked, int resourceType, ContentTypes contentType, int amount)
    {
        if (!ConfigExtraData.TryGetResource(resourceType, out var record))
            return;

        ResourcePrefabData = record;
        onClicked = clicked;
        button.Touchable = clicked != null;
        picture.Sprite = record.PictureOf(amount);
        background?.Color = record.colorBackground;
        gradient?.Color = record.colorGradient;
        languageName?.Word = record.wordName;
        textResource?.Color = record.textColor;
        if (applyColorData)
            TextAmount.Color = record.textColor;
        TextAmount.Text = $"{preTextsAmount}{amount}";
        if (slider == null)
            return;
        var player = ServiceProvider.gameService.PlayerData;
        var owned = contentType == ContentTypes.Gold ? player.Gold : player.Gems;
        slider.Initialized(0, 1, amount, 0, amount + owned, "", useColorBar: false);
    }

    /// <summary>From the upper left corner; the number may stand beside it.</summary>
    public Vector2 MiddleOfPicture => IsWide ? new(Width * 0.1f + Height / 2, Height / 2) : Size / 2;

    private bool IsWide => Width > Height * 2;

    protected override void Resized()
    {
        TextAmount.FitsBox = true;
        TextAmount.Visible = Height >= LeastHeightWithNumber;
        if (!TextAmount.Visible)
        {
            picture.Fill();
            return;
        }

        if (IsWide)
        {
            // There is room for the number beside the heap.
            TextAmount.Align = SKTextAlign.Left;
            TextAmount.FontSize = Height * 0.36f;
            picture.Place(Width * 0.1f, 0, Height, Height);
            TextAmount.Place(Width * 0.1f + Height + 8, 0, Width * 0.9f - Height - 8, Height);
            return;
        }

        TextAmount.Align = SKTextAlign.Center;
        var text = Math.Max(28, Height * 0.24f);
        picture.Fill(bottom: text * 0.7f);
        TextAmount.Fill(top: Height - text * 1.3f);
        TextAmount.FontSize = text;
    }
}
