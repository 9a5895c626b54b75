/*
 * Draws two skill windows side by side, seven schools on the left and six on the right, and saves
 * them as one picture. Skills hands Board a title and a table of schools; Board gives each school
 * a row with its badge, its name and eight slots. The skill pictures are found by the prefix of
 * their names, so a new one shows up without a change to the tables as long as its row has a free
 * slot.
 */
namespace Artwork;

/// <summary>The boards of both countries, filled with every skill that exists.</summary>
static partial class Screens
{
    public static void Skills(string file)
    {
        using var s = new Stage(W, H, 506);
        s.Box(0, 0, s.Width, s.Height, 0x3c4644);
        Board(s, 4, "Kỹ năng Á Châu", [
            ("china/mastery_sword", "Kiếm", "china/sword"), ("china/mastery_spear", "Thương", "china/spear"),
            ("china/mastery_bow", "Cung", "china/bow"), ("china/mastery_cold", "Hàn Băng", "china/cold"),
            ("china/mastery_lightning", "Lôi Điện", "china/lightning"), ("china/mastery_fire", "Hỏa", "china/fire"),
            ("china/mastery_water", "Thủy", "china/water")
        ]);
        Board(s, 452, "Kỹ năng Âu Châu", [
            ("europe/eu_warrior", "Chiến Binh", "europe/warrior"), ("europe/eu_rog", "Đạo Tặc", "europe/rog"),
            ("europe/eu_wizard", "Pháp Sư", "europe/wizard"), ("europe/eu_warlock", "Thuật Sĩ", "europe/warlock"),
            ("europe/eu_bard", "Nhạc Sĩ", "europe/bard"), ("europe/eu_cleric", "Mục Sư", "europe/cleric")
        ]);
        s.Save(file);
    }

    static void Board(Stage s, float x, string title, (string Badge, string Name, string Prefix)[] schools) =>
        s.At(x, 6, 1, () => Window(s, title, 444, 494, () =>
    {
        // Seven schools get rows of 64 units and six get about 74.7, so both boards fill the same
        // height.
        float tall = 448f / schools.Length;
        for (int r = 0; r < schools.Length; r++)
        {
            var (badge, name, prefix) = schools[r];
            float y = r * tall, middle = y + (tall - 4) / 2;
            s.Draw("interface/skill/skl_wnd_box", 0, y, 412, tall - 4);
            s.Icon($"skillmastery/{badge}{(r == 0 ? "_focus" : "")}", 12, middle - 25, 34);
            s.Text(name, 0, middle + 11, 58, 12, 9.5f, Gold, 0.5f, true);
            // The prefix has to fit one school alone: china/s would take in both sword and spear.
            var skills = Pictures.All().Where(p => p.Name.StartsWith("icon/skill/" + prefix) && !p.Name.EndsWith("_off")).ToArray();
            for (int i = 0; i < 8; i++)
            {
                s.Draw(Common + "com_slot", 62 + i * 43, middle - 22, 40, 40);
                // Skills past the eighth are not drawn, and a school with fewer leaves bare slots.
                if (i < skills.Length) s.Put(skills[i].Bitmap, 66 + i * 43, middle - 18, 32, 32);
            }
        }
    }));
}
