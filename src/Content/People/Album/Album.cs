/*
 * Renders named pictures for judging clothed people, weapons and movements by eye. Pages maps a
 * name to the method that draws it, while Clip takes the name of a movement. A page either hands a
 * whole row, rack or street to the stage, or loops itself: place a figure, shoot, clear the
 * camera, collect the bitmap, and save the tiles at the end. Strips, scenes and rolling pictures
 * go through a Film on the same stage. The pages share that stage, the table of movements and
 * three people who are dressed on first use.
 */
namespace Humans;

/// <summary>The pictures that show whether people look right, by name.</summary>
public sealed class Album(Stage stage)
{
    static readonly (bool East, Kind Kind)[] Classes =
        [(true, Kind.Heavy), (true, Kind.Light), (true, Kind.Cloth), (false, Kind.Heavy), (false, Kind.Light), (false, Kind.Cloth)];

    /// <summary>
    /// Stands for empty hands wherever a row wants a person together with the things held.
    /// </summary>
    static readonly Thing?[] Nothing = [];

    /// <summary>
    /// A new dictionary on every read, but nothing is drawn until one of its actions is called.
    /// Some names differ from their methods: "grips" runs Hands, "heroes" runs Players and "models"
    /// runs Finished.
    /// </summary>
    public Dictionary<string, Action> Pages => new()
    {
        ["armour"] = Armours, ["looks"] = Looks, ["degrees"] = Degrees, ["rack"] = Rack, ["town"] = Town, ["costumes"] = Costumes,
        ["grips"] = Hands, ["faces"] = Faces, ["heroes"] = Players, ["helmets"] = Helmets,
        ["moves"] = Moves, ["scene"] = Scene, ["blows"] = Blows, ["steps"] = Steps, ["rolling"] = Rolling, ["models"] = Finished,
        ["starters"] = Starters, ["elbows"] = Elbows, ["laps"] = Laps, ["spirit"] = stage.Winged, ["crowd"] = stage.Crowds,
    };

    /// <summary>
    /// Dresses one person and fills the hands. The number settles the face, the age and a man's
    /// hair, so the same number with the same country and sex gives the same head under different
    /// clothes.
    /// </summary>
    static (Person, Thing?[]) Fighter(bool east, Kind kind, bool female, Rank look, int number, string arm)
    {
        var style = female ? HairStyle.Long : number % 2 == 0 ? HairStyle.Swept : HairStyle.Short;
        // The last argument of the face is its age, which cycles through 0.1, 0.18 and 0.26 with
        // the number.
        var shape = BodyShape.Of(female) with { Face = FaceShape.Of(number, female, east, 0.1f + 0.08f * (number % 3)), Style = style };
        List<Thing?> held = [Arsenal.Make(east, arm, look)];
        // A name ending in "_r" is one of a pair: "dagger_r" also brings "dagger_l". The four
        // names below get a shield, and other weapons leave the hands with that one thing.
        if (arm.EndsWith("_r")) held.Add(Arsenal.Make(east, arm[..^1] + "l", look));
        else if (arm is "sword" or "blade" or "staff" or "darkstaff") held.Add(Arsenal.Make(east, "shield", look));
        return (Person.Dressed(Armour.Set(east, kind, shape, look)), held.ToArray());
    }

    /// <summary>Three classes of each country, both sexes, plainest and richest look.</summary>
    void Armours()
    {
        foreach (bool east in new[] { true, false })
        {
            // Indexed by i % 6, so each pair of entries arms the man and the woman of one class,
            // in the order of Kind.
            string[] arms = east ? ["sword", "tblade", "bow", "blade", "sword", "spear"]
                : ["sword", "tsword", "crossbow", "dagger_r", "staff", "tstaff"];
            // i counts through sex, then class, then look. For i = 9 in the east: a woman, since 9
            // is odd, (Kind)(3 / 2) = 1, look 9 / 6 * 2 = 2, number 89 and the weapon arms[3],
            // "blade".
            stage.Row("armour-" + Country(east), Enumerable.Range(0, 12).Select(i =>
                Fighter(east, (Kind)(i % 6 / 2), i % 2 == 1, i / 6 * 2, i + (east ? 80 : 100), arms[i % 6])).ToArray(), 7.4f, 900, tall: 24.5f);
        }
    }

