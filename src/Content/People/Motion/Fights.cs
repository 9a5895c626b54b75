/*
 * Builds the moves for sword, spear, greatsword, bow and staff, and the block, each as a Take that
 * holds stances at fixed times. A move starts from a resting stance such as Guard, Pike or Mage,
 * copies it by "with" so that only the named parts change, usually passes the copy through
 * Balanced, and keys the results in rising time. The resting stances are properties that build a
 * value when read, so the moves share no state that changes. Combo and Volley cut pieces out of
 * finished moves by time, so the key times of Cut, Backhand, Lunge and Shot are their cutting
 * points too.
 */
namespace Humans;

/// <summary>Strikes: a slow wind-up, one fast moment, and a weight that has to be caught again.</summary>
public static partial class Moves
{
    /// <summary>While the right arm strikes, the left one covers the flank: a shield on it stands upright.</summary>
    static Hand ShieldClose => new Hand(0.5f, -2.1f, 2.5f) { Elbow = 10 }.Holds(0.05f, 1, 0.1f, -0.5f, 0, 0.8f);

    /// <summary>From the right shoulder down to the left hip, the whole weight going onto the front foot.</summary>
    static Take Cut()
    {
        // The second number of Hips and Chest is the turn. From here to the hit the hips go from
        // -44 to 2 and the chest from -66 to 10, so the shoulders cover 76 against 46 for the
        // hips.
        var wind = Guard with
        {
            Hips = new(-2, -44),
            Chest = new(-5, -66, -7),
            Head = new(2, -14),
            RightHand = new Hand(1.5f, 2.5f, 0.2f) { Elbow = 18 }.Holds(-0.15f, 0.45f, -0.9f, 0.1f, 0.9f, 0.45f),
            LeftHand = new Hand(0.2f, -1.0f, 3.7f) { Curl = 24 }
        };
        // A foot is given as outwards, ahead, turn of the toes and pitch of the sole. The right
        // one stands 1.4 out and 2.2 behind with its toes turned by 40, and the 20 lifts its heel.
        var hit = Guard with
        {
            Hips = new(10, 2),
            Chest = new(18, 10, 4),
            Head = new(6, 0),
            LeftFoot = new(1.05f, 4.2f, 4),
            RightFoot = new(1.4f, -2.2f, 40, 20),
            RightHand = new Hand(-0.3f, -0.4f, 4.7f).Holds(0.1f, 0.5f, 0.9f, -0.5f, -0.75f, 0.4f),
            LeftHand = ShieldClose
        };
        // Copied from hit, not from Guard, so the front foot stays planted at 4.2 while hips and
        // shoulders run on.
        var through = hit with
        {
            Hips = new(14, 14),
            Chest = new(28, 40, 6),
            Head = new(9, 5),
            RightFoot = new(1.4f, -2.2f, 36, 34),
            RightHand = new Hand(-2.3f, -3.3f, 2.9f).Holds(-0.35f, -0.55f, 0.75f, -0.9f, 0, -0.3f),
            LeftHand = ShieldClose with { Ahead = 1.3f }
        };
        // The "with" after Balanced changes only the chest of the balanced copy; the balancing
        // itself worked on the chest of through. Combo leaves this move at 0.49, the first through
        // key, so the two times have to move together.
        return new Take("attack01", 0.9f) { Right = Prop.Sword, Left = Prop.Shield }.Key(0, Guard).Key(0.25f, wind.Balanced(0.18f, -0.7f))
            .Key(0.40f, hit.Balanced(0.72f, -1.35f)).Key(0.49f, through.Balanced(0.80f, -1.6f)).Key(0.60f, through.Balanced(0.76f, -1.5f) with
            {
                Chest = new(26, 37, 5)
            }).Key(0.85f, Guard).Key(0.9f, Guard);
    }

