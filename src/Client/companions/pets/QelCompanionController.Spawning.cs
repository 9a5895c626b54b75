/*
 * Rebuilds a pet's body when the item in its slot changes, and finds the spot where it appears.
 * SyncPetActor removes the old model and nameplate, loads the new model, sizes it with SizeOf,
 * places it with PlaceFor and resets the state that its movement goes by. PlaceFor searches in
 * stages: FindClearPetSpawnNear deals with walls, FreePlaceAround with whoever already stands
 * there, and PetFooting with the ground. BringCarrier runs the same search for a pack animal that
 * is already out, without rebuilding it.
 */
namespace Client;

// Pets come to be beside the player and go when their slot is empty.
public sealed partial class QelCompanionController
{
    /// <summary>
    /// Array.Find takes the first match, so the entry with the empty word must stay last. Without a
    /// match the default tuple would give the scale 0.
    /// </summary>
    static readonly (string Word, float Scale, float PlateHeight)[] Carriers =
    [
        ("ELEPHANT", 0.86f, 28), ("RHINOCEROS", 0.9f, 23), ("BUFFALO", 0.95f, 22.5f), ("COW", 0.95f, 22.5f), ("CAMEL", 0.96f, 24.5f),
        ("", 0.96f, 21.5f),
    ];

    /// <summary>
    /// An id below 1 clears the slot: the old body goes and nothing follows it. With the same id
    /// nothing happens unless force is set.
    /// </summary>
    void SyncPetActor(PetActor pet, int itemId, bool force, bool playSummonFx)
    {
        if (!force && itemId == pet.spawnedItemId) return;
        // Must be worked out before spawnedItemId is overwritten below. A forced rebuild of the
        // same item is not new and so shows no summoning effect.
        bool isNew = itemId >= 1 && itemId != pet.spawnedItemId;
        pet.Leave();
        DestroyPetNameplate(pet);
        // Recorded before the item and its model are looked up, so the id counts as handled even
        // when one of the two returns early.
        pet.spawnedItemId = itemId;
        pet.loot.Drop();
        pet.forcedTarget = null;
        if (itemId < 1 || QelWorldDatabase.Instance.GetItem(itemId) is not { } item) return;
        int level = pet.isAttack ? GetEffectiveAttackPetLevel(Owner) : 1;
        if (!pet.TakeModel(item, level, pet.isAttack ? "LiveAttackPet_" : pet.isTransport ? "LiveTransport_" : "LiveGrabPet_", null)) return;
        // Size comes before place, because the pose set next needs the scale.
        float scale = SizeOf(pet, item.code, level, out pet.plateYOffset);
        pet.go.SetLocalPose(PlaceFor(pet, item.code), Node.Rotation, new(scale));
        var parts = new List<Renderer>();
        pet.go.Collect(parts);
        pet.muzzle = HeadTops.Muzzle(parts) * scale;
        pet.currentSpeed = 0;
        pet.velocity = default;
        pet.isFollowing = false;
        pet.locoState = Gait.Standing;
        pet.paceKnownUntil = 0;
        pet.nextIdleVariantAt = Clock.Now + Rng.Range(4.5f, 8.5f);
        pet.PlayCosClip("stand");
        EnsurePetNameplate(pet, item);
        if (isNew && playSummonFx) ShowSummoned(pet);
    }

    static void ShowSummoned(PetActor pet) => ShowSummoned(pet.go, pet.isAttack ? new(1, 0.85f, 0.42f) : new(0.55f, 0.95f, 1), 1, 6, 6.5f);

    /// <summary>A flash where the effect is missing.</summary>
    static void ShowSummoned(Node who, Color color, float scale, float flashHeight, float flashScale)
    {
        const string Effect = "system/system_apear.efp";
        // The burst stands in only for an effect that could not be spawned; when the option
        // refused it, neither is shown.
        if (!QelEfpRuntime.SpawnPhaseEfp(Effect, who.Position, who.Rotation, color, 1.8f, who, scale) && !QelEfpRuntime.IsRefusedByOption(Effect))
            QelVfxPlayer.SpawnHitBurst(who.Position + new Vector3(0, flashHeight, 0), color, flashScale);
    }

    static float SizeOf(PetActor pet, string code, int level, out float plateHeight)
    {
        if (pet.isAttack) return ComputeAttackPetGrowthScale(code, level, out plateHeight);
        (_, float scale, plateHeight) = pet.isTransport ? Array.Find(Carriers, carrier => code.Has(carrier.Word))
            : code.Has("RABBIT") ? ("", 0.62f, 11.2f) : ("", 0.94f, 13);
        return scale;
    }

    static float GetPetCollisionRadius(PetActor pet, string code) => pet.isTransport
        ? code.Has("ELEPHANT") || code.Has("RHINO") ? 4.95f : 4.35f
        : code.Has("BEAR") ? 2.85f : 2.25f;

