/*
 * Checks and carries out the raising of a mastery by one level. Three limits hold: the sum of all
 * masteries, the character's own level, and the skill points. GetMasteryUpgradeState only reads,
 * and TryUpgradeMastery relies on the level and cost it returns. The rules for learning skills
 * share the level lookups.
 */
namespace Client;

// Masteries rise for skill points. The skill window asks these rules for every row.
public sealed partial class QelCombatSystem
{
    const int ChineseMasteryCap = 300;

    /// <summary>
    /// Levels above the active cap do not count. The European total is twice this, 120 at level 60,
    /// while other characters have the fixed cap.
    /// </summary>
    internal static int HighestSingleMastery(QelSavedCharacter character) => Math.Min(character.level, QelWorldDatabase.ActiveLevelCap);

    /// <summary>How high all masteries of the character together may be.</summary>
    public static int GetMasteryCap(QelSavedCharacter? character) =>
        character is { race: (int)QelRace.Europe } ? 2 * HighestSingleMastery(character) : ChineseMasteryCap;

    public static int GetTotalMasteryLevels(QelSavedCharacter? character)
    {
        int sum = 0;
        foreach (var mastery in character?.masteries ?? []) sum += mastery.level;
        return sum;
    }

    /// <summary>
    /// A mastery that was never raised has no entry and counts as level 0.
    /// </summary>
    internal static int MasteryLevel(QelSavedCharacter character, int masteryId) =>
        character.masteries.Find(mastery => mastery.masteryId == masteryId)?.level ?? 0;

    /// <param name="errorReason">Says to the player why not; empty when it can rise.</param>
    public static bool GetMasteryUpgradeState(QelSavedCharacter? character, int masteryId, out int curLv, out int nextLv, out int spCost,
        out string errorReason)
    {
        (curLv, nextLv, spCost, errorReason) = (0, 1, 0, "Không tìm thấy dữ liệu nhân vật.");
        if (character == null) return false;
        curLv = MasteryLevel(character, masteryId);
        nextLv = curLv + 1;
        spCost = QelWorldDatabase.Instance.GetMasterySpCost(nextLv);
        int cap = GetMasteryCap(character), highest = HighestSingleMastery(character);
        // The first limit that is hit gives the reason. At level 60 a mastery of 59 can still rise
        // and one of 60 cannot. Level and cost are filled in even on a refusal.
        errorReason = GetTotalMasteryLevels(character) >= cap ? $"Không thể học do giới hạn tuyệt kỹ ({cap})."
            : curLv >= highest ? $"Không thể nâng tuyệt kỹ do cấp độ của bạn còn thấp (Cấp hiện tại: {highest})."
            : character.sp < spCost ? $"Không thể học tuyệt kỹ do thiếu điểm kỹ năng (Cần {spCost:N0} SP)." : "";
        return errorReason.Length == 0;
    }

    public bool TryUpgradeMastery(int masteryId)
    {
        if (PlayerData is not { } character) return false;
        if (!GetMasteryUpgradeState(character, masteryId, out _, out int level, out int cost, out string reason))
        {
            QelAudioManager.Instance.PlayUiError();
            QelWorldManager.Tell(reason);
            return false;
        }
        var mastery = character.masteries.Find(known => known.masteryId == masteryId);
        // The first raise creates the entry, which then gets level 1 from the check above.
        if (mastery == null) character.masteries.Add(mastery = new() { masteryId = masteryId });
        mastery.level = level;
        character.sp -= cost;
        string name = QelWorldDatabase.Instance.GetMastery(masteryId)?.name is { Length: > 0 } known ? known : "#" + masteryId;
        Celebrate(new(0.55f, 0.88f, 1), $"<color=#88e8ff>Đạt được tuyệt kỹ của kỹ năng [{name}] (Cấp {level})!</color>");
        return true;
    }
}
