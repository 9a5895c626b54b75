namespace Engine;

public enum CameraClear { Sky, Color, Transparent }

/// <summary>Whom a camera's subject fights or talks with.</summary>
/// <param name="Middle">Of his body.</param>
/// <param name="Girth">How far he reaches around it, over what a person does.</param>
/// <param name="Weight">From 0, nobody, to 1: he comes and goes softly.</param>
public readonly record struct Opponent(Vector3 Middle, float Girth, float Weight);

/// <summary>
/// An eye on the world. It looks along +z of its node. Screen points are in pixels from the lower left; their z is the distance in front
/// of the eye.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Bits of the layers it sees.</summary>
    public int LayerMask = -1;
    public float Near = 0.75f, Far = 7200, FieldOfView = 60;
    public CameraClear Clear = CameraClear.Sky;
    public Color Background = Color.Black;

    /// <summary>Cameras draw from low to high.</summary>
    public int Depth;
    public RenderTexture? Target;
    public bool HasPostProcess = true;

    /// <summary>What the picture is about: leaves between the eye and this place are thinned out.</summary>
    public Vector3? Subject;

    /// <summary>Trees that hide him give way too.</summary>
    public Opponent Opponent;

    /// <summary>The eye stands in a wall or behind it: whatever is no body, and not worn by the subject, begins so far before it.</summary>
    public float Opening;

    /// <summary>How far below the subject its floor lies: that alone is left of what has opened before the eye.</summary>
    public float FloorBelow;

    /// <summary>How far things of each layer are seen; 0 = up to <see cref="Far"/>.</summary>
    public readonly float[] LayerDistances = new float[32];

    /// <summary>The camera that draws the world, or null.</summary>
    public static Camera? Main
    {
        get
        {
            var main = HostState<Known>.Value.Main;
            return main ? main : null;
        }
    }

    sealed class Known
    {
        public readonly List<Camera> All = [];
        public Camera? Main;
    }

    internal static List<Camera> All => HostState<Known>.Value.All;

    /// <summary>Makes this the world's camera.</summary>
    public void MakeMain() => HostState<Known>.Value.Main = this;

    protected override void Enabled() => All.Add(this);

    protected override void Disabled() => All.Remove(this);

    public int PixelWidth => Target ? Target.Width : Screen.Width;
    public int PixelHeight => Target ? Target.Height : Screen.Height;
    public float Aspect => (float)PixelWidth / PixelHeight;

    /// <summary>World to the eye: x right, y up, z forward.</summary>
    public Matrix4x4 View
    {
        get
        {
            var (eye, turn) = (Node.Position, Quaternion.Conjugate(Node.Rotation));
            var view = Matrix4x4.CreateFromQuaternion(turn);
            view.Translation = Vector3.Transform(-eye, turn);
            return view;
        }
    }

    /// <summary>Eye to clip space with depth 0..1, near to far.</summary>
    public Matrix4x4 Projection => ProjectionTo(Far);

    /// <summary>The same for drawing: what is chosen to be seen is seen whole. Mountains would be cut along the end of sight.</summary>
    internal Matrix4x4 EndlessProjection => ProjectionTo(Far * 4);

    Matrix4x4 ProjectionTo(float far) => Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * Angles.ToRadians, Aspect, Near, far);

    public Vector3 WorldToScreen(Vector3 point)
    {
        var v = WorldToViewport(point);
        return new(v.X * PixelWidth, v.Y * PixelHeight, v.Z);
    }

    /// <summary>The same with 0..1 over the picture.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point - Node.Position, Quaternion.Conjugate(Node.Rotation));
        float half = MathF.Tan(FieldOfView * 0.5f * Angles.ToRadians);
        float z = MathF.Abs(seen.Z) < 1e-6f ? 1e-6f : MathF.Abs(seen.Z);
        return new(0.5f + seen.X / (z * half * Aspect) * 0.5f, 0.5f + seen.Y / (z * half) * 0.5f, seen.Z);
    }

    /// <summary>The ray from the eye through a pixel; the direction has length 1.</summary>
    public (Vector3 Origin, Vector3 Direction) ScreenRay(Vector2 pixel)
    {
        float half = MathF.Tan(FieldOfView * 0.5f * Angles.ToRadians);
        var local = new Vector3((pixel.X / PixelWidth * 2 - 1) * half * Aspect, (pixel.Y / PixelHeight * 2 - 1) * half, 1);
        var direction = Vector3.Normalize(Vector3.Transform(local, Node.Rotation));
        return (Node.Position + direction * MathF.Max(Near, Opening), direction);
    }
}
