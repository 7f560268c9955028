using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>One letter: who has sent it, when, and what it says. The colour of the paper tells the kind before anything is read.</summary>
public abstract class InboxDisplayerBase : Column
{
    private const float FoldSeconds = 0.2f;

    private readonly LanguageUpdater timeLanguageUpdater = Kit.QuietText(Words.Ago, 21).On(SKTextAlign.Right);
    private readonly ClipPlayer player;
    private bool isDeleted;

    public Action<InboxMessage>? OnDeleted;

    protected InboxDisplayerBase(InboxMessage inboxMessage, PlayerDisplayInfo sender, Words does, Tone paper)
    {
        InboxMessage = inboxMessage;
        player = new(this);
        Padding = new(20, 12, 20, 20);
        Spacing = 8;
        FitsHeight = true;

        var avatar = new AvatarDisplayer();
        avatar.Initialize(null, sender.Avatar, sender.TeamColor);
        var name = new TextPlayerName(28);
        name.SetName(sender.Name, sender.HasPass);
        var width = Math.Min(name.PreferredWidth + 4, 220);
        var head = new Node { Name = "Sender" }.High(82);
        head.Add(avatar.Place(0, 2, 76, 76), name.Place(92, 2, width, 38), Kit.Text(does, 24).On(SKTextAlign.Left).Place(92, 42, 330, 34),
            timeLanguageUpdater.Place(384, 42, 120, 34));
        if (sender.ClanName != "")
        {
            var clan = new Label(sender.ClanName, 22, Palette.QuietOnPaper) { Literal = true, Align = SKTextAlign.Left, FitsBox = true };
            var emblem = new ClanEmblemDisplayer();
            emblem.Show(sender.EmblemIcon, sender.EmblemColor);
            head.Add(emblem.Place(104 + width, 4, 34, 34), clan.Place(144 + width, 4, 370 - width, 34));
        }

        Add(new ImageHSBA(Sprites.Row(paper)) { Name = "Ground", IgnoresLayout = true }, head);
    }

    protected InboxMessage InboxMessage { get; }

    protected int SecondsPassed => (int)(ServiceProvider.gameService.Date - Const.MillisecondsToDateTime(InboxMessage.Date)).TotalSeconds;

    /// <summary>Throws the letter away, here and on the server.</summary>
    protected void Delete()
    {
        if (isDeleted)
            return;
        isDeleted = true;
        ServiceProvider.gameService.DeleteInbox(InboxMessage);
        OnDeleted?.Invoke(InboxMessage);

        // The others close up.
        FitsHeight = false;
        var height = Height;
        player.Play(new Clip(FoldSeconds)
            .Move((float left) =>
            {
                Scale = new(left);
                Opacity = left;
                this.High(height * left);
            }, (0, 1), (FoldSeconds, 0, Ease.In)));
        Destroy(FoldSeconds);
    }

    protected void AddBin()
    {
        var buttonDelete = new BlockButton(Palette.Ivory, null, Signs.Bin, isRound: true) { IgnoresLayout = true };
        (buttonDelete.AnchorMin, buttonDelete.AnchorMax, buttonDelete.Size) = (new(1, 1), new(1, 1), new(60, 64));
        buttonDelete.AnchoredPosition = new(-44, -46);
        buttonDelete.onClick += Delete;
        Add(buttonDelete);
    }

    protected override void Appeared() => Run(ShowAge());

    private IEnumerator ShowAge()
    {
        while (true)
        {
            timeLanguageUpdater.SetValue(0, TimerUtils.ConvertSecondsToText(Math.Max(0, SecondsPassed)).Trim());
            yield return Wait.Seconds(1);
        }
    }
}
