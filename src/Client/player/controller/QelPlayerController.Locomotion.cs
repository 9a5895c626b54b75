/*
 * Moves the hero by one frame and picks the clip that fits. HandleMovement first asks everything
 * that can take the frame from him: knockback, casts and other locks, stuns, fear and the stall.
 * Only then does ChooseDirection weigh the player's own hands, a route, following and auto-run.
 * The result goes to Move or to Stand. Move breaks casts, steps past people and walls, watches the
 * route and writes the new place into CharData; Stand settles him on the ground and plays a
 * resting clip.
 */
namespace Client;

// How the body moves in each frame: what holds it first, then what the player wants.
public sealed partial class QelPlayerController
{
    const float TurnSpeed = 540, FollowDistance = 24;
    const double CastGrace = 0.22;

    double _lastRootToastAt, _idleGroundSettleAt, _pickupLockUntil;

    string StandingClip =>
        IsMounted ? "ride_idle" : Combat.IsInCombatStance ? "battle_idle" : Stats.IsZuzazoAwakened ? "zuzazo_idle" : "idle";

    void HandleMovement(QelWorldManager world)
    {
        if (SlideFromKnockback()) return;
        bool isHeld = Combat.IsCasting || Combat.IsDashing || Clock.Now < _pickupLockUntil || Clock.Now < _getupUntil;
        if (isHeld) FlyAlong(isFast: false);
        // The order matters, as the first that answers true ends the frame and the rest aren't
        // asked. Hard control thus comes before fear, and fear before the stall.
        if (isHeld || SufferControl() || FleeInFear() || KeepStall()) return;
        if (!ChooseDirection(out var direction, out float remaining)) return;
        if (direction != default && Stats.IsRooted)
        {
            StayRooted();
            // Without a direction the frame goes on to Stand, so a rooted hero still gets a
            // resting clip and turns to his foe.
            direction = default;
        }
        if (direction != default) Move(world, direction, remaining);
        else Stand(world);
    }

    /// <summary>
    /// True when the frame is used up. Once control has ended and he still lies there, one more
    /// frame goes to starting the getup, which then holds him through _getupUntil.
    /// </summary>
    bool SufferControl()
    {
        if (!Stats.IsHardControlled)
        {
            if (!IsLying) return false;
            TriggerGetupFromKnockdown();
            return true;
        }
        Halt();
        ResetFootstepTracking();
        FlyAlong(isFast: false);
        // While the fall or flinch still runs, no clip is played at all, so that the lying pose
        // doesn't cut it off.
        bool hasFallen = Clock.Now >= _knockdownEnterUntil && Clock.Now >= _hitFlinchUntil;
        if (Stats.IsFrozenOrStoned) Assembler.SetAnimFrozen(true);
        else if (!Stats.IsKnockedDown) Play("stun", crossFade: 0.1f);
        else if (hasFallen) Play("downwait", crossFade: 0.08f);
        return true;
    }

    void Halt()
    {
        CancelMovement();
        Combat.CancelNormalAttack();
    }

    void StayRooted()
    {
        CancelMovement();
        if (Clock.Now < _lastRootToastAt) return;
        _lastRootToastAt = Clock.Now + 1.8;
        Toast("Đang bị Trói chân, không thể di chuyển!");
    }

    /// <summary>The player's own hands come before any route. False when the frame has ended.</summary>
    bool ChooseDirection(out Vector3 direction, out float remaining)
    {
        // 0 means that no end of the way is known, and Move then doesn't shorten its step.
        remaining = 0;
        direction = ManualDirection();
        if (direction != default)
        {
            // Manual steering throws away the route, its arrival action, auto-run and following.
            // EndFight is needed too, or the hero would turn back to a foe as soon as the keys are
            // released.
            Halt();
            EndFight();
            Stats.IsSitting = false;
            return true;
        }
        if (_hasDestination) return FollowRoute(out direction, out remaining);
        if (IsFollowingTarget) direction = TowardsFollowed();
        else if (IsAutoRunning) direction = FlatWay.Of(VisualForward);
        return true;
    }

