namespace Client;

// The small map and the quest below it, as others speak to them.
public sealed partial class QelWorldHudUI
{
    internal readonly Minimap Minimap = new();
    internal readonly QuestTracker QuestTracker = new();

    void BuildMinimapAndQuestTracker()
    {
        Minimap.Build(this);
        BuildUtilityStrip();
        QuestTracker.Build(this);
    }

    /// <summary>Its colour tells whether one is safe here.</summary>
    public void RefreshZoneHeader() => Minimap.ShowZone();

    /// <summary>People and gates have come or gone.</summary>
    public void RebuildMinimapPins() => Minimap.RebuildPins();

    /// <summary>After anything has changed about quests.</summary>
    public void RefreshQuestTracker()
    {
        if (CharData == null) return;
        Minimap.RebuildPins();
        QuestTracker.Refresh();
    }

    public static bool HasCityBlueprint([NotNullWhen(true)] QelCityDef? city) => MapProjection.HasCityBlueprint(city);

    public static Vector4 GetCityMapUvRect(QelCityDef? city, bool useBlueprint) => MapProjection.GetCityMapUvRect(city, useBlueprint);

    public static Vector2 WorldToCityMapUv(QelCityDef? city, Vector3 worldPos, bool useBlueprint) =>
        MapProjection.WorldToCityMapUv(city, worldPos, useBlueprint);

    public static Vector2 WorldToContinentMapUv(QelCityDef? city, Vector3 worldPos) => MapProjection.WorldToContinentMapUv(city, worldPos);

    public static float ComputeMapArrowAngleDeg(Node? player) => MapProjection.ComputeMapArrowAngleDeg(player);
}
