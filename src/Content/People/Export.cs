namespace Humans;

/// <summary>Carries finished parts, things and movements into the form in which models leave the library.</summary>
static class Export
{
    /// <summary>Clothes or a body on the shared skeleton. Pictures wider than the given pixels are scaled down.</summary>
    public static Model Worn(string name, BodyShape shape, IEnumerable<Part> parts, Clip[]? clips = null,
        ActionLine[]? actions = null, int wide = 512)
    {
        var pieces = parts.Select(p => Piece(p, GameSkeleton.Index)).Select(p => p with { Texture = Scaled(p.Texture, wide) }).ToArray();
        return new(name, shape.Female ? GameSkeleton.Woman : GameSkeleton.Man, pieces, clips ?? []) { Actions = actions ?? [] };
    }

    /// <summary>
    /// One draw for a whole file: the game gives all materials of a garment the same surface anyway, by words in its path. What shines by itself
    /// stays apart.
    /// </summary>
    public static Model OnePiece(this Model model, int picture = 512)
    {
        var look = Surface(model.Name);
        var solid = model.Pieces.Where(p => !p.Look.Blend).ToArray();
        return model with { Pieces = [solid.Join(solid[0].Name, look, picture), .. model.Pieces.Where(p => p.Look.Blend)] };
    }

    /// <summary>The piece of coloured plates. The game lets it shine like metal; grey ones it knows by their paint.</summary>
    public const string Metal = "metal";

    /// <summary>Coloured plates apart from the cloth and leather of the same garment, which may have their colour.</summary>
    public static Model MetalApart(this Model model)
    {
        var metal = model.Pieces.ToLookup(p => !p.Look.Blend && p.Look.Metallic > 0.2f);
        if (!metal[true].Any()) return model.OnePiece();
        var plates = metal[true].ToArray().Join(Metal, Surface(model.Name), 512);
        return !metal[false].Any() ? model with { Pieces = [plates] }
            : model with { Pieces = [.. (model with { Pieces = [.. metal[false]] }).OnePiece().Pieces, plates] };
    }

    /// <summary>People of the town never undress: skin, cloth and metal are one piece each.</summary>
    static Model Dressed(this Model model)
    {
        static (string Name, Look Look) Kind(Piece p) => p.Look.Wrap > 0.43f ? ("skin", Body.Skin with
        {
            TwoSided = true
        }) : p.Look.Metallic > 0.5f ? ("metal", Stuff.Steel) : ("clothes", Stuff.Linen with
        {
            Smoothness = 0.22f
        });
        return model with
        {
            Pieces = model.Pieces.GroupBy(Kind)
                .Select(g => g.ToArray().Join(g.Key.Name, g.Key.Look, g.Key.Name == "metal" ? 256 : 512, p => p.Name == "face" ? 4 : 1)).ToArray()
        };
    }

    static Look Surface(string path) => path.Contains("heavy_") ? new(0.46f, 0.40f, 0.2f, 0.1f, TwoSided: true)
        : path.Contains("light_") ? new(0.34f, 0.20f, 0.2f, 0.1f, TwoSided: true) : new(0.26f, 0.08f, 0.25f, 0.1f, TwoSided: true);

