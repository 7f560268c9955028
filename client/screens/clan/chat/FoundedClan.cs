using System.Numerics;
using Engine;
using Look;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>A new clan's emblem grows over the screen and lands on the plate above the talk.</summary>
internal sealed class FoundedClan : Node
{
    private const float Seconds = 1.5f;
    private const float Breadth = 420;

    private readonly ClanEmblemDisplayer emblem = new();
    private readonly Node plate;

    public FoundedClan(ClanData clan, Node plate)
    {
        this.plate = plate;
        Order = Layers.Panels;
        emblem.Show(clan.EmblemIcon, clan.EmblemColor);
        Add(emblem.Place(150, 260, Breadth, Breadth));
    }

    protected override void Appeared()
    {
        var start = emblem.AnchoredPosition;
        // On the emblem of the plate.
        var (end, small) = (new Vector2(64, -46), 76 / Breadth);
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.LevelUp);
        new ClipPlayer(this) { UsesRealTime = true }.Play(new Clip(Seconds)
            .Move((float scale) => emblem.Scale = new(scale), (0, 0), (0.45f, 1, Ease.Overshoot), (1.1f, 1), (Seconds, small, Ease.In))
            .Move((Vector2 place) => emblem.AnchoredPosition = place, (1.1f, start), (Seconds, end, Ease.In))
            .At(Seconds, Land));
    }

    /// <summary>An interrupted celebration doesn't go on later.</summary>
    protected override void Vanished() => Destroy();

    private void Land()
    {
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.Landing);
        plate.Pop(0.9f);
        Destroy();
    }
}
