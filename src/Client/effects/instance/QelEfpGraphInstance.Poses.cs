/*
 * Turns an emitter's authored position, Euler angles and shape quaternion into the base offset and
 * base rotation that ribbons, trails and clones start from.
 */
using static Client.EffectFamily;

namespace Client;

// Where an emitter stands on its effect and how it is turned.
public sealed partial class QelEfpGraphInstance
{
    internal Vector3 GetBaseOffset(QelEfpEmitterDef em)
    {
        var p = ToVector(em.parentPos ?? em.pos);
        if (p.Y >= 18 && em.force is { y: <= -200 } && em.mesh.HasAny("geujuk_")) p.Y *= 0.38f;
        // On a bone, a height beyond 4.5 either way is dropped to 0 and a smaller one kept: 6
        // becomes 0, 4 stays 4.
        if (_attachToBone) return MathF.Abs(p.Y) > 4.5f ? p with { Y = 0 } : p;
        return !Node.Parent || MathF.Abs(Node.LocalPosition.Y) <= 2 ? p with { Y = p.Y + _layerYOffset } : p;
    }

    internal static Quaternion GetBaseRotation(QelEfpEmitterDef em) => Angles.Euler(em.rotX, em.rotY, em.rotZ) * ShapeRotation(em);

    /// <summary>The glow of fine things is authored with its angles reversed.</summary>
    Quaternion GetEmitterBaseRotation(QelEfpEmitterDef em) =>
        Is(ItemRare) ? Angles.Euler(-em.rotX, -em.rotY, -em.rotZ) * ShapeRotation(em) : GetBaseRotation(em);

    static Quaternion ShapeRotation(QelEfpEmitterDef em)
    {
        if (em.shapeRot is not { } shape) return Quaternion.Identity;
        var q = new Quaternion(shape.x, shape.y, shape.z, shape.w);
        // A quaternion of almost no length has no direction, and normalizing it would divide by
        // about zero, so it counts as no turn.
        return q.Length() < 0.0005f ? Quaternion.Identity : Quaternion.Normalize(q);
    }

    /// <summary>
    /// A w of 0.999 is a turn of about 5 degrees.
    /// </summary>
    static bool HasExplicitRotation(QelEfpEmitterDef em) =>
        MathF.Abs(em.rotX) > 0.2f || MathF.Abs(em.rotY) > 0.2f || MathF.Abs(em.rotZ) > 0.2f
        || em.shapeRot is { } shape && MathF.Abs(shape.w) < 0.999f;
}
