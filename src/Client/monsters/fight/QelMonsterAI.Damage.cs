namespace Client;

// What hurts it, and what that sets off.
public sealed partial class QelMonsterAI
{
    /// <summary>Shares of its health at which a unique boss calls for help.</summary>
    static readonly float[] WaveThresholds = [0.8f, 0.6f, 0.4f, 0.2f];

    int _bossSummonWaveIdx;

    public int CurrentHp { get; private set; }

    /// <summary>
    /// Also makes the attacker its enemy, shows the blow and, at the end of its health, lets it die. Of several who are struck at once, those who
    /// left with their fallen boss feel nothing.
    /// </summary>
    public void TakeDamage(int amount, bool isCrit, Node? attacker)
    {
        if (!this || IsDead || IsAlliedJobNpc && attacker && attacker.GetInParents<QelPlayerController>() != null) return;
        if (IsReturning)
        {
            QelVfxPlayer.SpawnTz4HitCount(Above(16), 0, QelVfxPlayer.QelHitCountKind.Resist);
            return;
        }
        CurrentHp = Math.Max(CurrentHp - amount, 0);
        if (!IsAlliedJobNpc)
        {
            bool wasCalm = !_chaseTarget;
            _chaseTarget = attacker;
            if (wasCalm) AlertSocialPack(attacker);
        }
        ShowBlow(amount, isCrit, attacker ? attacker.Position : Node.Position);
        if (IsUniqueBoss) CallForHelp(attacker);
        if (_statusEffect == "sleep") EndStatus();
        if (CurrentHp < 1) Die();
        else if (ActiveStatusEffect == "knockdown") Jerk();
        else PlayAnim("hit");
    }

    void ShowBlow(int amount, bool isCrit, Vector3 from)
    {
        Flash();
        var place = MetFrom(from);
        string blood = IsIsyutaruBoss ? "hiteffect/hit_2_ice.efp"
            : ActiveStatusEffect == "knockdown" ? "hiteffect/hit_2_redblood_down.efp" : QelEfpRuntime.Blood;
        QelEfpRuntime.SpawnPhaseEfp(blood, place, Quaternion.Identity, Color.White, 0.65f, scaleMult: Stature * (isCrit ? 1.25f : 0.92f));
        if (isCrit)
            QelEfpRuntime.SpawnPhaseEfp("hiteffect/hit_3_critical.efp", place, Quaternion.Identity, new(1, 0.86f, 0.35f), 0.7f,
                scaleMult: Stature * 1.05f);
        QelVfxPlayer.SpawnTz4HitCount(Above(IsUniqueBoss ? Math.Clamp(0.52f * _headLift, 12, 64) : 0), amount,
            isCrit ? QelVfxPlayer.QelHitCountKind.PlayerToMobCrit : QelVfxPlayer.QelHitCountKind.PlayerToMobNormal);
    }

    /// <summary>One heavy blow can call several waves.</summary>
    void CallForHelp(Node? attacker)
    {
        var world = World;
        while (world && CurrentHp > 0 && _bossSummonWaveIdx < WaveThresholds.Length
            && CurrentHp <= (double)WaveThresholds[_bossSummonWaveIdx] * EffectiveMaxHp)
            world.SpawnBossSummonMinions(this, _bossSummonWaveIdx++, attacker);
    }
}
