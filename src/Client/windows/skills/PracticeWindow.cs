using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>The question before skill points are spent.</summary>
sealed class PracticeWindow : WorldWindow
{
    internal static readonly Color Paper = new(0.937f, 0.855f, 0.643f), Yellow = new(1, 0.851f, 0.325f);

    Button? _skillPracticeOk;

    public override bool IsAsking => true;
    public override Button? Answer => _skillPracticeOk;

    /// <summary>It asks about what there was when it was opened.</summary>
    public override void Refresh() { }

    public void OpenSkillPracticeBoxForMastery(int id)
    {
        if (CharData is not { } ch) return;
        if (!QelCombatSystem.GetMasteryUpgradeState(ch, id, out int level, out int next, out int cost, out string reason))
        {
            Refuse(reason);
            return;
        }
        string title = Masteries.GetLocalizedMasteryTitle(id);
        int total = QelCombatSystem.GetTotalMasteryLevels(ch);
        string about =
            $"{Masteries.GetMasteryExplanationVi(id)}\n\n<color=#a8d8ff>• Cấp tuyệt kỹ:</color>  {level} → <color=#ffd953><b>{next}</b></color> " +
            $"(Tối đa theo cấp nhân vật: {QelCombatSystem.HighestSingleMastery(ch)})\n" +
            $"<color=#a8d8ff>• Tổng cấp tuyệt kỹ:</color>  {total} → {total + 1} / {QelCombatSystem.GetMasteryCap(ch)}";
        RenderSkillPracticeBox(isMastery: true, $"Nâng cấp tuyệt kỹ [{title}]", Masteries.GetMasterySprite(id), title + " Tuyệt kỹ", next, about,
            $"Nâng cấp tuyệt kỹ [{title}] lên cấp độ [{next}]", cost, ch.sp, combat => combat.TryUpgradeMastery(id));
    }

    public void OpenSkillPracticeBoxForSkill(int id)
    {
        if (CharData is not { } ch || QelWorldDatabase.Instance.GetSkill(id) is not { } skill) return;
        if (!SkillWindow.CanLearn(ch, skill, out string reason))
        {
            Refuse(reason);
            return;
        }
        bool isFirst = skill.skillLevel < 2;
        string prompt = isFirst ? $"Luyện kỹ năng [{skill.name}]" : $"Nâng cấp kỹ năng [{skill.name}] lên cấp độ [{skill.skillLevel}]";
        RenderSkillPracticeBox(isMastery: false, isFirst ? prompt : $"Nâng cấp kỹ năng [{skill.name}]", SkillWindow.IconOf(skill), skill.name,
            skill.skillLevel, AboutPractice(skill, ch), prompt, skill.spCost, ch.sp, combat =>
            {
                if (!combat.TryLearnSkill(id)) return false;
                int page = _hud.CurrentQuickPage;
                if (isFirst && skill.skillType != "passive" && !ch.quickSlots.Exists(entry => entry.slot == SkillWindow.FreeSlot(ch, page)))
                    _owner.Skills.BindSkillToNextFreeQuickSlot(ch, skill);
                _hud.SetQuickPage(page);   // the keys under his fingers stay what they were
                return true;
            });
    }

    static string AboutPractice(QelSkillDef s, QelSavedCharacter ch)
    {
        var lines = new List<string>();
        if (SkillWindow.ObjectionToArmsOf(s, ch) is { Length: > 0 } objection) lines.Add(objection);
        if (s.desc.Trim().Length > 0) lines.Add(s.desc.Trim());
        lines.Add("");
        lines.Add($"<color=#a8d8ff>• Nhánh tuyệt kỹ:</color> {Masteries.GetLocalizedMasteryTitle(s.masteryId)} (Yêu cầu Cấp {s.reqMasteryLevel})");
        if (s.mpCost > 0) lines.Add($"<color=#78d4ff>• Tiêu hao Nội lực (MP):</color> {s.mpCost:N0}");
        if (s.range > 3) lines.Add($"<color=#ffe088>• Phạm vi thi triển:</color> {s.range.InMetres()}");
        if (s.cooldownMs > 0) lines.Add($"<color=#d0d8e4>• Thời gian hồi chiêu:</color> {s.cooldownMs / 1000f:0.##} giây");
        if (s.dmgFactorPct > 0)
            lines.Add($"<color=#ffba70>• Sát thương / Uy lực:</color> {s.dmgFactorPct}%{(s.hitCount > 1 ? $" ({s.hitCount} đòn)" : "")}");
        else
        {
            string area = SkillReach.FormatAoeSummaryVi(s);
            lines.Add($"<color=#96f296>• Chỉ số Cấp {s.skillLevel}:</color> {SkillWindow.NumbersOf(s)}"
                + (area.Length > 0 ? $" | Phạm vi: {area}" : ""));
        }
        if (s is { durMs: > 0, skillType: "buff" }) lines.Add($"<color=#88ffaa>• Thời gian duy trì:</color> {s.durMs / 1000f:0.#} giây");
        return string.Join('\n', lines);
    }

