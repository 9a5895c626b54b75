namespace World;

/// <summary>A place to look from, at an hour. The eye is found on the finished map, as it may stand on its land.</summary>
public sealed record View(string Name, Func<Map, (Vector3 Eye, Vector3 Ahead)> Stand, float Field, Hour Hour)
{
    public float Shadow = 420, Grass = 320;   // how far shadows and small plants reach
    public Figure[] Figures = [];

    public View(string name, Vector3 eye, Vector3 target, float field, Hour hour, float shadow = 420) : this(name,
        _ => (eye, Vector3.Normalize(target - eye)), field, hour) => Shadow = shadow;
}

/// <summary>A person for scale: which, where, and the turn of the body (0 looks to -z).</summary>
public sealed record Figure(int Who, Func<Map, Vector3> At, float Turn);
