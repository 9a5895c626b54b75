/*
 * Turns a skill's SHOT events into one description of an ice trail. Of starts from defaults chosen
 * by the skill's shape and code, then lets the events override them one after the other. Delay
 * turns a distance and the trail's speed into the time at which a monster feels the wave.
 */
namespace Client;

/// <summary>How the ice of a skill runs over the ground, out of the skill's effects.</summary>
sealed record IceTrail(string MotionEfp, string Efp, float[] Angles, float Speed = 100, float Length = 50, float Step = 10, float LingerSec = 3,
    int FadeInMs = 300, int FadeOutMs = 300)
{
    static readonly float[] Ahead = [0], Around = [0, 60, 120, 180, 240, 300];

    public static IceTrail Of(QelSkillDef sk)
    {
        bool isCircle = sk.aoeShape.Is("self_circle"), isLater = sk.baseCode.Ends("_C") || sk.baseCode.Ends("_D");
        var trail = new IceTrail(isCircle ? "skill/china/cold_bingpan_motion_b.efp" : "skill/china/cold_bingpan_motion_a.efp",
            isLater ? "skill/china/cold_bingpan_ice_b.efp" : "skill/china/cold_bingpan_ice.efp", isCircle ? Around : Ahead);
        List<float> angles = [];
        foreach (var ev in sk.effectEvents)
        {
            if (!ev.phase.Is("SHOT") || ev.efpPath.Length == 0) continue;
            if (ev.actType.Is("AT_ONE_FOLLOW")) trail = trail with { MotionEfp = ev.efpPath };
            if (!ev.actType.Is("AT_MOV_1TAR") && !ev.actType.Is("AT_MOV_OPTION")) continue;
            angles.Add(ev.optAngleDeg);
            // A value too small to count keeps what the trail had, from the defaults or an earlier
            // event. Speeds of 150 and then 0 leave 150, while 150 and then 90 leave 90. Angles
            // are collected instead of replaced.
            trail = trail with
            {
                Efp = ev.efpPath,
                Speed = ev.movSpeed > 10 ? ev.movSpeed : trail.Speed,
                Length = ev.optRadius > 5 ? ev.optRadius : trail.Length,
                Step = ev.optStep > 1 ? ev.optStep : trail.Step,
                LingerSec = ev.optLifeMs >= 500 ? ev.optLifeMs / 1000f : trail.LingerSec,
                FadeInMs = ev.fadeInMs > 0 ? ev.fadeInMs : trail.FadeInMs,
                FadeOutMs = ev.fadeOutMs > 0 ? ev.fadeOutMs : trail.FadeOutMs,
            };
        }
        // Without a moving event the default angles stay: six directions for a circle, one for the
        // rest.
        return angles.Count > 0 ? trail with { Angles = [.. angles] } : trail;
    }

    /// <summary>Seconds until the wave reaches somebody.</summary>
    public static float Delay(float distance, float speed) => Math.Clamp(distance / MathF.Max(speed, 40), 0.04f, 0.48f);
}
