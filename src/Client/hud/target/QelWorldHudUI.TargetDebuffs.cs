namespace Client;

// Up to eight things that ail the target, in a row below its frame.
public sealed partial class QelWorldHudUI
{
    readonly DebuffBadge[] _targetDebuffs = new DebuffBadge[8];

    void RefreshTargetDebuffs(QelMonsterAI? monster)
    {
        int shown = 0;
        if (monster && !monster.IsDead)
        {
            string status = monster.ActiveStatusEffect;
            if (status.Length > 0 && monster.ActiveStatusRemainingSec > 0.05f)
                _targetDebuffs[shown++].Show(status, monster.ActiveStatusRemainingSec, monster.GetDebuffFill01(status));
            for (int i = 0; i < monster._debuffTimers.Count && shown < _targetDebuffs.Length; i++)
            {
                var (key, debuff) = monster._debuffTimers.GetAt(i);
                if (debuff.Left > 0.05f && !key.Is(status))
                    _targetDebuffs[shown++].Show(key, debuff.Left, monster.GetDebuffFill01(key));
            }
        }
        for (; shown < _targetDebuffs.Length; shown++) _targetDebuffs[shown].Node.SetActive(false);
    }
}
