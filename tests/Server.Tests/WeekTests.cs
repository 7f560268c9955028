/*
 * Plays one signed-up player against a server for more than a week of simulated time and checks
 * what the clan sends back. LiveAsync moves time on in steps, asks the server something in each
 * step and stores what it receives in heard. Say sends clan messages, and Clan filters heard by
 * clan message type, so the assertions see only what LiveAsync has collected up to then. Console
 * output is captured during the run and searched for signs of failure at the end.
 */
using System.Text;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Seasons;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.EventMessage.Types;
using static Simulation.Messages.InboxMessage.Types;

namespace Server.Tests;

public sealed class WeekTests : IDisposable
{
    /// <summary>
    /// A step stands for 120 simulated seconds, so a day has 86400 / 120 = 720 steps.
    /// </summary>
    private const int StepSeconds = 120;
    private const int StepsPerDay = 86400 / StepSeconds;

    private readonly Place place = new();
    private readonly List<DataMessage> heard = [];

    public void Dispose() => place.Dispose();

    /// <summary>Somebody plays alone with the server, from one year into the next.</summary>
    [Fact]
    public async Task A_week_with_the_neighbours()
    {
        var log = new StringBuilder();
        var output = Console.Out;
        // Console output belongs to the whole process and may be written from several threads, so
        // the writer is synchronized and the finally block puts the old one back.
        Console.SetOut(TextWriter.Synchronized(new StringWriter(log)));
        try
        {
            place.Server.Execute($"clock {17 * 86400}");
            using var player = await Player.SignUpAsync(place);
            place.Server.Execute("give Robin trophies 700");
            var season = player.Season.SeasonNumber;

            await LiveAsync(player, StepsPerDay / 2);
            // InboxMessage is null on messages of other types, hence the null check. First throws
            // if no invitation came within the 360 steps before.
            var letter = heard.Select(message => message.InboxMessage).First(message => message?.Type == InboxMessageTypes.Invite)!;
            Say(player, new ClanServiceMessage { Type = ClanMessageTypes.RequestJoin, ClanId = letter.Invite.ClanId });
            await LiveAsync(player, 2);
            Assert.NotEmpty(Clan(ClanMessageTypes.Join));

            for (var day = 0; day < 7; day++)
            {
                Say(player, new ClanServiceMessage { Type = ClanMessageTypes.Chat, Chat = new Chat { Text = "Hello!" } });
                Say(player, new ClanServiceMessage { Type = ClanMessageTypes.CardRequest, CardRequest = new ClanCardRequest { CardType = (int)CardTypes.Footman } });
                await LiveAsync(player, StepsPerDay);
            }

            var lines = Clan(ClanMessageTypes.Chat).Select(message => message.Chat).Where(line => line.PlayerId != player.Id && line.Text.Length > 0).ToArray();
            // Seven days make the bounds 140 and 700; empty lines and the player's own don't
            // count.
            Assert.InRange(lines.Length, 7 * 20, 7 * 100);
            Assert.Contains(lines, line => line.Text.Contains("Robin", StringComparison.Ordinal));
            Assert.InRange(heard.Count(message => message.EventMessage?.Type == EventMessageTypes.Donation), 50, 7 * 30);
            Assert.Contains(Clan(ClanMessageTypes.CardRequest), message => message.CardRequest.PlayerId != player.Id);
            Assert.NotEmpty(Clan(ClanMessageTypes.FriendlyMatch));
            Assert.NotEmpty(Clan(ClanMessageTypes.PlayerState));

            // The year turned, and with it the season.
            Assert.Single(heard, message => message.EventMessage?.Type == EventMessageTypes.SeasonReset);
            Assert.Contains(heard, message => message.EventMessage?.Type == EventMessageTypes.TierUnlocked);
            Assert.Equal((season + 1, season + 1), (player.Season.SeasonNumber, SeasonData.Current.SeasonNumber));
            Assert.Equal(700, player.Profile.RatingPreviousSeason);

            // Every few days somebody has a gift, but not in every week.
            for (var day = 0; day < 14 && !Clan(ClanMessageTypes.SeasonPassReward).Any(); day++)
                await LiveAsync(player, StepsPerDay);
            // The loop stops at the first gift, or after 14 more days without one, which fails
            // here.
            Assert.NotEmpty(Clan(ClanMessageTypes.SeasonPassReward));
        }
        finally
        {
            Console.SetOut(output);
        }

        // Without its first letter the word matches in either case, although the comparison is
        // ordinal.
        Assert.DoesNotContain("xception", log.ToString(), StringComparison.Ordinal);
        Assert.DoesNotContain("A connection ends", log.ToString(), StringComparison.Ordinal);
    }

    private IEnumerable<ClanServiceMessage> Clan(ClanMessageTypes type) => heard.Select(message => message.ClanMessage).Where(message => message?.Type == type);

    private static void Say(Player player, ClanServiceMessage message) => player.Send(new DataMessage { Type = DataMessageTypes.Clan, ClanMessage = message });

    private async Task LiveAsync(Player player, int steps)
    {
        for (var step = 0; step < steps; step++)
        {
            // The command takes 119 seconds and the clock the last one, together one step.
            place.Server.Execute($"clock {StepSeconds - 1}");
            place.Clock.Advance(TimeSpan.FromSeconds(1));
            // Steps 0, 30, 60 and so on ask for the day cycle, the others for the date. An answer
            // of either type ends the reading below, and whatever came before it is kept too.
            player.Send(new DataMessage { Type = step % 30 == 0 ? DataMessageTypes.DayCycle : DataMessageTypes.Date });
            do
                heard.Add(await player.HearAnyAsync());
            while (heard[^1].Type is not (DataMessageTypes.Date or DataMessageTypes.DayCycle));
        }
    }
}