    /// <summary>A flat backhand from the left; the weight goes in low and comes back over the right leg.</summary>
    static Take Backhand()
    {
        // Wound the other way round from Cut: the chest goes from 46 through -8 to -66, and the
        // sword hand from -2.9, across the body, to 3.3 outside it.
        var wind = Guard with
        {
            Hips = new(5, 2),
            Chest = new(10, 46, 4),
            Head = new(5, 6),
            RightFoot = new(1.55f, -2.2f, 38, 14),
            RightHand = new Hand(-2.9f, -0.9f, 2.0f) { Elbow = 20 }.Holds(-0.45f, 0.55f, -0.75f, -0.7f, 0.1f, 0.5f),
            LeftHand = new Hand(1.2f, -3.3f, 0.2f) { Curl = 50 }
        };
        var hit = Guard with
        {
            Hips = new(10, -8),
            Chest = new(15, -8, 0),
            Head = new(5, 0),
            LeftFoot = new(1.5f, 4.4f, 2),
            RightFoot = new(1.6f, -2.2f, 44, 16),
            RightHand = new Hand(0.3f, -0.9f, 4.8f).Holds(-0.45f, 0.05f, 0.9f, 0.9f, 0, 0.4f),
            LeftHand = new Hand(1.4f, -3.2f, -0.4f) { Curl = 50 }
        };
        // The back heel sinks from 16 to 4 as the weight returns over the right leg; the left foot
        // keeps the place that hit gave it.
        var through = hit with
        {
            Hips = new(8, -34),
            Chest = new(8, -66, -6),
            Head = new(5, -10),
            RightFoot = new(1.6f, -2.2f, 50, 4),
            RightHand = new Hand(3.3f, -0.7f, 2.6f) { Elbow = 10 }.Holds(0.9f, 0.3f, 0.1f, 0.1f, 0.2f, -0.9f),
            LeftHand = new Hand(0.6f, -2.8f, 2.4f) { Curl = 46 }
        };
        // Combo enters at 0.23 and leaves at 0.49, the wind and first through keys, and so gets
        // the stroke without the ways from and to Guard.
        return new Take("attack02", 0.9f) { Right = Prop.Sword, Left = Prop.Shield }.Key(0, Guard).Key(0.23f, wind.Balanced(0.66f, -1.1f))
            .Key(0.39f, hit.Balanced(0.62f, -1.7f)).Key(0.49f, through.Balanced(0.44f, -1.8f)).Key(0.59f, through.Balanced(0.42f, -1.7f))
            .Key(0.86f, Guard).Key(0.9f, Guard);
    }

    /// <summary>A deep lunge: the point leads, the back leg drives.</summary>
    static Take Lunge()
    {
        var wind = Guard with
        {
            Hips = new(2, -52),
            Chest = new(2, -72, -4),
            Head = new(4, -12),
            RightHand = new Hand(2.2f, -2.5f, 1.3f) { Elbow = 10 }.Holds(-0.05f, 0.1f, 1, 0, -1, 0.1f),
            LeftHand = ShieldClose with { Up = -1.4f, Ahead = 3.4f }
        };
        // The front foot lands at 5.6, against 4.2 in Cut and 4.4 in Backhand, while the back one
        // stays 2.2 behind with its heel up.
        var hit = Guard with
        {
            Hips = new(18, -4),
            Chest = new(24, 26, -3),
            Head = new(2, 2),
            LeftFoot = new(0.9f, 5.6f, 4),
            RightFoot = new(1.3f, -2.2f, 44, 26),
            RightHand = new Hand(-0.6f, -1.9f, 4.75f).InRoom.Holds(0, 0.0f, 1, 0, -1, 0),
            LeftHand = ShieldClose
        };
        // The second hit key turns the chest from 26 to 30, so the body still presses on between
        // 0.41 and 0.53. Combo plays this from the wind key to the end: 0.63 long, from 1.16 to
        // 1.79 of its 1.8.
        return new Take("attack03", 0.9f) { Right = Prop.Sword, Left = Prop.Shield }.Key(0, Guard).Key(0.27f, wind.Balanced(0.12f, -1.1f))
            .Key(0.41f, hit.Balanced(0.70f, -2.7f)).Key(0.53f, hit.Balanced(0.74f, -2.85f) with
            {
                Chest = new(26, 30, -3)
            }).Key(0.87f, Guard).Key(0.9f, Guard);
    }

    /// <summary>Cut, backhand and lunge in one go.</summary>
    static Take Combo() => new Take("sword_combo", 1.8f) { Right = Prop.Sword, Left = Prop.Shield }
        .Part(Cut(), 0, 0.49f, at: 0).Part(Backhand(), 0.23f, 0.49f, at: 0.69f).Part(Lunge(), 0.27f, 0.9f, at: 1.16f);

