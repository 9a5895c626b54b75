/*
 * Stops a pet that has arrived and lets it act: Rest picks loot within reach first, then prey, and
 * idling only when there is neither. The branches share actionLockUntil, the time until which a
 * clip is left to play, and the plain stand clip waits for it. Turning is eased by elapsed time
 * through Turn and Share.
 */
namespace Client;

// What a pet does where it has arrived: take, bite or be itself.
public sealed partial class QelCompanionController
{
    void Rest(PetActor pet, in PetMoment m)
    {
        pet.currentSpeed = 0;
        pet.velocity = default;
        pet.locoState = Gait.Standing;
        // The reach is 2.2 wider than the arrival distance, so with Arrive at 3 it grabs from 5.2.
        // Goal! below relies on IsFetching being set only while there is a goal.
        if (m.IsFetching && m.Distance <= m.Arrive + 2.2f)
        {
            TurnTo(pet, pet.loot.Goal!.Node.Position, 16, m.Delta);
            Grab(pet);
        }
        else if (m.Prey)
        {
            TurnTo(pet, m.Prey.Node.Position, 13, m.Delta);
            if (Clock.Now >= pet.nextAttackAt && MayBite)
            {
                // Out of reach nextAttackAt stays as it is, so the bite is still due at the next
                // call.
                if (m.Distance <= m.Arrive) StartBite(pet, m);
                else pet.actionLockUntil = 0;   // it was playing when the fight began: now it runs there
            }
            else if (Clock.Now >= pet.actionLockUntil) pet.PlayCosClip("stand");
        }
        else Idle(pet, m);
    }

    static void TurnTo(PetActor pet, Vector3 place, float perSecond, float seconds)
    {
        var way = (place - pet.go.Position) with { Y = 0 };
        // The limit is on the squared length, about 0.22 units: closer than that the direction is
        // too short to turn by.
        if (way.LengthSquared() > 0.05f) Turn(pet, Angles.FaceModel(way), perSecond, seconds);
    }

    void Idle(PetActor pet, in PetMoment m)
    {
        float ground = PetFooting.SamplePetGroundY(m.Place, m.Place.Y);
        pet.go.Position = m.Place with { Y = Scalar.Lerp(m.Place.Y, ground, Share(14, m.Delta)) };
        float yaw = pet.go.WorldAngles.Y;
        if (!pet.holdPosition && m.PlayerSpeed < 1.5f && m.ToPlayer < 26)
            yaw = Angles.LerpAngle(yaw, Node.WorldAngles.Y, Share(1.8f, m.Delta));
        Turn(pet, Angles.Yaw(yaw), 6, m.Delta);
        double now = Clock.Now;
        // Ground height and facing are already updated above, so they go on easing while a variant
        // plays.
        if (now < pet.actionLockUntil) return;
        if (now >= pet.nextIdleVariantAt && pet.HasClip("stand02"))
        {
            pet.nextIdleVariantAt = now + Rng.Range(6.5f, 12f);
            // The lock of 2.2 s is shorter than the least wait of 6.5 s, which leaves at least 4.3
            // s before the next variant is due.
            pet.actionLockUntil = now + 2.2;
            pet.PlayCosClip(pet.HasClip("stand03") && Rng.Hits(0.45f) ? "stand03" : "stand02", loop: false);
        }
        else pet.PlayCosClip("stand");
    }
}
