/*
 * Builds the takes for being hit, falling, lying, dying, getting up, reeling and riding. Stances
 * are varied step by step from one another and keyed by time; where the feet carry the body
 * Balanced sets the weight, and in falls and on the ground Weight is written by hand. Supine is
 * the joint between the takes on the ground: Down ends in it, Lying and Kicked come back to it,
 * LastBreath and Up start from it. Riding stances go through Reined, which works out the hands
 * from the finished lean of the trunk.
 */
namespace Humans;

/// <summary>What blows do to people, and how they get up again.</summary>
public static partial class Moves
{
    static Take Flinch()
    {
        // Hands are varied from Guard and Covering, so a change of those stances carries over into
        // the flinch.
        var hit = Guard with
        {
            Hips = new(-3, -30),
            Chest = new(-12, -46, -7),
            Head = new(-14, -26, -8),
            RightHand = Guard.RightHand with { Out = 1.3f, Up = -2.9f, Ahead = 1.7f },
            LeftHand = Covering with { Up = -1.4f }
        };
        // The chest goes from -12 to 14: thrown back first, then folded over the blow. The second
        // stance is made from the unbalanced hit and balanced anew, since the bent trunk needs its
        // own weight.
        return new Take("hit", 0.45f) { Right = Prop.Sword, Overlap = 0.5f }.Key(0, Guard).Key(0.09f, hit.Balanced(0.28f, -0.95f)).Key(0.2f, (hit with
        {
            Chest = new(14, -34, 2),
            Head = new(12, -8)
        }).Balanced(0.4f, -1.15f)).Key(0.43f, Guard).Key(0.45f, Guard);
    }

    static Take Stagger()
    {
        var hit = Guard with
        {
            Hips = new(-8, -30),
            Chest = new(-26, -52, -10),
            Head = new(-30, -34, -10),
            RightHand = new Hand(2.5f, -0.8f, 1.9f).Holds(0.4f, 0.9f, 0.3f, 0, -0.3f, 0.9f),
            LeftHand = new Hand(2.6f, 0.3f, 2.6f) { Curl = 8 }
        };
        // The right foot steps to 4.4 behind to catch the fall, while chest and head swing from
        // far back to forward.
        var step = hit with
        {
            RightFoot = new(1.8f, -4.4f, 50),
            Hips = new(4, -36),
            Chest = new(10, -44, 4),
            Head = new(18, -12, 4),
            LeftFoot = new(1.15f, 2.3f, 6, 0),
            LeftHand = new Hand(1.4f, -2.2f, 2.8f) { Curl = 20 }
        };
        // Moved comes after Balanced, so its -0.5 is added to the balanced weight and the body is
        // really off its feet's support until the step at 0.30.
        return new Take("hardhit", 0.7f) { Right = Prop.Sword, Overlap = 0.6f }.Key(0, Guard).Key(0.11f, hit.Balanced(0.3f, -0.9f).Moved(0, 0, -0.5f))
            .Key(0.30f, step.Balanced(0.3f, -1.9f)).Key(0.42f, step.Balanced(0.36f, -1.7f)).Key(0.67f, Guard).Key(0.7f, Guard);
    }

    /// <summary>On the back, one knee drawn up.</summary>
    static Stance Supine => new()
    {
        Weight = new(0, -8.72f, -2.2f), Hips = new(-88, 4, 0), Chest = new(-89, 2, 0, 6), Head = new(-78, 6, 0, 14),
        LeftFoot = new(1.3f, 1.5f, 10, 0), RightFoot = new(1.5f, 5.2f, 24, -62),
        RightHand = new Hand(2.9f, -3.2f, -0.45f).Holds(0.8f, 0.02f, -0.6f, 0.6f, 0, 0.8f),
        LeftHand = new Hand(0.4f, -3.3f, 1.5f) { Curl = 30, Bend = 20 },
    };

