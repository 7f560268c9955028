using System.Globalization;
using Server.Accounts;
using Simulation.Messages;
using static Simulation.Messages.ClanSearch.Types;

namespace Server.Clans;

/// <summary>Answers clan searches, the strongest clans first.</summary>
internal sealed class ClanFinder(World world, ClanBook clans, ClanHall hall)
{
    public ClanSearch Search(Account account, ClanSearch request)
    {
        var size = ConfigData.config.ClanResultPageSize;
        var members = world.Accounts.All.ToLookup(static player => (Guid)player.Profile.ClanId);
        var found = clans.All
            // A clan that has expelled the player isn't recommended.
            .Where(clan => request.Type != SearchTypes.Recommended || !clan.IsClosedTo(account.Id, world))
            .Select(clan => hall.Describe(clan, withMembers: false, members[clan.Id]))
            .Where(clan => request.Type == SearchTypes.Recommended ? MayJoin(account, clan) : Fits(account, clan, request))
            // Recommended are those from the player's own country, then the rest.
            .OrderByDescending(clan => request.Type == SearchTypes.Recommended && clan.CountryCode == request.Advanced?.CountryCode)
            .ThenByDescending(clan => clan.Rating)
            .ThenBy(clan => clan.ShortId, StringComparer.Ordinal)
            .Skip(Math.Clamp(request.Page, 0, ConfigData.config.ClanResultMaxPageCount) * size)
            .Take(request.Page < 0 || request.Page >= ConfigData.config.ClanResultMaxPageCount ? 0 : size);

        var answer = new ClanSearch { Type = request.Type, Text = request.Text, Page = request.Page, ResultClans = { found } };
        if (answer.ResultClans.Count > 0)
        {
            var last = answer.ResultClans[^1];
            answer.SearchAfter = new SearchAfter { ScoreAfter = last.Rating.ToString(CultureInfo.InvariantCulture), IdAfter = last.ShortId };
        }

        return answer;
    }

    private static bool Fits(Account account, ClanData clan, ClanSearch request)
    {
        if (!clan.Name.Contains(request.Text, StringComparison.OrdinalIgnoreCase))
            return false;

        return request.Advanced is not { } filter
            || ((filter.CountryCode.Length == 0 || clan.CountryCode == filter.CountryCode)
                && clan.MemberCount >= filter.MinMembers
                && (filter.MaxMembers == 0 || clan.MemberCount <= filter.MaxMembers)
                && clan.Rating >= filter.MinThrophies
                && (!filter.CheckPlayerRequisites || MayJoin(account, clan)));
    }

    private static bool MayJoin(Account account, ClanData clan) =>
        clan.AccessType != ClanData.Types.AccessTypes.Private
        && clan.MemberCount < ConfigData.config.ClanMaxMembers
        && account.Profile.ArenaLevel >= clan.RequiredArenaLevel;
}
