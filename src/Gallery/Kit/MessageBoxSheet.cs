/*
 * Lays 40 buttons in five rows as a background, then drives the shared message box over them. Ask
 * hands Tell to the box as the action that follows the question, and it also runs last, so the box
 * is opened without any step.
 */
using Client;

namespace Gallery;

/// <summary>The one message box over a screen that it dims.</summary>
sealed class MessageBoxSheet : KitExhibit
{
    protected override void ShowKit()
    {
        for (int i = 0; i < 40; i++)
            QelUiFactory.CreateQelButton(Sheet, "Behind", 260 + i % 8 * 130, 40 + i / 8 * 130, 100, 36, null, "Đăng nhập", null, 13);
        var box = QelMessageBox.Instance;
        void Tell() => box.ShowAlert("Thông báo", "Tên nhân vật phải dài từ 2 đến 12 ký tự.");
        void Ask() => box.ShowConfirm("Thông báo", "Xóa nhân vật cần chờ 7 ngày (10080 phút). Bạn chắc chắn muốn xóa?", Tell);
        Step("alert", Tell);
        Step("question", Ask);
        Check("asks", () => box.IsOpen);
        Ask();
    }
}
