/*
 * Walks the bones of a finished model, works out where each lies in the T-pose and yields a text
 * for every departure from a fixed table; no text means nothing was found. Findings picks the
 * table by the length of the palm, checks bones by index, then the pieces' weights and points and
 * the clips' keys. BodyFindings is separate, as only heroes with clips must have the full set of
 * named pieces. Neither changes the model.
 */
namespace Humans;

/// <summary>Compares the skeletons of finished models with what the game was promised. The numbers stand here a second time on purpose.</summary>
public static class SkeletonCheck
{
    /// <summary>
    /// Places are from the middle outwards and from the ground up, at size 1. A 0 is no promise but
    /// means that this coordinate goes unchecked.
    /// </summary>
    static readonly (string Name, float Out, float Up)[] Middle =
        [("", 0, 9.87f), (" Pelvis", 0, 9.87f), (" Spine", 0, 11), (" Spine1", 0, 12.8f), (" Neck1", 0, 15), (" Head", 0, 16)];

    static readonly (string Name, float Out, float Up)[] Arm =
    [
        ("UpperArm", 2, 14.4f), ("Forearm", 4.7f, 14.4f), ("Hand", 7.3f, 14.4f), ("Finger0", 0, 0), ("Finger01", 0, 0), ("Finger1", 8.35f, 14.4f),
        ("Finger11", 0, 14.4f), ("Finger2", 8.35f, 14.4f), ("Finger21", 0, 14.4f)
    ],
        Leg = [("Thigh", 1, 9.6f), ("Calf", 1, 5.2f), ("Foot", 1, 1)],
        Robe = [("Lap", 1, 9.6f), ("Lap1", 1, 5.2f), ("Seat", 1, 9.6f), ("Seat1", 1, 5.2f)];

    static IEnumerable<(string Name, Vector2 Place)> Promised(bool female)
    {
        IEnumerable<(string, Vector2)> Side((string Name, float Out, float Up)[] bones, string letter, int side) =>
            bones.Select(b => ($"Bip01 {letter} {b.Name}", new Vector2(b.Out * side, b.Up)));
        float palm = 7.3f + (female ? 0.85f : 0.90f);
        // The order is part of the promise, since Findings compares by index. It makes 43 bones: 6
        // in the middle, 18 of the arms, 3 of the palms, 6 of the legs, 2 of the cape and 8 of the
        // robe.
        return [
            .. Middle.Select(b => ("Bip01" + b.Name, new Vector2(b.Out, b.Up))), .. Side(Arm, "L", 1), .. Side(Arm, "R", -1),
            ("Bip01 R HandMid", new(-palm, 14.4f)), ("Bip01 L HandMid2", new(palm, 14.4f)), ("Bip01 L HandMid", new(palm, 14.4f)),
            .. Side(Leg, "L", 1), .. Side(Leg, "R", -1),
            ("Bip01 Cape", new(0, 10.2f)), ("Bip01 Cape1", new(0, 6.8f)), .. Side(Robe, "L", 1), .. Side(Robe, "R", -1)
        ];
    }

