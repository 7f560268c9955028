using System.Globalization;
using System.Text;
using Simulation.Chests;
using Simulation.Ids;

namespace Server.Web;

/// <summary>What chests hold and how likely, from the same numbers that fill them.</summary>
internal static class Chances
{
    private static readonly (ChestTypes Type, string English, string Spanish)[] chests =
    [
        (ChestTypes.Wood, "Wooden Chest", "Cofre de madera"),
        (ChestTypes.Silver, "Silver Chest", "Cofre de plata"),
        (ChestTypes.Gold, "Golden Chest", "Cofre de oro"),
        (ChestTypes.Magical, "Magical Chest", "Cofre mágico"),
    ];

    /// <param name="language">As clients name it. Whoever speaks another one reads English.</param>
    public static string Write(string language)
    {
        var isSpanish = language == "Spanish";
        var title = isSpanish ? "Qué hay en los cofres" : "What is in the chests";
        var text = isSpanish
            ? "Cuántas cartas de cada rareza son seguras, y con qué probabilidad viene una más."
            : "How many cards of each rarity are certain, and how likely one more is.";
        var page = new StringBuilder($"<h1>{title}</h1><p>{text}</p>");
        foreach (var (type, english, spanish) in chests)
        {
            if (!ChestData.TryGet((int)type, out var chest))
                continue;
            page.Append(CultureInfo.InvariantCulture, $"<h2>{(isSpanish ? spanish : english)}</h2><table><tr>");
            foreach (var heading in isSpanish ? ["Arena", "Oro", "Cartas", "Raras", "Épicas", "Legendarias"] : new[] { "Arena", "Gold", "Cards", "Rare", "Epic", "Legendary" })
                page.Append(CultureInfo.InvariantCulture, $"<th>{heading}</th>");
            page.Append("</tr>");
            foreach (var (arena, level) in chest.LevelData.Index())
            {
                page.Append(CultureInfo.InvariantCulture, $"<tr><td>{arena + 1}</td><td>{level.GoldMin}–{level.GoldMax}</td><td>{level.CardAmount}</td>");
                for (var rarity = RarityTypes.Rare; rarity <= RarityTypes.Legendary; rarity++)
                    page.Append(CultureInfo.InvariantCulture, $"<td>{Describe(chest, (int)rarity, level.CardAmount)}</td>");
                page.Append("</tr>");
            }

            page.Append("</table>");
        }

        return Page.Write(title, page.ToString());
    }

    private static string Describe(ChestData chest, int rarity, int cards)
    {
        if (!chest.RarityParameters.TryGetValue(rarity, out var parameters) || !parameters.TryGetAmounts(cards, out var certain, out var extra))
            return "–";
        var chance = string.Create(CultureInfo.InvariantCulture, $"{extra * 100:0.#} %");
        return extra == 0 ? $"{certain}" : certain == 0 ? chance : $"{certain} + {chance}";
    }
}
