namespace Client;

// What a skill costs, and how it is paid.
public sealed partial class QelCombatSystem
{
    static readonly Color HpPrice = new(0.95f, 0.22f, 0.28f);

    /// <summary>What a skill costs those who have learned to save.</summary>
    internal static int MpCost(QelPlayerStats stats, QelSkillDef sk) =>
        Math.Max(0, Scalar.Round(sk.mpCost * (1 - stats.GetEffectiveManaReducePct(sk) / 100f)));

    /// <summary>Who has no more HP than this cannot give any for a skill.</summary>
    internal static float LeastHp(QelSavedCharacter ch, QelSkillDef sk) => sk.hpCostPct switch
    {
        < 1 => 0,
        >= 50 => ch.maxHp / 4,
        _ => ch.maxHp * sk.hpCostPct / 100 + 2,
    };

    /// <summary>Takes what a skill costs; it never kills. Stones in the weapon may save the MP. The cooldown begins.</summary>
    internal void Pay(QelWorldManager wm, QelSkillDef sk, int mpCost)
    {
        var ch = wm.Stats.CharData;
        if (!Blows.Hits(wm.Stats.SocketFreeMpChancePct)) ch.mp = MathF.Max(0, ch.mp - mpCost);
        if (sk.hpCostPct > 0)
        {
            float cost = sk.hpCostPct * 0.01f * ch.maxHp;
            ch.hp = MathF.Max(1, ch.hp - cost);
            QelVfxPlayer.SpawnFloatingDamage(wm.PlayerCtrl.Node.Position + new Vector3(0, 16, 0), $"-{Scalar.Round(cost)} Sinh lực", HpPrice);
        }
        StartSkillCooldown(sk);
    }
}
