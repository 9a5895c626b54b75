namespace Client;

/// <summary>What is known of a cast before it begins: the family of the skill, and when things happen. Times are in seconds.</summary>
partial class CastPlan(QelSkillDef sk, bool isBerserk)
{
    protected readonly QelSkillDef sk = sk;
    protected readonly Act act = Acts.Of(sk);
    readonly CastHabits _habits = SkillFamily.Of(sk).Habits;
    protected readonly bool isTeleportDash = sk.subKind.Is("teleport");
    protected readonly bool hasShotSteps = sk.shotSteps.Length > 0;

    /// <summary>The cast's effect belongs to the second half of the cast.</summary>
    protected readonly bool waitPhaseCastEfp = sk.castEfp.Has("lightning_assist_motion_wait");

    bool IsInstant => sk is { prepMs: 0, castMs: 0 };

    /// <summary>Their casts keep their full length, up to 3.6 s.</summary>
    bool IsExtended => Does(CastHabits.Long) || sk is { masteryId: Mastery.Water, skillType: "heal" };

    protected bool Does(CastHabits habit) => (_habits & habit) != 0;

    /// <summary>The movement of the release begins at once and runs through the whole cast.</summary>
    protected bool isContinuousShotAnim => sk.shotAid is > 0 and not 120 && sk.readyAid < 1 && sk.waitAid < 1
        && (sk.castMs > 0 || sk.chainNextId > 0 || hasShotSteps) && !Does(CastHabits.Stands);

    /// <summary>Such a movement swings for a while before it strikes.</summary>
    protected float preSwingDelay => act == Act.ColdWave ? 0.12f
        : !isContinuousShotAnim || !IsInstant ? 0
        : sk is { chainNextId: > 0, durMs: > 120 } ? Math.Clamp(0.47f * sk.durMs / 1000, 0.2f, 0.5f)
        : sk is { durMs: >= 1500, aoeShape: "self_circle" } ? 0.38f : 0;

    internal float CastSeconds()
    {
        float swing = preSwingDelay;
        bool isPlainBuff = !IsExtended && sk is { skillType: "buff", prepMs: > 0 } && sk.prepMs == sk.castMs;
        float time = swing > 0 ? swing : isPlainBuff ? 1.35f * sk.prepMs / 1000 : (sk.prepMs + sk.castMs) / 1000f;
        return Math.Clamp(time * (isBerserk && !IsExtended ? 0.85f : 1), IsInstant && swing <= 0 ? 0.05f : 0.18f, IsExtended ? 3.6f : 3);
    }

    /// <summary>When the getting ready turns into waiting for the release.</summary>
    protected float WaitsFrom(float castSec) =>
        waitPhaseCastEfp ? Does(CastHabits.Gathers) && castSec >= 2.3f ? 0.45f : Math.Clamp(0.1f * castSec, 0.1f, 0.2f)
        : sk is { prepMs: > 100, castMs: > 0 } ? Math.Clamp(sk.prepMs / 1000f, 0.25f, MathF.Max(castSec - 0.1f, 0.26f))
        : Math.Clamp(0.34f * castSec, 0.25f, 0.55f);

    /// <summary>How long the player stands still after the release.</summary>
    internal float Recovery(float shotClipDur, bool lostTarget)
    {
        float wait = isTeleportDash ? 0
            : isContinuousShotAnim ? Math.Clamp(shotClipDur * 0.55f, 0.22f, 0.65f)
            : sk.durMs > 0 ? Math.Clamp(MathF.Max(shotClipDur, sk.durMs / 1000f) * 0.42f, 0.28f, 0.48f)
            : shotClipDur <= 0.3f ? 0 : MathF.Min(shotClipDur * 0.5f, 0.42f);
        return lostTarget && wait >= 0.16f ? 0.16f : wait <= 0.12f ? 0 : wait;
    }

    /// <summary>The skill and those that follow it of themselves.</summary>
    protected List<QelSkillDef> Chain(int most)
    {
        List<QelSkillDef> chain = [sk];
        while (chain.Count < most && chain[^1].chainNextId > 0 && QelWorldDatabase.Instance.GetSkill(chain[^1].chainNextId) is { } next
            && !chain.Exists(known => known.id == next.id))
            chain.Add(next);
        return chain;
    }
}
