using OrvClient.Battles;

namespace OrvClient;

/// <param name="prefab">A new view for each effect on the board.</param>
public sealed record FXPrefabData(Func<IFXMotor> prefab);
