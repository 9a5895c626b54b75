namespace Humans;

/// <summary>
/// The clips of a person. Names and lengths are what the action table of the game expects. Times are seconds; poses say where the weight is, how
/// hips, chest and head turn, and where feet and hands are.
/// </summary>
public static partial class Moves
{
    /// <summary>At ease: weight on the right leg, the left one a little out, hips and shoulders leaning against each other.</summary>
    public static Stance AtEase => new Stance
    {
        Hips = new(1, 8, 4), Chest = new(2.5f, -3, -3.2f), Head = new(1, -7, 2.5f), LeftFoot = new(1.55f, 0.95f, 30),
        RightFoot = new(0.9f, -0.35f, 12),
        LeftHand = new Hand(1.1f, -4.9f, 0.75f) { Elbow = 4 },
        RightHand = new Hand(1.25f, -4.8f, 0.45f) { Elbow = 5 }.Armed,
    }.Balanced(0.14f, -0.13f);

    /// <summary>The same with a long weapon on the shoulder: its blade stands above the head.</summary>
    static Stance Shouldered => AtEase with
    {
        RightHand = new Hand(0.6f, -2.3f, 3.0f) { Elbow = 6 }.Holds(0.04f, 0.82f, -0.57f, 0, 0.57f, 0.82f)
    };

    /// <summary>On the way a spear points ahead, beside the hip: along the arm its shaft would come out of the sleeve.</summary>
    static Hand BesideHip => new Hand(1.9f, -4.2f, 0.6f) { Elbow = 14 }.Holds(0.38f, 0.16f, 0.91f, 0, 0.98f, -0.17f);

    /// <summary>Both hands on the hilt before the breast, the blade over the right shoulder.</summary>
    static Stance Greatsworded => AtEase with
    {
        RightHand = OnShoulder, LeftHand = Hand.On(-1.5f)
    };

    static Hand OnShoulder => new Hand(-0.5f, -2.5f, 2.9f) { Elbow = 6 }.Holds(0.30f, 0.78f, -0.60f, 0, 0.60f, 0.78f);

    /// <summary>The bow stands beside its archer, its back to the front.</summary>
    static Stance Bowed => AtEase with
    {
        LeftHand = new Hand(1.7f, -3.9f, 2.3f) { Elbow = 4 }.Holds(0.02f, 0.95f, 0.30f, 0.1f, -0.30f, 0.95f),
        RightHand = new Hand(1.1f, -4.9f, 0.55f) { Elbow = 4 }
    };

    /// <summary>At ease with a weapon in each hand.</summary>
    static Stance BothArmed => AtEase with { LeftHand = AtEase.LeftHand.Armed };

    /// <summary>The shield hangs upright before the left hip; running, it is drawn nearer.</summary>
    static Hand ShieldLow => new Hand(1.1f, -4.1f, 1.9f) { Elbow = 4 }.Holds(0.05f, 0.9f, 0.45f, -0.35f, -0.45f, 0.85f);
    static Hand ShieldNear => new Hand(0.9f, -3.0f, 2.5f) { Elbow = 8 }.Holds(0.05f, 1, 0.2f, -0.5f, -0.15f, 0.85f);

    /// <summary>At ease beside an upright staff.</summary>
    static Stance Propped => AtEase with { RightHand = new Hand(1.5f, -2.9f, 2.0f) { Elbow = 8 }.Holds(0.06f, 1, 0.06f, 0, -0.06f, 1) };

    /// <summary>Ready to fight: left foot ahead, knees soft, blade up before the body, eyes on the foe and the chest never far from him.</summary>
    public static Stance Guard => new Stance
    {
        Hips = new(4, -14), Chest = new(8, -18, 2), Head = new(5, 0), LeftFoot = new(1.15f, 2.3f, 6), RightFoot = new(1.55f, -2.2f, 46),
        RightHand = new Hand(0.5f, -2.6f, 2.4f).Holds(-0.25f, 0.85f, 0.75f, 0, -0.6f, 0.8f),
        LeftHand = new Hand(0.8f, -2.3f, 2.3f) { Elbow = 8 }.Holds(0.05f, 1, 0.1f, -0.6f, 0, 0.75f),
    }.Balanced(0.5f, -0.85f);

