using Language;
using Look;

namespace OrvClient.UI;

/// <summary>The server speaks with newer clients only.</summary>
public sealed class PopUpIncorrectVersion : Notice
{
    public PopUpIncorrectVersion() : base(Words.NewVersion)
    {
        var buttonStore = Kit.Gold(Words.GetIt);
        Frame.AddContent(Kit.Icon(Signs.Gift, 160), Kit.Text(Words.NewVersionText, 30), buttonStore);
        buttonStore.onClick += static () => Singleton.Instance.OpenWeb(Singleton.Instance.Settings.StorePage);
    }
}
