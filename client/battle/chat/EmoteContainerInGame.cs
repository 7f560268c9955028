using Engine;
using OrvClient.UI;

namespace OrvClient.Battles;

/// <summary>One page of emotes; places without one are empty.</summary>
public sealed class EmoteContainerInGame : Node
{
    public const int PageSize = 8;

    public EmoteContainerInGame(IReadOnlyList<int> ids, Action<int> onClicked)
    {
        for (var i = 0; i < PageSize; i++)
        {
            var id = i < ids.Count ? ids[i] : -1;
            var displayer = new EmoteDisplayer();
            if (id == -1)
                displayer.SetEmptlyBattle();
            displayer.Initialize(_ => onClicked(id), id);
            Add(displayer.Place(3 + i * 74, 3, 68, 70));
        }
    }
}
