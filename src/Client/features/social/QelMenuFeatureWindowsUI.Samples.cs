/*
 * Seeds the guild, ally, enemy and apprentice lists with fixed sample entries and sets the academy
 * notice to its first text.
 */
namespace Client;

// The people around a character who has met nobody yet.
public sealed partial class QelMenuFeatureWindowsUI
{
    void SeedGuildAndAcademySamples()
    {
        Fill(_guildMembers, new("KiếmThánh_VN", "Phó Bang", 80, 1450, true), new("ThiênNữ_CH", "Chiến Tướng", 78, 920, true),
            new("HỏaLong_QEL", "Thành Viên", 74, 540, true), new("BăngTâm_EU", "Thành Viên", 71, 310, false));
        Fill(_guildAllies, "Thiên Long Minh", "Hoàng Kim Các");
        Fill(_guildEnemies, "Huyết Sát Bang");
        Fill(_apprentices, new() { name = "TânThủ_TrườngAn", level = 32, expAccum = 48_000 },
            new() { name = "TiểuKiếmKhách", level = 24, expAccum = 22_500 });
        _acadNoticeText = FirstAcademyNotice;

        static void Fill<T>(List<T> list, params ReadOnlySpan<T> first)
        {
            // AddRange only appends, so without this a second seeding would show each entry twice;
            // whatever the list held before is lost.
            list.Clear();
            list.AddRange(first);
        }
    }
}
