namespace Look;

/// <summary>What cards build on the board. Like troops they turn, move and fight; they only stay where they are.</summary>
public static class Buildings
{
    public static readonly Troop Windmill = new("windmill", Look.Windmill.Sculpt, Shadow: 27, Height: 96) { Stays = true };
    public static readonly Troop Cannon = new("cannon", Look.Cannon.Sculpt, Shadow: 30, Height: 66) { Stays = true };
    public static readonly Troop Lantern = new("lantern", Look.Lantern.Sculpt, Shadow: 28, Height: 90) { Stays = true };

    public static readonly Troop Toaster = new("toaster", Look.Toaster.Sculpt, Shadow: 30, Height: 74) { Stays = true };
    public static readonly Troop CheeseTrap = new("cheese trap", Look.CheeseTrap.Sculpt, Shadow: 1, Height: 40) { Stays = true };
    public static readonly Troop Egg = new("egg", Henix.Egg, Shadow: 15, Height: 50) { Stays = true };
    public static readonly Troop Pillow = new("pillow", Pyjaminja.Decoy, Shadow: 15, Height: 46) { Stays = true };

    public static readonly IReadOnlyList<Troop> All = [Cannon, Lantern, Windmill, Toaster, CheeseTrap, Egg, Pillow];
}
