namespace OrvClient.UI;

/// <summary>Lets a button open the game's page in the store of the platform.</summary>
public sealed class ButtonOpenStore
{
    public ButtonOpenStore(ReboundButton button) => button.onClick += Open;

    public static void Open() => Singleton.Instance.OpenWeb(Singleton.Instance.Settings.StorePage);
}