    /// <summary>The forearm across the breast, its back to the foe: there a shield hangs.</summary>
    static Hand Covering => new Hand(-0.3f, -0.7f, 3.0f) { Elbow = 12 }.Holds(0.1f, 1, 0.1f, -1, 0.1f, 0.2f);

    static Stance Breathing(Stance s, float deep = 1) =>
        s.Moved(0.05f, 0.01f, 0) with { Chest = s.Chest.Plus(-2.3f * deep, 0.5f), LeftHand = s.LeftHand with { Out = s.LeftHand.Out + 0.08f } };

    /// <summary>Three quiet breaths: a glance to the left in the second, the weight on the other leg in the third.</summary>
    static Take Standing(string name, Stance ease, Prop prop, Prop left = Prop.None)
    {
        var glance = ease with { Chest = ease.Chest.Plus(0.5f, 4), Head = new(0, 20, 2) };
        var shifted = ease with { Hips = new(1, 2, -0.5f), Chest = ease.Chest.Plus(0.6f, 2, 2.4f), Head = new(1.5f, -11, 0) };
        return new Take(name, 9, true) { Right = prop, Left = left, Swing = 0.5f }.Key(0, ease).Key(0.8f, Breathing(ease))
            .Key(2.1f, ease.Moved(0.04f, 0, 0) with
            {
                Head = new(1.5f, -2, 1),
                Chest = ease.Chest.Plus(0.8f)
            }).Key(3.0f, Breathing(glance, 0.7f)).Key(3.9f, glance with
            {
                Head = new(1.5f, 25, 3),
                Chest = glance.Chest.Plus(1.2f)
            }).Key(4.8f, Breathing(ease)).Key(5.9f, shifted.Balanced(0.56f, -0.08f)).Key(6.8f, Breathing(shifted).Balanced(0.58f, -0.07f))
            .Key(7.7f, shifted.Balanced(0.55f, -0.08f) with
            {
                Head = new(3, -6, 0)
            }).Key(8.5f, Breathing(ease, 0.7f));
    }

    /// <summary>A long look round and a change of the standing leg.</summary>
    static Take Waiting(Stance ease, Prop prop)
    {
        var changed = ease.Mirrored() with
        {
            LeftFoot = new(0.95f, 0.35f, 14),
            RightFoot = new(1.25f, -0.35f, 22),
            LeftHand = ease.LeftHand,
            RightHand = ease.RightHand
        };
        var left = ease with { Chest = ease.Chest.Plus(-1, 9), Head = new(0, 38, 2), Hips = ease.Hips.Plus(0, 2) };
        var right = changed.Balanced(0.72f, -0.09f) with { Head = new(2, -30, -2), Chest = changed.Chest.Plus(-1, -7) };
        return new Take("pose", 6, true) { Right = prop, Swing = 0.6f }.Key(0, ease).Key(0.7f, Breathing(ease)).Key(1.35f, left)
            .Key(2.0f, left.Moved(0.06f, 0, 0.04f) with
            {
                Head = new(2, 31, 3),
                Chest = left.Chest.Plus(3, -2)
            }).Key(2.8f, changed.Balanced(0.70f, -0.10f)).Key(3.5f, right).Key(4.2f, right.Moved(-0.05f, 0, 0.04f) with
            {
                Head = new(4, -23, -3),
                Chest = right.Chest.Plus(3, 2)
            }).Key(5.1f, Breathing(ease) with
            {
                Head = new(2, 5, 1)
            });
    }

