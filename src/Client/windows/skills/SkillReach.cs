namespace Client;

/// <summary>The blows of a skill that strikes several times, and whom they reach.</summary>
static class SkillReach
{
    /// <summary>The skills that follow by themselves, without the first; each once, whatever the data says.</summary>
    public static IEnumerable<QelSkillDef> Followers(QelSkillDef first)
    {
        var seen = new HashSet<int> { first.id };
        for (int id = first.chainNextId; id > 0 && seen.Add(id);)
        {
            if (QelWorldDatabase.Instance.GetSkill(id) is not { } next) yield break;
            yield return next;
            id = next.chainNextId;
        }
    }

    public static string FormatAoeSummaryVi(QelSkillDef s)
    {
        if (s.aoeRadius > 1) return Area(s);
        var (blow, blows, area) = (1, new List<int>(), default(QelSkillDef));
        foreach (var next in Followers(s))
        {
            if (++blow > 6) break;
            if (next.aoeRadius <= 1) continue;
            blows.Add(blow);
            area ??= next;
        }
        return area == null ? "" : $"Đòn {string.Join(',', blows)}: {Area(area)}";
    }

    static string Area(QelSkillDef s)
    {
        string less = s.secondaryDmgPct is > 0 and < 100 ? $", -{s.secondaryDmgPct}%" : "", metres = s.aoeRadius.InMetres();
        if (s.Is(Act.ArrowFan)) return $"Bắn chùm {Math.Max(s.maxTargets, 2)} mũi tên ({metres}{less})";
        string shape = s.aoeShape switch
        {
            "front_cone" => s.aoeWidth is > 0.1f and <= 30 ? "Đâm xuyên trước" : "Hình quạt",
            "line_pierce" => "Xuyên thấu",
            "chain" => "Lan truyền",
            "self_circle" => "Vòng quanh thân",
            "trap" => "Bẫy đất",
            _ => "Phạm vi",
        };
        return $"{shape} {metres}{(s.maxTargets > 1 ? $" ({s.maxTargets} mục tiêu{less})" : "")}";
    }
}
