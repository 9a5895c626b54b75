/*
 * Shows a level-up effect and a point light on an anchor that follows the given node. The anchor
 * is destroyed after 3.85 seconds, just after the effect's 3.65; the light fades out sooner, by
 * itself.
 */
namespace Client;

public static partial class QelVfxPlayer
{
    /// <summary>The column of light of a new level, of the player, a pet or a trade.</summary>
    public static void SpawnLevelUpPillar(Node? follow, float scale)
    {
        if (!follow) return;
        scale = Math.Clamp(scale, 0.45f, 1.5f);
        var anchor = new Node("QelLevelUpAnchor") { Position = follow.Position, LocalScale = new(scale) };
        anchor.Add<QelFollowPosOnly>().target = follow;
        EngineObject.Destroy(anchor, 3.85f);
        QelEfpRuntime.SpawnPhaseEfp("system/system_levelup.efp", follow.Position, Quaternion.Identity, Color.White, 3.65f, anchor);

        var light = new Node("QelLevelUpLight", anchor) { LocalPosition = new(0, 11.5f, 0) }.Add<Light>();
        // Brightness varies less than size: at scale 1.5 the range is 78, but the peak stops at
        // 5.98.
        float peak = 5.2f * Math.Clamp(scale, 0.65f, 1.15f);
        light.Kind = LightKind.Point;
        light.Color = new(1, 0.9f, 0.48f);
        light.Range = 52 * scale;
        light.Intensity = peak;
        light.Node.Add<QelLevelUpLightFade>().Init(light, 2.75f, peak);
    }
}
