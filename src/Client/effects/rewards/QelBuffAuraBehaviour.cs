/*
 * Adds a repeating spark to the player while a buff marked as imbue is active and its skill names
 * no effect file. Each frame Tick checks world, stats and player, runs down one shared timer, and
 * when it expires asks FindImbue for a skill and lets Spark build a short-lived glowing quad.
 */
namespace Client;

/// <summary>Throws sparks off the weapon of a player whose imbue has no effect of its own.</summary>
public sealed class QelBuffAuraBehaviour : Component
{
    const float SparkSeconds = 0.24f;

    float _tick;

    protected override void Tick()
    {
        var world = QelWorldManager.Instance;
        // A return here leaves the timer as it stands, so it only runs while some buff is active.
        if (!world || !world.Stats || !world.PlayerCtrl || world.Stats.IsDead || world.Stats.ActiveBuffs.Count == 0) return;
        _tick -= Clock.Delta;
        if (_tick > 0) return;
        _tick = SparkSeconds;
        if (world.PlayerCtrl.Assembler && FindImbue(world.Stats.ActiveBuffs) is { buffEfp.Length: 0 } skill)
            Spark(skill, world.PlayerCtrl.Assembler);
    }

    static QelSkillDef? FindImbue(List<QelActiveBuff> buffs)
    {
        // The first imbue with a skill decides alone: if it has its own effect, a later one
        // without is not considered.
        foreach (var buff in buffs) if (buff.isImbue && buff.Skill is { } skill) return skill;
        return null;
    }

    static void Spark(QelSkillDef skill, QelCharacterAssembler figure)
    {
        var color = QelVfxPlayer.ParseHexColor(skill.castColorHex, Color.Cyan).WithAlpha(0.78f);
        var texture = QelVfxPlayer.FirstOf(QelVfxPlayer.GetSoftGlowTexture(), skill.hitTex, "vfx/eu_multi_shine");
        var spark = LightQuad.Make("Vfx_ImbueSpark", null, new(3.4f), QelEfpRuntime.MakeEfpMaterial(texture, color, additive: true));
        spark.Position = figure.GetWeaponOrHandTransform(false).Position + new Vector3(0, Rng.Range(-0.5f, 1.8f), 0)
            - figure.Node.Forward * Rng.Range(0.5f, 3.8f);
        spark.Add<QelBillboardFaceCamera>();
        spark.Add<QelTimedExpandFade>().Init(0.32f, 0.7f, 1.4f);
    }
}
