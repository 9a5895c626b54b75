namespace GameData;

/// <summary>
/// What attacks cost. Three percent of the MP come back in each second, so who uses all his attacks as soon as he can must spend more than that to
/// run dry in a minute or two; who chooses among them does not. A beginner has one or two skills for his mana: they cost more of it.
/// </summary>
static class ManaPrices
{
    /// <summary>Of his MP in a second. What thinkers wear gives them a third more of it.</summary>
    const float Spent = 0.044f, SpentByThinkers = 0.062f, SpentOnForces = 0.036f;
    const float MostCasts = 0.65f;   // in a second
    const float OfWeapon = 0.4f;   // casts of whoever uses a force beside his weapon's skills

    static bool IsAttack(Skill s) => s is { skillType: "attack" or "debuff", uiRow: >= 0 };

    /// <summary>The greater a skill, the rarer; it costs more, but not as much more as one waits for it.</summary>
    static float Weight(Skill s) => MathF.Pow(s.cooldownMs / 10000f, 0.3f);

    /// <param name="skills">All of a mastery.</param>
    /// <param name="bar">The MP of somebody of a level.</param>
    /// <param name="thinks">Most of his points go into intelligence.</param>
    /// <param name="isBesideAWeapon">A force that goes with any weapon.</param>
    public static Skill[] Of(Skill[] skills, Func<int, float> bar, bool thinks, bool isBesideAWeapon)
    {
        float spent = isBesideAWeapon ? SpentOnForces : thinks ? SpentByThinkers : Spent;
        Skill[] attacks = [.. skills.Where(s => s is { skillType: "attack", uiRow: >= 0, skillLevel: 1, subKind: not "trap" })
            .Where(s => s is { reqKnockdown: false, reqShield: false })];
        return [.. skills.Select(s => IsAttack(s) ? s with { mpCost = (int)MathF.Round(Share(s) * bar(s.reqMasteryLevel)) } : s)];

        float Share(Skill s)
        {
            float casts = isBesideAWeapon ? OfWeapon : 0, weights = casts;
            foreach (var other in attacks)
            {
                if (other.reqMasteryLevel > s.reqMasteryLevel || s.reqWeapon1 != 255 && other.reqWeapon1 != 255 && other.reqWeapon1 != s.reqWeapon1)
                    continue;
                casts += 1000f / other.cooldownMs;
                weights += Weight(other) * 1000 / other.cooldownMs;
            }
            return spent * Weight(s) / (weights * Math.Min(1, MostCasts / casts));
        }
    }
}
