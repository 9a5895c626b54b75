namespace Client;

/// <summary>A wave that runs straight over hill and dale until its time is over.</summary>
public sealed class QelRadialWaveMover : Component
{
    const float OverGround = 0.6f;

    Vector3 _dir;
    float _spd, _t, _dur;

    public void Init(Vector3 dir, float spd, float dur) => (_dir, _spd, _dur) = (Vectors.Normalize(dir), spd, dur);

    protected override void Tick()
    {
        _t += Clock.Delta;
        var next = Node.Position + _dir * (_spd * Clock.Delta);
        Node.Position = next with { Y = QelWorldManager.SampleTerrainY(next, next.Y, terrainOnly: false) + OverGround };
        if (_t >= _dur) Destroy(Node);
    }
}
