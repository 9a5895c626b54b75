/*
 * Draws the picture tab from the draft: resolution, brightness, window mode and camera above, and
 * below them a frame with two sub-tabs of finer settings. Each control gets the draft's present
 * value and a callback that writes the new one back; the shared helpers then rebuild the window,
 * which draws the change. Nothing here reaches the engine: that waits for the window's buttons.
 * The local functions Row and Switch place the settings of the frame in two columns, in the order
 * of their calls.
 */
namespace Client;

// Picture: window, brightness, camera, and how much is drawn.
sealed partial class OptionWindow
{
    /// <summary>
    /// The position of a label is the number that the draft stores, so the order carries meaning:
    /// "Bình thường" is brightness 2. Inserting or moving a label changes what settings kept
    /// earlier stand for.
    /// </summary>
    static readonly string[] OptBrightLabels = ["Rất tối", "Tối", "Bình thường", "Sáng", "Rất sáng"],
        OptQualityLabels = ["Thấp", "Trung bình", "Cao", "Tối đa"],
        OptSightLabels = ["Rất hẹp", "Hẹp", "Rộng", "Rất rộng"], OptTriLabels = ["Thấp", "Trung bình", "Cao"],
        OptNarrowLabels = ["Hẹp", "Trung bình", "Rộng"],
        OptShadowLabels = ["Tắt", "Thấp", "Trung bình", "Cao"], OptEffectModeLabels = ["Hiện tất cả", "Chỉ đòn đánh", "Tắt toàn bộ"],
        OptSensLabels = ["50%", "75%", "100%", "130%", "160%"], Views = ["Góc nhìn tự do", "Góc nhìn thứ 3", "Góc nhìn cố định"];

    int _optVideoSubTab;

