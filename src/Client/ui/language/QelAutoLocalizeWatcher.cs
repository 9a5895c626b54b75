namespace Client;

/// <summary>
/// Keeps the texts of its canvas in the player's language: each is translated before it is drawn. It looks at all of them after a change of
/// language, when somebody says that texts have changed, after every press, and otherwise a few times a second, as texts also change their place.
/// </summary>
public sealed class QelAutoLocalizeWatcher : Component
{
    const double Pause = 0.18;   // seconds

    double _nextSweepAt;
    int _lastLang = QelLocalization.SourceLanguage;

    /// <summary>After everybody who writes texts.</summary>
    protected override int LateOrder => 100;

    protected override void Enabled() => _nextSweepAt = 0;

    protected override void LateTick()
    {
        int now = QelLocalization.CurrentLanguageId;
        if (now == QelLocalization.SourceLanguage && now == _lastLang) return;
        bool isNew = now != _lastLang;
        QelLocalization.TranslateWritten();
        if (!isNew && !QelLocalization.IsUiDirty && !HasPlayerActed && Clock.UnscaledNow < _nextSweepAt) return;
        (_lastLang, _nextSweepAt) = (now, Clock.UnscaledNow + Pause);
        QelLocalization.ApplyToHierarchy(Node, includeInactive: isNew);
    }

    static bool HasPlayerActed
    {
        get
        {
            if (Input.PressedKeys.Count > 0) return true;
            foreach (var e in Input.Events)
                if (e.Kind is InputKind.ButtonDown or InputKind.ButtonUp or InputKind.TouchBegan or InputKind.TouchEnded) return true;
            return false;
        }
    }
}
