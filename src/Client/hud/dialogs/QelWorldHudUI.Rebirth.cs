namespace Client;

// The dialog of the dead, as others speak to it.
public sealed partial class QelWorldHudUI
{
    internal readonly RebirthDialog Rebirth = new();

    public void ShowDeathReviveModal() => Rebirth.Show();

    public void HideDeathReviveModal() => Rebirth.Hide();
}
