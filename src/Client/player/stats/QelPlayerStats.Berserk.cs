/*
 * Runs the player's berserk from the filling gauge to its end. AddBerserkPoints raises the saved
 * berserkPoints, TryActivateBerserk spends a full gauge and sets the flags and the clock, and
 * TickBerserk counts the clock down by Clock.Delta. The flags feed the attack and defence factors
 * that Recalculate multiplies in, so a change of flags reaches those numbers only through a
 * Recalculate. Death ends the state early: ClearSkillBuffsOnDeath clears the same flags and clock.
 */
namespace Client;

// Kills fill the gauge; a full one makes the player fast and terrible for a minute.
public sealed partial class QelPlayerStats
{
    public const int FullBerserk = 500;
    const int OrbPoints = 100, RespectedHonor = 200;

    public bool IsBerserkActive { get; private set; }

    /// <summary>Berserk beside somebody of the party who can do it too.</summary>
    public bool IsBerserkLinkActive { get; private set; }
    public float BerserkRemainingSec { get; private set; }

    /// <summary>Full ones, 0 to 5.</summary>
    public int BerserkOrbs => Math.Clamp((CharData?.berserkPoints ?? 0) / OrbPoints, 0, 5);

    /// <summary>Rank of the berserk, 0 to 6.</summary>
    public int HwanLevel => HwanRanks.Of(CharData?.level ?? 0);
    public string HwanTitleVi => HwanRanks.Title(HwanLevel, CharData?.race ?? 0);
    public int BerserkDmgBonusPct => IsBerserkLinkActive && HwanLevel > 0 ? 120 : 100;
    public int BerserkDefBonusPct => HwanRanks.DefencePct(HwanLevel);

    /// <summary>Of the scroll that was read for it.</summary>
    public float BerserkTimeBonusSec
    {
        get
        {
            // The longest running bonus counts, not the sum: 20 and 30 seconds give 30, and a
            // paused buff gives nothing.
            int longest = 0;
            foreach (var buff in ActiveBuffs) if (!buff.isPaused) longest = Math.Max(longest, buff.hwanTimeBonusSec);
            return longest;
        }
    }

    /// <summary>
    /// The socket percent stretches the scroll's seconds too: 20 bonus seconds and 40 percent give
    /// 80 * 1.4 = 112 seconds.
    /// </summary>
    public float BerserkDurationSec => (60 + BerserkTimeBonusSec) * (1 + SocketHwanDurBonusPct / 100f);

    /// <summary>
    /// 100 percent doubles the attack and 120 makes it 2.2 times as strong.
    /// </summary>
    internal float BerserkAttackFactor => IsBerserkActive ? 1 + BerserkDmgBonusPct / 100f : 1;
    float BerserkDefenceFactor => IsBerserkActive ? 1 + BerserkDefBonusPct / 100f : 1;

    public string GetActiveBerserkHitEfp() => HwanLevel == 0 ? "hiteffect/hit_4_hwan.efp"
        : IsBerserkLinkActive ? "hiteffect/hit_4_hwan2linkmode.efp" : "hiteffect/hit_4_hwan2mode.efp";

    /// <summary>What the player is told when the berserk has begun.</summary>
    public string GetBerserkActivateToast()
    {
        string defence = $" • +{BerserkDefBonusPct}% Thủ", rest = $"+100% Tốc độ — {BerserkDurationSec:0}s)";
        if (HwanLevel == 0) return "KÍCH HOẠT CUỒNG NỘ! (+100% Sát thương • " + rest;
        return IsBerserkLinkActive ? $"KÍCH HOẠT LIÊN NỘ TỔ ĐỘI! (+120% Sát thương{defence} • {rest}"
            : $"KÍCH HOẠT CUỒNG NỘ XANH [{HwanTitleVi}]! (+100% Sát thương{defence} • {rest}";
    }

    public void AddBerserkPoints(int pts)
    {
        if (CharData is not { } character || pts < 1 || IsBerserkActive) return;
        // Small gains still grow by one where 10 percent would round away: 3 becomes 4, while 30
        // becomes 33.
        if (character.honorPoints >= RespectedHonor) pts = Math.Max(pts + 1, Scalar.Round(1.1f * pts));
        int before = character.berserkPoints;
        // Adding as long keeps a huge gain from overflowing to a negative number before the clamp.
        character.berserkPoints = (int)Math.Clamp((long)before + pts, 0, FullBerserk);
        // Sounds at the crossing alone; points added to a full gauge stay silent.
        if (before < FullBerserk && character.berserkPoints >= FullBerserk) QelAudioManager.Instance.PlayBerserkReady();
        OnStatsChanged?.Invoke();
    }

    public bool TryActivateBerserk()
    {
        if (CharData is not { berserkPoints: >= FullBerserk } character || IsDead || IsBerserkActive) return false;
        character.berserkPoints = 0;
        IsSitting = IsWalkMode = false;
        (IsBerserkActive, IsBerserkLinkActive) = (true, HwanLevel > 0 && HasPartnerNear(character.characterName));
        BerserkRemainingSec = BerserkDurationSec;
        // The flags must be set by now, because this step brings the rage into attack and defence.
        Recalculate();
        ShowBerserk();
        Roar(character, 0.92f);
        if (World.WorldCam) World.WorldCam.TriggerShake(0.28f, 0.2f);
        return true;
    }

    static bool HasPartnerNear(string self)
    {
        foreach (var member in Hud.MenuFeatures.ActivePartyMembers)
            if (member.isNear && member.level >= HwanRanks.FirstLevel && member.name != self) return true;
        return false;
    }

    static void Roar(QelSavedCharacter character, float volume)
    {
        QelAudioManager.Instance.PlayBerserkActivate();
        QelAudioManager.Instance.PlayCharVoice(character.charRefId, character.race, character.gender, "shout2", critical: true, volume);
    }

    /// <returns>Whether it has just ended.</returns>
    bool TickBerserk()
    {
        // There is no Recalculate in here: true tells the caller that the flags have changed while
        // attack and defence still hold the rage.
        if (!IsBerserkActive) return false;
        BerserkRemainingSec -= Clock.Delta;
        if (BerserkRemainingSec > 0) return false;
        (IsBerserkActive, IsBerserkLinkActive, BerserkRemainingSec) = (false, false, 0);
        QelAudioManager.Instance.PlayBerserkEnd();
        ShowBerserk();
        return true;
    }
}
