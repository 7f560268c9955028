namespace Engine;

public partial class Node
{
    private List<Player>? players;

    internal void AddPlayer(Player player) => (players ??= []).Add(player);

    internal void StepPlayers(Stage stage)
    {
        for (var i = 0; i < players?.Count && entered; i++)
            players[i].Step(stage);
    }

    private void ResetPlayers()
    {
        for (var i = 0; i < players?.Count; i++)
            players[i].Reset();
    }
}
