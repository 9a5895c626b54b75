namespace Client;

// One swing: the movement with its sounds, and the blows where the blade arrives.
public sealed partial class QelCombatSystem
{
    static readonly int[] DefaultComboAids = [2, 5], TwoHandSwordCombo = [2, 5, 16];
    const string ComboMark = "base_combo:";

    static readonly QelSkillDef BerserkTrail = new() { mirageTex = "mirage_texture_hwan.ddj", hitColorHex = "#FFFFFF", mirageLen = 160 };

    int _normalComboIdx;

    /// <summary>The movements of a weapon's attack, one after the other.</summary>
    internal static int[] ParseBaseComboAids(QelSkillDef? baseSk, int tid4)
    {
        if (tid4 == Arms.TwoHandSword) return TwoHandSwordCombo;
        if (baseSk?.vfxKind.Begins(ComboMark) != true) return DefaultComboAids;
        int[] ids = [.. baseSk.vfxKind[ComboMark.Length..].Split(',').Select(part => int.TryParse(part, out int id) ? id : 0).Where(id => id > 0)];
        return ids.Length > 0 ? ids : DefaultComboAids;
    }

    IEnumerator<Wait> CoExecuteNormalAttack(Swing swing, bool openedFromStealth, float prepSec, float cycleSec)
    {
        try
        {
            float clip = Move(swing, cycleSec), spent, longestRest;
            if (swing.IsRanged)
            {
                spent = SwingTimes.Shot(swing.Attack.castMs > 0, prepSec, clip, cycleSec, swing.WeaponType, swing.IsMagic);
                longestRest = 0.45f;
                yield return Wait.Seconds(spent);
                if (!swing.CanLand) yield break;
                Face(swing);
                Shoot(swing, openedFromStealth);
            }
            else
            {
                ShowTrails(swing, Math.Clamp(clip * 0.82f, 0.3f, 1.15f));
                bool isDouble = swing.Attack is { hitCount: >= 2 };
                var (first, second) = isDouble ? SwingTimes.TwoBlows(clip) : (SwingTimes.OneBlow(clip), 0);
                (spent, longestRest) = isDouble ? (second, 0.48f) : (first, 0.68f);
                yield return Wait.Seconds(first);
                if (!swing.CanLand) yield break;
                Face(swing);
                ApplyNormalAttackHit(swing, openedFromStealth);
                if (isDouble)
                {
                    yield return Wait.Seconds(second - first);
                    if (!swing.CanLand) yield break;
                    Face(swing);
                    QelAudioManager.Instance.PlayWeaponSwing(swing.WeaponType, isHeavy: false, swing.Wm.Stats.IsBerserkActive);
                    ApplyNormalAttackHit(swing, openedFromStealth: false);
                }
            }
            float rest = MathF.Min(clip - spent - (swing.IsRanged ? 0.06f : 0.05f), longestRest);
            if (rest > 0.04f) yield return Wait.Seconds(rest);
        }
        finally
        {
            _normalAtkTarget = null;
        }
    }

    static void Face(Swing swing) => swing.Wm.PlayerCtrl.FaceTowards(swing.Target.Node.Position);

    /// <summary>Begins the next movement of the combo. Returns how long it takes.</summary>
    float Move(Swing swing, float cycleSec)
    {
        int[] combo = ParseBaseComboAids(swing.Attack, swing.WeaponType);
        int step = _normalComboIdx % combo.Length;
        _normalComboIdx = (step + 1) % combo.Length;
        bool isHeavy = combo.Length > 1 && step == combo.Length - 1;
        var ch = swing.Wm.Stats.CharData;
        QelAudioManager.Instance.PlayWeaponSwing(swing.WeaponType, isHeavy, swing.Wm.Stats.IsBerserkActive);
        if (Rng.Value < 0.68f)
            QelAudioManager.Instance.PlayCharVoice(ch.charRefId, ch.race, ch.gender, isHeavy ? "shout2" : "shout1", isHeavy, 0.76f);
        var asm = swing.Wm.PlayerCtrl.Assembler;
        float clip = asm ? asm.PlaySkillAction(swing.Attack?.aniGroup, combo[step], ch.weaponId, loop: false, 0.05f, 0.94f * cycleSec) : cycleSec;
        return clip > 0.1f ? clip : cycleSec;
    }

    void ShowTrails(Swing swing, float seconds)
    {
        var look = swing.Wm.Stats.IsBerserkActive ? BerserkTrail : swing.Imbue ?? (swing.Attack is { mirageTex.Length: > 0 } ? swing.Attack : null);
        var asm = swing.Wm.PlayerCtrl.Assembler;
        if (look == null || !asm) return;
        Add(leftHand: false);
        if (asm.HasOffhandWeapon) Add(leftHand: true);

        void Add(bool leftHand)
        {
            var trail = QelVfxPlayer.SpawnContinuousMirageRibbon(look, asm, seconds, leftHand);
            if (trail) _activeNormalMirages.Add(trail);
        }
    }
}
