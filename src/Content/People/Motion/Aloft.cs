/*
 * Composes four takes for flying and for the spirit form. Aloft is the way in: it puts who into
 * the names, while the movements are the same for everyone. Each builder describes a few stances,
 * mostly as variations of one another, and strings them together as keys at rising times. Looming
 * and Outbreak both start from Spirit, which makes a new Stance at each use; Fly and Glide set up
 * their own and hang the feet in the air with Trailing.
 */
namespace Humans;

/// <summary>Nobody walks with wings: how people fly, and how the spirit form stands, glides and breaks out.</summary>
public static partial class Moves
{
    /// <summary>A foot in the air, toes back: how far out, how far behind the hips and how high its ankle is.</summary>
    static Foot Trailing(float out1, float behind, float high, float toes = 105) => new(out1, -behind - 2.9f, 4, toes, high - 1.25f);

    static Hand Spread(float out1, float up, float ahead, float curl = 30) => new(out1, up, ahead) { Curl = curl, Elbow = 16, Twist = 6 };

    static Take[] Aloft(string who) =>
        [Fly(who + "_avatar_fly"), Looming($"zuzazo1_{who}_stand"), Glide($"zuzazo1_{who}_run"), Outbreak($"zuzazo1_{who}_shot")];

    /// <summary>Breast first, arms swept back, legs together and a little late; each beat of the wings lifts the chest.</summary>
    static Take Fly(string name)
    {
        // Trailing turns 4.7 behind and 5.3 high into -7.6 and 4.05 for the left foot.
        var sink = new Stance
        {
            Weight = new(0, 0.5f, 1.6f), Hips = new(58, 0), Chest = new(46, 0), Head = new(6, 0), LeftFoot = Trailing(0.75f, 4.7f, 5.3f),
            RightFoot = Trailing(0.8f, 4.3f, 4.5f),
            LeftHand = Spread(2.6f, -3.6f, -1.4f), RightHand = new Hand(2.1f, -4.3f, -1.0f).Armed,
        };
        // The chest comes up from 46 to 36 as the weight rises from 0.5 to 1.25. The left foot
        // sinks while the right one rises, so the legs do not move as one block.
        var lift = sink with
        {
            Weight = new(0.05f, 1.25f, 1.6f),
            Hips = new(52, 3),
            Chest = new(36, -3, 1),
            Head = new(1, 2),
            LeftFoot = Trailing(0.75f, 4.6f, 4.9f, 112),
            RightFoot = Trailing(0.8f, 4.8f, 5.5f),
            LeftHand = Spread(3.1f, -3.0f, -1.0f, 14),
            RightHand = new Hand(2.5f, -4.0f, -0.6f).Armed,
        };
        // The second key of each stance is shifted slightly, which keeps the body drifting where
        // it would otherwise hang still. No key stands at 1.2; the take was made with true and
        // goes from the last sink back to the first.
        return new Take(name, 1.2f, true) { Right = Prop.Sword, Swing = 0.7f }.Key(0, sink).Key(0.42f, lift).Key(0.62f, lift.Moved(0, 0.1f, 0))
            .Key(0.95f, sink.Moved(0, 0.12f, 0));
    }

    /// <summary>Wide on its feet, head low, claws out; the whole trunk heaves with every breath.</summary>
    static Stance Spirit => new()
    {
        Hips = new(10, -8), Chest = new(20, -10, 0), Head = new(4, 6), LeftFoot = new(1.75f, 1.3f, 22), RightFoot = new(1.85f, -1.2f, 40),
        LeftHand = new Hand(2.5f, -3.4f, 1.5f) { Curl = 42, Elbow = 26, Twist = -8 },
        RightHand = new Hand(2.4f, -3.5f, 0.9f) { Elbow = 26 }.Holds(0.55f, 0.75f, 0.35f, 0.2f, -0.5f, 0.8f) with { Curl = 42 },   // beside him
    };

    static Take Looming(string name)
    {
        // Neither this nor the two stances below sets a foot, so all three stand on the feet given
        // in Spirit.
        var low = Spirit.Balanced(0.5f, -1.15f);
        // The hands are copied from Spirit with only Out and Up replaced, so they keep its curl
        // and elbows, and the right one its hold.
        var high = Spirit.Balanced(0.44f, -0.8f) with
        {
            Chest = new(9, -12, -2),
            Head = new(0, 10, 2),
            LeftHand = Spirit.LeftHand with { Out = 2.9f, Up = -2.9f },
            RightHand = Spirit.RightHand with { Out = 2.8f, Up = -3.0f }
        };
        var turned = Spirit.Balanced(0.56f, -1.05f) with { Chest = new(18, 4, 2), Head = new(5, -16, -3) };
        // high comes twice, at 0.7 and 2.2, so the take holds two breaths; the second has another
        // head so that they do not look alike.
        return new Take(name, 3, true) { Swing = 0.8f }.Key(0, low).Key(0.7f, high).Key(1.45f, turned).Key(2.2f, high with { Head = new(1, -8, 0) });
    }

