/*
 * Deals a monster's blow to the player and shows what came of it. ApplyBossHitToPlayer lets the
 * player's stats settle damage and outcome first, then picks the display for that outcome: a
 * floating text, ShowBlock or ShowHit. Only after that does it break off a return cast and report
 * a death, so the display code already sees the player's state after the blow. Monsters that only
 * bite get smaller effects, and guards answer them in their own way.
 */
namespace Client;

// How a monster's blow looks, sounds and feels on the player.
public sealed partial class QelMonsterAI
{
    const string Blood = QelEfpRuntime.Blood;
    const float Chest = 10, BeforeChest = 4;   // from the player's middle: nearer, hits would show through his back

    /// <summary>True when it hurt: walls, shields and quick feet may spare the player.</summary>
    bool ApplyBossHitToPlayer(int rawDmg, bool isMagic, bool isCrit, string hitEfp)
    {
        var world = World;
        var (stats, player) = (world.Stats, world.PlayerCtrl);
        var place = player.Node.Position;
        // Blindness lowers the hit rate but not below 0: a rate of 50 less the usual 63 counts as
        // 0.
        int dealt = stats.TakeDamage(rawDmg, isMagic, Math.Max(0, Def.hitRate - HitRatePenalty), out string outcome, this);
        // Leaves before the combat stance and the return cast are touched, so an untouchable
        // player is not disturbed at all.
        if (outcome == "untouchable")
        {
            QelVfxPlayer.SpawnFloatingDamage(place + new Vector3(0, 13, 0), "Bất khả xâm phạm", new(0.55f, 0.92f, 1));
            return false;
        }
        if (world.Combat) world.Combat.TouchCombatStance(OnlyBites ? 4.5f : 5);
        switch (outcome)
        {
            case "wall_absorb":
                QelVfxPlayer.SpawnFloatingDamage(place + new Vector3(0, 12, 0), $"Tường đỡ -{dealt}", new(0.4f, 0.88f, 1));
                break;
            case "miss":
                QelVfxPlayer.SpawnTz4HitCount(place, 0, QelVfxPlayer.QelHitCountKind.MissPlayer);
                Cry(stats, "avoid", false, 0.72f);
                break;
            case "block":
                QelVfxPlayer.SpawnTz4HitCount(place, 0, QelVfxPlayer.QelHitCountKind.BlockPlayer);
                ShowBlock(world, stats, player);
                break;
            default:
                ShowHit(stats, player, dealt, isMagic, isCrit, hitEfp);
                break;
        }
        // Misses, blocks and absorbed blows come through here too, so they also break off the
        // cast; only an instant return goes on.
        if (!world.IsCastingInstantReturn) world.CancelReturnCast(Interruption);
        if (stats.IsDead) world.HandlePlayerDeath(this, $"{KindOf(isMagic, isCrit)}, {dealt:N0} sát thương");
        // Land causes statuses only on true, so a blow that was blocked, missed or absorbed brings
        // none.
        return outcome == "hit";
    }

    /// <summary>
    /// A critical spell is reported as critical, not as magic.
    /// </summary>
    static string KindOf(bool isMagic, bool isCrit) => isCrit ? "đòn chí mạng" : isMagic ? "đòn phép thuật" : "đòn đánh thường";

    /// <summary>It has neither skills nor the moves of a great boss.</summary>
    bool OnlyBites => Def.skills.Length == 0 && !(IsClassicSevenBoss && IsUniqueBoss);

    string Interruption => OnlyBites ? "Bị tấn công đã làm gián đoạn Cuộn Hồi Thành!"
        : IsUniqueBoss ? "Đòn tấn công của Boss đã làm gián đoạn Cuộn Hồi Thành!"
        : "Đòn tấn công của quái vật đã làm gián đoạn Cuộn Hồi Thành!";

    static void Cry(QelPlayerStats stats, string kind, bool isLoud, float volume)
    {
        if (stats.CharData is { } character)
            QelAudioManager.Instance.PlayCharVoice(character.charRefId, character.race, character.gender, kind, isLoud, volume);
    }

    void ShowHit(QelPlayerStats stats, QelPlayerController player, int dealt, bool isMagic, bool isCrit, string hitEfp)
    {
        // A beast with a HeadTop of 6 hits at height 6, while magic strikes at 10 whatever the
        // size of its caster.
        float height = isMagic ? Chest : MathF.Min(Chest, HeadTop);   // small beasts bite legs
        var wound = player.Node.Position + new Vector3(0, height, 0) + FlatWay.Between(player.Node.Position, Node.Position) * BeforeChest;
        QelVfxPlayer.SpawnTz4HitCount(player.Node.Position, dealt,
            isCrit ? QelVfxPlayer.QelHitCountKind.MobToPlayerCrit : QelVfxPlayer.QelHitCountKind.MobToPlayerNormal);
        var (life, size, loud, low, high, cry) = OnlyBites ? (0.65f, 0.85f, 0.65f, 0.92f, 1.08f, 0.82f) : (0.72f, 0.95f, 0.72f, 0.88f, 1.05f, 0.85f);
        QelEfpRuntime.SpawnPhaseEfp(hitEfp, wound, Quaternion.Identity, Color.White, life, scaleMult: isCrit ? 1.25f : size);
        // A critical blow adds a flash of its own. A physical one adds blood, unless its effect is
        // blood already and would show twice.
        if (isCrit)
            QelEfpRuntime.SpawnPhaseEfp("hiteffect/hit_1_cut_critical.efp", wound, Quaternion.Identity, new(1, 0.85f, 0.45f), 0.72f,
                scaleMult: 0.95f);
        else if (!isMagic && !hitEfp.Is(Blood))
            QelEfpRuntime.SpawnPhaseEfp(Blood, wound, Quaternion.Identity, Color.White, 0.45f, scaleMult: 0.75f);
        QelAudioManager.Instance.PlaySfxPitch("batpunchhit1a.wav", loud, low, high);
        // The dead neither flinch nor moan; the caller goes on to handle the death.
        if (stats.IsDead) return;
        // Heavy is a critical blow or one above 12% of full health: with 1000 health, 130 is heavy
        // and 110 is not. It decides how loud the moan is too.
        bool isHeavy = isCrit || dealt > 0.12f * stats.CharData.maxHp;
        player.OnPlayerStruck(Node, dealt, isCrit, isHeavy);
        Cry(stats, "moan", isHeavy, cry);
        if (OnlyBites) FlareGuards(stats, player);
    }

