/*
 * Chooses where a projectile starts, where it ends and how long it takes, then hands it to the
 * runtime through Launch. Shoot serves steps that have shot data and ShootPlainly those without.
 * The arrival callback passes through untouched.
 */
namespace Client;

// What flies to the target.
sealed partial class ShownStep
{
    Vector3 Hand => !_asm ? Player.Position + Up(11)
        : _asm.TryGetMuzzle(out var muzzle) ? muzzle : _asm.GetWeaponOrHandTransform(left: false).Position;

    void ShootPlainly(Action? onArrive)
    {
        var (from, to) = (Hand, Body);
        // At 260 units a second, a distance of 52 takes 0.2 seconds. Below about 36 or above about
        // 109 the limits take over.
        Launch(from, to, Math.Clamp(Vector3.Distance(from, to) / 260, 0.14f, 0.42f), -1, onArrive);
    }

    void Shoot(QelSkillShotFx shot, Action? onArrive)
    {
        bool isDrop = ShotFlight.IsSkyDrop(shot), isWave = ShotFlight.IsSwordWave(_sk);
        var from = isDrop ? _at + new Vector3(shot.offX, shot.offY, shot.offZ) : StartOf(shot, isWave);
        var to = isDrop ? _at + Up(2) : isWave || ShotFlight.IsColdWave(_sk) ? _at + Up(10) : Body;
        var flight = ShotFlight.Of(_sk, shot, Vector3.Distance(from, to));
        if (_sk.projMesh.Is("WEAPON") && _asm)
            Routines.Start(_combat, QelCombatSystem.CoHideWeaponBriefly(_asm, Math.Clamp(0.9f * flight.Seconds, 0.14f, 0.36f)));
        // A sky drop keeps to the spot it was aimed at; other shots are given the living target's
        // node to follow.
        Launch(from, to, flight.Seconds, flight.Arc, onArrive, follows: !isDrop);
    }

    Vector3 StartOf(QelSkillShotFx shot, bool isWave)
    {
        var offset = new Vector3(shot.offX, shot.offY, shot.offZ);
        // An offset counts as a place of its own if no bone is named and at least one of its parts
        // exceeds 0.01.
        bool isPlaced = shot.bone.Length == 0 && Vector3.Abs(offset) is var size && MathF.Max(size.X, MathF.Max(size.Y, size.Z)) > 0.01f;
        if (isWave || isPlaced) return Player.PointToWorld(offset with { Y = shot.offY > 1 ? shot.offY : 10 });
        return SkillBones.TryFind(_asm, shot.bone, out var bone, out var place, out _) ? bone.PointToWorld(place) : Hand;
    }

    void Launch(Vector3 from, Vector3 to, float seconds, float arc, Action? onArrive, bool follows = true) =>
        QelEfpRuntime.SpawnProjectileWithEfp(_sk, from, to, _tint, seconds, follows && _target ? _target.Node : null, arc, onArrive: onArrive);
}
