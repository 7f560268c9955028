using System.Security.Cryptography;
using Google.Protobuf;
using Server.Progress;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Chests;
using Simulation.Inventory;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Accounts;

public sealed partial class Account
{
    /// <summary>
    /// More gold, trophies or copies of a card nobody can have. Nobody earns as much, but a host may give any amount, and their sums have to
    /// fit into an int.
    /// </summary>
    internal const int Most = 10_000_000;

    private const int MostDevices = 100;
    private const int Reached = 100;
    private const int DaysPerWeek = 7;

    public Guid Id => Player.PlayerId;

    /// <summary>Nobody can log in with this account: the server plays for it.</summary>
    public bool IsNeighbour => Devices.Count == 0;

    /// <summary>The device ids are the account's only secret, so the file doesn't hold them.</summary>
    public bool Knows(Guid device)
    {
        var hash = Hash(device);
        return Devices.Any(known => CryptographicOperations.FixedTimeEquals(known.Span, hash.Span));
    }

    /// <summary>Every sign-in admits one more. The oldest makes room, and may sign in again.</summary>
    public void Admit(Guid device)
    {
        Devices.Add(Hash(device));
        if (Devices.Count > MostDevices)
            Devices.RemoveAt(0);
    }

    /// <summary>The whole state: the client replaces its own, predictions included.</summary>
    public DataMessage WriteState(DataMessage answer)
    {
        answer.PlayerData = Player;
        answer.ProfileData = Profile;
        answer.Season = Season;
        return answer;
    }

    public DataMessage Update() => WriteState(new DataMessage { Type = DataMessageTypes.UpdateData });

    /// <summary>Nothing for a player who hasn't been here this week: the stored number is from an earlier one.</summary>
    public int WeekDonationsAt(uint time)
    {
        var week = (uint)ConfigData.config.DayCycleSeconds * DaysPerWeek;
        return (Player.NextDayCycleTime - 1) / week == time / week ? Profile.WeekDonations : 0;
    }

    /// <summary>
    /// Replaces what the game has lost since the player was last here, and adds what now belongs to the player's things.
    /// Lost cards stay owned, as they may return.
    /// </summary>
    public void AdaptToContent()
    {
        var cards = Profile.Cards.Values.Where(card => CardData.Data.ContainsKey(card.Type)).ToArray();
        foreach (var card in cards)
            card.Level = Math.Min(card.Level, RarityData.Data[CardData.Data[card.Type].RarityType].MaxLevel);

        // Every card brings its avatars, also the first cards, and those that the player had before there were any.
        var faces = cards.SelectMany(card => AvatarData.CardUnlock.GetValueOrDefault(card.Type) ?? []);
        Player.InventoryAvatars.AddRange(faces.Except(Player.InventoryAvatars).ToArray());

        foreach (var deck in Profile.Decks)
        {
            for (var i = 0; i < deck.Cards.Count; i++)
            {
                if (deck.Cards[i] != CardData.NONE && !CardData.Data.ContainsKey(deck.Cards[i]))
                    deck.Cards[i] = cards.Select(card => card.Type).FirstOrDefault(card => !deck.Cards.Contains(card), CardData.NONE);
            }
        }

        // An unknown chest never opens, and once begun it would keep all others waiting.
        foreach (var slot in Player.Slots.Where(slot => slot.HasChest && !ChestData.Data.ContainsKey(slot.Type)))
            slot.Type = ChestContent.Next(Player);

        var challenges = ConfigData.config.DailyChallenges?.PotentialChallenges;
        Player.DailyChallengesState.DailyChallenges.RemoveAll(challenge => challenges?.ContainsKey(challenge.Id) != true);
    }

    /// <summary>Draws the consequences of what the player has just gained or lost.</summary>
    public void Settle()
    {
        LimitAmounts();
        while (GameLogic.CheckForPlayerLevelUp(Profile))
        {
        }

        GameLogic.CheckDeckAmount(Profile);
        Profile.RatingMax = Math.Max(Profile.RatingMax, Profile.Rating);
        Profile.RatingMaxCurrentSeason = Math.Max(Profile.RatingMaxCurrentSeason, Profile.Rating);
        Profile.ArenaLevel = ArenaData.arenasByLevel.Count(arena => arena.Trophies <= Profile.Rating) - 1;

        var challenges = ConfigData.config.DailyChallenges?.PotentialChallenges;
        foreach (var challenge in Player.DailyChallengesState?.DailyChallenges ?? [])
        {
            if (challenges?.GetValueOrDefault(challenge.Id) is { } definition)
                challenge.Completed |= ConditionEvaluator.Percentage(definition, Player).Percentage >= Reached;
        }
    }

    private void LimitAmounts()
    {
        (Player.Gold, Player.Gems) = (Limit(Player.Gold), Limit(Player.Gems));
        (Profile.Rating, Profile.RatingPreviousSeason) = (Limit(Profile.Rating), Limit(Profile.RatingPreviousSeason));
        (Profile.RatingMax, Profile.RatingMaxCurrentSeason) = (Limit(Profile.RatingMax), Limit(Profile.RatingMaxCurrentSeason));
        Season?.TotalCrowns = Limit(Season.TotalCrowns);
        foreach (var card in Profile.Cards.Values)
            card.Amount = Limit(card.Amount);

        static int Limit(int amount) => Math.Clamp(amount, 0, Most);
    }

    private static ByteString Hash(Guid device) => ByteString.CopyFrom(Recognition.Hash(device));
}
