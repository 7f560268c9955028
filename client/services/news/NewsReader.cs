using System.Text;
using Engine;
using Google.Protobuf;
using Language;
using Simulation.Messages;

namespace OrvClient.Services.News;

/// <summary>Fetches what the news service tells players.</summary>
public static class NewsReader
{
    private static readonly JsonParser parser = new(JsonParser.Settings.Default.WithIgnoreUnknownFields(true));

    /// <summary>In the player's language. Null when there is no service or no good answer.</summary>
    public static async Task<NewsPage?> ReadAsync()
    {
        var game = ServiceProvider.gameService;
        var name = Convert.ToBase64String(Encoding.UTF8.GetBytes(game.ProfileData.Name));
        var address = $"{ServerPages.News}?userid={game.PlayerData.PlayerId.Guid}&lang={LanguageConfig.Instance.GetLanguage()}&nombre={name}";
        try
        {
            return parser.Parse<NewsPage>(await Web.GetText(address));
        }
        catch (Exception exception) when (exception is HttpRequestException or TimeoutException or InvalidProtocolBufferException)
        {
            Log.Error($"Error al procesar [{address}]: {exception.Message}");
            return null;
        }
    }
}
