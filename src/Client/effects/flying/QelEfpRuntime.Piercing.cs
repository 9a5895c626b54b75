/*
 * Starts three kinds of piercing shot: the held spear, an arrow and a bare effect. Each holds the
 * speed within its range, gets a node from Piercer, adds its visuals and leaves flight and hits to
 * QelEfpPiercingSpearMover. The mover works without a model or effect, so the hits do not depend
 * on what could be loaded.
 */
namespace Client;

// What runs straight through all who stand in its way. The callbacks get the number of the hit, from 0 on.
public static partial class QelEfpRuntime
{
    public static void SpawnPiercingSpearProjectile(QelSkillDef? sk, Vector3 startPos, Vector3 flatAimDir, float flightDist, float speedUnitsPerSec,
        Color col, List<QelMonsterAI>? pierceTargets, Action<int, QelMonsterAI?, Vector3>? onPierceTarget)
    {
        if (sk == null) return;
        // The seconds set only how long the effect lives, not the flight itself: 200 units at 400
        // give 0.5 s, and the effect gets 0.85 s.
        float speed = Math.Clamp(speedUnitsPerSec, 280, 650), seconds = Math.Clamp(flightDist / speed, 0.14f, 0.65f);
        // Piercer also changes flatAimDir, so the mover below receives the same level direction
        // that the node was turned to.
        var spear = Piercer("PiercingSpear_", sk, startPos, ref flatAimDir);
        // The model has a node of its own because the mover spins it and hides it at the end. The
        // effect hangs on the parent, does not roll and can still fade.
        var pivot = new Node("SpearRollPivot", spear);
        AddGlowingModel(pivot, HeldWeapon, PlainSpear, col * 1.45f);
        var force = FindPlayable(sk.projEfp) is { } def
            ? AddPart(spear, "SpearShootEfp", def, col, seconds + 0.35f, sk.projEfp.Has("spear_shoot_b") ? 0.65f : 0.72f) : null;
        spear.Add<QelEfpPiercingSpearMover>().Begin(startPos, flatAimDir, flightDist, speed, pivot, force, pierceTargets, onPierceTarget);
    }

    public static void SpawnPiercingArrowProjectile(QelSkillDef? sk, Vector3 startPos, Vector3 flatAimDir, float flightDist, float speedUnitsPerSec,
        Color col, List<QelMonsterAI>? pierceTargets, Action<int, QelMonsterAI?, Vector3>? onPierceTarget)
    {
        if (sk == null) return;
        float speed = Math.Clamp(speedUnitsPerSec, 300, 650), seconds = Math.Clamp(flightDist / speed, 0.14f, 0.65f);
        var arrow = Piercer("PiercingArrow_", sk, startPos, ref flatAimDir);
        var pivot = new Node("ArrowRollPivot", arrow);
        AddGlowingModel(pivot, ProjectileLook.IsArrow(sk) ? sk.projMesh : PlainArrow, PlainArrow, col * 1.25f);
        // This is the effect that the mover fades at the end. The one from projEfp is not handed
        // over and ends with its own life or with the node.
        var force = AddForce(arrow, sk, col, seconds + 0.3f);
        if (FindPlayable(sk.projEfp) is { } def) AddPart(arrow, "ProjEfp", def, col, seconds + 0.35f, 0.95f);
        arrow.Add<QelEfpPiercingSpearMover>().Begin(startPos, flatAimDir, flightDist, speed, pivot, force, pierceTargets, onPierceTarget);
    }

    public static void SpawnPiercingEfpProjectile(QelSkillDef? sk, Vector3 startPos, Vector3 flatAimDir, float flightDist, float speedUnitsPerSec,
        Color col, List<QelMonsterAI>? pierceTargets, Action<int, QelMonsterAI?, Vector3>? onPierceTarget)
    {
        if (sk == null) return;
        // Slower shots are allowed here than for spear and arrow, so the effect may also live
        // longer: 200 units at 160 give 1.25 s.
        float speed = Math.Clamp(speedUnitsPerSec, 160, 650), seconds = Math.Clamp(flightDist / speed, 0.12f, 1.25f);
        var force = Piercer("PiercingEfp_", sk, startPos, ref flatAimDir);
        var playing = FindPlayable(sk.projEfp) is { } def ? AddPart(force, "ProjEfp", def, col, seconds + 0.35f, 1, isTurned: true) : null;
        // With no pivot, nothing is spun or hidden; the effect is the whole shot.
        force.Add<QelEfpPiercingSpearMover>().Begin(startPos, flatAimDir, flightDist, speed, null, playing, pierceTargets, onPierceTarget);
    }

    /// <summary>Its node, turned into the level direction of the aim.</summary>
    static Node Piercer(string name, QelSkillDef sk, Vector3 startPos, ref Vector3 aim)
    {
        // An aim of (3, 5, 4) becomes (0.6, 0, 0.8). One that points straight up or down has no
        // level part left, and the Z axis is taken.
        aim.Y = 0;
        aim = aim.LengthSquared() < 0.0001f ? Vector3.UnitZ : Vector3.Normalize(aim);
        return new(name + sk.baseCode) { Position = startPos, Rotation = Angles.LookRotation(aim) };
    }
}
