/*
 * Lines up one figure for each weapon of a country and offers steps that move, reinforce or hide
 * what they hold. Arm replaces the whole line; it empties and fills Figures and _held together, so
 * that one index means the same figure in both. The steps read Figures when they run, not when
 * they are made, and so work on the present line. Furnish ends by arming the eastern men, so that
 * the first view is not empty.
 */
using Client;

namespace Gallery;

/// <summary>A closed hand on each kind of weapon, a shield on the arm, and both hands where a weapon wants them.</summary>
sealed class Armed : FigureStage
{
    static readonly string[] Eastern = ["sword", "blade", "spear", "tblade", "bow"],
        Western = ["sword", "tsword", "axe", "dagger", "staff", "tstaff", "darkstaff", "crossbow", "harp"];

    /// <summary>
    /// What each figure was given, so that Reinforce can put the same ids on again with another
    /// plus.
    /// </summary>
    readonly List<(QelGender Gender, int Weapon, int Shield)> _held = [];

    protected override void Furnish()
    {
        foreach (var (race, gender) in Kinds)
        {
            string name = $"{(race == QelRace.China ? "east" : "west")} {(gender == QelGender.Male ? "man" : "woman")}";
            Step(name, () => Arm(race, gender));
        }
        foreach (string state in new[] { "idle", "battle_idle", "walk", "run", "attack", "hit" })
            Step(state, () => Figures.ForEach(figure => figure.PlayActionState(state, figure.EquippedWeaponId, loop: true)));
        foreach (string state in new[] { "die", "down", "sitground", "greeting", "laugh", "dance", "applaud", "courtesy", "sob", "refuse" })
            Step(state, () => Figures.ForEach(figure => figure.PlayActionState(state, figure.EquippedWeaponId, loop: false)));
        Step("from above", () => Look(new(0, 0, -6), Figures.Count * 13.5f, 40));
        Step("strike", () => Figures.ForEach(figure =>
        {
            figure.PlaySkillAction("", 2, figure.EquippedWeaponId);
            QelVfxPlayer.SpawnMirageSlashTrail(null, figure, 1, 45);
        }));
        foreach (int plus in new[] { 0, 3, 5, 6, 7, 10, 12, 15 }) Step("plus " + plus, () => Reinforce(plus));
        foreach (int level in new[] { 0, 3 }) Step($"quality {level}", () => Quality.Current.Level = level);
        Step("sealed", () => Arm(QelRace.China, QelGender.Male, seal: 1));
        Step("best seal", () => Arm(QelRace.Europe, QelGender.Female, seal: 3));
        Step("hidden", () => Figures.ForEach(figure => figure.SetWeaponsTemporarilyHidden(true)));
        for (int i = 0; i < 9; i++)
        {
            int which = i;
            // The index wraps because the eastern line has only five figures: hand 7 shows figure
            // 6 % 5 = 1. Figure 4 of that line has the bow and is viewed at its other hand; in the
            // western line of nine, 4 is the staff and is viewed like the rest.
            Step($"hand {i + 1}", () => Look(Figures[which % Figures.Count].GetHandTransform(which == 4 && Figures.Count < 9).Position, 26, 2));
        }
        Arm(QelRace.China, QelGender.Male);
        // A hand holds something when its two lookups give different transforms; one such hand is
        // enough. An empty list would pass too, hence the Arm before it.
        Check("all hold something", () => Figures.TrueForAll(figure => figure.GetWeaponOrHandTransform(false) != figure.GetHandTransform(false)
            || figure.GetWeaponOrHandTransform(true) != figure.GetHandTransform(true)));
    }

    void Arm(QelRace race, QelGender gender, int seal = 0)
    {
        foreach (var old in Figures) EngineObject.Destroy(old.Node);
        Figures.Clear();
        _held.Clear();
        string country = race == QelRace.China ? "china" : "europe";
        string[] weapons = race == QelRace.China ? Eastern : Western;
        for (int i = 0; i < weapons.Length; i++)
        {
            string weapon = weapons[i];
            // The slash before the name keeps sword from matching tsword. If no item has this
            // model and seal, the id is 0. The shield is looked up without regard to the seal.
            int id = Array.Find(QelWorldDatabase.Instance.Items,
                item => item.sealTier == seal && item.bsr.Contains($"{country}/weapon/{weapon}_04"))?.id ?? 0;
            int shield = weapon is "sword" or "blade" or "staff" or "darkstaff" ? Item($"{country}/shield/shield_04.bsr") : 0;
            // The line is centred on 0: five figures stand from -24 to 24, nine from -48 to 48.
            DressAs(Figure(new((i - (weapons.Length - 1) / 2f) * 12, 0, 0), 25), race, gender, "light_04", id, shield);
            _held.Add((gender, id, shield));
        }
        Look(new(0, 8, 0), weapons.Length * 13.5f, 8);
    }

    void Reinforce(int plus)
    {
        for (int i = 0; i < Figures.Count; i++)
            Figures[i].ApplyWeaponAndShield(_held[i].Gender, _held[i].Weapon, _held[i].Shield, plus, plus);
    }
}
