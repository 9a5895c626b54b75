namespace Client;

// The sign over a wanted thief, and over a trader whom thieves leave alone.
public sealed partial class QelJobTradeSystem
{
    Node? _activeJobAuraVfx;
    string _activeJobAuraKey = "";
    double _nextAuraTryAt;

    void UpdateJobAuraVfx(QelSavedCharacter ch, bool inSafe)
    {
        string key = !inSafe && IsWearingJobSuit(ch, JobThief) && (ch.jobWantedPoints > 0 || GetTotalCargoUnits(ch, true) > 0) ? "thief_off"
            : Is1StarSafeTrader(ch) ? "trader_safe" : "";
        if (key == _activeJobAuraKey && (key.Length == 0 || _activeJobAuraVfx || Clock.Now < _nextAuraTryAt)) return;
        ClearJobAuraVfx();
        _activeJobAuraKey = key;
        if (key.Length == 0) return;
        _nextAuraTryAt = Clock.Now + 1;   // players may have switched effects off
        var player = _wm.PlayerGo;
        bool isThief = key == "thief_off";
        _activeJobAuraVfx = QelEfpRuntime.SpawnPhaseEfpHandle(isThief ? "system/system_trade_offensive.efp" : "system/system_trade_safemode.efp",
            player.Position + new Vector3(0, 26.5f, 0), player.Rotation, isThief ? new(1, 0.25f, 0.22f) : new(0.28f, 0.78f, 1), 240, player, 0.55f,
            loopUntilExpiry: true);
    }

    void ClearJobAuraVfx()
    {
        Destroy(_activeJobAuraVfx);
        (_activeJobAuraVfx, _activeJobAuraKey) = (null, "");
    }

    protected override void Disabled() => ClearJobAuraVfx();
}
