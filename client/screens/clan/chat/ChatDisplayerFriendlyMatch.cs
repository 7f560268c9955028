using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Messages;
using SkiaSharp;
using static Simulation.Messages.FriendlyMatch.Types;
using static Simulation.Messages.FriendlyMatchRequest.Types;
using static Simulation.Messages.FriendlyMatchResponse.Types;

namespace OrvClient.UI;

internal sealed class FriendlyMatchWrapper(FriendlyMatch friendlyMatch) : IMessageWrapper
{
    public uint DateTime => friendlyMatch.DateTime;

    public ChatDisplayer? GetChatDisplayer() => ChatDisplayerFriendlyMatch.Of(friendlyMatch);
}

internal enum FriendlyMatchDisplayerState
{
    PENDING_REQUEST = 0,
    PREPARING_FOR_BATTLE = 1,
    BATTLE_IN_PROGRESS = 2,
}

/// <summary>A battle offered to the clan, until its result takes the row's place.</summary>
internal sealed class ChatDisplayerFriendlyMatch : ChatDisplayerVersus
{
    private readonly Node friendlyBattleRequestPanel = new() { Name = "Offer" };
    private readonly AvatarDisplayer creatorFace = new();
    private readonly TextPlayerName creatorName = new();
    private readonly BlockButton buttonAccept = Kit.Gold(Words.Accept, Stats.Battle);
    private readonly LanguageUpdater textMatchTitleUpdater = new(null, 24, Palette.TextOnPaper) { FitsBox = true };
    private readonly ImageHSBA swords = Kit.Icon(Stats.Battle);
    private readonly GuidMessage creatorPlayerID;
    private readonly ClanErrand accepting;
    private GuidMessage? oponentPlayerID;
    private string matchID = "";
    private uint battleStartedTime;

    private ChatDisplayerFriendlyMatch(GuidMessage creator)
    {
        creatorPlayerID = creator;
        accepting = new(this, ClanServiceMessage.Types.ClanMessageTypes.FriendlyMatch, OnBlocked);
        buttonAccept.Label.FontSize = 30;
        buttonAccept.onClick += OnClickAccept;
        buttonAccept.onClickDisabled += () => buttonAccept.Refuse(IsOwn(creatorPlayerID) ? Words.OthersAccept : Words.BattleIsArranged);
    }

    public FriendlyMatchDisplayerState FriendlyMatchDisplayerState { get; private set; }

    /// <summary>None when it says nothing, or its players are gone.</summary>
    public static ChatDisplayerFriendlyMatch? Of(FriendlyMatch match)
    {
        switch (match)
        {
            case { Type: FriendlyMatchTypes.Start, MatchStartedRequest: { Players: [var first, var second, ..] } started }:
                return new ChatDisplayerFriendlyMatch(first.PlayerId) { oponentPlayerID = second.PlayerId, matchID = started.MatchId, battleStartedTime = started.BattleStarted }
                    .In(FriendlyMatchDisplayerState.BATTLE_IN_PROGRESS);
            case { Type: FriendlyMatchTypes.Request, FriendlyMatchRequest: { RequestType: RequestTypes.Complete } asked }:
                return new ChatDisplayerFriendlyMatch(asked.CreatorId) { oponentPlayerID = asked.PlayerId, matchID = asked.MatchId }
                    .In(FriendlyMatchDisplayerState.PREPARING_FOR_BATTLE);
            case { Type: FriendlyMatchTypes.Request, FriendlyMatchRequest: { RequestType: RequestTypes.Create } asked }:
                return new ChatDisplayerFriendlyMatch(asked.CreatorId).In(FriendlyMatchDisplayerState.PENDING_REQUEST);
            default:
                return null;
        }
    }

    public override void OnAdded()
    {
        this.Listen<FriendlyMatch>(MessageTypes.OnFriendlyMatchUpdate, OnFriendlyMatchUpdate);
        this.Listen(MessageTypes.OnFriendlyMatchResult, accepting.End);
        this.Listen<MatchDataMessage>(MessageTypes.OnFriendlyMatchEnded, ended =>
        {
            if (matchID != "" && ended.MatchID == matchID)
                Destroy();
        });
    }

    public override void OnPlayerLeft(ProfileData player)
    {
        if (creatorPlayerID.Equals(player.PlayerId))
            Destroy();
    }

    public override void ShowMembers()
    {
        if (Member(creatorPlayerID) is not { } creator)
            return;

        if (FriendlyMatchDisplayerState == FriendlyMatchDisplayerState.PENDING_REQUEST)
        {
            creatorFace.Initialize(null, creator.Avatar, creator.TeamColor);
            creatorName.SetName(creator.Name, creator.HasPass);
        }
        else if (Member(oponentPlayerID) is { } opponent)
        {
            SetPlayers(creator, opponent, 34);
        }
    }

