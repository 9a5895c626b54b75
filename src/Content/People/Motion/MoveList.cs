/*
 * Builds a person's clips and the table that tells the game which clip belongs to an action. For
 * gathers the gait takes, those of Shared and those of Aloft, bends the last two through Hers for
 * a woman, and makes a Movement of each; Clips exports them on first demand and keeps one array
 * per sex. Actions never touches a take, it refers to clips by name alone. A name in an action
 * line, such as "bow_pickup", therefore has to lead to a take in the list, and renaming one side
 * means renaming the other.
 */
namespace Humans;

/// <summary>Which clips there are, and which of them the game plays for an action.</summary>
public static partial class Moves
{
    /// <summary>
    /// A weapon group gets its clips either from a method called with its stance and props or from
    /// Held, which wraps a common take. Blocks are written out per group because Struck only
    /// supplies flinch, stagger and stun. For the bow the common takes are mirrored: what the right
    /// hand did with the sword the left one now does with the bow, and the right stays empty.
    /// </summary>
    static Take[] Shared() =>
    [
        Standing("standcity", AtEase, Prop.Sword), Waiting(AtEase, Prop.Sword), Ready("standbattle", Guard, Prop.Sword), Cut(), Backhand(), Lunge(),
        Combo(), Call(), Hold(), Release(), Invoke(), .. Splits(), Frenzy(), Block(), Flinch(), Stagger(), Die(), Stun(), Pickup(), Sit(), Sitting(),
        Rise(), Greeting(), Laugh(), Cheer(), Vendor(), Courtesy(), Applaud(), Nod(), Refuse(), Sob(), Dance(), Salute(), Ride(), Gallop(),
        Standing("spear_rest", Shouldered, Prop.Spear), Ready("spear_ready", Pike, Prop.Spear), Thrust(), Pierce(),
        Standing("twohand_rest", Greatsworded, Prop.Greatsword), Ready("twohand_ready", Hefted, Prop.Greatsword), Heavy(),
        Standing("shield_rest", AtEase with { LeftHand = ShieldLow }, Prop.Sword, Prop.Shield),
        Standing("pair_rest", BothArmed, Prop.Axe, Prop.Axe), Standing("staff_rest", Propped, Prop.Staff), Ready("staff_ready", Mage, Prop.Staff),
        Standing("bow_rest", Bowed, Prop.None, Prop.Bow), Ready("bow_ready", Archer, Prop.None, Prop.Bow), Shot(), Volley(), Draw(), Aim(), Loose(),
        Ready("dagger_ready", Daggers, Prop.Dagger, Prop.Dagger), Slashes(), Fang(), Ready("axe_ready", Axes, Prop.Axe, Prop.Axe), Hew(), Whirl(),
        Ready("crossbow_ready", Marksman, Prop.Crossbow), Bolt(), Bolts(), Ready("harp_ready", Minstrel, Prop.Harp), Strum(), Chord(),
        Summon(), Command(), Plant(), SkyShot(), Flurry(),
        Down(), Lying(), Kicked(), LastBreath(), Up(),   // last, because names are also found by a part of them
        .. Struck("spear", Pike, Prop.Spear), .. Struck("twohand", Hefted, Prop.Greatsword), .. Struck("bow", Archer, Prop.None, Prop.Bow),
        .. Struck("pair", Axes, Prop.Axe, Prop.Axe),
        Block("spear_block", Pike, new Hand(0.9f, -0.4f, 2.8f) { Elbow = 20 }.Holds(-0.9f, 0.45f, 0.1f, 0, 0.2f, 1), Hand.On(3.1f), Prop.Spear),
        Block("twohand_block", Hefted, new Hand(-1.1f, 0.2f, 3.3f) { Elbow = 20 }.Holds(0.85f, 0.5f, 0.1f, 0, 0.2f, 1), Hand.On(-1.5f),
            Prop.Greatsword),
        Block("bow_block", Archer, new Hand(0.4f, -1.2f, 3.0f) { Curl = 30 }, new Hand(0.4f, 0.4f, 3.4f) { Elbow = 14 }
            .Holds(-0.75f, 0.65f, 0.1f, 0, -0.1f, 1), Prop.None, Prop.Bow),
        .. new[] { Die(), Pickup(), Sit(), Sitting(), Rise(), Down(), Lying(), Kicked(), LastBreath(), Up() }
            .Select(take => Held("bow", take, s => s.Mirrored(), Prop.None, Prop.Bow)),
        .. new[] { Pickup(), Sit(), Sitting(), Rise(), Up() }.Select(take => Held("pair", take, BothHeld, Prop.Axe, Prop.Axe)),
        // Too broad to lie beside the seat: it rests on the lap.
        .. new[] { Sit(), Sitting(), Rise() }.Select(take => Held("harp", take, s => s with { RightHand = OnLap }, Prop.Harp, Prop.None)),
        // An open palm would turn the shield's face to its bearer.
        .. new[] { Call(), Hold(), Release(), Invoke(), Summon() }
            .Select(take => Held("shield", take, s => s with { LeftHand = ShieldClose }, Prop.Staff, Prop.Shield)),
        Block("pair_block", Axes, new Hand(0, 0.3f, 3.4f) { Elbow = 14 }.Holds(-0.6f, 0.8f, 0.2f, 0, -0.2f, 0.9f),
            new Hand(0, 0, 4.0f) { Elbow = 14 }.Holds(-0.6f, 0.8f, 0.2f, 0, -0.2f, 0.9f), Prop.Axe, Prop.Axe),
    ];

