using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Arenas;
using Simulation.Ids;
using Simulation.Messages;

namespace OrvClient;

/// <summary>The road from a wish to fight to the battle's scene, and what waits for the player after a login.</summary>
public sealed partial class Menu
{
    private LoaderBattle? loaderBattle;
    private readonly Listener battleListener = new();

    /// <summary>The player looks for a battle, arranges one among friends, or is on the way into it.</summary>
    private bool IsBattleComing =>
        currentState == MenuStates.Waiting || blockMenuState || battleListener.IsListening || Singleton.Instance.LoaderSceneManager.IsLoading;

    /// <summary>Asks for an opponent. Without a card in the deck, the player is led to the cards.</summary>
    public void FindBattle(MatchTypes matchType)
    {
        var deck = ServiceProvider.gameService.ProfileData.Decks.Count > 0 ? ServiceProvider.gameService.ProfileData.CurrentDeck : null;
        if (deck == null || !deck.Cards.Any(static card => card != 0))
        {
            ChangeState(MenuStates.Cards);
            return;
        }

        loaderBattle = new();
        loaderBattle.AddState(Singleton.Instance.UnitAssetManager.LoadCardsAsync(deck.Cards));
        ChangeState(MenuStates.Waiting);
        ServiceProvider.gameService.MatchRequest(new MatchRequest { MatchType = (int)matchType });
    }

    /// <summary>Connects to the server of a battle. It answers with the battle's configuration.</summary>
    public void StartBattle(MatchResponse matchResponse)
    {
        ForgetBattle();
        battleListener.Listen(MessageTypes.BattleConfig, BattleConfigReceived);
        battleListener.Listen(MessageTypes.BattleInvalid, BattleInvalidReceived);
        Singleton.Instance.UnseenBattle = matchResponse.GameSessionId;
        ServiceProvider.battleService = ServiceProvider.gameService.GetBattleService(matchResponse);
    }

    /// <summary>Gives a match up that hasn't begun.</summary>
    public void MatchInvalid()
    {
        if (currentState == MenuStates.Waiting)
            ChangeState(MenuStates.Battle);
        loaderBattle = null;
    }

    /// <summary>
    /// Gives up a battle that hasn't opened. Otherwise a slow battle server would still disturb the next menu, or the battle
    /// would fight with the next one for the player's seat.
    /// </summary>
    private void ForgetBattle()
    {
        ServiceProvider.battleService?.Disconnect();
        battleListener.Stop();
    }

    private void OnLoginWithMatch() => StartBattle(ServiceProvider.gameService.PlayerData.Match);

    private void OnMatchResponse(MatchResponse? matchResponse)
    {
        if (ServiceProvider.gameService.PlayerData != null)
            MessageManager.SendMessage(MessageTypes.UpdateData);
        if (matchResponse == null)
        {
            MatchInvalid();
            return;
        }

        MessageManager.SendMessage(MessageTypes.MatchFound, now: true);
        StartBattle(matchResponse);
    }

    private void BattleConfigReceived()
    {
        // The message may still tell of the battle before this one.
        if (ServiceProvider.battleService.BattleMessage is not { } battleMessage)
            return;

        if (battleMessage.BattleConfig is not { } battleConfig || !CanShow(battleConfig))
        {
            BattleInvalidReceived();
            return;
        }

        battleListener.Stop();
        canvasWaitingBattle.HideSoon();
        // The game server has nothing more to say until the next login.
        ServiceProvider.gameService.OnDisconnect -= OnDisconnect;
        ServiceProvider.userHistory?.Save();
        LoadBattle(loaderBattle ?? new LoaderBattle(), battleConfig);
    }

    private void BattleInvalidReceived()
    {
        ForgetBattle();
        if (currentState == MenuStates.Waiting)
            MatchInvalid();
        else
            MessageManager.SendMessage(MessageTypes.Reload);
    }

    private void OnReplay(DataMessage message)
    {
        if (IsBattleComing)
        {
            // The player has gone on since asking for it. While an own offer waits in the clan, "Watch" can still be pressed there.
            if (blockMenuState)
                Singleton.Instance.FloatingTextManager.Show(Words.BattleIsArranged, Engine.Stage.View / 2, this);
            return;
        }

        if (message.Replay is not { } replay)
        {
            Singleton.Instance.FloatingTextManager.Show(Words.ReplayGone, Engine.Stage.View / 2, this);
            return;
        }

        var battleMessage = BattleMessage.Parser.ParseFrom(replay.BattleMessage);
        if (battleMessage.BattleConfig is not { } battleConfig || !CanShow(battleConfig))
            throw new InvalidDataException("The replay holds no battle that this client can show.");

        if (currentState == MenuStates.Social)
            RememberState(MenuStates.Social);
        ServiceProvider.battleService = ServiceProvider.gameService.GetReplayService(battleMessage);
        ServiceProvider.userHistory?.Save();
        LoadBattle(new LoaderReplay(), battleConfig);
    }

    private static bool CanShow(BattleConfig battleConfig) =>
        battleConfig.ArenaLevel >= 0 && battleConfig.ArenaLevel < ArenaData.arenasByLevel.Count && battleConfig.PlayerInfos.Count == 2;

    private void LoadBattle(LoaderBattle loader, BattleConfig battleConfig)
    {
        // Windows stand in front of the loading screen. The opponents are still seen for a moment.
        Window.CloseAll(but: canvasWaitingBattle);
        var units = Singleton.Instance.UnitAssetManager;
        loader.AddState(Singleton.Instance.ArenaAssetManager.LoadAsync(ArenaData.arenasByLevel[battleConfig.ArenaLevel].Type, canUnload: true));

        var cards = new HashSet<int>();
        foreach (var player in battleConfig.PlayerInfos)
        {
            foreach (var tower in new[] { (int)UnitTypes.Mage_Tower, (int)UnitTypes.Crystal_Tower })
                loader.AddState(units.LoadAsync((tower, player.UnitSkins.GetValueOrDefault(tower)), canUnload: true));
            foreach (var card in player.Deck)
                cards.Add(card.Type);
        }

        loader.AddState(units.LoadCardsAsync(cards));
        Singleton.Instance.LoaderSceneManager.LoadScene(loader);
        MessageManager.SendMessage(MessageTypes.LoadingBattle);
    }

    /// <summary>A battle may end while its screen hangs or its link is lost. Then the log tells at home how.</summary>
    private void TellUnseenResult()
    {
        var battle = Singleton.Instance.UnseenBattle;
        Singleton.Instance.UnseenBattle = null;
        if (battle != null && ServiceProvider.gameService.MatchResults?.Results.FirstOrDefault()?.MatchId == battle)
            Singleton.Instance.LoaderSceneManager.Later(this, static () => MessageManager.SendMessage(MessageTypes.ShowCanvasBattleLog));
    }

    /// <summary>A friendly battle may follow: the player comes back to where it was arranged.</summary>
    private void OnFriendlyMatchResult(FriendlyMatchResult result)
    {
        if (result.ResultType != FriendlyMatchResult.Types.ResultTypes.Failed && SectionOf(currentState) != null)
            RememberState(currentState);
    }
}
