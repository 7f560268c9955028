using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Ids;
using static Simulation.Messages.PlayerInput.Types;

namespace OrvClient.Battles;

/// <summary>
/// Quick chat: the player's emotes on pages, and phrases below them. Every choice closes it. The battle goes on meanwhile, so
/// it is only a strip over the hand.
/// </summary>
public sealed class ChatBattleManager : Node
{
    private const int None = -1;
    private const float Top = 864;
    private const float PageWidth = 592;
    private const float PageHeight = 78;

    private readonly Node panel = new() { Name = "Panel", Active = false };
    private readonly Row pages = new() { Name = "Pages" };
    private readonly PointsPagesController pointsPagesController = new();
    private readonly ScrollRectFixed scrollEmotes;
    private readonly BlockButton buttonOpenChat = Kit.Round(Signs.Chat);
    private readonly BlockButton buttonMuteChat = new(Buttons.Plain) { Name = "Mute" };
    private readonly ImageHSBA icoButtonMuteChat = new(Signs.Mute);
    private readonly BlockButton buttonScrollLeft = new(Buttons.Plain, null, Signs.Back, isRound: true) { Name = "Left" };
    private readonly BlockButton buttonScrollRight = new(Buttons.Plain, null, Signs.Arrow, isRound: true) { Name = "Right" };
    private readonly ImageHSBA icoMuteButtonOpenChat = new(Signs.Mute) { Active = false };
    private bool muted;
    private int currentPage;
    private int totalPages;

    public ChatBattleManager()
    {
        Name = "Chat";
        scrollEmotes = new(pages);
        scrollEmotes.onChangeFixedPosition += ShowPage;

        var buttonHideChat = new SimpleButton { onClicked = Close };
        var frame = new ImageHSBA(Sprites.Window) { Touchable = true, Name = "Ground" };
        frame.Add(
            scrollEmotes.Place(56, 14, PageWidth, PageHeight), buttonScrollLeft.Place(12, 28, 44, 48), buttonScrollRight.Place(648, 28, 44, 48),
            pointsPagesController.Place(252, 94, 200, 20), buttonMuteChat.Place(605, 121, 82, 68));
        foreach (var (i, type) in Enum.GetValues<TextEmoteTypes>().Index())
        {
            if (ConfigExtraData.TryGetTextEmote((int)type, out var phrase))
            {
                var button = Kit.Quiet(phrase.word);
                (button.Label.FontSize, button.Label.Wraps) = (20, true);
                button.Label.Fill(left: 2, right: 2);
                button.onClick += () => SendTextEmote((int)type);
                frame.Add(button.Place(17 + i * 98, 121, 90, 68));
            }
        }

        // The hand stays free, so that the player can go on fighting without closing the chat.
        panel.Add(buttonHideChat.Fill(bottom: PanelPlayerCards.StripHeight), frame.Place(8, Top, 704, 210));
        buttonMuteChat.Face.Add(icoButtonMuteChat.Sized(50, 50));
        buttonOpenChat.Face.Add(icoMuteButtonOpenChat.Place(40, 36, 36, 36));
        Add(buttonOpenChat.Place(630, 984, 76, 80), panel);

        buttonOpenChat.onClick += Open;
        buttonMuteChat.onClick += ToggleMute;
        buttonScrollLeft.onClick += () => Turn(-1);
        buttonScrollRight.onClick += () => Turn(1);
    }

    public bool ChatOpened => panel.Active;

    protected override void Created()
    {
        buttonOpenChat.Active = !Singleton.Instance.IsTutorialRunning;
        this.Listen(MessageTypes.BattleCardSelected, MakeWay);
        this.Listen(MessageTypes.BattleResult, MakeWay);
    }

    /// <summary>Bakes the chat's pictures, so that they are there when it opens.</summary>
    protected override void Started()
    {
        Initialize();
        (Sprite Sprite, System.Numerics.Vector2 Size)[] pictures = [.. ImageHSBA.Below(panel).Where(static picture => picture.Size is { X: >= 1, Y: >= 1 })];
        Task.Run(() =>
        {
            foreach (var (sprite, size) in pictures)
                sprite.Bake(size);
        });
    }

    /// <summary>Closes the chat when a card is taken, and when the last tower falls.</summary>
    private void MakeWay()
    {
        if (ChatOpened)
            Close();
    }

    private void Open()
    {
        panel.Active = true;
        buttonOpenChat.Active = false;
    }

    private void Close()
    {
        panel.Active = false;
        buttonOpenChat.Active = true;
        scrollEmotes.MoveToPosition(0, useLerp: false);
        ShowPage(0);
    }

    private void Initialize()
    {
        var player = ServiceProvider.gameService.PlayerData;
        var others = player.InventoryEmotes.Except(player.EmoteDeck).ToArray();
        var perPage = EmoteContainerInGame.PageSize;
        totalPages = 1 + (others.Length + perPage - 1) / perPage;
        for (var page = 0; page < totalPages; page++)
        {
            var ids = page == 0 ? player.EmoteDeck : others.Skip((page - 1) * perPage);
            pages.Add(new EmoteContainerInGame([.. ids.Take(perPage)], SendEmote).Place(0, 0, PageWidth, PageHeight));
        }

        pointsPagesController.SetAmountPoints(totalPages);
        scrollEmotes.MoveToPosition(0, useLerp: false);
        ShowPage(0);
    }

    private void Turn(int way)
    {
        var page = Math.Clamp(currentPage + way, 0, totalPages - 1);
        scrollEmotes.MoveToPosition(page);
        ShowPage(page);
    }

    private void ShowPage(int page)
    {
        currentPage = Math.Clamp(page, 0, Math.Max(0, totalPages - 1));
        buttonScrollLeft.Active = currentPage > 0;
        buttonScrollRight.Active = currentPage + 1 < totalPages;
        pointsPagesController.SetNewPointActive(currentPage);
    }

    private void SendEmote(int id)
    {
        if (id == None)
            Hint(Words.CollectEmotes);
        else
            Send(ChatTypes.Emote, id);
        Close();
    }

    private void SendTextEmote(int id)
    {
        Send(ChatTypes.Text, id);
        Close();
    }

    private void Send(ChatTypes type, int value)
    {
        if (muted)
            Hint(Words.ChatMuted);
        else
            MessageManager.SendMessage(MessageTypes.ChatIngameSend, new IngameChatMessage(type, value));
    }

    private void ToggleMute()
    {
        muted = !muted;
        icoMuteButtonOpenChat.Active = muted;
        icoButtonMuteChat.Sprite = Sprite.Icon(muted ? Signs.Sound : Signs.Mute);
        MessageManager.SendMessage(MessageTypes.ChatIngameStatusChange, muted ? BoolMessage.trueMessage : BoolMessage.falseMessage);
        Close();
    }

    private void Hint(Words word) => Singleton.Instance.FloatingTextManager.Show(word, Engine.Stage.View / 2, this);
}
