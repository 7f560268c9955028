using Engine;
using Language;
using Simulation.Seasons;

namespace OrvClient.UI;

/// <summary>Writes the season's number into a label when it is seen: screens are made before the season is known.</summary>
internal sealed class WriterSeasonNumber(LanguageUpdater languageUpdater) : Node
{
    protected override void Appeared() => languageUpdater.SetValue(0, $"{SeasonData.Current.SeasonNumber}");
}
