/*
 * Moves pets towards their goal and chooses the gait that shows it. TakeSpeed eases velocity
 * towards a wished one and keeps currentSpeed as its length; Walk then uses both to step, follow
 * the ground, tilt and turn, so it has to come after. FreeIfStuck watches the progress made and
 * moves a trapped pet elsewhere. PlayGait picks walk or run and fits the clip's speed to the real
 * one. PaceOf supplies the speeds that these decisions start from.
 */
namespace Client;

// How pets get where they want to be.
public sealed partial class QelCompanionController
{
    const double GaitSeconds = 0.32;
    /// <summary>
    /// Circling within 4 units of the anchor for 2.2 s counts as being stuck.
    /// </summary>
    const float StuckSeconds = 2.2f, Progress = 4, SteepestPitch = 14;

    PetPace PaceOf(PetActor pet, QelGameItemDef item)
    {
        if (pet.isTransport)
        {
            // A transport item returns early from ComputeAuthenticStats with its carrier numbers,
            // so only code and level matter here.
            var stats = ComputeAuthenticStats(item, Owner?.level ?? 20, FullHgp, UsualRental, Owner);
            return PetPace.OfCarrier(stats.walkSpeedMs, stats.runSpeedMs);
        }
        if (!pet.isAttack) return PetPace.OfFetcher;
        ComputeAttackPetTz4Speeds(item.code, GetEffectiveAttackPetLevel(Owner), out float walk, out float run);
        return PetPace.OfFighter(walk, run);
    }

    /// <summary>The same at any frame rate.</summary>
    static float Share(float perSecond, float seconds) => 1 - MathF.Exp(-perSecond * seconds);

    void TakeSpeed(PetActor pet, in PetMoment m, bool walks)
    {
        var wish = Vector3.Zero;
        float distance = m.Distance;
        if (walks && distance > 0.05f)
        {
            float speed = m.IsBusy ? m.Pace.Run
                : pet.isTransport ? m.Pace.Carrying(distance, m.PlayerSpeed, Strolls)
                : m.Pace.Following(distance, m.PlayerSpeed, Strolls);
            wish = FlatWay.Between(m.Place, m.Goal) * PetPace.Arriving(speed, distance, m.Arrive, pet.isTransport);
        }
        // Braking is quicker than speeding up: in a step of 16 ms it closes about 18% of the gap,
        // against 13%.
        pet.velocity = Vector3.Lerp(pet.velocity, wish, Share(wish.Length() > pet.currentSpeed ? 8.5f : 12.5f, m.Delta));
        pet.currentSpeed = pet.velocity.Length();
        // The easing only approaches zero, so the rest is cut off here to let the pet come to a
        // stop.
        if (!walks && pet.currentSpeed < Slowest) (pet.velocity, pet.currentSpeed) = (default, 0);
    }

    /// <summary>
    /// Needs currentSpeed above zero: the first line divides by it, and a zero velocity would turn
    /// the position into NaN.
    /// </summary>
    void Walk(PetActor pet, in PetMoment m, bool walks)
    {
        var way = pet.velocity / pet.currentSpeed;
        float step = pet.currentSpeed * m.Delta, distance = m.Distance;
        // Stops a walking pet from stepping past its goal in a long frame; one that is only
        // coasting has no goal to overshoot.
        if (walks) step = MathF.Min(step, distance);
        var next = ApplyPetWallSlide(pet, m, way, step);
        float ground = next.Y;
        next.Y = Scalar.Lerp(m.Place.Y, ground, Share(18, m.Delta));
        pet.go.Position = next;
        // After a rescue the pet stands somewhere else, so the old direction and ground height
        // must not be used for the tilt below.
        if (FreeIfStuck(pet, m, next, walks && distance > m.Arrive + 8 && !pet.holdPosition)) return;

        float rise = PetFooting.SamplePetGroundY(next + way * 4.5f, ground) - ground;
        // Slope is measured 4.5 ahead: a rise of 1 tilts by about 12.5 degrees, while 1.5 would
        // give 18.4 and is held at 14.
        float pitch = Math.Clamp(MathF.Atan2(rise, 4.5f) * Angles.ToDegrees, -SteepestPitch, SteepestPitch);
        Turn(pet, Angles.FaceModel(way) * Angles.Euler(pitch, 0, 0), 11, m.Delta);
        if (Clock.Now >= pet.actionLockUntil) PlayGait(pet, m);
    }