    void ShowVideoOptions(UiNode panel)
    {
        // The callbacks hold on to this very object. Whoever puts another draft in _optDraft has
        // to rebuild the window, or the controls go on writing to the old one.
        var draft = _optDraft;
        const string Half = "opt_video_control_box2.png", Full = "opt_video_control_box3.png";
        var size = OptionLine(panel, "ResBox", new(12, -14), new(324, 32), Half, "Độ phân giải", 140);
        // Picking a size also sets _choosesSize, even if the same entry is picked again, so that
        // Keep can tell a deliberate choice from an index that merely stayed.
        DrawOptComboBox(size, "res", new(160, -6), 154, Array.ConvertAll(OptResolutions, r => r.Label), draft.resIndex,
            i => (draft.resIndex, _choosesSize) = (i, true));
        var light = OptionLine(panel, "BrightBox", new(340, -14), new(324, 32), Half, "Độ sáng", 140);
        DrawOptComboBox(light, "bright", new(160, -6), 154, OptBrightLabels, draft.brightness, i => draft.brightness = i);

        var mode = OptionLine(panel, "WinModeBox", new(12, -50), new(652, 32), Full, "Chế độ màn hình", 140);
        // Both boxes show one flag, and each sets a fixed value instead of toggling it. Pressing
        // the one that is already on changes nothing.
        DrawTz4CheckWidget(mode, "ChkFull", new(162, -7), 150, "Toàn màn hình", draft.fullScreen, () => draft.fullScreen = true);
        DrawTz4CheckWidget(mode, "ChkWin", new(328, -7), 150, "Chế độ cửa sổ", !draft.fullScreen, () => draft.fullScreen = false);
        var view = OptionLine(panel, "CamModeBox", new(12, -86), new(652, 32), Full, "Góc nhìn", 140);
        for (int i = 0; i < Views.Length; i++)
        {
            int chosen = i;
            // The x positions come out as 162, 328 and 484; the middle one is set by hand to stand
            // under the window mode box above.
            DrawTz4CheckWidget(view, "ChkCam_" + i, new(i == 1 ? 328 : 162 + 161 * i, -7), 150, Views[i], draft.cameraViewMode == i,
                () => draft.cameraViewMode = chosen);
        }

        MakeOptTabBtns(panel, "VSub", ["Đồ họa 1", "Đồ họa 2"], new(12, -126), 230, new(224, 26), "opt_video_tab_long01", 10, _optVideoSubTab, tab =>
        {
            _optVideoSubTab = tab;
            // A list left open belongs to the sub-tab that is being left; its key would open it
            // again on return.
            _optOpenDropdown = "";
        });
        var frame = Panel(panel, "VSubFrame", new(12, -152), new(652, 220), OptionPictures + "opt_inner_box");
        // Counts the settings placed so far. Row raises it, so the order of the calls below
        // decides where each one stands.
        int row = 0;
        if (_optVideoSubTab == 0)
        {
            Row("v_qual", "Chất lượng đồ họa", OptQualityLabels, draft.graphicQuality, i => draft.graphicQuality = i);
            Row("v_sight", "Tầm nhìn tổng", OptSightLabels, draft.sightRange, i => draft.sightRange = i);
            Row("v_csight", "Tầm nhìn nhân vật", OptNarrowLabels, draft.charSight, i => draft.charSight = i);
            Row("v_bsight", "Tầm nhìn khung cảnh", OptNarrowLabels, draft.bgSight, i => draft.bgSight = i);
            Row("v_shadow", "Chi tiết đổ bóng", OptShadowLabels, draft.shadowDetail, i => draft.shadowDetail = i);
            Row("v_efq", "Chất lượng hiệu ứng", OptTriLabels, draft.effectQuality, i => draft.effectQuality = i);
            Row("v_efm", "Hiển thị hiệu ứng", OptEffectModeLabels, draft.effectMode, i => draft.effectMode = i);
            Row("v_water", "Chi tiết mặt nước", OptTriLabels, draft.waterDetail, i => draft.waterDetail = i);
            Switch("v_light", "Hiệu ứng ánh sáng", draft.lightEffect, on => draft.lightEffect = on);
            Switch("v_bloom", "Hiệu ứng Bloom", draft.bloomEffect, on => draft.bloomEffect = on);
        }
        else
        {
            Switch("v_wref", "Phản chiếu mặt nước", draft.waterReflect, on => draft.waterReflect = on);
            Switch("v_ref", "Hiệu ứng phản chiếu", draft.reflectEffect, on => draft.reflectEffect = on);
            Switch("v_weath", "Hiệu ứng thời tiết", draft.weatherEffect, on => draft.weatherEffect = on);
            Switch("v_cloth", "Chuyển động vải động", draft.waveCloth, on => draft.waveCloth = on);
            Row("v_sens", "Độ nhạy xoay Camera", OptSensLabels, draft.camSensIdx, i => draft.camSensIdx = i);
            Switch("v_vsync", "Đồng bộ khung (VSync)", draft.vsyncOn, on => draft.vsyncOn = on);
        }

        void Row(string key, string label, string[] choices, int chosen, Action<int> pick)
        {
            // Even rows go left, odd ones right, and each pair shares a line: row 5 lands at x
            // 330, y -14 - 34 * 2 = -82.
            var place = new Vector2(row % 2 == 0 ? 12 : 330, -14 - 34 * (row / 2));
            // From row 6 on, the fourth line, lists open upward, where there is more room than
            // below.
            DrawOptComboBox(OptionLine(frame, "VS_" + key, place, new(310, 28), "opt_key2_long.png", label, 142), key, new(156, -4), 146,
                choices, chosen, pick, opensUpward: row > 5);
            row++;
        }

        // An on/off setting is a list of two whose index 1 means on, matching the order of
        // OptOnOffLabels.
        void Switch(string key, string label, bool isOn, Action<bool> pick) => Row(key, label, OptOnOffLabels, isOn ? 1 : 0, i => pick(i == 1));
    }
}