    /// <summary>One class through its three looks.</summary>
    void Looks()
    {
        foreach (var (east, kind) in Classes)
        {
            // The eastern and western cases for Heavy and Light come before the open ones, since
            // the first match wins; what is left for each country is Cloth.
            string arm = (east, kind) switch
            {
                (true, Kind.Heavy) => "tblade",
                (true, Kind.Light) => "bow",
                (true, _) => "sword",
                (_, Kind.Heavy) => "tsword",
                (_, Kind.Light) => "crossbow",
                _ => "tstaff"
            };
            // Six people: i / 2 gives looks 0, 0, 1, 1, 2, 2, with a man and a woman for each.
            stage.Row($"looks-{Country(east)}-{kind}".ToLower(),
                Enumerable.Range(0, 6).Select(i => Fighter(east, kind, i % 2 == 1, i / 2, i + 60, arm)).ToArray());
        }
    }

    /// <summary>Each class through its eight degrees.</summary>
    void Degrees()
    {
        // Only the person is taken from Fighter, so the hands stay empty whatever weapon is named.
        // The constant number 60 keeps the face alike along the row, which leaves the clothes as
        // the difference.
        foreach (var (east, kind) in Classes) foreach (bool female in new[] { false, true })
            stage.Row($"degrees-{Country(east)}-{kind}-{(female ? "her" : "his")}".ToLower(),
                [.. Enumerable.Range(1, Rank.Degrees).Select(degree => (Fighter(east, kind, female, Rank.Of(degree), 60, "sword").Item1, Nothing))]);
    }

    /// <summary>What a new hero wears, from near: from all sides, walking and striking.</summary>
    void Starters()
    {
        foreach (var (east, kind) in Classes)
        {
            var views = new List<SKBitmap>();
            foreach (bool female in new[] { false, true })
            {
                // The steps of dressing are done by hand here instead of through Person.Dressed,
                // because only some parts of the set are to be worn.
                var wear = Armour.Set(east, kind, Heroes.Shape(east, female), 0);
                var body = Body.Build(wear.Shape);
                // The clothes are finished against the body without its hair, then the body
                // against nothing, and only then are both put together.
                Person.Finish(wear.Parts, body.Where(p => p.Name != "hair"));
                Person.Finish(body, []);
                // Parts of the set in other slots than chest, legs and feet are dropped.
                var person = Person.Wearing(wear.Shape, body, wear.Parts.Where(p => p.Slot is Slot.Chest or Slot.Legs or Slot.Feet), false);
                Pose still = Poses.Armed(Arsenal.Make(east, "sword", 0), 0, true), walk = Movements[female]["walk"].At(0.3f),
                    run = Movements[female]["run"].At(0.1f), strike = Movements[female]["attack01"].At(0.4f);
                // Seven views for each sex, which is the 7 given to Tiles below; a view added here
                // must change that number too.
                foreach (var (pose, turn) in new[] { (still, 0f), (still, -40), (still, 90), (still, 180), (walk, -50), (run, 150), (strike, -20) })
                {
                    stage.Place(person, pose, Stage.Turned(turn), Arsenal.Make(east, "shield", 0));
                    views.Add(stage.Camera.Shoot(520, 720, new(0, 13, -40), new(0, 10.2f, 0), 19, Stage.Warm));
                    // Without this the figure just shot would still stand in the next view.
                    stage.Camera.Clear();
                }
            }
            stage.Save(Stage.Tiles(views, 7), $"starters-{Country(east)}-{kind}".ToLower());
        }
    }

