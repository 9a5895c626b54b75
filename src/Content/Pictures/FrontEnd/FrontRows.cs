/*
 * Lists the login, character selection and loading pictures, tying file names to a size and a
 * drawing routine. The routines are passed as delegates, so the table describes pictures instead
 * of painting them. Most window drawing is handed to Outer, and lettering to Logo.
 */
using static Artwork.Ways;

namespace Artwork;

/// <summary>Screens before the world, and carved words.</summary>
static class FrontRows
{
    /// <summary>
    /// Entries pass a name pattern, width and height, then the routine. Where a routine receives a
    /// Dress, the edge bars pick their colour from it: blue-black for West, dark red otherwise. The
    /// Words entries give their texts in the order Vietnamese, English, German, Turkish, and are
    /// spread because they yield several rows; keep that order when adding one. The loading frames
    /// parse their number from the name, so "07" lights seven of the ten beads in Logo.Waiting, and
    /// the braces must hold plain numbers.
    /// </summary>
    public static readonly Row[] All =
    [
        // the front door
        Front("outer/: login_window login_window_europe", 288, 140, Outer.Login),
        Front("outer/: info info_europe", 228, 140, Outer.Info),
        Front("outer/: customize_window customize_window_europe", 264, 316, Outer.Customize),
        Same("outer/: server_window", 240, 340, 0, (a, k) => Outer.Servers(a, k, Dress.West)),
        Same("outer/: server_select", 212, 25, 6, (a, k) => Panels.Bar(a, k, Dress.West, 0x8a6a34, true)),
        Front("outer/: explain-window", 212, 180, (a, k, d) => Outer.Window(a, k, d)),
        Front("outer/: explain-window_02", 220, 236, (a, k, d) => Outer.Window(a, k, d)),
        Same("outer/: rotate_window", 152, 56, 0, (a, k) => Outer.Turning(a, k, Dress.Shared)),
        Same("outer/: delete_time_window", 328, 92, 0, (a, k) => Outer.Waiting(a, k, Dress.West)),
        Same("outer/: warning_delete", 344, 192, 0, (a, k) => Outer.Warning(a, k, Dress.Shared)),
        Same("outer/: warning_create", 248, 128, 0, (a, k) => Outer.Warning(a, k, Dress.Shared)),
        Same("outer/: sf_language_select_frame", 224, 286, 0, (a, k) => Outer.Languages(a, k, Dress.West)),
        Same("outer/: china", 440, 152, 0, (a, k) => Outer.Country(a, k, Dress.East, 318)),
        Same("outer/: europe", 440, 152, 0, (a, k) => Outer.Country(a, k, Dress.West, 250)),
        Front("outer/: {redbar,blackbar}_up{,_europe}", 64, 172, (a, k, d) => Outer.EdgeBar(a, k, d, true, d == Dress.West ? 0x10183cu : 0x4a0e12u)),
        Front("outer/: {redbar,blackbar}_down{,_europe}", 64, 172,
            (a, k, d) => Outer.EdgeBar(a, k, d, false, d == Dress.West ? 0x10183cu : 0x4a0e12u)),
        Front("outer/: blackbar_up_18{,_europe}", 64, 172, (a, k, d) => Outer.EdgeBar(a, k, d, true, 0x05060a)),
        Front("outer/: blackbar_down_copyright{,_europe}", 64, 172, (a, k, d) => Outer.EdgeBar(a, k, d, false, 0x05060a)),

        // words
        Pixels("outer/: {logo-big,pre_logo}", 896, 300, 0, (a, k) => Logo.Title(a, "ORVANE")),
        Same("outer/: logo", 508, 172, 0, (a, k) => Logo.Title(a, "ORVANE")),
        .. Words("outer/: logo-line", 448, 33, "CON ĐƯỜNG LAM VŨ", "ROAD OF THE BLUE FEATHER", "STRASSE DER BLAUEN FEDER", "MAVİ TÜYÜN YOLU",
            Logo.Line),
        .. Words("outer/: text-connect", 184, 36, "ĐĂNG NHẬP", "LOG IN", "ANMELDEN", "GİRİŞ"),
        .. Words("outer/: text-characterselect", 368, 36, "CHỌN NHÂN VẬT", "SELECT CHARACTER", "CHARAKTERWAHL", "KARAKTER SEÇİMİ"),
        .. Words("outer/: text-custom", 428, 36, "TẠO NHÂN VẬT", "CREATE CHARACTER", "NEUER CHARAKTER", "YENİ KARAKTER"),
        .. Words("outer/: text-region", 292, 36, "CHỌN CHỦNG TỘC", "CHOOSE YOUR RACE", "VOLK WÄHLEN", "IRK SEÇİMİ"),
        .. Words("loading/: nowloading", 144, 20, "ĐANG TẢI", "LOADING", "LADEN", "YÜKLENİYOR"),
        Same("@UI/: qel_vosk_logo", 66, 66, 0, (a, k) => Logo.Badge(a)),
        Each("loading/: start_loading_{01..10}", 400, 148, 0, (a, k) => Logo.Waiting(a, int.Parse(k.Part))),
    ];
}
