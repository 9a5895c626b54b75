/*
 * Builds the takes of the great skills with staff, sword, spear and bow. Each method varies a
 * shared stance (Mage, Guard, Pike or Archer), shifts the weight with Balanced and sets the
 * results as keys in rising time. The bow takes share Nocking, Drawn and Let, and they join up:
 * Draw ends in the stance that Aim circles round and from which Loose starts. The other takes here
 * begin and end in their shared stance, so that they can follow one another.
 */
namespace Humans;

/// <summary>The greatest skills of the east, and long shots with the bow.</summary>
public static partial class Moves
{
    /// <summary>Strength is gathered low, and the whole body opens upwards: what was called comes.</summary>
    static Take Summon()
    {
        var gather = Mage with
        {
            Hips = new(18, -24),
            Chest = new(34, -34, -3),
            Head = new(14, -8),
            RightHand = new Hand(1.0f, -3.2f, 1.4f).Holds(0.3f, 0.85f, 0.4f, 0, -0.4f, 0.9f),
            LeftHand = new Hand(-0.6f, -3.3f, 2.6f) { Curl = 30, Twist = -50, Bend = 16 }
        };
        // Gather bends the chest 34 forward and this one 15 back; the opening comes from that
        // swing of 49 degrees between the keys at 0.25 and 0.5.
        var open = Mage with
        {
            Hips = new(-7, -10),
            Chest = new(-15, -12, 0),
            Head = new(-14, 0),
            LeftFoot = new(1.5f, 1.6f, 14),
            RightFoot = new(1.7f, -1.4f, 38),
            RightHand = new Hand(2.3f, 3.3f, 0.9f) { Elbow = 14 }.Holds(0.35f, 0.92f, -0.1f, 0.1f, 0.1f, 0.95f),
            LeftHand = new Hand(2.5f, 3.1f, 0.9f) { Elbow = 14, Curl = 2, Bend = -38, Twist = 0 }
        };
        var up = open.Balanced(0.5f, -0.2f);
        // The open stance is keyed at 0.5 and 1.4 with a slightly raised one between, so the long
        // hold still lives. Mage stands at 1.9 and again at 2 to let the body come to rest before
        // the end.
        return new Take("cast_summon", 2) { Right = Prop.Staff }.Key(0, Mage).Key(0.25f, gather.Balanced(0.45f, -2.3f)).Key(0.5f, up)
            .Key(0.95f, up.Moved(0, 0.1f, 0) with { Chest = new(-18, -12, 0) }).Key(1.4f, up).Key(1.9f, Mage).Key(2, Mage);
    }

    /// <summary>The blade points at the sky while the swords gather there; then it shows them the way.</summary>
    static Take Command()
    {
        // The three numbers of a direction read out, up and ahead, as Channels.Of takes them: here
        // the blade has 1 for up, in the next stance 1 for ahead.
        var raised = Guard with
        {
            Hips = new(-2, -24),
            Chest = new(-7, -34, -4),
            Head = new(-14, -4),
            LeftFoot = new(1.0f, 1.6f, 8),
            RightFoot = new(1.4f, -1.5f, 44),
            RightHand = new Hand(0.9f, 4.3f, 0.8f) { Elbow = 8 }.Holds(-0.05f, 1, 0.05f, 0, 0, 1),
            LeftHand = ShieldClose
        };
        var show = Guard with
        {
            Hips = new(12, 0),
            Chest = new(18, 14, 3),
            Head = new(2, 0),
            LeftFoot = new(1.0f, 4.6f, 4),
            RightFoot = new(1.4f, -2.2f, 42, 22),
            RightHand = new Hand(-0.3f, -0.4f, 4.8f).Holds(-0.05f, 0.12f, 1, 0, -1, 0.1f),
            LeftHand = ShieldClose with { Ahead = 1.4f }
        };
        var up = raised.Balanced(0.4f, -0.3f);
        // Raised from 0.4 to 1.2, the sword then comes down within 0.18. The left foot goes from
        // 1.6 to 4.6 ahead in the same time, so moving either key changes the speed of the lunge
        // too.
        return new Take("sword_command", 2.3f) { Right = Prop.Sword, Left = Prop.Shield }.Key(0, Guard).Key(0.4f, up)
            .Key(0.85f, up.Moved(0, 0.08f, 0) with { Chest = new(-9, -36, -4) }).Key(1.2f, up).Key(1.38f, show.Balanced(0.72f, -1.7f))
            .Key(1.75f, show.Balanced(0.74f, -1.8f)).Key(2.2f, Guard).Key(2.3f, Guard);
    }

