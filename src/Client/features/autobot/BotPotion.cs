namespace Client;

/// <summary>One of the kinds of medicine that the bot takes.</summary>
sealed record BotPotion(string Row, string Title, string Gauge, Color Accent, BotPicker Picker, Supplies.Kind Kind, BotPotion.Choice Item,
    BotPotion.Choice? Percent = null, int Least = 0, int Most = 0, BotPotion.Switch? Toggle = null)
{
    public delegate ref int Choice(QelSavedCharacter ch);
    public delegate ref bool Switch(QelSavedCharacter ch);

    public static readonly BotPotion[] All =
    [
        new("PotHp", "Ô Thuốc Sinh lực (HP)", "gauge_hp_gloss", Color.FromBytes(255, 118, 114), BotPicker.HpPotion, Supplies.Health,
            ch => ref ch.autoPotHpItemId, ch => ref ch.autoPotHpPct, 15, 95),
        new("PotMp", "Ô Thuốc Nội lực (MP)", "gauge_mp_gloss", Color.FromBytes(108, 196, 255), BotPicker.MpPotion, Supplies.Mana,
            ch => ref ch.autoPotMpItemId, ch => ref ch.autoPotMpPct, 10, 95),
        new("PotVig", "Ô Thảo dược Vạn Năng (HP+MP)", "gauge_vigor_gloss", Color.FromBytes(212, 148, 255), BotPicker.VigorPotion, Supplies.Vigor,
            ch => ref ch.autoPotVigorItemId, ch => ref ch.autoPotVigorPct, 10, 80, ch => ref ch.autoPotVigor),
        new("PotPill", "Ô Giải Dị Trạng (Vạn Năng Đan)", "gauge_amber_gloss", Color.FromBytes(138, 232, 174), BotPicker.CurePill, Supplies.Pill,
            ch => ref ch.autoPotPillItemId, Toggle: ch => ref ch.autoPotCurePill),
    ];
}
