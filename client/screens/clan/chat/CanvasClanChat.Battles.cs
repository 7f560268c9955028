using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;
using static Simulation.Messages.FriendlyMatch.Types;
using static Simulation.Messages.FriendlyMatchRequest.Types;

namespace OrvClient.UI;

/// <summary>Battles among friends. While one of the player's own is being arranged, the menu and the talk stand still.</summary>
public sealed partial class CanvasClanChat
{
    private const float LongestBlock = 3;
    private const float LongestWait = 5;
    private const float Turn = 0.25f;

    private readonly Node friendlyBattleContainer = new() { Name = "Own offer", Active = false };
    private readonly Label friendlyClanMembers = Kit.Value("", 30).On(SKTextAlign.Left);

    /// <summary>An offer, its withdrawal, or the answer to another's. One at a time, or nobody would know which of them has ended.</summary>
    private readonly ClanErrand challenge;
    private bool isBlocked;
    private bool isOfferConfirmed;
    private Routine? release;

    /// <summary>It takes the place of the clan's button until somebody comes or the player gives up.</summary>
    private Node OwnOffer()
    {
        var buttonFriendlyBattleCancel = Kit.Cancel(Words.Cancel);
        buttonFriendlyBattleCancel.Label.FontSize = 32;
        buttonFriendlyBattleCancel.onClick += static () => ServiceProvider.gameService.CancelRequestFriendlyMatch();
        friendlyBattleContainer.Add(new ImageHSBA(Sprites.Row(Talk.Challenge)), Kit.Icon(Stats.Battle).Place(16, 10, 68, 68), Kit.Text(Words.WhoWillCome, 32).On(SKTextAlign.Left).Place(100, 18, 270, 50),
            ButtonClanInfoChat.OnlineMark().Place(384, 33, 20, 20), friendlyClanMembers.Place(414, 18, 84, 50), buttonFriendlyBattleCancel.Place(506, 4, 184, 80));
        return friendlyBattleContainer.Place(12, 4, 696, 92);
    }

    private void SetFriedlyMembersData(ClanData clan)
    {
        friendlyClanMembers.Text = $"{clan.OnlineMembers}/{clan.MemberCount}";
        buttonFriendlyBattle.Label.Word = null;
        buttonFriendlyBattle.Label.PostText = friendlyClanMembers.Text;
    }

    private void OnFriendlyBattle()
    {
        isOfferConfirmed = false;
        SetFriendlyBattleState(true);
        Block(true, mayTalk: true);
        challenge.Begin();
        ServiceProvider.gameService.RequestFriendlyMatch();
        // If the server never confirms the offer, the player is free again after a while.
        Release(LongestWait, () =>
        {
            if (isOfferConfirmed)
                return false;
            // If the server still makes the offer later, the player could no longer withdraw it.
            challenge.Begin();
            ServiceProvider.gameService.CancelRequestFriendlyMatch();
            return true;
        });
    }

    private void SetFriendlyBattleState(bool isOffering)
    {
        friendlyBattleContainer.Active = isOffering;
        buttonClanInfoChat.Active = !isOffering;
        Node shown = isOffering ? friendlyBattleContainer : buttonClanInfoChat;
        new ClipPlayer(shown) { UsesRealTime = true }.Play(new Clip(Turn).Move((float y) => shown.Scale = new(1, y), (0, 0), (Turn, 1, Ease.Overshoot)));
    }

    private void EndFriendlyBattle()
    {
        release?.Stop();
        if (friendlyBattleContainer.Active)
            SetFriendlyBattleState(false);
        if (isBlocked)
            Block(false);
    }

    /// <param name="mayTalk">While the player waits for somebody to come.</param>
    private void Block(bool blocks, bool mayTalk = false)
    {
        isBlocked = blocks;
        buttonClanInfoChat.Interactable = !blocks;
        buttonShowEmote.Interactable = buttonShowText.Interactable = !blocks || mayTalk;
        if (blocks && !mayTalk)
        {
            clanChatEmotes.Hide();
            OnHideText();
        }

        UpdateRequestCardTimer();
        UpdateFriendlyBattle();
        messages.Block(blocks);
        MessageManager.SendMessage(MessageTypes.OnMenuBlockStateChange, blocks ? BoolMessage.trueMessage : BoolMessage.falseMessage);
    }

    private void UpdateFriendlyBattle() => buttonFriendlyBattle.Interactable = !isBlocked && !challenge.IsOpen;

    private void OnFriendlyMatchRequest(ClanServiceMessage message)
    {
        if (message.FriendlyMatch is not { } match)
            return;

        var me = ServiceProvider.gameService.PlayerData.PlayerId;
        var asked = match.Type == FriendlyMatchTypes.Request ? match.FriendlyMatchRequest : null;
        if (asked?.RequestType == RequestTypes.Create)
        {
            if (me.Equals(asked.CreatorId))
            {
                // The player has given up waiting for it: it is being withdrawn.
                if (!friendlyBattleContainer.Active)
                    return;
                isOfferConfirmed = true;
                challenge.End();
            }

            messages.ReceiveChatMessage(message);
            return;
        }

        // At once, before the same player's next offer gets its row.
        MessageManager.SendMessage(MessageTypes.OnFriendlyMatchUpdate, match, now: true);
        if (asked == null || !me.Equals(asked.CreatorId) && !me.Equals(asked.PlayerId))
            return;
        challenge.End();
        if (asked.RequestType == RequestTypes.Complete)
        {
            release?.Stop();
            Block(true);
        }
        else
        {
            EndFriendlyBattle();
        }
    }

    /// <summary>The player has accepted an offer: the answer is on its way, for a few seconds at most.</summary>
    private void OnClanChatBlock(BoolMessage blocks)
    {
        if (!blocks.value)
        {
            EndFriendlyBattle();
            return;
        }

        Block(true);
        challenge.Begin();
        Release(LongestBlock, static () => true);
    }

    /// <summary>The server has refused an offer, or an answer to one.</summary>
    private void OnFriendlyMatchResult(FriendlyMatchResult result)
    {
        if (result.ResultType != FriendlyMatchResult.Types.ResultTypes.Failed)
            return;
        challenge.End();
        if (!ActiveInTree)
            return;
        var isLeftBattle = friendlyBattleContainer.Active || ServiceProvider.gameService.LeftBattleEnd != null;
        EndFriendlyBattle();
        Singleton.Instance.FloatingTextManager.Show(isLeftBattle ? Words.YourBattleGoesOn : Words.TooLateToFight, buttonFriendlyBattle.Position, this);
    }

    private void Release(float seconds, Func<bool> isLate)
    {
        release?.Stop();
        release = Run(Steps());

        IEnumerator Steps()
        {
            yield return Wait.RealSeconds(seconds);
            if (isLate())
                EndFriendlyBattle();
        }
    }
}
