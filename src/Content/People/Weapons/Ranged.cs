/*
 * Builds the shooting weapons and the harp from bars, turned pieces, gems and a blade for the
 * arrow's head. The Temper of a rank sets colours, breadth and ornaments; the arrow takes no rank
 * and has one form. A callback fills each cage, which becomes a part with a single look, so pieces
 * of different material go into separate Add calls. On bow and crossbow the nock must be set
 * before the string, which reads it.
 */
using static Humans.Smithy;

namespace Humans;

/// <summary>Bow, arrow, crossbow and harp.</summary>
static class Ranged
{
    static readonly int[] Both = [1, -1];

    /// <summary>What limbs are made of: ash, oak, painted wood, then the degree's own metal.</summary>
    static (Look Look, SKBitmap Picture) Limb(Temper m) => m.Degree < 4
        ? (Plain, Forge.PaintWood(m.Degree switch { 1 => new(0.62f, 0.48f, 0.30f), 2 => Oak, _ => new(0.46f, 0.17f, 0.10f) }))
        : (Rich, Forge.PaintBar(m.Metal * m.Metal, m.Inlay, m.Degree < 6 ? 1 : 2, 5));   // deeper than on blades: the sun bleaches narrow things

    static SKBitmap Mounts(Temper m) => Forge.PaintBar(m.Fitting * 0.85f, default, 0, 0);

    public static Thing Bow(Rank rank)
    {
        var m = Temper.Of(rank);
        var t = New("bow", 0.927f, -0.167f, 0.13f, 1);
        var h = t.Handle;
        const float Stretch = 1.4f;   // two thirds of a man
        const float String = 0.075f;   // thinner, it is a dotted line from a few metres
        // Half the height before Stretch: with m.Rich at 0 the string's ends lie (4.5 - 0.3) * 1.4
        // = 5.88 from the hand. Limbs, tip mounts and string all reckon from tall, so they grow
        // together.
        float tall = 4.5f + 0.6f * m.Rich, broad = 1 + 0.45f * m.Rich;
        var (look, picture) = Limb(m);
        // Null marks the second degree, whose mounts are plain ivory without a picture; look and
        // colour below both hang on it.
        var mounts = m.Degree == 2 ? null : Mounts(m);
        // Thick at the hand, bent back to the archer, tips curled forward again.
        foreach (int s in Both)
        {
            // s mirrors the limb to the other side of the hand. Stretch lengthens z only, so the
            // bend in x keeps its depth.
            Vector3 P(float x, float z) => new(h.X + x, h.Y, s * z * Stretch);
            t.Add(Of(c => Forge.Bar(c, [
                P(0, 0.35f), P(0.22f, 1.1f), P(0.10f, 2.1f), P(-0.62f, 3.2f), P(-1.22f, 3.95f), P(-1.25f, tall - 0.25f), P(-0.92f, tall + 0.1f)
            ], w => (0.28f - 0.13f * w) * broad, w => 0.21f - 0.1f * w, Vector3.UnitX, 13)), look, picture);
            t.Add(Of(c =>
            {
                if (m.Degree > 1) Forge.Bar(c, [P(-1.24f, 3.85f), P(-1.27f, tall - 0.3f), P(-0.94f, tall + 0.12f)], w => (0.21f - 0.08f * w) * broad,
                    w => 0.18f - 0.06f * w, Vector3.UnitX, 5);
                if (m.Degree > 2)
                    Forge.Bar(c, [P(0.12f, 0.6f), P(0.30f, 1.1f), P(0.26f, 1.6f)], w => 0.32f * broad, _ => 0.2f, Vector3.UnitX, 4);
                // Crest returns at once below the fourth degree, so no test is needed here. A
                // spike's length is size times reach: 1.7 * 0.6 = 1.02 in degree 4, and 1.7 * 0.99
                // = 1.68 for the first of three in degree 8.
                Fittings.Crest(c, m, P(0.24f, 1.5f), new(0.9f, 0, s * 0.45f), new(0.1f, 0, s), 1.7f, Vector3.UnitY);
                if (m.Degree > 5) Fittings.Crest(c, m, P(-0.25f, 2.75f), new(0.75f, 0, s * 0.65f), new(0, 0, s), 1.4f, Vector3.UnitY);
            }), mounts == null ? Plain : Rich, mounts, mounts == null ? Ivory : null);
        }
        // The wrap runs to 0.55 on each side and so covers the inner ends of the limbs, which
        // start at 0.35 * 1.4 = 0.49.
        t.Add(Of(c => Forge.Turn(c, h, [(-0.55f, 0.12f), (-0.3f, 0.14f), (0, 0.125f), (0.3f, 0.14f), (0.55f, 0.12f)], 8, 1, 1.2f)), Plain,
            Forge.PaintWrap(m.Wrap, m.Degree < 3 ? m.Wrap * 1.6f : m.Fitting));
        // The middle of the string; its ends lie 0.02 further from the archer, so it has a slight
        // bend even at rest.
        t.Nock = new(h.X - 1.24f, h.Y, 0);
        t.Add(Of(c => Forge.Bar(c, [
            new(h.X - 1.22f, h.Y, (0.3f - tall) * Stretch), t.Nock.Value, new(h.X - 1.22f, h.Y, (tall - 0.3f) * Stretch)
        ], _ => String, _ => String, Vector3.UnitX, 3)), Cloth, colour: new(0.92f, 0.88f, 0.78f), name: "string");
        t.Stones(m, 0.15f, new(h.X + 0.2f, h.Y, -0.74f), new(h.X + 0.2f, h.Y, 0.74f));
        return t.Done();
    }

