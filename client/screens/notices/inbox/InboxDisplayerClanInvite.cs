using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Messages;
using SkiaSharp;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace OrvClient.UI;

/// <summary>A clan asks the player to join. It waits for a while, and until the player is in: a full clan doesn't cost it.</summary>
public sealed class InboxDisplayerClanInvite : InboxDisplayerBase
{
    private const int LastMinute = 60;

    private readonly Label textTimeLeft = Kit.Value("", 23).On(SKTextAlign.Left);
    private readonly BlockButton buttonCancel = Kit.Cancel(Words.NoThanks);
    private readonly BlockButton buttonAccept = Kit.Confirm(Words.JoinClan, Signs.Friends);
    private readonly ClanErrand joining;
    private readonly Action callback;

    /// <param name="callback">The player goes to the clan.</param>
    public InboxDisplayerClanInvite(InboxMessage message, Action callback) : base(message, message.Invite.Sender, Words.InvitesYou, Talk.Welcome)
    {
        this.callback = callback;
        joining = new(this, ClanMessageTypes.RequestJoin, Refresh);
        var foot = Kit.Row(Kit.Icon(Signs.Clock, 32), textTimeLeft.Place(0, 0, 110, 40), buttonCancel, buttonAccept).High(84);
        buttonCancel.High(82).Label.FontSize = buttonAccept.High(82).Label.FontSize = 28;
        Add(Kit.Written(message.Invite.Text, 26), foot);
        buttonCancel.onClick += Delete;
        buttonAccept.onClick += OnAccept;
        buttonAccept.onClickDisabled += () =>
        {
            if (joining.IsOpen)
                buttonAccept.Refuse();
            else
                buttonAccept.Refuse(Words.OneClanAtATime);
        };
    }

    protected override void Created() => this.Listen(MessageTypes.UpdateData, Refresh);

    protected override void Appeared()
    {
        base.Appeared();
        Refresh();
        Run(TimerUtils.StartTimerCoroutine(ConfigData.config.ClanInviteDurationSeconds - SecondsPassed, Delete, ShowTimeLeft));
    }

    private void ShowTimeLeft(string text, int left)
    {
        textTimeLeft.Text = text;
        textTimeLeft.Color = left < LastMinute ? Palette.Red.Shade : Palette.TextOnPaper;
    }

    private void Refresh()
    {
        var clan = ServiceProvider.gameService.ClanData;
        buttonAccept.Interactable = clan == null && !joining.IsOpen;
        if (clan?.ClanId?.Equals(InboxMessage.Invite.ClanId) == true)
            Delete();
    }

    private void OnAccept()
    {
        joining.Begin();
        ServiceProvider.gameService.RequestJoinClan(InboxMessage.Invite.ClanId.Guid, "");
        Above<Menu>()?.ChangeState(MenuStates.Social);
        callback();
    }
}