    protected override void Appeared()
    {
        if (FriendlyMatchDisplayerState == FriendlyMatchDisplayerState.BATTLE_IN_PROGRESS)
            Run(TimerCorrutine());
    }

    /// <summary>An accepted offer's panel has left the row, but its texts would keep the whole menu in memory.</summary>
    protected override void Destroyed() => friendlyBattleRequestPanel.Destroy();

    protected override void OnBlocked() => buttonAccept.Interactable = !ChatBlockState && !accepting.IsOpen && !IsOwn(creatorPlayerID);

    protected override void OpenMenu(PointerEvent e)
    {
        if (FriendlyMatchDisplayerState != FriendlyMatchDisplayerState.PENDING_REQUEST)
            base.OpenMenu(e);
        else if (Member(creatorPlayerID) is { } creator)
            ShowMenu(creatorFace, creatorPlayerID, creator.Name);
    }

    private ChatDisplayerFriendlyMatch? In(FriendlyMatchDisplayerState state) => SetFriendlyMatchDisplayerState(state) ? this : null;

    /// <returns>False when a player is no member any more.</returns>
    private bool SetFriendlyMatchDisplayerState(FriendlyMatchDisplayerState state)
    {
        FriendlyMatchDisplayerState = state;
        var (creator, opponent) = (Member(creatorPlayerID), Member(oponentPlayerID));
        if (creator == null || state != FriendlyMatchDisplayerState.PENDING_REQUEST && opponent == null)
            return false;

        foreach (var child in Children.ToList())
            Remove(child);
        if (state == FriendlyMatchDisplayerState.PENDING_REQUEST)
        {
            Lie(112, Talk.Challenge);
            var question = Kit.Text(Words.WhoDares, 24).On(SKTextAlign.Left);
            (question.Wraps, question.FitsBox) = (false, true);
            friendlyBattleRequestPanel.Add(creatorFace.Place(20, 16, 74, 74), creatorName.Place(110, 18, 340, 38),
                question.Place(110, 54, 350, 34), buttonAccept.Place(474, 14, 208, 84));
            Add(friendlyBattleRequestPanel);
            ShowMembers();
            OnBlocked();
            return true;
        }

        Lie(124, Talk.Challenge);
        ShowMembers();
        textMatchTitleUpdater.Word = state == FriendlyMatchDisplayerState.PREPARING_FOR_BATTLE ? Words.TheyGetReady : Words.TheyFight;
        Add(textMatchTitleUpdater.Place(150, 4, RowWidth - 300, 34), swords.Place(RowWidth / 2 - 36, 40, 72, 72));
        if (state == FriendlyMatchDisplayerState.BATTLE_IN_PROGRESS && ActiveInTree)
        {
            swords.Pop();
            PlaySound(Sounds.Sword);
            Run(TimerCorrutine());
        }

        return true;
    }

    private void OnFriendlyMatchUpdate(FriendlyMatch match)
    {
        if (match.FriendlyMatchRequest is { } asked && match.Type == FriendlyMatchTypes.Request)
        {
            var isAboutThis = creatorPlayerID.Equals(asked.CreatorId);
            if (isAboutThis && asked.RequestType == RequestTypes.Cancel || asked.RequestType == RequestTypes.Fail && matchID != "" && matchID == asked.MatchId)
            {
                Destroy();
            }
            else if (isAboutThis && asked.RequestType == RequestTypes.Complete)
            {
                (oponentPlayerID, matchID) = (asked.PlayerId, asked.MatchId);
                Go(FriendlyMatchDisplayerState.PREPARING_FOR_BATTLE);
            }
        }
        else if (match is { Type: FriendlyMatchTypes.Start, MatchStartedRequest: { } started } && matchID != "" && matchID == started.MatchId)
        {
            battleStartedTime = started.BattleStarted;
            Go(FriendlyMatchDisplayerState.BATTLE_IN_PROGRESS);
        }
    }

    private void Go(FriendlyMatchDisplayerState state)
    {
        if (!SetFriendlyMatchDisplayerState(state))
            Destroy();
    }

    private IEnumerator TimerCorrutine()
    {
        while (true)
        {
            textMatchTitleUpdater.PostText = $": {TimerUtils.Age(battleStartedTime)}";
            yield return Wait.RealSeconds(1);
        }
    }

    private void OnClickAccept()
    {
        accepting.Begin();
        ServiceProvider.gameService.ResponseFriendlyMatch(creatorPlayerID, ResponseTypes.Accept);
        MessageManager.SendMessage(MessageTypes.ClanChatBlock, BoolMessage.trueMessage);
    }
}
