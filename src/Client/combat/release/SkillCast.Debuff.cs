/*
 * Puts a curse on the target and on monsters around it. Debuff picks the place and either runs
 * ExecuteDebuffPayload at once or hands it to a projectile as its arrival callback. The payload
 * works out status and duration once, then ApplyDebuffMob applies them to each monster.
 */
namespace Client;

// Curses: at once, or when their projectile arrives.
sealed partial class SkillCast
{
    void Debuff()
    {
        var victim = target;
        var place = IsLiving(victim) ? victim.Node.Position : Player.Position + wm.PlayerCtrl.VisualForward * 18;
        if (sk.projEfp.Length == 0 && sk.projMesh.Length == 0)
        {
            Show("SHOT", 0.85f, _color, casterOnly: true);
            ExecuteDebuffPayload(victim, place);
            return;
        }
        var start = _figure ? _figure.GetWeaponOrHandTransform(left: false).Position : Player.Position + QelCombatSystem.Chest;
        var end = place + QelCombatSystem.MonsterMiddle;
        // Flight time is distance / 240, held to 0.16–0.36 s: 60 units take 0.25 s, 120 units are
        // cut to 0.36 s.
        QelEfpRuntime.SpawnProjectileWithEfp(sk, start, end, _color, Math.Clamp(Vector3.Distance(start, end) / 240, 0.16f, 0.36f),
            victim ? victim.Node : null, onArrive: () => ExecuteDebuffPayload(victim, place));
    }

    void ExecuteDebuffPayload(QelMonsterAI? victim, Vector3 place)
    {
        // Checked again because a projectile may arrive after things have changed; a victim still
        // living is then followed to where it stands now.
        if (!CanGoOn) return;
        if (IsLiving(victim)) place = victim.Node.Position;
        if (Show("ACT_S", 0.95f, _color, root: victim ? victim.Node : null, place: place) == 0) ShowAt(sk.hitEfp, place, 0.95f, sk.aoeRadius > 1);

        string status = sk.statusEffect.Length > 0 ? sk.statusEffect : "impotent";
        // The fallback is 35% of the buff duration within 3.5–12 s: 20 s gives 7 s, and a duration
        // of 1 or less gives 6 s.
        float seconds = sk.StatusSecondsOr(sk.buffDurationSec > 1 ? Math.Clamp(sk.buffDurationSec * 0.35f, 3.5f, 12) : 6);
        (seconds, int dps) = QelCombatSystem.Lengthen(wm.Stats, sk, status, seconds, sk.dotDmgPerSec);
        List<QelMonsterAI> cursed = IsLiving(victim) ? [victim] : [];
        // The living victim uses up one of the places: maxTargets 5 leaves 4 for the others.
        if (sk.aoeRadius > 1) cursed.AddRange(Around(place, sk.aoeRadius, Math.Max(3, sk.maxTargets) - cursed.Count, victim));
        for (int i = 0; i < cursed.Count; i++) ApplyDebuffMob(cursed[i], i == 0 ? 1 : 0.85f, status, seconds, dps);
        Sound(sk.sfxHit, 0.9f);
    }

    void ApplyDebuffMob(QelMonsterAI monster, float splash, string status, float seconds, int dps)
    {
        if (!IsLiving(monster)) return;
        // From 50% damage the curse also strikes; below that it only provokes the monster.
        if (sk.dmgFactorPct >= 50) combat.ApplySkillHit(wm, sk, monster, splash, allowKbAndStatus: true);
        else QelCombatSystem.Provoke(wm, sk, monster);
        TryAfflict(monster, status, seconds, usualChance: 100, dps);
    }
}
