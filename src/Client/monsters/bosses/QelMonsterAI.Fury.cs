namespace Client;

// Nobody wears a great boss down alone: it loses its temper with whoever takes longer than a party, and then no potion helps.
public sealed partial class QelMonsterAI
{
    const double Temper = 510, Growth = 15;   // seconds of a fight until then, and until it strikes twice as hard again
    const int MostDoublings = 10;

    double? _foughtSince;
    int _fury = 1;

    internal static int FuryAfter(double seconds) =>
        seconds < Temper ? 1 : 1 << (int)Math.Min(1 + (seconds - Temper) / Growth, MostDoublings);

    void KeepTemper()
    {
        if (_moves == null || !IsUniqueBoss) return;
        _foughtSince = CurrentHp == EffectiveMaxHp ? null : _foughtSince ?? Clock.Now;
        int fury = _foughtSince is { } since ? FuryAfter(Clock.Now - since) : 1;
        if (fury == _fury) return;
        _fury = fury;
        _atkBuff = new(fury, double.MaxValue);
        if (fury == 1) return;
        ShowBuff("atk_up", (float)Growth);
        QelVfxPlayer.SpawnFloatingDamage(Above(0.85f * _headLift), $"Tăng công +{100 * (fury - 1)}%", new(1, 0.58f, 0.28f));
    }
}
