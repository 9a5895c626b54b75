namespace Client;

// How large it is: for its name plate, for blows that meet it, and for the pointer.
public sealed partial class QelMonsterAI
{
    const float PlateGap = 5.5f, UsualGirth = 10, UsualFront = 10, HighestBlow = 8.5f, Hat = 2;
    const float SkinDepth = 2.5f;   // from the middle of a person to where it bleeds
    const float BodyInGirth = 0.75f, WithArms = 0.95f, SlimBody = 0.35f, BesideBody = 0.7f;
    const float ChestBeforeMuzzle = 0.6f;   // of the way from its middle
    const float LongestArms = 24;   // with a spear in them
    const float Thrust = 7;   // of a head that bites, horns first

    static readonly List<Renderer> Found = [];

    /// <summary>What it is drawn with, its rider included.</summary>
    Renderer[] _renderers = [];
    [AllowNull] Collider _solid;

    /// <summary>Without the growth of its rank.</summary>
    float _baseModelHeight = 20;

    readonly SeenThrough _seenThrough = new();

    /// <summary>It has given way to the sight of the player.</summary>
    public bool IsSeenThrough => _seenThrough.IsOpen;

    /// <summary>Half of its height, but not above where the player's arm strikes.</summary>
    float _blowHeight = HighestBlow;

    /// <summary>From the feet to just above all of it.</summary>
    float _headLift = 21;

    /// <summary>Without spears and wings, in the model's own size.</summary>
    float _crown;

    /// <summary>How far it stands out before its middle without its arms, in the model's own size; 0 for people.</summary>
    float _muzzle;

    /// <summary>The same without what is high over people's heads, as large as it stands there.</summary>
    float _front;

    /// <summary>From its middle to somebody's who stands right before its body: nearer, he would be in it.</summary>
    public float ToeToToe => _front + SkinDepth;

    /// <summary>From its middle to whom it bites: nearer than that, its head would be in him.</summary>
    public float BiteLength => MathF.Max(_front > 0 ? 0 : Girth + 4, ToeToToe + Thrust);

    float HeadTop => _crown > 0 ? _crown * Node.LocalScale.Y : _headLift - PlateGap;

    internal Vector3 Crown => Above(HeadTop);

    /// <summary>From its middle to the end of what it holds out: other monsters leave it that much room.</summary>
    float Girth { get; set; }

    /// <summary>What it covers, shades and hides is so much wider than with an ordinary one.</summary>
    public float Spread => MathF.Max(Girth - UsualGirth, 0);

    /// <summary>So much farther from its middle than from an ordinary one's do others stand and strike.</summary>
    public float Bulk => MathF.Max(_front - UsualFront, 0);

    /// <summary>Over the ground, as weapons and skills reach: the great are hit where their body begins.</summary>
    public float DistanceTo(Vector3 place) => FlatWay.Distance(place, Node.Position) - Bulk;

    /// <summary>
    /// Of the round body that may hide the hero. He himself stands outside of it: long beasts are slim. Arms and clubs count only on those whom he
    /// doesn't fight: his foe is to be seen.
    /// </summary>
    float HidingRadius
    {
        get
        {
            var world = World;
            float away = world && world.PlayerGo ? FlatWay.Distance(world.PlayerGo.Position, Node.Position) : float.MaxValue;
            return Math.Clamp(BesideBody * away, SlimBody * Girth, (IsSelected ? BodyInGirth : WithArms) * Girth);
        }
    }

    Vector3 Above(float height) => Node.Position + new Vector3(0, height, 0);

    void Grow(float size)
    {
        Node.LocalScale = new(size * (Def.scale > 0.05f ? Def.scale : 1));
        _headLift = Math.Clamp(size * _baseModelHeight + PlateGap, 19, IsUniqueBoss ? 225 : 165);
        float low = _muzzle > 0 ? HeadTops.Muzzle(_renderers, below: OverHeads / Node.LocalScale.Y) : 0;
        _front = (low > 0 ? low : _muzzle) * Node.LocalScale.X;   // some hover over people's heads
        Girth = _solid ? _solid.Size.X * Node.LocalScale.X : 0;
    }

