using Client.Tests.UI;
using Engine;
using Language;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Messages;

namespace Client.Tests.Items;

public class PlayerClanTests
{
    private readonly DisplayPlayerClan display = new();

    private static ClanProfileData Member => SampleGame.Current.ClanData!.Members[3];

    [Fact]
    public void Another_leader_s_step_closes_the_question_that_it_has_answered()
    {
        using var screen = Open(ClanMemberTypes.Elder);
        screen.Host.Tap("Demote");
        screen.Host.Seconds(0.5f);
        Assert.IsType<CanvasMemberConfirmation>(Window.Current);

        Member.Profile = new(Member.Profile) { ClanMemberType = ClanMemberTypes.Normal };
        screen.Send(MessageTypes.RefreshClan);

        Assert.Null(Window.Current);
        screen.Host.Find("Send away");
        Assert.Empty(screen.Asked);
    }

    [Fact]
    public void The_way_back_to_a_profile_leads_to_the_present_rank()
    {
        var clan = new Window();
        using var screen = Opened.With(game =>
        {
            game.ProfileData.ClanMemberType = ClanMemberTypes.Owner;
            Member.Profile.ClanMemberType = ClanMemberTypes.Elder;
            var windows = new Node();
            windows.Add(new CanvasPlayerProfile(), clan);
            return windows;
        });
        Show(Member);
        clan.Show();
        Show(screen.Game.ClanData!.Members[4]);

        Member.Profile.ClanMemberType = ClanMemberTypes.Normal;
        screen.Send(MessageTypes.RefreshClan);
        Window.CloseWindow();
        Window.CloseWindow();

        // Another demotion would send the member away, so the button has to say so.
        screen.Host.Find(Member.Profile.Name);
        Assert.Equal((true, false), (screen.Shows("Send away"), screen.Shows("Demote")));

        void Show(ClanProfileData member)
        {
            screen.Send(MessageTypes.LoadingPlayerProfile);
            screen.Send(MessageTypes.ShowPlayerProfile, member.Profile.Clone());
        }
    }

    [Fact]
    public void Whoever_has_left_can_only_be_invited_and_only_once_at_a_time()
    {
        using var screen = Open(ClanMemberTypes.Normal);
        var profile = Member.Profile.Clone();
        screen.Game.ClanData!.RemoveMember(profile.PlayerId);
        screen.Send(MessageTypes.RefreshClan);
        Assert.False(screen.Shows("Send away"));

        Invite();
        screen.Host.Tap("Invite");
        Assert.Null(Window.Current);
        Assert.Equal(["ClanInviteMember"], screen.Asked);

        screen.Send(MessageTypes.ShowError, new WordMessageData { wordType = WordTypes.InviteErrorInvitesFull });
        Invite();
        Assert.Equal(2, screen.Asked.Count());

        screen.Send(MessageTypes.ClanLetterSent, new ClanServiceMessage { Type = ClanServiceMessage.Types.ClanMessageTypes.Invite, TargetMember = profile.PlayerId });
        screen.Host.Find("Letter sent");

        // When the profile comes anew, its player may have said no.
        profile.LeaveClan();
        display.Refresh(profile);
        Invite();
        Assert.Equal(3, screen.Asked.Count());

        var joined = profile.Clone();
        joined.SetClan(screen.Game.ClanData!, SampleGame.Now);
        screen.Game.ClanData!.AddMember(joined);
        screen.Send(MessageTypes.RefreshClan);
        screen.Host.Find("Send away");

        void Invite()
        {
            screen.Host.Tap("Invite");
            screen.Host.Seconds(0.5f);
            screen.Host.Tap(screen.Host.Find<CanvasMemberConfirmation>().Find<BlockButton>(static button => button.Label.Text == "Invite")!);
        }
    }

    /// <summary>A member's profile as the server has sent it, seen by the owner.</summary>
    private Opened Open(ClanMemberTypes rank)
    {
        var screen = Opened.With(game =>
        {
            game.ProfileData.ClanMemberType = ClanMemberTypes.Owner;
            Member.Profile.ClanMemberType = rank;
            return display;
        });
        display.Refresh(Member.Profile.Clone());
        screen.Host.Frames();
        return screen;
    }
}
