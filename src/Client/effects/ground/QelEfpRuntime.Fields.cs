/*
 * Starts ground effects: each method that spawns one checks its input, puts nodes in the world and
 * hands the running over to a component on them. An empty path or a missing skill means that
 * nothing appears. The sanctuary field also depends on shared state, the ActiveInstance of
 * QelHarmonyFieldBehaviour, through which the old field is shut down before a new one is made.
 */
namespace Client;

// Ice trails, waves and the healing circle on the ground.
public static partial class QelEfpRuntime
{
    const int MostWaves = 12;

    public static void SpawnGroundIceTrail(string? efpPath, Vector3 originPos, Vector3 baseForward, float[]? angleOffsetsDeg, float speedUnitsPerSec,
        float maxDist, float stepDist, float lingerSec, int fadeInMs, int fadeOutMs, Color tint)
    {
        if (string.IsNullOrEmpty(efpPath) || angleOffsetsDeg is not { Length: > 0 }) return;
        new Node("QelGroundIceTrail_" + Path.GetFileNameWithoutExtension(efpPath)) { Position = originPos }.Add<QelGroundIceTrailSpawner>().Begin(
            efpPath, originPos, baseForward, angleOffsetsDeg, speedUnitsPerSec, maxDist, stepDist, lingerSec, fadeInMs, fadeOutMs, tint);
    }

    public static void SpawnRadialGroundWaves(string? efpPath, Vector3 center, float speed, int waveCount, float lifeSec, Color tint)
    {
        if (string.IsNullOrEmpty(efpPath)) return;
        // A speed of 100 gives a pace of 65; 5 or less counts as not set and gives 55.
        float pace = speed > 5 ? 0.65f * speed : 55, life = Math.Clamp(lifeSec, 0.4f, 3.2f);
        int count = Math.Clamp(waveCount, 1, MostWaves);
        for (int i = 0; i < count; i++)
        {
            var place = center + new Vector3(0, 0.6f, 0);
            // Four waves leave at 0, 90, 180 and 270 degrees. The count is at least 1, so the
            // division holds.
            var turn = Angles.Yaw(i * 360f / count);
            var wave = SpawnPhaseEfpHandle(efpPath, place, turn, tint, life);
            // Without an effect a bare node takes its place, so the mover below has something to
            // run on and to destroy at the end.
            if (!wave) wave = new("Wave_" + i) { Position = place, Rotation = turn };
            wave.Add<QelRadialWaveMover>().Init(wave.Forward, pace, life);
        }
    }

    /// <summary>There is one at a time: a new one ends the old one.</summary>
    public static void SpawnHarmonySanctuaryField(QelWorldManager? wm, QelSkillDef? sk, Vector3 centerPos, Color col)
    {
        if (!wm || sk == null) return;
        ClearHarmonySanctuaryField(fades: true);
        var centre = centerPos with { Y = QelWorldManager.SampleTerrainY(centerPos, centerPos.Y, terrainOnly: false) };
        var field = new Node("QelHarmonyField_" + sk.baseCode) { Position = centre };
        // A duration of 1 s or less counts as not set and becomes 300 s.
        float life = sk.buffDurationSec > 1 ? sk.buffDurationSec : 300;
        var keep = SpawnPhaseEfpHandle(HarmonyEffect(sk), centre, Quaternion.Identity, col, life, field, loopUntilExpiry: true);
        // The effect or its graph may be missing; the field then still runs, only without fades.
        var playing = keep ? keep.Get<QelEfpGraphInstance>() : null;
        if (playing) playing.SetFadeMs(500, 600);
        field.Add<QelHarmonyFieldBehaviour>().Init(wm, sk, centre, sk.aoeRadius > 10 ? sk.aoeRadius : 60, life, col, playing);
    }

    static string HarmonyEffect(QelSkillDef sk)
    {
        if (sk.buffEfp.Length > 0) return sk.buffEfp;
        // Looks at the last two characters only, in either case: a code that ends in "_c" or "_D"
        // gets the b effect, one that ends in "_A" the a effect.
        bool isHigher = sk.baseCode.ToUpperInvariant() is [.., '_', 'C' or 'D'];
        return $"skill/china/water_harmony_keep_{(isHigher ? 'b' : 'a')}.efp";
    }

    public static void ClearHarmonySanctuaryField(bool fades)
    {
        var field = QelHarmonyFieldBehaviour.ActiveInstance;
        if (field) field.Shutdown(fades);
    }
}
