namespace Client;

// The blows that one enemy takes: the cast counts them here, and so does the text of the skill.
partial class CastPlan
{
    protected IEnumerable<QelSkillEffectEvent> ShotEvents => sk.effectEvents.Where(ev => ev.phase.Is("SHOT"));

    /// <summary>How often a family strikes that does so again and again in full strength. 0 for every other skill.</summary>
    protected int FullBlows => act switch
    {
        Act.FireSpray => Math.Clamp(sk.hitCount, 1, 7),
        Act.LightArea => Math.Clamp(sk.hitCount + (QelWorldDatabase.Instance.GetSkill(sk.chainNextId)?.hitCount ?? 4), 2, 6),
        Act.IceBolts => sk.baseCode.Ends("_B") ? Math.Max(ShotEvents.Count(ev => ev.actType.Is("AT_MOV_1TAR")), 3) : 1,
        Act.IceRain => QelCombatSystem.Drops(sk).Count(drop => drop.dmgEvent),
        _ => 0,
    };

    protected AttackSteps Steps() => new(sk, Chain(6));

    /// <summary>The strength of each blow, in percent of a plain one.</summary>
    internal float[] BlowPercents()
    {
        if (FullBlows > 0) return [.. Enumerable.Repeat((float)sk.dmgFactorPct, FullBlows)];
        var steps = Steps();
        return [.. Enumerable.Range(0, steps.Count).Select(step => steps.Skill(step).dmgFactorPct * steps.Scale)];
    }
}
