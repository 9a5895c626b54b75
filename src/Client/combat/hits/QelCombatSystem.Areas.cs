/*
 * Picks the monsters that a skill reaches by scanning the world's active list. CollectAoeTargets
 * ranks the living ones by the key that Reaches gives for the skill's shape and keeps the
 * foremost, while a chain goes to Chain, which asks Nearest for one hop at a time. Nothing here
 * deals damage: callers get a new list and apply the blows themselves.
 */
namespace Client;

// Whom an area skill reaches.
public sealed partial class QelCombatSystem
{
    /// <summary>Living ones, in the order of the world's list. A copy: what is done to them may change that list.</summary>
    internal static List<QelMonsterAI> Around(QelWorldManager wm, Vector3 centre, float radius, int most = int.MaxValue, QelMonsterAI? except = null)
    {
        List<QelMonsterAI> found = [];
        foreach (var monster in wm.ActiveMobs)
        {
            if (found.Count >= most) break;
            // Bulk is taken off the distance, so a monster counts as soon as its edge is inside
            // the radius.
            if (IsLiving(monster) && monster != except && Vector3.Distance(monster.Node.Position, centre) - monster.Bulk <= radius)
                found.Add(monster);
        }
        return found;
    }

    /// <summary>The nearest living monster, or null. Height counts.</summary>
    internal static QelMonsterAI? Nearest(QelWorldManager wm, Vector3 centre, float reach, Predicate<QelMonsterAI> isMeant)
    {
        QelMonsterAI? nearest = null;
        foreach (var monster in wm.ActiveMobs)
        {
            if (!IsLiving(monster) || !isMeant(monster)) continue;
            float away = Vector3.Distance(monster.Node.Position, centre) - monster.Bulk;
            // The reach shrinks to the best distance so far, so a later monster must be at least
            // as near; a tie goes to the later one. A centre inside the bulk gives a negative
            // distance, which still compares correctly.
            if (away <= reach) (nearest, reach) = (monster, away);
        }
        return nearest;
    }

    /// <summary>The monsters that an area skill reaches besides <paramref name="primary"/>, nearest first.</summary>
    /// <param name="hopEdges">The ways of a chain from one to the next.</param>
    internal static List<QelMonsterAI> CollectAoeTargets(QelWorldManager wm, QelSkillDef sk, QelMonsterAI? primary, Vector3 casterPos,
        Vector3 center, Vector3 aimDir, float aoeR, out List<(Vector3 From, Vector3 To)> hopEdges)
    {
        hopEdges = [];
        // The limit includes a living primary: 5 leaves 4 others, and 0 or 1 counts as 3 and
        // leaves 2.
        int most = (sk.maxTargets < 2 ? 3 : sk.maxTargets) - (IsLiving(primary) ? 1 : 0);
        if (!wm || aoeR <= 1 || most < 1) return [];
        if (sk.aoeShape == "chain") return Chain(wm, primary, center, aoeR + 5, most, hopEdges);

        // These three shapes start at the caster; the others lie around the given centre.
        var origin = sk.aoeShape is "self_circle" or "front_cone" or "line_pierce" ? casterPos : center;
        List<(float Key, QelMonsterAI Monster)> found = [];
        foreach (var monster in wm.ActiveMobs)
            if (IsLiving(monster) && monster != primary
                && Reaches(sk, (monster.Node.Position - origin) with { Y = 0 }, aimDir, aoeR + monster.Bulk) is { } key)
                found.Add((key, monster));
        // For a piercing line the key is the way along the line, for the other shapes the flat
        // distance. Equal keys may come out in either order.
        found.Sort((a, b) => a.Key.CompareTo(b.Key));
        return [.. found.Take(most).Select(one => one.Monster)];
    }

    /// <summary>How far along or away somebody at this offset stands; null when the shape leaves him out.</summary>
    internal static float? Reaches(QelSkillDef sk, Vector3 offset, Vector3 aimDir, float aoeR)
    {
        float away = offset.Length(), along = Vector3.Dot(offset, aimDir);
        switch (sk.aoeShape)
        {
            case "line_pierce":
                float halfWidth = MathF.Max(sk.aoeWidth > 1 ? sk.aoeWidth : 18, 14);
                // The cross product's length is the sideways distance only while aimDir is flat
                // and of length 1.
                return along >= -6 && along <= aoeR + 12 && Vector3.Cross(aimDir, offset).Length() <= halfWidth ? along : null;
            case "front_cone":
                float angle = sk.aoeWidth > 5 ? Math.Clamp(sk.aoeWidth, 20, 110) : 60;
                // Within 12 units the direction doesn't matter, which also keeps an offset of zero
                // from reaching the division. The angle counts to each side, so 60 opens a cone of
                // 120 degrees.
                return away <= MathF.Max(aoeR, 26) && (away <= 12 || along / away >= MathF.Cos(angle * Angles.ToRadians)) ? away : null;
            default:
                return away <= aoeR ? away : null;
        }
    }

    static List<QelMonsterAI> Chain(QelWorldManager wm, QelMonsterAI? primary, Vector3 from, float reach, int most,
        List<(Vector3 From, Vector3 To)> hopEdges)
    {
        List<QelMonsterAI> hit = [];
        if (IsLiving(primary)) from = primary.Node.Position;
        while (hit.Count < most)
        {
            // The reach is measured from the last monster hit, so a chain can wander far beyond it
            // from where it began.
            var next = Nearest(wm, from, reach, monster => monster != primary && !hit.Contains(monster));
            if (!next) break;
            hit.Add(next);
            hopEdges.Add((from + MonsterMiddle, next.Node.Position + MonsterMiddle));
            from = next.Node.Position;
        }
        return hit;
    }
}