    /// <summary>Lies on the string: point to -z, feathers round the nock. Rather long: the game's glow hangs 13 ahead of the nock.</summary>
    public static Thing Arrow()
    {
        var t = New("arrow", 0, 0, 0.12f);
        t.Add(Of(c => Forge.Turn(c, default, [(0, 0.06f), (-5, 0.07f), (-10.2f, 0.06f)], 6)), Plain, Forge.PaintWood(Oak * 1.6f));
        // The two pieces of the width meet at s = 0.3, where each gives 0.19 * 1.01, so the
        // outline has no step. The added 0.01 leaves a sliver of width at s = 1 instead of
        // nothing.
        t.Add(Forge.Blade(default, 10.1f, 0.9f, s => 0.19f * (s < 0.3f ? 0.5f + s * 1.7f : (1 - s) / 0.7f + 0.01f), null, 0.06f, true, 6),
            Steel, colour: White);
        return t.Add(Of(c =>
        {
            for (int i = 0; i < 3; i++)
            {
                float a = i * MathF.Tau / 3;
                var away = new Vector3(MathF.Cos(a), MathF.Sin(a), 0);
                // Each feather starts 0.05 from the axis, inside the shaft, and rises to 0.2
                // towards the nock. The cross product gives the direction round the shaft, a
                // different one for each feather.
                Forge.Bar(c, [
                    away * 0.05f + new Vector3(0, 0, -1.5f), away * 0.17f + new Vector3(0, 0, -0.9f), away * 0.2f + new Vector3(0, 0, -0.25f)
                ], w => 0.10f + 0.16f * w, _ => 0.02f, Vector3.Cross(away, Vector3.UnitZ), 4);
            }
        }), Cloth, colour: Crimson * 1.3f).Done();
    }

    public static Thing Crossbow(Rank rank)
    {
        var m = Temper.Of(rank);
        var t = New("crossbow", -0.275f, -0.227f, 0.19f);
        var h = t.Handle;
        // How far each arm reaches sideways up to its bend; the tip lies 0.4 further out. Arms,
        // gems and string ends use the same value and so stay joined as m.Rich grows.
        float y = h.Y, wide = 2.5f + 0.35f * m.Rich;
        var (look, picture) = Limb(m);
        // The stock runs towards the target (-x); its top looks to -z; the hand holds a short grip below it.
        t.Add(Of(c =>
        {
            Forge.Bar(c, [
                new(1.5f, y, -0.55f), new(0.6f, y, -0.78f), new(-0.8f, y, -0.85f), new(-2.4f, y, -0.9f), new(-3.5f, y, -0.9f)
            ], w => 0.46f - 0.2f * w, _ => 0.34f, Vector3.UnitY, 9);
            Forge.Bar(c, [new(h.X, y, -0.7f), new(h.X, y, 0), new(h.X + 0.12f, y, 0.62f)], _ => 0.34f, _ => 0.32f, Vector3.UnitY, 5);
        }), Plain, Forge.PaintWood(m.Wood));
        t.Add(Of(c =>
        {
            foreach (int s in Both)
                Forge.Bar(c, [
                    new(-3.35f, y, -0.95f), new(-3.45f, y + s * 0.9f, -0.95f), new(-3.15f, y + s * 1.9f, -0.95f),
                    new(-2.45f, y + s * wide, -0.95f), new(-2.5f, y + s * (wide + 0.4f), -0.95f)
                ], w => (0.34f - 0.14f * w) * (1 + 0.5f * m.Rich), w => 0.2f - 0.08f * w, -Vector3.UnitZ, 11);
        }), look, picture);
        t.Add(Of(c =>
        {
            Forge.Bar(c, [new(-3.5f, y, -1.02f), new(-2.4f, y, -1.12f), new(-0.6f, y, -1.1f)], _ => 0.10f, _ => 0.30f, Vector3.UnitY, 5);
            Forge.Bar(c, [
                new(-3.4f, y, -0.75f), new(-4.1f, y, -0.72f), new(-4.15f, y, -1.2f), new(-3.4f, y, -1.2f)
            ], _ => 0.09f, _ => 0.14f, Vector3.UnitY, 8);
            foreach (int s in Both)
            {
                if (m.Degree > 2) Forge.Gem(c, new(-2.5f, y + s * (wide + 0.4f), -0.95f), 0.2f + 0.08f * m.Rich, 1);
                Fittings.Crest(c, m, new(-3.5f, y + s * 1.0f, -0.95f), new(-1, s * 0.25f, 0), new(0, s, 0), 1.6f, Vector3.UnitZ);
                if (m.Degree > 4)
                    Fittings.Crest(c, m, new(-3.05f, y + s * 2.0f, -0.95f), new(-0.85f, s * 0.6f, 0), new(0, s, 0), 1.4f, Vector3.UnitZ);
            }
        }), Rich, colour: m.Fitting);
        t.Stones(m, 0.17f, new Vector3(-3.5f, y, -1.2f));
        // Lies just above the rail, whose top line runs at z = -1.1 to -1.12 here, up being -z.
        // The string is drawn already: it runs from this point as a V to x = -2.5 and meets each
        // arm 0.15 beyond the bend.
        t.Nock = new(-0.7f, y, -1.16f);
        t.Add(Of(c =>
        {
            foreach (int s in Both)
                Forge.Bar(c, [t.Nock.Value, new(-2.5f, y + s * (wide + 0.15f), -1.0f)], _ => 0.06f, _ => 0.06f, Vector3.UnitZ, 2);
        }), Cloth, colour: Ivory, name: "string");
        return t.Done();
    }

