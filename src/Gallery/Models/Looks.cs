/*
 * Lines up one figure for each entry of Kinds and gives buttons that change the face, pose or
 * ailment of the whole row at once. The buttons act on the shared Figures list, so effects of
 * different buttons can overlap until another press undoes them.
 */
using Client;

namespace Gallery;

/// <summary>What changes about somebody who stands there: eyes, mouth, kneeling, what ails them.</summary>
sealed class Looks : FigureStage
{
    protected override void Furnish()
    {
        for (int i = 0; i < Kinds.Length; i++) DressAs(Figure(new((i - 1.5f) * 11, 0, 0), 12), Kinds[i].Race, Kinds[i].Gender, "");
        for (int i = 0; i < Kinds.Length; i++)
        {
            // The copy is needed because the lambda runs at a later press: the loop variable is
            // shared and would by then equal Kinds.Length, past the last figure.
            int which = i;
            Step($"face {i + 1}", () => Look(Figures[which].GetHeadWorldPosition() ?? default, 8, 0.4f));
        }
        Step("eyes shut", () => Figures.ForEach(figure => figure.SetEyesForcedClosed(true)));
        Step("eyes free", () => Figures.ForEach(figure => figure.SetEyesForcedClosed(false)));
        Step("cry", () => Figures.ForEach(figure => figure.TriggerMouthExpression(1, 1.2f)));
        Step("kneel", () => Figures.ForEach(figure => figure.SetDeletePendingPose(true, animateTransition: true)));
        Step("stand up", () => Figures.ForEach(figure => figure.SetDeletePendingPose(false, animateTransition: true)));
        foreach (string status in new[] { "freeze", "burn", "stone", "poison", "" })
            Step(status.Length == 0 ? "healthy" : status, () => Figures.ForEach(figure => Ail(figure, status)));
        Step("blow", () => Figures.ForEach(figure => figure.TriggerHitFlash(1)));
        Look(new(0, 8, 0), 48, 8);
        Check("nobody kneels", () => Figures.TrueForAll(figure => figure.DeleteKneelBlend == 0));
    }

    static void Ail(QelCharacterAssembler figure, string status)
    {
        figure.SetStatusVisualState(status);
        // Set for each status, so that pressing burn after freeze or stone lets the figure move
        // again.
        figure.SetAnimFrozen(status is "freeze" or "stone");
    }
}
