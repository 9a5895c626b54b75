namespace Client;

/// <summary>
/// Whoever stands between the camera and the player is seen through, all of him alike (occlusion fading). Monsters, people and pets each have one and
/// update it once a frame, after the camera has moved. So does the stone of a teleport gate, which may stand around the player too.
/// </summary>
sealed class SeenThrough
{
    const float LeastOpacity = 0.42f, LeastOfBuilding = 0.14f;   // which has many layers
    const float FadeSeconds = 0.3f;
    const double WholeSeconds = 1;   // for so long nobody looks again what a body wears while all of it is seen
    const double FadedSeconds = 0.1;

    const float AtHead = 4, Waist = 2.5f;   // over the middle of the player; how much of him must be seen
    const float ArmsLength = 6;
    const float Reach = 320;   // from the player to a gate that the longest boom may lead through

    static readonly Hit[] HitBuf = new Hit[16];

    readonly List<Renderer> _parts = [];
    float _opacity = 1;
    double _looksAgainAt;

    public bool IsOpen => _opacity < 0.5f;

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
        Fade(body, float.Lerp(1, LeastOpacity, hides));
    }

    /// <summary>Hides him only where something solid of it lies between: he may stand right in it.</summary>
    public void UpdateBuilding(Node building)
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        bool hides = camera && camera.Subject is { } player && Vector3.Distance(player, building.Position) < Reach
            && (IsBetween(building, player + new Vector3(0, AtHead, 0), camera.Node.Position)
                || IsBetween(building, player - new Vector3(0, camera.FloorBelow * 0.5f, 0), camera.Node.Position));
        Fade(building, hides ? LeastOfBuilding : 1);
    }

    static bool IsBetween(Node building, Vector3 player, Vector3 eye)
    {
        var way = eye - player;
        player += Vector3.Normalize(way) * ArmsLength;   // what he leans on hides nothing
        using var backFaces = Physics.BackFaces();   // the eye may stand in a pillar
        int count = Physics.SphereSweep(player, Waist, Vector3.Normalize(way), way.Length() - ArmsLength, HitBuf);
        foreach (ref readonly var hit in HitBuf.AsSpan(0, count))
            if (hit.Collider.Shape == ColliderShape.Mesh && hit.Collider.Node.IsWithin(building)) return true;
        return false;
    }

    void Fade(Node body, float wanted)
    {
        if (Clock.Now >= _looksAgainAt || _opacity == 1 && wanted < 1)
        {
            _looksAgainAt = Clock.Now + (wanted == 1 ? WholeSeconds : FadedSeconds);
            _parts.Clear();
            body.Collect(_parts, alsoInactive: true);
        }
        else if (wanted == _opacity) return;
        float step = Clock.Delta / FadeSeconds;
        _opacity += Math.Clamp(wanted - _opacity, -step, step);
        foreach (var part in _parts) part.Opacity = _opacity;   // one without an opacity of its own would give way in dots
    }
}
