/*
 * Puts one kind of monster up in several grades across a lined floor and lets buttons provoke,
 * hurt or kill the whole group. Put replaces _monsters, and the action buttons work on whatever it
 * placed last. The AI components are left enabled here, so the monsters can act on the figure once
 * provoked.
 */
using Client;

namespace Gallery;

/// <summary>One monster in each of its ranks, and how it walks up to somebody and bites. KIND=1322 in the environment names another.</summary>
sealed class MonsterRanks : FigureStage
{
    readonly List<QelMonsterAI> _monsters = [];

    protected override void Furnish()
    {
        // Both ends count, which gives 25 strips, 10 apart from x = -120 to 120, as a measure for
        // size and distance.
        for (int i = -12; i <= 12; i++)
        {
            var line = new Node("Line") { Position = new(i * 10, 0.05f, 0), LocalScale = new(0.3f, 0.02f, 400) }.Add<MeshRenderer>();
            (line.Mesh, line.Material) = (Primitives.Cube, new Material("QEL/Model") { Color = new(0.45f, 0.4f, 0.32f) });
        }
        DressAs(Figure(default, 0), QelRace.China, QelGender.Male, "clothes_01");
        Put(1101, QelMonsterGrade.Normal, QelMonsterGrade.Champion, QelMonsterGrade.Giant);
        Look(new(0, 8, 0), 170, 40);
        Step("foxes", () => Put(1101, QelMonsterGrade.Normal, QelMonsterGrade.Champion, QelMonsterGrade.Giant));
        Step("spiders", () => Put(1110, QelMonsterGrade.Normal, QelMonsterGrade.Champion, QelMonsterGrade.Giant));
        Step("bandits", () => Put(1107, QelMonsterGrade.Normal, QelMonsterGrade.Champion, QelMonsterGrade.Giant));
        Step("tiger", () => Put(1954, QelMonsterGrade.UniqueBoss));
        // The variable is read once, while the stage is furnished; if it is unset or not a number,
        // no button appears.
        if (int.TryParse(Environment.GetEnvironmentVariable("KIND"), out int kind))
            Step("that kind", () => Put(kind, QelMonsterGrade.Normal, QelMonsterGrade.Champion, QelMonsterGrade.Normal));
        Step("attack", () => _monsters.ForEach(monster => monster.NotifyAggroOnly(Figures[0].Node)));
        Step("hurt", () => _monsters.ForEach(monster => monster.TakeDamage(10, false, Figures[0].Node)));
        Step("knockdown", () => _monsters.ForEach(monster => monster.ApplyStatusEffect("knockdown", 3, null)));
        // The largest int is meant to exceed any health, whatever the grade.
        Step("kill", () => _monsters.ForEach(monster => monster.TakeDamage(int.MaxValue, true, Figures[0].Node)));
        Step("close", () => Look(new(0, 6, 0), 90, 8));
        // The position is read at the press, so the eye finds the first monster even after it has
        // walked off.
        Step("its face", () => Look(_monsters[0].Node.Position + new Vector3(0, 7, 0), 50, 6));
    }

    void Put(int id, params int[] grades)
    {
        foreach (var old in _monsters) EngineObject.Destroy(old.Node);
        _monsters.Clear();
        // The id must be in the database, as the result is used without a test for null.
        var kind = QelWorldDatabase.Instance.GetMob(id)!;
        for (int i = 0; i < grades.Length; i++)
        {
            // Three grades stand at x = -50, 0 and 50, with the figure in front of the middle one
            // at the origin.
            var place = new Vector3(50 * (i - 1), 0, 46);
            var monster = Stand(kind.bsr, place, 0).Add<QelMonsterAI>();
            monster.Init(kind, place, 20, null, grades[i], 10, "", null);
            _monsters.Add(monster);
        }
    }
}
