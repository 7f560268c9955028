using System.Numerics;
using Engine;
using Look;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// Any reward, wherever one is shown: on the road, in the season, as a prize. A choice shows both of its rewards, as they
/// are for this player.
/// </summary>
public sealed class RewardDisplayer : UI
{
    private const float RevealSeconds = 0.7f;

    private static readonly Sprite spark = Sprite.Icon(static brush =>
    {
        using var star = Brush.Path("M40 4 Q44 36 76 40 Q44 44 40 76 Q36 44 4 40 Q36 36 40 4 Z");
        brush.Fill(star, SKColors.White);
    });

    private readonly RewardBase?[] rewardDisplayers = new RewardBase?[2];

    public bool IsInitialized => rewardDisplayers[0] != null || rewardDisplayers[1] != null;

    public void Initialize(PotentialReward? rewardElement, Action? onClicked = null)
    {
        Clear();
        if (rewardElement == null)
        {
            Log.Error("[Initialize] PotentialReward es igual a null");
            return;
        }

        if (rewardElement.Content != ContentTypes.Picker)
        {
            Create(0, rewardElement, onClicked);
            return;
        }

        if (rewardElement.PickerElements.Count > rewardDisplayers.Length)
        {
            Log.Error($"An attempt was made to instantiate a picker with more the 2 picker elements: {rewardElement}");
            return;
        }

        foreach (var (i, element) in rewardElement.PickerElements.Index())
        {
            if (element.GetReward() is { } reward)
                Create(i, reward, onClicked);
        }
    }

    public void Refresh(StateReward state)
    {
        foreach (var displayer in rewardDisplayers)
            displayer?.Refresh(state);
    }

    public new void Clear()
    {
        base.Clear();
        Array.Clear(rewardDisplayers);
    }

    /// <summary>Emotes show what they can do.</summary>
    public void Act()
    {
        foreach (var displayer in rewardDisplayers)
            (displayer as RewardEmoteDisplayer)?.Act();
    }

    /// <summary>Hops out in a shower of sparks.</summary>
    /// <returns>How long that takes, in seconds.</returns>
    public float PlayAnimation()
    {
        foreach (var displayer in rewardDisplayers)
        {
            if (displayer == null)
                continue;
            displayer.Pop();
            (displayer as RewardEmoteDisplayer)?.Prepare();
            var sparks = new Particles
            {
                Name = "Sparks",
                Texture = spark.Bake(new(30, 30))!,
                StartColor = displayer.Tint,
                Burst = 18,
                Duration = 0.1f,
                Lifetime = (0.5f, 1.1f),
                Speed = (160, 460),
                Gravity = new Vector2(0, -260),
                StartScale = (0.5f, 1.3f),
                Growth = 0.4f,
                Spin = (-200, 200),
                UsesRealTime = true,
            }.Sized(displayer.Width * 0.3f, displayer.Height * 0.3f);
            sparks.Stopped += sparks.Destroy;
            Insert(0, sparks);
            sparks.Position = displayer.Position;
        }

        return IsInitialized ? RevealSeconds : 0;
    }

    protected override void Resized()
    {
        var isChoice = rewardDisplayers[0] != null && rewardDisplayers[1] != null;
        for (var i = 0; i < rewardDisplayers.Length; i++)
        {
            if (isChoice)
                rewardDisplayers[i]?.Place(i * Width * 0.5f, Height * 0.15f, Width * 0.5f, Height * 0.7f);
            else
                rewardDisplayers[i]?.Fill();
        }
    }

    private void Create(int slot, PotentialReward reward, Action? onClicked)
    {
        if (RewardBase.Of(reward.Content) is not { } displayer)
        {
            Log.Error($"Unrecognized reward element: {reward.Content}");
            return;
        }

        rewardDisplayers[slot] = displayer;
        Add(displayer);
        displayer.Initialize(reward, onClicked);
        Resized();
    }
}
