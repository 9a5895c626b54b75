namespace Client;

/// <summary>Rises from a point of the world, as seen on the screen. Gone when its time is up or the point falls behind the camera.</summary>
public abstract class RisingLabel : Component
{
    const float Behind = 0.1f;

    Vector3 _origin;
    float _aside;   // in pixels

    private protected float Elapsed { get; private set; }
    private protected UiNode Label => (UiNode)Node;
    private protected abstract float Seconds { get; }

    /// <summary>How far it has risen.</summary>
    private protected abstract float Rise { get; }
    private protected abstract void Look();

    private protected virtual void Leave() => Destroy(Node);

    private protected void Begin(Vector3 origin, float aside = 0)
    {
        (_origin, _aside, Elapsed) = (origin, aside, 0);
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
        var at = camera.WorldToScreen(_origin + new Vector3(0, Rise, 0));
        if (at.Z <= Behind)
        {
            Leave();
            return;
        }
        Label.ScreenPosition = new(at.X + _aside, at.Y);
        Look();
    }
}

/// <summary>A number springs up, settles and fades.</summary>
public sealed class QelTz4HitCountBehaviour : RisingLabel
{
    const float RiseSeconds = 0.85f, PeakAt = 0.08f, SettledAt = 0.18f, FirstScale = 0.55f;
    const int MostWaiting = 16;

    bool _isCrit;
    Group _cg = null!;

    /// <summary>Where it waits after its time for the next number like it; without one it is destroyed.</summary>
    internal Stack<QelTz4HitCountBehaviour>? Waiting { get; set; }

    private protected override float Seconds => _isCrit ? 1.15f : 0.92f;
    private protected override float Rise => Scalar.SmoothStep(0, _isCrit ? 22 : 16, Elapsed / RiseSeconds);

    public void Init(Vector3 pos, bool isCrit)
    {
        (_isCrit, _cg) = (isCrit, Node.Need<Group>());
        Begin(pos, Rng.Range(-18f, 18f));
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
