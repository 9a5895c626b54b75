/*
 * Models the figure as overlapping balls and limbs in a Flesh, then colours it through the
 * Sculptor's Coat. Sculpt is handed to Idols.Cast as a delegate and runs there after the root bone
 * is added; the body methods it calls only add shapes, while Sculpt itself sets pattern, eyes and
 * detail. Legs, horns, whiskers and eyes are given on the positive x side only. Y is up and the
 * face looks along +Z.
 */
using Bestiary;
using static Bestiary.Shorthand;

namespace ThingArt;

/// <summary>The jade one: a lion's body with curls, a dragon's brow, horns and scales, a pearl under its paw. Sits and looks at you.</summary>
static class LionDragon
{
    static readonly Vector3 Deep = C(0x16503A), Jade = C(0x37865F), Light = C(0x78BE96), Pearl = C(0xE0C98A);

    public static void Sculpt(Sculptor s)
    {
        var f = s.Flesh;
        Trunk(f);
        Legs(f);
        Head(f);
        Curls(f);
        Tail(f);
        Idols.Stain(s.Coat, Deep, Jade, Light, C(0x9AD2AC), 0.45f);
        // Stain assigns Pattern, so it must run first: here its result is kept and wrapped, and
        // the scales are drawn over the stain. Calling Stain later would wipe them out.
        var ground = s.Coat.Pattern!;
        s.Coat.Pattern = (spot, c) =>   // rows of scales on back and flanks
        {
            c = ground(spot, c);
            var p = spot.At;
            // `along` counts slanting rows and q is the place within a row, 0 to 1. Odd rows shift
            // by half a scale, as roof tiles do, and w runs from -0.5 to 0.5 across one scale.
            float along = p.Y * 1.5f - p.Z * 0.4f, row = MathF.Floor(along), q = along - row;
            float u = (p.X + p.Z) * 1.7f + row % 2 * 0.5f, w = u - MathF.Floor(u) - 0.5f;
            // Scales fade out above the neck, near the ground and behind z = -1.6, so head, paws
            // and tail keep the plain stain.
            float body = Soft.Step(8.2f, 7.2f, p.Y) * Soft.Step(-1.6f, -0.4f, p.Z) * Soft.Step(1.4f, 2.4f, p.Y);
            // The dark edge follows q = 0.3 + 1.7 * w * w: 0.3 in the middle of a scale and 0.725
            // at its sides, which makes a row of arcs.
            return Vector3.Lerp(c, Deep, body * 0.62f * Soft.Step(0.13f, 0.03f, MathF.Abs(q - 1.7f * w * w - 0.3f)));
        };
        // The larger gold spot comes first and the small dark pupil second, a little further
        // forward. Both sit on the eyeball modelled in Head at (0.98, 9.98, 3.15), so move all
        // three together.
        foreach (var (at, r, hue) in new[] { (V(1.0f, 10.0f, 3.2f), 0.40f, C(0xC8AE5E)), (V(1.08f, 9.94f, 3.55f), 0.25f, C(0x12301F)) })
            s.Coat.Dabs.Add(new(at, at, r, hue, 0.06f, Bare: true));   // the eyes
        // Detail is 2.2 within 1.8 of the face and sinks to 1 beyond 3.2; the eyes, about 1.2
        // away, get the full value.
        s.Detail = p => 1 + 1.2f * Soft.Step(3.2f, 1.8f, Vector3.Distance(p, V(0, 9.4f, 2.8f)));
    }

    static void Trunk(Flesh f)
    {
        f.Limb(0, V(0, 2.5f, -1.7f), V(0, 5.6f, -0.2f), 2.05f, 1.85f, 1, 0.1f);
        f.Limb(0, V(0, 5.6f, 0.1f), V(0, 7.5f, 0.9f), 1.95f, 1.45f, 0.9f);
        f.Ball(0, V(0, 6.1f, 1.3f), 1.45f, 0.8f);
        // flames down the spine
        for (int i = 0; i < 7; i++)
        {
            // t climbs the spine: roots go from y 2.6 to 7.6 and tips from 3.5 to 8.7, each tip
            // further back than its root.
            float t = i / 6f;
            f.Limb(0, V(0, 2.6f + 5 * t, -3.5f + 2.5f * t), V(0, 3.5f + 5.2f * t, -4.3f + 2.2f * t), 0.42f, 0.10f, 0.14f, 0, 0.5f);
        }
    }

