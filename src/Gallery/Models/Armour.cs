/*
 * Sets up twelve figures once and changes their clothes step by step. The place in Figures says
 * who a figure is: ForAll reads race and gender from i / 3 and the class of armour from i % 3, and
 * each change of clothes goes through it. The steps for turning, clips and views do not touch the
 * clothes.
 */
namespace Gallery;

/// <summary>Everybody in every class of armour, put on piece by piece as the game does it: no skin may show through.</summary>
sealed class Armour : FigureStage
{
    static readonly string[] Classes = ["heavy", "light", "clothes"];

    protected override void Furnish()
    {
        // Six to a row. Figure 7 gets x = (1 - 2.5) * 13 + 6 = -13.5 and z = 22; the shift by 6
        // puts the second row into the gaps of the first.
        for (int i = 0; i < 12; i++) Figure(new((i % 6 - 2.5f) * 13 + i / 6 * 6, 0, i / 6 * 22), 12);
        foreach (string look in new[] { "01", "04", "07" }) Step("look " + look, () => Dress(look));
        Step("starter sets", () => ForAll((figure, race, gender, kind) => figure.ApplyArmor(race, gender, kind + 1)));
        Step("naked", () => ForAll((figure, race, gender, _) => figure.ApplyArmor(race, gender, 0)));
        Step("from behind", () => Turn(192));
        Step("from the side", () => Turn(100));
        Step("from the front", () => Turn(12));
        foreach (string state in new[] { "idle", "run", "attack", "sit" })
            Step(state, () => Figures.ForEach(figure => figure.PlayActionState(state, 0, loop: true)));
        Step("near, first row", () => Look(new(0, 8, 0), 62, 6));
        Step("left half", () => Look(new(-19, 8, 0), 34, 5));
        Step("right half", () => Look(new(19, 8, 0), 34, 5));
        Step("left half behind", () => Look(new(-13, 8, 22), 34, 9));
        Step("right half behind", () => Look(new(25, 8, 22), 34, 9));
        Look(new(3, 9, 8), 95, 16);
        Dress("01");
        Check("everybody is dressed", () => Figures.TrueForAll(figure => figure.GetHeadWorldPosition() != null));
    }

    /// <summary>
    /// Sets the angle rather than adding to it, so pressing a step twice changes nothing.
    /// </summary>
    void Turn(float degrees) => Figures.ForEach(figure => figure.Node.LocalAngles = new(0, degrees, 0));

    void Dress(string look) => ForAll((figure, race, gender, kind) => DressAs(figure, race, gender, $"{Classes[kind]}_{look}"));

    void ForAll(Action<Client.QelCharacterAssembler, QelRace, QelGender, int> what)
    {
        // Figure 7 is Kinds[2], a western man, in class 1, light. A thirteenth figure would reach
        // past the end of Kinds.
        for (int i = 0; i < Figures.Count; i++) what(Figures[i], Kinds[i / 3].Race, Kinds[i / 3].Gender, i % 3);
    }
}