    /// <summary>Job suits of both countries, standing and from near in movement, then the feast clothes.</summary>
    void Costumes()
    {
        (Person, Thing?[]) Of(bool female, bool east, int number, Func<BodyShape, Wear> dress) => (Person.Dressed(dress(BodyShape.Of(female) with
        {
            Face = FaceShape.Of(number, female, east),
            Style = female ? HairStyle.Tied : HairStyle.Short
        })), Nothing);
        // Both rounds use the same numbers, so person i has the same face in "suits" and
        // "finer-suits". For i = 9: western, a woman, (Job)(3 / 2) = 1, face number 39.
        foreach (bool isFiner in new[] { false, true })
            stage.Row(isFiner ? "finer-suits" : "suits", Enumerable.Range(0, 12).Select(i =>
                Of(i % 2 == 1, i < 6, i + 30, shape => JobSuits.Make((Job)(i % 6 / 2), i < 6, shape, isFiner))).ToArray(), 7.4f, 900, tall: 24.5f);
        foreach (var job in Enum.GetValues<Job>()) Moving(job);
        stage.Row("dresses", [
            Of(true, false, 6, Dresses.Angel), Of(false, false, 5, Dresses.Angel), Of(true, true, 9, Dresses.Plain), Of(false, true, 8, Dresses.Plain)
        ]);
        // Picked by i / 2 below, so each mask is seen on a man and a woman. The first two go to
        // eastern faces and the last two to western ones, because i < 4 decides the country.
        Func<BodyShape, Wear>[] masks = [Masquerade.Horns, Masquerade.Tricorne, Masquerade.WitchHat, Masquerade.FoxMask];
        stage.Row("masquerade", Enumerable.Range(0, 8).Select(i => Of(i % 2 == 1, i < 4, i + 40, shape =>
        {
            // Suit and mask are both built for the same shape. The mask's parts join the suit's
            // list, and its word on falling hair replaces the suit's, so the suit must be made
            // first.
            var wear = Masquerade.Devil(shape);
            var mask = masks[i / 2](shape);
            wear.Parts.AddRange(mask.Parts);
            wear.LetsHairFall = mask.LetsHairFall;
            return wear;
        })).ToArray(), 7.4f, 900, tall: 24.5f);
    }

    /// <summary>Where skin or lining would come through sleeves.</summary>
    void Moving(Job job)
    {
        // Two countries, two sexes and seven moments give 28 views, in rows of seven for one
        // person.
        var views = new List<SKBitmap>();
        foreach (bool east in new[] { true, false }) foreach (bool female in new[] { false, true })
        {
            var person = Person.Dressed(JobSuits.Make(job, east, Heroes.Shape(east, female)));
            foreach (var (clip, at, turn) in new[]
                { ("standbattle", 0.2f, 90f), ("walk", 0.3f, 130), ("run", 0.1f, -120), ("attack01", 0.25f, 100), ("attack01", 0.4f, -60),
                ("attack02", 0.4f, 150), ("sitbreath", 0.5f, 110) })
            {
                stage.Place(person, Movements[female][clip].At(at), Stage.Turned(turn));
                // The camera aims at height 7 for a clip whose name starts with "sit" and at 12
                // otherwise, as a seated body would slip out of this narrow view.
                views.Add(stage.Camera.Shoot(400, 400, new(0, 14, -40), new(0, clip.StartsWith("sit") ? 7 : 12, 0), 14, Stage.Warm));
                stage.Camera.Clear();
            }
        }
        stage.Save(Stage.Tiles(views, 7), $"suits-{job}".ToLower());
    }

