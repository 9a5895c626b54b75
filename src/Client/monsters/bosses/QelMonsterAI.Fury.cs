namespace Client;

// Nobody wears a great boss down alone: it loses its temper with whoever takes longer than a party (enrage), and then no potion helps.
public sealed partial class QelMonsterAI
{
    const float Temper = 510, Growth = 15;   // seconds of a fight until then, and until it strikes twice as hard again
    const float Alone = 2;   // so much faster with somebody whom nobody helps
    const double Lull = 10;   // between the blows of helpers
    const int MostDoublings = 10;

    float _foughtFor;
    double _helpedAt;
    int _fury = 1;

    internal static int FuryAfter(float seconds) => seconds < Temper ? 1 : 1 << (int)MathF.Min(1 + (seconds - Temper) / Growth, MostDoublings);

    void KeepTemper()
    {
        if (_moves == null || !IsUniqueBoss) return;
        if (CurrentHp == EffectiveMaxHp) _foughtFor = 0;
        else _foughtFor += Clock.Now < _helpedAt + Lull ? Clock.Delta : Alone * Clock.Delta;
        int fury = FuryAfter(_foughtFor);
        if (fury == _fury) return;
        _fury = fury;
        _atkBuff = new(fury, double.MaxValue);
        if (fury == 1) return;
        ShowBuff("atk_up", Growth);
        QelVfxPlayer.SpawnFloatingDamage(Above(0.85f * _headLift), $"Tăng công +{100 * (fury - 1)}%", new(1, 0.58f, 0.28f));
    }
}