    /// <summary>Breathing and shifting the weight, always ready to go.</summary>
    static Take Ready(string name, Stance guard, Prop right, Prop left = Prop.None) =>
        new Take(name, 2, true) { Right = right, Left = left, Swing = 0.6f }.Key(0, guard).Key(0.55f, guard.Moved(0.16f, -0.16f, 0.18f) with
        {
            Chest = guard.Chest.Plus(1.5f, -2),
            RightHand = guard.RightHand with { Up = guard.RightHand.Up + 0.2f }
        }).Key(1.05f, guard.Moved(0.05f, 0.02f, 0.1f) with
        {
            Chest = guard.Chest.Plus(-1)
        }).Key(1.55f, guard.Moved(-0.15f, -0.13f, -0.14f) with
        {
            Chest = guard.Chest.Plus(1.2f, 2),
            LeftHand = guard.LeftHand with { Up = guard.LeftHand.Up + 0.2f, Ahead = guard.LeftHand.Ahead + 0.1f }
        });

    /// <summary>With the left hand: the right one has the weapon.</summary>
    static Take Pickup()
    {
        var carried = new Hand(1.3f, -3.4f, -0.6f).InRoom.Holds(0.3f, 0.12f, 1, 0, -1, 0.1f);
        var low = new Stance
        {
            Hips = new(40, 6, 0), Chest = new(60, 14, 6), Head = new(42, 8), RightFoot = new(1.1f, 1.9f, 8), LeftFoot = new(1.15f, -1.3f, 18, 46),
            LeftHand = new Hand(-0.5f, -5.0f, 0.9f) { Curl = 12 }.InRoom, RightHand = carried
        }.Balanced(0.38f, -5.0f);
        var show = AtEase.Moved(0, -0.5f, 0) with
        {
            Chest = new(10, 4),
            Head = new(16, 6),
            LeftHand = new Hand(-0.2f, -2.8f, 2.6f).Fist,
            RightHand = new Hand(1.2f, -4.5f, -0.2f).Armed
        };
        return new Take("pickup", 0.8f) { Right = Prop.Sword, Overlap = 0.6f, Swing = 0.6f }.Key(0, AtEase).Key(0.29f, low)
            .Key(0.38f, low.Moved(0, -0.12f, 0) with
            {
                LeftHand = low.LeftHand.Fist
            }).Key(0.62f, show).Key(0.76f, AtEase).Key(0.8f, AtEase);
    }

    /// <summary>Kneeling back on the heels: over two thighs side by side every robe lies like cloth. The weapon points ahead beside them.</summary>
    static Stance Seated => new()
    {
        Weight = new(0, -6.85f, 0), Hips = new(10, 0), Chest = new(4, 0, -1), Head = new(4, 5),
        LeftFoot = Tucked, RightFoot = Tucked,
        LeftHand = new Hand(-0.45f, -3.75f, 2.5f) { Curl = 16, Bend = 24, Elbow = 8 },
        RightHand = new Hand(1.4f, -4.5f, 0.8f).InRoom.Holds(0.2f, -0.16f, 1, 0.1f, -1, -0.16f),
    };

    /// <summary>Soles up, the toes towards each other below the seat: pointing back, they would come through a cape.</summary>
    static Foot Tucked => new(-1.3f, -1.3f, 85, 168, 1.05f);

    /// <summary>Before that, still on the toes.</summary>
    static Foot OnToes => new(0.8f, -3.1f, 0, 100);

    /// <summary>On the right knee, the left foot still before the body.</summary>
    static Stance OneKnee => new()
    {
        Weight = new(0, -5.55f, 0.8f), Hips = new(8, 0), Chest = new(20, -4, -2), Head = new(14, -2),
        LeftFoot = new(1.15f, 2.3f, 6), RightFoot = OnToes,
        LeftHand = new Hand(0.4f, -2.3f, 3.4f) { Curl = 20, Bend = 20, Elbow = 12 },
        RightHand = new Hand(1.5f, -4.4f, 0.6f).InRoom.Holds(0.3f, 0.02f, 1, 0, -1, 0)
    };

