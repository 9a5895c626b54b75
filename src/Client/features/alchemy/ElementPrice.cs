namespace Client;

/// <summary>What something costs in earth, water, fire and wind, and how much of them the bag holds.</summary>
readonly record struct ElementPrice(int Degree, int[] Needs, int[] Owned)
{
    public static readonly (string Name, string Code, Color Color)[] Elements =
    [
        ("Đất", "earth", new(0.92f, 0.78f, 0.44f)), ("Nước", "water", new(0.45f, 0.85f, 1)), ("Lửa", "fire", new(1, 0.48f, 0.34f)),
        ("Gió", "wind", new(0.6f, 1, 0.74f)),
    ];

    public bool IsFree => !Array.Exists(Needs, need => need > 0);
    public bool IsShort(int element) => Owned[element] < Needs[element];
    public bool IsMet => !IsFree && !IsShort(0) && !IsShort(1) && !IsShort(2) && !IsShort(3);

    public static Sprite? Icon(int element) => UiSp($"icon/item/etc/archemy_element_{Elements[element].Code}.png");

    public static ElementPrice Of(QelSavedCharacter? ch, int degree, params int[] needs)
    {
        int elementDegree = Math.Clamp(degree, 1, 12);
        return new(elementDegree, needs, [.. Elements.Select((_, element) =>
            AlchemySupplies.Count(ch, AlchemyElements.CodeOf(element, elementDegree)))]);
    }

    public static ElementPrice Of(QelSavedCharacter? ch, QelCraftRecipeDef recipe, int batches = 1) => Of(ch, recipe.degree,
        recipe.earthCost * batches, recipe.waterCost * batches, recipe.fireCost * batches, recipe.windCost * batches);
}
