/*
 * Draws the flash of a blow and a jagged bolt between two points. The flash comes from the effect
 * catalog when the path has something playable there, else from one additive quad turned to the
 * camera. The bolt is a line renderer over random points, faded by its own component. Each way
 * ends in ApplySpawnContext, so the skill preview's layer, camera and list reach the new node, and
 * each gets its lifetime at the start, because callers receive no handle.
 */
namespace Client;

// The light of a blow, and lightning between two points.
public static partial class QelEfpRuntime
{
    const int ArcSteps = 10;

    public static void SpawnSlashStreak(string? efpPath, Vector3 worldPos, Color tint, float rollDeg, float dur, Quaternion? worldRot = null)
    {
        // A refused effect has to end here: further on, the fallback quad would show what the
        // player has switched off.
        if (string.IsNullOrEmpty(efpPath) || IsRefusedByOption(efpPath)) return;
        if (FindPlayable(efpPath) is { } def)
        {
            var slash = new Node($"Efp_Slash_{MathF.Round(rollDeg)}") { Position = worldPos, Rotation = worldRot ?? Quaternion.Identity };
            var playing = slash.Add<QelEfpGraphInstance>();
            playing.overrideCamera = CurrentSpawnCamera;
            playing.SetSlashRollDeg(rollDeg);
            playing.Init(def, tint, dur, loop: false, 0.88f);
            ApplySpawnContext(slash);
            return;
        }
        // The camera's rotation is read once, at the spawn. The roll is multiplied on the right,
        // so it turns the quad within its own plane.
        var eye = CurrentSpawnCamera ? CurrentSpawnCamera : QelGameFlowManager.GetCachedMainCamera();
        var streak = LightQuad.Make("SlashStreak", null, new(2.8f, 22, 1),
            MakeEfpMaterial(ResolveVfxTexture("vfx/gumsang-i-01"), tint, additive: true, 1.55f));
        streak.Position = worldPos;
        streak.Rotation = (eye ? eye.Node.Rotation : Quaternion.Identity) * Angles.Euler(0, 0, rollDeg);
        ApplySpawnContext(streak);
        EngineObject.Destroy(streak, dur);
    }

    public static void SpawnChainArc(Vector3 fromPos, Vector3 toPos, Color col, float dur, string? vfxTex)
    {
        var arc = new Node("Vfx_ChainArc");
        var line = arc.Add<LineRenderer>();
        var texture = ResolveVfxTexture(vfxTex);
        line.Material = MakeEfpMaterial(texture ? texture : QelVfxPlayer.GetSoftGlowTexture(), col, additive: true, 1.65f);
        line.StartWidth = 2.6f;
        line.EndWidth = 1.4f;
        line.CastsShadow = false;
        line.Colors = new(Color.Lerp(col, Color.White, 0.35f), col);
        Span<Vector3> way = stackalloc Vector3[ArcSteps + 1];
        for (int i = 0; i <= ArcSteps; i++)
        {
            // The scatter follows a half sine: point 5 of 10 gets all of it, point 1 about 0.31,
            // so at most 1 unit sideways. Both ends are set to exactly 0 to meet the given points.
            float share = (float)i / ArcSteps, reach = i is 0 or ArcSteps ? 0 : MathF.Sin(share * MathF.PI);
            way[i] = Vector3.Lerp(fromPos, toPos, share) + new Vector3(Rng.Range(-3.2f, 3.2f), Rng.Range(-1.8f, 3), Rng.Range(-3.2f, 3.2f)) * reach;
        }
        line.SetPoints(way);
        arc.Add<QelChainArcFade>().Init(line, dur);
        ApplySpawnContext(arc);
    }
}
