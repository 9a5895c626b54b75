namespace Client;

// Whom the bot lets be for a while: whoever it can neither hurt nor come nearer to.
public sealed partial class QelPlayerController
{
    const double Patience = 12, LeftAloneFor = 40;
    const float Stride = 5;

    readonly Dictionary<QelMonsterAI, double> _leftAloneUntil = [];
    QelMonsterAI? _watched;
    int _watchedHp;
    float _watchedAway;
    double _patientUntil;

    bool IsLeftAlone(QelMonsterAI monster) => IsCombatAssistActive && _leftAloneUntil.GetValueOrDefault(monster) > Clock.Now;

    /// <summary>True when the bot has just given up its target.</summary>
    bool LosesPatience(QelMonsterAI target)
    {
        float away = HorizontalDist(target.Node.Position, Node.Position);
        if (target != _watched) (_watched, _watchedHp, _watchedAway) = (target, int.MaxValue, float.MaxValue);
        if (target.CurrentHp < _watchedHp || away < _watchedAway - Stride) (_watchedAway, _patientUntil) = (away, Clock.Now + Patience);
        _watchedHp = target.CurrentHp;
        if (Clock.Now < _patientUntil) return false;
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
