/*
 * Builds the attack and play clips for weapons that fill both hands. A ready stance, itself a
 * changed copy of Guard or Archer, is copied again with `with` for each extreme of a move;
 * Balanced then works out where the hips go, and Key puts the result on a Take's time line in
 * seconds. Take.Frames later eases between the keys and Puppet.Solve makes poses of them. Keys
 * must be added in rising time, because Take searches them in list order and does not sort. The
 * combos cut pieces out of the single clips, so their cut times depend on those clips' key times.
 */
namespace Humans;

/// <summary>Weapons that keep both hands busy: twin daggers and axes, crossbow and harp.</summary>
public static partial class Moves
{
    /// <summary>
    /// What is not named here, such as head and feet, comes from Guard. A hand's place is measured
    /// from its own shoulder with Out away from the body, so a negative Out in a blade leans the
    /// point towards the middle line on either side.
    /// </summary>
    static Stance Daggers => Guard with
    {
        Hips = new(8, -14),
        Chest = new(16, -18, 0),
        RightHand = new Hand(0.9f, -2.5f, 2.0f).Holds(-0.35f, 0.35f, 0.9f, 0, -0.9f, 0.4f),
        LeftHand = new Hand(0.9f, -1.9f, 2.8f).Holds(-0.45f, 0.25f, 0.9f, 0, -0.9f, 0.3f),
    };

    /// <summary>Right and left across each other, close to the foe.</summary>
    static Take Slashes()
    {
        // Hips and chest are both turned against the upright, not one on top of the other: -38 and
        // -58 leave 20 degrees of twist in the waist.
        var wind = Daggers with
        {
            Hips = new(6, -38),
            Chest = new(8, -58, -4),
            RightHand = new Hand(2.2f, -0.2f, 0.6f) { Elbow = 20 }.Holds(0.5f, 0.7f, -0.3f, 0.2f, 0.5f, 0.9f),
            LeftHand = new Hand(0.4f, -1.2f, 3.2f).Holds(-0.5f, 0.4f, 0.8f, 0, -0.8f, 0.4f)
        };
        // The chest swings from -58 to 30, 88 degrees, and takes the right hand from 2.2 outside
        // its shoulder to 1.9 across the body, while the left is drawn back for its own cut.
        var first = Daggers with
        {
            Hips = new(14, 6),
            Chest = new(22, 30, 4),
            LeftFoot = new(1.05f, 4.0f, 4),
            RightFoot = new(1.4f, -2.2f, 40, 22),
            RightHand = new Hand(-1.9f, -1.5f, 4.0f).Holds(-0.6f, 0.0f, 0.8f, -0.8f, -0.2f, -0.4f),
            LeftHand = new Hand(2.4f, -0.5f, 0.6f) { Elbow = 20 }.Holds(0.5f, 0.6f, -0.2f, 0.3f, 0.5f, 0.9f)
        };
        // Built on first, so that the feet stay planted: Take.Steps lifts a foot only if its place
        // differs between two keys. The left hand gets the right one's earlier blade and edge
        // unchanged, since Out is mirrored by side.
        var second = first with
        {
            Hips = new(14, -14),
            Chest = new(22, -36, -4),
            RightHand = new Hand(1.9f, -2.6f, 0.2f).Holds(0.5f, 0.2f, 0.8f, 0, -0.9f, 0.3f),
            LeftHand = new Hand(-2.0f, -1.6f, 3.9f).Holds(-0.6f, 0.0f, 0.8f, -0.8f, -0.2f, -0.4f)
        };
        // The stance at 0.87 and again at 0.9 gives the body a moment of rest. Take.Settle also
        // blends into the last key over a quarter of the length, here from 0.675 on.
        return new Take("dagger_slash", 0.9f) { Right = Prop.Dagger, Left = Prop.Dagger }.Key(0, Daggers).Key(0.18f, wind.Balanced(0.25f, -1.0f))
            .Key(0.31f, first.Balanced(0.70f, -1.5f)).Key(0.38f, first.Balanced(0.72f, -1.55f)).Key(0.52f, second.Balanced(0.76f, -1.65f))
            .Key(0.60f, second.Balanced(0.74f, -1.6f)).Key(0.87f, Daggers).Key(0.9f, Daggers);
    }

