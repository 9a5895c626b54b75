namespace Humans;

/// <summary>What a movement has in its hands; the solver keeps it out of body and ground.</summary>
public enum Prop { None, Sword, Greatsword, Spear, Staff, Bow, Dagger, Axe, Crossbow, Harp, Shield, Tool, Reins }

public static class Props
{
    static readonly Dictionary<(Prop, int), Thing?> Made = [];

    /// <summary>How far the thing reaches to the front and to the back of the hand.</summary>
    public static (float Tip, float End) Reach(Prop p) => p switch
    {
        Prop.Sword => (7.4f, -0.9f),
        Prop.Greatsword => (14.7f, -2.9f),
        Prop.Spear => (10.2f, -6.4f),
        Prop.Staff => (8.4f, -5.4f),
        Prop.Bow => (7f, -7f),
        Prop.Dagger => (3.2f, -0.8f),
        Prop.Axe => (4.5f, -1.4f),
        Prop.Harp => (3.3f, -1.6f),
        _ => (0, 0),
    };

    public static Vector3 Grip(float side) => Grips.Pocket(side > 0 ? 1 : -1, 0.14f, false);

    /// <summary>The weapon to show in pictures.</summary>
    public static Thing? Shown(Prop prop, int side)
    {
        lock (Made)
            return Made.TryGetValue((prop, side), out var old) ? old : Made[(prop, side)] = prop switch
            {
                Prop.Sword => Arsenal.Make(true, "sword", 1),
                Prop.Greatsword => Arsenal.Make(false, "tsword", 1),
                Prop.Spear => Arsenal.Make(true, "spear", 1),
                Prop.Staff => Arsenal.Make(false, "tstaff", 1),
                Prop.Bow => Arsenal.Make(true, "bow", 1),
                Prop.Dagger => Arsenal.Make(false, side > 0 ? "dagger_l" : "dagger_r", 1),
                Prop.Axe => Arsenal.Make(false, side > 0 ? "axe_l" : "axe_r", 1),
                Prop.Crossbow => Arsenal.Make(false, "crossbow", 1),
                Prop.Harp => Arsenal.Make(false, "harp", 1),
                Prop.Shield => Arsenal.Make(false, "shield", 1),
                _ => null,
            };
    }
}
