namespace Simulation.Display;

/// <summary>The damage and healing of all effects of one execution, at the listed level and the next.</summary>
public sealed class DamageAndHealPerSecondsParameters
{
    public int totalDamage;
    public int totalDamageNext;
    public int totalDamageToTower;
    public int totalDamageNextToTower;
    public int totalHeal;
    public int totalHealNext;
    public int totalHealToTower;
    public int totalHealNextToTower;

    public void Add(DamageAndHealPerSecondsParameters repeaterParameters)
    {
        totalDamage += repeaterParameters.totalDamage;
        totalDamageNext += repeaterParameters.totalDamageNext;
        totalDamageToTower += repeaterParameters.totalDamageToTower;
        totalDamageNextToTower += repeaterParameters.totalDamageNextToTower;
        totalHeal += repeaterParameters.totalHeal;
        totalHealNext += repeaterParameters.totalHealNext;
        totalHealToTower += repeaterParameters.totalHealToTower;
        totalHealNextToTower += repeaterParameters.totalHealNextToTower;
    }

    public void Multiply(int times, int timesNext)
    {
        totalDamage *= times;
        totalDamageNext *= timesNext;
        totalDamageToTower *= times;
        totalDamageNextToTower *= timesNext;
        totalHeal *= times;
        totalHealNext *= timesNext;
        totalHealToTower *= times;
        totalHealNextToTower *= timesNext;
    }
}