    /// <summary>
    /// Walls are checked first, then occupants, and the height last, since each stage may still
    /// move the place sideways. Without a mount a carrier aims 22 away and accepts 8.5 where walls
    /// press; other pets have 14 and 7.7. A mount adds MountRoom to both numbers.
    /// </summary>
    Vector3 PlaceFor(PetActor pet, string code)
    {
        var player = Node.Position;
        float room = Owner is { activeMountItemId: > 0 } ? MountRoom : 0;   // also when the horse itself comes a moment later
        float radius = GetPetCollisionRadius(pet, code), away = (pet.isTransport ? 22 : 14) + room;
        // The player looks along −z: the pack animal comes to be before him, pets behind, each on the side where it will walk.
        var wish = player + Node.Forward * (pet.isTransport ? -away : 7.5f + room) - Node.Right * (12.5f * pet.Side);
        var place = FindClearPetSpawnNear(player, wish, radius, away, (pet.isTransport ? 8.5f : 7.7f) + room);
        if (IsTaken(pet, place)) place = FreePlaceAround(pet, player, place, radius, away);
        place = PetFooting.Near(player, place, radius);
        return place with { Y = PetFooting.SamplePetGroundY(place, player.Y) };
    }

    /// <summary>A merchant or another companion stands there.</summary>
    bool IsTaken(PetActor pet, Vector3 place)
    {
        float room = pet.isTransport ? CarrierRoom : PetRoom;
        // CarrierRoom applies when either of the two is the carrier, so the answer does not depend
        // on which one is being placed.
        foreach (var other in (ReadOnlySpan<PetActor>)[_atkPet, _grabPet, _transportPet])
            if (other != pet && other.IsOut && FlatWay.Distance(other.go.Position, place) < (other.isTransport ? CarrierRoom : room)) return true;
        return PetFooting.IsSomebodyAt(place, room);
    }

    /// <summary>The nearest one to the side where it belongs: rather farther off than before the eye.</summary>
    Vector3 FreePlaceAround(PetActor pet, Vector3 player, Vector3 taken, float radius, float away)
    {
        var way = FlatWay.Of(taken - player, Node.Forward);
        // Tries the wished direction first, then 30 degrees to either side, and so on up to 180.
        // In each direction it goes outward before turning further: with away at 14 it tries 14,
        // 24 and 34.
        for (int turn = 0; turn <= 180; turn += 30)
            foreach (int side in (ReadOnlySpan<int>)[turn, -turn])
                foreach (float farther in (ReadOnlySpan<float>)[0, 10, 20])
                {
                    var wish = player + Vector3.Transform(way, Angles.Yaw(side)) * (away + farther);
                    var place = PetFooting.ClampPetPointAgainstWalls(player, wish, radius);
                    // A place that the wall check moved by 1 or more is passed over, as it lies
                    // against a wall and no longer at the tried distance.
                    if (FlatWay.Distance(place, wish) < 1 && !IsTaken(pet, place)) return place;
                }
        // With nothing free the pet shares the taken place rather than not appearing.
        return taken;
    }

    /// <summary>A pack animal that follows travels with the player, however near; the other pets come by themselves.</summary>
    internal void BringCarrier()
    {
        var pet = _transportPet;
        if (!pet.IsOut || Owner is not { transportFollowEnabled: true } || QelWorldDatabase.Instance.GetItem(pet.spawnedItemId) is not { } item)
            return;
        // Speed and velocity are cleared with the move, or it would drift on from the new place
        // with its old motion.
        pet.go.Position = PlaceFor(pet, item.code);
        pet.currentSpeed = 0;
        pet.velocity = default;
        pet.isFollowing = false;
    }

    /// <summary>The wished place unless a wall leaves too little room; then the roomiest around the player, the nearest to it first.</summary>
    static Vector3 FindClearPetSpawnNear(Vector3 player, Vector3 wish, float radius, float idealDist, float enough)
    {
        var best = PetFooting.ClampPetPointAgainstWalls(player, wish, radius);
        float farthest = FlatWay.Distance(best, player);
        if (farthest >= enough) return best;
        var way = FlatWay.Of(wish - player, Vector3.UnitX);
        foreach (int turn in (ReadOnlySpan<int>)[45, -45, 90, -90, 135, -135, 180])
        {
            var place = PetFooting.ClampPetPointAgainstWalls(player, player + Vector3.Transform(way, Angles.Yaw(turn)) * idealDist, radius);
            float distance = FlatWay.Distance(place, player);
            // A turn must win by more than 1, so small gains do not pull the pet away from the
            // wished side. With 5 as the best so far, 5.8 is ignored and 6.5 is taken; the next
            // must then exceed 7.5.
            if (distance > farthest + 1) (best, farthest) = (place, distance);
        }
        return best;
    }
}
