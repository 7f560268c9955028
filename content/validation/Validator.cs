namespace Content.Validation;

/// <summary>Finds what the simulator and the screens would stumble over: they trust the content without looking.</summary>
internal static class Validator
{
    /// <summary>One line for each fault, naming the definition, the place in it and the level.</summary>
    public static IReadOnlyList<string> Faults(ContentPack pack) =>
    [
        .. UnitRules.Faults(pack),
        .. CardRules.Faults(pack),
        .. BoardRules.Faults(pack),
        .. LadderRules.Faults(pack),
        .. RewardRules.Faults(pack),
        .. StoreRules.Faults(pack),
        .. ReachRules.Faults(pack),
        .. TutorialRules.Faults(pack),
    ];
}
