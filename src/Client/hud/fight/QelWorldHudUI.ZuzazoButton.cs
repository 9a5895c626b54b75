/*
 * Builds the spirit's button and repaints it from the player's stats. BuildZuzazoButton must come
 * first, since it loads both portraits and makes the layers that RefreshZuzazoButton colours. A
 * click asks the world to toggle the awakening and then refreshes the combat buttons, so the
 * picture follows the stats and not the click itself.
 */
namespace Client;

// The spirit that takes its owner over: ready, awake, or resting behind a dark sector.
public sealed partial class QelWorldHudUI
{
    /// <summary>
    /// The rest in seconds that counts as a full dark sector: with 450 left the mask is filled to
    /// 450 / 1800 = 0.25.
    /// </summary>
    const float ZuzazoRest = 1800;

    Image _hudZuzazoRing = null!, _hudZuzazoIcon = null!, _hudZuzazoFlame = null!, _hudZuzazoCdMask = null!;
    TextBlock _hudZuzazoLabel = null!;
    Sprite? _zuzazoIdleSprite, _zuzazoDemonSprite;

    void BuildZuzazoButton(UiNode parent)
    {
        // The first picture found is taken. If none is, the field stays null and the refresh makes
        // the icon transparent.
        _zuzazoIdleSprite = MobileHudSp("zuzazo_portrait_idle_hd") ?? UiSp("interface/mobile_hud/zuzazo_demon_transform.png")
            ?? UiSp("icon/skill/etc/mall_zuzazo_eccentricdemon.png");
        // Without a portrait of its own, the awake state shows the idle one and differs by colour,
        // ring and flame.
        _zuzazoDemonSprite = MobileHudSp("zuzazo_portrait_active_hd") ?? _zuzazoIdleSprite;

        var node = Disc(parent, "BtnHudZuzazo", new(-52, 200), 50);
        AddQelSprite(node, MobileHudSp("berserk_cavity_hd") ?? MobileHudSp("slot_ringed") ?? GetSoftCircleSprite(), Color.White, raycast: true);
        AddClick(node, () =>
        {
            World.TryToggleZuzazoAwakening();
            RefreshCombatAssistHud();
        }).Tints = RoundTints;
        _hudZuzazoFlame = AddQelSprite(Centred(node, "DemonFlame", new(74), new(0, 3)), UiSp("interface/mobile_hud/berserk_orb_flame_a.png"),
            Color.Clear, false);
        _hudZuzazoFlame.Node.MoveToBack();
        _hudZuzazoRing = AddRing(node, 2.2f);
        _hudZuzazoIcon = AddQelSprite(UiNode.Fill(node, "Icon"), _zuzazoIdleSprite, Color.White, false);
        // Added after the icon and before gloss, bezel and label, so that it darkens the portrait
        // but leaves those clear.
        _hudZuzazoCdMask = AddQelSprite(UiNode.Fill(node, "CdMask", 2.8f, 2.8f, 2.8f, 2.8f), GetPureCircleMaskSprite(), new(0, 0, 0, 0.72f), false);
        (_hudZuzazoCdMask.Kind, _hudZuzazoCdMask.Fill) = (ImageKind.FilledRound, 0);
        if (MobileHudSp("orb_crystal_gloss_hd") is { } gloss)
            AddQelSprite(UiNode.Fill(node, "CrystalGloss"), gloss, new(1, 0.94f, 0.96f, 0.72f), false);
        if (MobileHudSp("zuzazo_bezel_hd") is { } bezel) AddQelSprite(UiNode.Fill(node, "OrnateBezel"), bezel, Color.White, false);
        _hudZuzazoLabel = CentredText(node, "Lbl", new(0, -10), new(60, 14), 9, new(1, 0.92f, 0.72f), 1.25f);
    }

    void RefreshZuzazoButton()
    {
        // Without character data the button keeps its last look.
        if (CharData is not { } character) return;
        var stats = World.Stats;
        // The states exclude one another: awake comes before resting, and resting before ready. A
        // cooldown of 0.05 counts as over, but ready also needs a spirit id above 0; without one
        // the icon is dull, with no ring and no text.
        bool isAwake = stats.IsZuzazoAwakened, rests = !isAwake && stats.ZuzazoCooldownSec > 0.1f,
            isReady = !isAwake && !rests && character.avatarSpiritId > 0;
        var icon = isAwake ? _zuzazoDemonSprite : _zuzazoIdleSprite;
        (_hudZuzazoIcon.Sprite, _hudZuzazoIcon.Color) = (icon, icon == null ? Color.Clear
            : isAwake ? Color.White
            : isReady ? new(1, 0.96f, 0.98f, 0.98f)
            : new(0.68f, 0.66f, 0.72f, 0.88f));
        _hudZuzazoRing.Color = isAwake ? new(1, 0.24f, 0.42f, 0.92f * Pulse(5.8f, 0.45f, 0.55f))
            : isReady ? new(1, 0.68f, 0.3f, 0.62f * 0.78f)
            : Color.Clear;
        _hudZuzazoFlame.Color = isAwake ? new(1, 0.26f, 0.54f, 0.3f * Wave(11.5f) + 0.62f) : Color.Clear;
        // Scale and turn go back to 1 and 0 when the spirit is not awake, so the next flame does
        // not start from a leftover pose.
        _hudZuzazoFlame.Rect.Scale = new(isAwake ? 0.06f * Wave(8.4f) + 0.96f : 1);
        _hudZuzazoFlame.Rect.Turn = isAwake ? 3.8f * Wave(6.2f) : 0;
        _hudZuzazoCdMask.Fill = rests ? stats.ZuzazoCooldownSec / ZuzazoRest : 0;
        _hudZuzazoLabel.Text = isAwake ? FormatCompactSec(stats.ZuzazoRemainingSec) : rests ? FormatCompactSec(stats.ZuzazoCooldownSec) : "";
        _hudZuzazoLabel.Color = isAwake ? new(1, 0.88f, 0.56f) : new(0.88f, 0.88f, 0.92f, 0.94f);
    }
}
