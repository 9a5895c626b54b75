/*
 * Lets the imbues among the player's active buffs act on a monster that was hit.
 * ApplyActiveImbueStatus sends cold ones to Chill and rolls the skill's own status for the rest,
 * while ActiveImbue gives StartSwing the skill of the first imbue found.
 */
namespace Client;

// Weapons that carry an element.
public sealed partial class QelCombatSystem
{
    static QelSkillDef? ActiveImbue(QelPlayerStats stats) => stats.ActiveBuffs.Find(buff => buff.isImbue) is { } buff ? buff.Skill : null;

    static bool IsColdImbue(QelSkillDef imbue) => imbue.Is(Mastery.Cold, "COLD_GIGONGTA_");

    /// <summary>What the elements of the weapon do to a monster that it hit.</summary>
    internal static void ApplyActiveImbueStatus(QelWorldManager wm, QelMonsterAI? target)
    {
        if (!wm.Stats || !IsLiving(target)) return;
        foreach (var buff in wm.Stats.ActiveBuffs)
        {
            if (!buff.isImbue || buff.Skill is not { } imbue) continue;
            if (IsColdImbue(imbue)) Chill(wm, target, imbue);
            else if (imbue.statusEffect.Length > 0 && Blows.Hits(Math.Max(imbue.statusChancePct, 20)))
                Afflict(wm, target, imbue.statusEffect, imbue.StatusSecondsOr(4), imbue.dotDmgPerSec);
        }
    }

    static void Chill(QelWorldManager wm, QelMonsterAI target, QelSkillDef imbue)
    {
        var tint = QelVfxPlayer.ParseHexColor(imbue.castColorHex, new(0.25f, 0.7f, 1));
        if (imbue.damageEfp.Length > 0)
            QelEfpRuntime.SpawnPhaseEfp(imbue.damageEfp, target.MetFrom(wm.PlayerCtrl.Node.Position), TowardsPlayer(wm, target), tint,
                0.72f, scaleMult: 0.85f);
        QelAudioManager.Instance.PlaySfx(imbue.sfxHit, 0.88f);
        // Frostbite is rolled only after freeze has failed, so its usual 25 percent comes to 0.95
        // x 25 = 23.75 overall, and one hit never lays both.
        if (Blows.Hits(5)) Afflict(wm, target, "freeze", 6);
        else if (Blows.Hits(imbue.StatusChanceOr(25))) Afflict(wm, target, "frostbite", imbue.StatusSecondsOr(10));
    }
}
