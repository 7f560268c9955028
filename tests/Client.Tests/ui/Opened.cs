using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;

namespace Client.Tests.UI;

/// <summary>A screen on a stage of its own, with the sample player and without a server: <c>using var screen = Opened.With(new CanvasExit());</c></summary>
internal sealed class Opened : IDisposable
{
    private Opened(SampleGame game, ReadOnlySpan<Node> nodes)
    {
        Game = game;
        Host = Given.Stage([.. nodes]);
        Host.Stage.FrameBegins += MessageManager.DeliverQueued;
    }

    public SampleGame Game { get; }
    public TestHost Host { get; }

    /// <summary>What the screen has asked of the server, by name.</summary>
    public IEnumerable<string> Asked => Game.Asked;

    /// <param name="prepare">Changes the player before the screen is built.</param>
    public static Opened With(Func<SampleGame, Node> prepare)
    {
        Given.Start();
        var game = SampleGame.Start();
        return new(game, [prepare(game)]);
    }

    /// <summary>Windows hear the message that shows them; see <see cref="Send"/>.</summary>
    public static Opened With(Func<Node> build) => With(_ => build());

    /// <summary>Says something on the bus, as another room or the server would.</summary>
    public void Send(MessageTypes type, Google.Protobuf.IMessage? message = null)
    {
        MessageManager.SendMessage(type, message, now: true);
        Host.Frames();
    }

    /// <summary>Whether the player can read it.</summary>
    public bool Shows(string text) => Host.Stage.Roots.Any(root => root.Find<Label>(label => label.ActiveInTree && label.Text == text) != null);

    /// <summary>Collects what is said on the bus from now on.</summary>
    public List<T> Hear<T>(MessageTypes type) where T : class, Google.Protobuf.IMessage
    {
        var heard = new List<T>();
        MessageManager.AttachListener(type, message => heard.Add((T)message!));
        return heard;
    }

    public void Dispose()
    {
        Host.Dispose();
        MessageManager.Initialize();
        Window.CleanHistory();
    }
}
