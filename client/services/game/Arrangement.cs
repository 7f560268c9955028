using Google.Protobuf;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.Services.Game;

/// <summary>
/// Keeps what the player has just arranged, such as the decks, in place of what arriving states say, until one of them agrees:
/// the server wrote the others before it heard of the change. If none does in time, the server has refused it, and its own
/// arrangement holds.
/// </summary>
/// <param name="held">The player's state; null once the service has ended.</param>
internal sealed class Arrangement<TState, TPart>(Func<TState?> held, Func<TState, TPart> read, Action<TState, TPart> write, TimeProvider time)
    where TState : class
    where TPart : class, IMessage<TPart>
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    private TPart? own;
    private TPart? told;

    public async void Change(TPart arranged)
    {
        var mine = own = arranged.Clone();
        told = null;
        await Task.Delay(patience, time);
        if (own != mine)
            return;

        own = null;
        if (told == null || held() is not { } state)
            return;
        write(state, told);
        MessageManager.SendMessage(MessageTypes.UpdateData);
    }

    public void LayOver(TState? arriving)
    {
        if (own == null || arriving == null)
            return;

        told = read(arriving).Clone();
        if (told.Equals(own))
            own = null;
        else
            write(arriving, own);
    }
}
