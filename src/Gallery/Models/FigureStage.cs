/*
 * Lets stages of characters make figures and dress them by the names of item models. Figure
 * creates one and adds it to Figures; DressAs turns the name of a suit into item ids through Item
 * and applies them with face, weapon and shield.
 */
using Client;

namespace Gallery;

/// <summary>A stage for characters as the game makes them: from items out of its own catalogs.</summary>
abstract class FigureStage : ModelStage
{
    /// <summary>
    /// The order matters: derived stages work out from a figure's index which entry it is.
    /// </summary>
    protected static readonly (QelRace Race, QelGender Gender)[] Kinds =
        [(QelRace.China, QelGender.Male), (QelRace.China, QelGender.Female), (QelRace.Europe, QelGender.Male), (QelRace.Europe, QelGender.Female)];

    /// <summary>
    /// In order of creation. Whoever destroys a figure must take it out here too, because the steps
    /// run over the whole list.
    /// </summary>
    protected readonly List<QelCharacterAssembler> Figures = [];

    protected QelCharacterAssembler Figure(Vector3 at, float turn)
    {
        var figure = new Node("Figure") { Position = at, LocalAngles = new(0, turn, 0) }.Add<QelCharacterAssembler>();
        Figures.Add(figure);
        return figure;
    }

    /// <summary>The id of the first item with such a model, 0 for none.</summary>
    protected static int Item(string model) =>
        Array.Find(QelWorldDatabase.Instance.Items, item => item.bsr.EndsWith(model, StringComparison.Ordinal))?.id ?? 0;

    protected void DressAs(QelCharacterAssembler figure, QelRace race, QelGender gender, string suit, int weapon = 0, int shield = 0,
        int face = 0)
    {
        var faces = QelDatabase.Instance.GetCreateChars((int)race, (int)gender);
        // For an eastern man in heavy_04 the piece ha is looked up as
        // china/man_item/heavy_04_ha.bsr. An empty suit gives 0 for each piece.
        string wardrobe = $"{(race == QelRace.China ? "china" : "europe")}/{(gender == QelGender.Male ? "man" : "woman")}_item/{suit}_";
        int Piece(string slot) => suit.Length == 0 ? 0 : Item($"{wardrobe}{slot}.bsr");
        // With three faces, number 4 wraps to index 1; an empty list of faces would throw.
        figure.ApplyCharacterWithGear(faces[face % faces.Count].id, race, gender, Piece("ha"), Piece("sa"), Piece("ba"), Piece("la"),
            Piece("aa"), Piece("fa"), 0, weapon, shield, 2, 2, 0, 0);
    }
}