    static SKBitmap? Scaled(SKBitmap? picture, int wide) => picture == null || picture.Width <= wide ? picture : picture.Resize(
        new SKImageInfo(wide, picture.Height * wide / picture.Width), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    /// <summary>A weapon or shield: one root, and a node at each end of the blade for trails and glows.</summary>
    public static Model Held(string name, Thing thing)
    {
        var points = thing.Parts.SelectMany(p => p.Points).ToArray();
        float tip = points.Min(p => p.Z);
        Vector3 start = new(thing.Handle, MathF.Min(0.16f * tip, -0.85f)), end = new(thing.Handle, tip);
        if (thing.Name == "crossbow") (start, end) = (new(-0.8f, thing.Handle.Y, -0.95f), new(points.Min(p => p.X), thing.Handle.Y, -0.95f));
        Studio.Bone Node(string n, int parent, Vector3 at) => new(n, parent, at, Quaternion.Identity);
        Studio.Bone[] bones = [Node("root", -1, Vector3.Zero), Node("ai_start", 0, start), Node("ai_end", 0, end)];
        return new(name, thing.Nock is { } nock ? [.. bones, Node("nock", 0, nock)] : bones, OneOf(thing), [])
        {
            HangsOn = thing is { Side: > 0, Strapped: false } ? "Bip01 L HandMid2" : ""
        };
    }

    /// <summary>In the hand the game gives all of it one surface: it is one draw, and one more for each light and for a string.</summary>
    static Piece[] OneOf(Thing thing)
    {
        if (thing.Nock is { } nock)
        {
            var still = thing.Without("string");
            still.Nock = null;
            return [.. OneOf(still), .. thing.Parts.Except(still.Parts).Select(p => String(p, nock))];
        }
        var pieces = thing.Parts.ToLookup(p => p.Look.Emission == default, p => new Piece(p.Name, p.Rigid(), [], p.Texture, p.Look));
        return [
            pieces[true].ToArray().Join(thing.Name, Smithy.Steel with { Smoothness = 0.5f, Metallic = 0.5f }, 512),
            .. pieces[false].GroupBy(p => p.Look).Select(g => g.ToArray().Join(g.First().Name, g.Key, 24))
        ];
    }

    /// <summary>Its middle hangs on the last bone, its ends on the first.</summary>
    static Piece String(Part part, Vector3 nock) => new(part.Name, part.Rigid(),
        [.. part.Points.Select(p => new SkinWeight((byte)(Vector3.Distance(p, nock) < 0.3f ? 3 : 0), 0, 0, 0, Vector4.UnitX))], null, part.Look);

    public static Piece Piece(Part part, Func<int, int> index) =>
        new(part.Name, part.Rigid(), part.Weights.Select(w => Skin(w, index)).ToArray(), part.Texture, part.Look);

    /// <summary>The four strongest joints.</summary>
    static SkinWeight Skin(float[] weights, Func<int, int> index)
    {
        Span<int> best = [0, 0, 0, 0];
        Span<float> share = [0, 0, 0, 0];
        for (int j = 0; j < weights.Length; j++)
        {
            int at = 3;
            if (weights[j] <= share[at]) continue;
            while (at > 0 && weights[j] > share[at - 1])
            {
                share[at] = share[at - 1];
                best[at] = best[at - 1];
                at--;
            }
            share[at] = weights[j];
            best[at] = j;
        }
        var sum = new Vector4(share[0], share[1], share[2], share[3]);
        return new((byte)index(best[0]), (byte)index(best[1]), (byte)index(best[2]), (byte)index(best[3]),
            sum / (share[0] + share[1] + share[2] + share[3]));
    }

    /// <summary>A movement in the bones' own axes. Stoop bends the back by so many degrees.</summary>
    public static Clip Clip(Movement movement, float stoop = 0)
    {
        var tracks = new List<Track>();
        for (int j = 0; j < Rig.Count; j++)
        {
            var parent = Rig.Parent(j);
            Quaternion own = GameSkeleton.Axes((Joint)j), above = j == 0 ? Quaternion.Identity : Quaternion.Inverse(GameSkeleton.Axes(parent)),
                bent = Stoop((Joint)j, stoop);
            var (times, turns, places) = movement.Keyed(j);
            var rest = Rig.Place[j] - (j == 0 ? Vector3.Zero : Rig.Place[(int)parent]);
            tracks.Add(new(GameSkeleton.Index(j), times, turns.Select(q => above * bent * q * own).ToArray(),
                places.Select(p => Vector3.Transform(rest + p, above)).ToArray(), []));
        }
        return new(movement.Name, movement.Length, movement.Loops, tracks.ToArray());
    }

    static Quaternion Stoop(Joint joint, float degrees) => Turns.About(Vector3.UnitX, degrees * joint switch
    {
        Joint.Spine => -1,
        Joint.Chest => -0.8f,
        Joint.Neck => 0.4f,
        Joint.Head => 0.8f,
        _ => 0
    });

    /// <summary>Somebody of the town: figure, clothes and what they carry are one model with a few movements.</summary>
    public static Model Inhabitant(string name, Citizen citizen)
    {
        var thing = citizen.Held;
        bool female = citizen.Person.Shape.Female;
        var moves = Moves.AtWork(thing, female);
        var parts = citizen.Person.Parts.ToList();
        if (thing != null)
        {
            var held = Grips.Carried(thing, moves[0].At(0), female, out var hand);
            parts.AddRange(thing.Parts.Select(p => p.On(hand, held)));
        }
        return Worn(name, citizen.Person.Shape, parts, moves.Select(m => Clip(m, citizen.Stoop)).ToArray(),
            [new("default", 0, "standcity"), new("default", 1, "walk", moves[2].Speed)]).Dressed().Sized(citizen.Size);
    }
}
