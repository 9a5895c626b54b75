/*
 * Holds shared colours and adds small solids to a Part: rings, cut stones, tied bags and sheathed
 * blades. The extension methods write straight into the Part they are given and return nothing,
 * while Sheathed makes a new Part that the caller has to place. Lay puts one finished Part into
 * another, scaled, tipped and turned about its own origin before it is moved. Sack uses Hoop for
 * its cord, and the gates use it for their rings.
 */
namespace ThingArt;

/// <summary>Shapes that only small things need.</summary>
static class Forms
{
    public static readonly Vector3 Gold = new(1.08f, 0.78f, 0.34f), Silver = Colour.Of(0xC8CED6), Steel = Colour.Of(0xA8B0BA),
        Wood = Colour.Of(0xA87850),
        Cord = Colour.Of(0xB23A2C),
        Jade = Colour.Of(0x58B98C), Paper = Colour.Of(0xD8C8A4), Glow = Colour.Of(0x7FE4FF);

    /// <summary>A closed ring; by default it lies flat.</summary>
    public static void Hoop(this Part m, Stuff stuff, Vector3 colour, Vector3 middle, float r, float thick, int around = 14, int sides = 5,
        Vector3? axis = null, float flat = 1)
    {
        var n = Vector3.Normalize(axis ?? Vector3.UnitY);
        // The helper direction must not run along n, or the cross product is zero and Normalize
        // gives NaN; hence the change to x once n nears z. With n upright, a is +x and b is -z.
        // With n along +z, a is +y, so the ring starts at its top.
        var a = Vector3.Normalize(Vector3.Cross(n, MathF.Abs(n.Z) > 0.9f ? Vector3.UnitX : Vector3.UnitZ));
        var b = Vector3.Cross(n, a);
        m.Add(stuff, Shapes.Sheet(around, sides, (u, v) =>
        {
            // The minus makes up for b: round an upright axis, away becomes (cos, 0, sin) of u.
            // Without it the surface would wind the other way.
            float s = -u * MathF.Tau, t = v * MathF.Tau;
            var away = a * MathF.Cos(s) + b * MathF.Sin(s);
            // The tube reaches thick to both sides of r, so 38 with 7.4 spans 30.6 to 45.4; flat
            // changes only the depth along the axis.
            return middle + away * (r + MathF.Cos(t) * thick) + n * (MathF.Sin(t) * thick * flat);
        }, colour), 70);
    }

