namespace Humans;

/// <summary>Sets finished models on the stage.</summary>
public static class Exhibit
{
    /// <summary>Draws a model on its own bones or on a wearer's; pieces can be left out by name.</summary>
    public static void Place(this Stage stage, Model model, Matrix4x4[] bones, Matrix4x4 at, Func<string, bool>? shown = null)
    {
        foreach (var (piece, mesh) in model.On(bones).Where(p => shown?.Invoke(p.Piece.Name) ?? true))
            stage.Camera.Add(mesh, at, piece.Look, piece.Texture);
    }

    /// <summary>Hangs a thing on a bone of the wearer, upright as it was modelled. A handle is moved into the palm.</summary>
    public static void Hang(this Stage stage, Model thing, Model wearer, Matrix4x4[] bones, Matrix4x4 at, Vector2? handle = null,
        float radius = 0.14f)
    {
        int b = Array.FindIndex(wearer.Bones, x => x.Name == (thing.HangsOn == "" ? "Bip01 R HandMid" : thing.HangsOn));
        Matrix4x4.Invert(wearer.Posed()[b], out var rest);
        rest.Translation = default;
        var place = Vector3.Zero;
        if (handle is { } h)
        {
            var grip = Vector3.TransformNormal(new(h, 0), rest);
            place = new((radius - 0.18f) * 0.45f - grip.X, 0, radius * 0.96f + 0.025f - grip.Z);
        }
        stage.Place(thing, [.. thing.Posed().Select(m => m * rest * Matrix4x4.CreateTranslation(place) * bones[b])], at);
    }
}