    static Take Down()
    {
        var hit = AtEase with
        {
            Hips = new(-12, -6),
            Chest = new(10, -8),
            Head = new(24, 0),
            LeftHand = new Hand(1.6f, -1.2f, 4.2f) { Curl = 10 },
            RightHand = new Hand(1.8f, -1.8f, 3.9f).Holds(0.4f, 0.8f, 0.5f, 0, -0.5f, 0.9f)
        };
        // Both feet are lifted, by 1.2 and 1.8, so nothing carries the body. The weight is
        // therefore given outright and Balanced is not used from here on.
        var air = hit with
        {
            Weight = new(0, -4.4f, -2.0f),
            Hips = new(-42, 0),
            Chest = new(-30, 0),
            Head = new(-4, 0),
            LeftFoot = new(1.3f, 3.0f, 10, -30, 1.2f),
            RightFoot = new(1.3f, 3.6f, 12, -40, 1.8f),
            LeftHand = new Hand(2.6f, 0.5f, 3.2f),
            RightHand = new Hand(3.2f, -0.2f, 2.4f).Holds(0.7f, 0.7f, 0, 0.5f, -0.5f, 0.6f)
        };
        // The hips strike at -8.85, a little lower than the -8.72 of Supine, while the legs are
        // still up by 3.0 and 2.4 and come down later.
        var land = Supine with
        {
            Weight = new(0, -8.85f, -2.4f),
            Hips = new(-76, 2),
            Chest = new(-74, 0),
            Head = new(-50, 2),
            LeftFoot = new(1.4f, 2.6f, 10, -56, 3.0f),
            RightFoot = new(1.5f, 4.0f, 16, -60, 2.4f),
            LeftHand = new Hand(3.4f, -1.0f, 0.6f) { Curl = 10 },
            RightHand = new Hand(3.5f, -1.6f, 0.2f).Holds(0.7f, 0.25f, -0.6f, 0.7f, 0, 0.7f)
        };
        // After the landing at 0.36 the hips spring up to -8.6 at 0.44 and settle at -8.72 in
        // Supine. It has to end there, because the takes on the ground start from that stance.
        return new Take("down", 0.6f) { Right = Prop.Sword, Overlap = 0.5f, Swing = 0.5f }.Key(0, AtEase)
            .Key(0.08f, hit.Balanced(0.5f, -0.5f).Moved(0, 0, -0.9f)).Key(0.22f, air).Key(0.36f, land).Key(0.44f, land with
            {
                Weight = new(0, -8.6f, -2.4f),
                Chest = new(-90, 0),
                Head = new(-84, 4)
            }).Key(0.58f, Supine).Key(0.6f, Supine);
    }

    /// <summary>
    /// A breath: the chest rises from -89 to -86.5 and the weight by 0.04, then back. There is no
    /// key at the end, 1; as a loop it runs from 0.5 on into its first key. The name is a
    /// parameter, so the same motion can serve under another one.
    /// </summary>
    static Take Lying(string name = "downwait") =>
        new Take(name, 1, true) { Right = Prop.Sword, Swing = 0.4f }.Key(0, Supine).Key(0.5f, Supine.Moved(0, 0.04f, 0) with
        {
            Chest = new(-86.5f, 2, 0, 4),
            Head = new(-70, 2, 0, 4),
            LeftHand = new Hand(0.4f, -3.2f, 1.7f) { Curl = 36, Bend = 20 }
        });

    /// <summary>
    /// The blow lifts the body by 0.25 and curls it up within 0.09. It starts and ends in Supine
    /// and so can break into the lying loop and return to it.
    /// </summary>
    static Take Kicked() =>
        new Take("downdamage", 0.4f) { Right = Prop.Sword, Overlap = 0.4f }.Key(0, Supine).Key(0.09f, Supine.Moved(0.1f, 0.25f, 0) with
        {
            Hips = new(-80, 8),
            Chest = new(-66, 8, 0, 12),
            Head = new(-48, 10, 0, 10),
            LeftFoot = new(1.2f, 1.0f, 10, 0, 0.7f),
            LeftHand = new Hand(0.2f, -2.6f, 2.2f) { Curl = 60 }
        }).Key(0.36f, Supine).Key(0.4f, Supine);

    /// <summary>
    /// Both legs are stretched out, with the feet more than 7 ahead, and the head rolls 46 to the
    /// side. The right hand with its weapon stays as in Supine, so a change there moves the dead as
    /// well.
    /// </summary>
    static Stance Dead => Supine with
    {
        Chest = new(-90, 2, 0, 3),
        Head = new(-84, 8, 0, 46),
        LeftFoot = new(1.8f, 7.2f, 34, -66),
        RightFoot = new(1.7f, 7.3f, 28, -68),
        LeftHand = new Hand(2.9f, -3.4f, -0.6f) { Curl = 30 },
        Weight = new(0, -8.78f, -2.2f)
    };