    /// <summary>Joins what is built upright at 0 as if it lay somewhere, tipped over and turned (degrees).</summary>
    public static void Lay(this Part m, Part other, Vector3 at, float tip = 0, float turn = 0, float size = 1) =>
        m.Join(other, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(tip * MathF.PI / 180) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180)
        * Matrix4x4.CreateTranslation(at));

    /// <summary>A cut stone, standing on its point.</summary>
    public static void Gem(this Part m, Vector3 colour, Vector3 middle, float r, float high, int sides = 6, Stuff stuff = Stuff.Jade) =>
        m.Lathe(stuff, middle, colour, sides, 10, new(0, -high), new(r, -high * 0.1f), new(r * 0.86f, high * 0.35f), new(r * 0.4f, high * 0.62f),
        new(0, high * 0.7f));

    /// <summary>A filled bag with a tied neck. Folds run from the cord down and up.</summary>
    public static void Sack(this Part m, Vector3 colour, Vector3 foot, float r, float high, int seed, Vector3 cord)
    {
        // Shares of r outwards and of high upwards. After 0.97 the line turns back in and down to
        // 0.84, which leaves a hollow mouth above the neck.
        Vector2[] profile =
        [
            new(0.30f, 0), new(0.80f, 0.02f), new(1, 0.16f), new(1.02f, 0.34f), new(0.86f, 0.54f), new(0.52f, 0.69f), new(0.30f, 0.76f),
            new(0.44f, 0.86f), new(0.62f, 0.97f), new(0.30f, 0.88f), new(0.04f, 0.84f)
        ];
        m.Add(Stuff.Cloth, Shapes.Sheet(18, profile.Length - 1, (u, v) =>
        {
            var p = profile[(int)MathF.Round(v * (profile.Length - 1))];
            float a = u * MathF.Tau, neck = Step(0.25f, 0.75f, p.Y);
            // Both terms must agree at u 0 and u 1, or the cloth would split there: the sine makes
            // nine whole waves, and the noise is read along a circle instead of along u.
            float fold = 1 + 0.16f * neck * MathF.Sin(a * 9 + seed)
                + 0.10f * (1 - neck) * (Noise.Smooth(MathF.Cos(a) * 1.3f + 9, MathF.Sin(a) * 1.3f + 9 + p.Y * 2, 0, seed) - 0.5f) * 2;
            return foot + new Vector3(MathF.Cos(a) * p.X * r * fold, p.Y * high, MathF.Sin(a) * p.X * r * fold);
        }, colour, null, (u, v) => colour * (0.80f + 0.28f * v) * (1 + 0.07f * MathF.Sin(u * MathF.Tau * 9 + seed))), 70);
        // Sits at the waist of the profile, 0.30 of r at 0.76 of high. Its inner side, at 0.33 -
        // 0.075, bites into the cloth.
        m.Hoop(Stuff.Plain, cord, foot + new Vector3(0, high * 0.76f, 0), r * 0.33f, r * 0.075f);
        m.Sweep(Stuff.Plain, cord, 4, [
            foot + new Vector3(r * 0.3f, high * 0.76f, -r * 0.2f), foot + new Vector3(r * 0.62f, high * 0.68f, -r * 0.5f),
            foot + new Vector3(r * 0.74f, high * 0.48f, -r * 0.76f)
        ], _ => new(r * 0.055f), 70);
    }

    /// <summary>A blade in its sheath, lying along x with the hilt towards +x.</summary>
    public static Part Sheathed(Vector3 sheath, Vector3 fittings, Vector3 grip, bool curved, float length = 66)
    {
        var m = new Part();
        float end = -length * 0.6f, guard = length * 0.24f, bow = curved ? length * 0.05f : 0;
        // A parabola that is 0 at end and guard and bow halfway between. At length 66 it runs from
        // -39.6 to 15.84 and swings out by 3.3, so the straight hilt at z 0 still meets the
        // sheath.
        Vector3 At(float x) => new(x, 0, bow * (1 - MathF.Pow((x - end) / (guard - end) * 2 - 1, 2)));
        m.Sweep(Stuff.Wood, sheath, 6, [.. Enumerable.Range(0, 6).Select(i => At(float.Lerp(end, guard, i / 5f)))],
            k => new Vector2(1.5f, 2.6f) * (k == 0 ? 0.7f : 1), 60);
        foreach (float t in new[] { 0.03f, 0.72f })
            m.Sweep(Stuff.Gold, fittings, 6, [At(float.Lerp(end, guard, t)), At(float.Lerp(end, guard, t + 0.07f))], _ => new(1.9f, 3.1f), 40);
        m.Sweep(Stuff.Gold, fittings, 6, [new(guard, 0, 0), new(guard + 1.6f, 0, 0)], _ => curved ? new(4.4f, 4.4f) : new(1.6f, 8.5f), 30);
        // Starts 0.1 inside the guard, which is 1.6 thick, so that no gap opens.
        m.Sweep(Stuff.Cloth, grip, 6, [new(guard + 1.5f, 0, 0), new(guard + length * 0.17f, 0, 0)], _ => new(1.5f, 1.8f), 60);
        m.Add(Stuff.Gold, Shapes.Lump(new(guard + length * 0.18f, 0, 0), new(2.1f), 8, 5, 0, 1, fittings), 80);
        return m;
    }
}
