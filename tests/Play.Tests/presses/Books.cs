using System.Globalization;
using System.Text.RegularExpressions;
using Engine;
using OrvClient;
using OrvClient.UI;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;
using StoreState = Simulation.Store.StoreState;

namespace Play.Tests;

/// <summary>
/// Compares what stood on the pressed buttons with what the server then took and gave. Both are read where everybody can see
/// them, on the screen and on the line to the server: the code that buys and pays isn't asked.
/// </summary>
/// <param name="time">In seconds.</param>
internal sealed partial class Books(Func<double> time)
{
    private const int StoryLength = 40;

    private readonly List<string> lines = [];
    private readonly Dictionary<DataMessage, Press?> causes = new(ReferenceEqualityComparer.Instance);
    private Press? last;

    /// <summary>The last press on a price in gold. When some of that is missing, the next one names only the gems for the rest.</summary>
    private Press? wish;

    /// <summary>The last season that the player has heard of.</summary>
    private int knownSeason;

    /// <summary>What went wrong first.</summary>
    private string? fault;

    /// <summary>The last presses, and what was said on the line, with their times.</summary>
    public string Story => string.Join(Environment.NewLine, lines.TakeLast(StoryLength));

    /// <summary>A chest's contents have come, and no chest has opened since.</summary>
    public bool AwaitsChest { get; private set; }

    // As the server has told them last.
    public PlayerData Player { get; private set; } = new();
    public ProfileData Profile { get; private set; } = new();
    public Season Season { get; private set; } = new();
    public StoreState Store { get; private set; } = new();

    public void Note(string text) => lines.Add(FormattableString.Invariant($"{time():0.00} {text}"));

    public void Complain(string what) => fault ??= what;

    /// <exception cref="InvalidOperationException">Something has gone wrong.</exception>
    public void Check()
    {
        if (fault != null)
            throw new InvalidOperationException(fault);
    }

    /// <summary>Just before the button is let go, so that it promises what stands there now.</summary>
    public void NotePress(ReboundButton button)
    {
        var (own, window) = (Read(button).ToArray(), button.Above<Window>());
        string[] promise = [PassOf(knownSeason), .. window == null ? own : Read(window)];
        // When no time is left, there is none to be paid for.
        var isFree = promise.Contains("0s");
        last = new(promise, isFree ? 0 : Price(own, isGold: true), isFree ? 0 : Price(own, isGold: false));
        if (last.Gold > 0)
            wish = last;
        Note($"presses \"{string.Join(' ', own)}\" in {(window ?? button.Parent)?.Name}");
    }

    /// <summary>The game has sent a request, at once when it was pressed.</summary>
    public void NoteRequest(DataMessage request)
    {
        var isForRest = request is { BuyItem.ExchangeGemPerGold: true } or { UpgradeCard.ExchangeGemPerGold: true };
        causes[request] = isForRest && last != null && wish != null ? wish with { Gems = last.Gems } : last;
        Note($"    asks {request.Type}");
    }

    /// <summary>The server has done it.</summary>
    public void NoteAnswer(DataMessage request, IReadOnlyList<DataMessage> answers)
    {
        var (player, profile, season) = (Player, Profile, Season);
        ChestContents won = new();
        foreach (var answer in answers)
        {
            NoteNews(answer);
            won = answer.ChestContents ?? won;
        }

        causes.Remove(request, out var press);
        var (gold, gems) = (player.Gold + won.Gold - Player.Gold, player.Gems + won.Gems - Player.Gems);
        Note($"    the server takes {gold} gold and {gems} gems for {request.Type}");
        if (request.Type == DataMessageTypes.Login || gold <= 0 && gems <= 0)
            return;

        if (press == null || gold > press.Gold || gems > press.Gems)
        {
            Complain($"{request.Type} took {gold} gold and {gems} gems, but the button named {press?.Gold ?? 0} gold and {press?.Gems ?? 0} gems.");
            return;
        }

        // Each press is paid once.
        (press.Gold, press.Gems) = (0, 0);
        if (Sold(player, profile, season, won).Except(press.Promise).FirstOrDefault() is { } other)
            Complain($"{request.Type} brought {other}, but the button promised: {string.Join(' ', press.Promise)}");
    }

    /// <summary>The server has said something.</summary>
    public void NoteNews(DataMessage message)
    {
        Player = message.PlayerData ?? Player;
        Profile = message.ProfileData ?? Profile;
        Season = message.Season ?? Season;
        Store = message.StoreState ?? Store;
    }

    /// <summary>The game hears it only now.</summary>
    public void NoteArrival(DataMessage message)
    {
        Note($"    hears {message.Type}");
        knownSeason = message.Season?.SeasonNumber ?? knownSeason;
        AwaitsChest |= message.ChestContents is { } won && won.Gold + won.Gems + won.Cards.Count > 0;
    }

    public void NoteChest() => AwaitsChest = false;

    /// <summary>All that can be read in a part of the screen, and the names of the cards that lie there.</summary>
    public static IEnumerable<string> Read(Node node)
    {
        if (!node.ActiveInTree || !node.Visible)
            return [];
        string[] own = node switch
        {
            Label { Text: not "" } label => [label.Text],
            CardDisplayer { Card: { } card } => [NameOf(ContentTypes.Cards, card.Type)],
            _ => [],
        };
        return own.Concat(node.Children.SelectMany(Read));
    }

    /// <summary>What the player has more of than before, besides what was in a chest.</summary>
    private IEnumerable<string> Sold(PlayerData player, ProfileData profile, Season season, ChestContents won)
    {
        if (Season.CurrentTier > (Season.SeasonNumber == season.SeasonNumber ? season.CurrentTier : 0))
            yield return $"{Season.CurrentTier}";
        if (Profile.PassSeasonNumber != profile.PassSeasonNumber)
            yield return PassOf(Profile.PassSeasonNumber);
        foreach (var card in Profile.Cards.Values)
        {
            var before = profile.Cards.GetValueOrDefault(card.Type) ?? new();
            if ((card.Amount > before.Amount || card.Level > before.Level) && !won.Cards.Any(other => other.Type == card.Type))
                yield return NameOf(ContentTypes.Cards, card.Type);
        }

        foreach (var emote in Player.InventoryEmotes.Except(player.InventoryEmotes))
            yield return NameOf(ContentTypes.Emote, emote);
        foreach (var towers in Player.InventoryTowerSkins.Except(player.InventoryTowerSkins))
            yield return NameOf(ContentTypes.TowerSkin, towers);
    }

    private static string PassOf(int season) => $"Season {season}";

    private static string NameOf(ContentTypes content, int type) => ConfigExtraData.NameOf(content, type)?.GetText() ?? "";

    private static int Price(string[] texts, bool isGold)
    {
        foreach (var text in texts)
        {
            // The signs of coins and gems take turns, in three sizes.
            if (Amount().Match(text) is { Success: true, Groups: var found } && (found[2].Value is "0" or "2" or "4") == isGold)
                return int.Parse(found[1].Value, CultureInfo.InvariantCulture);
        }

        return 0;
    }

    [GeneratedRegex(@"(\d+) <sprite=([0-5])>")]
    private static partial Regex Amount();

    private sealed record Press(string[] Promise, int Gold, int Gems)
    {
        public int Gold { get; set; } = Gold;
        public int Gems { get; set; } = Gems;
    }
}
