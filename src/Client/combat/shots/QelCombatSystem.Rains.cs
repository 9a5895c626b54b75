/*
 * Shows two kinds of rain, both run as routines. The cold rain takes its drops from the skill's
 * effect events, and each goes from Drop, which plans the fall, to Land, which runs on arrival and
 * deals the damage. The rain waves take theirs from the shot steps and deal none. Since drops
 * arrive after the routine has moved on, Land checks the world again for itself.
 */
namespace Client;

// What falls from the sky, drop by drop.
public sealed partial class QelCombatSystem
{
    const int MostDrops = 18;

    /// <summary>Each drop that carries damage strikes the target and those near it, again and again.</summary>
    internal IEnumerator<Wait> CoSpawnColdSkyRain(QelWorldManager wm, QelSkillDef sk, QelMonsterAI? primaryTarget, Vector3 centerPos, Color fxCol)
    {
        // The delays count from the start of the rain, not from the drop before. With delays of 0,
        // 200 and 500 ms the routine waits 200 and then 300. A delay already passed makes the drop
        // fall at once.
        int waited = 0;
        foreach (var drop in Drops(sk))
        {
            if (drop.movDelayMs > waited)
            {
                yield return Wait.Seconds((drop.movDelayMs - waited) / 1000.0);
                waited = drop.movDelayMs;
            }
            if (!HasWorld(wm)) yield break;
            Drop(wm, sk, drop, primaryTarget, centerPos, fxCol);
        }
    }

    internal static IEnumerable<QelSkillEffectEvent> Drops(QelSkillDef sk) =>
        sk.effectEvents.Where(ev => ev.phase.Is("SHOT") && ev.actType.Is("AT_TARGET") && ev.efpPath.Length > 0);

    void Drop(QelWorldManager wm, QelSkillDef sk, QelSkillEffectEvent drop, QelMonsterAI? primaryTarget, Vector3 centerPos, Color fxCol)
    {
        QelAudioManager.Instance.PlaySfx(drop.sndBegin, 0.88f);
        if (drop.shakeCam > 0 && wm.WorldCam) wm.WorldCam.TriggerShake(0.36f * drop.shakeCam, 0.2f);
        var land = centerPos + new Vector3(drop.tgtOffX, 0, drop.tgtOffZ);
        // The ground is sampled under the drop's own landing spot, with the centre's height handed
        // in as well, so drops on a slope end at different heights.
        land.Y = QelWorldManager.SampleTerrainY(land, centerPos.Y, terrainOnly: false);
        // The start is offset from the centre, not from the landing spot, so different offsets
        // make the drop fall aslant. It begins at least 60 above the ground.
        var sky = new Vector3(centerPos.X + drop.offX, land.Y + MathF.Max(drop.offY, 60), centerPos.Z + drop.offZ);
        float first = drop.movSpeed > 25 ? drop.movSpeed : 200, last = drop.movSpeedEnd > 25 ? drop.movSpeedEnd : 300;
        // Time is distance over the mean speed. With the fallback speeds of 200 and 300, a fall of
        // 100 takes 0.4 seconds, while one of 60 would take 0.24 and is held at 0.25.
        float seconds = Math.Clamp(Vector3.Distance(sky, land) / ((first + last) / 2), 0.25f, 0.65f);
        QelEfpRuntime.SpawnProjectileWithEfp(sk, sky, land, fxCol, seconds, null, 0, fadeInMs: drop.fadeInMs, accelStartSpeed: first,
            accelEndSpeed: last, onArrive: () => Land(wm, sk, drop, primaryTarget, centerPos, land, fxCol));
    }

    void Land(QelWorldManager wm, QelSkillDef sk, QelSkillEffectEvent drop, QelMonsterAI? primaryTarget, Vector3 centerPos, Vector3 land, Color fxCol)
    {
        // The world may have gone while the drop was in the air, and the player is read below
        // without another check.
        if (!HasWorld(wm)) return;
        QelEfpRuntime.SpawnPhaseEfp(drop.obj2Efp, land, Quaternion.Identity, fxCol);
        QelAudioManager.Instance.PlaySfx(drop.sndEnd, 0.86f);
        // Drops without this mark end here, having shown their effect and sound.
        if (!drop.dmgEvent) return;
        var player = wm.PlayerCtrl;
        HitArea(wm, sk, primaryTarget, player.Node.Position, centerPos, FlatWay.Of(centerPos - player.Node.Position, player.VisualForward),
            sk.RadiusOr(60), sk.SplashOr(0.65f), firstInFull: true, onHit: monster =>
                QelEfpRuntime.SpawnPhaseEfp(sk.damageEfp, monster.Node.Position + new Vector3(0, 8.5f, 0), Quaternion.Identity, fxCol));
    }

    /// <summary>For the eye: the hits are those of the skill's steps.</summary>
    internal IEnumerator<Wait> CoSpawnSkyRainWaves(QelWorldManager wm, QelSkillDef sk, Vector3 centerPos, Color fxCol)
    {
        const float Fall = 0.34f;
        int count = 0;
        // Step 0 is passed over. The limit counts drops shown, not steps looked at, so steps of
        // another act type use up none of it.
        for (int i = 1; i < sk.shotSteps.Length && count < MostDrops; i++)
        {
            var shot = sk.shotSteps[i];
            if (shot.actType != "AT_TARGET") continue;
            var end = centerPos + new Vector3(0.52f * shot.offX, 2, 0.52f * shot.offZ);
            QelEfpRuntime.SpawnProjectileWithEfp(sk, centerPos + new Vector3(shot.offX, MathF.Max(shot.offY, 55), shot.offZ), end, fxCol, Fall);
            // The impact waits as long as the drop falls, so the two meet. It runs on its own, and
            // the next drop need not wait for it.
            if (shot.hitEfp2.Length > 0 && wm) Routines.Start(wm, CoSpawnDelayedImpactEfp(shot.hitEfp2, end, fxCol, Fall));
            count++;
            yield return Wait.Seconds(0.07);
        }
    }

    internal static IEnumerator<Wait> CoSpawnDelayedImpactEfp(string efpPath, Vector3 pos, Color col, float delay)
    {
        if (delay > 0.01f) yield return Wait.Seconds(delay);
        QelEfpRuntime.SpawnPhaseEfp(efpPath, pos, Quaternion.Identity, col, 1.1f);
    }
}
