using Engine;
using Language;
using OrvClient.UI;
using Simulation.Messages;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace Client.Tests.UI;

/// <summary>Names of players and clans among the game's own words.</summary>
public class NameTests
{
    // In Hebrew: alef, bet, gimel.
    private const string Typed = "\u05D0\u05D1\u05D2";
    private const string Seen = "\u05D2\u05D1\u05D0";

    private static readonly Dictionary<string, Func<SampleGame, Node>> places = new()
    {
        ["the clan on home"] = static game =>
        {
            game.ProfileData.ClanName = Typed;
            return new SampleHome();
        },
        ["an event in the talk"] = static _ => new ChatDisplayerEvent(new() { EventType = ClanMessageTypes.Join, TargetName = Typed }),
        ["gems from a friend"] = static _ => new Shown<CanvasReferralGemsReceived>(new([(new Referral { ReferredName = Typed }, 100)]), static window => window.Show()),
        ["a promotion"] = static _ => new Shown<CanvasMemberConfirmation>(new(), static window => window.Show(MemberConfirmationAction.Promote, new() { Name = Typed })),
        ["the next leader"] = static _ =>
            new Shown<PopupConfirmation>(new(Words.Ok, Words.No, Words.Yes), static window => window.Show(0, 0, Words.HasJoined, Typed, static () => { })),
        ["another account"] = static _ =>
            new Shown<CanvasChangeAccount>(new(new() { PlayerData = new(), ProfileData = new() { Name = Typed } }), static window => window.Show()),
        ["the own name"] = static game =>
        {
            game.ProfileData.Name = Typed;
            return new Shown<PopUpRevokeConsent>(new(), static window => window.Show());
        },
    };

    public static TheoryData<string> Places => [.. places.Keys];

    [Theory]
    [MemberData(nameof(Places))]
    public void A_Hebrew_name_is_read_from_the_right_in(string place)
    {
        using var screen = Opened.With(places[place]);
        screen.Host.Frames(3);

        screen.Host.Find<Label>(static label => !label.Literal && label.Text.Contains(Seen, StringComparison.Ordinal));
    }

    [Fact]
    public void A_turned_name_stays_in_one_line()
    {
        var label = new Label($"Welcome, {Kit.InText($"{Typed} {Typed}")}") { Wraps = true };
        label.Place(0, 0, label.PreferredWidth - 10, 100);

        Assert.Equal(2, label.LineCount);
        Assert.Equal(label.PlaceOf("Welcome, ".Length).Y, label.PlaceOf(label.Text.Length).Y);
    }

    [Fact]
    public void A_run_of_spaces_is_drawn_as_one()
    {
        var name = new TextPlayerName();
        name.SetName("Old     Moss");

        Assert.Equal(("Old Moss", "Old Moss"), (name.Text, Kit.InText("Old     Moss")));
    }
}