    static Take Sit()
    {
        var knees = Seated with
        {
            Weight = new(0, -5.75f, 0.8f),
            Hips = new(6, 0),
            Chest = new(14, -2, -2),
            LeftFoot = OnToes,
            RightFoot = OnToes,
        };
        return new Take("sitground", 1.2f) { Right = Prop.Sword }.Key(0, AtEase).Key(0.42f, OneKnee).Key(0.74f, knees).Key(1.08f, Seated)
            .Key(1.2f, Seated);
    }

    static Take Sitting() => new Take("sitbreath", 3, true) { Right = Prop.Sword, Swing = 0.5f }.Key(0, Seated).Key(1.1f, Seated with
    {
        Chest = Seated.Chest.Plus(-2.6f, -1),
        Head = new(3, -4, -1)
    }).Key(1.9f, Seated with
    {
        Chest = Seated.Chest.Plus(-0.5f, -1),
        Head = new(4, -9, -2)
    }).Key(2.5f, Seated with
    {
        Chest = Seated.Chest.Plus(0.6f),
        Head = new(7, 0)
    });

    static Take Rise() => new Take("sitstand", 1) { Right = Prop.Sword }.Key(0, Seated).Key(0.08f, Seated with
    {
        Chest = Seated.Chest.Plus(4)
    }).Key(0.2f, Seated with
    {
        Chest = new(12, -2, -2),
        LeftHand = OneKnee.LeftHand with { Ahead = 3.6f, Out = 1.5f }
    }).Key(0.44f, OneKnee).Key(0.64f, AtEase with
    {
        LeftFoot = new(1.15f, 1.2f, 12),
        RightFoot = new(1.1f, 0.7f, 14),
        Weight = new(0.1f, -2.6f, 0.9f),
        Hips = new(22, -2),
        Chest = new(28, 3),
        Head = new(10, 2),
        LeftHand = new Hand(0.3f, -4.2f, 2.2f),
        RightHand = new Hand(1.2f, -4.4f, 0.4f).InRoom.Holds(0.2f, -0.3f, 0.9f, 0, -1, -0.2f)
    }).Key(0.92f, AtEase).Key(1, AtEase);

    static Take Greeting()
    {
        var up = AtEase with
        {
            Chest = new(0, 8, -4),
            Head = new(0, 6, 6),
            LeftHand = new Hand(1.9f, 2.3f, 1.8f) { Curl = 6, Bend = -10, Twist = 4, Elbow = 6 }
        };
        Stance Wave(float way, float chest) =>
            up with { Chest = up.Chest.Plus(0, 0, -chest), LeftHand = up.LeftHand with { Out = 1.9f + way, Up = 2.3f - MathF.Abs(way) * 0.25f } };
        return new Take("greeting", 1.8f) { Right = Prop.Sword, Overlap = 1.2f }.Key(0, AtEase).Key(0.16f, AtEase.Moved(0, -0.14f, 0))
            .Key(0.48f, Wave(0.7f, 0)).Key(0.70f, Wave(-0.55f, 1)).Key(0.92f, Wave(0.7f, -1)).Key(1.14f, Wave(-0.45f, 1)).Key(1.30f, Wave(0.3f, 0))
            .Key(1.68f, AtEase).Key(1.8f, AtEase);
    }

