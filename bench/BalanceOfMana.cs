using GameData;

namespace Bench;

/// <summary>
/// Who uses all his skills as soon as he can has no mana left after a minute or two; who keeps to two of them has some for any fight.
/// </summary>
sealed class BalanceOfMana : ITopic
{
    const double Shortest = 25, Longest = 180, Endless = 300;
    const int Chosen = 2, Singer = 517;   // whose songs bring mana back

    static readonly int[] Levels = Asked.Of([1, 10, 20, 40, 60, 80], level => level);
    static readonly Fighter.Build[] Plans = Asked.Of(Fighter.Builds, plan => plan.Mastery);

    public void Run(Table table)
    {
        int far = 0;
        var rows = Plans.Select(plan => $"  {plan.Mastery,-28}{string.Concat(Levels.Select(level => Cell(new(plan, level))))}").ToArray();
        Console.WriteLine($"\n  {"seconds: all, two of them",-28}{string.Concat(Levels.Select(level => $"{"level " + level,14}"))}");
        foreach (string row in rows) Console.WriteLine(row);
        table.Figure("mana that lasts too long or too short", 0, far, "");

        string Cell(Fighter fighter)
        {
            double all = Lasts(fighter, int.MaxValue), some = fighter.Attacks.Length <= Chosen ? Endless : Lasts(fighter, Chosen);
            bool isFar = all < Shortest || all > Longest && fighter.Plan.Mastery != Singer || some < Endless;
            if (isFar) far++;
            return $"{$"{(isFar ? "! " : "")}{all:0}, {some:0}",14}";
        }
    }

    static double Lasts(Fighter fighter, int skills)
    {
        using var hunter = new Hunter(fighter, hero => hero.autoAttackSkillIds = [.. hero.autoAttackSkillIds.Take(skills)]);
        return hunter.LastsFor(Endless);
    }
}
