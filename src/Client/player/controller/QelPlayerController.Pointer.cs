namespace Client;

// The mouse over the world: what is under it, and what a press there means.
public sealed partial class QelPlayerController
{
    const float Reach = 900, AttackedWithin = 130, SteerStep = 3, GateWithin = 62, PavingDepth = 2;
    const float WallRoom = 5, AtWall = 9;
    const float BodyShare = 0.35f;   // of the width that the pointer finds
    const double SteerPause = 0.1, HoverPause = 0.1;   // under a still pointer little changes

    readonly List<Hit> _pointerHits = new(32);
    bool _mouseSteerHeld;
    double _nextSteerAt, _looksAgainAt;
    Vector3 _steeredTo;
    Vector2 _lookedAt;
    QelWorldLootDrop? _hoveredLootDrop;

    void SetHoveredLoot(QelWorldLootDrop? drop)
    {
        if (ReferenceEquals(drop, _hoveredLootDrop)) return;
        if (_hoveredLootDrop) _hoveredLootDrop.SetHovered(false);
        _hoveredLootDrop = drop;
        if (drop) drop.SetHovered(true);
    }

    void Hover(string cursor, QelWorldLootDrop? drop = null)
    {
        SetHoveredLoot(drop);
        QelGameFlowManager.SetCursorMode(cursor);
    }

