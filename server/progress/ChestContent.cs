using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Chests;
using Simulation.Messages;

namespace Server.Progress;

/// <summary>Decides what is in a chest, and which chest comes next.</summary>
internal sealed class ChestContent(Random random)
{
    private const int Percent = 100;

    public ChestContents Roll(ProfileData profile, int type, int level)
    {
        if (!ChestData.TryGet(type, out var chest))
            throw new InvalidOperationException($"There is no chest {type}.");

        var content = chest.LevelData[Math.Clamp(level, 0, chest.LevelData.Count - 1)];
        return new ChestContents
        {
            Type = type,
            Gold = random.Next(content.GoldMin, content.GoldMax + 1),
            Gems = random.Next(Percent) < content.GemsChance ? random.Next(content.GemMin, content.GemMax + 1) : 0,
            Cards = { RollCards(profile, chest, content.CardAmount, level) },
        };
    }

    /// <summary>
    /// Chests come in a cycle that holds each kind as often as its definition says, shuffled anew for every
    /// player and every round. The very first one opens in seconds, because waiting is nothing for newcomers.
    /// </summary>
    public static int Next(PlayerData player)
    {
        if (player.FutureChestIndex == 0 && ChestData.TryGet(ChestData.TutorialChest, out var first))
            return first.Type;

        var cycle = ChestData.List.OrderBy(chest => chest.Type)
            .SelectMany(chest => Enumerable.Repeat(chest.Type, chest.FutureChestAmount))
            .ToArray();
        if (cycle.Length == 0)
            return ChestData.NONE;

        var (round, place) = Math.DivRem(player.FutureChestIndex, cycle.Length);
        new Random(BitConverter.ToInt32(player.PlayerId.GuidBytes.Span) + round).Shuffle(cycle);
        return cycle[place];
    }

    private List<Card> RollCards(ProfileData profile, ChestData chest, int amount, int level)
    {
        var cards = new List<Card>();
        var left = amount;

        // The rare first: the base rarity fills up what they leave.
        foreach (var (rarity, parameters) in chest.RarityParameters.OrderBy(entry => entry.Key == RarityData.baseRarity).ThenByDescending(entry => entry.Key))
        {
            var choice = Choice(profile, rarity, level);
            if (choice.Length == 0 || !parameters.TryGetAmounts(amount, out var copies, out var extraChance))
                continue;

            copies += random.NextDouble() < extraChance ? 1 : 0;
            copies = rarity == RarityData.baseRarity ? left : Math.Min(copies, left);
            left -= copies;
            cards.AddRange(Stack(choice, copies, random.Next(parameters.MinStacks, parameters.MaxStacks + 1)));
        }

        // The best comes last out of the chest.
        return [.. cards.OrderBy(RarityOf)];
    }

    private IEnumerable<Card> Stack(int[] choice, int copies, int stacks)
    {
        random.Shuffle(choice);
        stacks = Math.Min(Math.Min(stacks, copies), choice.Length);
        for (var i = 0; i < stacks; i++)
        {
            var rest = stacks - i - 1;
            var share = rest == 0 ? copies : random.Next(1, copies - rest + 1);
            copies -= share;
            yield return new Card { Type = choice[i], Amount = share };
        }
    }

    /// <summary>A chest keeps its promise of a rarity: if the arena has no such cards, they come from the next one that has.</summary>
    private static int[] Choice(ProfileData profile, int rarity, int arenaLevel) =>
        Enumerable.Range(arenaLevel, Math.Max(1, ArenaData.Count - arenaLevel))
            .Select(arena => Useful(profile, rarity, arena))
            .FirstOrDefault(static cards => cards.Length > 0, []);

    /// <summary>Those of the available cards that can still become better; all of them when the player has finished each.</summary>
    public static int[] Useful(ProfileData profile, int rarity, int arenaLevel)
    {
        var cards = Available(profile, rarity, arenaLevel);
        int[] unfinished = [.. cards.Where(card => !profile.Cards.TryGetValue(card, out var own) || own.Level < RarityData.Data[rarity].MaxLevel)];
        return unfinished.Length > 0 ? unfinished : cards;
    }

    /// <summary>Cards that the arena has opened, or that the player has from elsewhere.</summary>
    public static int[] Available(ProfileData profile, int rarity, int arenaLevel) =>
    [
        .. CardData.ListWithoutCoomingSoon
            .Where(card => card.RarityType == rarity
                && (profile.Cards.ContainsKey(card.Type)
                    || (ArenaData.TryGet(card.AvailableAtArena, out var arena) && arena.Level <= arenaLevel)))
            .Select(card => card.Type),
    ];

    private static int RarityOf(Card card) => CardData.TryGet(card.Type, out var data) ? data.RarityType : 0;
}