    static void Turn(PetActor pet, Quaternion turn, float perSecond, float seconds) =>
        pet.go.Rotation = Quaternion.Slerp(pet.go.Rotation, turn, Share(perSecond, seconds));

    /// <summary>In its master's footprints it finds room where he did.</summary>
    static Vector3 ApplyPetWallSlide(PetActor pet, in PetMoment m, Vector3 way, float step) =>
        new Walker(pet.detour == null ? m.Radius : WalkRules.OnFoot).TryGo(m.Place, way, step, out var next, pet.stride) ? next
        : m.Place with { Y = PetFooting.SamplePetGroundY(m.Place, m.Place.Y) };

    static bool FreeIfStuck(PetActor pet, in PetMoment m, Vector3 place, bool mustMove)
    {
        // Leaving the anchor's circle resets the clock. While the pet need not move the clock only
        // pauses, so waiting neither adds to the time nor clears it.
        if (FlatWay.Distance(place, pet.stuckAnchor) > Progress) (pet.stuckAnchor, pet.stuckSec) = (place, 0);
        else if (mustMove) pet.stuckSec += m.Delta;
        if (pet.stuckSec < StuckSeconds) return false;
        var free = QelWorldManager.Instance.FindSafeFlatGroundNear(SlotOf(pet, m), 32, allowSafeZone: true, preferNearRefY: true);
        pet.go.Position = free;
        pet.stuckAnchor = free;
        pet.stuckSec = 0;
        pet.velocity = default;
        return true;
    }

    void PlayGait(PetActor pet, in PetMoment m)
    {
        // Two thresholds keep the gait steady: a running pet is measured against down, a walking
        // one against up, so a speed between them changes nothing.
        var (up, down) = m.Pace.Thresholds(pet.isTransport);
        var gait = m.IsBusy ? Gait.Running
            : m.PlayerSpeed > PetPace.PlayerStrolls && m.Distance < 24 && Strolls ? Gait.Walking
            : pet.currentSpeed > (pet.locoState == Gait.Running ? down : up) ? Gait.Running : Gait.Walking;
        // From standing the gait changes at once, otherwise only after the last one has held for
        // 0.32 s. A pet without a walk clip is set to run whatever the speed.
        if (gait != pet.locoState && (pet.locoState == Gait.Standing || Clock.Now >= pet.locoHoldUntil))
            (pet.locoState, pet.locoHoldUntil) = (pet.HasClip("walk") ? gait : Gait.Running, Clock.Now + GaitSeconds);
        bool isBear = m.Code.Has("BEAR");
        if (pet.locoState == Gait.Running)
        {
            // The speed at which the clip plays at its normal rate. An attack pet other than a
            // bear at 70 plays at 70 / 56 = 1.25; at 28 the result 0.5 is raised to 0.82.
            float usual = pet.isTransport ? MathF.Max(m.Pace.Run, 22) : !pet.isAttack ? 52 : isBear ? 44 : 56;
            pet.PlayCosClip("run", speed: Math.Clamp(pet.currentSpeed / usual, 0.82f, 1.48f));
        }
        else
        {
            float usual = pet.isTransport ? MathF.Max(m.Pace.Walk, 14) : !pet.isAttack ? 24 : isBear ? 20 : 22;
            pet.PlayCosClip("walk", speed: Math.Clamp(pet.currentSpeed / usual, 0.8f, 1.38f));
        }
    }
}