    /// <summary>
    /// Both spear moves start and end here. The left hand gets no place of its own, only a number
    /// for its grip on the weapon.
    /// </summary>
    static Stance Pike => Guard with
    {
        Chest = new(7, -36, 0),
        Hips = new(4, -26),
        RightHand = new Hand(0.9f, -3.1f, 1.5f) { Elbow = 14 }.Holds(0, 0.14f, 1, -0.1f, -1, 0.2f),
        LeftHand = Hand.On(3.1f)
    };

    /// <summary>
    /// While the right hand goes from 1.5 to 2.9 ahead, the grip number of the left one falls from
    /// 4.0 to 1.5, so the shaft slides through the left hand. Change the two together, or the left
    /// arm has to reach elsewhere.
    /// </summary>
    static Take Thrust()
    {
        var wind = Pike with
        {
            Hips = new(0, -46),
            Chest = new(0, -64, -4),
            RightHand = new Hand(2.4f, -2.5f, 1.5f) { Elbow = 20 }.Holds(0, 0.06f, 1, -0.1f, -1, 0.1f),
            LeftHand = Hand.On(4.0f)
        };
        var hit = Pike with
        {
            Hips = new(14, -14),
            Chest = new(20, 6, -2),
            Head = new(4, 0),
            LeftFoot = new(1.0f, 5.0f, 4),
            RightFoot = new(1.4f, -2.2f, 42, 26),
            RightHand = new Hand(-0.6f, -2.7f, 2.9f).InRoom.Holds(-0.3f, 0.0f, 1, 0, -1, 0),
            LeftHand = Hand.On(1.5f)
        };
        return new Take("spear_thrust", 0.9f) { Right = Prop.Spear }.Key(0, Pike).Key(0.26f, wind.Balanced(0.15f, -1.0f))
            .Key(0.40f, hit.Balanced(0.7f, -2.2f)).Key(0.50f, hit.Balanced(0.74f, -2.3f)).Key(0.84f, Pike).Key(0.9f, Pike);
    }

    /// <summary>The spear is drawn back as far as it goes; then the whole body drives it out flat, and stays behind it for a moment.</summary>
    static Take Pierce()
    {
        // The front foot is drawn in to 1.6 with its heel raised, which leaves it 4.6 to travel to
        // the hit at 6.2, all between 0.27 and 0.39.
        var wind = Pike with
        {
            Hips = new(-4, -58),
            Chest = new(-6, -84, -6),
            Head = new(4, -16),
            LeftFoot = new(1.0f, 1.6f, 2, 16),
            RightFoot = new(1.7f, -2.4f, 52, 0),
            RightHand = new Hand(2.6f, -2.3f, 2.0f) { Elbow = 34 }.Holds(0, 0.03f, 1, -0.1f, -1, 0.05f),
            LeftHand = Hand.On(3.8f)
        };
        var hit = Pike with
        {
            Hips = new(20, -2),
            Chest = new(24, 10, -2),
            Head = new(-2, 2),
            LeftFoot = new(0.9f, 6.2f, 4),
            RightFoot = new(1.3f, -2.6f, 44, 34),
            RightHand = new Hand(0.3f, -2.1f, 3.7f).InRoom.Holds(-0.14f, 0.05f, 1, 0, -1, 0),
            LeftHand = Hand.On(1.1f)
        };
        // The hit lasts from 0.39 to 0.66, which is 0.27 against the 0.10 of Thrust; this is the
        // moment the body stays behind the spear.
        return new Take("spear_pierce", 1.1f) { Right = Prop.Spear }.Key(0, Pike).Key(0.27f, wind.Balanced(0.08f, -1.2f))
            .Key(0.39f, hit.Balanced(0.74f, -2.9f)).Key(0.66f, hit.Balanced(0.76f, -3.0f)).Key(1.02f, Pike).Key(1.1f, Pike);
    }

    /// <summary>
    /// The left hand grips at -1.5 here and in every stance of Heavy, so unlike on the spear it
    /// does not slide. Splits uses the same number for its greatsword.
    /// </summary>
    static Stance Hefted => Guard with
    {
        Chest = new(7, -10, 0),
        RightHand = new Hand(-1.0f, -2.7f, 2.9f).Holds(-0.1f, 0.85f, 0.5f, 0, -0.5f, 0.85f),
        LeftHand = Hand.On(-1.5f)
    };

