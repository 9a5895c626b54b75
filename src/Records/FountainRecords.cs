namespace Records;

/// <summary>The water sheets of the dragon fountain, as their file tells them.</summary>
public record QelDragonWaterfallJson
{
    public float[] worldPos = [];
    public float yawDeg;
    public QelDragonWaterfallMeshEntry[]? meshes;
}

/// <summary>One sheet: numbers of its corners and triangles, one after the other.</summary>
public record QelDragonWaterfallMeshEntry
{
    public string? name;
    public string tex = "";
    public bool additive;
    public float scrollSpeed;
    public float[] verts = [], uvs = [];
    public int[] tris = [];
}
