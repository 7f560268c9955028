using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;
using static Simulation.Messages.ErrorMessage.Types;

namespace OrvClient.UI;

internal sealed class JoinRequestWrapper(ClanJoinRequest joinRequest) : IMessageWrapper
{
    public uint DateTime => joinRequest.DateTime;

    public ChatDisplayer GetChatDisplayer() => new ChatDisplayerRequestJoin(joinRequest);
}

/// <summary>Somebody asks to join the clan. Members who may answer have two buttons.</summary>
internal sealed class ChatDisplayerRequestJoin : ChatDisplayer
{
    private readonly ClanJoinRequest request;
    private readonly TextPlayerName textPlayerName;
    private readonly BlockButton buttonAccept = Kit.Confirm(Words.Accept);
    private readonly BlockButton buttonReject = Kit.Cancel(Words.Reject);
    private readonly ClanErrand answering;

    public ChatDisplayerRequestJoin(ClanJoinRequest request)
    {
        this.request = request;
        answering = new(this, ClanServiceMessage.Types.ClanMessageTypes.AcceptJoin, UpdatePermission);
        Lie(124, Talk.Welcome);
        buttonAccept.Label.FontSize = buttonReject.Label.FontSize = 28;
        textPlayerName = Called(request.PlayerName, request.HasPass);
        var width = Math.Min(textPlayerName.PreferredWidth + 4, 200);
        var textMessage = Kit.Written(request.Text, 24);
        textMessage.FitsBox = true;
        Add(textPlayerName.Place(22, 14, width, 36), Kit.QuietText(Words.WantsToJoin, 22).On(SKTextAlign.Left).Place(30 + width, 16, 160, 34), textMessage.Place(22, 50, 356, 60),
            buttonAccept.Place(388, 22, 142, 80), buttonReject.Place(540, 22, 142, 80));
        buttonAccept.onClick += () => Answer(() => ServiceProvider.gameService.AcceptJoinClan(request.PlayerId));
        buttonReject.onClick += () => Answer(() => ServiceProvider.gameService.DenyJoinClan(request.PlayerId));
        foreach (var button in new[] { buttonAccept, buttonReject })
            button.onClickDisabled += () => Refuse(button);
        UpdatePermission();
    }

    public override void OnAdded()
    {
        // An older request of the same player gives way to this one.
        MessageManager.SendMessage(MessageTypes.NewRequestJoin, request, now: true);
        this.Listen<ClanJoinRequest>(MessageTypes.NewRequestJoin, newer =>
        {
            if (newer.PlayerId.Equals(request.PlayerId))
                Destroy();
        });
        this.Listen(MessageTypes.PlayerUpdatedClanMemberType, UpdatePermission);
        this.Listen<ClanServiceMessage>(MessageTypes.ResponseJoinRequest, OnResponceJoinRequest);
    }

    protected override void OnBlocked() => UpdatePermission();

    protected override void OpenMenu(PointerEvent e) => ShowMenu(textPlayerName, request.PlayerId, request.PlayerName);

    private void Answer(Action answer)
    {
        answering.Begin();
        answer();
    }

    private void Refuse(BlockButton button)
    {
        if (answering.IsOpen)
            button.Refuse();
        else
            button.Refuse(ChatBlockState ? Words.BattleIsArranged : Words.ClanAcceptNotAllowed);
    }

    private void OnResponceJoinRequest(ClanServiceMessage response)
    {
        if (!request.PlayerId.Equals(response.TargetMember))
            return;
        if (response.Error?.ErrorCode != ErrorTypes.ClanIsFull)
            Destroy();
    }

    private void UpdatePermission() =>
        buttonAccept.Interactable = buttonReject.Interactable = !ChatBlockState && !answering.IsOpen && ClanLogic.CanRespondJoins(ServiceProvider.gameService.ProfileData.ClanMemberType);
}
