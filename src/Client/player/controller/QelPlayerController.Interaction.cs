/*
 * Lets the hero talk to NPCs, use gates and pick up loot, and holds him still while his stall is
 * open. Each request is carried out at once when he is near enough; otherwise it becomes a walk
 * through ApproachTarget, with the deed as its arrival action. Since time passes on the way, the
 * arrival code looks again at whether the NPC or the drop is still there. The stall acts at two
 * points: BlockIfInStall refuses orders, and KeepStall takes over the frame in HandleMovement.
 */
namespace Client;

// Talking, picking up, and the stall that keeps its owner in place.
public sealed partial class QelPlayerController
{
    const float TalkDistance = 42, GateDistance = 135, PickupDistance = 16.5f;
    const int MostAsides = 3;   // two who make room for each other may choose the same side
    static readonly Key[] WalkKeys = [Key.W, Key.A, Key.S, Key.D];

    /// <summary>
    /// Clock time until which a drop counts as just refused; PickUp writes it when the world turns
    /// a pickup down.
    /// </summary>
    readonly Dictionary<QelWorldLootDrop, double> _skipLootUntil = [];
    double _lastStallMoveWarnAt;

    public bool IsInPersonalStall { get; internal set; }

    /// <summary>
    /// The height window allows for a point on the gate's tall body as well as one slightly below
    /// its foot: a gate at height 10 accepts points from -6 to 108.
    /// </summary>
    public static QelNpcInteractable? FindTeleportGateNearWorldPoint(QelWorldManager world, Vector3 point, float maxDistance) =>
        world.ActiveNpcs.Nearest(point, maxDistance, npc => npc.IsTeleportGate && point.Y - npc.Node.Position.Y is >= -16 and <= 98, isLevel: true);

    /// <summary>Near enough to talk.</summary>
    public bool IsInReachOf(QelNpcInteractable npc) =>
        HorizontalDist(npc.Node.Position, Node.Position) <= (npc.IsTeleportGate ? GateDistance : TalkDistance);

    public void InteractWithNpcOrGate(QelNpcInteractable? npc)
    {
        var world = World;
        if (!npc) return;
        SelectNpc(npc);
        var place = npc.Node.Position;
        if (IsInReachOf(npc))
        {
            CancelMovement();
            world.OpenNpcInteraction(npc);
            return;
        }
        if (npc.IsTeleportGate)
        {
            // The spot lies 52 from the gate on the side the hero comes from. Within 1 of the
            // gate's middle that side is undefined, so a fixed direction stands in for it.
            var way = HorizontalDist(Node.Position, place) > 1 ? FlatWay.Of(Node.Position - place) : -Vector3.UnitZ;
            place = world.FindSafeFlatGroundNear(place + way * 52, 56, allowSafeZone: true, preferNearRefY: true);
        }
        GoAndTalk(npc, place, npc.IsTeleportGate ? 52 : 28);
    }

    /// <param name="npc">To whom.</param>
    /// <param name="place">From where the talk is held.</param>
    /// <param name="stopDist">How far from there is near enough.</param>
    public void GoAndTalk(QelNpcInteractable npc, Vector3 place, float stopDist)
    {
        int asides = 0;
        Go(place, stopDist);

        void Go(Vector3 to, float stop)
        {
            ApproachTarget(to, stop, Arrived);
            // Must follow ApproachTarget, because Begin clears this field.
            _approachTargetNpc = npc;
        }

        void Arrived()
        {
            if (!npc) return;
            // Up to three arrivals may each lead to a free spot beside other players; the fourth
            // opens the talk wherever he stands. Arrive has forgotten the old goal before it calls
            // this, so the new walk isn't wiped out. The stop of 0 is raised to ShortestApproach.
            if (asides++ < MostAsides && !npc.IsTeleportGate && World.BesidePlayers(npc) is { } free) Go(free, 0);
            else World.OpenNpcInteraction(npc);
        }
    }

    public void InteractNearestNpc(float radius)
    {
        var nearest = World.ActiveNpcs.Nearest(Node.Position, radius, static _ => true, isLevel: true);
        if (nearest) InteractWithNpcOrGate(nearest);
        else Toast("Không có NPC nào ở gần.");
    }

    public void RequestPickupLoot(QelWorldLootDrop? drop)
    {
        if (!drop || drop.IsPickedUp || IsDead || Stats.IsHardControlled || Stats.IsFeared || BlockIfInStall()) return;
        Stats.IsSitting = false;
        (_autoAttackTarget, IsAutoRunning, IsFollowingTarget) = (null, false, false);
        if (HorizontalDist(drop.Node.Position, Node.Position) <= PickupDistance)
        {
            CancelMovement();
            // The walk in the other branch stops at 13.5, inside PickupDistance, which leaves some
            // slack.
            PickUp(drop);
        }
        else ApproachTarget(drop.Node.Position, 13.5f, () => PickUp(drop));
    }

    /// <summary>He couldn't take something a moment ago, and was told why.</summary>
    internal bool HasJustLeftLoot => _skipLootUntil.Values.Any(until => until > Clock.Now);

    void PickUp(QelWorldLootDrop drop)
    {
        var world = World;
        // Asked again because the drop may be gone, or the hero dead, by the time he arrives.
        if (!drop || drop.IsPickedUp || IsDead) return;
        FaceTowards(drop.Node.Position);
        if (!world.PickupLootDrop(drop, byPet: false))
        {
            ForgetPast(_skipLootUntil);
            _skipLootUntil[drop] = Clock.Now + 20;
            return;
        }
        Play("pickup", loops: false, 0.05f);
        // HandleMovement holds him for this long, so that a step doesn't cut the pickup clip
        // short.
        _pickupLockUntil = Clock.Now + 0.34;
    }

    public bool BlockIfInStall()
    {
        if (IsInPersonalStall && Clock.Now >= _lastStallMoveWarnAt)
        {
            _lastStallMoveWarnAt = Clock.Now + 1.8;
            Toast("Không thể di chuyển khi đang mở Gian hàng! Hãy đóng Gian hàng trước.");
        }
        // The answer doesn't depend on the warning, which is shown at most once in 1.8 seconds.
        return IsInPersonalStall;
    }

    /// <summary>
    /// True ends the frame in HandleMovement. Walk keys and a clearly pushed joystick only bring up
    /// the warning here; they never move him.
    /// </summary>
    bool KeepStall()
    {
        if (!IsInPersonalStall) return false;
        bool pressesWalkKey = HasKeys && Array.Exists(WalkKeys, Input.WasPressed);
        if (pressesWalkKey || MobileMoveInput.LengthSquared() > 0.15f) BlockIfInStall();
        CancelMovement();
        ResetFootstepTracking();
        FlyAlong(isFast: false);
        Assembler.SetWeaponsTemporarilyHidden(true);
        Play("vendor", crossFade: 0.12f);
        return true;
    }
}
