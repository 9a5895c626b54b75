/*
 * Shows the preview stage of the skill window at a large size, with a button for each listed
 * skill. Show makes the stage, binds its texture and overlay to the page and turns it visible
 * before ShowOne plays the first skill. ShowOne then serves the buttons too, looking the skill up
 * by part of its code.
 */
using Client;

namespace Gallery;

/// <summary>The arena of the skill window, large: one skill of each kind of layout and release.</summary>
sealed class SkillArena : Exhibit
{
    static readonly (string Name, string Code)[] Skills =
    [
        ("blows", "CH_SWORD_CHAIN_A_01"), ("flying blade", "CH_SWORD_GEOMGI_A_01"), ("cone", "EU_WARRIOR_SWEEP_A_01"),
        ("round", "CH_SPEAR_ROUNDAREA_A_01"),
        ("lightning", "EU_WIZARD_PSYCHICA_LIGHT_A_01"), ("meteor", "EU_WIZARD_FIREA_POINT_B_01"), ("frost", "CH_COLD_BINGPAN_A_01"),
        ("imbue", "CH_COLD_GIGONGTA_A_01"), ("teleport", "CH_LIGHTNING_TELEPORT_A_01"), ("heal", "CH_WATER_HEAL_A_01"),
        ("song", "EU_BARD_TAMBOUR_A_01"),
        ("taunt", "EU_WARRIOR_TAUNT_A_01"), ("curse", "EU_WARLOCK_DOTA"), ("arrow", "CH_BOW_CHAIN_A_01"), ("passive", "CH_SWORD_PASSIVE_A_01"),
    ];

    QelSkillPreviewStage _stage = null!;
    TextBlock _name = null!;

    protected override void Show()
    {
        new Node("Eye").Add<Camera>().MakeMain();
        _stage = new Node("Stage").Add<QelSkillPreviewStage>();
        var frame = UiNode.TopLeft(Page, "Picture", 220, 20, 1040, 455);
        frame.Add<RawImage>().Texture = _stage.PreviewTexture;
        _stage.BindOverlayContainer(UiNode.Fill(frame, "Words"), null);
        _name = UiNode.TopLeft(Page, "Name", 220, 480, 1000, 24).Add<TextBlock>();
        _stage.SetVisible(true);
        foreach (var (name, code) in Skills) Step(name, () => ShowOne(code));
        Step("again", _stage.ReplayNow);
        Check("a picture is there", () => _stage.PreviewTexture);
        ShowOne(Skills[0].Code);
    }

    void ShowOne(string code)
    {
        // The first skill whose code contains the text is taken, so a short entry such as
        // EU_WARLOCK_DOTA can match several and the database's order decides. Without a match the
        // first skill in the database plays instead.
        var skill = Array.Find(QelWorldDatabase.Instance.Skills, sk => sk.code.Contains(code)) ?? QelWorldDatabase.Instance.Skills[0];
        // Prints the code of the skill found, not the one asked for, so a fallback can be told
        // from a match.
        _name.Text = $"{skill.code}  {skill.name}  {ArenaLayout.Of(skill).Mode}";
        _stage.ShowSkill(null, skill);
    }
}
