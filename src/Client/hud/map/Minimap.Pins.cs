/*
 * Clears the old pins and hangs a new one for each live NPC, so a changed quest badge shows only
 * after RebuildPins has run again. A pin is anchored by its share of the map picture and so keeps
 * its place when zooming resizes the map. Without a current city the old pins stay.
 */
namespace Client;

// People and gates on the map. Who has something to do with the player's quests stands out.
sealed partial class Minimap
{
    public void RebuildPins()
    {
        if (World.CurrentCity is not { } city) return;
        for (int i = _pins.ChildCount - 1; i >= 0; i--) EngineObject.Destroy(_pins.Children[i]);
        Sprite? usual = UiSp("interface/minimap/mm_sign_npc.png"), quest = UiSp("interface/minimap/mm_sign_questnpc.png") ?? usual;
        Sprite? gate = UiSp("interface/worldmap/map/xy_gate.ddj") ?? usual, person = usual ?? UiSp("interface/worldmap/map/xy_npc.ddj");
        foreach (var npc in World.ActiveNpcs)
        {
            if (!npc) continue;
            // The badge is not asked for at a gate, which keeps its own sign.
            bool hasQuest = !npc.IsTeleportGate && World.GetNpcQuestBadgeState(npc.NpcDef.code) > 0;
            var (sprite, size, otherwise) = npc.IsTeleportGate ? (gate, 13, new(0, 1, 1))
                : hasQuest ? (quest, 14, new(1, 0.9f, 0.22f))
                : (person, 9, new Color(0.32f, 0.62f, 1));
            var pin = UiNode.Hang(_pins, "Pin_" + npc.NpcDef.code, MapProjection.WorldToCityMapUv(city, npc.Node.Position, false), default, new(size),
                new(0.5f));
            FrontEnd.Show(pin, sprite, otherwise, takesHits: false);
        }
    }
}
