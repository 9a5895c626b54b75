namespace Client;

// What ails the player: up to six statuses at once, cured by skills and pills, or by time.
public sealed partial class QelPlayerStats
{
    const int MostStatuses = 6, MostShorterPct = 75;

    /// <summary>The oldest first.</summary>
    public List<QelActiveBadStatus> ActiveBadStatuses { get; } = [];

    public bool IsFrozenOrStoned => HasBadStatus("freeze") || HasBadStatus("stone");
    public bool IsKnockedDown => HasBadStatus("knockdown");
    public bool IsStunned => HasBadStatus("stun");
    public bool IsSleeping => HasBadStatus("sleep");
    public bool IsFeared => HasBadStatus("fear");
    public bool IsRooted => HasBadStatus("root");

    /// <summary>The body does not obey at all.</summary>
    public bool IsHardControlled => IsFrozenOrStoned || IsKnockedDown || IsStunned || IsSleeping;

    public bool HasBadStatus(string key)
    {
        foreach (var status in ActiveBadStatuses)
            if (status.remainingSec > 0.05f && status.key.Is(key)) return true;
        return false;
    }

    /// <summary>The one that shows on the body; empty for none.</summary>
    public string GetPrimaryVisualBadStatus()
    {
        if (ActiveBadStatuses.Count == 0) return "";
        foreach (string key in BadStatusRules.MostVisibleFirst) if (HasBadStatus(key)) return key;
        return ActiveBadStatuses[0].key;
    }

    /// <param name="dotDmgPerSec">0: a share of the player's HP, for those that hurt.</param>
    /// <param name="sourcePos">Where it came from, for those who run from it.</param>
    /// <returns>Whether it took hold.</returns>
    public bool ApplyBadStatus(string statusKey, float durationSec, int dotDmgPerSec = 0, int magnitude = 0, Vector3? sourcePos = null)
    {
        string key = statusKey.Trim().ToLowerInvariant();
        if (IsDead || key.Length == 0) return false;
        if (key != "knockdown" && Blows.Hits(StatusResistPct))
        {
            QelVfxPlayer.SpawnTz4HitCount(Node.Position, 0, QelVfxPlayer.QelHitCountKind.Resist);
            TryTriggerFireShieldDefenseEfp(forceBurst: true);
            return false;
        }
        float seconds = BadStatusRules.ClampDuration(key, durationSec) * (1 - ShorterPct(key) / 100f);
        float whole = AddOrProlong(key, seconds, dotDmgPerSec, magnitude);
        if (key != "knockdown") QelEfpRuntime.AttachPlayerStatusVfx(Node, key, whole);
        Controller.OnBadStatusApplied(key, seconds, sourcePos);
        if (BadStatusRules.Holds(key)) Interrupt();
        QelVfxPlayer.SpawnFloatingDamage(Node.Position + new Vector3(0, 10, 0), BadStatusRules.Exclamation(key), new(1, 0.42f, 0.48f));
        Recalculate();
        return true;
    }

    /// <summary>What the best option on the worn gear takes off an ailment's time.</summary>
    int ShorterPct(string key)
    {
        string option = BadStatusRules.OptionAgainst(key);
        int best = 0;
        foreach (var worn in CharData.equippedMeta)
            foreach (var line in worn.magicOpts) if (line.statKey == option) best = Math.Max(best, line.value);
        return Math.Min(best, MostShorterPct);
    }

    /// <returns>How long it lasts from now on: a second helping never shortens the first.</returns>
    float AddOrProlong(string key, float seconds, int dotDmgPerSec, int magnitude)
    {
        var status = ActiveBadStatuses.Find(known => known.key == key);
        if (status == null)
        {
            if (ActiveBadStatuses.Count >= MostStatuses) RemoveStatus(ActiveBadStatuses[0]);
            ActiveBadStatuses.Add(status = new() { key = key });
        }
        status.remainingSec = MathF.Max(status.remainingSec, seconds);
        status.maxSec = MathF.Max(status.maxSec, seconds);
        status.dotDmgPerSec = Math.Max(status.dotDmgPerSec, dotDmgPerSec);
        status.magnitude = Math.Max(status.magnitude, magnitude);
        return status.remainingSec;
    }

    void Interrupt()
    {
        IsSitting = false;
        World.Combat.CancelNormalAttack();
        if (World.IsCastingReturn) World.CancelReturnCast("Dị trạng đã làm gián đoạn phép về thành!");
    }

    void RemoveStatus(QelActiveBadStatus status)
    {
        ActiveBadStatuses.Remove(status);
        QelEfpRuntime.RemovePlayerStatusVfx(Node, status.key);
    }

    /// <param name="specificKey">Empty for any.</param>
    /// <returns>How many went, the newest first.</returns>
    public int CureBadStatuses(int maxCount, string specificKey = "")
    {
        int cured = 0;
        bool gotUp = false;
        for (int i = ActiveBadStatuses.Count - 1; i >= 0 && cured < maxCount; i--)
        {
            var status = ActiveBadStatuses[i];
            if (specificKey.Length > 0 && !status.key.Is(specificKey)) continue;
            RemoveStatus(status);
            QelEfpRuntime.SpawnStatusCureVfx(Node, status.key);
            gotUp |= status.key == "knockdown";
            cured++;
        }
        if (cured == 0) return 0;
        if (gotUp) Controller.TriggerGetupFromKnockdown();
        Recalculate();
        return cured;
    }

    /// <summary>The numbers stay as they are: whoever calls this goes on to what recalculates them.</summary>
    public void ClearAllBadStatuses()
    {
        while (ActiveBadStatuses.Count > 0) RemoveStatus(ActiveBadStatuses[^1]);
        var figure = Figure;
        if (!figure) return;
        figure.SetAnimFrozen(false);
        figure.SetEyesForcedClosed(false);
        figure.SetStatusVisualState("");
    }
}
