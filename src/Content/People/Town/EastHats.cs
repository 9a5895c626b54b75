namespace Humans;

/// <summary>What people of the eastern towns wear on their heads.</summary>
public static class EastHats
{
    /// <summary>A small round cap of six pieces with a knob.</summary>
    public static void RoundCap(this Wear w, Vector3 silk, Vector3 knob)
    {
        w.On(Slot.Head).Cap("cap", _ => 34, (a, h) => 0.15f + 0.1f * Soft.Step(50, 90, h), Stuff.Silk, Paints.Sheet(f =>
        {
            f.Ground(silk * 1.25f, silk * 0.9f).Weave(silk * 1.4f, 0.12f).Patch(0, 0, 1, 0.22f, silk * 0.6f);
            for (int i = 0; i < 6; i++) f.Seam(i / 6f, 0.2f, i / 6f, 1, silk, 0.008f, false);
        }));
        w.FallFromUnderHat();
        var top = Hair.S(0, 90, 0.28f);
        w.Plume("knob", [[top - new Vector3(0, 0.1f, 0), top + new Vector3(0, 0.26f, 0)]], 0.26f, 0.26f, Stuff.Silk, knob, Vector3.UnitX, 0.8f);
    }

    /// <summary>A cloth tied round the brow. The hair stays to be seen, so it does not count as a hat.</summary>
    public static void Headband(this Wear w, Vector3 cloth)
    {
        w.On(Slot.Head).Roll("headband", a => 26 - 18 * Soft.Step(40, 150, a), 0.055f, 0.12f, Stuff.Linen, Paints.Plain(cloth, 12));
        w.Parts[^1].Slot = Slot.Shoulder;
        w.Plume("knot", new[] { 1, -1 }.Select(side =>
        {
            var p = Hair.S(180, 7, 0.25f);
            return new[] { p, p + new Vector3(side * 0.25f, -0.1f, 0.2f), p + new Vector3(side * 0.4f, -0.75f, 0.22f) };
        }), 0.24f, 0.05f, Stuff.Linen, cloth, Vector3.UnitZ);
        w.Parts[^1].Slot = Slot.Shoulder;
    }
}
