namespace Gallery;

/// <summary>Shows the hits of one frame: a ball at the place and a stick along the normal.</summary>
sealed class HitMarks
{
    readonly List<(MeshRenderer Ball, LineRenderer Stick)> _marks = [];
    int _used;

    public void Begin() => _used = 0;

    public void Put(in Hit hit, Color color)
    {
        if (_used == _marks.Count) _marks.Add(Make());
        var (ball, stick) = _marks[_used++];
        (ball.IsShown, stick.IsShown) = (true, true);
        (ball.Tint, stick.Tint) = (color, color);
        ball.Node.Position = hit.Point;
        stick.SetPoints([hit.Point, hit.Point + hit.Normal * 6]);
    }

    /// <summary>Hides what this frame did not use.</summary>
    public void Finish()
    {
        foreach (var (ball, stick) in _marks.Skip(_used)) (ball.IsShown, stick.IsShown) = (false, false);
    }

    static (MeshRenderer, LineRenderer) Make()
    {
        var bright = new Material("QEL/Sprite");
        var ball = new Node("Hit") { LocalScale = new(1.6f) }.Add<MeshRenderer>();
        (ball.Mesh, ball.Material) = (Primitives.Sphere, bright);
        var stick = new Node("Normal").Add<LineRenderer>();
        stick.Material = bright;
        stick.StartWidth = 0.5f;
        stick.EndWidth = 0.1f;
        return (ball, stick);
    }
}
