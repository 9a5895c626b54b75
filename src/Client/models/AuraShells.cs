/*
 * Puts one or two glowing shells around the shown meshes of a reinforced thing, by its level.
 * AttachEquipAuraShell is the way in: LookOf gives colours and streaks, SizesOf gives distance and
 * brightness, Make turns them into materials, and Wrap hangs a shell on a part. The parts of one
 * thing share the same near and far material. GlowOf reads the same LookOf table, so a colour
 * changed there changes both shells and glow.
 */
namespace Client;

/// <summary>Shells of light about reinforced weapons and shields: copies of their meshes, a little larger, along which streaks run.</summary>
static class AuraShells
{
    const string NamePrefix = "SealAuraShell";

    static readonly Prop OptionTex = Prop.Named("_OptionTex"), ColorA = Prop.Named("_ColorA"), ColorB = Prop.Named("_ColorB"),
        ShellParams = Prop.Named("_ShellParams"), ScrollParams = Prop.Named("_ScrollParams");

    readonly record struct Look(Color A, Color B, string Texture);

    /// <summary>
    /// Levels 8 and 9 look like 5 and 6, while 7 has a look of its own. From 15 up the look stays
    /// the same, and anything below 5 falls to the last row.
    /// </summary>
    static Look LookOf(int optLevel) => optLevel switch
    {
        >= 15 => new(new(0.996f, 0.996f, 0.003f), new(1, 0.92f, 0.28f), "option_texture20"),
        14 => new(new(0.313f, 0.996f, 0.294f), new(0.52f, 1, 0.45f), "option_texture15"),
        13 => new(new(0.039f, 0.039f, 0.902f), new(0.14f, 0.24f, 1), "option_texture13"),
        12 => new(new(0.8f, 0, 0), new(1, 0.12f, 0.06f), "option_texture14"),
        11 => new(new(0, 0.4f, 0), new(0.08f, 0.68f, 0.14f), "option_texture13"),
        10 => new(new(0.313f, 0, 0.466f), new(0.52f, 0.08f, 0.72f), "option_texture20"),
        6 or 9 => new(new(0.992f, 0.996f, 0.51f), new(0.831f, 0.231f, 0), "option_texture14"),
        5 or 8 => new(new(0.996f, 0.173f, 0.51f), new(0.902f, 0.122f, 0.761f), "option_texture13"),
        7 => new(new(0.388f, 0.502f, 0.89f), new(0.094f, 0.58f, 0.38f), "option_texture20"),
        _ => new(new(1, 1, 1), new(0.988f, 1, 0.69f), "option_texture13"),
    };

    /// <summary>The colour in which a thing of that level glows.</summary>
    public static Color GlowOf(int optLevel)
    {
        var look = LookOf(optLevel);
        // 35% of the way from B to A: at level 12 red goes from 1 towards 0.8 and ends at 1 - 0.35
        // × 0.2 = 0.93.
        var mixed = Vector4.Lerp(look.B.Vector, look.A.Vector, 0.35f);
        return new(mixed.X, mixed.Y, mixed.Z, mixed.W);
    }

    /// <summary>How far each shell stands off and how bright it is; a distance of 0 means no outer shell.</summary>
    static (float Inner, float InnerLight, float Outer, float OuterLight) SizesOf(int optLevel)
    {
        // Runs from 0 at level 8 to 1 at 15 and stays there, so the inner distance grows from 0.24
        // to 0.34. It is negative below 8, but those levels take the fixed rows.
        float high = MathF.Min((optLevel - 8) / 7f, 1);
        return optLevel switch
        {
            <= 4 => (0.08f, 0.48f, 0, 0),
            5 => (0.14f, 0.72f, 0.26f, 0.28f),
            6 => (0.18f, 0.84f, 0.34f, 0.38f),
            7 => (0.22f, 0.96f, 0.42f, 0.48f),
            _ => (0.24f + 0.1f * high, 1.06f + 0.32f * high, 0.48f + 0.2f * high, 0.58f + 0.28f * high),
        };
    }

    public static void AttachEquipAuraShell(Node thing, int optLevel, bool isShield)
    {
        if (optLevel < 3) return;
        var look = LookOf(optLevel);
        var (inner, innerLight, outer, outerLight) = SizesOf(optLevel);
        // Scroll rises from 0.32 at level 3 to 0.58 at 13 and above.
        float larger = isShield ? 1.12f : 1, scroll = 0.32f + 0.26f * Math.Clamp((optLevel - 3) / 10f, 0, 1), tile = isShield ? 0.38f : 0.44f;
        var near = Make(look, inner * larger, innerLight, 1.45f, isShield, scroll, tile, 3060);
        var far = outer <= 0 ? null : Make(look, outer * larger, outerLight, 1.95f, isShield, scroll * 0.78f, tile * 0.85f, 3058);
        var parts = new List<MeshRenderer>();
        thing.Collect(parts, alsoInactive: true);
        foreach (var part in parts)
        {
            // Shells from an earlier call carry the prefix and are passed over, else they would
            // get shells of their own. The part inside them is not: another call gives it another
            // set.
            if (!part.Mesh || !part.IsShown || part.Name.StartsWith(NamePrefix, StringComparison.Ordinal)) continue;
            Wrap(part, NamePrefix + "_Inner", near);
            if (far) Wrap(part, NamePrefix + "_Outer", far);
        }
    }

    static Material Make(in Look look, float expand, float light, float edgePower, bool isShield, float scroll, float tile, int order)
    {
        var material = new Material("QEL/EquipAuraShell") { Order = order };
        var streaks = Resources.Load<Texture>("QEL/Textures/" + look.Texture);
        if (!streaks) streaks = Resources.Load<Texture>("QEL/Textures/option_texture13");
        material.Set(OptionTex, streaks);
        material.Set(ColorA, look.A);
        material.Set(ColorB, look.B);
        material.Set(ShellParams, new Vector4(expand, light, edgePower, isShield ? 1 : 0));
        material.Set(ScrollParams, new Vector4(scroll, -scroll, 3.14f, tile));
        return material;
    }

    static void Wrap(MeshRenderer part, string name, Material material)
    {
        // The shell takes its part's own mesh at no other scale; the distance comes from the
        // expand value in its material.
        var shell = new Node(name, part.Node) { Layer = part.Node.Layer }.Add<MeshRenderer>();
        (shell.Mesh, shell.Material) = (part.Mesh, material);
        shell.CastsShadow = false;
    }
}