    /// <summary>
    /// The chest heaves from -89 to -72 and sinks again. At 0.42 the left foot is only at 3.6 on
    /// its way from 1.5 to 7.2, so the drawn-up leg slides out last. The take ends in Dead and does
    /// not return to Supine.
    /// </summary>
    static Take LastBreath() => new Take("downdie", 0.8f) { Right = Prop.Sword, Swing = 0.5f }.Key(0, Supine).Key(0.16f, Supine.Moved(0, 0.2f, 0) with
    {
        Chest = new(-72, 2, 0, 2),
        Head = new(-58, 2, 0, 4)
    }).Key(0.42f, Dead with
    {
        LeftFoot = new(1.5f, 3.6f, 16, -24),
        Head = new(-84, 8, 0, 24)
    }).Key(0.7f, Dead).Key(0.8f, Dead);

    static Take Up()
    {
        // The left foot has the same place here and in the next two stances, 1.15 out and 2.3
        // ahead. It is the foot on which the body rises, and it would slide if one of them were
        // changed alone.
        var sit = new Stance
        {
            Weight = new(0.2f, -8.5f, -1.9f), Hips = new(-30, -6), Chest = new(24, -16, 4), Head = new(20, 0), LeftFoot = new(1.15f, 2.3f, 6),
            RightFoot = new(1.3f, 1.3f, 30, 0, 0, 24), RightHand = new Hand(1.9f, -4.2f, -0.8f).InRoom.Holds(0.9f, 0.05f, 0.4f, 0, -1, 0),
            LeftHand = new Hand(0.6f, -1.7f, 3.6f)
        };
        var knee = new Stance
        {
            Weight = new(-0.1f, -4.9f, -0.6f), Hips = new(18, -14), Chest = new(34, -18, 2), Head = new(10, -4), LeftFoot = new(1.15f, 2.3f, 6),
            RightFoot = new(1.4f, -3.4f, 20, 76), LeftHand = new Hand(0.5f, -1.9f, 3.3f) { Curl = 20 },
            RightHand = new Hand(1.4f, -4.0f, 0.6f).InRoom.Holds(0.25f, 0.15f, 1, 0, -1, 0.1f)
        };
        // Made from the kneeling stance but keyed before it: the body rolls over its side at 0.42
        // and kneels at 0.56.
        var over = knee with
        {
            Weight = new(0.5f, -6.6f, -1.1f),
            Hips = new(8, -10),
            Chest = new(40, -22, -6),
            RightFoot = new(2.2f, -1.6f, 40, 66, 0, 20),
            LeftFoot = new(1.15f, 2.3f, 6),
            RightHand = new Hand(2.0f, -4.0f, -0.2f).InRoom.Holds(0.8f, 0.05f, 0.6f, 0, -1, 0)
        };
        // The weight climbs from -8.72 over -8.5 and -6.6 to -4.9, while the right foot passes
        // from 1.3 ahead over -1.6 to -3.4 behind. Guard ends it, so he stands ready to fight, not
        // at ease.
        return new Take("downup", 0.9f) { Right = Prop.Sword, Overlap = 0.7f }.Key(0, Supine).Key(0.24f, sit).Key(0.42f, over).Key(0.56f, knee)
            .Key(0.86f, Guard).Key(0.9f, Guard);
    }