    void RenderSkillPracticeBox(bool isMastery, string title, Sprite? icon, string name, int level, string about, string prompt, int cost,
        int owned, Func<QelCombatSystem, bool> confirm)
    {
        var body = Content;
        const float Width = 292;
        Clear(body);
        Title.Text = title;
        var strip = Across(body, "HdrStrip", 4, 52);
        strip.Add<Image>().Color = new(0.08f, 0.08f, 0.09f, 0.6f);
        var well = UiNode.Hang(strip, "GDR_SKLPB_SLOTDECO", new(0, 0.5f), new(6, 0), new(44));
        Dress(well, new(0.06f, 0.06f, 0.08f, 0.96f), "interface/messagebox/msgbox_itemwindow.png");
        AddQelSprite(UiNode.Fill(well, "GDR_SKLPB_SLOT", 6, 6, 6, 6), icon, Color.White, raycast: false).KeepsAspect = true;
        var label = isMastery ? MasteryPlate(strip)
            : Words(strip, "GDR_SKLPB_SKILLNAME", new(56, -12), new(174, 28), "", Color.White, 12, bold: true);
        (label.BestFit, label.Text) = ((10, 12), name);
        Words(strip, "GDR_SKLPB_SKILLLEV", new(Width - 64, -12), new(56, 28), QelLocalization.LevelMark + level,
            Paper, 12, TextAlign.MiddleRight, bold: true);

        var square = Across(body, "GDR_SKLPB_SQUARE", 60, 122);
        square.Add<Image>().Color = new(0.059f, 0.059f, 0.059f, 0.98f);
        AddEdgeFrame(square, InnerFrame, 11);
        MakeScrollList(square, new(6, -6), new(Width - 16, 110), out var list, null, addScrollbar: true, out _);
        Label.Put(new("GDR_SKLPB_DESCRIPTION", list), about, new(10, new(0.94f, 0.94f, 0.92f), TextAlign.UpperLeft) { LineSpacing = 1.18f });

        Words(body, "GDR_SKLPB_NEXTSTATEMSG", new(2, -188), new(Width - 4, 22), prompt, Paper, 11, TextAlign.MiddleCentre, bold: true)
            .BestFit = (9, 11);
        Words(body, "GDR_SKLPB_NEEDSP", new(8, -216), new(142, 24), "Điểm kỹ năng yêu cầu", Yellow, 11, TextAlign.MiddleRight, bold: true);
        var box = UiNode.TopLeftUp(body, "GDR_SKLPB_BLACKBOX", 156, -216, 120, 24);
        Dress(box, new(0.04f, 0.04f, 0.05f, 0.96f), "interface/messagebox/msgbox_blackbox.png");
        Words(box, "GDR_SKLPB_NEEDSP_AMOUNT", default, new(120, 24), $"{cost:N0} SP",
            owned >= cost ? Yellow : new(1, 0.42f, 0.42f), 11, TextAlign.MiddleCentre, bold: true);
        MakeText(body, "HaveSp", new(4, -241), new(Width - 8, 16), 9, TextAlign.MiddleCentre, new(0.76f, 0.82f, 0.9f, 0.95f),
            shadow: false).Text =
            $"(Điểm kỹ năng hiện có: {owned:N0} SP)";
        _skillPracticeOk = MakeTz4ComButton(body, "GDR_SKLPB_BTN_PRACTICE", new(Width / 2 - 88, -262), new(82, 25), "Xác nhận", () =>
        {
            if (!confirm(World.Combat)) return;   // the rules have said why
            Window.SetActive(false);
            _owner.RefreshWindow("skill");
        }, 11);
        MakeTz4ComButton(body, "GDR_SKLPB_BTN_CANCEL", new(Width / 2 + 6, -262), new(82, 25), "Hủy bỏ",
            () => Window.SetActive(false), 11);
        Translate(Window);
        Window.SetActive(true);
        Window.MoveToFront();
        QelAudioManager.Instance.PlayUiOpen();
    }

    static TextBlock MasteryPlate(UiNode strip)
    {
        var plate = UiNode.Hang(strip, "GDR_SKLPB_MNDECO", new(0, 0.5f), new(54, 0), new(180, 36));
        Dress(plate, new(0.14f, 0.12f, 0.08f, 0.94f), "interface/npc/npc_mastery_namebox.png");
        return Words(plate, "GDR_SKLPB_MASTERYNAME", new(6, -2), new(168, 32), "", Color.White, 12, TextAlign.MiddleCentre, bold: true);
    }
}
