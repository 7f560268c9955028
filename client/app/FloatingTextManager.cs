using System.Numerics;
using Engine;
using Language;
using OrvClient.UI;

namespace OrvClient;

/// <summary>Short messages that rise where the player has touched and fade. There is one at a time.</summary>
public sealed class FloatingTextManager : Node
{
    private FloatingText? instance;

    /// <param name="position">In the view, as positions of nodes are.</param>
    /// <param name="parent">Takes the message with it when it goes.</param>
    public void Show(Words? text, Vector2 position, Node? parent = null)
    {
        if (text == null)
            Log.Error("[Show] the word is null!");
        if (instance is not { IsAlive: true })
            instance = new() { Active = false };

        instance.Active = false;
        (parent ?? this).Add(instance);
        instance.Word = text;
        instance.Position = position;
        instance.Active = true;
    }

    public void Hide()
    {
        if (instance != null)
            instance.Active = false;
    }
}