    /// <summary>High over the head with both hands, and down into the ground.</summary>
    static Take Plant()
    {
        var raised = Pike with
        {
            Hips = new(-6, -16),
            Chest = new(-14, -20, 0),
            Head = new(-8, 0),
            LeftFoot = new(1.3f, 1.8f, 8),
            RightFoot = new(1.5f, -1.6f, 40),
            RightHand = new Hand(0.2f, 3.4f, 2.2f) { Elbow = 20 }.Holds(-0.1f, -0.75f, 0.7f, 0, -0.7f, -0.75f),
            LeftHand = Hand.On(-2.6f)
        };
        var planted = Pike with
        {
            Hips = new(22, -6),
            Chest = new(30, -4, 0),
            Head = new(6, 0),
            LeftFoot = new(1.3f, 3.6f, 8),
            RightFoot = new(1.6f, -2.4f, 44, 24),
            RightHand = new Hand(0.5f, 0.2f, 4.5f) { Elbow = 24 }.InRoom.Holds(-0.05f, -0.96f, 0.28f, 0, -0.28f, -0.96f),
            LeftHand = Hand.On(-2.0f)
        };
        // The thrust into the ground takes 0.22, then the stance is held until 1.15 with a second
        // number of -2.7 instead of -2.6, so that it sinks a little further and does not freeze.
        return new Take("spear_great", 1.9f) { Right = Prop.Spear }.Key(0, Pike).Key(0.4f, raised.Balanced(0.4f, -0.2f))
            .Key(0.62f, planted.Balanced(0.62f, -2.6f)).Key(1.15f, planted.Balanced(0.62f, -2.7f)).Key(1.75f, Pike).Key(1.9f, Pike);
    }

    /// <summary>
    /// Draw and SkyShot both key this at 0.17, just after their Nocked time of 0.14; a change of
    /// one time wants the other looked at.
    /// </summary>
    static Stance Nocking => Archer with
    {
        Chest = new(3, -66, 0),
        Head = new(4, -10),
        LeftHand = new Hand(3.9f, -1.3f, 2.6f).Holds(-0.1f, 1, 0.15f, 0, -0.1f, 1),
        RightHand = new Hand(-2.9f, -1.1f, 3.3f) { Elbow = 20 }.Holds(0.2f, 1, 0.1f, 0, -0.1f, 1)
    };

    /// <summary>
    /// The chest is turned 82 degrees, nearly side-on, and a hand's place goes with the chest
    /// unless it is Upright. So the bow hand's 5.0 out to the side is what reaches towards the
    /// target. Draw, Aim, Loose and SkyShot all build on this stance.
    /// </summary>
    static Stance Drawn => Archer with
    {
        Hips = new(0, -62),
        Chest = new(-2, -82, 2),
        Head = new(2, -6, -3),
        LeftHand = new Hand(5.0f, 0.35f, 0.7f).Holds(0.04f, 1, 0, 0, 0, 1),
        RightHand = new Hand(-0.6f, 1.0f, 1.5f) { Elbow = 62 }.Holds(0.25f, 1, 0, 0.05f, 0, 1)
    };

    /// <summary>
    /// Only the chest and the right hand change, so the bow arm stays where the given stance has
    /// it, level or raised. Both callers pass the stance before it is balanced and call Balanced on
    /// the result, because the trunk has moved.
    /// </summary>
    static Stance Let(Stance drawn) => drawn with
    {
        Chest = drawn.Chest.Plus(-1, -4),
        RightHand = new Hand(1.5f, 1.2f, 0.8f) { Elbow = 58, Curl = 12, Twist = 0 }
    };

    /// <summary>The string comes back slowly and stays there: the shot is long in the making.</summary>
    static Take Draw() => new Take("bow_draw", 0.7f) { Left = Prop.Bow, Nocked = 0.14f, Overlap = 0.5f }.Key(0, Archer)
        .Key(0.17f, Nocking.Balanced(0.5f, -0.45f)).Key(0.55f, Drawn.Balanced(0.42f, -0.4f)).Key(0.7f, Drawn.Balanced(0.42f, -0.42f));

    static Take Aim()
    {
        // The same numbers, 0.42 and -0.42, close Draw and open Loose. Change them in all three
        // places, or the body jumps where one take hands over to the next.
        var aims = Drawn.Balanced(0.42f, -0.42f);
        // First and last key are the same stance, so the loop closes without a jump; the middle
        // key only lets the chest sway by 1.6 and 1.2 degrees.
        return new Take("bow_aim", 1.2f, loops: true) { Left = Prop.Bow, Nocked = 0, Overlap = 0.5f }.Key(0, aims)
            .Key(0.6f, aims with { Chest = aims.Chest.Plus(-1.6f, -1.2f) }).Key(1.2f, aims);
    }

