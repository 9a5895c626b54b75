namespace Client;

// Who stands on the boards besides the player.
sealed partial class RankBoards
{
    static readonly (string Name, int Race, int Level, int Graduates, string Guild, int Points)[] Masters =
    [
        ("BạchLongVương", 0, 100, 48, "ThiênLongBang", 4280), ("HuyếtKiếmTôn", 0, 99, 41, "HuyếtLongHội", 3860),
        ("AureliusRex", 1, 98, 36, "ImperiumEU", 3410), ("NgọcNữPhiYến", 0, 96, 32, "PhượngHoàngCốc", 2950),
        ("ValkyrieRose", 1, 95, 28, "TemplarOrder", 2640), ("HắcPhongĐao", 0, 93, 24, "LụcLâmQuán", 2210),
        ("CửuVĩHồTiên", 0, 91, 20, "ThiênLongBang", 1890), ("CaesarMagnus", 1, 90, 17, "ImperiumEU", 1540),
        ("LôiThầnChiến", 0, 88, 14, "HuyếtLongHội", 1260), ("Seraphina", 1, 86, 11, "TemplarOrder", 980),
        ("TiêuDaoTử", 0, 84, 8, "PhongVânHội", 720), ("DạƯngSátThủ", 1, 82, 6, "ShadowGuild", 510), ("ThiênSơnKhách", 0, 80, 4, "TrườngAnHội", 340),
        ("LạcDươngKiếm", 0, 76, 3, "HòaĐiềnBang", 180), ("HồngNươngTử", 0, 72, 1, "ĐônHoàngQuán", 95),
    ];

    static readonly (string Name, int Race, int Level, long Exp)[][] JobPeople =
    [
        [
            ("VạnKimThương", 0, 7, 18_450_000), ("LamVũĐếVương", 0, 7, 15_200_000), ("MarcoPoloEU", 1, 7, 12_800_000),
            ("TrườngAnPhúHộ", 0, 6, 9_450_000), ("HòaĐiềnNgọcGia", 0, 6, 7_820_000), ("VeniceMerchant", 1, 5, 5_600_000),
            ("LạcĐàVàng", 0, 5, 4_120_000), ("ĐônHoàngThương", 0, 4, 2_850_000), ("SamarkandOrim", 1, 4, 1_920_000), ("PhúQuýĐoàn", 0, 3, 1_180_000),
            ("ThươngHảiKý", 0, 2, 540_000), ("KimNgânKhách", 0, 1, 145_000),
        ],
        [
            ("ThiếtHuyếtTiêu", 0, 7, 17_900_000), ("ThiênƯngHộGiá", 0, 7, 14_650_000), ("PaladinLeon", 1, 7, 12_100_000),
            ("ĐịnhHảiThầnThương", 0, 6, 8_950_000), ("BắcĐẩuBảoTiêu", 0, 6, 7_340_000), ("CrusaderRex", 1, 5, 5_120_000),
            ("HắcHổHộTống", 0, 5, 3_840_000), ("PhongLôiTiêuCục", 0, 4, 2_410_000), ("GalahadEU", 1, 4, 1_650_000), ("TâyVựcHộVệ", 0, 3, 980_000),
            ("KimGiápVệ", 0, 2, 420_000), ("ThanhPhongTiêu", 0, 1, 95_000),
        ],
        [
            ("HuyếtSátTặcVương", 0, 7, 19_100_000), ("LụcLâmĐếQuân", 0, 7, 15_800_000), ("NightReaper", 1, 7, 13_200_000),
            ("ĐộcNhãnHắcĐạo", 0, 6, 9_800_000), ("SaMạcMaẢnh", 0, 6, 7_900_000), ("PhantomBlade", 1, 5, 5_950_000),
            ("BóngĐêmSơnTặc", 0, 5, 4_200_000),
            ("ThiếtCướcĐạoTặc", 0, 4, 2_750_000), ("CorsairVex", 1, 4, 1_840_000), ("HắcPhongTặc", 0, 3, 1_050_000), ("TửLinhĐao", 0, 2, 480_000),
            ("ẢoẢnhCướp", 0, 1, 110_000),
        ],
    ];

    static readonly (string Name, int Race, int Level, long Gold)[] Donors =
    [
        ("VạnKimThương", 0, 7, 128_500_000), ("AureliusRex", 1, 7, 94_200_000), ("LamVũĐếVương", 0, 7, 76_800_000),
        ("ThiếtHuyếtTiêu", 0, 6, 58_400_000), ("HuyếtSátTặcVương", 0, 6, 44_900_000), ("MarcoPoloEU", 1, 6, 32_500_000),
        ("TrườngAnPhúHộ", 0, 5, 21_800_000), ("PaladinLeon", 1, 5, 14_600_000), ("HòaĐiềnNgọcGia", 0, 4, 8_900_000),
        ("VeniceMerchant", 1, 4, 4_200_000), ("PhongLôiTiêuCục", 0, 3, 1_850_000), ("KimNgânKhách", 0, 2, 450_000),
    ];

