/*
 * Lets a journey drive the loading screen: show it, report progress, hide it. _manualTeleportMode
 * is set between showing and hiding; hiding does nothing without it, so a late call cannot close a
 * world load.
 */
namespace Client;

// On a journey, which drives the gauge itself.
public sealed partial class Step6LoadingMissionUI
{
    public void ShowAuthenticTeleportScreen(int cityId, string cityName, bool isEuropeFallback)
    {
        EnsureUiBuilt();
        _loadRoutine?.Stop();
        _loadRoutine = null;
        (_manualTeleportMode, _targetFill) = (true, 0.08f);
        Node.SetActive(true);
        ShowArtwork(cityId, isEuropeFallback);
        ShowFill(0.05f);
        _statusLabel.Text = cityName;
        QelLocalization.MarkUiDirty();
    }

    public void SetTeleportProgress(float progress01, string? subtitle)
    {
        _targetFill = Math.Clamp(progress01, 0, 1);
        // Jumps 55 percent of the way and leaves the rest to Tick: from 0.05 with a target of 0.25
        // it shows 0.16. A lower target makes no jump, but Tick then eases the gauge down to it.
        if (_targetFill > _displayedFill) ShowFill(_displayedFill + (_targetFill - _displayedFill) * 0.55f);
        if (string.IsNullOrEmpty(subtitle) || _statusLabel.Text == subtitle) return;
        _statusLabel.Text = subtitle;
        QelLocalization.MarkUiDirty();
    }

    public void HideAuthenticTeleportScreen()
    {
        if (!_manualTeleportMode) return;
        _manualTeleportMode = false;
        ShowFill(1);
        Node.SetActive(false);
    }
}
