using Engine;

namespace OrvClient.Services.Game;

/// <summary>Asks a web service in which country this device is.</summary>
internal static class CountryLookup
{
    private const string Query = "?package=com.trelvan.morvessa&getcountry=Y";
    private const string Marker = "IPCOUNTRY";

    /// <summary>Null when there is no such service or no answer; the next login asks again.</summary>
    public static async Task<string?> FindAsync(string root)
    {
        if (root.Length == 0)
            return null;

        try
        {
            return Read(await Web.GetText(root + Query));
        }
        catch (Exception exception) when (exception is HttpRequestException or TimeoutException)
        {
            return null;
        }
    }

    /// <summary>The element after the marker, in a text separated by '#'.</summary>
    internal static string? Read(string answer)
    {
        var elements = answer.Split('#');
        var next = Array.IndexOf(elements, Marker) + 1;
        return next > 0 && next < elements.Length ? elements[next] : null;
    }
}
