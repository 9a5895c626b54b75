namespace Client;

/// <summary>Rises from a point of the world, as seen on the screen. Gone when its time is up or the point falls behind the camera.</summary>
public abstract class RisingLabel : Component
{
    const float Behind = 0.1f;
    const int MessagesStand = 2;   // frames after they were told

    int _frames;

    internal Vector3 Origin { get; private set; }
    internal float Elapsed { get; private set; }

    /// <summary>From its place in the world to where it is drawn, in pixels.</summary>
    internal Vector2 Aside { get; private set; }

    /// <summary>What it takes around its middle, in pixels.</summary>
    internal UiRect Room { get; private set; }

    internal abstract Vector2 Jitter { get; }

    /// <summary>Of what the hero takes; the rest rises over heads.</summary>
    internal abstract bool IsBesideHero { get; }

    internal float Unit => Label.Parent is UiNode layer ? layer.ToScreenMatrix.M11 : 1;

    private protected UiNode Label => (UiNode)Node;
    private protected abstract float Seconds { get; }
    private protected abstract UiRect Size { get; }

    /// <summary>How far it has risen.</summary>
    private protected abstract float RiseAt(float elapsed);
    private protected abstract void Look();

    private protected virtual void Leave() => Destroy(Node);

    private protected void Begin(Vector3 origin)
    {
        (Origin, Elapsed, _frames) = (origin, 0, 0);
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!camera) return;
        Room = new(Size.Min * Unit, Size.Max * Unit);
        Aside = HostState<RoomToRise>.Value.Find(this, camera);
        Place();
    }

    protected override void LateTick()
    {
        Elapsed += Clock.Delta;
        if (Elapsed > Seconds)
        {
            Leave();
            return;
        }
        if (++_frames == MessagesStand) PassByMessages();
        Place();
    }

    /// <summary>What a blow or a new level brings is told right after: the messages would hide the number and the word.</summary>
    void PassByMessages()
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (camera && RoomToRise.IsHidden(this, camera)) Aside = HostState<RoomToRise>.Value.Find(this, camera);
    }

    void Place()
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!camera) return;
        var at = camera.WorldToScreen(PointAt(Elapsed));
        if (at.Z <= Behind)
        {
            Leave();
            return;
        }
        Label.ScreenPosition = new Vector2(at.X, at.Y) + Aside;
        Look();
    }

    Vector3 PointAt(float elapsed) => Origin + new Vector3(0, RiseAt(elapsed), 0);

    internal Vector2 PlaceAt(Camera camera, float elapsed)
    {
        var at = camera.WorldToScreen(PointAt(elapsed));
        return new(at.X, at.Y);
    }
}

/// <summary>A number springs up, settles and fades.</summary>
public sealed class QelTz4HitCountBehaviour : RisingLabel
{
    const float RiseSeconds = 0.85f, PeakAt = 0.08f, SettledAt = 0.18f, FirstScale = 0.55f;
    const int MostWaiting = 16;
    const float Gap = 7;   // or "1" before "42" would be read as 142

    bool _isCrit;
    Vector2 _jitter;
    Group _cg = null!;

    /// <summary>Where it waits after its time for the next number like it; without one it is destroyed.</summary>
    internal Stack<QelTz4HitCountBehaviour>? Waiting { get; set; }

    internal override Vector2 Jitter => _jitter;
    internal override bool IsBesideHero => true;
    private protected override float Seconds => _isCrit ? 1.15f : 0.92f;
    private protected override float RiseAt(float elapsed) => Scalar.SmoothStep(0, _isCrit ? 22 : 16, elapsed / RiseSeconds);

    private protected override UiRect Size
    {
        get
        {
            Vector2 min = default, max = default;
            foreach (var child in Node.Children)
            {
                if (child is not UiNode part) continue;
                min = Vector2.Min(min, part.AnchoredPosition - part.Size / 2);
                max = Vector2.Max(max, part.AnchoredPosition + part.Size / 2);
            }
            return new(min - new Vector2(Gap, 0), max + new Vector2(Gap, 0));
        }
    }

    public void Init(Vector3 pos, bool isCrit)
    {
        (_isCrit, _jitter, _cg) = (isCrit, new(Rng.Range(-18f, 18f), 0), Node.Need<Group>());
        Begin(pos);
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

    internal override Vector2 Jitter => default;
    internal override bool IsBesideHero => false;
    private protected override float Seconds => 1.05f;
    private protected override float RiseAt(float elapsed) => 14 * elapsed;

    private protected override UiRect Size
    {
        get
        {
            var half = new Vector2(_text.PreferredWidth, _text.FontSize) * Label.Scale / 2;
            return new(-half, half);
        }
    }

    public void Init(Vector3 pos)
    {
        _text = Node.Need<TextBlock>();
        Begin(pos);
    }

    private protected override void Look() => _text.Color = _text.Color.WithAlpha(1 - Math.Clamp((Elapsed - 0.55f) * 2, 0, 1));
}