    /// <summary>Low, then both points at once.</summary>
    static Take Fang()
    {
        // The points already look ahead while the hands are back at the hips, so the thrust moves
        // them forward without swinging them round.
        var sink = Daggers with
        {
            Hips = new(20, -20),
            Chest = new(36, -26, 0),
            Head = new(8, -2),
            RightHand = new Hand(1.5f, -2.9f, -0.4f).Holds(0.1f, 0.1f, 1, 0, -1, 0.1f),
            LeftHand = new Hand(1.4f, -2.9f, 0.2f).Holds(0.1f, 0.1f, 1, 0, -1, 0.1f)
        };
        // Head is against the upright too: 0 keeps the gaze level although the chest leans 28
        // degrees.
        var thrust = Daggers with
        {
            Hips = new(20, -2),
            Chest = new(28, 2, 0),
            Head = new(0, 0),
            LeftFoot = new(0.9f, 5.3f, 4),
            RightFoot = new(1.3f, -2.2f, 42, 28),
            RightHand = new Hand(-0.7f, -1.0f, 4.7f).Holds(0, 0.05f, 1, 0, -1, 0),
            LeftHand = new Hand(-0.5f, -1.0f, 4.7f).Holds(0, 0.05f, 1, 0, -1, 0)
        };
        // The weight goes from a fifth on the left foot to 0.7 in 0.14 seconds, which drives the
        // thrust; the way back takes 0.36.
        return new Take("dagger_fang", 0.9f) { Right = Prop.Dagger, Left = Prop.Dagger }.Key(0, Daggers).Key(0.24f, sink.Balanced(0.2f, -2.0f))
            .Key(0.38f, thrust.Balanced(0.7f, -2.2f)).Key(0.50f, thrust.Balanced(0.74f, -2.3f)).Key(0.86f, Daggers).Key(0.9f, Daggers);
    }

    /// <summary>
    /// Blade and edge stand square to each other: for the right hand 0.8 * -0.6 + 0.6 * 0.8 = 0.
    /// Turn one and the other has to follow.
    /// </summary>
    static Stance Axes => Guard with
    {
        Hips = new(6, -14),
        Chest = new(12, -18, 0),
        RightHand = new Hand(1.5f, -2.6f, 1.6f).Holds(-0.1f, 0.8f, 0.6f, 0, -0.6f, 0.8f),
        LeftHand = new Hand(1.2f, -2.2f, 2.4f).Holds(-0.15f, 0.75f, 0.65f, 0, -0.65f, 0.75f)
    };

    /// <summary>Both axes come down from above the head with the whole back.</summary>
    static Take Hew()
    {
        var wind = Axes with
        {
            Hips = new(-8, -16),
            Chest = new(-18, -18, 0),
            Head = new(-6, -4),
            RightHand = new Hand(0.5f, 3.6f, 0.2f) { Elbow = 14 }.Holds(0.05f, 0.75f, -0.65f, 0, 0.65f, 0.75f),
            LeftHand = new Hand(0.5f, 3.6f, 0.4f) { Elbow = 14 }.Holds(0.05f, 0.75f, -0.65f, 0, 0.65f, 0.75f)
        };
        // Both hands keep 0.1 outside their own shoulders, so the axes fall side by side and do
        // not cross.
        var hit = Axes with
        {
            Hips = new(20, -4),
            Chest = new(32, -2, 0),
            Head = new(10, 0),
            LeftFoot = new(1.2f, 4.3f, 6),
            RightFoot = new(1.5f, -2.2f, 40, 24),
            RightHand = new Hand(0.1f, -0.6f, 4.7f).Holds(0, 0.3f, 1, 0, -1, 0.3f),
            LeftHand = new Hand(0.1f, -0.6f, 4.7f).Holds(0, 0.3f, 1, 0, -1, 0.3f)
        };
        var low = hit with
        {
            Hips = new(28, -2),
            Chest = new(50, 0, 0),
            Head = new(20, 0),
            RightHand = new Hand(0.4f, -2.9f, 3.9f).Holds(0, -0.35f, 1, 0, -1, -0.35f),
            LeftHand = new Hand(0.4f, -2.9f, 3.9f).Holds(0, -0.35f, 1, 0, -1, -0.35f)
        };
        // The hips drop with the blow, from -0.4 over -1.7 to -2.2, and rise a little to -2.05
        // before the recovery.
        return new Take("axe_hew", 1.0f) { Right = Prop.Axe, Left = Prop.Axe }.Key(0, Axes).Key(0.30f, wind.Balanced(0.3f, -0.4f))
            .Key(0.45f, hit.Balanced(0.7f, -1.7f)).Key(0.54f, low.Balanced(0.74f, -2.2f)).Key(0.66f, low.Balanced(0.7f, -2.05f))
            .Key(0.96f, Axes).Key(1, Axes);
    }

