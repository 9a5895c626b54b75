/*
 * Words the banner for the place the player has come to and the notice for a monster that appears.
 * The banner depends on the safe zone, the city and the zone name, and goes straight to the Hud;
 * the notice is only returned as text, found by the monster's code with its own name as the
 * fallback.
 */
namespace Client;

// What is written over the screen when the player comes somewhere, or something great appears.
public sealed partial class QelWorldManager
{
    const string ThiefDenHint = "Làng Đạo Tặc • Chỉ Đạo Tặc được phép giao dịch hàng cướp";

    public static string FormatUniqueAppearNotice(QelMobDef? mob) => mob == null ? "" : GreatBosses.Of(mob.code) switch
    {
        GreatBoss.TigerWoman => "Hổ Tinh Nữ Chúa xuất hiện ở Hổ Huyệt Sơn",
        GreatBoss.Uruchi => "Ô Lỗ Tề từ Tháp Lý Mộc đã xuất hiện",
        GreatBoss.Isyutaru => "Băng Chúa Nhi xuất hiện ở Karakoram",
        GreatBoss.BoneLord => "Chúa tể Yarkan xuất hiện ở Taklamakan",
        GreatBoss.Tahomet => "Sa Y Thần xuất hiện ở Lạc Khắc Sơn",
        _ => $"[{mob.name}] đã xuất hiện",
    };

    public void TriggerRegionViewBanner(string overrideSubZone)
    {
        if (!IsWorldActive) return;
        var city = CurrentCity;
        if (IsInSafeZoneNow)
        {
            Hud.ShowRegionViewBanner(city.name, "Khu vực An Toàn — Không thể tấn công • Có thể mặc đồ nghề & triệu hồi thú ngay",
                city.id == Towns.ThiefDen ? ThiefDenHint : $"Thành phố {city.name} • Khu vực bảo vệ tuyệt đối");
            return;
        }
        // FollowZones passes an empty override when only the town's border was crossed; the stored
        // name then serves, or one made from the city's. Null would throw here.
        string zone = overrideSubZone.Length > 0
            ? overrideSubZone : _currentSubZoneName.Length > 0 ? _currentSubZoneName : "Vùng Ngoại Ô " + city.name;
        // Ground without a known level shows Packs.LowestLevel.
        if (city.id == Towns.ThiefDen) Hud.ShowRegionViewBanner(zone, "Sào Huyệt Đạo Tặc — Khu vực chợ đen tiêu thụ hàng cướp", ThiefDenHint);
        else Hud.ShowRegionViewBanner(zone, "Khu vực Giao Tranh — Quái vật & Đạo Tặc có thể tấn công!",
            $"Vùng đất {city.name} • Cấp đề xuất: Lv.{QelWorldDatabase.Instance.LevelOfGround(city, zone) ?? Packs.LowestLevel}+");
    }
}
