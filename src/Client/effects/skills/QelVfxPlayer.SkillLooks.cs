namespace Client;

// Where a blow or skill lands: light by the kind of skill, without an effect file.
public static partial class QelVfxPlayer
{
    /// <summary>Nothing for a player who does not want to see the effect that it stands in for.</summary>
    public static void SpawnSkillImpactVfx(QelSkillDef? sk, Vector3 targetPos, bool isAoe)
    {
        // A hit without a skill gets a plain golden burst, and the player's option is not asked.
        if (sk == null)
        {
            SpawnHitBurst(targetPos, new(1, 0.85f, 0.35f), 5.5f);
            return;
        }
        if (QelEfpRuntime.IsRefusedByOption(sk.hitEfp)) return;
        var cast = ParseHexColor(sk.castColorHex, new(1, 0.82f, 0.35f)).WithAlpha(0.95f);
        // Without a hit colour of its own the skill keeps its cast colour throughout.
        var hit = ParseHexColor(sk.hitColorHex, cast).WithAlpha(0.95f);
        var hitTex = FirstOf(GetSoftGlowTexture(), sk.hitTex, "vfx/demage");
        var ringTex = FirstOf(GetRingTexture(), sk.castTex, "vfx/circle_double");
        // A radius of 40 gives 24, 10 is raised from 6 to 10, and 60 is held at 34. A single
        // target gets 11 whatever the radius says.
        float size = isAoe && sk.aoeRadius > 1 ? Math.Clamp(0.6f * sk.aoeRadius, 10, 34) : 11;
        switch (sk.vfxKind)
        {
            case "stealth" or "wall" or "aura" or "imbue" or "speed":
                Ring(0.5f, cast, 14, 0.75f, 120);
                Ring(7.5f, hit, 12, 0.6f, -140);
                Burst(9.5f, cast, 11, 0.45f, 0.7f, 1.5f);
                break;
            case "meteor":
                SpawnMeteorDrop(targetPos, cast, hit, hitTex, ringTex, size);
                break;
            case "pillar":
                SpawnElementalPillar(targetPos, cast, hit, hitTex, ringTex, size, 0.48f);
                break;
            case "holy" or "heal":
                Ring(0.45f, hit, 15, 0.85f, 95);
                SpawnElementalPillar(targetPos, hit, cast, hitTex, ringTex, 10, 0.65f);
                break;
            case "note":
                Ring(0.55f, cast, size * 1.5f, 0.55f, 180);
                Ring(4.5f, hit, size * 1.25f, 0.48f, -160);
                Burst(9, cast, 9, 0.4f, 0.6f, 1.5f);
                break;
            case "nova" or "frost":
                Burst(8.5f, hit, size * 1.15f, 0.42f, 0.6f, 1.75f);
                Ring(0.45f, cast, size * 1.6f, 0.55f, 135);
                SpawnRadialSpikes(targetPos, hit, 6, size * 0.55f, 0.45f, hitTex);
                break;
            case "spin":
                ringTex = FirstOf(ringTex, sk.mirageTex);
                Ring(6.5f, cast, size * 1.4f, 0.36f, 540);
                Burst(8.5f, hit, 10, 0.3f, 0.7f, 1.75f);
                break;
            case "curse":
                Ring(0.45f, cast, 14, 0.65f, -120);
                Burst(9, hit, 10, 0.48f, 0.6f, 1.65f);
                break;
            // A null or unknown kind lands here too.
            default:   // a blow
                Burst(8.5f, hit, isAoe ? size : 9, 0.3f, 0.6f, 1.75f);
                Ring(0.45f, cast, isAoe ? size * 1.35f : 9.5f, 0.34f, 120);
                break;
        }

        void Burst(float height, Color color, float scale, float seconds, float from, float to) =>
            SpawnBillboardBurst(targetPos + new Vector3(0, height, 0), color, scale, seconds, hitTex, from, to);
        void Ring(float height, Color color, float scale, float seconds, float spin) =>
            SpawnGroundRing(targetPos + new Vector3(0, height, 0), color, scale, seconds, ringTex, spin);
    }

    /// <summary>The first picture that exists, else the one that is given.</summary>
    internal static Texture FirstOf(Texture standIn, params ReadOnlySpan<string> keys)
    {
        // The order of the keys is their rank, so callers put the skill's own picture before the
        // common ones.
        foreach (string key in keys) if (ResolveVfxTex(key) is var texture && texture) return texture;
        return standIn;
    }

    static void SpawnElementalPillar(Vector3 pos, Color cCol, Color hCol, Texture hTex, Texture rTex, float width, float dur)
    {
        SpawnGroundRing(pos + new Vector3(0, 0.45f, 0), cCol, width * 1.65f, dur + 0.14f, rTex, 150);
        // Getting the soft glow here means that no hit picture was found; only then is lightning
        // tried for the beam. The test relies on GetSoftGlowTexture giving the same texture at
        // each call.
        var beam = hTex == GetSoftGlowTexture() ? FirstOf(hTex, "vfx/lightning") : hTex;
        // The two planes stand 90 degrees apart, so from a side where one is seen edge-on the
        // other shows its full width. The second is paler.
        foreach (float yaw in (ReadOnlySpan<float>)[22, 112])
        {
            var color = yaw > 90 ? Color.Lerp(hCol, Color.White, 0.45f) : hCol;
            var plane = LightQuad.Make("Vfx_BeamPlane", null, new(MathF.Max(width * 0.85f, 8), 26, 1), MakeVfxMaterial(beam, color, additive: true));
            plane.SetLocalPose(pos + new Vector3(0, 12, 0), Angles.Yaw(yaw));
            plane.Add<QelTimedExpandFade>().Init(dur, 0.7f, 1.35f);
        }
        SpawnBillboardBurst(pos + new Vector3(0, 10, 0), Color.Lerp(cCol, Color.White, 0.35f), width * 1.2f, dur * 0.85f, hTex, 0.55f, 1.55f);
    }

    static void SpawnRadialSpikes(Vector3 pos, Color col, int count, float radius, float dur, Texture tex)
    {
        for (int i = 0; i < count; i++)
        {
            // Dividing by the count spreads six spikes at 0, 60 and so on to 300 degrees; the last
            // does not fall on the first.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / count);
            SpawnBillboardBurst(pos + new Vector3(cos * radius, 5.5f, sin * radius), col, 6.2f, dur, tex, 0.5f, 1.35f);
        }
    }
}
