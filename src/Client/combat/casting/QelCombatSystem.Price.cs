namespace Client;

public sealed partial class QelCombatSystem
{
    static readonly Color HpPrice = new(0.95f, 0.22f, 0.28f);

    /// <summary>Takes what a skill costs; it never kills. Stones in the weapon may save the MP. The cooldown begins.</summary>
    internal void Pay(QelWorldManager wm, QelSkillDef sk, int mpCost)
    {
        var ch = wm.Stats.CharData;
        if (!Blows.Hits(wm.Stats.SocketFreeMpChancePct)) ch.mp = MathF.Max(0, ch.mp - mpCost);
        if (sk.hpCostPct > 0)
        {
            float cost = sk.hpCostPct * 0.01f * ch.maxHp;
            ch.hp = MathF.Max(1, ch.hp - cost);
            QelVfxPlayer.SpawnFloatingDamage(wm.PlayerCtrl.Node.Position + new Vector3(0, 16, 0), $"-{Blows.Round(cost)} Sinh lực", HpPrice);
        }
        StartSkillCooldown(sk);
    }
}
