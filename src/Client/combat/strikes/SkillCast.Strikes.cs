namespace Client;

// Families of skills that strike in a way of their own. Those that are over at once, and those that something carries to its target, let the cast go
// on; the others make it wait.
sealed partial class SkillCast
{
    /// <summary>Walls and the families that strike in a way of their own. False for every other skill.</summary>
    /// <param name="rest">What goes on over several frames; the cast waits for it. It ends by itself when the player dies.</param>
    bool TryStrike(out IEnumerator<Wait>? rest)
    {
        rest = null;
        switch (act)
        {
            case Act.Wall: combat.ApplyBuffEntry(wm, sk); break;
            case Act.IceTrail: StrikeIceTrail(); break;
            case Act.IceRain: StrikeColdSky(); break;
            case Act.LightningStrike: StrikeLightning(); break;
            case Act.FallingFire: StrikeFire(); break;
            case Act.IceBolts: rest = StrikeColdBolts(); break;
            case Act.Panic: StrikeManaDry(); break;
            case Act.IceField: StrikeColdArea(); break;
            case Act.FireBolt: StrikeFireBolt(); break;
            case Act.Meteor: StrikeMeteor(); break;
            case Act.FireTrap: LayFireTrap(); break;
            case Act.FireSpray: rest = StrikeFireSpray(); break;
            case Act.FireSight: StrikeFireDetection(); break;
            case Act.ChainLightning: StrikeChainLightning(); break;
            case Act.Fear: StrikeUntouch(); break;
            case Act.LightArea: rest = StrikeLightArea(); break;
            case Act.DarkDot: StrikeCurse(); break;
            case Act.Raze: StrikeRaze(); break;
            case Act.WaterCancel: StrikeWaterCancel(); break;
            default: return false;
        }
        return true;
    }

    /// <summary>Where the target stands; without one, a place before the player, the farther the skill reaches the farther.</summary>
    Vector3 StrikePoint(float share = 0.55f, float most = 95, float least = 35) => IsLiving(target)
        ? target.Node.Position
        : Player.Position + wm.PlayerCtrl.VisualForward * Math.Clamp(sk.range * share, least, most);

    Vector3 AimAt(Vector3 place) => FlatWay.Of(place - Player.Position, wm.PlayerCtrl.VisualForward);

    List<QelMonsterAI> Around(Vector3 centre, float radius, int most = int.MaxValue, QelMonsterAI? except = null) =>
        QelCombatSystem.Around(wm, centre, radius, most, except);

    /// <summary>The first one if it lives, then those that the skill's shape reaches.</summary>
    List<QelMonsterAI> Victims(QelMonsterAI? first, Vector3 center, Vector3 aim, float radius, int most = int.MaxValue)
    {
        List<QelMonsterAI> victims = IsLiving(first) ? [first] : [];
        foreach (var monster in QelCombatSystem.CollectAoeTargets(wm, sk, first, Player.Position, center, aim, radius, out _))
            if (victims.Count < most && IsLiving(monster)) victims.Add(monster);
        return victims;
    }

    /// <summary>The target in full, and with a share whoever else the skill's shape reaches from here.</summary>
    /// <param name="usualRadius">For skills without one of their own, as the next one.</param>
    /// <param name="usualSplash">The share.</param>
    void HitAround(Vector3 center, float usualRadius, float usualSplash, Action<QelMonsterAI>? onHit, bool firstInFull = false,
        bool allowKbAndStatus = true) =>
        combat.HitArea(wm, sk, target, Player.Position, center, AimAt(center), sk.RadiusOr(usualRadius), sk.SplashOr(usualSplash), onHit,
            firstInFull, allowKbAndStatus);

    /// <summary>Wakes the monster and tries to lay a status on it.</summary>
    void Curse(QelMonsterAI monster, string status, float seconds)
    {
        QelCombatSystem.Provoke(wm, sk, monster);
        TryAfflict(monster, status, seconds, usualChance: 80);
    }

    /// <summary>Who resists says so.</summary>
    /// <param name="usualChance">In percent, for skills without one of their own.</param>
    void TryAfflict(QelMonsterAI monster, string status, float seconds, int usualChance, int dps = 0)
    {
        if (!IsLiving(monster)) return;
        if (Blows.Hits(sk.StatusChanceOr(usualChance)))
            QelCombatSystem.Afflict(wm, monster, status, seconds, dps, MagnitudeOf(status));
        else QelVfxPlayer.SpawnTz4HitCount(monster.Node.Position + Up(20), 0, QelVfxPlayer.QelHitCountKind.Resist);
    }

    /// <summary>How strong a status is, out of the field of the skill that stands for it.</summary>
    int MagnitudeOf(string status) => status switch
    {
        "parry_down" or "blind" or "decay" or "weaken" => sk.debuffFlatValue,
        "impotent" => sk.debuffAtkPct,
        "division" => sk.debuffPhyDefPct,
        _ => 0,
    };
}
