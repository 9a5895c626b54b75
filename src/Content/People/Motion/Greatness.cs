/*
 * Builds the held spell, the great spell, the overhead blows and the long dagger combination,
 * again as stances keyed into a Take. Hold and Invoke work from Called and Mage, so they follow
 * changes to the other staff moves. Split holds the body and timing of an overhead blow once, and
 * Splits calls it with the guard, hands and props of each weapon. Frenzy makes no stances of its
 * own but joins pieces of Slashes and Fang by time.
 */
namespace Humans;

/// <summary>What only the greatest skills ask for: force that is held up, and blows and spells with the whole body behind them.</summary>
public static partial class Moves
{
    /// <summary>What was called pulls at the staff, and the body leans against it.</summary>
    static Take Hold()
    {
        // The same numbers as the end of Call; if they differ, the body jumps when the hold
        // follows the call.
        var up = Called.Balanced(0.35f, -0.45f);
        // No key stands at 1.2: the move loops, so the stretch after 0.8 leads back to the stance
        // at 0. The two middle keys lean to opposite sides, the chest turned by 2 and then by -2.
        return new Take("cast_hold", 1.2f, loops: true) { Right = Prop.Staff }.Key(0, up)
            .Key(0.4f, up.Moved(0.1f, 0.08f, 0) with
            {
                Chest = Called.Chest.Plus(-2, 2),
                RightHand = Called.RightHand with { Up = 3.35f },
                LeftHand = Called.LeftHand with { Up = 0.6f }
            }).Key(0.8f, up.Moved(-0.1f, -0.05f, 0) with { Chest = Called.Chest.Plus(1, -2) });
    }

    /// <summary>Drawn out of the ground, lifted on the toes above the head, and driven down with the staff.</summary>
    static Take Invoke()
    {
        var gather = Mage with
        {
            Hips = new(18, -40),
            Chest = new(32, -52, -4),
            Head = new(14, -14),
            RightHand = new Hand(1.3f, -3.0f, 0.8f).Holds(0.3f, 0.9f, 0.35f, 0, -0.3f, 0.9f),
            LeftHand = new Hand(-1.2f, -3.2f, 2.9f) { Curl = 34, Twist = -60, Bend = 20 }
        };
        // The feet come close together, 1.2 ahead and 1.2 behind, with heels raised by 18 and 22,
        // so the body stands on its toes.
        var lifted = Called with
        {
            Hips = new(-5, -14),
            Chest = new(-14, -16, 0),
            Head = new(-14, 0),
            LeftFoot = new(1.1f, 1.2f, 6, 18),
            RightFoot = new(1.3f, -1.2f, 30, 22),
            RightHand = new Hand(0.9f, 3.6f, 1.2f) { Elbow = 10 }.Holds(-0.1f, 0.95f, -0.25f, 0.05f, 0.25f, 0.95f),
            LeftHand = new Hand(0.9f, 3.0f, 1.8f) { Curl = 4, Bend = -40, Elbow = 10 }
        };
        var driven = Mage with
        {
            Hips = new(22, -4),
            Chest = new(32, 0, 0),
            Head = new(2, 0),
            LeftFoot = new(1.2f, 3.8f, 6),
            RightFoot = new(1.5f, -2.2f, 42, 26),
            RightHand = new Hand(0.4f, -1.4f, 4.3f).Holds(0, 0.96f, 0.2f, 0, -0.2f, 0.96f),
            LeftHand = new Hand(1.4f, -1.4f, 3.9f) { Curl = 6, Bend = -44 }
        };
        // The lift is keyed at 0.68 and 0.90 with a little more height the second time, so it
        // still rises while it waits. The drive down then takes only 0.15.
        return new Take("cast_great", 1.7f) { Right = Prop.Staff }.Key(0, Mage).Key(0.36f, gather.Balanced(0.3f, -2.1f))
            .Key(0.68f, lifted.Balanced(0.5f, 0.1f)).Key(0.90f, lifted.Balanced(0.5f, 0.16f)).Key(1.05f, driven.Balanced(0.68f, -2.1f))
            .Key(1.28f, driven.Balanced(0.64f, -2.0f)).Key(1.64f, Mage).Key(1.7f, Mage);
    }

