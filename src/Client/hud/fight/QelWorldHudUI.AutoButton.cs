/*
 * Draws the round bot button and keeps its look in step with the bot. A left click switches the
 * bot through SwitchBot, and a right click opens the window with its settings. RefreshAutoButton
 * reads the controller and the character and paints background, ring, icon and label as off,
 * hunting or buffs only. It needs the nodes from BuildAutoButton, and has to be called repeatedly
 * for the ring to pulse.
 */
namespace Client;

// The bot's button says whether it hunts, or only keeps buffs up.
public sealed partial class QelWorldHudUI
{
    static readonly Color AutoLabelColor = new(0.66f, 1, 0.74f);

    Image _hudAutoBg = null!, _hudAutoRing = null!, _hudAutoIcon = null!;
    TextBlock _hudAutoLabel = null!;

    void BuildAutoButton(UiNode parent)
    {
        _hudAutoIcon = RoundButton(parent, "BtnHudAuto", "slot_plain", "ic_auto_monitor", new(-52, 142), 52, 40, SwitchBot);
        // RoundButton returns the icon; the button itself, which carries the background and takes
        // the right click, is the icon's parent.
        var node = (UiNode)_hudAutoIcon.Node.Parent!;
        _hudAutoBg = node.Need<Image>();
        node.Add<QelPointerRightClick>().OnRightClick = () =>
        {
            QelAudioManager.Instance.PlayUiClick();
            ToggleWindow("recover");
        };
        _hudAutoRing = AddRing(node, 2.5f);
        _hudAutoLabel = CentredText(node, "Lbl", new(0, -22), new(48, 14), 8, AutoLabelColor, 1);
    }

    /// <summary>A glow around a button, unseen at first.</summary>
    static Image AddRing(UiNode node, float reach)
    {
        var ring = AddQelSprite(UiNode.Fill(node, "Ring", -reach, -reach, -reach, -reach), GetSoftCircleSprite(), Color.Clear, false);
        // Behind its siblings, so the glow does not cover the icon.
        ring.Node.MoveToBack();
        return ring;
    }

    void SwitchBot()
    {
        Order(player => player.ToggleCombatAssist());
        // Repainted at once, together with any open windows, so that both show the new state after
        // the click.
        RefreshCombatAssistHud();
        Windows.RefreshOpenWindows();
    }

    void RefreshAutoButton()
    {
        // No controller looks the same as a bot that is off. All colours are put back, because the
        // tints of the last active state would otherwise remain.
        if (!Controller || !Controller.IsCombatAssistActive)
        {
            (_hudAutoBg.Color, _hudAutoRing.Color, _hudAutoIcon.Color, _hudAutoLabel.Text) = (Color.White, Color.Clear, Color.White, "");
            return;
        }
        // Pulse swings between 0.62 and 1, so the ring's opacity runs from about 0.53 to 0.85.
        float glow = Pulse(6, 0.38f, 0.62f) * 0.85f;
        bool onlyBuffs = CharData is { autoHuntBuffOnly: true };
        _hudAutoBg.Color = onlyBuffs ? new(0.75f, 1.05f, 1.25f) : new(0.78f, 1.22f, 0.85f);
        _hudAutoRing.Color = onlyBuffs ? new(0.38f, 0.88f, 1, glow) : new(0.32f, 1, 0.56f, glow);
        _hudAutoIcon.Color = onlyBuffs ? new(0.68f, 0.96f, 1) : new(0.68f, 1, 0.76f);
        (_hudAutoLabel.Text, _hudAutoLabel.Color) = (onlyBuffs ? "BUFF" : "ON", onlyBuffs ? new(0.66f, 0.95f, 1) : new(0.64f, 1, 0.74f));
    }

    /// <summary>From <paramref name="least"/> up by <paramref name="range"/> and back.</summary>
    static float Pulse(float speed, float range, float least) => (Wave(speed) * 0.5f + 0.5f) * range + least;

    /// <summary>
    /// Swings between -1 and 1; speed is in radians per second, so 6 repeats about every 1.05 s.
    /// </summary>
    static float Wave(float speed) => (float)Math.Sin(Clock.UnscaledNow * speed);
}