    /// <summary>Every armour from behind the elbow that bends most, with the arm below it that the game may leave.</summary>
    void Elbows()
    {
        foreach (var (east, kind) in Classes)
        {
            var views = new List<SKBitmap>();
            foreach (bool female in new[] { false, true })
            {
                var person = Person.Dressed(Armour.Set(east, kind, Heroes.Shape(east, female), 0), thorough: false);
                foreach (string clip in new[]
                    { "bow_shot", "crossbow_shot", "harp_play", "spear_thrust", "cast_ready", "attack01", "cheer", "dance" })
                {
                    // The pose comes with an offset of 0 for the left arm or ArmR - ArmL for the
                    // right. Added to any left arm joint, it gives the same joint of the chosen
                    // arm, which needs both arms to be numbered in the same order.
                    var (pose, side) = Sharpest(Movements[female][clip]);
                    // Moves a joint from its place at rest to its place in the pose.
                    Vector3 At(Joint joint) => Vector3.Transform(Rig.Place[(int)joint + side], Rig.Matrices(pose)[(int)joint + side]);
                    // The vector from the middle between upper arm joint and hand to the elbow
                    // points out of the bend, so the camera set along it looks at the outside of
                    // the elbow.
                    Vector3 elbow = At(Joint.ForearmL), outward = Vector3.Normalize(elbow - (At(Joint.ArmL) + At(Joint.HandL)) / 2);
                    stage.Place(person, pose, Matrix4x4.Identity);
                    views.Add(stage.Camera.Shoot(300, 300, elbow + outward * 14 + new Vector3(0, 2, 0), elbow, 16, Stage.Warm));
                    stage.Camera.Clear();
                }
            }
            stage.Save(Stage.Tiles(views, 8), $"elbows-{Country(east)}-{kind}".ToLower());
        }
    }

    /// <summary>Robes and dresses over legs that sit, kneel, ride, stoop, run and fall.</summary>
    void Laps()
    {
        foreach (bool female in new[] { false, true })
        {
            var shape = BodyShape.Of(female);
            var views = new List<SKBitmap>();
            // Seven garments, each a row of the eight views listed below; the cloth sets appear in
            // looks 0 and 2.
            foreach (var wear in new[]
                { Armour.Set(true, Kind.Cloth, shape, 0), Armour.Set(true, Kind.Cloth, shape, 2), Armour.Set(false, Kind.Cloth, shape, 0),
                Armour.Set(false, Kind.Cloth, shape, 2), JobSuits.Make(Job.Trader, true, shape), Dresses.Angel(shape), Dresses.Plain(shape) })
            {
                var person = Person.Dressed(wear, thorough: false);
                foreach (var (clip, at, turn) in new[]
                    { ("sitbreath", 0f, -35f), ("sitbreath", 0, 90), ("sitbreath", 0, 160), ("sitground", 0.42f, -50), ("cart_stand01", 0, -50),
                    ("pickup", 0.33f, 50), ("run", 0.1f, -60), ("die", 0.6f, -60) })
                {
                    // The cart clip gets its ground 9 lower than the others, so the ground is laid
                    // anew for every view.
                    stage.Ground(high: clip.StartsWith("cart") ? -9 : 0);
                    stage.Place(person, Movements[female][clip].At(at), Stage.Turned(turn));
                    views.Add(stage.Camera.Shoot(300, 300, new(0, 14, -40), new(0, 5.5f, 0), 21, Stage.Warm));
                    stage.Camera.Clear();
                }
            }
            stage.Save(Stage.Tiles(views, 8), $"laps-{(female ? "her" : "his")}");
        }
    }

    /// <summary>The moment of a movement at which an elbow is bent most, and how far that arm's joints are from those of the left one.</summary>
    static (Pose Pose, int Side) Sharpest(Movement movement)
    {
        // Moments are Length * i / 40 for i from 0 to 39, so the very end of the movement is not
        // looked at.
        const int moments = 40;
        // W of a unit quaternion is the cosine of half the angle turned, so the smallest one
        // belongs to the sharpest bend: 90 degrees give 0.71 and 120 degrees give 0.5. The sign is
        // dropped because a quaternion and its negative are the same turn. Among equals the
        // earliest moment wins, and the left arm before the right.
        return Enumerable.Range(0, moments).Select(i => movement.At(movement.Length * i / moments))
            .SelectMany(pose => new[] { (pose, 0), (pose, Joint.ArmR - Joint.ArmL) })
            .MinBy(it => MathF.Abs(it.pose.Turns[(int)Joint.ForearmL + it.Item2].W));
    }

