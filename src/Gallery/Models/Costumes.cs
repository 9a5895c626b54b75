/*
 * Shows four figures, one for each entry of Kinds, with things worn over the same heavy armour.
 * The costume steps go through Dress, which puts the armour back, takes off a trade suit and then
 * runs the step's own action, so that each costume starts from the same base. Steps that go to
 * Figures directly, such as great swords, rage or clips, change the figures as they stand. The
 * number of the face is kept between calls of Dress.
 */
using Client;

namespace Gallery;

/// <summary>What is worn over the armour: dresses, hats, wings, the suits of the trades, the awakened spirit.</summary>
sealed class Costumes : FigureStage
{
    protected override void Furnish()
    {
        for (int i = 0; i < Kinds.Length; i++) Figure(new((i - 1.5f) * 13, 0, 0), 12);
        // The number of the gender is added to the first id of a pair: 1 turns 8701 into 8702.
        Step("wings", () => Dress((figure, woman) => figure.ApplyAvatarVisuals(0, 8701 + woman, 0, 0, 0, false, false)));
        Check("wings have grown", () => Figures.TrueForAll(figure => figure.HasAnimatedAvatarWings));
        Step("feast", () => Dress((figure, woman) => figure.ApplyAvatarVisuals(8705 + woman, 8703 + woman, 0, 0, 0, false, false)));
        Step("hat alone", () => Dress((figure, woman) => figure.ApplyAvatarVisuals(8705 + woman, 0, 0, 0, 8708, false, false)));
        Step("hat on the next face", () =>
        {
            // Raised before dressing, so the first press shows face 1. Later steps keep the new
            // face, and DressAs wraps the number at the count of faces.
            _face++;
            Dress((figure, woman) => figure.ApplyAvatarVisuals(8705 + woman, 0, 0, 0, 0, false, false));
        });
        Step("spirit", () => Dress((figure, _) => figure.ApplyAvatarVisuals(0, 0, 0, 8707, 0, true, false)));
        Step("armed spirit", () => Dress((figure, woman) =>
        {
            figure.ApplyAvatarVisuals(0, 0, 0, 8707, 0, true, false);
            figure.ApplyWeaponAndShield((QelGender)woman, Item("weapon/tblade_04.bsr"), 0, 0, 0);
        }));
        foreach (int country in new[] { 0, 1 }) foreach (string job in new[] { "TRADER", "HUNTER", "THIEF" })
            Step($"{(country == 0 ? "eastern" : "western")} {job.ToLowerInvariant()}",
                () => Dress((figure, woman) => Suit(figure, country, woman, job)));
        // Does not go through Dress, so the costume stays on and only the weapon changes.
        Step("with great swords", () => Figures.ForEach(figure =>
            figure.ApplyWeaponAndShield(QelGender.Female, Item("weapon/tsword_04.bsr"), 0, 0, 0)));
        foreach (string state in new[] { "battle_idle", "attack" })
            Step(state, () => Figures.ForEach(figure => figure.PlayActionState(state, figure.EquippedWeaponId, loop: true)));
        Step("near", () => Look(Figures[3].Node.Position + new Vector3(0, 13, 0), 22, 4));
        Step("rage", () => Figures.ForEach(figure => figure.SyncBerserkVisuals(true, 1, false)));
        Step("calm", () => Figures.ForEach(figure => figure.SyncBerserkVisuals(false, 0, false)));
        Step("from behind", () => Figures.ForEach(figure => figure.Node.LocalAngles = new(0, 192, 0)));
        foreach (string state in new[] { "idle", "run", "avatar_fly", "zuzazo_idle", "zuzazo_run" })
            Step(state, () => Figures.ForEach(figure => figure.PlayActionState(state, 0, loop: true)));
        Look(new(0, 9, 0), 58, 8);
        // The same as the step for wings, so the check for them can hold before any step is run.
        Dress((figure, woman) => figure.ApplyAvatarVisuals(0, 8701 + woman, 0, 0, 0, false, false));
    }

    int _face;

    void Dress(Action<QelCharacterAssembler, int> what)
    {
        for (int i = 0; i < Figures.Count; i++)
        {
            // Gives no weapon or shield, so both become 0. The action must therefore come after
            // this call, or the weapon of the armed spirit would be lost again.
            DressAs(Figures[i], Kinds[i].Race, Kinds[i].Gender, "heavy_04", face: _face);
            Figures[i].ApplyJobSuitVisual(0, false);
            what(Figures[i], (int)Kinds[i].Gender);
        }
    }

    static void Suit(QelCharacterAssembler figure, int country, int woman, string job)
    {
        // Takes the first item that fits in slot, race, gender and trade. If there is none, 0 is
        // passed on, the same id with which Dress takes a suit off.
        var suit = Array.Find(QelWorldDatabase.Instance.Items,
            item => item.slot == "job_suit" && item.race == country && item.reqGender == woman && item.code.Contains(job));
        // Dress clears the trade suit but not the avatar pieces, so wings or hats of an earlier
        // step have to go here.
        figure.ApplyAvatarVisuals(0, 0, 0, 0, 0, false, false);
        figure.ApplyJobSuitVisual(suit?.id ?? 0, false);
    }
}
