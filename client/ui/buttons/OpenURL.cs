namespace OrvClient.UI;

/// <summary>Lets a button open a page in the player's browser.</summary>
public sealed class OpenURL
{
    public string url;

    /// <summary>Opens the game's own page in the store of the platform instead.</summary>
    public bool openStore;

    public OpenURL(ReboundButton button, string url = "")
    {
        this.url = url;
        button.onClick += OpenUrl;
    }

    public void OpenUrl()
    {
        if (openStore)
            ButtonOpenStore.Open();
        else
            Singleton.Instance.OpenWeb(url);
    }
}