    static Take Laugh()
    {
        var back = AtEase with
        {
            Hips = new(-7, 2),
            Chest = new(-17, 0, 2),
            Head = new(-32, 0, 4),
            LeftHand = new Hand(-1.3f, -3.3f, 1.0f) { Curl = 24, Bend = 14, Elbow = 14 },
            RightHand = new Hand(1.6f, -4.6f, 0.2f).Armed
        };
        var bent = back with
        {
            Hips = new(14, 0),
            Chest = new(30, 6, -2),
            Head = new(24, 8, -4),
            RightHand = new Hand(1.2f, -4.4f, 0.2f).InRoom.Holds(0.25f, -0.2f, 1, 0, -1, -0.2f)
        };
        var take = new Take("laugh", 2.2f) { Right = Prop.Sword }.Key(0, AtEase).Key(0.3f, back.Balanced(0.4f, -0.25f));
        for (int i = 0; i < 4; i++)
            take.Key(0.39f + i * 0.18f, back.Balanced(0.4f, -0.36f) with
            {
                Chest = back.Chest.Plus(6),
                Head = back.Head.Plus(9)
            }).Key(0.48f + i * 0.18f, back.Balanced(0.4f, -0.22f) with
            {
                Chest = back.Chest.Plus(-1 + i),
                Head = back.Head.Plus(i * 2)
            });
        return take.Key(1.32f, bent.Balanced(0.5f, -0.75f)).Key(1.44f, bent.Balanced(0.5f, -0.6f) with
        {
            Chest = bent.Chest.Plus(-5)
        }).Key(1.56f, bent.Balanced(0.5f, -0.7f)).Key(2.05f, AtEase).Key(2.2f, AtEase);
    }

    /// <summary>A leap with the weapon thrown up, then twice more from the shoulder.</summary>
    static Take Cheer()
    {
        static Hand Up(float o, float u, float a) => new Hand(o, u, a).Holds(0.12f, 1, 0.12f, 0, -0.1f, 1);
        var sink = AtEase with
        {
            Hips = new(16, 0),
            Chest = new(26, 0),
            Head = new(10, 0),
            LeftHand = new Hand(1.5f, -3.8f, -1.5f).Fist,
            RightHand = new Hand(1.3f, -3.4f, 1.2f).InRoom.Holds(0.2f, 0.5f, 0.85f, 0, -0.9f, 0.5f),
            LeftFoot = new(1.3f, 0.2f, 16),
            RightFoot = new(1.2f, -0.2f, 14)
        };
        var leap = sink with
        {
            Hips = new(-5, 4),
            Chest = new(-10, 6, -6),
            Head = new(-16, 0),
            LeftFoot = new(1.3f, -0.2f, 14, 42, 1.5f),
            RightFoot = new(1.1f, -0.7f, 10, 50, 1.3f),
            RightHand = Up(0.8f, 4.6f, 0.9f),
            LeftHand = new Hand(2.7f, 1.9f, 2.0f).Fist
        };
        var land = sink with
        {
            Hips = new(12, 2),
            Chest = new(14, 4, -2),
            Head = new(0, 0),
            RightHand = Up(1.2f, 1.6f, 2.4f),
            LeftHand = new Hand(1.2f, 0.4f, 2.8f).Fist
        };
        var pump = land with
        {
            Hips = new(0, 2),
            Chest = new(-6, 4, -4),
            Head = new(-8, 0),
            RightHand = Up(0.8f, 4.3f, 1.2f),
            LeftHand = new Hand(1.4f, -0.4f, 3.0f).Fist
        };
        return new Take("cheer", 1.8f) { Right = Prop.Sword }.Key(0, AtEase).Key(0.24f, sink.Balanced(0.5f, -2.0f))
            .Key(0.44f, leap.Balanced(0.5f, 1.1f)).Key(0.64f, land.Balanced(0.5f, -1.35f)).Key(0.86f, pump.Balanced(0.5f, -0.3f))
            .Key(1.04f, land.Balanced(0.5f, -0.6f)).Key(1.24f, pump.Balanced(0.5f, -0.2f)).Key(1.66f, AtEase).Key(1.8f, AtEase);
    }

    /// <summary>The free hand on the heart, a deep bow from the hips, and a look up again.</summary>
    static Take Courtesy()
    {
        var hand = AtEase with { Head = new(4, 0), LeftHand = new Hand(-1.1f, -1.5f, 1.7f) { Curl = 10, Elbow = 16 } };
        var bow = hand with
        {
            Hips = new(26, 0),
            Chest = new(26, 0),
            Head = new(18, 0),
            RightHand = new Hand(1.2f, -4.6f, -0.4f).InRoom.Armed
        };
        return new Take("courtesy", 2.4f) { Right = Prop.Sword }.Key(0, AtEase).Key(0.4f, hand).Key(0.95f, bow.Balanced(0.5f, -0.3f))
            .Key(1.45f, bow.Balanced(0.5f, -0.34f)).Key(2, hand).Key(2.4f, AtEase);
    }

