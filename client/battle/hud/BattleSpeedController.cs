using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;

namespace OrvClient.Battles;

/// <summary>
/// The way out of a battle, and in a replay also pause and speed. The strip fades while nobody needs it; the first touch
/// only brings it back.
/// </summary>
public sealed class BattleSpeedController : Node
{
    private const float timeVisible = 5;
    private const float animationSpeed = 0.2f;

    private static readonly Sprite wood = new(static (canvas, rect) =>
    {
        using var shape = Brush.Box(rect, 20);
        new Brush(canvas).SoftShadow(shape, drop: 3, blur: 3);
        Grounds.Planks(canvas, shape, plank: 45);
    });

    private static readonly float[] speedSteps = [1, 2, 4];

    private readonly bool isReplay;
    private readonly Strip body;
    private readonly PopupQuit popupQuit;
    private readonly BlockButton buttonPause = new(Buttons.Plain, null, Signs.Pause) { Name = "Pause" };
    private readonly BlockButton buttonSpeed = new(Buttons.Plain) { Name = "Speed" };
    private readonly Label textSpeed = Kit.BrightValue("", 26);
    private readonly ImageHSBA[] sliderSpeed = new ImageHSBA[speedSteps.Length];
    private int speedStepIndex;
    private float elapsedTime;
    private float opacity = 1;
    private bool visible = true;

    public BattleSpeedController(bool isReplay)
    {
        this.isReplay = isReplay;
        popupQuit = new(isReplay);
        body = new(this);
        var buttonMenu = new BlockButton(Buttons.Quiet, null, Signs.Leave) { Name = "Leave", onClick = () => Use(popupQuit.Toggle) };
        body.Add(new ImageHSBA(wood), buttonMenu.Place(7, 9, 54, 62));
        if (isReplay)
        {
            buttonPause.onClick = () => Use(Pause);
            buttonSpeed.onClick = () => Use(Faster);
            buttonSpeed.Face.Add(textSpeed.Fill(bottom: 16));
            for (var i = 0; i < speedSteps.Length; i++)
            {
                sliderSpeed[i] = new() { Name = $"Speed {i}" };
                buttonSpeed.Face.Add(sliderSpeed[i].Place(10 + i * 12, 36, 10, 11));
            }

            body.Add(buttonPause.Place(7, 79, 54, 62), buttonSpeed.Place(7, 149, 54, 62));
            Add(new Strip(this) { Name = "Anywhere" }.Fill(top: PanelPlayerCards.ReplayHeight, bottom: PanelPlayerCards.ReplayHeight));
        }

        Add(body.Place(646, isReplay ? 196 : 84, 68, isReplay ? 226 : 86), popupQuit);
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.BattleResult, OnBattleResult);
        Stage.Back += Back;
        if (isReplay)
            ShowSpeed();
    }

    protected override void Destroyed()
    {
        Stage.Back -= Back;
    }

    protected override void Update()
    {
        // Real time: it works over a paused battle.
        elapsedTime += Stage.RealDelta;
        if (visible && isReplay && elapsedTime > timeVisible)
            visible = false;
        opacity = Math.Clamp(opacity + (visible ? 1 : -1) * Stage.RealDelta / animationSpeed, 0, 1);
        body.Opacity = opacity;
    }

    private void Use(Action action)
    {
        elapsedTime = 0;
        if (visible)
            action();
        else
            visible = true;
    }

    private void Pause()
    {
        var battle = BattleManagerBase.Instance;
        if (battle.IsRunning())
            battle.PauseSimulation();
        else
            battle.ContinueSimulation();
        buttonPause.Icon!.Sprite = Sprite.Icon(battle.IsRunning() ? Signs.Pause : Signs.Play);
    }

    private void Faster()
    {
        speedStepIndex = (speedStepIndex + 1) % speedSteps.Length;
        BattleManagerBase.Instance.ChangeSpeed(speedSteps[speedStepIndex]);
        ShowSpeed();
    }

    private void ShowSpeed()
    {
        textSpeed.Text = $"x{speedSteps[speedStepIndex]}";
        for (var i = 0; i < speedSteps.Length; i++)
            sliderSpeed[i].Sprite = Sprites.Dot(i == speedStepIndex ? Palette.Gold : Palette.Night);
    }

    private void Back()
    {
        // Not while the loading screen still hides the battle.
        if (Singleton.Instance.LoaderSceneManager is { Active: true, Touchable: true })
            return;
        popupQuit.Toggle();
    }

    /// <summary>After the battle's end there is nothing to leave.</summary>
    private void OnBattleResult()
    {
        visible = false;
        Stage.Back -= Back;
        if (popupQuit.Active)
            popupQuit.Hide();
    }

    /// <summary>A tap on the strip itself shows or hides it; in a replay, a tap anywhere between the hands.</summary>
    private sealed class Strip(BattleSpeedController controller) : Node, IPointerClick
    {
        public void OnPointerClick(PointerEvent e)
        {
            controller.elapsedTime = 0;
            controller.visible = !controller.visible;
        }
    }
}
