/*
 * Settles one skill against one monster, from the draw of the damage to anger and side effects.
 * ApplySkillHit sends skills without damage to Provoke, takes the damage of drains without a
 * factor from Drain and that of the rest from Roll, and then lets Unsettle push or afflict a
 * survivor. Roll shares _stealthOpenerActive with the rest of the class and uses it up, so order
 * matters when several monsters are hit.
 */
namespace Client;

// What one skill does to one monster.
public sealed partial class QelCombatSystem
{
    static readonly Color DownText = new(1, 0.85f, 0.25f);

    /// <param name="splashMult">1 for the main target.</param>
    /// <param name="allowKbAndStatus">It may be pushed back, frozen and so on.</param>
    /// <param name="isChainStep">One hop of a chain.</param>
    /// <param name="forceStealthCrit">It comes out of stealth.</param>
    internal void ApplySkillHit(QelWorldManager wm, QelSkillDef sk, QelMonsterAI? m, float splashMult, bool allowKbAndStatus,
        bool isChainStep = false, bool forceStealthCrit = false)
    {
        if (!IsLiving(m)) return;
        var stats = wm.Stats;
        bool isDrain = sk.subKind.Is("hp_drain") || sk.subKind.Is("mp_drain");
        // A skill counts as harmless only without both factor and bonus damage; a drain deals
        // damage even then.
        if (!isDrain && sk.dmgFactorPct <= 0 && sk.maxBonusDmg < 1) Provoke(wm, sk, m);
        else
        {
            var (damage, isCrit) = isDrain && sk.dmgFactorPct <= 0
                ? (Math.Max(4, Scalar.Round(m.MagDamageTakenMult * Drain(stats, sk) * splashMult)), false)
                : Roll(stats, sk, m, splashMult, isChainStep, forceStealthCrit);
            m.TakeDamage(damage, isCrit, wm.PlayerCtrl.Node);
            if (!stats.IsDead) StealMp(stats, damage);
        }
        if (allowKbAndStatus && !m.IsDead) Unsettle(wm, sk, m);
    }

    /// <summary>A skill without damage draws the monster's anger all the same.</summary>
    internal static void Provoke(QelWorldManager wm, QelSkillDef sk, QelMonsterAI m)
    {
        if (sk.aggroModPct > 0) m.ForceTaunt(wm.PlayerCtrl.Node);
        else m.NotifyAggroOnly(wm.PlayerCtrl.Node);
    }

    /// <summary>
    /// Berserk raises only the skill's own number, not the share of magic attack. With a factor of
    /// 1, a number of 100 and MagAtkMin 200, a health drain gives 100 + 90 = 190 and a mana drain
    /// 100 + 80 = 180.
    /// </summary>
    static int Drain(QelPlayerStats stats, QelSkillDef sk) => sk.subKind == "hp_drain"
        ? Math.Max(25, Scalar.Round(stats.BerserkAttackFactor * sk.healAmount) + Scalar.Round(stats.MagAtkMin * 0.45f))
        : Math.Max(30, Scalar.Round(stats.BerserkAttackFactor * sk.dotDmgPerSec) + Scalar.Round(stats.MagAtkMin * 0.4f));

    (int Damage, bool IsCrit) Roll(QelPlayerStats stats, QelSkillDef sk, QelMonsterAI m, float splashMult, bool isChainStep, bool forceStealthCrit)
    {
        // This goes by strength, so an area target hit with a share of 1 counts as a main target
        // too.
        bool isMain = splashMult >= 0.99f;
        int attack = sk.isMagic ? Rng.Range(stats.MagAtkMin, stats.MagAtkMax + 1)
            : Rng.Range(stats.PhyAtkMin, stats.PhyAtkMax + 1) + Scalar.Round(stats.BerserkAttackFactor * stats.ImbueBonusDmg);
        // The inner maximum keeps the range valid when maxBonusDmg lies below minBonusDmg.
        int bonus = Scalar.Round(stats.BerserkAttackFactor * Rng.Range(sk.minBonusDmg, Math.Max(sk.minBonusDmg, sk.maxBonusDmg) + 1));

        var guard = Guard.Of(m, sk.isMagic);
        // A skill of 50 percent is lifted to 0.8, but stays at 0.5 as a chain hop or a dark
        // warlock skill, whose floor is 0.25. guard.Taken belongs here because SkillDamage doesn't
        // apply it.
        float factor = MathF.Max(isChainStep || QelPlayerStats.UsesWarlockDarkMentalistPassive(sk) ? 0.25f : 0.8f, sk.dmgFactorPct / 100f)
            * (1 + Math.Max(0, ElementBonus(stats, sk)) / 100f) * guard.Taken;
        bool isDownAttack = sk.Is(Act.DownAttack);
        // The "or" joins the two status names, not the two conditions, so a stunned monster also
        // needs a down attack.
        if (isDownAttack && m.ActiveStatusEffect is "knockdown" or "stun")
        {
            float extra = Blows.DownFactor(sk);
            factor *= extra;
            if (isMain || isChainStep) Say(m, $"Hạ Gục x{extra:0.##}!", DownText);
        }

        // A forced opener works for magic as well; the flag serves physical skills only.
        bool isOpener = forceStealthCrit || _stealthOpenerActive && !sk.isMagic;
        if (isOpener)
        {
            // Cleared at the first roll, so that further targets and blows don't become openers
            // too. A forced opener leaves the flag alone.
            if (!forceStealthCrit) _stealthOpenerActive = false;
            Say(m, "Ám Sát!", OpenerText);
        }
        bool isCrit = isOpener || Rng.Value < Blows.SkillCritChance(stats.CritBonus + sk.critBonus);
        float luck = isOpener ? Blows.OpenerFactor : isCrit ? Blows.CritFactor : 1;
        if (isMain && stats.IsBerserkActive)
            QelEfpRuntime.SpawnPhaseEfp(stats.GetActiveBerserkHitEfp(), m.Node.Position + new Vector3(0, 9, 0), Quaternion.Identity, Color.White,
                0.7f, scaleMult: 1.05f);
        // The splash share is applied before defence comes off in full, so a half share deals less
        // than half the damage. Attack 100 and bonus 100 make 145 before luck and factor.
        return (Blows.SkillDamage(luck * factor * (bonus * 0.45f + attack) * splashMult, guard), isCrit);
    }

    static int ElementBonus(QelPlayerStats stats, QelSkillDef sk) =>
        sk is { masteryId: Mastery.Wizard, isMagic: true, baseCode.Length: > 0 }
            ? sk.Is(Mastery.Wizard, "EARTHA_") ? stats.EarthMasteryBonusPct
                : sk.Is(Mastery.Wizard, "COLDA_") ? stats.ColdMasteryBonusPct
                : sk.Is(Mastery.Wizard, "FIREA_") ? stats.FireMasteryBonusPct
                : sk.Is(Mastery.Wizard, "PSYCHICA_") ? stats.LightMasteryBonusPct : 0
            : QelPlayerStats.UsesWarlockDarkMentalistPassive(sk) ? stats.WarlockDotDmgBonusPct : 0;

    static void Say(QelMonsterAI m, string text, Color color, float height = 22) =>
        QelVfxPlayer.SpawnFloatingDamage(m.Node.Position + new Vector3(0, height, 0), text, color);
}
