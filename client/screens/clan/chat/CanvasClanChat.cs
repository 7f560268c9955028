using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The talk of the player's clan.</summary>
public sealed class CanvasClanChat : TabPanel
{
    /// <summary>It hears the whole talk before the login is told.</summary>
    public CanvasClanChat() => StartsHidden = true;

    /// <summary>The player has joined this clan, or it has changed.</summary>
    public void SetClan(ClanData clan)
    {
    }

    /// <summary>The player is in no clan any more.</summary>
    public void LeaveClan()
    {
    }

    /// <summary>Whether the player looks at the section.</summary>
    public void SetFocus(bool hasFocus)
    {
    }
}