    /// <summary>The whole body goes round with a heavy blade; it drags behind the hips and pulls the shoulders after it.</summary>
    static Take Heavy()
    {
        var wind = Hefted with
        {
            Hips = new(-2, -54),
            Chest = new(-4, -88, -6),
            Head = new(4, -22),
            RightHand = new Hand(-0.5f, -0.2f, 2.6f) { Elbow = 20 }.Holds(0.6f, 0.6f, -0.55f, 0.6f, 0.1f, 0.8f),
            LeftHand = Hand.On(-1.5f),
            LeftFoot = new(1.1f, 2.3f, 0, 10)
        };
        // This stance lets the hips lead: from wind to here they turn by 50 and the chest by 42,
        // then up to the hit by 18 and 56. Without it the blade would not lag behind.
        var drive = Hefted with
        {
            Hips = new(8, -4),
            Chest = new(8, -46, -2),
            Head = new(5, -6),
            LeftFoot = new(1.2f, 4.2f, 8),
            RightHand = new Hand(-0.8f, -0.9f, 3.3f).Holds(0.95f, 0.3f, -0.1f, -0.1f, -0.1f, 1)
        };
        var hit = drive with
        {
            Hips = new(13, 14),
            Chest = new(16, 10, 2),
            Head = new(7, 0),
            RightFoot = new(1.4f, -2.2f, 40, 26),
            RightHand = new Hand(-1.6f, -1.6f, 4.0f).Holds(0.1f, 0.02f, 1, -1, -0.1f, 0.1f)
        };
        // The left foot still comes from drive by way of hit, so it stands at 4.2 from 0.34 until
        // the way back begins.
        var through = hit with
        {
            Hips = new(15, 34),
            Chest = new(20, 66, 6),
            Head = new(8, 14),
            RightFoot = new(1.4f, -2.2f, 32, 40),
            RightHand = new Hand(-1.9f, -1.2f, 3.5f).Holds(-0.95f, 0.35f, 0, -0.1f, 0.1f, -0.95f)
        };
        // The last through key lets the chest run on from 66 to 70, so the swing dies out slowly
        // before the body returns to Hefted.
        return new Take("twohand_swing", 1.1f) { Right = Prop.Greatsword }.Key(0, Hefted).Key(0.25f, wind.Balanced(0.14f, -0.9f))
            .Key(0.34f, drive.Balanced(0.5f, -1.25f)).Key(0.43f, hit.Balanced(0.74f, -1.6f)).Key(0.53f, through.Balanced(0.84f, -1.75f))
            .Key(0.68f, through.Balanced(0.78f, -1.6f) with
            {
                Chest = new(18, 70, 6)
            }).Key(1.05f, Hefted).Key(1.1f, Hefted);
    }

    /// <summary>
    /// Built from nothing, so a change to Guard does not reach the archer. It is balanced here
    /// already, and Shot keys it as it is.
    /// </summary>
    static Stance Archer => new Stance
    {
        Hips = new(2, -36), Chest = new(4, -40, 0), Head = new(4, 0), LeftFoot = new(0.9f, 2.0f, 10), RightFoot = new(1.3f, -1.9f, 62),
        LeftHand = new Hand(2.7f, -3.0f, 2.4f).Holds(-0.45f, 0.75f, 0.5f, 0, -0.5f, 0.85f), RightHand = new Hand(-0.6f, -3.2f, 2.6f).Fist,
    }.Balanced(0.5f, -0.5f);

