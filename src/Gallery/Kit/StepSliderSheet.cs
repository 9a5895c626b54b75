/*
 * Stacks four named rows, 42 apart, whose sliders differ only in what Init and SetInteractable are
 * given.
 */
using Client;

namespace Gallery;

/// <summary>Choices by steps: with a number, with a thumb, without a choice, disabled.</summary>
sealed class StepSliderSheet : KitExhibit
{
    protected override void ShowKit()
    {
        var ground = QelDatabase.Instance.Catalog.GetUiSprite("interface/outer/customize_window.ddj");
        var panel = QelScreenScaler.CreateCenteredPanel(Sheet, "Panel", 380, 230, ground);
        var thumb = QelDatabase.Instance.Catalog.GetUiSprite("interface/outer/slider.ddj");
        string[] names = ["Dáng người", "Chiều cao", "Một lựa chọn", "Không đổi được"];
        for (int i = 0; i < names.Length; i++)
        {
            float y = 30 + i * 42;
            QelUiFactory.CreateSharpQelText(panel, "Name", 30, y, 150, 24, names[i], 13, TextAlign.MiddleLeft);
            var slider = QelScreenScaler.CreatePanel(panel, "Slider", 200, y, 140, 24).Add<QelStepSlider>();
            // The third value is i * 2, so 0, 2, 4 and 6. Row 2 gets 0 where the others get 12,
            // which leaves it nothing to choose, and only row 1 gets the thumb picture.
            slider.Init(0, i == 2 ? 0 : 12, i * 2, i == 1 ? thumb : null, null);
            if (i == 3) slider.SetInteractable(false);
        }
    }
}
