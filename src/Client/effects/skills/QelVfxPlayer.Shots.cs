/*
 * Builds flying lights out of a bare node, camera-facing glows and a trail, then leaves the node
 * to QelSkillProjectileFlight, which moves it, bursts at the end and destroys it. The glows are
 * children of that node, so they travel and vanish with it. A meteor also lays a ring on the
 * ground as it starts.
 */
namespace Client;

// Balls of light that fly straight and burst.
public static partial class QelVfxPlayer
{
    public static void SpawnProjectile(Vector3 from, Vector3 to, Color col, float duration)
    {
        // The caller's alpha is dropped, so ball and tail start at full strength.
        col.A = 1;
        var shot = new Node("Vfx_Proj_bolt") { Position = from };
        shot.LookAt(to);
        AddGlow(shot, GetSoftGlowTexture(), col, 5.8f);
        AddTail(shot, col, col, 0.16f, 3.2f, 0.2f);
        shot.Add<QelSkillProjectileFlight>().Begin(from, to, duration, col, 6);
    }

    static void SpawnMeteorDrop(Vector3 targetPos, Color cCol, Color hCol, Texture hTex, Texture rTex, float blastScale)
    {
        SpawnGroundRing(targetPos + new Vector3(0, 0.45f, 0), cCol, blastScale * 1.6f, 0.65f, rTex, 190);
        var from = targetPos + new Vector3(-9, 38, -7);
        var meteor = new Node("Vfx_Meteor") { Position = from };
        AddGlow(meteor, hTex, cCol, 11);
        AddGlow(meteor, GetSoftGlowTexture(), Color.Lerp(hCol, Color.White, 0.55f), 6.5f);
        AddTail(meteor, cCol, hCol, 0.28f, 6.5f, 0.6f);
        // The flight ends 3 above the target and its burst is set 2 lower, so the light breaks out
        // 1 above the ground point. The ring is given 0.65 seconds against 0.24 for the fall, and
        // so outlasts the impact.
        meteor.Add<QelSkillProjectileFlight>().Begin(from, targetPos + new Vector3(0, 3, 0), 0.24f, hCol, blastScale * 1.1f);
    }

    static void AddGlow(Node owner, Texture texture, Color color, float size) =>
        LightQuad.Make("Glow", owner, new(size, size, 1), MakeVfxMaterial(texture, color, additive: true)).Add<QelBillboardFaceCamera>();

    /// <summary>The tail's end is clear.</summary>
    static void AddTail(Node owner, Color head, Color end, float seconds, float headWidth, float endWidth)
    {
        var tail = owner.Add<TrailRenderer>();
        tail.Material = MakeVfxMaterial(GetSoftGlowTexture(), head, additive: true);
        tail.Time = seconds;
        tail.StartWidth = headWidth;
        tail.EndWidth = endWidth;
        tail.Colors = new(head, end.WithAlpha(0));
        tail.CastsShadow = false;
    }
}