    /// <summary>
    /// Volley picks single stances out of this move at 0.17, 0.47, 0.59 and 0.66; a key moved here
    /// has to be moved there as well.
    /// </summary>
    static Take Shot()
    {
        var nock = Archer with
        {
            Chest = new(3, -66, 0),
            Head = new(4, -10),
            LeftHand = new Hand(3.9f, -1.3f, 2.6f).Holds(-0.1f, 1, 0.15f, 0, -0.1f, 1),
            RightHand = new Hand(-2.9f, -1.1f, 3.3f) { Elbow = 20 }.Holds(0.2f, 1, 0.1f, 0, -0.1f, 1)
        };
        // The chest is turned by -82, almost side-on, so a left hand stretched 5.0 outwards points
        // the bow ahead.
        var drawn = Archer with
        {
            Hips = new(0, -62),
            Chest = new(-2, -82, 2),
            Head = new(2, -6, -3),
            LeftHand = new Hand(5.0f, 0.35f, 0.7f).Holds(0.04f, 1, 0, 0, 0, 1),
            RightHand = new Hand(-0.6f, 1.0f, 1.5f) { Elbow = 62 }.Holds(0.25f, 1, 0, 0.05f, 0, 1)
        };
        var loosed = drawn with
        {
            Chest = new(-3, -86, 2),
            LeftHand = new Hand(5.05f, 0.1f, 0.9f).Holds(0.05f, 0.95f, 0.35f, 0, -0.35f, 0.95f),
            RightHand = new Hand(1.5f, 1.2f, 0.8f) { Elbow = 58, Curl = 12, Twist = 0 }
        };
        // Loosed lies between the last drawn key at 0.59 and the open hand at 0.66, and Nocked
        // just before the nock key at 0.17. Keep both in step with the keys, or the arrow no
        // longer fits the hands.
        return new Take("bow_shot", 1.0f)
        {
            Left = Prop.Bow, Nocked = 0.14f, Loosed = 0.60f, Overlap = 0.5f
        }.Key(0, Archer).Key(0.17f, nock.Balanced(0.5f, -0.45f)).Key(0.47f, drawn.Balanced(0.42f, -0.4f))
            .Key(0.59f, drawn.Balanced(0.42f, -0.42f) with
            {
                Chest = new(-3, -84, 2)
            }).Key(0.66f, loosed.Balanced(0.46f, -0.42f)).Key(0.78f, loosed.Balanced(0.46f, -0.42f)).Key(0.97f, Archer).Key(1, Archer);
    }

    /// <summary>Three arrows in one breath: after the first one the hand only dips to the string.</summary>
    static Take Volley()
    {
        var shot = Shot();
        // Nocked and Loosed can be taken over unchanged because the first piece runs unshifted, so
        // 0.14 and 0.60 fall on the same stances here.
        var volley = new Take("bow_combo", 1.72f) { Left = Prop.Bow, Nocked = shot.Nocked, Loosed = shot.Loosed, Overlap = 0.5f };
        volley.Part(shot, 0, 0.59f, at: 0);
        // Each number is the moment an arrow leaves, and a piece with equal start and end gives a
        // single stance. After 0.6 come the open hand at 0.65, the string at 0.77 and the draw at
        // 0.90 and 0.95, just before the next arrow at 0.96.
        foreach (float loosed in new[] { 0.6f, 0.96f })
            volley.Part(shot, 0.66f, 0.66f, loosed + 0.05f).Part(shot, 0.17f, 0.17f, loosed + 0.17f)
                .Part(shot, 0.47f, 0.47f, loosed + 0.3f).Part(shot, 0.59f, 0.59f, loosed + 0.35f);
        // The last piece is 0.34 long and starts at 1.38, which ends it exactly at the length of
        // 1.72.
        return volley.Part(shot, 0.66f, 1, at: 1.38f);
    }

    static Stance Mage => Guard with
    {
        Chest = new(5, -18, 0),
        RightHand = new Hand(1.1f, -2.3f, 2.5f).Holds(0.05f, 1, 0.12f, 0, -0.1f, 1),
        LeftHand = new Hand(0.7f, -2.2f, 2.9f) { Curl = 14, Twist = -30 }
    };

    /// <summary>
    /// The end of Call, the start of Release, the whole of Hold and the lift in Invoke are made
    /// from this stance, so a change here reaches all four and keeps them joined.
    /// </summary>
    static Stance Called => Mage with
    {
        Hips = new(-3, -30),
        Chest = new(-9, -42, -4),
        Head = new(-6, -8),
        LeftFoot = new(1.1f, 2.3f, 4),
        RightHand = new Hand(1.3f, 3.1f, 1.5f) { Elbow = 10 }.Holds(-0.2f, 0.92f, -0.35f, 0.1f, 0.4f, 0.85f),
        LeftHand = new Hand(0.5f, 0.2f, 4.4f) { Curl = 4, Bend = -52, Twist = 10 },
    };

