namespace Client;

/// <summary>Rises from a point of the world, as seen on the screen. Gone when its time is up or the point falls behind the camera.</summary>
public abstract class RisingLabel : Component
{
    const float Behind = 0.1f;

    private protected Vector3 WorldOrigin;
    private protected float Elapsed;
    private protected float JitterX, Lift, Ceiling = float.MaxValue;   // pixels

    private protected UiNode Label => (UiNode)Node;
    private protected abstract float Seconds { get; }

    /// <summary>How far it has risen.</summary>
    private protected abstract float Rise { get; }
    private protected abstract void Look();

    private protected virtual void Leave() => Destroy(Node);

    private protected void Begin(Vector3 origin)
    {
        (WorldOrigin, Elapsed) = (origin, 0);
        Place();
    }

    protected override void LateTick()
    {
        Elapsed += Clock.Delta;
        if (Elapsed > Seconds) Leave();
        else Place();
    }

    void Place()
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!camera) return;
        var at = camera.WorldToScreen(WorldOrigin + new Vector3(0, Rise, 0));
        if (at.Z <= Behind)
        {
            Leave();
            return;
        }
        Label.ScreenPosition = new(at.X + JitterX, MathF.Min(at.Y + Lift, Ceiling));
        Look();
    }
}

/// <summary>A number springs up, settles and fades.</summary>
public sealed class QelTz4HitCountBehaviour : RisingLabel
{
    const float RiseSeconds = 0.85f, PeakAt = 0.08f, SettledAt = 0.18f, FirstScale = 0.55f;
    const float HalfWidth = 24, HalfHeight = 18, CritHalfWidth = 44, CritHalfHeight = 38;
    const int MostWaiting = 16, MostNames = 2, MostSteps = 28;
    const float Step = 9, Foot = 12, Head = 12, BrightSeconds = 0.7f, Moment = 0.07f;   // pixels, seconds

    bool _isCrit;
    Group _cg = null!;

    /// <summary>Where it waits after its time for the next number like it; without one it is destroyed.</summary>
    internal Stack<QelTz4HitCountBehaviour>? Waiting { get; set; }

    private protected override float Seconds => _isCrit ? 1.15f : 0.92f;
    private protected override float Rise => RiseAt(Elapsed);
    float RiseAt(float elapsed) => Scalar.SmoothStep(0, Highest, elapsed / RiseSeconds);
    float Highest => _isCrit ? 22 : 16;

    public void Init(Vector3 pos, bool isCrit)
    {
        (_isCrit, JitterX, _cg) = (isCrit, Rng.Range(-18f, 18f), Node.Need<Group>());
        (WorldOrigin, Elapsed) = (pos, 0);
        float unit = Label.Parent is UiNode layer ? layer.ToScreenMatrix.M11 : 1;
        float top = HighestPlace(pos, unit), start = BesideNames(pos, ref top, out float lowest);
        if (!FindRow(start, top, lowest, unit)) FindColumn(start, top, unit);
        Begin(pos);
    }

    /// <summary>Where there is no room above, the next ones stand below, but not on the name.</summary>
    bool FindRow(float start, float top, float lowest, float unit)
    {
        for (int step = 0; step < MostSteps; step++)
        {
            float aside = step * Step * unit;
            (Lift, Ceiling) = (start + aside, top);
            if (!MeetsAnother(unit)) return true;
            if (top - aside < lowest) continue;
            (Lift, Ceiling) = (start, top - aside);
            if (!MeetsAnother(unit)) return true;
        }
        return false;
    }

    void FindColumn(float start, float top, float unit)
    {
        (Lift, Ceiling) = (start, top);
        float way = (JitterX < 0 ? -Step : Step) * unit;
        for (int step = 0; step < MostSteps && MeetsAnother(unit); step++) JitterX += way;
    }