    static void Legs(Flesh f)
    {
        // The two front leg pieces meet at the same point with the same radius, 0.74, so the joint
        // has no step. Keep both ends equal when moving it.
        f.Limb(0, V(1.25f, 6.2f, 1.1f), V(1.45f, 3.2f, 1.9f), 1.0f, 0.74f, 0.5f);
        f.Limb(0, V(1.45f, 3.2f, 1.9f), V(1.45f, 0.8f, 2.2f), 0.74f, 0.66f, 0.3f);
        f.Limb(0, V(1.55f, 2.4f, -1.4f), V(2.0f, 2.5f, 0.5f), 1.45f, 1.05f, 0.5f, 0, 0.75f);
        f.Limb(0, V(2.1f, 2.2f, 0.3f), V(2.1f, 0.7f, -0.2f), 0.8f, 0.6f, 0.3f);
        // One pass for the front paw and one for the hind; the toes spread slightly, as their tips
        // use 1.15 times the sideways offset of their roots.
        foreach (var (x, z) in new[] { (1.45f, 2.5f), (2.15f, 0.5f) })
        {
            f.Limb(0, V(x, 0.62f, z - 0.4f), V(x, 0.55f, z + 0.5f), 0.74f, 0.70f, 0.25f, 0, 1.1f);
            foreach (float q in new[] { -0.56f, 0, 0.56f })
                f.Limb(0, V(x + q, 0.52f, z + 0.6f), V(x + q * 1.15f, 0.34f, z + 1.35f), 0.34f, 0.30f, 0.06f);
        }
        // flames at the elbows
        for (int i = 0; i < 3; i++)
            f.Limb(0, V(1.9f, 4.1f + i * 0.75f, 0.8f - i * 0.2f), V(2.55f, 4.9f + i * 0.85f, -0.2f - i * 0.3f), 0.42f, 0.08f, 0.12f, 0, 0.5f);
        // Centre height and radius are both 1, so the pearl just touches y = 0.
        f.Ball(0, V(0, 1.0f, 3.1f), 1.0f, 0.03f).Dye(Pearl);
    }

    static void Head(Flesh f)
    {
        f.Limb(0, V(0, 7.4f, 0.9f), V(0, 9.0f, 1.6f), 1.45f, 1.35f, 0.6f);
        f.Limb(0, V(0, 9.5f, 1.7f), V(0, 9.3f, 2.5f), 1.45f, 1.3f, 0.5f, 0, 1.1f);
        // muzzle and open jaw
        f.Limb(0, V(0, 9.05f, 2.8f), V(0, 8.95f, 4.1f), 1.02f, 0.86f, 0.25f, 0, 1.22f);
        f.Limb(0, V(0, 8.0f, 2.4f), V(0, 7.75f, 3.8f), 0.74f, 0.56f, 0.12f, 0, 1.25f);
        // Going by their radii, muzzle and lower jaw overlap near y = 8.3, so it is this flat cut
        // that opens the mouth.
        f.Limb(0, V(0, 8.28f, 3.1f), V(0, 8.24f, 4.9f), 0.22f, 0.24f, 0.08f, 0, 3.2f, Vector3.UnitY, true);
        f.Ball(0, V(0, 9.65f, 4.55f), 0.50f, 0.14f, 1.4f);
        f.Ball(0, V(0.55f, 9.55f, 4.35f), 0.34f, 0.10f);
        f.Ball(0, V(0.34f, 9.5f, 4.95f), 0.13f, 0.06f, cut: true);
        f.Limb(0, V(0.40f, 10.36f, 3.35f), V(1.55f, 10.62f, 2.7f), 0.36f, 0.30f, 0.14f);
        f.Ball(0, V(0.98f, 9.98f, 3.15f), 0.42f, 0.05f);   // brow, eye
        f.Limb(0, V(0.78f, 8.45f, 4.25f), V(0.78f, 7.95f, 4.3f), 0.17f, 0.05f, 0.04f);
        f.Ball(0, V(0, 7.25f, 3.7f), 0.42f, 0.14f);
        f.Limb(0, V(0, 7.2f, 3.7f), V(0, 6.4f, 3.6f), 0.36f, 0.08f, 0.12f);
        // horns with a branch
        f.Limb(0, V(0.55f, 10.7f, 1.9f), V(0.95f, 11.9f, 0.9f), 0.38f, 0.28f, 0.14f);
        f.Limb(0, V(0.95f, 11.9f, 0.9f), V(1.25f, 12.9f, -0.5f), 0.28f, 0.10f, 0.05f);
        f.Limb(0, V(0.95f, 11.8f, 0.9f), V(1.55f, 12.5f, 1.0f), 0.20f, 0.08f, 0.08f);
        f.Limb(0, V(1.45f, 10.1f, 1.7f), V(2.5f, 10.7f, 1.2f), 0.42f, 0.14f, 0.12f, 0.1f, 0.5f, V(0, 0.3f, 1));
        // whiskers
        f.Limb(0, V(0.85f, 9.1f, 4.2f), V(1.9f, 8.9f, 4.3f), 0.13f, 0.10f, 0.05f);
        f.Limb(0, V(1.9f, 8.9f, 4.3f), V(2.5f, 9.7f, 3.8f), 0.10f, 0.05f, 0.04f);
    }