    /// <summary>Flat hands before the breast: the left one strikes down on the right.</summary>
    static Take Applaud()
    {
        Stance Clap(float apart) => AtEase with
        {
            Chest = new(2 - 3 * apart, 0),
            Head = new(-4, 0, 4),
            RightHand = Flat(0.1f + 0.9f * apart, -0.5f * apart),
            LeftHand = Flat(0.1f + 1.3f * apart, 0.7f * apart)
        };
        static Hand Flat(float aside, float up) =>
            new Hand(aside - 1.1f, up - 1.5f, 3.2f) { Elbow = 16 }.Holds(0, 1, -0.35f, -0.35f, 0.35f, 1) with { Curl = 4 };
        var take = new Take("applaud", 2.4f).Key(0, AtEase).Key(0.34f, Clap(1));
        for (int i = 0; i < 6; i++) take.Key(0.46f + i * 0.26f, Clap(0)).Key(0.60f + i * 0.26f, Clap(1));
        return take.Key(2.2f, AtEase).Key(2.4f, AtEase);
    }

    static Take Nod()
    {
        var down = AtEase with { Chest = new(7, -2, -2), Head = new(26, -3) };
        var up = AtEase with { Chest = new(1, -2, -2), Head = new(-8, -3) };
        return new Take("nod", 1.6f) { Right = Prop.Sword }.Key(0, AtEase).Key(0.14f, up).Key(0.4f, down).Key(0.64f, up).Key(0.88f, down)
            .Key(1.3f, AtEase).Key(1.6f, AtEase);
    }

    /// <summary>The head says no, and so does the palm before it.</summary>
    static Take Refuse()
    {
        Stance Turned(float way) => AtEase with
        {
            Chest = new(-3, -way * 6, 0),
            Head = new(2, way * 30),
            LeftHand = new Hand(0.6f + way * 0.7f, -0.9f, 3.3f) { Curl = 6, Bend = -44, Elbow = 10 }
        };
        return new Take("refuse", 2) { Right = Prop.Sword }.Key(0, AtEase).Key(0.34f, Turned(1)).Key(0.64f, Turned(-1)).Key(0.94f, Turned(1))
            .Key(1.24f, Turned(-0.8f)).Key(1.75f, AtEase).Key(2, AtEase);
    }

    /// <summary>The face in the free hand, the shoulders shaking.</summary>
    static Take Sob()
    {
        var bent = AtEase with
        {
            Hips = new(8, 0),
            Chest = new(24, 4),
            Head = new(30, 4),
            LeftHand = new Hand(-1.5f, 1.1f, 1.8f) { Curl = 18, Bend = 16, Elbow = 10 },
            RightHand = new Hand(1.1f, -4.6f, 0.2f).InRoom.Armed
        };
        var take = new Take("sob", 3) { Right = Prop.Sword }.Key(0, AtEase).Key(0.5f, bent.Balanced(0.5f, -0.35f));
        for (int i = 0; i < 5; i++)
            take.Key(0.66f + i * 0.34f, bent.Balanced(0.5f, -0.42f) with { Chest = bent.Chest.Plus(6) })
                .Key(0.84f + i * 0.34f, bent.Balanced(0.5f, -0.33f));
        return take.Key(2.75f, AtEase).Key(3, AtEase);
    }

