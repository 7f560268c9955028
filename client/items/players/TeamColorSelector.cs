using Language;
using OrvClient.Services;
using Simulation.Inventory;

namespace OrvClient.UI;

/// <summary>Where a player chooses the team's colour.</summary>
public sealed class TeamColorSelector : ItemSelector<TeamColorDisplayer>
{
    public bool SetTeamColorSelected(int teamColorType, IReadOnlyCollection<int> colors) => Select(teamColorType, colors);

    public int GetTeamColorSelected() => selectedIndex;

    protected override IEnumerable<int> AllTypes() => TeamColorData.List.Select(static color => color.Type);

    protected override TeamColorDisplayer Create() => new();

    protected override void Show(TeamColorDisplayer displayer, int type, bool isOwned, bool isNew)
    {
        displayer.Initialize(chosen => Press(chosen, type, isOwned), type);
        displayer.ImageLock.Active = !isOwned;
        displayer.IsNew = isNew;
    }

    protected override Words WhereToGet(int type) => TeamColorData.TryGet(type, out var color) && color.AvailableInStore ? Words.StoreHasIt : Words.PrizesBringIt;

    // Nobody needs to be told about the colours that everybody has.
    protected override bool IsNew(int type) => !TeamColorData.Initial.Contains(type) && ServiceProvider.userHistory?.teamColors.IsNew(type) == true;
    protected override void SetViewed() => ServiceProvider.userHistory?.teamColors.SetViewed();
}
