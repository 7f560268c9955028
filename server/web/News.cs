using System.Globalization;
using Google.Protobuf;
using Simulation.Ids;
using Simulation.Messages;

namespace Server.Web;

/// <summary>What players can read about the game, the newest first.</summary>
internal static class News
{
    private static readonly Article[] articles =
    [
        new(
            new("The clans are awake", "Los clanes despiertan"),
            [
                new("Members chat, share cards and look for somebody to fight with. Ask to join: you will hear back in a minute.", "Sus miembros charlan, comparten cartas y buscan rival. Pide entrar: en un minuto tendrás respuesta."),
                new("Whoever buys the season pass has a gift for everybody else.", "Quien compra el pase de temporada trae un regalo para los demás."),
            ],
            [Card(CardTypes.Spiderbot), Card(CardTypes.Centaur), Card(CardTypes.Bowman)]),
        new(
            new("A season a month", "Una temporada al mes"),
            [new("Battles bring crowns, crowns open tiers, and every tier holds a reward. On the first day of each month it all begins anew.", "Las batallas dan coronas, las coronas abren etapas y cada etapa guarda una recompensa. El primer día de cada mes todo empieza de nuevo.")],
            [Card(CardTypes.Pyromancer), new NewsFigure { Content = ContentTypes.TowerSkin, Type = (int)TowerSkinTypes.Ice }, Card(CardTypes.Goblin_Gang)]),
        new(
            new("Welcome to the arena!", "¡Te damos la bienvenida a la arena!"),
            [new("Eight cards, two bridges, one king tower. Have fun!", "Ocho cartas, dos puentes, una torre del rey. ¡Diviértete!")],
            [Card(CardTypes.Footman), Card(CardTypes.Stone_Golem)],
            new("How a battle is won", "Cómo se gana una batalla")),
    ];

    private static readonly Text[] rules =
    [
        new("How a battle is won", "Cómo se gana una batalla"),
        new("Drag a card onto your half of the board. It costs elixir, which refills by itself, faster in the last minute.", "Arrastra una carta a tu mitad del tablero. Cuesta elixir, que se recupera solo, y más deprisa en el último minuto."),
        new("Troops walk, fly and fight on their own. Where you put them, and when, is up to you.", "Las tropas andan, vuelan y luchan solas. Dónde y cuándo las colocas es cosa tuya."),
        new("Each fallen tower is a crown. When the king's tower falls, the battle is over.", "Cada torre caída es una corona. Cuando cae la torre del rey, la batalla termina."),
    ];

    public static string Count => articles.Length.ToString(CultureInfo.InvariantCulture);

    /// <summary>Clients keep the news until this changes.</summary>
    public static string Version => Count;

    /// <param name="root">Where the links lead: this server's own pages. Ends in a slash.</param>
    public static string Write(string language, string root) => JsonFormatter.Default.Format(new NewsPage
    {
        Articles =
        {
            articles.Select(article => new NewsArticle
            {
                Title = article.Title.In(language),
                Picture = { article.Picture },
                Paragraphs = { article.Paragraphs.Select(paragraph => paragraph.In(language)) },
                Link = article.Rules is { } rules ? new NewsLink { Text = rules.In(language), Address = $"{root}rules?lang={Uri.EscapeDataString(language)}" } : null,
            }),
        },
    });

    public static string Rules(string language) =>
        Page.Write(rules[0].In(language), $"<h1>{rules[0].In(language)}</h1>{string.Concat(rules.Skip(1).Select(rule => $"<p>{rule.In(language)}</p>"))}");

    private static NewsFigure Card(CardTypes card) => new() { Content = ContentTypes.Cards, Type = (int)card };

    /// <param name="Rules">The text of a link to the rules.</param>
    private sealed record Article(Text Title, Text[] Paragraphs, NewsFigure[] Picture, Text? Rules = null);
}
