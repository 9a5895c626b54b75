namespace Client;

// Whom the bot lets be: who is far too strong, and for a while who ran home, where nothing hurts it, whom it cannot get at, and who has won.
public sealed partial class QelPlayerController
{
    const double Patience = 12, LeftAloneFor = 40, AfterDefeat = 600;
    const int GiantsStrength = 6;   // levels: beginners would strike at one for minutes, and die
    const float TooNearToIgnore = 30, Stride = 5, FarthestMove = 1500;

    readonly Dictionary<QelMonsterAI, double> _leftAloneUntil = [];
    QelMonsterAI? _awaited, _watched, _ledBack;
    QelMonsterAI? _pointedOut;   // chosen by the player when he switched the bot on
    int _lowestHp, _weakestFoe, _strongestFoe = int.MaxValue;
    float _watchedAway;
    double _patientUntil;

    internal bool IsLeftAlone(QelMonsterAI monster) => IsCombatAssistActive
        && (_leftAloneUntil.GetValueOrDefault(monster) > Clock.Now
            || monster != _pointedOut && !IsFairPrey(monster.Def, monster.IsGiant ? GiantsStrength : 0));

    /// <param name="mob">Its kind.</param>
    /// <param name="stronger">By how many levels than others of its kind.</param>
    bool IsFairPrey(QelMobDef mob, int stronger) => mob.level + stronger <= _strongestFoe
        && (mob.level >= _weakestFoe || World.IsWantedByQuest(mob));

    bool IsAtItsThroat(QelMonsterAI monster) => monster.IsEngaged && HorizontalDist(monster.Node.Position, Node.Position) < TooNearToIgnore;

    /// <summary>A beginner loses against five levels more, a veteran against a quarter more.</summary>
    internal static int StrongestFairFoe(int level) => 4 + level + level / 4;

    /// <summary>Where all are stronger, the weakest will do.</summary>
    internal static int StrongestFoe(QelWorldManager world, int level) => Math.Max(StrongestFairFoe(level), world.LowestLevel);

    /// <summary>Whoever is farther below teaches nothing.</summary>
    static int WeakestFoe(int level) => level - level / 4 - 4;

    /// <summary>
    /// Right after a journey or a revival nobody can fight, and monsters that notice the hero turn back at once. The bot keeps its target until then
    /// and prepares itself.
    /// </summary>
    bool WaitsFor(QelMonsterAI target, QelSavedCharacter character)
    {
        if (World.IsReviveUntouchable) _awaited = target;
        else if (!target.IsReturning) _awaited = null;
        if (_awaited != target) return false;
        if (IsIdle) TryCastAutoSupportSkill(character, target);
        return true;
    }

    /// <summary>True when the bot has just given up its target: it ran home, or for too long it was neither hurt nor came nearer.</summary>
    bool LosesPatience(QelMonsterAI target)
    {
        float away = HorizontalDist(target.Node.Position, Node.Position);
        if (target != _watched) (_watched, _lowestHp, _watchedAway) = (target, int.MaxValue, float.MaxValue);
        if (target.CurrentHp < _lowestHp || away < _watchedAway - Stride)
            (_lowestHp, _watchedAway, _patientUntil) = (Math.Min(target.CurrentHp, _lowestHp), away, Clock.Now + Patience);
        bool hasHealed = _lowestHp < target.EffectiveMaxHp && target.CurrentHp == target.EffectiveMaxHp;
        if (!target.IsReturning && !hasHealed && Clock.Now < _patientUntil) return false;
        LeaveAlone(target, LeftAloneFor);
        ClearTarget();
        CancelMovement();
        return true;
    }

    void LeaveAlone(QelMonsterAI monster, double seconds)
    {
        ForgetPast(_leftAloneUntil);
        _leftAloneUntil[monster] = Clock.Now + seconds;
        _watched = null;
    }

    /// <summary>Whoever beat the bot keeps his meadow: unless the player wants it to stay there, it moves on to the next pack of its level.</summary>
    void YieldTo(QelWorldManager world, QelMonsterAI winner)
    {
        var character = CharData;
        if (!character.autoHuntPartyRange)
        {
            foreach (var mate in world.PackOf(winner)) LeaveAlone(mate, AfterDefeat);
            int equal = Math.Min(winner.Def.level, character.level);
            if (world.TryFindNearestFieldPackPos(Node.Position, FarthestMove, out var next, equal - QelWorldManager.FairLevelsBelow, equal))
                _autoHuntAnchorPos = next;
            else _leftAloneUntil.Clear();   // nobody else is left to hunt
        }
        LeaveAlone(winner, AfterDefeat);
    }

    /// <summary>
    /// Blows push, so a long fight wanders off. Before the monster gives up for that and heals, the bot runs to its home and it follows. A giant or
    /// boss counts more than all others: nobody can be led to two homes.
    /// </summary>
    bool LeadsBack(QelMonsterAI target)
    {
        if (!IsIdle) return false;
        var great = GreatestPursuer();
        var lured = great ? great : target;
        if (!lured.IsEngaged || lured.IsDead || !lured.IsLuredAway) return false;
        if (lured != _ledBack) Toast($"[Tự động săn] Dẫn {lured.Def.name} về chỗ cũ, kẻo nó bỏ cuộc và hồi máu!");
        _ledBack = lured;
        SetMoveDestination(lured.Home);
        return true;
    }

    QelMonsterAI? GreatestPursuer()
    {
        foreach (var monster in World.ActiveMobs) if (monster && !monster.IsDead && IsGreat(monster) && monster.IsAfter(Node)) return monster;
        return null;
    }

    static void ForgetPast<T>(Dictionary<T, double> until) where T : notnull
    {
        foreach (var (key, end) in until) if (end <= Clock.Now) until.Remove(key);
    }
}
