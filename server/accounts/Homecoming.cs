using Server.Progress;
using Simulation.Messages;
using Simulation.Seasons;
using static Simulation.Messages.Ranking.Types;

namespace Server.Accounts;

/// <summary>Tells players who come back after weeks what has changed without them.</summary>
internal sealed class Homecoming(World world, Rankings rankings, Letters letters)
{
    private const uint Day = 86400;
    private const uint LongAbsence = 14 * Day;

    private static readonly Text title = new("Good to see you again!", "¡Qué alegría verte de nuevo!");

    /// <param name="account">As it is after the absence.</param>
    /// <param name="lastSeen">When the player last came in.</param>
    public void Greet(Account account, uint lastSeen)
    {
        // The clock may have been ahead at that time.
        if (lastSeen + LongAbsence <= world.Seconds)
            letters.Send(account, title, Tell(account, lastSeen));
    }

    private IEnumerable<Text> Tell(Account account, uint lastSeen)
    {
        var (profile, days) = (account.Profile, (world.Seconds - lastSeen) / Day);
        yield return new(
            $"You were last here {days} days ago. Your cards and chests are as you left them.",
            $"Hace {days} días que no venías. Tus cartas y tus cofres están como los dejaste.");

        if (SeasonData.Current.StartDate > lastSeen)
        {
            var tiers = account.Season.Free.Unlocked + 1;
            yield return new(
                $"A new season is on, with new rewards. {tiers} tiers are open already.",
                $"Ha empezado otra temporada, con nuevas recompensas. Ya hay {tiers} etapas abiertas.");
            if (profile.Rating < profile.RatingPreviousSeason)
            {
                yield return new(
                    $"The leagues have moved together: you had {profile.RatingPreviousSeason} trophies, and begin with {profile.Rating}.",
                    $"Las ligas se han juntado: tenías {profile.RatingPreviousSeason} trofeos y empiezas con {profile.Rating}.");
            }
        }

        if (rankings.GetPage(account, new Ranking { Type = RankingTypes.Clans }).OwnClanRank is { } clan)
        {
            yield return new(
                $"Your clan, {clan.Name}, is now number {clan.Position} in the ranking.",
                $"Tu clan, {clan.Name}, ocupa ahora el puesto {clan.Position} de la clasificación.");
        }
    }
}