    /// <summary>Ice and fire around the player answer blows.</summary>
    void FlareGuards(QelPlayerStats stats, QelPlayerController player)
    {
        foreach (var buff in stats.ActiveBuffs)
        {
            // A buff without a skill gets an empty code, which fails both prefix tests. They must
            // come before code[^1], which would throw on it.
            string code = buff.Skill?.baseCode ?? "";
            bool isCold = code.Begins("SKILL_CH_COLD_GANGGI_");
            if (!isCold && !code.Begins("SKILL_CH_FIRE_GANGGI_")) continue;
            // The last letter picks the variant: a cold code ending in D plays
            // cold_ganggi_damage_b.efp, one ending in A the variant a.
            char form = code[^1] is 'C' or 'D' or 'E' or 'c' or 'd' or 'e' ? 'b' : 'a';
            var body = player.Assembler;
            // Without an assembled body there is no pelvis to ask for, so a fixed height stands
            // in.
            var place = body ? body.Node.PointToWorld(body.GetPelvisLocalPosition()) : player.Node.Position + new Vector3(0, 9.5f, 0);
            QelEfpRuntime.SpawnPhaseEfp($"skill/china/{(isCold ? "cold" : "fire")}_ganggi_damage_{form}.efp", place,
                Angles.LookRotation(FlatWay.Between(player.Node.Position, Node.Position)),
                isCold ? new(0.45f, 0.85f, 1) : new(1, 0.55f, 0.18f), 0.55f, player.Node);
        }
    }

    /// <summary>Guards answer plain bites with a sound and a spark of their own.</summary>
    void ShowBlock(QelWorldManager world, QelPlayerStats stats, QelPlayerController player)
    {
        // For monsters with skills both guards stay false, so their blocks always sound like a
        // plain shield.
        bool hasSword = OnlyBites && stats.ActiveBuffs.Exists(IsSwordGuard), hasSpear = OnlyBites && stats.ActiveBuffs.Exists(IsSpearGuard),
            hasShield = stats.CharData?.shieldId > 0;
        // The spear guard is heard first, unless the player has both a shield and the sword guard
        // up; then the sword guard wins.
        if (hasSpear && !(hasShield && hasSword)) QelAudioManager.Instance.PlaySfx("csk_spear_shield.wav", 0.92f);
        else if (hasSword) QelAudioManager.Instance.PlaySfx("csk_sword_shield.wav", 0.92f);
        else QelAudioManager.Instance.PlayShieldBlock(ranged: false, critical: false);
        var body = player.Assembler;
        // During a cast the guard move is left out, and the block shows only by its sound and
        // spark.
        if (body && !(world.Combat && world.Combat.IsCasting))
            body.PlaySkillAction("default", 22, stats.CharData?.weaponId ?? 0, loop: false, 0.04f);
        if (OnlyBites) Cry(stats, "avoid", false, 0.75f);
        // The spark sits on the left hand, except for a spear guard without a shield, which takes
        // the right. Monsters with skills get a fixed height instead.
        var place = OnlyBites && body ? body.GetWeaponOrHandTransform(left: hasShield || !hasSpear).Position
            : player.Node.Position + new Vector3(0, OnlyBites ? 8.5f : 9.5f, 0);
        // The second effect is only tried when the first reports that it could not be shown.
        if (!QelEfpRuntime.SpawnPhaseEfp("system/ch_blocking.efp", place, Quaternion.Identity, new(0.62f, 0.9f, 1), OnlyBites ? 0.48f : 0.55f))
            QelEfpRuntime.SpawnPhaseEfp("hiteffect/hit_3_normal.efp", place, Quaternion.Identity, new(0.55f, 0.88f, 1), 0.45f);

        // Either the overlap slot or the family name is enough to know the guard.
        static bool IsSwordGuard(QelActiveBuff buff) =>
            buff.overlapSlot is 79 or 80 || buff.buffFamily is "SKILL_CH_SWORD_SHIELD_DEF" or "SKILL_CH_SWORD_SHIELD_BLK" or "SKILL_CH_SWORD_SHIELD";
        static bool IsSpearGuard(QelActiveBuff buff) => buff.overlapSlot is 81 or 82 || buff.buffFamily == "SKILL_CH_SPEAR_SPIN";
    }
}
