namespace Engine;

// Making instances: all at once, or a part in every frame.
public sealed partial class Template
{
    sealed class State
    {
        public double FrameBudget = 0.01;
        public Action<Template, Node[]>? Made;
        public readonly List<Instancing> Running = [];
        public bool IsHooked;
    }

    static State S => HostState<State>.Value;

    /// <summary>Seconds of each frame that go into instances made over several frames, all of them together.</summary>
    public static double FrameBudget
    {
        get => S.FrameBudget;
        set => S.FrameBudget = value;
    }

    /// <summary>
    /// Told of each instance before it is activated, with its nodes in the template's order: here the game adds what <see cref="Data"/> says.
    /// </summary>
    public static event Action<Template, Node[]>? Made { add => S.Made += value; remove => S.Made -= value; }

    /// <summary>An instance, complete when this returns. Its components get their first callbacks when all of them are there.</summary>
    public Node Instantiate(Node? parent = null)
    {
        var making = new Instancing(this, parent);
        making.Continue(double.PositiveInfinity);
        return making.Result;
    }

    /// <summary>
    /// Makes the instance bit by bit within <see cref="FrameBudget"/>. Give an inactive parent: the instance then wakes up at once when it is
    /// taken out and activated, not piece by piece. When the parent is destroyed meanwhile, the operation fails.
    /// </summary>
    public Operation<Node> InstantiateOverFrames(Node parent)
    {
        var s = S;
        var making = new Instancing(this, parent);
        s.Running.Add(making);
        if (!s.IsHooked) Loop.On(Phase.Start, ContinueAll);
        s.IsHooked = true;
        return making.Operation;
    }

    static void ContinueAll()
    {
        var s = S;
        double until = Clock.Live + s.FrameBudget;
        while (s.Running.Count > 0 && s.Running[0].Continue(until)) s.Running.RemoveAt(0);
    }

    /// <summary>One instance in the making.</summary>
    sealed class Instancing
    {
        readonly Template _template;
        readonly Node _root;
        readonly Node[] _nodes;
        int _next = 1, _nextParts;

        public Operation<Node> Operation { get; } = new();
        public Node Result => _root;

        public Instancing(Template template, Node? parent)
        {
            if (template.Nodes.Length == 0) throw new InvalidOperationException($"Template {template.Name} is empty.");
            _template = template;
            _nodes = new Node[template.Nodes.Length];
            _root = new Node(template.Nodes[0].Name, parent);
            _root.SetActive(false);
            Place(_root, template.Nodes[0]);
            _nodes[0] = _root;
        }

        /// <summary>True when there is nothing left to do.</summary>
        public bool Continue(double until)
        {
            try
            {
                if (!_root) throw new InvalidOperationException($"The instance of {_template.Name} was destroyed while it was made.");
                if (!Build(until)) return false;
                if (_template.IsBody) _ = new Skeleton(_nodes);
                S.Made?.Invoke(_template, _nodes);
                if (_template.Nodes[0].IsActive) _root.SetActive(true);
                Operation.Complete(_root);
            }
            catch (Exception e) when (until < double.PositiveInfinity)
            {
                Operation.Fail(e);
            }
            return true;
        }

        /// <summary>First all nodes, then what hangs on them: skins refer to bones that may come later.</summary>
        bool Build(double until)
        {
            var from = _template.Nodes;
            for (; _next < from.Length; _next++)
            {
                if (_next % 64 == 0 && IsLate(until)) return false;
                var node = new Node(from[_next].Name, _nodes[from[_next].Parent]);
                if (!from[_next].IsActive) node.SetActive(false);
                Place(node, from[_next]);
                _nodes[_next] = node;
            }
            for (; _nextParts < from.Length; _nextParts++)
            {
                if (_nextParts % 16 == 0 && IsLate(until)) return false;
                foreach (var part in from[_nextParts].Parts) _template.AddPart(_nodes[_nextParts], part, _nodes);
            }
            return true;
        }

        bool IsLate(double until)
        {
            Operation.Progress = (_next + _nextParts) / (2f * _nodes.Length);
            return Clock.Live >= until;
        }

        static void Place(Node node, TemplateNode from)
        {
            node.Layer = from.Layer;
            node.SetLocalPose(from.Position, from.Rotation, from.Scale);
        }
    }

    void AddPart(Node node, TemplatePart part, Node[] nodes)
    {
        switch (part)
        {
            case SkinPart skin:
                var body = node.Add<SkinnedRenderer>();
                body.Mesh = Meshes[skin.Mesh];
                body.Bones = Array.ConvertAll(skin.Bones, b => nodes[b]);
                body.RootBone = skin.RootBone >= 0 ? nodes[skin.RootBone] : null;
                body.LocalBounds = skin.LocalBounds;
                body.SimplerForms = SimplerForms(skin);
                Dress(body, skin);
                break;
            case MeshPart mesh:
                var thing = node.Add<MeshRenderer>();
                thing.Mesh = Meshes[mesh.Mesh];
                thing.SimplerForms = SimplerForms(mesh);
                Dress(thing, mesh);
                break;
            case ClipsPart clips:
                var player = node.Add<ClipPlayer>();
                foreach (var clip in Clips) player.AddClip(clip.Name, clip);
                if (clips.FirstClip >= 0) player.Play(Clips[clips.FirstClip].Name);
                break;
            case ColliderPart solid:
                var collider = node.Add<Collider>();
                collider.Shape = solid.Shape;
                collider.Centre = solid.Centre;
                collider.Size = solid.Size;
                (collider.IsTrigger, collider.IsConvex) = (solid.IsTrigger, solid.IsConvex);
                if (solid.Shape == ColliderShape.Mesh) collider.SetMesh(Meshes[solid.Mesh]);
                break;
        }
    }

    void Dress(Renderer renderer, MeshPart part)
    {
        renderer.Materials = Array.ConvertAll(part.Materials, m => (Material?)Materials[m]);
        renderer.CastsShadow = part.CastsShadow;
        renderer.IsShown = part.IsShown;
        renderer.Tint = part.Tint;
        renderer.LampLight = part.LampLight;
    }

    SimplerForm[] SimplerForms(MeshPart part) =>
        part.SimplerForms.Length == 0 ? [] : Array.ConvertAll(part.SimplerForms, f => new SimplerForm(f.From, f.Mesh < 0 ? null : Meshes[f.Mesh]));
}
