/*
 * Makes the light that follows a weapon: a ribbon along the blade's real path and a fixed crescent
 * before the caster. SpawnMirageSlashTrail starts both, while SpawnContinuousMirageRibbon gives
 * the ribbon alone and returns it so that it can be stopped early. MirageLook chooses colour and
 * texture for both, so they match except for their usual alpha. The crescent's mesh is kept in
 * host state and shared by the arcs.
 */
namespace Client;

// The light that a blade leaves in the air.
public static partial class QelVfxPlayer
{
    /// <summary>
    /// Arcs on screen share this mesh, so nothing may be written to it for a single blow; colour
    /// belongs in the material.
    /// </summary>
    sealed class SlashShape
    {
        public readonly Mesh Mesh = CreateCurvedSlashRibbonMesh(16, 6.4f, 11.4f, -66, 66);
    }

    /// <summary>Null when there is no blade. Stop it when the blow is broken off.</summary>
    public static QelWeaponMirageRibbon? SpawnContinuousMirageRibbon(QelSkillDef? sk, QelCharacterAssembler? asm, float activeDur, bool leftHand)
    {
        // Hilt and tip are points in the weapon's own space; the ribbon turns them into world
        // places as the weapon moves.
        if (activeDur <= 0.05f || !asm || !asm.TryGetWeaponBladeSegment(leftHand, out var weapon, out var hilt, out var tip) || !weapon) return null;
        var (color, texture) = MirageLook(sk, 0.65f);
        // A length of 150 gives 0.2 seconds. Lengths from 11 to 90 end at 0.12 and those from 210
        // at 0.28, while a shorter one counts as not set.
        float life = sk == null || sk.mirageLen < 11 ? 0.16f : Math.Clamp(sk.mirageLen / 750f, 0.12f, 0.28f);
        var ribbon = new Node(leftHand ? "Vfx_WeaponMirageRibbon_L" : "Vfx_WeaponMirageRibbon").Add<QelWeaponMirageRibbon>();
        ribbon.Init(weapon, hilt, tip, texture, color, activeDur, life);
        return ribbon;
    }

    static (Color Color, Texture Texture) MirageLook(QelSkillDef? sk, float usualAlpha)
    {
        if (sk == null) return (new(1, 0.92f, 0.65f, usualAlpha), FirstOf(GetSoftGlowTexture(), "vfx/etc_mirage_sword_normal"));
        // The mirage colour falls back on the cast colour, and that on gold. An alpha of 0.05 or
        // less counts as not set.
        var color = ParseHexColor(sk.mirageHex, ParseHexColor(sk.castColorHex, new(1, 0.85f, 0.45f)));
        return (color.WithAlpha(sk.mirageAlpha > 0.05f ? MathF.Min(sk.mirageAlpha, 1) : usualAlpha),
            FirstOf(GetSoftGlowTexture(), sk.mirageTex, "vfx/etc_mirage_sword_smash"));
    }

    /// <summary>A ribbon and a crescent of light in front of the caster; thrusts and blows from above get the ribbon alone.</summary>
    /// <param name="slashRotDeg">NaN: at random.</param>
    public static void SpawnMirageSlashTrail(QelSkillDef? sk, QelCharacterAssembler? asm, float dur, float slashRotDeg)
    {
        if (!asm) return;
        SpawnContinuousMirageRibbon(sk, asm, MathF.Max(dur, 0.24f), leftHand: false);
        if (sk != null && IsWithoutArc(sk.baseCode)) return;
        var (color, texture) = MirageLook(sk, 0.72f);
        var facing = -asm.Node.Forward;
        // A given angle of 45 leaves the crescent level, and 90 rolls it by 45 degrees.
        float roll = float.IsNaN(slashRotDeg) ? Rng.Range(-32f, 32f) : slashRotDeg - 45;
        var arc = new Node("Vfx_SlashArc")
        {
            Position = asm.Node.Position + new Vector3(0, 10.2f, 0) + facing * 1.4f,
            Rotation = Angles.LookRotation(facing) * Angles.Euler(0, 0, roll),
        };
        var renderer = arc.Add<MeshRenderer>();
        (renderer.Mesh, renderer.CastsShadow) = (HostState<SlashShape>.Value.Mesh, false);
        renderer.Material = MakeVfxMaterial(texture, color, additive: true);
        arc.Add<QelTimedExpandFade>().Init(0.24f, 0.88f, 1.18f);
    }

    /// <summary>
    /// The parts may stand anywhere in the code, but upper and lower case must match.
    /// </summary>
    static bool IsWithoutArc(string baseCode) => baseCode.Contains("DOWNATTACK", StringComparison.Ordinal)
        || baseCode.Contains("SMASH_", StringComparison.Ordinal) || baseCode.Contains("CHAIN_", StringComparison.Ordinal)
        || baseCode.Contains("SPECIAL_", StringComparison.Ordinal);

    /// <summary>A lying crescent that opens to +z.</summary>
    static Mesh CreateCurvedSlashRibbonMesh(int segs, float innerR, float outerR, float startDeg, float endDeg)
    {
        const float EndWidth = 0.6f;
        // 16 segments have 17 pairs of corners, 34 in all. The inner corner is even and the outer
        // odd, the order that Strip.Indices expects.
        int corners = segs * 2 + 2;
        var mesh = new Mesh("QelCurvedSlashRibbon")
        {
            Positions = new Vector3[corners],
            Uvs = new Vector2[corners],
            Colors = new uint[corners],
            Indices = Strip.Indices(segs),
        };
        for (int i = 0; i <= segs; i++)
        {
            // At the last step rounding makes the sine slightly negative, and a broken power of
            // that would be NaN, hence the Max before Pow. The belly is 0 at the tips, where the
            // band is 0.6 wide, and 1 in the middle, where it is 5 wide.
            float a = (float)i / segs, belly = Math.Clamp(MathF.Pow(MathF.Max(MathF.Sin(MathF.PI * a), 0), 0.45f), 0, 1);
            var (sin, cos) = MathF.SinCos((startDeg + (endDeg - startDeg) * a) * Angles.ToRadians);
            var way = new Vector3(sin, 0, cos);
            (mesh.Positions[i * 2], mesh.Positions[i * 2 + 1]) = (way * Scalar.Lerp(outerR - EndWidth, innerR, belly), way * outerR);
            (mesh.Uvs[i * 2], mesh.Uvs[i * 2 + 1]) = (new(a, 0), new(a, 1));
            mesh.Colors[i * 2] = mesh.Colors[i * 2 + 1] = Color.White.WithAlpha(MathF.Sin(MathF.PI * a)).Packed;
        }
        mesh.RecomputeNormals();
        mesh.Apply();
        return mesh;
    }
}