    Vector3 ManualDirection()
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!camera) return default;
        Vector3 forward = FlatWay.Of(camera.Node.Forward), right = FlatWay.Of(camera.Node.Right);
        // The joystick wins over the keys and works even while HasKeys is false. Its dead zone is
        // a tenth, as the squared length is compared.
        if (MobileMoveInput.LengthSquared() > 0.01f) return FlatWay.Of(forward * MobileMoveInput.Y + right * MobileMoveInput.X);
        if (!HasKeys) return default;
        // Opposite keys cancel each other: W and S together give 0. The clamp below keeps W with
        // the up arrow at 1 instead of 2.
        int x = Held(Key.D) - Held(Key.A), y = Held(Key.W) - Held(Key.S);
        if (!World.Hud.Windows.TakesArrows) y = Math.Clamp(y + Held(Key.UpArrow) - Held(Key.DownArrow), -1, 1);
        return FlatWay.Of(forward * y + right * x);

        static int Held(Key key) => Input.IsHeld(key) ? 1 : 0;
    }

    Vector3 TowardsFollowed()
    {
        var target = Followed.Node;
        if (!target)
        {
            IsFollowingTarget = false;
            return default;
        }
        // Inside FollowDistance he stands but goes on following, and sets off again when the
        // target moves away.
        return HorizontalDist(target.Position, Node.Position) > FollowDistance ? FlatWay.Of(target.Position - Node.Position) : default;
    }

    void Move(QelWorldManager world, Vector3 direction, float remaining)
    {
        BreakCasts(world);
        var wanted = direction;
        direction = AroundPeople(world, wanted, _hasDestination ? Node.Position + wanted * remaining : null);
        bool rides = IsMounted;
        TurnTowards(rides ? RidingWay(direction) : direction, TurnSpeed);
        // Facing slows him while he turns: with unit vectors a dot of 1 gives full speed, 0 gives
        // 0.875 and -1 gives 0.75.
        float aligned = Math.Clamp(0.5f * Vector3.Dot(VisualForward, direction) + 0.5f, 0, 1),
            speed = (0.75f + 0.25f * aligned) * Stats.EffectiveMoveSpeed;
        float step = Clock.Delta * speed;
        // Keeps him from running past the end: with 2 left and a step of 5 he goes 2.
        if (remaining > 0 && remaining <= step) step = remaining;
        var (before, city) = (Node.Position, world.CurrentCity);
        var way = rides ? PastWall(direction) : direction;
        // The length of way scales the step, so a shortened way from PastWall also makes the horse
        // slower.
        var next = ResolveSafeStep(before, way, step * way.Length());
        // Whoever leans on a wall stands: out of it and in again, he would tremble, and the camera with him.
        if (_hasDestination || Vector3.Dot(Flat(next - before), way) >= 0) Node.Position = next;
        if (rides) MakeRoomForHorse(_hasDestination ? step / 2 : step * 1.2f);   // a way that was found is ridden to its end
        // Measured only after the horse has been given room, so that the stuck checks and the clip
        // go by the distance really covered, not the one wanted.
        float moved = HorizontalDist(before, Node.Position);
        SqueezeThrough(direction != wanted, moved, step);
        EscapeWhenStuck(world, direction);
        if (_hasDestination)
        {
            // When WatchProgress answers false the frame ends here, before any running clip is
            // played.
            if (!WatchProgress(world, moved)) return;
        }
        else _navStuckTimer = 0;
        PlayMotion(city, speed, moved);
        KeepPlace();
    }

    void BreakCasts(QelWorldManager world)
    {
        if (Combat.IsNormalAttacking) Combat.CancelNormalAttack();
        // A cast younger than CastGrace survives movement, so a step that was still going on when
        // it began doesn't end it at once.
        if (world.IsCastingReturn && world.ReturnCastElapsed > CastGrace) world.CancelReturnCast("Di chuyển đã hủy Cuộn Hồi Thành.");
        if (world.IsCastingCos && world.CosCastElapsed > CastGrace) world.CancelCosCast("Di chuyển đã hủy thao tác triệu hồi / thu hồi thú.");
        if (Stats.HasWallShield) Stats.CancelActiveWallBuff("");
    }

    void PlayMotion(QelCityDef? city, float speed, float moved)
    {
        // The limit is a speed times the frame's length. A horse pressed against a wall therefore
        // stands instead of galloping on the spot.
        bool walks = Stats.IsWalkMode, horseStands = IsMounted && moved <= QelCompanionController.RunsFrom * Clock.Delta;
        string clip = horseStands ? "ride_idle" : !walks ? RunningClip : IsMounted ? "ride_walk" : "walk";
        Play(clip);
        FlyAlong(!walks);
        if (clip is "zuzazo_run" or "avatar_fly")
        {
            ResetFootstepTracking();   // no foot touches the ground
            return;
        }
        if (!IsMounted)
        {
            float clipSpeed = Assembler.CurrentLocomotionWalkSpeed, usual = walks ? QelPlayerStats.BaseWalkSpeed : QelPlayerStats.BaseRunSpeed;
            // Fits the feet to the ground: a clip made for 50 played at speed 40 runs at 0.8. A
            // clip speed of 2 or less is taken as unknown and the base speed is used instead.
            Assembler.SetLocomotionSpeedScale(Math.Clamp(speed / (clipSpeed > 2 ? clipSpeed : usual), 0.6f, 1.65f));
        }
        UpdateLocomotionFootsteps(city, Node.Position, moved);
    }

    string RunningClip => IsMounted ? "ride_run" : Stats.IsZuzazoAwakened ? "zuzazo_run"
        : Assembler.HasAnimatedAvatarWings ? "avatar_fly" : "run";

    /// <summary>Wings beat, and an awakened spirit throws up dust, while their owner runs.</summary>
    void FlyAlong(bool isFast)
    {
        Assembler.SyncAvatarWingLocomotion(isFast);
        Assembler.SyncZuzazoRunVfx(isFast && !IsMounted && Stats.IsZuzazoAwakened);
    }

    /// <summary>
    /// Only copies the place into the character's data; nothing is saved here.
    /// </summary>
    void KeepPlace()
    {
        var (character, place) = (CharData, Node.Position);
        character.posX = place.X;
        character.posY = place.Y;
        character.posZ = place.Z;
        character.yawDeg = Node.WorldAngles.Y;
        character.hasWorldPos = true;
    }

    void Stand(QelWorldManager world)
    {
        if (IsMounted) MakeRoomForHorse(StepsBack * Clock.Delta);
        else if (Clock.Now >= _idleGroundSettleAt) SettleOnGround(world);
        ResetFootstepTracking();
        FlyAlong(isFast: false);
        bool isBusy = Combat.IsCasting || Combat.IsNormalAttacking;
        // Comes before the return below, so he keeps facing his foe during casts and blows as
        // well.
        KeepEyesOnFoe();
        // A resting clip now would cut off the attack, flinch or one-shot clip that is still
        // running.
        if (isBusy || Clock.Now < _hitFlinchUntil || Assembler.IsPlayingOneShotClip) return;
        Play(!IsMounted && Stats.IsSitting ? "sit" : !IsMounted && IsAlive(_autoAttackTarget) ? "battle_idle" : StandingClip);
    }

    /// <summary>Ground that appeared above the feet lifts them; nothing ever lowers them here.</summary>
    void SettleOnGround(QelWorldManager world)
    {
        _idleGroundSettleAt = Clock.Now + 0.25;
        var place = Node.Position;
        float feet = place.Y, land = QelWorldManager.SampleTerrainY(place, feet, terrainOnly: true), target = feet;
        if (world.TrySampleWalkableStep(place, place, out float step, out _) && step - feet is > 0.04f and <= 14) target = step;
        // The higher ground wins. From feet at 10, a step at 12 and land at 15 lift him to 15;
        // with land at 11 the step's 12 stays. Rises beyond 14 for a step or 80 for land are
        // ignored.
        if (QelWorldManager.IsGroundHeight(land) && feet < land - 0.05f && land - feet <= 80 && target <= land) target = land;
        if (target - feet > 0.04f) Node.Position = place with { Y = target };
    }
}