    /// <summary>Struck, a step to hold on, the knees give way, then the whole length of the body falls.</summary>
    static Take Die()
    {
        var struck = AtEase with
        {
            Hips = new(-4, -10),
            Chest = new(-16, -20, -6),
            Head = new(-18, -14, -6),
            LeftHand = new Hand(-0.8f, -2.2f, 2.2f) { Curl = 40, Bend = 20 },
            RightHand = new Hand(2.1f, -3.2f, 1.4f).Holds(0.3f, 0.3f, 0.9f, 0, -0.9f, 0.3f)
        };
        // The right foot steps back to -1.3 and the blade turns downwards and ahead, as something
        // to lean on. The chest comes from -16 to 28 forward.
        var hold = struck with
        {
            RightFoot = new(1.3f, -1.3f, 24),
            Hips = new(10, -8),
            Chest = new(28, -12, 4),
            Head = new(30, -6, 6),
            RightHand = new Hand(1.4f, -4.6f, 0.6f).InRoom.Holds(0.35f, -0.2f, 1, 0, -1, -0.2f)
        };
        // From here the weight is written by hand, as the knees carry and not the feet. The feet
        // lie about 4 behind with heels near 80, which puts the shins along the ground; weight and
        // feet must be changed together.
        var kneel = hold with
        {
            Weight = new(0.1f, -4.62f, 2.3f),
            Hips = new(0, -8),
            Chest = new(14, -12, -5),
            Head = new(34, -10, -8),
            LeftFoot = new(1.2f, -3.8f, 6, 78),
            RightFoot = new(1.3f, -4.1f, 12, 80),
            LeftHand = new Hand(-0.4f, -2.8f, 2.0f) { Curl = 40, Bend = 20 },
            RightHand = new Hand(1.6f, -4.7f, 0.2f).InRoom.Holds(0.6f, 0.0f, 0.8f, 0, -1, 0)
        };
        // Halfway down: the hips lean 50 and the weight has gone from 2.3 to 5.4, while the feet
        // hardly move, so the body tips over its knees.
        var topple = kneel with
        {
            Weight = new(-0.3f, -6.3f, 5.4f),
            Hips = new(50, -14, -8),
            Chest = new(64, -20, -12),
            Head = new(62, -16, -10),
            LeftFoot = new(1.2f, -4.0f, 6, 88),
            RightFoot = new(1.3f, -4.3f, 12, 92),
            LeftHand = new Hand(1.0f, -3.4f, 3.0f) { Curl = 10, Bend = -50 }.InRoom,
            RightHand = new Hand(3.6f, -2.6f, 1.0f).InRoom.Holds(0.5f, 0.05f, 0.85f, 0.8f, -0.4f, -0.5f)
        };
        var prone = topple with
        {
            Weight = new(-0.4f, -8.66f, 6.5f),
            Hips = new(88, -14, 0, -4),
            Chest = new(89, -18, 0, -3),
            Head = new(86, -16, 0, 58),
            LeftFoot = new(1.4f, -4.9f, 14, 112),
            RightFoot = new(1.4f, -5.1f, 18, 114),
            LeftHand = new Hand(1.9f, 2.6f, 0.5f) { Curl = 34 },
            RightHand = new Hand(4.5f, -0.6f, 0.55f).Holds(0.2f, 0.02f, 1, 1, 0, -0.2f),
        };
        // He falls on his face, with the hips at 0, 50 and then 88, unlike Down, which ends on the
        // back. At 1.32 the body springs up by 0.12 and drops again. The last two keys are the
        // same, so it lies still at the end.
        return new Take("die", 1.6f) { Right = Prop.Sword, Swing = 0.6f }.Key(0, AtEase).Key(0.12f, struck.Balanced(0.4f, -0.4f))
            .Key(0.36f, hold.Balanced(0.3f, -1.5f)).Key(0.66f, kneel).Key(0.82f, kneel with
            {
                Chest = new(10, -14, -8),
                Head = new(20, -12, -10)
            }).Key(1.08f, topple).Key(1.24f, prone).Key(1.32f, prone.Moved(0, 0.12f, 0)).Key(1.44f, prone).Key(1.6f, prone);
    }

    static Take Stun()
    {
        // One stance for any point of the circle in which he sways. The head answers the chest:
        // with ahead at 1 the chest is at 26 and the head at 20, with -1 they are at 14 and 36.
        // Hips and chest also turn against each other.
        Stance Reel(float turn, float ahead, float tilt) => AtEase with
        {
            Hips = new(6 + ahead * 3, turn * 6, tilt * 2),
            Chest = new(20 + ahead * 6, -turn * 8, tilt * 7),
            Head = new(28 - ahead * 8, turn * 12, -tilt * 14),
            LeftFoot = new(1.5f, 0.5f, 20),
            RightFoot = new(1.4f, -0.5f, 18),
            LeftHand = new Hand(-0.8f, 1.7f, 1.9f) { Curl = 18, Bend = 14, Elbow = -12 },
            RightHand = new Hand(1.5f + tilt * 0.5f, -4.7f, 0.2f + ahead * 0.3f).InRoom.Armed
        };
        // The four keys go round the circle, front, one side, back, other side, 0.5 apart; the
        // loop's last quarter leads from 1.5 back to the first key. The weight goes along, with
        // shares of 0.5, 0.76, 0.5 and 0.24.
        return new Take("stun", 2, true) { Right = Prop.Sword, Overlap = 1.6f }.Key(0, Reel(0, 1, 0).Balanced(0.5f, -0.9f))
            .Key(0.5f, Reel(1, 0, 1).Balanced(0.76f, -0.7f)).Key(1, Reel(0, -1, 0.1f).Balanced(0.5f, -0.85f))
            .Key(1.5f, Reel(-1, 0, -1).Balanced(0.24f, -0.7f));
    }