    static Take Loose()
    {
        var loosed = Let(Drawn).Balanced(0.46f, -0.42f);
        // The string hand flies off within 0.07 and stays until 0.25 before the bow comes down.
        // Nocked is not set here, unlike in Draw and Aim.
        return new Take("bow_loose", 0.65f) { Left = Prop.Bow, Overlap = 0.5f }.Key(0, Drawn.Balanced(0.42f, -0.42f)).Key(0.07f, loosed)
            .Key(0.25f, loosed).Key(0.6f, Archer).Key(0.65f, Archer);
    }

    /// <summary>The same shot at the sky; he looks after the arrow.</summary>
    static Take SkyShot()
    {
        // Against Drawn the chest tilts from 2 to -34 and the hips to -10, while the right hand
        // keeps its place on the chest. The trunk does most of the aiming, and the head tilts the
        // other way.
        var high = Drawn with
        {
            Hips = new(0, -62, -10),
            Chest = new(-2, -82, -34),
            Head = new(-16, -6, 12),
            LeftHand = new Hand(4.8f, 1.0f, 0.7f).Holds(-0.68f, 0.74f, 0, 0, 0, 1),
            RightHand = new Hand(-0.6f, 1.0f, 1.5f) { Elbow = 62 }.Holds(-0.5f, 0.85f, 0, 0.05f, 0, 1)
        };
        var drawn = high.Balanced(0.34f, -0.7f);
        var loosed = Let(high).Balanced(0.36f, -0.6f);
        // Loosed at 0.62 lies between the last drawn key at 0.61 and the loosed one at 0.69; move
        // these three together, or arrow and hand part company.
        return new Take("bow_great", 2.1f) { Left = Prop.Bow, Nocked = 0.14f, Loosed = 0.62f, Overlap = 0.5f }.Key(0, Archer)
            .Key(0.17f, Nocking.Balanced(0.5f, -0.45f)).Key(0.5f, drawn).Key(0.61f, drawn).Key(0.69f, loosed).Key(1.4f, loosed)
            .Key(1.95f, Archer).Key(2.1f, Archer);
    }

    /// <summary>Five thrusts in a row, high and low; the arm hardly comes back between them.</summary>
    static Take Flurry()
    {
        // The loop drops what Key returns, so it relies on Key adding to this same take.
        var take = new Take("spear_combo", 1.9f) { Right = Prop.Spear }.Key(0, Pike);
        for (int i = 0; i < 5; i++)
        {
            // Thrusts land at 0.4, 0.6, 0.8, 1.0 and 1.2. Side changes between 1 and -1, which
            // points the spear up or down by 0.07; the last one goes level.
            float at = 0.4f + 0.2f * i, side = i % 2 == 0 ? 1 : -1, high = i == 4 ? 0 : side * 0.07f;
            var back = Pike with
            {
                Hips = new(4, -40),
                Chest = new(6, -52, -4 * side),
                LeftFoot = new(1.0f, 4.4f, 4),
                RightFoot = new(1.4f, -2.2f, 42, 18),
                RightHand = new Hand(2.1f, -2.5f, 1.6f) { Elbow = 18 }.Holds(0, 0.04f + high, 1, -0.1f, -1, 0.1f),
                LeftHand = Hand.On(3.7f)
            };
            // The feet are taken over from the drawn-back stance, so they stay planted through the
            // whole row. The hand is at -2.3 for high thrusts and at -3.1 for low ones.
            var hit = back with
            {
                Hips = new(14, -14),
                Chest = new(20, 6, -2 * side),
                RightHand = new Hand(-0.6f, -2.7f + 0.4f * side, 3.1f).InRoom.Holds(-0.2f, high, 1, 0, -1, 0),
                LeftHand = Hand.On(1.5f)
            };
            // The first drawing back is keyed at 0.26, the others 0.1 before their thrust, at 0.5,
            // 0.7 and so on, halfway between two hits. The keys thus stay in rising order; a
            // seventh thrust, at 1.6, would land after the recovery at 1.45.
            take.Key(at - (i == 0 ? 0.14f : 0.1f), back.Balanced(i == 0 ? 0.2f : 0.6f, -1.9f)).Key(at, hit.Balanced(0.72f, -2.3f));
        }
        return take.Key(1.45f, (Pike with { Chest = new(14, -6, 0) }).Balanced(0.6f, -1.6f)).Key(1.8f, Pike).Key(1.9f, Pike);
    }
}