    /// <summary>Who holds more than a sword keeps hold of it when a blow shakes the body; stunned, it sinks.</summary>
    static Take[] Struck(string group, Stance guard, Prop right, Prop left = Prop.None)
    {
        // A hand whose Blade is still the default has no weapon direction to lower and stays as it
        // is. For the others the hand moves 0.7 further ahead and the Y of the blade drops by 0.4,
        // so 0.85 becomes 0.45.
        static Hand Tired(Hand h) => h.Blade == default ? h : h with { Ahead = h.Ahead + 0.7f, Blade = h.Blade - new Vector3(0, 0.4f, 0) };
        return [
            .. new[] { Flinch(), Stagger() }
                .Select(take => Held(group, take, s => s with { LeftHand = guard.LeftHand, RightHand = guard.RightHand }, right, left)),
            Held(group, Stun(), s => s with { LeftHand = Tired(guard.LeftHand), RightHand = Tired(guard.RightHand) }, right, left)
        ];
    }

    /// <summary>
    /// Makes a weapon group's version of a common take: manner changes the stances, and the props
    /// given here replace the sword or empty hand the take came with.
    /// </summary>
    static Take Held(string group, Take take, Func<Stance, Stance> manner, Prop right, Prop left)
    {
        // The prefix is what the action table looks for: "pickup" held by "pair" becomes
        // "pair_pickup", the clip of action 38 for dagger and dual_axe.
        var own = take.As(manner, $"{group}_{take.Name}");
        (own.Right, own.Left) = (right, left);
        return own;
    }

    /// <summary>Where the left hand is busy with something else, its weapon lies level.</summary>
    static Stance BothHeld(Stance s)
    {
        // Keeps the weapon hand at least 1 out from the middle, so that the blade stays beside the
        // body. The seated left hand lies at -0.45, across the lap, and is moved out to 1; one at
        // 1.1 stays where it is.
        var beside = s.LeftHand with { Out = MathF.Max(s.LeftHand.Out, 1) };
        // The second number tips the blade up or down, and the height of the hand decides which.
        // At -4.9, an arm hanging at ease, it gets -0.6 and the point sinks; at -3.75, as when
        // seated, it gets 0.5 and the point rises.
        return s with { LeftHand = beside.Holds(0.5f, beside.Up < -4.5f ? -0.6f : 0.5f, 1, 0, -1, 0.3f) };
    }

    /// <summary>Women stand closer, let the hips speak and keep the elbows in.</summary>
    static Stance Hers(Stance s)
    {
        // Only the left foot is asked. Below -2 the whole stance passes unchanged, hips and hands
        // included.
        if (s.LeftFoot.Lift < -2) return s;
        // Tucked feet are crossed under the seat at an exact place, and scaling would shift them,
        // so they are left alone. Others come in by about a quarter: 1.55 out becomes roughly
        // 1.15.
        static Foot Near(Foot f) => f == Tucked ? f : f with { Out = f.Out * 0.74f, Turn = f.Turn * 0.8f };
        // Only a hand more than 0.5 out is drawn in, 1.1 becoming 0.99; one before the body or
        // across it keeps its place. A hand with Joined above zero is not moved either.
        static Hand Close(Hand h) => h.Joined > 0 ? h : h with { Out = h.Out > 0.5f ? h.Out * 0.9f : h.Out };
        // Tilts are multiplied, so hips and chest keep leaning against each other: at ease 4 and
        // -3.2 become 7.6 and -4.8. Forward is shifted by 2 instead, which also reaches a stance
        // whose hips are upright.
        return s with
        {
            Weight = s.Weight with { X = s.Weight.X * 0.82f },
            Hips = s.Hips with { Forward = s.Hips.Forward - 2, Tilt = s.Hips.Tilt * 1.9f },
            Chest = s.Chest with { Tilt = s.Chest.Tilt * 1.5f },
            LeftFoot = Near(s.LeftFoot),
            RightFoot = Near(s.RightFoot),
            LeftHand = Close(s.LeftHand),
            RightHand = Close(s.RightHand)
        };
    }

