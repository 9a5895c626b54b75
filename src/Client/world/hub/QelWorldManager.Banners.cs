namespace Client;

// What is written over the screen when the player comes somewhere, or something great appears.
public sealed partial class QelWorldManager
{
    const string ThiefDenHint = "Làng Đạo Tặc • Chỉ Đạo Tặc được phép giao dịch hàng cướp";

    static readonly (string[] Words, string Notice)[] UniqueNotices =
    [
        (["TIGERWOMAN", "TIGERGIRL", "TIGER_GIRL"], "Hổ Tinh Nữ Chúa xuất hiện ở Hổ Huyệt Sơn"),
        (["URUCHI", "URRUCHI"], "Ô Lỗ Tề từ Tháp Lý Mộc đã xuất hiện"),
        (["ISYUTARU", "IYUTARU"], "Băng Chúa Nhi xuất hiện ở Karakoram"),
        (["YARKAN", "BONELORD"], "Chúa tể Yarkan xuất hiện ở Taklamakan"),
        (["TAHOMET", "DEMON_SHAITAN"], "Sa Y Thần xuất hiện ở Lạc Khắc Sơn"),
    ];

    public static string FormatUniqueAppearNotice(QelMobDef? mob)
    {
        if (mob == null) return "";
        foreach (var (words, notice) in UniqueNotices) if (mob.code.HasAny(words)) return notice;
        return $"[{mob.name}] đã xuất hiện";
    }

    public void TriggerRegionViewBanner(string overrideSubZone)
    {
        if (!IsWorldActive || !Hud) return;
        var city = CurrentCity;
        if (IsInSafeZoneNow)
        {
            Hud.ShowRegionViewBanner(city.name, "Khu vực An Toàn — Không thể tấn công • Có thể mặc đồ nghề & triệu hồi thú ngay",
                city.id == Towns.ThiefDen ? ThiefDenHint
                : city.cityMapTex.Length > 0 ? $"Thành phố {city.name} • Khu vực bảo vệ tuyệt đối" : "Khu vực bảo vệ tuyệt đối");
            return;
        }
        string zone = overrideSubZone.Length > 0
            ? overrideSubZone : _currentSubZoneName.Length > 0 ? _currentSubZoneName : "Vùng Ngoại Ô " + city.name;
        if (city.id == Towns.ThiefDen) Hud.ShowRegionViewBanner(zone, "Sào Huyệt Đạo Tặc — Khu vực chợ đen tiêu thụ hàng cướp", ThiefDenHint);
        else Hud.ShowRegionViewBanner(zone, "Khu vực Giao Tranh — Quái vật & Đạo Tặc có thể tấn công!",
            $"Vùng đất {city.name} • Cấp đề xuất: Lv.{QelWorldDatabase.Instance.LevelOfGround(city, zone) ?? LowestLevel}+");
    }
}
