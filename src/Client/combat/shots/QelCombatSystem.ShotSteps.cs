namespace Client;

// One blow or shot of a skill after the other.
public sealed partial class QelCombatSystem
{
    /// <summary>Whether the step is shown as something that flies.</summary>
    internal static bool IsFlyingProjectileStep(QelSkillDef? stepSk, QelSkillShotFx? shotFx)
    {
        if (stepSk == null || stepSk.aoeShape.Is("self_circle") || stepSk.subKind.Is("charge")) return false;
        if (shotFx != null && shotFx.movType.Is("MOV_HWAN")) return false;
        return stepSk.projEfp.Length > 0 || stepSk.projMesh.Length > 0 || (shotFx != null && (shotFx.isArrow || ShotFlight.IsFlyingAct(shotFx)));
    }

    /// <summary>Shows and sounds one step. The hit itself is the caller's: at once, or on arrival where a projectile carries it.</summary>
    /// <param name="playImpactSound">It strikes; without this only the swing is seen.</param>
    /// <param name="deferredToProjectile">The projectile will call <paramref name="onArriveImpact"/>.</param>
    /// <param name="hasContinuousMirage">The weapon draws its trail through the whole cast already.</param>
    internal void SpawnShotStepVfxAndAudio(QelWorldManager wm, QelCharacterAssembler? asm, QelSavedCharacter ch, QelSkillDef stepSk,
        QelSkillShotFx? shotFx, QelMonsterAI? target, Vector3 fallbackPos, Color fxCol, bool playImpactSound, Action? onArriveImpact,
        out bool deferredToProjectile, bool hasContinuousMirage) =>
        deferredToProjectile = new ShownStep(this, wm, asm, ch, stepSk, shotFx, target, fallbackPos, fxCol, playImpactSound)
            .Show(onArriveImpact, hasContinuousMirage);

    internal static IEnumerator<Wait> CoHideWeaponBriefly(QelCharacterAssembler? asm, float durSec)
    {
        if (!asm || durSec <= 0.02f) yield break;
        asm.SetWeaponsTemporarilyHidden(true);
        yield return Wait.Seconds(durSec);
        if (asm) asm.SetWeaponsTemporarilyHidden(false);
    }
}