    /// <summary>
    /// Gives the movements of one sex, solved and reduced to keys. Each call does the whole work
    /// again; Clips is the way to the kept result.
    /// </summary>
    public static List<Movement> For(bool woman)
    {
        // Women have gaits of their own, which is why the takes made from them do not go through
        // Hers below.
        Gait walk = woman ? Gait.WomanWalk : Gait.Walk, run = woman ? Gait.WomanRun : Gait.Run;
        // Each way of carrying comes as a pair of walk and run, because the weapon groups in
        // Actions name one for action 1 and one for action 7. A new way of carrying needs both,
        // and a line for each.
        var takes = new List<Take> { walk.Take("walk"), run.Take("run"), walk.Left("bow_walk", Prop.Bow), run.Left("bow_run", Prop.Bow),
            walk.Carrying("twohand_walk", Prop.Greatsword, OnShoulder), run.Carrying("twohand_run", Prop.Greatsword, OnShoulder),
            walk.Carrying("spear_walk", Prop.Spear, BesideHip), run.Carrying("spear_run", Prop.Spear, BesideHip),
            walk.Both("pair_walk", Prop.Axe), run.Both("pair_run", Prop.Axe),
            walk.Shielded("shield_walk", ShieldLow), run.Shielded("shield_run", ShieldNear) };
        // As gets no new name here, unlike in Held. Actions does not ask for the sex, so one line
        // has to serve both, and a clip named there must be called the same for women and men.
        takes.AddRange(woman ? Shared().Select(t => t.As(Hers)) : Shared());
        takes.AddRange(woman ? Aloft("woman").Select(t => t.As(Hers)) : Aloft("man"));
        // Solving a take is the slow part, so takes are worked on side by side. AsOrdered keeps
        // the list in the order built above, which the search by part of a name relies on.
        // Whatever the Movement constructor calls must not write to state shared between takes.
        return takes.AsParallel().AsOrdered().Select(t => new Movement(t)).ToList();
    }

    /// <summary>
    /// Each sex is built when its clips are first asked for, so a caller who needs one does not pay
    /// for the other. Lazy lets one thread build while others wait, and an exception thrown while
    /// building is thrown again at every later request.
    /// </summary>
    static readonly Lazy<Clip[]> His = new(() => For(woman: false).Select(m => Export.Clip(m)).ToArray()),
        _hers = new(() => For(woman: true).Select(m => Export.Clip(m)).ToArray());

    /// <summary>
    /// Hands out the kept array itself, so a caller that changes an element changes it for all
    /// later callers.
    /// </summary>
    public static Clip[] Clips(bool woman) => (woman ? _hers : His).Value;

