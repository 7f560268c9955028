using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>Above the tiers: which season it is, how long it lasts, the crowns, and what each side is for.</summary>
internal sealed class PassHead : UI
{
    private readonly TicketVelkinPassDisplayer ticket = new();

    public PassHead()
    {
        Touchable = true;
        var title = new Ribbon(Words.Season, Palette.Violet, 40) { AnchoredPosition = new(0, -40) };
        var time = DateCountdown.ToSeasonEnd();
        (time.Color, time.Outline) = (Palette.White, Palette.Ink);
        var buttonClose = Kit.Close();
        buttonClose.onClick += () => Above<CanvasVelkinPass>()?.Hide();
        var timer = Kit.Row(Kit.Icon(Signs.Clock, 46), Kit.Title(Words.EndsIn, 26), time);
        // Bare wood: a ground of its own would look like a button beside the other one.
        var free = Kit.Title(Words.ForAll, 32);

        Add(new ImageHSBA(PassPictures.Planks).Place(-12, -30, 744, 350), title, new WriterSeasonNumber(title.Label),
            new ExtraInfoVelkinPass().Place(16, 6, 76, 80), buttonClose.Place(640, 10, 64, 68), timer.Place(160, 92, 400, 46),
            new SliderVelkinPass().Place(28, 138, 664, 84),
            free.Place(20, 242, 286, 66), ticket.Place(414, 236, 286, 78));
    }

    public void Refresh(bool hasPass) => ticket.Refresh(hasPass);
}

/// <summary>Offers the pass to players who don't have it.</summary>
internal sealed class TicketVelkinPassDisplayer : UI
{
    private readonly BlockButton activate = Kit.Gold(Words.Activate, Signs.Ticket);
    private readonly Node check = new() { Name = "Owned", Active = false };

    public TicketVelkinPassDisplayer()
    {
        check.Add(new ImageHSBA(Sprites.Row(Palette.Violet)).Fill(0, 8, 0, 4), Kit.Icon(Signs.Ticket).Place(14, 10, 58, 58),
            Kit.Title(Words.Pass, 26).Place(68, 12, 156, 52), Kit.Icon(Signs.Check).Place(226, 12, 52, 52));
        check.Find<LanguageUpdater>()!.FitsBox = true;
        activate.onClick += static () => MessageManager.SendMessage(MessageTypes.ShowPopUpVelkinPass, now: true);
        Add(activate.Fill(), check);
    }

    public void Refresh(bool hasPass)
    {
        if (check.Active == hasPass)
            return;
        activate.Active = !hasPass;
        check.Active = hasPass;
        check.Pop(0.7f);
    }
}
