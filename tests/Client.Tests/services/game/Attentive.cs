using System.Reflection;
using OrvClient.Services;
using OrvClient.Services.Game;

namespace Client.Tests.Services.Game;

/// <summary>The game's service, which also notes what was asked of it.</summary>
public class Attentive : DispatchProxy
{
    public static IGameService Game { get; } = Create<IGameService, Attentive>();

    public static HashSet<string> Asked { get; } = [];

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        Asked.Add(method!.Name);
        return method.Invoke(ServiceProvider.gameService, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }
}