    /// <summary>One after the other, flat, the second one carried by the turn of the first.</summary>
    static Take Whirl()
    {
        var wind = Axes with
        {
            Hips = new(2, -44),
            Chest = new(4, -70, -5),
            Head = new(4, -14),
            RightHand = new Hand(2.4f, 0.2f, 0.2f) { Elbow = 20 }.Holds(0.7f, 0.5f, -0.4f, 0.3f, 0.2f, 0.9f),
            LeftHand = new Hand(0.4f, -1.4f, 3.2f).Holds(-0.5f, 0.6f, 0.6f, 0, -0.6f, 0.6f)
        };
        // The edge (-0.95, 0, -0.3) has no upward part, which makes the cut flat; the left axe
        // waits far out at 2.9.
        var first = Axes with
        {
            Hips = new(12, 4),
            Chest = new(18, 22, 2),
            LeftFoot = new(1.2f, 4.0f, 6),
            RightFoot = new(1.4f, -2.2f, 40, 22),
            RightHand = new Hand(-1.4f, -1.2f, 4.2f).Holds(-0.3f, 0.05f, 0.95f, -0.95f, 0, -0.3f),
            LeftHand = new Hand(2.9f, -0.7f, 0.4f) { Elbow = 14 }.Holds(0.8f, 0.4f, 0.1f, 0, 0.1f, 0.9f)
        };
        // The chest turns back 70 degrees, from 22 to -48, but the head only to -8, so that the
        // face stays forward.
        var second = first with
        {
            Hips = new(12, -20),
            Chest = new(16, -48, -3),
            Head = new(5, -8),
            RightHand = new Hand(2.3f, -2.2f, -0.5f).Holds(0.6f, 0.2f, 0.6f, 0, -0.9f, 0.2f),
            LeftHand = new Hand(-1.7f, -1.2f, 4.1f).Holds(-0.3f, 0.05f, 0.95f, -0.95f, 0, -0.3f)
        };
        // Unlike the dagger cuts, first has no second key to hold it, so the turn runs straight on
        // into second.
        return new Take("axe_whirl", 1.0f) { Right = Prop.Axe, Left = Prop.Axe }.Key(0, Axes).Key(0.24f, wind.Balanced(0.2f, -0.9f))
            .Key(0.40f, first.Balanced(0.72f, -1.5f)).Key(0.60f, second.Balanced(0.72f, -1.6f)).Key(0.70f, second.Balanced(0.68f, -1.5f))
            .Key(0.96f, Axes).Key(1, Axes);
    }

    /// <summary>The crossbow's barrel lies along the fingers and its top looks up; the left hand carries it.</summary>
    static Stance Marksman => Archer with
    {
        Hips = new(4, -18),
        Chest = new(10, -22, 0),
        Head = new(6, -2),
        RightFoot = new(1.3f, -1.9f, 36),
        RightHand = new Hand(-0.2f, -2.4f, 1.9f) { Elbow = 16 }.Holds(0, 0.95f, 0.25f, 0, -0.25f, 0.95f),
        LeftHand = new Hand(-2.6f, -2.7f, 2.3f) { Curl = 50, Bend = -34, Twist = -70 }
    };

    /// <summary>
    /// Raise, shoot, kick, settle, span and lower. Bolts cuts this clip at 0.36 and 0.54, both in
    /// the aim pose; move those keys only together with the cuts.
    /// </summary>
    static Take Bolt()
    {
        var aim = Marksman with
        {
            Chest = new(6, -28, -2),
            Head = new(8, -8, -8),
            RightHand = new Hand(-0.4f, -0.55f, 1.9f) { Elbow = 34 }.Holds(0, 1, 0, 0, 0, 1),
            LeftHand = new Hand(-2.7f, -0.8f, 2.6f) { Curl = 50, Bend = -34, Twist = -70 }
        };
        // For the crossbow, Blade is the way its top looks and Edge the way it points. Edge goes
        // from (0, 0, 1) to (0, 0.22, 0.97), so the front rises by about 13 degrees.
        var kick = aim with
        {
            Chest = new(0, -34, -2),
            Head = new(2, -8, -6),
            RightHand = new Hand(-0.2f, -0.35f, 1.5f) { Elbow = 34 }.Holds(0, 0.97f, -0.22f, 0, 0.22f, 0.97f),
            LeftHand = aim.LeftHand with { Up = -0.5f, Ahead = 2.3f }
        };
        var span = Marksman with
        {
            Chest = new(20, -18, 0),
            Head = new(22, -12),
            RightHand = new Hand(0.1f, -2.7f, 2.0f).Holds(0, 0.8f, 0.6f, 0, -0.6f, 0.8f),
            LeftHand = new Hand(-2.4f, -2.5f, 2.4f).Fist
        };
        // Overlap 0.5 halves the lag of chest, head and hands, so that the kick stays sharp. The
        // left hand may be changed after Balanced, because the balance is reckoned from feet,
        // chest and head alone.
        return new Take("crossbow_shot", 1.1f) { Right = Prop.Crossbow, Overlap = 0.5f, Swing = 0.7f }.Key(0, Marksman)
            .Key(0.22f, aim.Balanced(0.55f, -0.6f)).Key(0.36f, aim.Balanced(0.55f, -0.62f)).Key(0.41f, kick.Balanced(0.42f, -0.6f))
            .Key(0.54f, aim.Balanced(0.5f, -0.6f)).Key(0.74f, span.Balanced(0.5f, -0.9f)).Key(0.86f, span.Balanced(0.5f, -0.85f) with
            {
                LeftHand = new Hand(-1.2f, -2.4f, 1.5f).Fist
            }).Key(1.06f, Marksman).Key(1.1f, Marksman);
    }