    void HandlePointer(QelWorldManager world)
    {
        if (!Input.IsHeld(MouseButton.Left)) _mouseSteerHeld = false;
        if (UiEvents.IsPointerOverUi)
        {
            Hover("normal");
            return;
        }
        var pointer = Input.MousePosition;
        bool isPressed = Input.WasPressed(MouseButton.Left);
        if (pointer == _lookedAt && !isPressed && !_mouseSteerHeld && Clock.Now < _looksAgainAt) return;
        (_lookedAt, _looksAgainAt) = (pointer, Clock.Now + HoverPause);
        var drop = QelWorldLootDrop.FindDropAtScreenPos(pointer);
        if (drop)
        {
            Hover("hand", drop);
            if (isPressed) RequestPickupLoot(drop);
            return;
        }
        if (IsTalkedTo(QelNpcInteractable.FindGateByNameplateAtScreenPos(pointer), isPressed)) return;
        _pointerHits.Clear();
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!camera) return;
        var (origin, ray) = camera.ScreenRay(pointer);
        Physics.Ray(origin, ray, Reach, _pointerHits);
        LeaveOutOneself();
        AddLightCloseBy(world, origin, ray);
        LeaveOutNeighbours(origin, ray);
        var named = _mouseSteerHeld ? null : QelNpcInteractable.FindPersonByNameplateAtScreenPos(pointer);
        if (named && !IsSomebodyBefore(named, origin, ray) && IsTalkedTo(named, isPressed)) return;
        LookUnderPointer(world);
        if (isPressed) Click(world, origin, ray);
        else if (_mouseSteerHeld && Clock.Now >= _nextSteerAt && TryFindWalkableHit(origin, ray, Hits, out var place)) Steer(place);
    }

    /// <summary>Whether the pointer is on somebody's name: then a press goes to them.</summary>
    bool IsTalkedTo(QelNpcInteractable? named, bool isPressed)
    {
        if (!named) return false;
        Hover("talk");
        if (isPressed) InteractWithNpcOrGate(named);
        return true;
    }

    ReadOnlySpan<Hit> Hits => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_pointerHits);

    void LeaveOutOneself()
    {
        for (int i = _pointerHits.Count - 1; i >= 0; i--) if (_pointerHits[i].Collider.Node.IsWithin(Node)) _pointerHits.RemoveAt(i);
    }

    /// <summary>The eye often stands within the wide body of a gate, where a ray doesn't meet it, yet the light is there to be pressed.</summary>
    void AddLightCloseBy(QelWorldManager world, Vector3 origin, Vector3 ray)
    {
        var gate = FindTeleportGateNearWorldPoint(world, origin, GateWithin);
        if (!gate || !IsOnLight(gate.Node, origin, ray)) return;
        var light = gate.Node.Position + new Vector3(0, PortalLook.Height / 2, 0);
        if (Vector3.Dot(light - origin, ray) < PortalLook.Height) return;   // behind the eye, or all around it
        var body = gate.Node.Need<Collider>();
        foreach (ref readonly var hit in Hits) if (hit.Collider == body) return;
        _pointerHits.Insert(0, new() { Collider = body, Point = origin, Normal = -ray });
    }

    /// <summary>
    /// For the pointer, people and monsters are wider than they look. Whoever it comes near gives way to whoever it really points at. The open arch
    /// of a gate gives way to all who are seen beside or through it, its stones don't; so does a monster that is see-through.
    /// </summary>
    void LeaveOutNeighbours(Vector3 origin, Vector3 ray)
    {
        bool isOneMeant = false, isPersonMeant = false, isSolidMeant = false;
        foreach (ref readonly var hit in Hits)
        {
            if (!IsSomebody(hit) || !IsMeant(hit.Collider, origin, ray)) continue;
            isOneMeant = true;
            isPersonMeant |= !IsArch(hit);
            isSolidMeant |= !IsArch(hit) && !IsGlass(hit);
        }
        for (int i = _pointerHits.Count - 1; i >= 0; i--)
        {
            var hit = _pointerHits[i];
            bool isArch = IsArch(hit);
            if (IsSomebody(hit) && (isArch && isPersonMeant || isSolidMeant && IsGlass(hit)
                || (isArch || isOneMeant) && !IsMeant(hit.Collider, origin, ray)))
                _pointerHits.RemoveAt(i);
        }
    }

    static bool IsGlass(in Hit hit)
    {
        var monster = hit.Collider.Node.GetInParents<QelMonsterAI>();
        return monster && monster.IsSeenThrough;
    }

    static bool IsArch(in Hit hit)
    {
        var gate = hit.Collider.Shape == ColliderShape.Capsule ? hit.Collider.Node.Get<QelNpcInteractable>() : null;
        return gate && gate.IsTeleportGate;
    }

    /// <summary>A name far away may lie over a body near by: then the body is meant.</summary>
    bool IsSomebodyBefore(QelNpcInteractable named, Vector3 origin, Vector3 ray)
    {
        float far = Vector3.Distance(named.Node.Position, origin);
        foreach (ref readonly var hit in Hits)
            if (IsSomebody(hit) && IsMeant(hit.Collider, origin, ray) && Vector3.Distance(hit.Collider.Node.Position, origin) < far) return true;
        return false;
    }

    static bool IsSomebody(in Hit hit) => hit.Collider.Shape == ColliderShape.Capsule && hit.Collider.Is(SolidKind.Actor);

    /// <summary>
    /// Whether the pointer's ray passes the middle line of a body closely. Of a gate that lets one see through only its rings of light remain.
    /// </summary>
    static bool IsMeant(Collider body, Vector3 origin, Vector3 ray)
    {
        var gate = body.Node.Get<QelNpcInteractable>();
        return gate && gate.IsOpened ? IsOnLight(body.Node, origin, ray)
            : IsNear(body.Node, 2 * body.Centre.Y, BodyShare * body.Size.X, origin, ray);
    }

    static bool IsOnLight(Node gate, Vector3 origin, Vector3 ray) => IsNear(gate, PortalLook.Height, PortalLook.Radius, origin, ray);

    static bool IsNear(Node node, float height, float radius, Vector3 origin, Vector3 ray)
    {
        var foot = node.Position;
        float nearest = (origin.Y - foot.Y - ray.Y * Vector3.Dot(ray, origin - foot)) / MathF.Max(1 - ray.Y * ray.Y, 1e-3f);
        var middle = foot + new Vector3(0, Math.Clamp(nearest, 0, height * node.WorldScale.Y), 0);
        return Vector3.Cross(middle - origin, ray).Length() < radius * node.WorldScale.X;
    }

    /// <summary>
    /// A held button leads the player, but a route is only planned when the point has really moved. Against a wall he runs straight up to it and
    /// stands: the ground seen behind it would send him round the house, and from there back again.
    /// </summary>
    void Steer(Vector3 place)
    {
        bool isWall = FindWall(out var foot) && Obstacles.IsLocalEdgeClear(Node.Position, foot, 1.35f, true, IsMounted);
        if (isWall && HorizontalDist(foot, Node.Position) <= AtWall)
        {
            if (_hasDestination && HorizontalDist(_navFinalDest, Node.Position) > AtWall) CancelMovement();
            return;
        }
        if (isWall) place = foot;
        bool isKnown = HorizontalDist(place, _steeredTo) <= SteerStep && (isWall || _hasDestination);   // who was held up on open ground runs on
        if (isKnown || Vector3.Distance(place, Node.Position) <= 2) return;
        (_nextSteerAt, _steeredTo) = (Clock.Now + SteerPause, place);
        SetMoveDestination(place);
        if (isWall && _hasDestination) GoStraightTo(place);
    }

    /// <summary>The wall under the pointer, if it is one, and where to stand before it.</summary>
    bool FindWall(out Vector3 foot)
    {
        foot = default;
        foreach (ref readonly var hit in Hits)
        {
            if (hit.Collider.Is(SolidKind.Actor | SolidKind.Slight) || hit.Collider.IsPosts) continue;
            foot = hit.Point with { Y = Node.Position.Y } + FlatWay.Of(hit.Normal) * WallRoom;
            return hit.Normal.Y < 0.35f && !hit.Collider.Is(SolidKind.Terrain | SolidKind.Bridge);
        }
        return false;
    }

    /// <summary>What a press on a hit would go to: at most one of the three, and none for mere ground or walls.</summary>
    static (QelWorldLootDrop? Drop, QelNpcInteractable? Person, QelMonsterAI? Monster) MeantBy(in Hit hit, QelWorldManager world)
    {
        var node = hit.Collider.Node;
        var drop = node.GetInParents<QelWorldLootDrop>();
        if (drop && !drop.IsPickedUp) return (drop, null, null);
        var monster = node.GetInParents<QelMonsterAI>();
        if (IsAlive(monster)) return (null, null, monster);
        var person = node.GetInParents<QelNpcInteractable>();
        bool mayBeGate = !person && !hit.Collider.Is(SolidKind.Terrain | SolidKind.Actor);   // its stones have no person above them
        var gate = mayBeGate ? FindTeleportGateNearWorldPoint(world, hit.Point, GateWithin) : null;
        if (gate && !IsPaving(hit, gate)) person = gate;
        return (null, person && (!person.IsOpened || IsArch(hit)) ? person : null, null);
    }

    /// <summary>The square around a gate is there to walk on.</summary>
    static bool IsPaving(in Hit hit, QelNpcInteractable gate) => hit.Normal.Y > 0.9f && MathF.Abs(hit.Point.Y - gate.Node.Position.Y) < PavingDepth;

    void LookUnderPointer(QelWorldManager world)
    {
        foreach (ref readonly var hit in Hits)
        {
            var (drop, person, monster) = MeantBy(hit, world);
            if (drop) Hover("hand", drop);
            else if (monster) Hover("attack");
            else if (person) Hover("talk");
            else if (hit.Normal.Y >= FlatEnough) Hover("move");
            else continue;
            return;
        }
        Hover("normal");
    }

    void Click(QelWorldManager world, Vector3 origin, Vector3 ray)
    {
        foreach (ref readonly var hit in Hits)
        {
            var (drop, person, monster) = MeantBy(hit, world);
            if (drop) RequestPickupLoot(drop);
            else if (monster) ClickMonster(monster);
            else if (person) InteractWithNpcOrGate(person);
            else continue;
            return;
        }
        if (!TryFindWalkableHit(origin, ray, Hits, out var place)) return;
        _mouseSteerHeld = true;
        (_nextSteerAt, _steeredTo) = (Clock.Now + SteerPause, place);
        SetMoveDestination(place);
        QelVfxPlayer.SpawnMoveIndicator(place);
    }

    /// <summary>The first click on somebody far away only selects.</summary>
    void ClickMonster(QelMonsterAI monster)
    {
        bool wasSelected = SelectedMonster == monster;
        SelectMonster(monster);
        if (wasSelected || Vector3.Distance(monster.Node.Position, Node.Position) <= AttackedWithin) Attack(monster);
    }
}