    /// <summary>Each kind of weapon through its eight degrees.</summary>
    void Rack()
    {
        // Degrees count from 1, so the range runs from 1 to Rank.Degrees inclusive.
        foreach (var (east, kind) in Arms)
            stage.Rack($"rack-{Country(east)}-{kind}",
                _ => [.. Enumerable.Range(1, Rank.Degrees).Select(d => Arsenal.Make(east, kind, Rank.Of(d)))], 1, 5);
    }

    /// <summary>
    /// The country travels with the kind because Arsenal.Make needs both; a name such as "sword"
    /// alone would not say which one is meant. Eastern kinds come first.
    /// </summary>
    static IEnumerable<(bool East, string Kind)> Arms => Arsenal.East.Select(k => (true, k)).Concat(Arsenal.West.Select(k => (false, k)));

    void Town()
    {
        foreach (bool east in new[] { true, false })
        {
            // Numbers are odd in the east and even in the west, so no two of these people share
            // one. The crowds below take 1 to 8 and 41 to 48 for the same end.
            stage.Street("street-" + Country(east), [.. Townsfolk.Roles.Select((role, i) => Townsfolk.Make(role, i * 2 + (east ? 1 : 2), east))]);
            stage.Street("crowd-" + Country(east), [.. Enumerable.Range(east ? 1 : 41, 8).Select(number => Townsfolk.Anybody(number, east))]);
        }
    }

    void Hands()
    {
        var views = new List<SKBitmap>();
        int k = 0;
        // Shields are left out, as this page is about hands round a handle.
        foreach (var (east, arm) in Arms.Where(a => a.Kind != "shield"))
        {
            // k is raised here, before the lines below read it, so the order matters. The first
            // weapon has k = 1: a man, look 2, (Kind)1; the second a woman, look 1, (Kind)2.
            var shape = BodyShape.Of(++k % 2 == 0);
            var thing = Arsenal.Make(east, arm, 1 + k % 2);
            views.Add(stage.Grip(Person.Dressed(Armour.Set(east, (Kind)(k % 3), shape, 1)), Poses.Armed(thing, 0), thing));
        }
        stage.Save(Stage.Tiles(views, 4), "grips");
    }

    void Faces()
    {
        var views = new List<SKBitmap>();
        // The entries are sex, country, age, number and hair. Only the man of age 0.95 passes the
        // 0.9 below and gets a beard.
        foreach (var (female, east, age, number, style) in new[]
            { (false, false, 0.1f, 5, HairStyle.Short), (true, true, 0.1f, 6, HairStyle.Long), (false, true, 0.95f, 2, HairStyle.Short),
            (true, false, 0.2f, 9, HairStyle.Braid), (false, true, 0.2f, 12, HairStyle.Swept), (true, false, 0.2f, 4, HairStyle.Tied) })
            views.Add(stage.Face(Person.Dressed(new(BodyShape.Of(female) with
            {
                Face = FaceShape.Of(number, female, east, age),
                Style = style,
                Beard = age > 0.9f ? 1.4f : 0
            }))));
        stage.Save(Stage.Tiles(views, 2), "faces");
    }

    /// <summary>All looks that a new player can choose.</summary>
    void Players()
    {
        // The query is lazy: the faces are shot when the spread below runs through it, once. The
        // number of looks is asked for each country, so the two may differ.
        var views = from east in new[] { true, false } from female in new[] { false, true }
            from look in Enumerable.Range(0, Heroes.Looks(east).Length)
            select stage.Face(Person.Dressed(PlainClothes.Cut(east, Heroes.Shape(east, female, look))));
        stage.Save(Stage.Tiles([.. views], 4), "heroes");
    }

    /// <summary>What each hat and helmet leaves to be seen of every hero's hair.</summary>
    void Helmets()
    {
        foreach (var (east, kind) in Classes)
        {
            // The inner loop is over looks, so all the men's heads come before the women's.
            var views = from female in new[] { false, true } from look in Enumerable.Range(0, Heroes.Looks(east).Length)
                select stage.Face(Person.Dressed(Armour.Set(east, kind, Heroes.Shape(east, female, look), 0)), last: 140);
            stage.Save(Stage.Tiles([.. views], 2), $"helmets-{Country(east)}-{kind}".ToLower());
        }
    }