    /// <summary>What is wrong with a model of a person or of something worn. Size is 1 except for inhabitants.</summary>
    public static IEnumerable<string> Findings(Model model)
    {
        // Bone 24 is the right palm, 0.85 from the wrist for her and 0.90 for him; bone 5 is the
        // head, 1 above the neck. Their ratio is free of size, and 0.88 parts the two. A model
        // with too few bones is taken as his, which does no harm as the count is reported next.
        bool female = model.Bones.Length > 24 && model.Bones[24].Position.X / model.Bones[5].Position.Y < 0.88f;
        var promised = Promised(female).ToArray();
        if (model.Bones.Length != promised.Length)
        {
            yield return $"{model.Bones.Length} bones";
            yield break;
        }
        // The root is promised at 9.87, so its height gives the scale, and all places are divided
        // by it before comparing.
        float size = model.Bones[0].Position.Y / 9.87f;
        var turns = new Quaternion[promised.Length];
        var places = new Vector3[promised.Length];
        for (int b = 0; b < promised.Length; b++)
        {
            var (name, parent, position, rotation) = model.Bones[b];
            if (name != promised[b].Name) yield return $"bone {b} is {name}, not {promised[b].Name}";
            if (parent >= b) yield return $"{name} comes before its parent";
            // Bones are stored relative to their parents. Turns and places are summed up from the
            // root, which works only if a parent has been handled before its children.
            turns[b] = parent < 0 ? rotation : turns[parent] * rotation;
            places[b] = parent < 0 ? position : places[parent] + Vector3.Transform(position, turns[parent]);
            var (at, place) = (places[b] / size, promised[b].Place);
            if (place.X != 0 && MathF.Abs(at.X - place.X) > 0.002f || place.Y != 0 && MathF.Abs(at.Y - place.Y) > 0.002f)
                yield return $"{name} lies at {at:0.00}";
            // Palms and fingers are meant, not the thumb: Finger0 and Finger01 contain neither
            // name.
            bool hand = name.Contains("Hand") || name.Contains("Finger1") || name.Contains("Finger2");
            if (!hand) continue;
            float side = name.Contains(" L ") ? 1 : -1;
            Vector3 x = Vector3.Transform(Vector3.UnitX, turns[b]), z = Vector3.Transform(Vector3.UnitZ, turns[b]);
            // In the T-pose the x axis must point outwards along the arm and z straight down.
            if ((x - new Vector3(side, 0, 0)).Length() > 0.001f || (z + Vector3.UnitY).Length() > 0.001f)
                yield return $"axes of {name}: x {x:0.00}, z {z:0.00}";
        }
        foreach (var piece in model.Pieces)
        {
            if (piece.Skin.Length != piece.Mesh.Vertices.Count)
                yield return $"{piece.Name}: {piece.Skin.Length} weights for {piece.Mesh.Vertices.Count} points";
            if (piece.Skin.Any(s => MathF.Abs(s.Share.X + s.Share.Y + s.Share.Z + s.Share.W - 1) > 0.001f))
                yield return $"{piece.Name}: weights don't add up";
            // One broken number makes the whole sum NaN or infinite, so a single test covers all
            // six.
            if (piece.Mesh.Vertices.Any(v => !float.IsFinite(v.Position.LengthSquared() + v.Normal.LengthSquared())))
                yield return $"{piece.Name}: broken points";
            if (piece.Mesh.Vertices.Count > 0 && piece.Mesh.Vertices.Min(v => v.Position.Y) < -0.1f)
                yield return $"{piece.Name} reaches below the ground";
        }
        // A track may have no places and only turn; if it has any, there must be one for each
        // time. Every track needs at least one key, because its last time is read.
        foreach (var clip in model.Clips)
            if (clip.Tracks.Any(t => t.Times.Length != t.Turns.Length || t.Places.Length > 0 && t.Places.Length != t.Times.Length
                || t.Times[^1] > clip.Seconds + 0.01f))
                yield return $"{clip.Name}: keys don't match";
    }

    static readonly string[] Parts =
    [
        "face", "hair", "torso_upper", "torso_lower", "pelvis", "arm_upper", "arm_lower", "thigh", "calf", "foot", "hand",
        "torso_upper_tunic", "pelvis_trousers", "foot_shoes",
    ];

    /// <summary>Bodies show and hide their pieces by name.</summary>
    public static IEnumerable<string> BodyFindings(Model body)
    {
        var names = body.Pieces.Select(p => p.Name).ToArray();
        // Sorted on both sides, so order is free, but a missing, extra or doubled name is
        // reported.
        if (!names.Order().SequenceEqual(Parts.Order())) yield return "pieces: " + string.Join(" ", names);
        foreach (var a in body.Actions) if (body.Clips.All(c => c.Name != a.Clip)) yield return $"no clip {a.Clip} for action {a.Group} {a.Id}";
    }
}
