namespace Simulation.Display;

/// <summary>Lists the figures of an effect or unit module.</summary>
public interface IDisplayInfo
{
    /// <summary>The rows that the listing itself can produce, without those of nested definitions.</summary>
    DisplayInfoTypes GetAvaiableInfos();

    /// <param name="level">Level 1 is the lowest.</param>
    /// <param name="showDisplayInfo">The rows to show.</param>
    /// <param name="spawnDeep">How many spawners lie above this listing.</param>
    /// <param name="inArea">True inside an area effect.</param>
    /// <param name="parameters">Gathers damage and healing for the rows that sum them up.</param>
    List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters);
}
