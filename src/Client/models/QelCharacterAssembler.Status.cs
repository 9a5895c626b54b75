namespace Client;

// What ails somebody shows as a tint of the whole body, a blow as a flash.
public sealed partial class QelCharacterAssembler
{
    const float FlashLength = 0.16f;

    static readonly Prop PropStatusTint = Prop.Named("_StatusTint"), PropStatusParams = Prop.Named("_StatusParams");

    readonly List<Renderer> _tinted = [];
    string _activeStatusVisual = "";
    float _hitFlashTimer, _hitFlashStrength;

    /// <summary>Renderers came or went, or the look changed: the tint must be written again.</summary>
    bool _statusMpbDirty;

    /// <summary>The status to show, in any case; none for nothing.</summary>
    public void SetStatusVisualState(string? primaryStatusKey)
    {
        primaryStatusKey ??= "";
        if (primaryStatusKey.AsSpan().Trim().Equals(_activeStatusVisual, StringComparison.OrdinalIgnoreCase)) return;
        _activeStatusVisual = primaryStatusKey.Trim().ToLowerInvariant();
        _statusMpbDirty = true;
    }

    /// <summary>For who has changed surfaces from outside: the tint is on those that were there.</summary>
    public void TintAnew() => _statusMpbDirty = true;

    /// <param name="strength">0 to 1.</param>
    public void TriggerHitFlash(float strength)
    {
        (_hitFlashTimer, _hitFlashStrength) = (FlashLength, Math.Clamp(strength, 0, 1));
        _statusMpbDirty = true;
    }

    /// <summary>Everything about the state of health; a tint that still shows is taken off with the next frame.</summary>
    void ForgetStatus()
    {
        _statusMpbDirty = _activeStatusVisual.Length > 0 || _hitFlashTimer > 0;
        (_activeStatusVisual, _hitFlashTimer) = ("", 0);
        _animFrozen = _eyesForcedClosed = false;
    }

    void UpdateStatusVisualOverlay()
    {
        if (_hitFlashTimer > 0) _hitFlashTimer = MathF.Max(_hitFlashTimer - Clock.Delta, 0);
        else if (!_statusMpbDirty) return;
        _statusMpbDirty = false;
        float flash = _hitFlashTimer / FlashLength * _hitFlashStrength;
        GetStatusShaderParams(_activeStatusVisual, out var tint, out var look);
        look.W = flash;
        _tinted.Clear();
        _charRoot.Collect(_tinted, alsoInactive: true);
        foreach (var renderer in _tinted)
        {
            if (!CanBeTinted(renderer)) continue;
            if (tint.A > 0.001f || flash > 0.001f)
            {
                renderer.Overrides.Set(PropStatusTint, tint);
                renderer.Overrides.Set(PropStatusParams, look);
            }
            else renderer.Overrides.Clear();
        }
    }

    static bool CanBeTinted(Renderer renderer)
    {
        foreach (var material in renderer.Materials) if (material && material.Has(PropStatusTint)) return true;
        return false;
    }

    /// <summary>The colour of a status, its alpha being the strength, and three numbers for the shader. Monsters show theirs alike.</summary>
    public static void GetStatusShaderParams(string? statusKey, out Color tint, out Vector4 parameters)
    {
        (tint, parameters) = statusKey?.Trim().ToLowerInvariant() switch
        {
            "burn" or "combust" => (new Color(1, 0.42f, 0.1f, 0.44f), new Vector4(0, 1.85f, 7.5f, 0)),
            "freeze" => (new(0.45f, 0.86f, 1, 0.66f), new(0.45f, 1.65f, 1.4f, 0)),
            "frostbite" => (new(0.42f, 0.8f, 1, 0.4f), new(0.25f, 1.95f, 1.8f, 0)),
            "stone" => (new(0.62f, 0.6f, 0.56f, 0.74f), new(0.92f, 2, 0, 0)),
            "shock" => (new(0.35f, 0.86f, 1, 0.32f), new(0, 1.85f, 14, 0)),
            "poison" => (new(0.28f, 0.9f, 0.3f, 0.2f), new(0, 2.35f, 3.2f, 0)),
            "zombie" or "disease" => (new(0.5f, 0.78f, 0.34f, 0.16f), new(0, 2.45f, 2.5f, 0)),
            "bleed" => (new(0.96f, 0.16f, 0.2f, 0.22f), new(0, 2.25f, 5.2f, 0)),
            "sleep" => (new(0.55f, 0.62f, 1, 0.22f), new(0.05f, 2.3f, 1.8f, 0)),
            "stun" or "knockdown" => (new(1, 0.86f, 0.3f, 0.2f), new(0, 2.35f, 4.5f, 0)),
            "fear" or "panic" or "charm" => (new(0.76f, 0.34f, 0.98f, 0.24f), new(0, 2.2f, 5.5f, 0)),
            "dull" or "root" or "slow" => (new(0.78f, 0.62f, 0.28f, 0.18f), new(0, 2.3f, 2, 0)),
            "blind" or "darkness" or "division" or "impotent" or "myopia" or "weaken" or "decay"
                => (new(0.62f, 0.32f, 0.86f, 0.34f), new(0.12f, 2.05f, 3, 0)),
            _ => (new(0, 0, 0, 0), new(0, 2.2f, 0, 0)),
        };
    }
}