    /// <summary>Three wreaths of snail curls round the neck.</summary>
    static void Curls(Flesh f)
    {
        for (int row = 0; row < 3; row++) for (int i = 0; i < 6; i++)
        {
            // The angle starts near the front and goes round to the back; odd rows are turned by
            // 0.08 of a half turn to fill the gaps. Each row is wider and 1.05 lower, and the
            // cosine lets the wreath dip in front and rise behind.
            float a = (0.16f + i * 0.165f + row % 2 * 0.08f) * MathF.PI, r = 1.62f + row * 0.22f, y = 9.4f - row * 1.05f + 0.5f * MathF.Cos(a) * -1;
            var at = V(MathF.Sin(a) * r, y, 0.9f + MathF.Cos(a) * r * 0.95f - row * 0.1f);
            if (at.Z < -2.3f && row == 0) continue;
            f.Ball(0, at, 0.56f, 0.05f);
            // The cut is centred 0.62 out from the curl's middle, just past its surface at 0.56,
            // and leaves a dimple; the small ball added next sits in it like the heart of a snail
            // shell.
            f.Ball(0, at + Vector3.Normalize(at - V(0, y, 0.7f)) * 0.62f, 0.20f, 0.05f, cut: true);
            f.Ball(0, at + Vector3.Normalize(at - V(0, y, 0.7f)) * 0.48f, 0.17f, 0.03f);
        }
    }

    /// <summary>A tail like a flame, standing up behind the back.</summary>
    static void Tail(Flesh f)
    {
        Vector3[] line = [V(0, 2.2f, -3.4f), V(0, 3.2f, -4.9f), V(0, 5.2f, -5.3f), V(0, 7.2f, -4.6f), V(0, 9.0f, -4.7f), V(0, 10.4f, -5.6f)];
        // One thickness for each point of `line`. A new point needs an entry in both arrays and a
        // higher bound in the loop, which joins point i to i + 1.
        float[] thick = [0.5f, 0.62f, 0.85f, 0.90f, 0.6f, 0.08f];
        for (int i = 0; i < 5; i++) f.Limb(0, line[i], line[i + 1], thick[i], thick[i + 1], 0.25f, 0, 0.8f);
        foreach (var (y, z) in new[] { (4.6f, -5.2f), (6.0f, -5.0f), (7.4f, -4.7f) })
            f.Limb(0, V(0.5f, y, z), V(1.5f, y + 1.6f, z - 0.7f), 0.48f, 0.07f, 0.14f, 0, 0.55f);
    }
}