    /// <summary>Low over the ground, one knee drawn up, arms trailing like a cloak.</summary>
    static Take Glide(string name)
    {
        var a = new Stance
        {
            Weight = new(0, -0.9f, 1.2f), Hips = new(40, -10), Chest = new(48, -6), Head = new(4, 4), LeftFoot = new(0.95f, 0.6f, 6, 62, 1.7f),
            RightFoot = Trailing(0.95f, 4.8f, 3.3f),
            LeftHand = Spread(3.4f, -2.4f, -1.9f, 48), RightHand = Spread(3.2f, -2.8f, -1.6f, 48) with { Lower = 50 },
        };
        // Head is not set and stays as in a. The left knee is the one drawn up in both stances:
        // the legs never change places, and only height, lean and arms sway.
        var b = a with
        {
            Weight = new(0.12f, -0.55f, 1.2f),
            Hips = new(38, -7, 2),
            Chest = new(43, -10, -2),
            RightFoot = Trailing(0.95f, 4.9f, 3.8f),
            LeftFoot = new(0.95f, 0.3f, 6, 68, 2.0f),
            LeftHand = Spread(3.7f, -1.8f, -1.6f, 48),
            RightHand = Spread(3.6f, -2.2f, -1.3f, 48) with { Lower = 50 }
        };
        return new Take(name, 0.7f, true) { Swing = 0.5f }.Key(0, a).Key(0.35f, b);
    }

    /// <summary>Draws everything in, bursts open, and strikes with both claws.</summary>
    static Take Outbreak(string name)
    {
        // The same stance as the first key of Looming, so the outbreak begins and ends where
        // standing begins.
        var ready = Spirit.Balanced(0.5f, -1.15f);
        // An Out of -1.3, against about 2.5 in Spirit, takes both hands across the middle of the
        // body.
        var drawn = Spirit with
        {
            Hips = new(26, -4),
            Chest = new(46, -4),
            Head = new(26, 0),
            LeftHand = new Hand(-1.3f, -1.9f, 2.8f).Fist with { Elbow = 10 },
            RightHand = new Hand(-1.3f, -2.4f, 3.1f).Fist with { Elbow = 10 }
        };
        // The chest goes from 46 to -20 between the keys at 0.20 and 0.36, and this swing makes
        // the burst. These hands are new ones and do not carry over the hold from Spirit.
        var open = Spirit with
        {
            Hips = new(-8, -10),
            Chest = new(-20, -12, 0),
            Head = new(-20, 4),
            LeftHand = new Hand(4.4f, 1.8f, 0.2f) { Curl = 8, Elbow = 10 },
            RightHand = new Hand(4.4f, 1.6f, 0.1f) { Curl = 8, Elbow = 10 }
        };
        var strike = Spirit with
        {
            Hips = new(16, 4),
            Chest = new(27, 10, 2),
            Head = new(2, 0),
            LeftFoot = new(1.3f, 4.0f, 6),
            RightFoot = new(1.7f, -1.6f, 40, 24),
            LeftHand = new Hand(0.5f, -0.9f, 4.8f) { Curl = 22, Bend = -50 },
            RightHand = new Hand(0.4f, -0.3f, 4.9f) { Curl = 22, Bend = -50 }
        };
        // Pairs of nearly equal keys hold a pose for a moment: open from 0.36 to 0.43, strike from
        // 0.56 to 0.66. The last two are the same, so the body is at rest when the take ends at
        // 0.9.
        return new Take(name, 0.9f) { Overlap = 0.7f }.Key(0, ready).Key(0.20f, drawn.Balanced(0.5f, -2.4f)).Key(0.36f, open.Balanced(0.42f, -0.35f))
            .Key(0.43f, open.Balanced(0.42f, -0.3f)).Key(0.56f, strike.Balanced(0.72f, -1.7f)).Key(0.66f, strike.Balanced(0.72f, -1.75f))
            .Key(0.88f, ready).Key(0.9f, ready);
    }
}