    static readonly (string Name, int Race, string Guild, int Kills)[] Besiegers =
    [
        ("BạchLongVương", 0, "ThiênLongBang (Trường An)", 512), ("HuyếtKiếmTôn", 0, "HuyếtLongHội (Hòa Điền)", 468),
        ("AureliusRex", 1, "ImperiumEU (Sơn Tặc)", 342), ("ValkyrieRose", 1, "TemplarOrder", 295), ("HắcPhongĐao", 0, "ThiênLongBang", 238),
        ("NgọcNữPhiYến", 0, "PhượngHoàngCốc", 196), ("CaesarMagnus", 1, "ImperiumEU", 154), ("LôiThầnChiến", 0, "HuyếtLongHội", 118),
        ("Seraphina", 1, "TemplarOrder", 86), ("TiêuDaoTử", 0, "PhongVânHội", 62), ("DạƯngSátThủ", 1, "ShadowGuild", 48),
        ("ThiênSơnKhách", 0, "TrườngAnHội", 31),
    ];

    static readonly (string Name, int Race, int Level, string Guild, long Exp)[] LevelMasters =
    [
        ("BạchLongVương", 0, 80, "ThiênLongBang", 785_000_000), ("AureliusRex", 1, 80, "ImperiumEU", 712_000_000),
        ("HuyếtKiếmTôn", 0, 80, "HuyếtLongHội", 648_000_000), ("ValkyrieRose", 1, 79, "TemplarOrder", 590_000_000),
        ("NgọcNữPhiYến", 0, 78, "PhượngHoàngCốc", 480_000_000), ("HắcPhongĐao", 0, 77, "LụcLâmQuán", 395_000_000),
        ("CaesarMagnus", 1, 76, "ImperiumEU", 310_000_000), ("CửuVĩHồTiên", 0, 74, "ThiênLongBang", 240_000_000),
        ("LôiThầnChiến", 0, 72, "HuyếtLongHội", 185_000_000), ("Seraphina", 1, 70, "TemplarOrder", 135_000_000),
        ("TiêuDaoTử", 0, 66, "PhongVânHội", 88_000_000), ("ThiênSơnKhách", 0, 62, "TrườngAnHội", 52_000_000),
    ];

    static readonly (string Name, int Race, int Level, string Bosses, int Points)[] Hunters =
    [
        ("HuyếtKiếmTôn", 0, 80, "Chúa Tể Yarkan • Băng Chúa Nhi", 1180), ("BạchLongVương", 0, 80, "Chúa Tể Yarkan • Ô Lổ Tề", 1040),
        ("AureliusRex", 1, 80, "Băng Chúa Nhi • Thuyền Trưởng Ivy", 920), ("ValkyrieRose", 1, 79, "Chúa Tể Yarkan", 810),
        ("NgọcNữPhiYến", 0, 78, "Băng Chúa Nhi • Ô Lổ Tề", 690), ("HắcPhongĐao", 0, 76, "Ô Lổ Tề • Hổ Tinh Nữ Chúa", 570),
        ("CaesarMagnus", 1, 74, "Chó Ba Đầu • Thuyền Trưởng Ivy", 460), ("CửuVĩHồTiên", 0, 72, "Hổ Tinh Nữ Chúa", 350),
        ("LôiThầnChiến", 0, 70, "Chó Ba Đầu", 240), ("Seraphina", 1, 68, "Thuyền Trưởng Ivy", 165), ("TiêuDaoTử", 0, 64, "Hổ Tinh Nữ Chúa", 95),
    ];

    static readonly (string Name, int Race, string Team, string Guild, int Points)[] Fighters =
    [
        ("AureliusRex", 1, "Đội A", "ImperiumEU", 2650), ("BạchLongVương", 0, "Đội B", "ThiênLongBang", 2490),
        ("ValkyrieRose", 1, "Đội A", "TemplarOrder", 2180), ("HuyếtKiếmTôn", 0, "Đội B", "HuyếtLongHội", 1960),
        ("NgọcNữPhiYến", 0, "Đội C", "PhượngHoàngCốc", 1740), ("HắcPhongĐao", 0, "Đội C", "LụcLâmQuán", 1510),
        ("CaesarMagnus", 1, "Đội D", "ImperiumEU", 1290), ("LôiThầnChiến", 0, "Đội D", "HuyếtLongHội", 1040),
        ("Seraphina", 1, "Đội A", "TemplarOrder", 820), ("TiêuDaoTử", 0, "Đội B", "PhongVânHội", 590),
    ];
}
