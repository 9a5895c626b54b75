namespace Client;

// Who stands between the camera and the player is seen through.
public sealed partial class QelMonsterAI
{
    const float LeastOpacity = 0.32f, FadeSeconds = 0.3f, BodyInGirth = 0.75f;

    float _opacity = 1;

    void GiveWay()
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        float hides = !IsDead && camera && camera.Subject is { } player
            ? Hiding.OfBody(Node.Position, HeadTop, BodyInGirth * Girth, camera.Node.Position, player)
            : 0;
        float wanted = float.Lerp(1, LeastOpacity, hides), step = Clock.Delta / FadeSeconds;
        if (wanted == _opacity) return;
        _opacity += Math.Clamp(wanted - _opacity, -step, step);
        foreach (var renderer in _renderers) if (renderer) renderer.Opacity = _opacity;
    }
}
