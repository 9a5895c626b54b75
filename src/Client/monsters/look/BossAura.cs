namespace Client;

/// <summary>The ring of light about the feet of a unique boss. It lies over slopes, and is no wider below a larger one.</summary>
sealed class BossAura : Component
{
    const float Boost = 1.55f;

    GroundCloth _ring = null!;
    float _width;

    public static BossAura AttachBossGroundAura(Node boss, Color tint, float width)
    {
        var aura = new Node("GradeGroundAura", boss) { LocalScale = new(1 / MathF.Max(boss.LocalScale.X, 0.15f)) }.Add<BossAura>();
        var circle = QelEfpRuntime.ResolveVfxTexture("vfx/circle_double");
        aura._ring = GroundCloth.Ring("Ring", aura.Node,
            QelEfpRuntime.MakeEfpMaterial(circle ? circle : QelVfxPlayer.GetRingTexture(), tint, additive: true, Boost));
        aura._width = width;
        return aura;
    }

    protected override void LateTick() => _ring.Lay(Node.Position, Quaternion.Identity, new(_width));
    protected override void Destroyed() => _ring.Forget();
}
