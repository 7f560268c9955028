namespace Simulation.Messages;

public sealed partial class DailyChallenge
{
    private const int NoItem = -1;

    partial void OnConstruction()
    {
        CardType = NoItem;
        AvatarType = NoItem;
        TeamColorType = NoItem;
        EmoteType = NoItem;
    }
}