    /// <summary>Kneeling, running, arms out, from behind: where clothes would tear.</summary>
    void Moves()
    {
        foreach (var (east, kind) in Classes)
        {
            // Light is shown on a woman, the other classes on men. The weapons are thrown away,
            // which keeps the hands clear of the clothes.
            var (person, _) = Fighter(east, kind, kind == Kind.Light, 2, 70, "sword");
            // The same person stands six times. The first switch gives the pose and the second the
            // turn for the same index, so they must be changed together: 4 and 5 share the
            // standing pose and are seen at 165 and 85 degrees, while 0 and 1 take the default of
            // -30.
            stage.Row($"moves-{Country(east)}-{kind}".ToLower(), Enumerable.Repeat((person, Nothing), 6).ToArray(), 9, 700, i => i switch
            {
                0 => Poses.Kneel,
                1 => Poses.Run(0.1f),
                2 => Poses.Run(0.6f),
                3 => new Pose(),
                _ => Poses.Stand
            }, 25, i => i switch
            {
                2 => -70,
                3 => 0,
                4 => 165,
                5 => 85,
                _ => -30
            });
        }
    }

    static string Country(bool east) => east ? "east" : "west";

    /// <summary>
    /// The outer key is true for a woman. Names must be unique within one sex, or ToDictionary
    /// throws while the class is being set up. The type is written Humans.Moves because plain Moves
    /// means the page method here.
    /// </summary>
    static readonly Dictionary<bool, Dictionary<string, Movement>> Movements = new()
    {
        [false] = Humans.Moves.For(woman: false).ToDictionary(m => m.Name), [true] = Humans.Moves.For(woman: true).ToDictionary(m => m.Name)
    };

    /// <summary>
    /// Dressed at the first use and then shared by all pages that show them, so a page must not
    /// change them. All three wear look 1.
    /// </summary>
    static readonly Lazy<Person> Man = new(() => Person.Dressed(Armour.Set(false, Kind.Light, Heroes.Shape(false, false), 1))),
        Woman = new(() => Person.Dressed(Armour.Set(true, Kind.Light, Heroes.Shape(true, true), 1))),
        Lady = new(() => Person.Dressed(Armour.Set(true, Kind.Cloth, Heroes.Shape(true, true), 1)));

    /// <summary>Four people in the middle of something.</summary>
    void Scene() => new Film(stage).Scene("scene", (Woman.Value, Movements[true]["bow_shot"], 0.55f, -75, -17, 2),
        (Man.Value, Movements[false]["attack01"], 0.39f, -50, -4.5f, -3), (Lady.Value, Movements[true]["cast_ready"], 0.9f, 10, 7, 4),
        (Man.Value, Movements[false]["axe_hew"], 0.42f, 60, 20, 0));

