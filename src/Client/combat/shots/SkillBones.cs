namespace Client;

/// <summary>Where on the caster's body an effect or a shot begins.</summary>
static class SkillBones
{
    public const string LeftHand = QelCharacterAssembler.LeftHand, RightHand = QelCharacterAssembler.RightHand;

    /// <param name="place">In the bone's own space.</param>
    /// <param name="isReal">The effect rides on the bone; else it only starts there.</param>
    public static bool TryFind(QelCharacterAssembler? asm, string name, out Node bone, out Vector3 place, out bool isReal)
    {
        (bone, place, isReal) = (null!, default, false);
        if (!asm || name.Length == 0) return false;
        bone = asm.GetSkillBoneTransform(name, out place, out isReal);
        return isReal || place != default;
    }

    /// <summary>That bone, or a point before the caster's chest.</summary>
    public static Vector3 PointOf(QelCharacterAssembler? asm, string name, Node player) =>
        TryFind(asm, name, out var bone, out var place, out _) ? bone.PointToWorld(place) : player.PointToWorld(new(0, 12, -4));
}
