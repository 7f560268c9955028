namespace Simulation.Messages;

public sealed partial class RatingZone
{
    partial void OnConstruction()
    {
        Rating = new IntRange();
        Win = new IntRange();
        Lose = new IntRange();
    }
}
