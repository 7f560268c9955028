using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>All emotes of the player, in place of the bar below the talk. A press sends one.</summary>
internal sealed class ClanChatEmotes : Node
{
    private const int InRow = 4;
    private const int MostRows = 3;
    private const float RowHeight = 152;
    private const float Rise = 0.2f;

    private readonly List<int> inventoryEmotes = [];
    private readonly FlowLayoutGroup emoteContainer = new() { SpacingX = 10, SpacingY = 10, Alignment = Alignment.UpperLeft, Padding = new(33, 20, 23, 16), FitsHeight = true };
    private readonly ClipPlayer player;

    public ClanChatEmotes()
    {
        player = new(this) { UsesRealTime = true };
        Active = false;
        Touchable = true;
        Add(new ImageHSBA(Sprites.Window).Fill(left: 6, right: 6, bottom: -30), new ScrollView(emoteContainer).Fill(top: 6), new AutoHideClickOutside(this) { onHide = Hide });
    }

    public Action<int>? onSend;

    /// <summary>The bar comes back.</summary>
    public Action? onHide;

    public void Show()
    {
        RefreshPlayerData();
        var rows = Math.Clamp((inventoryEmotes.Count + InRow - 1) / InRow, 1, MostRows);
        var height = 40 + rows * RowHeight;
        (AnchorMin, AnchorMax, Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        SizeDelta = new(0, height);
        Active = true;
        player.Play(new Clip(Rise).Move((float y) => AnchoredPosition = new(0, y), (0, -height), (Rise, 0, Ease.Out)));
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.OpenWindow);
        emoteContainer.PopEach(0.02f);
    }

    public void Hide()
    {
        if (!Active)
            return;
        Active = false;
        onHide?.Invoke();
    }

    protected override void Created() => this.Listen(MessageTypes.UpdateData, () =>
    {
        if (ActiveInTree)
            RefreshPlayerData();
    });

    private void RefreshPlayerData()
    {
        foreach (var type in ServiceProvider.gameService.PlayerData.InventoryEmotes)
        {
            if (inventoryEmotes.Contains(type) || !ConfigExtraData.TryGetEmote(type, out _))
                continue;
            inventoryEmotes.Add(type);
            var emote = new EmoteDisplayer().Sized(156, 142);
            emote.Initialize(OnClickEmote, type);
            emoteContainer.Add(emote);
        }
    }

    private void OnClickEmote(EmoteDisplayer emote)
    {
        Hide();
        onSend?.Invoke(emote.EmoteId);
    }
}