    /// <summary>Up on the toes with the weapon behind the head, and down into the ground.</summary>
    /// <param name="high">Both hands above the head.</param>
    /// <param name="low">And where the blow ends.</param>
    static Take Split(string name, Stance guard, (Hand Left, Hand Right) high, (Hand Left, Hand Right) low, Prop right, Prop left)
    {
        // Names no hands or feet, so they stay as in the guard while the body dips before the
        // lift.
        var coil = guard with { Hips = new(14, -24), Chest = new(26, -34, -2), Head = new(0, -4) };
        var raised = guard with
        {
            Hips = new(-8, -16),
            Chest = new(-18, -16, 0),
            Head = new(-4, -2),
            LeftFoot = new(1.1f, 2.4f, 6, 16),
            RightFoot = new(1.4f, -1.8f, 40, 18),
            LeftHand = high.Left,
            RightHand = high.Right
        };
        var sunk = guard with
        {
            Hips = new(28, -4),
            Chest = new(46, 0, 0),
            Head = new(14, 0),
            LeftFoot = new(1.3f, 4.4f, 8),
            RightFoot = new(1.5f, -2.2f, 42, 30),
            LeftHand = low.Left,
            RightHand = low.Right
        };
        // The weapon hangs above the head from 0.58 to 0.74, falls within 0.16 and stays down
        // until 1.14. The times are shared by all the weapons.
        return new Take(name, 1.6f) { Right = right, Left = left }.Key(0, guard).Key(0.30f, coil.Balanced(0.4f, -1.7f))
            .Key(0.58f, raised.Balanced(0.4f, 0.05f)).Key(0.74f, raised.Balanced(0.42f, 0.1f)).Key(0.90f, sunk.Balanced(0.72f, -2.4f))
            .Key(1.14f, sunk.Balanced(0.7f, -2.3f)).Key(1.54f, guard).Key(1.6f, guard);
    }

    /// <summary>
    /// The first number counts outwards from the hand's own side, so one value serves either hand,
    /// as with the two axes.
    /// </summary>
    static Hand Overhead => new Hand(0.5f, 3.6f, 0.2f) { Elbow = 14 }.Holds(0.05f, 0.75f, -0.65f, 0, 0.65f, 0.75f);
    static Hand IntoTheGround => new Hand(0.4f, -2.7f, 4.0f).Holds(0, -0.3f, 1, 0, -1, -0.3f);

    /// <summary>
    /// A left hand given the same value twice does not take part in the blow: the shield stays at
    /// the flank, and the grip on the greatsword stays at -1.5, as in Hefted.
    /// </summary>
    static Take[] Splits() =>
    [
        Split("sword_great", Guard, (ShieldClose, Overhead), (ShieldClose, IntoTheGround), Prop.Sword, Prop.Shield),
        Split("axe_great", Axes, (Overhead, Overhead), (IntoTheGround, IntoTheGround), Prop.Axe, Prop.Axe),
        Split("twohand_great", Hefted, (Hand.On(-1.5f), new Hand(-0.8f, 2.5f, 2.0f) { Elbow = 20 }.Holds(0.2f, 0.75f, -0.6f, 0, 0.6f, 0.75f)),
            (Hand.On(-1.5f), new Hand(-1.2f, -1.9f, 3.9f).Holds(0, -0.1f, 1, 0, -1, -0.1f)), Prop.Greatsword, Prop.None),
    ];

    /// <summary>Cut after cut, and both points at the end.</summary>
    static Take Frenzy()
    {
        // One Slashes serves both pieces. They fill 0 to 0.60 and 0.73 to 1.02; Fang then runs
        // from 1.19 to 1.85, the full length.
        var cuts = Slashes();
        return new Take("dagger_combo", 1.85f) { Right = Prop.Dagger, Left = Prop.Dagger }
            .Part(cuts, 0, 0.60f, at: 0).Part(cuts, 0.31f, 0.60f, at: 0.73f).Part(Fang(), 0.24f, 0.9f, at: 1.19f);
    }
}
