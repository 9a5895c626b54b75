namespace Client;

// Numbers and words over heads end below the HUD's frames and buttons.
public sealed partial class QelWorldHudUI
{
    const float UpperPart = 0.6f;   // of the screen's height

    static readonly string[] SolidNames =
    [
        "PlayerMiniInfo", "QuickPartyHud/QpHeader", "QuickPartyHud/SoloHint", "TargetWindow", "CosStatusHud", "TopBarV2_Char", "TopBarV2_Inv",
        "TopBarV2_Skill", "TopBarV2_Menu", "MinimapColumn", "QuestUtilityStrip", "QuestTracker", "DeathWaitReopenBtn",
    ];

    UiNode[] _solidParts = [];
    readonly List<UiRect> _solidRooms = [];   // pixels

    void FollowSolidParts()
    {
        if (_solidParts.Length == 0)
            _solidParts = [.. SolidNames.Select(name => (UiNode)_hudRoot.Need(name)), .. _quickPartySlots.Select(card => card.Node)];
        _solidRooms.Clear();
        foreach (var part in _solidParts) if (part.IsActive) _solidRooms.Add(part.LocalRect.Transformed(part.ToScreenMatrix));
        if (TargetFrame.Debuffs is var debuffs && debuffs) _solidRooms.Add(debuffs.LocalRect.Transformed(debuffs.ToScreenMatrix));
    }

    /// <summary>How far up something between these two columns of pixels can be read: to the row of frames and buttons.</summary>
    internal float FreeUpTo(float left, float right)
    {
        float top = Screen.Height;
        foreach (var part in _solidRooms) Stop(part);
        if (_buffCells.Count > 0) Stop(_buffStrip.LocalRect.Transformed(_buffStrip.ToScreenMatrix));
        return top;

        void Stop(in UiRect part)
        {
            if (part.Min.Y > Screen.Height * UpperPart && part.Min.X < right && part.Max.X > left) top = MathF.Min(top, part.Min.Y);
        }
    }
}
