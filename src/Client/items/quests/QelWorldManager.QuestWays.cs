namespace Client;

// The way to whoever or whatever a quest is about: on foot when it is near, else at once.
public sealed partial class QelWorldManager
{
    const float MonstersWithinWalk = 320;
    static readonly Vector3 BesideMonsters = new(0, 0, -24);

    static string OriginalCode(QelMobDef? mob) => (mob?.code ?? "").Replace("_CLON", "", StringComparison.Ordinal);

    static bool IsTarget(QelQuestDef quest, QelMobDef mob) => mob.id == quest.targetMobId
        || OriginalCode(QelWorldDatabase.Instance.GetMob(quest.targetMobId)) is { Length: > 0 } code && code == OriginalCode(mob);

    /// <summary>True when the player is on the way, or there.</summary>
    public bool NavigateToQuestTarget(int questId)
    {
        if (CharData is not { } character || QelWorldDatabase.Instance.GetQuest(questId) is not { } quest) return false;
        var entry = character.ProgressOf(questId);
        return entry is { state: not QuestState.Ready } && quest.questType != "talk" ? GoToMonster(quest)
            : Visit(entry is { state: > 0 } && quest.deliverNpcCode.Length > 0 ? quest.deliverNpcCode : quest.giverNpcCode);
    }

    bool GoToMonster(QelQuestDef quest)
    {
        var world = QelWorldDatabase.Instance;
        var target = world.GetMob(quest.targetMobId);
        if (target is { rarity: QelMonsterGrade.UniqueBoss })
        {
            Hud.CloseAllModals();
            return TeleportToBossById(quest.targetMobId, showToast: true);
        }
        var here = _playerGo.Position;
        if (ActiveMobs.Nearest(here, MonstersWithinWalk, monster => IsThere(monster) && IsTarget(quest, monster.Def)) is var near && near)
            return RunTo(near);
        var field = Packs.All.Where(pack => IsTarget(quest, pack.mobDef)).MinBy(pack => Vector3.Distance(pack.centerPos, here));
        if (field != null && CurrentCity != null) return GoToPack(field);
        foreach (var city in world.Cities)
            foreach (var spawn in world.GetCityMobSpawns(city.id))
                if (world.GetMob(spawn.mobId) is { } mob && IsTarget(quest, mob) && QelWorldDatabase.Position(spawn.pos) is { } place)
                    return LeaveForField(city, spawn, place, quest.targetMobId, target?.name ?? "Mục tiêu");
        return Decline($"Không tìm thấy vị trí xuất hiện của [{target?.name ?? "quái vật mục tiêu"}].");
    }

    bool LeaveForField(QelCityDef city, QelMobSpawnDef spawn, Vector3 place, int monsterId, string monster) =>
        TeleportToCity(city.id, landing: place + BesideMonsters, focusMonsterId: monsterId,
            customToast: $"Đã dịch chuyển tới bãi [{monster}] ({(spawn.zoneName.Length > 0 ? spawn.zoneName : city.name)})!");

    bool GoToPack(QelMobStreamPack pack)
    {
        Hud.CloseAllModals();
        return TeleportToPositionInCurrentCity(pack.centerPos + BesideMonsters, pack.mobDef.id, $"Đã tới bãi mục tiêu [{pack.mobDef.name}]!");
    }

    bool RunTo(QelMonsterAI monster)
    {
        if (!PlayerCtrl.CanTakeOrders) return false;
        Hud.CloseAllModals();
        PlayerCtrl.SelectMonster(monster);
        PlayerCtrl.ApproachTarget(monster, 18, () => PlayerCtrl.SelectMonster(monster));
        Toast($"Đang chạy tới mục tiêu [{monster.Def.name}]!");
        return true;
    }
}