    /// <summary>Below the HUD's upper row and messages.</summary>
    float HighestPlace(Vector3 pos, float unit)
    {
        var world = QelWorldManager.Instance;
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!world || !world.Hud || !camera) return float.MaxValue;
        float half = HalfWidthNow * unit, middle = camera.WorldToScreen(pos + new Vector3(0, Highest, 0)).X + JitterX;
        return world.Hud.FreeUpTo(middle - half, middle + half) - (_isCrit ? CritHalfHeight : HalfHeight) * unit;
    }

    /// <summary>Whether it would lie on another number now or on its way, whoever was hit.</summary>
    bool MeetsAnother(float unit)
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!camera) return false;
        foreach (var node in Label.Parent!.Children)
            if (node.IsActive && node.Get<QelTz4HitCountBehaviour>() is var other && other && other != this && Meets(other, camera, unit))
                return true;
        return false;
    }

    bool Meets(QelTz4HitCountBehaviour other, Camera camera, float unit)
    {
        float width = HalfWidthNow + other.HalfWidthNow;
        for (float later = 0; other.Elapsed + later < BrightSeconds; later += Moment)
        {
            var apart = PlaceAt(camera, later) - other.PlaceAt(camera, other.Elapsed + later);
            if (MathF.Abs(apart.X) > 2 * width * unit) return false;
            if (MathF.Abs(apart.X) < width * unit && MathF.Abs(apart.Y) < (Foot + (apart.Y > 0 ? other : this).HeadNow) * unit) return true;
        }
        return false;
    }

    float HalfWidthNow => _isCrit ? CritHalfWidth : HalfWidth;
    float HeadNow => _isCrit ? CritHalfHeight : Head;

    Vector2 PlaceAt(Camera camera, float elapsed)
    {
        var at = camera.WorldToScreen(WorldOrigin + new Vector3(0, RiseAt(elapsed), 0));
        return new(at.X + JitterX, MathF.Min(at.Y + Lift, Ceiling));
    }

    /// <summary>How much higher it begins, above the names that it would rise through. Under a name at the screen's top it stays below.</summary>
    /// <param name="pos">Where it belongs, in the world.</param>
    /// <param name="top">As high as it may rise, in pixels.</param>
    /// <param name="lowest">There it lies on no name.</param>
    float BesideNames(Vector3 pos, ref float top, out float lowest)
    {
        lowest = float.MinValue;
        var world = QelWorldManager.Instance;
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!world || !world.PlayerCtrl || !camera || Label.Parent is not UiNode layer) return 0;
        Vector3 first = camera.WorldToScreen(pos), last = camera.WorldToScreen(pos + new Vector3(0, Highest, 0));
        Vector2 half = new Vector2(HalfWidth, HalfHeight) * layer.ToScreenMatrix.M11, aside = new(JitterX, 0);
        var way = new UiRect(new Vector2(first.X, first.Y) + aside - half, new Vector2(last.X, last.Y) + aside + half);
        float lift = 0;
        for (int i = 0; i < MostNames && NameIn(world, way) is { IsEmpty: false } name; i++)
        {
            float higher = name.Max.Y - way.Min.Y;
            if (first.Y + lift + higher > top)
            {
                (top, lowest) = (name.Min.Y - half.Y, float.MinValue);
                break;
            }
            way = new(way.Min + new Vector2(0, higher), way.Max + new Vector2(0, higher));
            lift += higher;
            lowest = first.Y + lift;
        }
        return lift;
    }

    static UiRect NameIn(QelWorldManager world, in UiRect way)
    {
        if (!way.CutBy(world.PlayerCtrl.RoomOfOwnName).IsEmpty) return world.PlayerCtrl.RoomOfOwnName;
        foreach (var monster in world.ActiveMobs) if (monster && !way.CutBy(monster.RoomOfName).IsEmpty) return monster.RoomOfName;
        return default;
    }

    private protected override void Leave()
    {
        if (Waiting == null || Waiting.Count >= MostWaiting) base.Leave();
        else
        {
            Node.SetActive(false);
            Waiting.Push(this);
        }
    }

    private protected override void Look()
    {
        float peak = _isCrit ? 1.42f : 1.2f;
        Label.Scale = new(Elapsed < PeakAt ? Scalar.Lerp(FirstScale, peak, Elapsed / PeakAt)
            : Scalar.Lerp(peak, 1, (Elapsed - PeakAt) / (SettledAt - PeakAt)));
        _cg.Alpha = 1 - Math.Clamp((Elapsed - (_isCrit ? 0.65f : 0.5f)) / (_isCrit ? 0.5f : 0.42f), 0, 1);
    }
}

/// <summary>A text rises steadily and fades.</summary>
public sealed class QelFloatingLabelBehaviour : RisingLabel
{
    TextBlock _text = null!;

    private protected override float Seconds => 1.05f;
    private protected override float Rise => 14 * Elapsed;

    public void Init(Vector3 pos)
    {
        _text = Node.Need<TextBlock>();
        Begin(pos);
    }

    private protected override void Look() => _text.Color = _text.Color.WithAlpha(1 - Math.Clamp((Elapsed - 0.55f) * 2, 0, 1));
}
