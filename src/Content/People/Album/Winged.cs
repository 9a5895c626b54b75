/*
 * Renders one picture of two scenes, spirit forms at dusk above and flyers in daylight below.
 * Winged loads the models once by name, and Spirit and Flyer each put a figure together from a
 * body and avatar models. The pieces of a figure share one set of bones and one placing, which
 * keeps them fitted to each other. Both scenes go through the same camera, one after the other.
 */
namespace Humans;

/// <summary>The spirit form, and people who fly, from finished models as the game puts them together.</summary>
static class WingedPages
{
    const string Avatar = "res/item/avatar/avatar_";
    static readonly Vector3 Red = new(1, 0.24f, 0.3f), Blue = new(0.24f, 0.64f, 1), Yellow = new(1, 0.8f, 0.22f);

    /// <summary>Standing, gliding, breaking out, striking; below people on the wing.</summary>
    public static void Winged(this Stage stage)
    {
        // Names are the keys by which Body, Spirit and Flyer find their models; a name that is
        // missing or comes twice throws.
        var all = People.All().Where(m => m.Name.Contains("/char/") || m.Name.Contains("/avatar/")).ToDictionary(m => m.Name);
        var dusk = Stage.Warm with
        {
            ShadowRadius = 52,
            FogStart = 130,
            FogEnd = 420,
            Zenith = new(0.16f, 0.20f, 0.34f),
            Horizon = new(0.42f, 0.36f, 0.42f),
            FogColour = new(0.42f, 0.36f, 0.42f),
            SunStrength = 1.3f
        };
        stage.Ground();
        stage.Spirit(all, false, "stand", 0.3f, -22, -36, Red);
        stage.Spirit(all, true, "stand", 1.0f, 16, -19, Blue);
        stage.Spirit(all, false, "run", 0.1f, -52, 0, Red);
        stage.Spirit(all, true, "shot", 0.40f, -16, 18, Yellow);
        stage.Spirit(all, false, "shot", 0.60f, -42, 34, Red);
        var above = stage.Camera.Shoot(2000, 800, new(0, 20, -120), new(0, 12.5f, 0), 17.5f, dusk);

        // Shooting leaves the parts on the camera, so without this the spirits would stand among
        // the flyers. The ground goes too and has to be laid again.
        stage.Camera.Clear();
        stage.Ground();
        stage.Flyer(all, false, 0.1f, -70, -22);
        stage.Flyer(all, true, 0.5f, -35, 0);
        stage.Flyer(all, false, 0.5f, 150, 22);
        var below = stage.Camera.Shoot(2000, 800, new(0, 20, -120), new(0, 12.5f, 0), 13.5f, Stage.Warm with
        {
            ShadowRadius = 42,
            FogStart = 130,
            FogEnd = 420
        });
        // One across puts the scenes over each other, 2000 by 1600 in all.
        stage.Save(Stage.Tiles([above, below], 1), "spirit");
    }

    static Model Body(Dictionary<string, Model> all, bool her) => all[$"res/char/{(her ? "china/woman_wanderer" : "europe/man_adventurer")}.bsr"];

    /// <summary>The game shows the form a fifth larger and lifts it while it glides.</summary>
    static void Spirit(this Stage stage, Dictionary<string, Model> all, bool her, string clip, float time, float turn, float x, Vector3 light)
    {
        var body = Body(all, her);
        string form = Avatar + (her ? "w" : "m") + "_zuzazo";
        var bones = body.Posed($"zuzazo1_{(her ? "woman" : "man")}_{clip}", time);
        // The lift comes before the scaling and grows with it: 2.8 becomes 3.36 units. Turning and
        // moving follow, so the figure keeps its place in the row.
        var at = Matrix4x4.CreateTranslation(0, clip == "run" ? 2.8f : 0, 0) * Matrix4x4.CreateScale(1.2f) * Stage.Turned(turn, x);
        // Only face and hands come from the body; the form brings the rest, and other pieces of
        // the body would be drawn along with it.
        stage.Place(body, bones, at, name => name is "face" or "hand");
        stage.Place(all[form + "_hat.bsr"], bones, at);
        stage.Place(Lit(all[form + ".bsr"], light), bones, at);
    }

    static void Flyer(this Stage stage, Dictionary<string, Model> all, bool her, float time, float turn, float x)
    {
        var body = Body(all, her);
        string wings = Avatar + (her ? "w" : "m") + "_angel_wing";
        var bones = body.Posed((her ? "woman" : "man") + "_avatar_fly", time);
        var at = Matrix4x4.CreateTranslation(0, her ? 2 : 0, 0) * Stage.Turned(turn, x);
        // The dress leaves more of the body open than the spirit form does, so hair and arms are
        // kept as well.
        stage.Place(body, bones, at, name => name is "face" or "hand" or "hair" or "arm_upper" or "arm_lower");
        stage.Place(all[wings + "_dress.bsr"], bones, at);
        stage.Hang(all[wings + ".bsr"], body, bones, at);
    }

    /// <summary>Wings of light in a colour, as the game tints them.</summary>
    static Model Lit(Model model, Vector3 hue) => model with
    {
        Pieces = model.Pieces.Select(p =>
        {
            // Only blended pieces take the hue; solid ones pass through unchanged. The mesh is
            // built anew because the model in the dictionary is used again: the woman's form is
            // lit blue for one figure and yellow for another, and painting the vertices in place
            // would carry over.
            if (!p.Look.Blend) return p;
            var mesh = new Mesh();
            mesh.Indices.AddRange(p.Mesh.Indices);
            mesh.Vertices.AddRange(p.Mesh.Vertices.Select(v => v with { Colour = new(hue, 1) }));
            return p with { Mesh = mesh };
        }).ToArray()
    };
}
