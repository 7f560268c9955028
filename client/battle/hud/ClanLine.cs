using Engine;
using OrvClient.UI;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>A player's clan: its emblem and name.</summary>
public sealed class ClanLine : Node
{
    public ClanLine(PlayerInfo playerInfo, float size)
    {
        var emblem = new ClanEmblemDisplayer();
        if (playerInfo.ClanName == "")
        {
            Add(Kit.Title(Language.Words.NoClan, size).On(SKTextAlign.Left).Fill(left: 4));
            return;
        }

        emblem.Show(playerInfo.EmblemIcon, playerInfo.EmblemColor);
        var name = new TextPlayerName(size) { Text = playerInfo.ClanName };
        var room = size * 1.45f;
        emblem.AnchorMin = emblem.AnchorMax = new(0, 0.5f);
        emblem.Size = new(room, room);
        emblem.AnchoredPosition = new(room / 2, 0);
        Add(emblem, name.Fill(left: room + 4));
    }
}