    public static Thing Harp(Rank rank)
    {
        var m = Temper.Of(rank);
        var t = New("harp", -0.2f, -0.044f, 0.13f);
        var h = t.Handle;
        var (look, picture) = Limb(m);
        // Turns x round: a larger x given here lies further forward, towards -x. The directions
        // handed to Crest and the places of the stones below are plain coordinates, so there
        // forward is negative.
        Vector3 P(float x, float z) => new(h.X - x, h.Y, z);
        // The hand holds the pillar; neck and body swing forward and meet at the foot.
        t.Add(Of(c =>
        {
            Forge.Bar(c, [P(0, 1.5f), P(-0.03f, 0.5f), P(-0.03f, -0.5f), P(0.05f, -1.7f), P(0.40f, -2.7f)], _ => 0.24f, _ => 0.24f, Vector3.UnitY, 7);
            Forge.Bar(c, [P(-0.05f, 1.4f), P(0.5f, 1.62f), P(1.3f, 0.9f), P(2.1f, -0.5f), P(2.75f, -2.2f)], w => 0.66f - 0.28f * w,
                w => 0.62f - 0.26f * w, Vector3.UnitY, 9);
        }), look, picture);
        t.Add(Of(c => Forge.Bar(c, [
            P(0.30f, -2.6f), P(0.9f, -3.1f), P(1.6f, -2.75f), P(2.2f, -2.1f), P(2.9f, -2.3f), P(3.05f, -2.9f)
        ], w => 0.42f - 0.16f * w, w => 0.34f - 0.12f * w, Vector3.UnitY, 11)), m.Degree < 3 ? Plain : Rich,
            colour: m.Degree == 1 ? new(0.62f, 0.48f, 0.30f) : m.Fitting);
        t.Add(Of(c =>
        {
            for (int i = 0; i < 9; i++)
            {
                float s = i / 8f;
                // i / 8 runs from 0 at the pillar to 1 at the front, both included, for nine
                // strings. The sine is 0 at both ends and moves the middle string by 0.25, so the
                // row follows the arch of the neck. In z the strings shrink from 4.2 to 0.75.
                Vector3 a = Vector3.Lerp(P(0.45f, -2.75f), P(2.35f, -2.15f), s) + new Vector3(0, 0, -0.25f * MathF.Sin(s * MathF.PI)),
                    b = Vector3.Lerp(P(0.45f, 1.45f), P(2.4f, -1.4f), s);
                Forge.Bar(c, [a, b], _ => 0.028f, _ => 0.028f, Vector3.UnitY, 2, slim: true);
            }
        }), new Look(0.6f, 0.4f, 0.4f, 0.2f, TwoSided: true), colour: new(1, 0.92f, 0.7f));
        t.Add(Of(c =>
        {
            foreach (float z in Both) Forge.Turn(c, h, [(z * 0.55f - 0.07f, 0.12f), (z * 0.55f, 0.17f), (z * 0.55f + 0.07f, 0.12f)]);
            if (m.Degree > 1) foreach (var end in new[] { P(3.05f, -2.95f), P(0.05f, 1.5f) }) Forge.Gem(c, end, 0.26f + 0.08f * m.Rich, 1);
            Fittings.Crest(c, m, P(2.95f, -2.75f), new(-0.5f, 0, -0.9f), new(-0.8f, 0, -0.1f), 1.8f, Vector3.UnitY);
            Fittings.Crest(c, m, P(0.5f, -2.85f), new(0.45f, 0, -0.85f), new(0.8f, 0, 0), 1.5f, Vector3.UnitY);
            if (m.Degree > 5) Fittings.Crest(c, m, P(1.5f, -2.85f), new(-0.2f, 0, -1), new(-0.8f, 0, 0), 1.3f, Vector3.UnitY);
        }), Rich, colour: m.Fitting);
        t.Stones(m, 0.16f, new(h.X - 0.9f, h.Y + 0.2f, -3.05f), new(h.X - 0.9f, h.Y - 0.2f, -3.05f));
        return t.Done();
    }
}