    /// <summary>Three bolts, one kick after the other; it is spanned when all are gone.</summary>
    static Take Bolts()
    {
        // Part copies keys only, so props, Overlap and Swing are set again. Both ends of a cut
        // count: the second piece takes the keys at 0.36, 0.41 and 0.54 to 0.86, 0.91 and 1.04.
        // The last ends at 1.1 - 0.36 + 1.36 = 2.1, the full length.
        var bolt = Bolt();
        return new Take("crossbow_combo", 2.1f) { Right = Prop.Crossbow, Overlap = 0.5f, Swing = 0.7f }
            .Part(bolt, 0, 0.54f, at: 0).Part(bolt, 0.36f, 0.54f, at: 0.86f).Part(bolt, 0.36f, 1.1f, at: 1.36f);
    }

    /// <summary>The pillar stands in the right hand, the strings lie across the breast.</summary>
    static Stance Minstrel => Guard with
    {
        Hips = new(2, -10),
        Chest = new(4, -10, 2),
        Head = new(8, 2, 4),
        RightHand = new Hand(0.6f, -2.6f, 2.3f) { Elbow = 8 }.Holds(0.1f, 1, 0.05f, -0.85f, 0.05f, 0.5f),
        LeftHand = new Hand(-0.5f, -2.3f, 3.3f) { Curl = 34, Twist = -20 }
    };

    /// <summary>
    /// InRoom measures the place against the room, so a leaning chest does not carry the harp
    /// along.
    /// </summary>
    static Hand OnLap => Minstrel.RightHand.InRoom with { Up = -3.0f, Ahead = 2.6f };

    /// <summary>
    /// Only the left hand plays; the right keeps Minstrel's hold in each key, its pillar direction
    /// fixed in the room.
    /// </summary>
    static Take Strum()
    {
        var gather = Minstrel with
        {
            Hips = new(6, -16),
            Chest = new(12, -18, 3),
            Head = new(16, 6, 6),
            LeftHand = new Hand(-1.7f, -1.9f, 3.0f) { Curl = 40, Twist = -20 }
        };
        var sweep = Minstrel with
        {
            Hips = new(4, 2),
            Chest = new(2, 14, -3),
            Head = new(-4, 4, 0),
            LeftFoot = new(1.1f, 3.2f, 6),
            LeftHand = new Hand(1.4f, -0.6f, 4.3f) { Curl = 8, Bend = -20, Elbow = 10 }
        };
        // Carries the sweep on outwards, from 1.4 to 2.6, with the feet left where sweep put them.
        var ring =
            sweep with { Chest = new(-4, 22, -5), Head = new(-8, 10, 0), LeftHand = new Hand(2.6f, 0.8f, 3.4f) { Curl = 4, Bend = -26, Elbow = 10 } };
        return new Take("harp_play", 1.0f) { Right = Prop.Harp, Overlap = 1.1f }.Key(0, Minstrel).Key(0.26f, gather.Balanced(0.35f, -0.9f))
            .Key(0.44f, sweep.Balanced(0.66f, -0.8f)).Key(0.58f, ring.Balanced(0.68f, -0.7f)).Key(0.70f, ring.Balanced(0.64f, -0.72f))
            .Key(0.96f, Minstrel).Key(1, Minstrel);
    }

    /// <summary>Three sweeps over the strings.</summary>
    static Take Chord()
    {
        // The first two pieces stop at the sweep (0.44), leaving 0.22 seconds to gather again;
        // only the last rings out, ending at 1 - 0.26 + 1.06 = 1.8.
        var strum = Strum();
        return new Take("harp_combo", 1.8f) { Right = Prop.Harp, Overlap = 1.1f }.Part(strum, 0, 0.44f, at: 0)
            .Part(strum, 0.26f, 0.44f, at: 0.66f).Part(strum, 0.26f, 1, at: 1.06f);
    }
}
