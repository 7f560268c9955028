using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.UI;
using Simulation.Ids;
using Simulation.Messages;

namespace OrvClient.Tutorial;

/// <summary>The first battle: three troops, dragged to where the hand shows.</summary>
public sealed class ZeroTutorialStep : TutorialStepBattle
{
    protected override IEnumerator InBattle()
    {
        Canvas.BlockBottomCards(-1);
        yield return WaitStep(0);
        yield return Say(new DialogBox(Words.GuideHello));
        yield return Hint(slot: 1, new(1250, 350));
        // First see who has come.
        yield return Wait.Seconds(0.6f);
        yield return Say(new DialogBox(Words.GuideElixir, ElixirPaysCards));
        yield return WaitStep(40);
        yield return Hint(slot: 1, new(1250, 350));
        yield return WaitStep(81);
        yield return Hint(slot: 2, new(1250, 1450));
        yield return Remind();
    }

    internal static Node ElixirPaysCards()
    {
        var card = new CardDisplayer(hasBar: false);
        card.Initialize(null, new Card { Type = (int)CardTypes.Footman, Level = 1 });
        var picture = new Node { Name = "Elixir" };
        picture.Add(
            new ImageHSBA(Sprites.Tray), Kit.Icon(Treasure.Elixir).Place(40, 30, 150, 150), Kit.BrightValue("3", 70).Place(40, 72, 150, 90),
            Kit.Icon(Signs.Arrow).Place(216, 76, 70, 70), card.Place(336, 22, 140, 176));
        return picture;
    }
}
