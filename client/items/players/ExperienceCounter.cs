using Engine;
using Language;
using Look;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>The player's level on its star, and how far it is to the next one. It counts through the levels.</summary>
public sealed class ExperienceCounter : Tally, IPointerClick
{
    private static readonly int[] needed = Const.EXPERIENCE_PER_LEVEL;

    private readonly Label textLevel = Kit.BrightValue("", 30);
    private readonly AnimatedSliderAndText fillExp = new();
    private bool isHighest;

    public ExperienceCounter()
    {
        // The star covers the beginning of the bar.
        fillExp.TextMesh.Fill(left: 32, right: 8, bottom: 2);
        Icon = new ImageHSBA(Signs.Star) { Name = "Star" };
        Icon.Add(textLevel.Place(9, 20, 60, 44));
        Add(fillExp.Place(49, 22, 166, 38), Icon.Place(0, 0, 78, 78));
    }

    public override Node Icon { get; }

    /// <summary>Tells how to rise, as long as that is possible.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        Icon.Pop(1.35f);
        var game = Singleton.Instance;
        game.SoundPlayer.PlaySound(Sounds.Button);
        game.FloatingTextManager.Show(isHighest ? Words.NoHigherLevel : Words.HowToRise, new(Stage.ViewSize.X / 2, ToView(default).Y - 60));
    }

    /// <summary>Counts all experience since the first level.</summary>
    public void Show(ProfileData profile) => Value = needed.Take(profile.Level - 1).Sum() + profile.Experience;

    protected override void Show(int amount)
    {
        var level = 1;
        for (; level < Const.PLAYER_MAX_LEVEL && amount >= needed[level - 1]; level++)
            amount -= needed[level - 1];

        isHighest = level == Const.PLAYER_MAX_LEVEL;
        textLevel.Text = $"{level}";
        fillExp.TextMesh.Active = !isHighest;
        fillExp.Show(isHighest ? 0 : amount, needed[Math.Min(level, needed.Length) - 1]);
    }
}
