namespace Client;

// Who doesn't see which ground is spared can't step there: behind a tower or a column the sign shines through it, faintly.
sealed partial class DangerSign
{
    const float Nearer = 0.05f;   // of the way from the eye to the ground: nothing stands before that
    const float FadeSeconds = 0.2f, Knee = 3;
    const double Pause = 0.1;
    const int PlacesAround = 8;

    static readonly Color Faint = new(1, 0.36f, 0.12f, 0.42f);
    static readonly Hit[] Hits = new Hit[16];

    readonly Vector3[] _places = new Vector3[PlacesAround + 1];   // that the player must see
    Material _faint = null!;
    Node _through = null!;
    double _looksAgainAt;
    bool _isCovered;
    float _shown;

    void PrepareToShineThrough(Texture picture)
    {
        _faint = QelEfpRuntime.MakeEfpMaterial(picture, Faint, additive: false, 1.3f);
        _through = new("Through", Node);
        var renderer = _through.Add<MeshRenderer>();
        renderer.Mesh = _edge.Node.Need<MeshRenderer>().Mesh;
        renderer.Material = _faint;
        renderer.CastsShadow = false;
        renderer.Opacity = 1;   // it doesn't give way, though it hangs right before the eye
        _through.SetActive(false);
        float around = _warning.Spared > 0 ? _warning.Spared : _warning.Reach;
        var half = _warning.Wide > 0 ? new Vector2(_warning.Wide, _warning.Reach) / 2 : new(around);
        for (int i = 0; i < PlacesAround; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / PlacesAround);
            _places[i] = OverGround(_middle + Vector3.Transform(new(sin * half.X, 0, cos * half.Y), _turn));
        }
        _places[PlacesAround] = OverGround(_middle);
    }

    static Vector3 OverGround(Vector3 place) => place with { Y = (GroundCloth.HeightNear(place, 40) ?? place.Y) + Knee };

    /// <summary>Once covered it shines through until the blow falls: the camera may pass many columns meanwhile.</summary>
    void ShineThrough()
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!camera) return;
        var eye = camera.Node.Position;
        if (!_isCovered && Clock.Now >= _looksAgainAt)
        {
            _looksAgainAt = Clock.Now + Pause;
            _isCovered = Array.Exists(_places, place => IsCovered(place, eye));
        }
        if (!_isCovered) return;
        _shown = Scalar.MoveTowards(_shown, 1, Clock.Delta / FadeSeconds);
        _faint.Color = Faint.WithAlpha(Faint.A * _shown);
        _through.Position = Vector3.Lerp(eye, _edge.Node.Position, Nearer);
        _through.LocalScale = new(Nearer);   // from the eye it looks as large as the sign itself
        _through.SetActive(true);
    }

    static bool IsCovered(Vector3 place, Vector3 eye)
    {
        var way = eye - place;
        float length = way.Length();
        int count = Physics.Ray(place, way / length, length, Hits);
        foreach (ref readonly var hit in Hits.AsSpan(0, count)) if (!hit.Collider.Is(SolidKind.Actor)) return true;
        return false;
    }
}
