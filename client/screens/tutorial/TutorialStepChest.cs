using System.Collections;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Messages;

namespace OrvClient.Tutorial;

/// <summary>Leads to the chest that a battle has brought, and through its window.</summary>
public abstract class TutorialStepChest : TutorialStepMenu
{
    protected bool IsOpened { get; set; }

    private static ChestSlot? Chest => Player.Slots.FirstOrDefault(static slot => slot.HasChest);

    protected override IEnumerator InMenu()
    {
        Canvas.BlockBattleButton();
        Canvas.Point(() => In(MenuStates.Battle, Next));
        // If the program ended while the chest was opening, the player has its cards already.
        while (!IsOpened && (Chest != null || Window.Current != null))
            yield return null;
        Complete();
    }

    private Landmark? Next()
    {
        // For the moment in which it unlocks, there is nothing to press but what costs gems.
        if (Chest is { } chest && chest.IsOpening(ServiceProvider.gameService.Date))
            return null;
        return Canvas.Find("open chest") ?? (Chest is { } closed ? Canvas.Find($"chest {Player.Slots.IndexOf(closed)}") : null);
    }
}