    static Take Call()
    {
        var gather = Mage with
        {
            Hips = new(14, -40),
            Chest = new(26, -56, -4),
            Head = new(14, -14),
            RightHand = new Hand(1.3f, -3.0f, 0.8f).Holds(0.3f, 0.9f, 0.35f, 0, -0.3f, 0.9f),
            LeftHand = new Hand(-1.6f, -2.8f, 2.9f) { Curl = 34, Twist = -60, Bend = 20 }
        };
        var up = Called.Balanced(0.35f, -0.45f);
        // The body rises 0.12 too far at 0.68 and settles by 0.84. It ends on Called instead of
        // Mage, since Hold goes on from the same balanced stance.
        return new Take("cast_ready", 1) { Right = Prop.Staff }.Key(0, Mage).Key(0.36f, gather.Balanced(0.3f, -1.9f))
            .Key(0.68f, up.Moved(0, 0.12f, 0)).Key(0.84f, up).Key(1, up with
            {
                Chest = Called.Chest.Plus(-1.5f)
            });
    }

    /// <summary>Begins with the hand drawn back: what it throws leaves as soon as the game plays this.</summary>
    static Take Release()
    {
        // Drawn back beyond Called, with the chest at -58 for -42. As no wind-up comes before it,
        // the chest has its whole turn of 74, up to 16, done by 0.13.
        var back = Called with
        {
            Hips = new(-6, -40),
            Chest = new(-13, -58, -6),
            RightHand = new Hand(1.5f, 2.7f, 0.3f) { Elbow = 10 }.Holds(-0.25f, 0.85f, -0.45f, 0.1f, 0.5f, 0.8f),
            LeftHand = new Hand(0.3f, 0.4f, 4.0f) { Curl = 10, Bend = -40 }
        };
        var throws = Mage with
        {
            Hips = new(14, 0),
            Chest = new(22, 16, 3),
            Head = new(4, 0),
            LeftFoot = new(1.1f, 4.4f, 6),
            RightFoot = new(1.5f, -2.2f, 40, 26),
            RightHand = new Hand(-0.1f, 0.0f, 4.9f).Holds(-0.42f, 0.3f, 1, 0, -0.95f, 0.35f),
            LeftHand = new Hand(3.1f, -2.9f, -1.5f) { Curl = 12 }
        };
        // At 0.21 the body recoils, the chest from 22 to 15 and the staff hand from 4.9 to 4.5
        // ahead; at 0.37 it is forward again, and only then goes back to Mage.
        return new Take("cast_shoot", 0.77f) { Right = Prop.Staff }.Key(0, back.Balanced(0.12f, -0.6f))
            .Key(0.13f, throws.Balanced(0.74f, -1.7f)).Key(0.21f, throws.Balanced(0.66f, -1.6f) with
            {
                Chest = new(15, 10, 2),
                RightHand = new Hand(0.1f, 0.3f, 4.5f).Holds(-0.4f, 0.5f, 0.9f, 0, -0.9f, 0.45f)
            }).Key(0.37f, throws.Balanced(0.7f, -1.6f)).Key(0.72f, Mage).Key(0.77f, Mage);
    }

    static Take Block() => Block("block", Guard, new Hand(0.2f, 0.6f, 3.3f) { Elbow = 20 }.Holds(-0.95f, 0.4f, 0.15f, 0, 0.2f, 1),
        Covering, Prop.Sword);

    /// <summary>
    /// Only hands, props and guard differ between weapons. The feet are not named in raised or
    /// struck, so they keep the footing of the given guard.
    /// </summary>
    static Take Block(string name, Stance guard, Hand rightUp, Hand leftUp, Prop right, Prop left = Prop.None)
    {
        var raised = guard with { Hips = new(0, -16), Chest = new(2, -18, 0), Head = new(8, -4), RightHand = rightUp, LeftHand = leftUp };
        // Both arms give way under the blow. Taking the distance off the given hands keeps their
        // elbows and hold: the sword hand of Block() goes from 3.3 to 2.5 ahead and from 0.6 to
        // 0.3 up.
        var struck = raised.Balanced(0.34f, -1.5f) with
        {
            Chest = new(-6, -24, -3),
            Head = new(10, -8),
            RightHand = rightUp with { Ahead = rightUp.Ahead - 0.8f, Up = rightUp.Up - 0.3f },
            LeftHand = leftUp with { Ahead = leftUp.Ahead - 0.7f }
        };
        // The blow lands 0.07 after the arms are up, and by 0.30 they have pushed back to raised.
        return new Take(name, 0.5f) { Right = right, Left = left, Overlap = 0.5f }.Key(0, guard).Key(0.12f, raised.Balanced(0.5f, -1.0f))
            .Key(0.19f, struck).Key(0.30f, raised.Balanced(0.42f, -1.2f)).Key(0.48f, guard).Key(0.5f, guard);
    }
}