    /// <summary>From foot to foot, the arm of the light side up.</summary>
    static Take Dance()
    {
        Stance Sway(float way, float up) => (AtEase with
        {
            Hips = new(3, way * 14, way * 9),
            Chest = new(-3, -way * 16, -way * 10),
            Head = new(-4, way * 10, way * 8),
            LeftFoot = new(1.5f, 0.3f, 24, way < 0 ? 34 : 0),
            RightFoot = new(1.4f, 0.1f, 22, way > 0 ? 34 : 0),
            LeftHand = new Hand(way < 0 ? 1.6f : 1.9f, way < 0 ? 3.4f : -1.4f, 1.4f) { Curl = 12, Bend = way * 16, Elbow = 10 },
            RightHand = way > 0 ? new Hand(1.6f, 3.2f, 1.2f).Holds(0.5f, 1, 0.1f, 0, -0.1f, 1)
                : new Hand(1.9f, -1.8f, 1.4f).Holds(1, 0.3f, 0.4f, 0, -0.5f, 1)
        }).Balanced(way > 0 ? 0.78f : 0.22f, up);
        var take = new Take("dance", 4.4f) { Right = Prop.Sword }.Key(0, AtEase);
        for (int i = 0; i < 6; i++) take.Key(0.45f + i * 0.6f, Sway(i % 2 * 2 - 1, -0.28f)).Key(0.75f + i * 0.6f, Sway(i % 2 * 2 - 1, -0.62f));
        return take.Key(4.1f, AtEase).Key(4.4f, AtEase);
    }

    /// <summary>The weapon upright before the face, then lowered to the side.</summary>
    static Take Salute()
    {
        var up = AtEase with
        {
            Hips = new(-1, 0),
            Chest = new(-5, 0),
            Head = new(-3, 0),
            LeftFoot = new(0.7f, 0, 16),
            RightFoot = new(0.7f, 0, 16),
            RightHand = new Hand(-0.3f, -0.7f, 2.6f).Holds(0.05f, 1, 0.06f, 0, -0.06f, 1)
        };
        var ahead = up with { RightHand = new Hand(0.9f, -2.2f, 2.9f).Holds(0.35f, 0.45f, 0.9f, 0, -0.9f, 0.45f) };
        var aside = up with { Head = new(4, 0), RightHand = new Hand(1.9f, -3.4f, 1.9f).Holds(0.4f, -0.5f, 0.8f, 0, -0.8f, -0.5f) };
        return new Take("salute", 2.8f) { Right = Prop.Sword }.Key(0, AtEase).Key(0.5f, up.Balanced(0.5f, 0)).Key(1.3f, up.Balanced(0.5f, 0))
            .Key(1.52f, ahead.Balanced(0.5f, 0)).Key(1.78f, aside.Balanced(0.5f, -0.05f)).Key(2.2f, aside.Balanced(0.5f, -0.05f))
            .Key(2.65f, AtEase).Key(2.8f, AtEase);
    }

    /// <summary>A merchant behind the stall who calls people over.</summary>
    static Take Vendor()
    {
        var invite = AtEase with
        {
            Chest = new(7, 10, 0),
            Head = new(0, 14, 4),
            RightHand = new Hand(1.2f, -1.7f, 3.4f) { Curl = 10, Twist = -50, Elbow = -8 },
            LeftHand = new Hand(0.9f, -3.0f, -0.1f) { Curl = 44, Elbow = 40 }
        };
        var beckon = invite with { Chest = new(3, 2, 1), Head = new(2, 4, -2), RightHand = new Hand(0.5f, -1.6f, 2.2f) { Curl = 46, Twist = -50 } };
        return new Take("vendor01", 3, true).Key(0, invite.Balanced(0.45f, -0.22f)).Key(0.45f, beckon.Balanced(0.35f, -0.2f))
            .Key(0.9f, invite.Balanced(0.5f, -0.24f)).Key(1.35f, beckon.Balanced(0.35f, -0.2f)).Key(2.2f, invite.Balanced(0.42f, -0.2f) with
            {
                Head = new(-2, -18, 3),
                Chest = new(4, -12, -2),
                RightHand = new Hand(1.9f, -2.2f, 2.8f) { Curl = 8, Twist = -60 }
            });
    }
}
