using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>The season pass at a glance, on home. It opens where the first reward waits.</summary>
public sealed class ButtonVelkinPass : UI
{
    private readonly BlockButton button = new(Palette.Violet);
    private readonly ImageHSBA picture = new(Signs.Ticket) { Name = "Picture" };
    private readonly LanguageUpdater claimReward = Kit.Title(Words.Collect, 22);
    private readonly SliderVelkinPass sliderVelkinPass = new(isSmall: true);
    private readonly Node panelTimer = new() { Name = "Timer" };
    private readonly LanguageUpdater languageTimer = Kit.Title(null, 20);
    private readonly DateCountdown timerTier = Bright(DateCountdown.ToNextDay(21));
    private readonly DateCountdown timerSeason = Bright(DateCountdown.ToSeasonEnd(21));
    private readonly ClipPlayer player;
    private readonly Clip hop;
    private StateButtonVP state = StateButtonVP.None;

    public ButtonVelkinPass()
    {
        StartsHidden = true;
        claimReward.FitsBox = languageTimer.FitsBox = true;
        panelTimer.Add(new ImageHSBA(Sprites.Trough), timerTier.Fill(bottom: 2), timerSeason.Fill(bottom: 2), languageTimer.Place(-7, -24, 106, 26));
        button.Face.Add(picture.Place(16, 0, 76, 76), claimReward.Place(2, 66, 104, 32), sliderVelkinPass.Place(10, 66, 88, 28), panelTimer.Place(8, 66, 92, 28));
        button.onClick += OnClick;
        Add(button);

        player = new(this);
        hop = new Clip(2.4f)
            .Move((float angle) => picture.Rotation = angle, (0, 0), (0.1f, 9), (0.2f, -8), (0.3f, 6), (0.4f, 0), (2.4f, 0))
            .Move((float scale) => picture.Scale = new(scale), (0, 1), (0.2f, 1.12f, Ease.Out), (0.45f, 1, Ease.InOut), (2.4f, 1));
    }

    public void UpdateState(StateButtonVP newState)
    {
        if (state == newState)
            return;
        state = newState;
        var isClaim = state == StateButtonVP.ClaimReward;
        claimReward.Active = isClaim;
        sliderVelkinPass.Active = state is StateButtonVP.SliderTier or StateButtonVP.SliderBank;
        timerTier.Active = state == StateButtonVP.TimerTier;
        timerSeason.Active = state == StateButtonVP.TimerSeason;
        panelTimer.Active = timerTier.Active || timerSeason.Active;
        languageTimer.Word = timerTier.Active ? Words.NewTierIn : Words.EndsIn;
        picture.Sprite = Sprite.Icon(isClaim ? Signs.Gift : state == StateButtonVP.SliderBank ? PassLook.Pot : Signs.Ticket);
        // The words above the time need the room of its lower half.
        if (panelTimer.Active)
            picture.Place(28, -4, 52, 52);
        else
            picture.Place(16, 0, 76, 76);
        button.Tone = isClaim ? Palette.Gold : Palette.Violet;
        Play();
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.LoginSucceeded, OnLogin);
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
        this.Listen(MessageTypes.DayCycle, OnUpdateData);
    }

    protected override void Appeared() => Play();

    private static DateCountdown Bright(DateCountdown countdown)
    {
        (countdown.Color, countdown.Outline, countdown.FitsBox) = (Palette.White, Palette.Ink, true);
        return countdown;
    }

    private void OnLogin()
    {
        Active = !Singleton.Instance.IsTutorialRunning;
        OnUpdateData();
    }

    private void OnUpdateData()
    {
        if (Active)
            UpdateState(PassProgress.State);
    }

    /// <summary>The picture hops while a reward can be taken.</summary>
    private void Play()
    {
        player.Stop();
        (picture.Rotation, picture.Scale) = (0, new(1));
        if (ActiveInTree && state == StateButtonVP.ClaimReward)
            player.Play(hop, loops: true);
    }

    /// <summary>The window counts from 1, so that 0 can mean its top.</summary>
    private static void OnClick()
    {
        Window.LetIn();
        MessageManager.SendMessage(MessageTypes.ShowCanvasVelkinPass, new IntMessage { value = PassProgress.Front + 1 }, now: true);
    }
}
