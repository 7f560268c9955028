using Google.Protobuf;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.Services.Game;

/// <summary>
/// Keeps one thing that the player has just arranged, such as the decks, in place of what arriving states say, until one of them
/// agrees: the server wrote the others before it heard of the change. If none does in time, the server has refused it, and its
/// own arrangement holds.
/// </summary>
/// <param name="held">The player's state; null once the service has ended.</param>
/// <param name="copy">Copies this thing into the first state from the second.</param>
internal sealed class Arrangement<T>(Func<T?> held, Action<T, T> copy, TimeProvider time) where T : class, IMessage<T>, new()
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    private T? own;
    private T? told;

    /// <summary>The held state has been arranged anew.</summary>
    public async void Change()
    {
        var mine = own = Read(held()!);
        told = null;
        await Task.Delay(patience, time);
        if (own != mine)
            return;

        own = null;
        if (told == null || held() is not { } state)
            return;
        copy(state, told);
        MessageManager.SendMessage(MessageTypes.UpdateData);
    }

    public void LayOver(T? arriving)
    {
        if (own == null || arriving == null)
            return;

        told = Read(arriving);
        if (told.Equals(own))
            own = null;
        else
            copy(arriving, own);
    }

    private T Read(T state)
    {
        var arranged = new T();
        copy(arranged, state);
        return arranged.Clone();
    }
}
