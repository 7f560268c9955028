using OrvClient.Services;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient.Utils;

/// <summary>Which names a player may take.</summary>
public static class NameUtility
{
    public static bool IsValidName(string? name) =>
        !string.IsNullOrEmpty(name) && name == name.Trim() && IsValidNameLength(name.Length) && Const.IsLegible(name);

    public static bool IsValidNameLength(int length) => length is >= Const.NAME_MIN_LENGTH and <= Const.NAME_MAX_LENGTH;

    /// <summary>White space at the ends doesn't count.</summary>
    public static bool IsValidNameTrimmedLength(string? name) =>
        !string.IsNullOrEmpty(name) && IsValidNameLength(name.Trim().Length) && Const.IsLegible(name.Trim());

    public static bool IsValidNewName(string? newName) =>
        ServiceProvider.gameService?.ProfileData is { } profile && newName != profile.Name && IsValidName(newName);

    /// <summary>A player changes the name only so often.</summary>
    public static bool IsValidChangeName(string? newName) =>
        IsValidNewName(newName) && TimerUtils.SecondsSince(ServiceProvider.gameService.PlayerData.LastChangeName) >= ConfigData.config.ChangeNamePeriod;
}
