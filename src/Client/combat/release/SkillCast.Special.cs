/*
 * Handles skills that act on the attention of monsters, and traps laid on the ground. SetTrap
 * leaves SpringTrap behind as a callback, which gets the trap's own definition when it fires.
 * Taunt marks the target and those around it through MarkTauntedMob, while DropAggro clears the
 * aggro of monsters in a wide circle.
 */
namespace Client;

// Traps, taunts and what makes monsters forget.
sealed partial class SkillCast
{
    void SetTrap()
    {
        var centre = IsLiving(target) ? target.Node.Position : Player.Position + wm.PlayerCtrl.VisualForward * 14;
        ShowAt(sk.castEfp, Player.Position, 0.7f);
        QelEfpRuntime.SpawnGroundTrap(sk, centre, _color, SpringTrap);
        Toast(sk.name + ": Đã đặt bẫy trên mặt đất!");
    }

    /// <summary>May be called long after the cast.</summary>
    void SpringTrap(QelSkillDef trap, Vector3 place, QelMonsterAI? by)
    {
        if (!HasWorld) return;
        ShowAt(trap.hitEfp, place, 1.1f, isAoe: true);
        Sound(trap.sfxHit, 0.92f);
        // A trap without any damage still angers its victims and gives them the status, for at
        // least 4 s.
        bool hurts = trap.dmgFactorPct > 0 || trap.maxBonusDmg > 0;
        string status = trap.statusEffect.Length > 0 ? trap.statusEffect : "poison";
        float splash = 1;
        foreach (var monster in Around(place, MathF.Max(35, trap.aoeRadius), Math.Max(3, trap.maxTargets)))
        {
            if (hurts) combat.ApplySkillHit(wm, trap, monster, splash, allowKbAndStatus: true);
            else
            {
                monster.NotifyAggroOnly(Player);
                QelCombatSystem.Afflict(wm, monster, status, MathF.Max(4, trap.statusDurationSec), trap.dotDmgPerSec);
            }
            // The first monster takes the full hit, the later ones 85%.
            splash = 0.85f;
        }
    }

    void Detect()
    {
        ShowAt(sk.castEfp, Player.Position, 1.2f, isAoe: true);
        Toast($"{sk.name}: Kích hoạt dò tìm tàng hình ({sk.aoeRadius.InMetres()})!");
    }

    void Taunt()
    {
        if (Show("SHOT", 1, _color, casterOnly: true) == 0) ShowAt(sk.hitEfp, Player.Position, 1, isAoe: true);
        Sound(sk.sfxCast, 0.9f);
        if (IsLiving(target)) MarkTauntedMob(target);
        // The living target was marked above, so it is passed to Around and takes one place:
        // maxTargets 6 leaves 5 others.
        foreach (var monster in Around(Player.Position, MathF.Max(45, sk.aoeRadius), Math.Max(3, sk.maxTargets) - (IsLiving(target) ? 1 : 0), target))
            MarkTauntedMob(monster);
    }

    void MarkTauntedMob(QelMonsterAI monster)
    {
        const float seconds = 1.8f;
        monster.ForceTaunt(Player);
        var head = HeadAnchor.On(monster.Node, monster.Node);
        // Without a head anchor the sign stands 16 units above the monster's position.
        var (root, place) = head ? (head.Node, head.Node.Position) : (monster.Node, monster.Node.Position + new Vector3(0, 16, 0));
        Show("ACT_S", seconds, _color, root: root, place: place);
        if (!head) return;
        // Must follow Show, so that a sign hung on the anchor by then is set to normal scale too.
        foreach (var sign in head.Node.Children) sign.LocalScale = Vector3.One;
        // The anchor goes after the same time that was given to the sign.
        EngineObject.Destroy(head.Node, seconds);
    }

    void DropAggro()
    {
        // Added with + and not joined with ||, so both phases are shown; the fallback comes only
        // if neither showed anything.
        if (Show("SHOT", 1, _color, casterOnly: true) + Show("ACT_S", 1, _color) == 0)
            ShowAt(sk.hitEfp.Length > 0 ? sk.hitEfp : sk.castEfp, Player.Position, 1.05f, isAoe: true, Player);
        Sound(sk.sfxHit, 0.9f);
        float radius = MathF.Max(100, sk.aoeRadius);
        int calmed = 0;
        foreach (var monster in Around(Player.Position, radius))
        {
            // Counted before ClearAggro, which may change the answer. Monsters that were not
            // engaged are cleared too, but not counted.
            if (monster.IsEngaged) calmed++;
            monster.ClearAggro();
        }
        Toast(calmed > 0 ? $"{sk.name}: Đã xóa thù hận của {calmed} quái vật!" : $"{sk.name}: Giảm thù hận trong phạm vi {radius.InMetres()}!");
    }
}
