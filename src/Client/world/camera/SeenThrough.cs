namespace Client;

/// <summary>
/// Whoever stands between the camera and the player is seen through, all of him alike. Monsters, people and pets each have one and update it once a
/// frame, after the camera has moved.
/// </summary>
sealed class SeenThrough
{
    const float LeastOpacity = 0.32f, FadeSeconds = 0.3f;

    static readonly List<Renderer> Parts = [];

    float _opacity = 1;

    /// <param name="body">All of it, with what it wears and holds.</param>
    /// <param name="height">From the feet, in the world. Unless told otherwise it is a person.</param>
    /// <param name="radius">Of the body alone.</param>
    /// <param name="isUpright">Whoever lies there hides nobody.</param>
    public void Update(Node body, float height = 20, float radius = 6, bool isUpright = true)
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        float hides = 0;
        if (camera && camera.Subject is { } player)
        {
            var eye = camera.Node.Position;
            bool isBefore = Vector3.Distance(eye, body.Position) < Vector3.Distance(eye, player) + radius;
            if (!isBefore && _opacity == 1) return;
            if (isBefore && isUpright) hides = Hiding.OfBody(body.Position, height, radius, eye, player);
        }
        else if (_opacity == 1) return;
        float wanted = float.Lerp(1, LeastOpacity, hides), step = Clock.Delta / FadeSeconds;
        _opacity += Math.Clamp(wanted - _opacity, -step, step);
        // Each time, for clothes change. A part without an opacity of its own would give way in dots.
        body.Collect(Parts, alsoInactive: true);
        foreach (var part in Parts) part.Opacity = _opacity;
        Parts.Clear();
    }
}
