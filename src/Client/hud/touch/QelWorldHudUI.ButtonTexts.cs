namespace Client;

// What the pointer reads over the buttons of the fight and of the upper row.
public sealed partial class QelWorldHudUI
{
    /// <summary>Those that a key presses too: they say the same as the list of keys.</summary>
    static readonly (string Button, string Action)[] KeyedButtons =
    [
        ("BtnMainAttack", "attack"), ("BtnTargetCross", "target"), ("BtnPageCycle", "page"), ("BtnHudZuzazo", "zuzazo"), ("TopBarV2_Char", "char"),
        ("TopBarV2_Inv", "inv"), ("TopBarV2_Skill", "skill"),
    ];

    const string AboutSpirit = "Ai đeo Đá Quỷ có thể hóa quỷ trong 10 phút: sát thương +20%, tốc độ +10%.";

    static readonly (string Button, string Title, string About)[] OtherButtons =
    [
        ("BtnHudAuto", "Auto Bot", "Săn quái quanh đây thay bạn. Chuột phải: mở bảng Auto Bot."), ("BtnHudAutoCfg", "Mở bảng Auto Bot", ""),
        ("BtnHudPkMode", "Chế độ PK", "Chọn Hòa bình, Đối kháng hoặc Đồ sát."), ("TopBarV2_Menu", "Menu", ""),
    ];

    void ExplainButtons()
    {
        foreach (var (button, action) in KeyedButtons)
            Explain(button, () => QelKeybindStore.NameWithKey(action), action == "zuzazo" ? AboutSpirit : "");
        foreach (var (button, title, about) in OtherButtons) Explain(button, () => _hudPkPopupGo.IsActive ? "" : title, about);

        void Explain(string button, Func<string> title, string about) =>
            _hudRoot.FindDeep(button)!.Add<QelHudSimpleTooltip>().Configure(this, title, () => about);
    }
}
