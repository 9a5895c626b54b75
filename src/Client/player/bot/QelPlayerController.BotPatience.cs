namespace Client;

// Whom the bot lets be for a while: who ran home, where nothing hurts it, and whom it cannot get at.
public sealed partial class QelPlayerController
{
    const double Patience = 12, LeftAloneFor = 40;
    const float TooNearToIgnore = 30, Stride = 5;

    readonly Dictionary<QelMonsterAI, double> _leftAloneUntil = [];
    QelMonsterAI? _watched;
    int _lowestHp;
    float _watchedAway;
    double _patientUntil;

    bool IsLeftAlone(QelMonsterAI monster) => IsCombatAssistActive && _leftAloneUntil.GetValueOrDefault(monster) > Clock.Now
        && !(monster.IsEngaged && HorizontalDist(monster.Node.Position, Node.Position) < TooNearToIgnore);

    /// <summary>True when the bot has just given up its target: it ran home, or for too long it was neither hurt nor came nearer.</summary>
    bool LosesPatience(QelMonsterAI target)
    {
        float away = HorizontalDist(target.Node.Position, Node.Position);
        if (target != _watched) (_watched, _lowestHp, _watchedAway) = (target, int.MaxValue, float.MaxValue);
        if (target.CurrentHp < _lowestHp || away < _watchedAway - Stride)
            (_lowestHp, _watchedAway, _patientUntil) = (Math.Min(target.CurrentHp, _lowestHp), away, Clock.Now + Patience);
        bool hasHealed = _lowestHp < target.EffectiveMaxHp && target.CurrentHp == target.EffectiveMaxHp;
        if (!target.IsReturning && !hasHealed && Clock.Now < _patientUntil) return false;
        ForgetPast(_leftAloneUntil);
        _leftAloneUntil[target] = Clock.Now + LeftAloneFor;
        _watched = null;
        ClearTarget();
        CancelMovement();
        return true;
    }

    static void ForgetPast<T>(Dictionary<T, double> until) where T : notnull
    {
        foreach (var (key, end) in until) if (end <= Clock.Now) until.Remove(key);
    }
}
