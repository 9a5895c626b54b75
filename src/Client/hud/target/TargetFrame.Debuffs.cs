namespace Client;

// Up to eight things that ail the target, in a row below its frame.
sealed partial class TargetFrame
{
    readonly DebuffBadge[] _debuffs = new DebuffBadge[8];

    public void RefreshTargetDebuffs()
    {
        var monster = ShownMonster;
        int shown = 0;
        if (monster && !monster.IsDead)
        {
            string status = monster.ActiveStatusEffect;
            if (status.Length > 0 && monster.ActiveStatusRemainingSec > 0.05f)
                _debuffs[shown++].Show(status, monster.ActiveStatusRemainingSec, monster.GetDebuffFill01(status));
            for (int i = 0; i < monster._debuffTimers.Count && shown < _debuffs.Length; i++)
            {
                var (key, debuff) = monster._debuffTimers.GetAt(i);
                if (debuff.Left > 0.05f && !key.Is(status))
                    _debuffs[shown++].Show(key, debuff.Left, monster.GetDebuffFill01(key));
            }
        }
        for (; shown < _debuffs.Length; shown++) _debuffs[shown].Node.SetActive(false);
    }
}
