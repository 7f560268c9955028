using System.Numerics;
using Engine;
using Language;

namespace OrvClient.UI;

/// <summary>
/// The button of a section in the bottom bar. <see cref="Delta"/> leads from its quiet look to the chosen one, a sheet of
/// paper that stands out of the bar.
/// </summary>
public sealed class ButtonSection : ReboundButton
{
    private readonly ImageHSBA imageSheet = new(Sprites.Paper) { Name = "Sheet", Opacity = 0 };
    private readonly ImageHSBA icon;
    private readonly LanguageUpdater label;
    private readonly Node content = new() { Name = "Content" };
    private Notification? notification;
    private float anchorMinA, anchorMaxA, anchorMinB, anchorMaxB;

    /// <summary>The button was pressed while its section is shown.</summary>
    public Action? onAlternativeAction;

    public ButtonSection(Sprite icon, Words name)
    {
        this.icon = new(icon);
        label = Kit.Title(name, 28);
        content.Add(this.icon, label);
        Body.Add(imageSheet, content);
        Animated = false;
    }

    public float Delta
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public void ExecuteAlternativeAction() => onAlternativeAction?.Invoke();

    /// <summary>Where the button goes in the next transition, as shares of the bar's width.</summary>
    public void SetAnchors(float anchorMin, float anchorMax)
    {
        (anchorMinA, anchorMaxA) = (AnchorMin.X, AnchorMax.X);
        (anchorMinB, anchorMaxB) = (anchorMin, anchorMax);
    }

    public void RefreshAnchors(float t)
    {
        AnchorMin = AnchorMin with { X = anchorMinA + (anchorMinB - anchorMinA) * t };
        AnchorMax = AnchorMax with { X = anchorMaxA + (anchorMaxB - anchorMaxA) * t };
    }

    public void ShowNotificationText(string text) => Badge().Text = text;

    public void ShowNotificationNumeric(int num)
    {
        if (num <= 0)
        {
            Log.Error($"[ShowNotificationNumeric] Numero de notificacion invalido: {num}");
            return;
        }

        Badge().TextNumeric = num;
    }

    public void RemoveNotification() => Singleton.Instance.ToggleNotification(false, ref notification, icon, default);

    protected override void Resized() => Refresh();

    private Notification Badge()
    {
        Singleton.Instance.ToggleNotification(true, ref notification, icon, new Vector2(-4, -10));
        return notification!;
    }

    private void Refresh()
    {
        // Its lower edge lies below the screen.
        imageSheet.Fill(left: 6, top: -18 * Delta, right: 6, bottom: -40);
        imageSheet.Opacity = Math.Clamp(Delta * 2, 0, 1);
        var size = 74 + 18 * Delta;
        var middle = Height / 2 - (Height / 2 - 34) * Delta;
        icon.Place((Width - 92) / 2, middle - 46, 92, 92);
        icon.Scale = new(size / 92);
        label.Fill(left: 10, top: Height - 46, right: 10, bottom: 4);
        label.FitsBox = true;
        label.Opacity = Math.Clamp(Delta * 2 - 1, 0, 1);
    }
}
