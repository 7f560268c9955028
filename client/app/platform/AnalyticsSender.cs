using Engine;
using OrvClient.Services;

namespace OrvClient;

/// <summary>The way to the analytics service. It keeps what it hears on this machine.</summary>
public sealed class AnalyticsSender
{
    private static IAnalytics Service => ServiceProvider.host.Platform.Analytics;

    public void LogEvent(string name) => Service.Report(name);

    public void LogEvent(string name, string parameterName, object value)
    {
        if (!IsValue(value))
            throw new ArgumentException("LogEvent ParamaterValue incompatible (int-string-long-double)");
        Service.Report(name, KeyValuePair.Create(parameterName, value));
    }

    /// <summary>Values are texts, whole numbers and fractions.</summary>
    public void LogEvent(string name, IReadOnlyCollection<KeyValuePair<string, object>>? parameters)
    {
        if (parameters?.Any(static parameter => !IsValue(parameter.Value)) == true)
            throw new ArgumentException("Paramaters incompatible (int-string-long-double)");
        Service.Report(name, [.. parameters ?? []]);
    }

    public void SetCurrentScreen(string screenName, string screenClass) => Service.SetScreen(screenName, screenClass);

    public void LogSignUpEvent() => Service.Report("sign_up");

    private static bool IsValue(object value) => value is int or string or long or double;
}