    /// <summary>Finished models put together by the game's rules: a dressed runner with a sword, an archer, wings, a flag and inhabitants.</summary>
    void Finished()
    {
        // Looked up by full path below, so a missing model throws KeyNotFoundException, and a
        // repeated name throws here.
        var all = People.All().Where(m => !m.Name.Contains("europe/w")).ToDictionary(m => m.Name);
        string his = "res/item/china/man_item/", hers = "res/item/china/woman_item/", avatar = "res/item/avatar/avatar_";
        Model man = all["res/char/china/man_wanderer.bsr"], woman = all["res/char/china/woman_wanderer.bsr"];
        stage.Ground();
        // Draws a body with other models over it. "kept" names the pieces of the body itself that
        // stay visible; its other pieces are left out, since the worn models take their place.
        void Wear(Model body, string clip, float time, float turn, float x, string[] worn, string[] kept, Action<Matrix4x4[], Matrix4x4>? more = null)
        {
            // One set of bones serves the body, all that is worn and whatever "more" hangs on it,
            // which keeps them together in the pose.
            var bones = body.Posed(clip, time);
            var at = Stage.Turned(turn, x);
            stage.Place(body, bones, at, kept.Contains);
            // A piece whose name starts with Hair.Fallen is drawn only if it also ends in
            // "_wanderer", which fits the two bodies used here. Other pieces are always drawn.
            foreach (string w in worn) stage.Place(all[w], bones, at, name => !name.StartsWith(Hair.Fallen) || name.EndsWith("_wanderer"));
            more?.Invoke(bones, at);
        }
        // Set(his, "heavy_07") gives six paths, from heavy_07_ha.bsr to heavy_07_fa.bsr in the
        // man's folder.
        string[] Set(string folder, string style) => [.. new[] { "ha", "sa", "ba", "aa", "la", "fa" }.Select(e => $"{folder}{style}_{e}.bsr")];
        Wear(man, "attack01", 0.42f, -40, -27, Set(his, "heavy_07"), ["face", "hand"],
            (bones, at) => stage.Hang(all["res/item/china/weapon/sword_07.bsr"], man, bones, at, new(-0.149f, -0.149f), 0.15f));
        Wear(woman, "bow_shot", 0.5f, -60, -17, Set(hers, "light_04"), ["face", "hand"],
            (bones, at) => stage.Hang(all["res/item/china/weapon/bow_04.bsr"], woman, bones, at, new(0.927f, -0.167f), 0.13f));
        // Hair and arms of the body stay visible under this dress. The wings are hung without a
        // handle, so they are not moved into a palm.
        Wear(woman, "standcity", 1, -12, -6, [avatar + "w_angel_wing_dress.bsr"], ["face", "hand", "hair", "arm_upper", "arm_lower"],
            (bones, at) => stage.Hang(all[avatar + "w_angel_wing.bsr"], woman, bones, at));
        Wear(man, "greeting", 0.6f, 14, 7, [his + "avatar_trader_02.bsr", "res/item/avatar/e060529_golddragonflag_m.bsr"], ["face", "hand"]);
        foreach (var (name, x, turn) in new[] { ("smith", 15.5f, 5f), ("grandmother", 22, 20), ("guard", 28.5f, 12) })
        {
            var m = all[$"res/npc/china/{name}.bsr"];
            stage.Place(m, m.Posed("standcity", 2), Stage.Turned(turn, x));
        }
        // The camera stands 120 in front of the people and fog starts at 130, just behind them. A
        // shadow radius of 42 takes in the row, which runs from -27 to 28.5.
        stage.Save(stage.Camera.Shoot(2000, 900, new(0, 15, -120), new(0, 11.5f, 0), 14.2f, Stage.Warm with
        {
            ShadowRadius = 42,
            FogStart = 130,
            FogEnd = 420
        }), "models");
    }

    /// <summary>
    /// Sixteen moments make two lines of eight for each person.
    /// </summary>
    void Steps() => new Film(stage).Strip("steps", [(Man.Value, Movements[false]["walk"]), (Lady.Value, Movements[true]["run"])], 16, 90);

    /// <summary>Moving pictures that browsers play.</summary>
    void Rolling()
    {
        foreach (string name in new[] { "walk", "run" })
            new Film(stage).Roll("rolling-" + name, [(Man.Value, Movements[false][name]), (Lady.Value, Movements[true][name])]);
    }

    void Blows()
    {
        // Goes through Clip, so these names must exist among the man's movements.
        foreach (string name in new[] { "attack01", "dagger_slash", "axe_hew", "crossbow_shot", "harp_play" }) Clip(name);
        new Film(stage).Path(Man.Value, Movements[false]["attack01"], -60);
    }

    /// <summary>Eight moments of one movement from the side and from in front; "her-" before the name shows the woman.</summary>
    public void Clip(string name)
    {
        // "her-walk" looks up "walk" among the woman's movements, but the picture keeps the full
        // name, so it does not overwrite the man's.
        bool her = name.StartsWith("her-");
        var movement = Movements[her].GetValueOrDefault(her ? name[4..] : name) ?? throw new KeyNotFoundException(
            $"The album has no page {name}, and nobody moves so: it has {string.Join(", ", Pages.Keys)}.");
        new Film(stage).Sheet(her ? Woman.Value : Man.Value, movement, name);
    }
}
