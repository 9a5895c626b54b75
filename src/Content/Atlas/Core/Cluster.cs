using World;

namespace Atlas;

/// <summary>
/// One map cluster as the client loads it. Its place is built round a middle of its own; Shift moves that to the game's coordinates, in which
/// everything else here is given. A new cluster is a new class: it is found by itself.
/// </summary>
public abstract class Cluster(string name, int city, Vector3 shift)
{
    public static readonly Cluster[] All = [.. typeof(Cluster).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Cluster)) && !t.IsAbstract)
        .OrderBy(t => t.Name).Select(t => (Cluster)Activator.CreateInstance(t)!)];

    public string Name => name;
    public int City => city;   // 0 = scenery of the front end, nobody walks there
    public Vector3 Shift => shift;
    protected virtual Place Lay() => throw new NotImplementedException($"{name} lays out no place of its own.");
    protected virtual Map Make()
    {
        var place = Lay();
        place.Sellers = [.. from p in People where Trades.ContainsKey(p.Key) select (p.Value - new Vector2(shift.X, shift.Z), Trades[p.Key])];
        return place.Finish();
    }

    static readonly Dictionary<string, Wares> Trades = new()
    {
        ["SMITH"] = Wares.Weapons, ["ARMOR"] = Wares.Armour, ["POTION"] = Wares.Potions, ["GROCERY"] = Wares.Food, ["SPECIAL"] = Wares.Food
    };

    /// <summary>
    /// Who stands at a place made for him, by the end of his code. The others keep the place that the plan of all towns gives them.
    /// </summary>
    public virtual IReadOnlyDictionary<string, Vector2> People => new Dictionary<string, Vector2>();

    /// <summary>Pictures worth taking, in the place's own coordinates.</summary>
    public virtual View[] Views => [];

    /// <summary>Eyes that cannot be moved, each with the headings (degrees, 0 = north) to which it turns.</summary>
    public virtual (Vector3 Eye, float[] Headings)[] Cameras => [];

    Map? _map;
    Solids? _solids;
    Grid? _grid;
    object? _mapTurn, _solidsTurn, _gridTurn;

    // Several jobs may ask for the same thing at once: the first one makes it. What is there already is handed over without ado: it is asked for
    // millions of times.
    public Map Map => _map ?? LazyInitializer.EnsureInitialized(ref _map, ref _mapTurn, () => Gathering.Lighten(Make()));
    public Solids Solids => _solids ?? LazyInitializer.EnsureInitialized(ref _solids, ref _solidsTurn, () => new(Colliders.Of(this)));

    public Grid Grid => _grid ?? LazyInitializer.EnsureInitialized(ref _grid, ref _gridTurn, () =>
        new GridBaker(Solids, new(Town.originRx, Town.originRy, Town.minRx, Town.maxRx, Town.minRy, Town.maxRy), Water).Bake(Spawn));

    /// <summary>Whose land it shows. Both are made in one go, the lender first, or his land would be built twice.</summary>
    public virtual Cluster Lender => this;

    /// <summary>A finished land takes half a gigabyte. Who asks again gets it built again.</summary>
    public void Forget()
    {
        (_map, _solids, _grid, _brooks) = (null, null, null, null);
        if (Lender != this) Lender.Forget();
    }

    public Records.QelCityDef Town => GameData.Cities.Get(city);
    public Vector3 Spawn => new(Town.spawnPos[0], Town.spawnPos[1], Town.spawnPos[2]);

    /// <summary>The regions as the game loads them, each with what stands in it.</summary>
    public IEnumerable<Patch> Patches
    {
        get
        {
            var move = Matrix4x4.CreateTranslation(shift);
            var things = Map.Props.ToLookup(p => Map.Land.At(p.At.X, p.At.Z));
            int Count(float low) => (int)MathF.Round(low / Land.Region);
            foreach (var r in Map.Regions)
            {
                var low = r.Low + shift;
                var (x, z) = city == 0 ? (0, 0) : (Town.originRx, Town.originRy);
                yield return new(x + Count(low.X), z + Count(low.Z), low, r, [.. things[(r.X, r.Z)].Select(p => p with { Pose = p.Pose * move })]);
            }
        }
    }

    public Area Area
    {
        get
        {
            var a = Map.Land.Area;
            return new(a.X0 + shift.X, a.Z0 + shift.Z, a.X1 + shift.X, a.Z1 + shift.Z);
        }
    }

    /// <summary>Height of the water over a place, if there is any.</summary>
    public float? Water(float x, float z)
    {
        x -= shift.X;
        z -= shift.Z;
        float y = Map.Land.On(x, z);
        float? level = null;
        foreach (var w in Map.Waters) if (w.Area.Has(x, z) && !w.Hole.Has(x, z) && w.Level > y && !(w.Level < level)) level = w.Level;
        if (Brook(x, z) is { } brook && brook > y && !(brook < level)) level = brook;
        return level + shift.Y;
    }

    /// <summary>Water that follows its bed has no level of its own: its surface is asked.</summary>
    float? Brook(float x, float z)
    {
        _brooks ??= Brooks(Map);
        var (probe, hit) = _brooks.Value;
        return probe.Ray(new(x, 4000, z), -Vector3.UnitY, 8000, hit) > 0 ? hit[0].Point.Y : null;
    }

    ThreadLocal<(Solids.Probe, Hit[])>? _brooks;

    static ThreadLocal<(Solids.Probe, Hit[])> Brooks(Map map)
    {
        var beds = new Solids(map.Waters.Where(w => w.Level < -900 && w.Surface.Meshes.ContainsKey(Stuff.Deep)).Select(w =>
        {
            var mesh = w.Surface[Stuff.Deep];
            return new Solid(w.Name, SolidKind.None, Solid.Mesh([.. mesh.Indices.Select(i => mesh.Vertices[i].Position)]));
        }));
        return new(() => (new(beds) { BackFaces = true }, new Hit[1]));
    }
}

/// <summary>
/// One region: its ground hangs below "Terrain", its things below "Props". Low is the corner from which the ground's mesh is measured.
/// </summary>
public sealed record Patch(int X, int Z, Vector3 Low, Region Ground, Prop[] Things)
{
    public string GroundName => $"Region_{X}_{Z}";
    public string ThingsName => $"PropReg_{X}_{Z}";
}
