using System.Globalization;
using System.Text;
using Simulation.Chests;
using Simulation.Ids;

namespace Server.Web;

/// <summary>What chests hold and how likely, from the same numbers that fill them.</summary>
internal static class Chances
{
    private static readonly (ChestTypes Type, Text Name)[] chests =
    [
        (ChestTypes.Wood, new("Wooden Chest", "Cofre de madera")),
        (ChestTypes.Silver, new("Silver Chest", "Cofre de plata")),
        (ChestTypes.Gold, new("Golden Chest", "Cofre de oro")),
        (ChestTypes.Magical, new("Magical Chest", "Cofre mágico")),
    ];

    private static readonly Text title = new("What is in the chests", "Qué hay en los cofres");

    private static readonly Text text = new(
        "How many cards of each rarity are certain, and how likely one more is.",
        "Cuántas cartas de cada rareza son seguras, y con qué probabilidad viene una más.");

    private static readonly Text[] headings =
        [new("Arena", "Arena"), new("Gold", "Oro"), new("Cards", "Cartas"), new("Rare", "Raras"), new("Epic", "Épicas"), new("Legendary", "Legendarias")];

    public static string Write(string language)
    {
        var page = new StringBuilder($"<h1>{title.In(language)}</h1><p>{text.In(language)}</p>");
        foreach (var (type, name) in chests)
        {
            if (!ChestData.TryGet((int)type, out var chest))
                continue;
            page.Append(CultureInfo.InvariantCulture, $"<h2>{name.In(language)}</h2><table><tr>");
            foreach (var heading in headings)
                page.Append(CultureInfo.InvariantCulture, $"<th>{heading.In(language)}</th>");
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

        return Page.Write(title.In(language), page.ToString());
    }

    private static string Describe(ChestData chest, int rarity, int cards)
    {
        if (!chest.RarityParameters.TryGetValue(rarity, out var parameters) || !parameters.TryGetAmounts(cards, out var certain, out var extra))
            return "–";
        var chance = string.Create(CultureInfo.InvariantCulture, $"{extra * 100:0.#} %");
        return extra == 0 ? $"{certain}" : certain == 0 ? chance : $"{certain} + {chance}";
    }
}
