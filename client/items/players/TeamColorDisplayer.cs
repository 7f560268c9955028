using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>A team's colour, as the crystal on its tower.</summary>
public class TeamColorDisplayer : UI, IMarked
{
    private const float Turn = 4;

    private readonly ReboundButton button;
    private readonly ImageHSBA crystal = new() { Name = "Crystal" };
    private Notification? badge;
    private bool activeAnim;
    private float phase;

    public Action<TeamColorDisplayer>? onClicked;

    public TeamColorDisplayer()
    {
        ImageLock = new ImageHSBA(Signs.Lock) { Name = "Lock", Active = false };
        button = new(new ImageHSBA(Sprites.Row()), crystal, ImageLock) { Touchable = false };
        button.onClick += () => onClicked?.Invoke(this);
        Add(button);
    }

    public int TeamColorId { get; private set; }
    public CustomColor? TeamColor { get; private set; }
    public Node ImageLock { get; }

    public bool IsNew
    {
        get => badge != null;
        set => Singleton.Instance.ToggleNotification(value, ref badge, this, new(-6, -6));
    }

    public void Initialize(Action<TeamColorDisplayer>? clicked, int teamColorId)
    {
        if (ConfigExtraData.TryGetTeamColor(teamColorId, out var teamColorPrefabData))
            Initialize(clicked, teamColorId, teamColorPrefabData);
    }

    public void Initialize(Action<TeamColorDisplayer>? clicked, int teamColorId, TeamColorPrefabData teamColorPrefabData)
    {
        TeamColorId = teamColorId;
        TeamColor = teamColorPrefabData.customColor;
        crystal.Sprite = teamColorPrefabData.crystal;
        onClicked = clicked;
        button.Touchable = clicked != null;
        activeAnim = false;
        crystal.Scale = new(1);
    }

    /// <summary>Lets the crystal hover.</summary>
    public void PlayAnim(bool randomFirstFrame)
    {
        activeAnim = true;
        phase = randomFirstFrame ? Random.Shared.NextSingle() : 0;
    }

    protected override void Update()
    {
        if (!activeAnim)
            return;
        phase = (phase + Stage.Delta / Turn) % 1;
        crystal.AnchoredPosition = new(0, MathF.Sin(phase * MathF.Tau) * Height * 0.04f);
    }

    protected override void Resized()
    {
        crystal.Sized(Width * 0.8f, Height * 0.8f);
        ImageLock.Place(Width * 0.6f, Height * 0.6f, Width * 0.4f, Height * 0.4f);
    }
}