    /// <summary>Numbers of the game's actions. A weapon group only lists what differs from "default".</summary>
    public static ActionLine[] Actions(bool east) =>
    [
        new("default", 0, "standcity"), new("default", 1, "walk", Gait.Walk.Speed), new("default", 7, "run", Gait.Run.Speed),
        new("default", 6, "standbattle"), new("default", 2, "attack01"), new("default", 5, "attack02"), new("default", 16, "attack03"),
        new("default", 17, "attack01"), new("default", 28, "sword_combo"),
        new("default", 26, "cast_ready"), new("default", 27, "cast_shoot"), new("default", 40, "cast_ready"), new("default", 41, "cast_shoot"),
        new("default", 42, "cast_hold"), new("default", 43, east ? "cast_summon" : "cast_great"), new("default", 44, "sword_great"),
        new("sword", 44, "sword_command"),
        new("default", 91, "attack03"), new("default", 92, "attack02"), new("default", 3, "hit"), new("default", 9, "hardhit"),
        new("default", 22, "block"),
        new("default", 4, "die"), new("default", 62, "down"), new("default", 63, "downwait"), new("default", 64, "downdamage"),
        new("default", 24, "downup"), new("default", 66, "downdie"), new("default", 79, "stun"), new("default", 38, "pickup"),
        new("default", 80, "vendor01"), new("default", 13, "sitground"), new("default", 14, "sitbreath"), new("default", 15, "sitstand"),
        new("spear", 0, "spear_rest"), new("spear", 1, "spear_walk", Gait.Walk.Speed), new("spear", 7, "spear_run", Gait.Run.Speed),
        .. Blows("spear", "spear_ready", "spear_thrust"), new("spear", 16, "spear_pierce"), new("spear", 28, "spear_combo"),
        new("spear", 44, "spear_great"),
        // Whatever leaves the left hand free is carried with a shield.
        .. new[] { "sword", "onehand_sword", "onehand_staff" }.SelectMany(one => (ActionLine[])[
            new(one, 0, "shield_rest"), new(one, 1, "shield_walk", Gait.Walk.Speed), new(one, 7, "shield_run", Gait.Run.Speed),
            new(one, 26, "shield_cast_ready"), new(one, 27, "shield_cast_shoot"), new(one, 40, "shield_cast_ready"),
            new(one, 41, "shield_cast_shoot"),
            new(one, 42, "shield_cast_hold"), new(one, 43, east ? "shield_cast_summon" : "shield_cast_great")
        ]),
        new("twohand_sword", 0, "twohand_rest"), new("twohand_sword", 1, "twohand_walk", Gait.Walk.Speed),
        new("twohand_sword", 7, "twohand_run", Gait.Run.Speed), .. Blows("twohand_sword", "twohand_ready", "twohand_swing"),
        new("twohand_sword", 44, "twohand_great"), new("dual_axe", 44, "axe_great"), new("dagger", 44, "dagger_combo"),
        new("twohand_staff", 0, "staff_rest"), new("twohand_staff", 6, "staff_ready"),
        new("onehand_staff", 6, "staff_ready"),
        .. new[] { "dagger", "dual_axe" }.SelectMany(pair => (ActionLine[])[
            new(pair, 0, "pair_rest"), new(pair, 1, "pair_walk", Gait.Walk.Speed), new(pair, 7, "pair_run", Gait.Run.Speed), .. Hurt(pair, "pair"),
            new(pair, 38, "pair_pickup"), new(pair, 13, "pair_sitground"), new(pair, 14, "pair_sitbreath"), new(pair, 15, "pair_sitstand"),
            new(pair, 24, "pair_downup")
        ]),
        .. Hurt("spear", "spear"), .. Hurt("twohand_sword", "twohand"),
        .. Blows("dagger", "dagger_ready", "dagger_slash", "dagger_fang"), .. Blows("dual_axe", "axe_ready", "axe_hew", "axe_whirl"),
        .. Blows("harf", "harp_ready", "harp_play"), new("harf", 26, "harp_play"), new("harf", 27, "harp_play"), new("harf", 28, "harp_combo"),
        new("harf", 42, "harp_play"), new("harf", 43, "harp_combo"),
        new("harf", 13, "harp_sitground"), new("harf", 14, "harp_sitbreath"), new("harf", 15, "harp_sitstand"),
        // The game has one group for all that shoots: bows in the east, crossbows in the west.
        .. east ? (ActionLine[])[
            new("bow", 0, "bow_rest"), new("bow", 1, "bow_walk", Gait.Walk.Speed), new("bow", 7, "bow_run", Gait.Run.Speed),
            .. Blows("bow", "bow_ready", "bow_shot"), .. Hurt("bow", "bow"),
            new("bow", 4, "bow_die"), new("bow", 38, "bow_pickup"), new("bow", 13, "bow_sitground"), new("bow", 14, "bow_sitbreath"),
            new("bow", 15, "bow_sitstand"), new("bow", 62, "bow_down"), new("bow", 63, "bow_downwait"), new("bow", 64, "bow_downdamage"),
            new("bow", 66, "bow_downdie"), new("bow", 24, "bow_downup"), new("bow", 26, "bow_shot"), new("bow", 27, "bow_shot"),
            new("bow", 28, "bow_combo"), new("bow", 40, "bow_draw"), new("bow", 91, "bow_aim"), new("bow", 41, "bow_loose"),
            new("bow", 42, "bow_ready"), new("bow", 43, "bow_great"), new("bow", 44, "bow_great")
        ] : [
            .. Blows("bow", "crossbow_ready", "crossbow_shot"), new("bow", 26, "crossbow_shot"), new("bow", 27, "crossbow_shot"),
            new("bow", 28, "crossbow_combo"), new("bow", 42, "crossbow_ready"), new("bow", 44, "crossbow_combo")
        ],
    ];

    /// <summary>
    /// The ready stance and the two plain attacks of a group. Without a second clip both attacks
    /// share the first: the spear plays "spear_thrust" for 2 and 5, while the dagger has
    /// "dagger_slash" for 2 and "dagger_fang" for 5.
    /// </summary>
    static ActionLine[] Blows(string group, string ready, string first, string? second = null) =>
        [new(group, 6, ready), new(group, 2, first), new(group, 5, second ?? first)];

    /// <summary>
    /// Group and clip prefix are separate because they can differ: "twohand_sword" uses
    /// "twohand_block", and dagger and dual_axe share the "pair" clips. A prefix passed here needs
    /// all four clips in Shared, three from Struck and the block listed by itself.
    /// </summary>
    static ActionLine[] Hurt(string group, string clips) =>
        [new(group, 3, clips + "_hit"), new(group, 9, clips + "_hardhit"), new(group, 22, clips + "_block"), new(group, 79, clips + "_stun")];
}