    /// <summary>Its height and width as it stands, whatever it may do with its arms later.</summary>
    void MeasureModel()
    {
        Grow(1);
        Node.Collect(Found, alsoInactive: true);
        _renderers = [.. Found];
        Found.Clear();
        foreach (var renderer in _renderers) renderer.LampLight = 0;   // it lives where no lamp burns
        var body = Bounds.Empty;
        foreach (var renderer in _renderers) if (StandingBounds(renderer) is var part && part.Size.LengthSquared() > 0.001f) body.Include(part);
        float scale = MathF.Max(Node.LocalScale.X, 0.2f), radius = Def.collisionRadius > 1.5f ? Math.Clamp(Def.collisionRadius / scale, 6, 52) : 10;
        float height = 22;
        if (!body.IsEmpty)
        {
            float top = body.Max.Y - Node.Position.Y + LiftOntoGround(body, scale);
            radius = MathF.Max(radius, Math.Clamp(MathF.Max(body.Size.X, body.Size.Z) * 0.42f, 7, 58) / scale);
            height = MathF.Min(Math.Clamp(body.Size.Y, 12, 220), Math.Clamp(top, 14, 220)) / scale;
            _blowHeight = Math.Clamp(MathF.Min(top / 2, MiddleOfBody), 3, HighestBlow);
            if (_humanoidAsm && _humanoidAsm.GetHeadWorldPosition() is { } head)
                top = head.Y + 1.5f - Node.Position.Y;   // clothes hang on the bones
            _baseModelHeight = Math.Clamp(top, 14, 195);
            _muzzle = _humanoidAsm ? 0 : HeadTops.Muzzle(_renderers);
            _crown = (_humanoidAsm ? top + Hat : HeadTops.Over(Node, _renderers) is > 0 and var crown ? crown : top) / Node.LocalScale.Y;
        }
        else if (_renderers.Length == 0) _baseModelHeight = IsUruchiBoss ? 86 : IsIsyutaruBoss ? 54 : IsUniqueBoss ? 38 : 19;
        _solid = Node.GetInChildren<Collider>(alsoInactive: true);
        if (!_solid) MakeSolid(MathF.Max(height, 18), MathF.Max(radius, 8.5f));
    }

    void MakeSolid(float height, float radius)
    {
        _solid = Node.Add<Collider>();
        _solid.SetCapsule(new(0, height / 2, 0), radius, height);
    }

    /// <summary>For great ones whose model reaches below its own ground.</summary>
    /// <returns>By how much it was lifted.</returns>
    float LiftOntoGround(in Bounds body, float scale)
    {
        float sunk = Node.Position.Y - body.Min.Y;
        if (!IsUniqueBoss || sunk is <= 1 or >= 28) return 0;
        foreach (var part in Node.Children) part.LocalPosition += new Vector3(0, sunk / scale, 0);
        return sunk;
    }

    /// <summary>How high most of it is: below the half of whoever has long ears, raised tails or horns.</summary>
    float MiddleOfBody
    {
        get
        {
            var (sum, count) = (0f, 0);
            foreach (var renderer in _renderers)
            {
                var skinned = renderer as SkinnedRenderer;
                if (!skinned || !skinned.Mesh) continue;
                foreach (var corner in skinned.Mesh.Positions) sum += corner.Y;
                count += skinned.Mesh.Positions.Length;
            }
            return count > 0 ? sum / count * Node.LocalScale.Y : float.MaxValue;
        }
    }

    static Bounds StandingBounds(Renderer renderer)
    {
        var skinned = renderer as SkinnedRenderer;
        return skinned && skinned.Mesh ? skinned.Mesh.Bounds.Transformed(skinned.Node.WorldMatrix) : renderer.Bounds;
    }

    /// <summary>On the ground, where its body begins on that side: an ordinary one's middle.</summary>
    public Vector3 EdgeTowards(Vector3 from) => Node.Position + FlatWay.Between(Node.Position, from) * Bulk;

    float MetHeight => IsUniqueBoss || IsAnyGiant ? Math.Clamp(0.45f * _headLift, 14, 52) : _blowHeight;

    /// <summary>1 is a person. Blood, sparks and its shadow are as large as it is.</summary>
    public float Stature => MetHeight / HighestBlow is var part && part > 1 ? MathF.Sqrt(part) : MathF.Max(part, 0.5f);

    /// <summary>Where a blow or a shot from there meets its body.</summary>
    public Vector3 MetFrom(Vector3 from) => OnSkin(BlowFrom(from));

    /// <summary>Right before that place. Great ones are met higher from afar than an arm reaches.</summary>
    Vector3 BlowFrom(Vector3 from)
    {
        var way = FlatWay.Between(Node.Position, from);
        float along = Vector3.Dot(way, Node.Forward), side = SkinDepth * Stature;
        float end = MathF.Max(MathF.Max(side, Spread), ChestBeforeMuzzle * _muzzle * Node.LocalScale.X);
        end = float.Lerp(side, end, along * along);   // long bodies are narrow from the side
        float height = MathF.Min(MetHeight, HighestBlow + 0.5f * MathF.Max(FlatWay.Distance(from, Node.Position) - end - LongestArms, 0));
        return Node.Position + (way * end) with { Y = ActiveStatusEffect == "knockdown" ? 0.4f * height : height };
    }

    /// <summary>Draws it or not, and with it the ring of light of a boss.</summary>
    void Show(bool shown)
    {
        foreach (var renderer in _renderers) if (renderer) renderer.IsShown = shown;
        if (_aura) _aura.Node.SetActive(shown);
    }
}