    /// <summary>In the saddle the rider's own ground is the seat: hips just above it, feet far below.</summary>
    static Stance Rider => new()
    {
        Weight = new(0, -8.85f, 0), Hips = new(-2, 0), Chest = new(3, 0), Head = new(2, 0), LeftFoot = new(3.8f, 1.0f, 12, -8, -6.0f, 16),
        RightFoot = new(3.8f, 1.0f, 12, -8, -6.0f, 16),
        LeftHand = new Hand(-1.2f, -3.2f, 3.2f) { Curl = 74, Bend = 4 }, RightHand = new Hand(-1.0f, -3.3f, 3.0f) { Curl = 74, Bend = 4 },
    };

    /// <summary>However the body leans, both fists hold the reins above the saddle's horn.</summary>
    static Stance Reined(Stance s)
    {
        // Only the trunk is posed, which is enough, since the chest's matrix does not hang on the
        // arms. Call this last: a lean or shift made afterwards would carry the fists away from
        // the reins.
        var pose = new Pose();
        new Puppet.Trunk(Channels.Of(s)).Write(pose);
        Matrix4x4.Invert(Rig.Matrices(pose)[(int)Joint.Chest], out var toChest);
        Hand Hold(Hand hand, float side, Joint arm)
        {
            // The goal is fixed in space: 0.55 to each side, 2.0 up and 2.5 in front, where front
            // is negative Z. The inverse takes it into the chest's rest pose, and the arm's own
            // place is subtracted because hands are measured from there.
            var reach = Vector3.Transform(new(side * 0.55f, 2.0f, -2.5f), toChest) - Rig.Place[(int)arm];
            // Undoes the signs with which Channels.Of builds a place from Out, Up and Ahead. The
            // hand must not be Upright, or that method would turn the place by the chest once
            // more.
            return hand with { Out = side * reach.X, Up = reach.Y, Ahead = -reach.Z };
        }
        return s with { LeftHand = Hold(s.LeftHand, 1, Joint.ArmL), RightHand = Hold(s.RightHand, -1, Joint.ArmR) };
    }

    /// <summary>
    /// Each key goes through Reined by itself, since each leans and shifts differently; with one
    /// solution for all, the fists would sway with the chest. The keys at 0, 0.6 and 1.3 are
    /// unevenly spaced, and the loop closes to the first by 2.
    /// </summary>
    static Take Ride() =>
        new Take("cart_stand01", 2, true) { Left = Prop.Reins, Swing = 0.6f }.Key(0, Reined(Rider)).Key(0.6f, Reined(Rider.Moved(0.05f, 0.03f, 0) with
        {
            Hips = new(-1, 0, 1.5f),
            Chest = new(1, 2, -1),
            Head = new(1, 7)
        })).Key(1.3f, Reined(Rider.Moved(-0.05f, 0, 0) with
        {
            Hips = new(-3, 0, -1.2f),
            Chest = new(4, 0, 1),
            Head = new(3, -3)
        }));

    static Take Gallop()
    {
        var seat = Rider with
        {
            Hips = new(16, 0),
            Chest = new(28, 0),
            Head = new(4, 0),
            LeftFoot = Rider.LeftFoot with { Ahead = 0.2f },
            RightFoot = Rider.RightFoot with { Ahead = 0.2f }
        };
        // The seat is thrown up from 0.1 to 0.95 within 0.2 and comes down over 0.55 during the
        // remaining 0.4. The chest leans furthest, 33, at the top. The loop length 0.6 has no key
        // of its own: the first stance follows there.
        return new Take("cart_walk", 0.6f, true) { Left = Prop.Reins, Swing = 0.5f, Wind = 1.6f }.Key(0, Reined(seat.Moved(0, 0.1f, -0.2f) with
        {
            Hips = new(8, 0, 1),
            Chest = new(24, 1, 0)
        })).Key(0.2f, Reined(seat.Moved(0, 0.95f, 0.35f) with
        {
            Hips = new(24, 0, -1),
            Chest = new(33, -1),
            Head = new(8, 0)
        })).Key(0.4f, Reined(seat.Moved(0, 0.55f, 0.2f) with
        {
            Hips = new(16, 0),
            Chest = new(28, 0)
        }));
    }
}
