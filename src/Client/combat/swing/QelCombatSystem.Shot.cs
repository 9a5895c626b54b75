namespace Client;

// Arrows, bolts and sparks of the weapon's own attack.
public sealed partial class QelCombatSystem
{
    void Shoot(Swing swing, bool openedFromStealth)
    {
        var attack = swing.Attack!;
        var flight = attack.effectEvents.Length > 0 ? attack.effectEvents[0] : null;
        bool isBow = swing.WeaponType == Arms.Bow;
        string bone = !isBow && flight is { startBone.Length: > 0 } ? flight.startBone
            : isBow || swing.IsMagic && swing.WeaponType is Arms.Harp or Arms.Staff ? SkillBones.LeftHand : SkillBones.RightHand;
        string motion = flight is { movType.Length: > 0 } ? flight.movType : isBow ? "MOV_UPR" : "MOV_STRAIGHT";
        float speed = flight is { movSpeed: > 10 } ? flight.movSpeed : swing.IsMagic ? 200 : 450;

        var start = Muzzle(swing, bone);
        var end = swing.Target.MetFrom(start);
        float far = Vector3.Distance(start, end);
        QelEfpRuntime.SpawnProjectileWithEfp(attack, start, end,
            swing.Imbue == null ? Color.White : QelVfxPlayer.ParseHexColor(swing.Imbue.castColorHex, Color.White),
            Math.Clamp(far / MathF.Max(speed, 80), 0.08f, 0.9f), swing.Target.Node,
            arcHeightOverride: motion.Is("MOV_UPR") ? Math.Clamp(far * 0.055f, 1.8f, 7.5f) : 0,
            onArrive: () => ApplyNormalAttackHit(swing, openedFromStealth));
    }

    static Vector3 Muzzle(Swing swing, string bone)
    {
        var player = swing.Wm.PlayerCtrl;
        if (!player.Assembler) return player.Node.Position + Chest;
        if (swing.IsMagic && player.Assembler.TryGetWeaponBladeSegment(false, out var weapon, out _, out var tip)) return weapon.PointToWorld(tip);
        return player.Assembler.TryGetMuzzle(out var muzzle) ? muzzle
            : player.Assembler.GetSkillBoneTransform(bone, out var offset, out _).PointToWorld(offset);
    }
}
