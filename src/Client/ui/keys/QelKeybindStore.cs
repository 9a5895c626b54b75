namespace Client;

/// <summary>An action that a key sets off.</summary>
/// <param name="id">In any case; part of the preference's name.</param>
/// <param name="descVi">What the player reads in the list of keys.</param>
/// <param name="Do">What happens; none for the key of a window, which opens and closes that.</param>
public readonly record struct KeybindEntry(string id, Key defaultKey, string descVi, Action<QelPlayerController, QelWorldManager>? Do = null);

/// <summary>
/// Which key does what in the world. Each action has one key, and two never share one: an action that takes another's key gives its own in
/// return. Only what the player changed is stored.
/// </summary>
public static class QelKeybindStore
{
    /// <summary>In the order in which the player sees them. A new action is one row and wants a key that no other begins with.</summary>
    public static readonly KeybindEntry[] Entries =
    [
        new("char", Key.C, "Thông tin Nhân vật"),
        new("inv", Key.I, "Hành trang & Trang bị"),
        new("skill", Key.K, "Bảng Kỹ năng & Tuyệt kỹ"),
        new("quest", Key.Q, "Nhật ký Nhiệm vụ"),
        new("map", Key.M, "Bản đồ Thế giới / Thành thị"),
        new("action", Key.H, "Hành động & Biểu cảm"),
        new("party", Key.P, "Cửa sổ Tổ đội"),
        new("ptm", Key.E, "Ghép tổ đội"),
        new("stallnet", Key.F, "Tìm gian hàng (Mạng lưới)"),
        new("alchemy", Key.Y, "Giả kim thuật"),
        new("guild", Key.U, "Cửa sổ Bang hội"),
        new("academy", Key.L, "Học viện Sư Đồ"),
        new("job", Key.J, "Nghề Nghiệp (Tam Giác)"),
        new("mall", Key.F10, "Cửa hàng vật phẩm (Item Mall)"),
        new("zuzazo", Key.N, "Ác Quỷ Giáng Thế (Zuzazo)", (_, world) => world.TryToggleZuzazoAwakening()),
        new("berserk", Key.Tab, "Kích hoạt Cuồng Nộ (Hwan)", (_, world) => world.Hud.SetRageFree()),
        new("attack", Key.Space, "Chọn & Tấn công quái gần nhất", (player, _) => player.TargetNearestAndAttack(260, null)),
        new("target", Key.T, "Chọn quái vật gần nhất", (player, _) => player.ChooseNearestMonster(380)),
        new("pickup", Key.X, "Nhặt vật phẩm xung quanh", (_, world) => world.PickupNearestLoot(140)),
        new("sit", Key.Z, "Ngồi nghỉ / Đứng dậy", (player, _) => player.ToggleSit()),
        new("walk", Key.R, "Chuyển chế độ Đi bộ / Chạy", (player, _) => player.ToggleWalk()),
        new("warp_mob", Key.G, "Dịch chuyển nhanh bãi quái", (_, world) => world.TeleportToNearestMobCluster(selectNearest: true, showToast: true)),
        new("pet", Key.Insert, "Thông tin Thú nuôi (COS)"),
        new("boss40", Key.F8, "Dịch chuyển Boss Cấp 40", (_, world) => world.TeleportToUniqueBoss(40, showToast: true)),
        new("boss60", Key.F9, "Dịch chuyển Boss Cấp 60", (_, world) => world.TeleportToUniqueBoss(60, showToast: true)),
    ];

    sealed class Bindings
    {
        public readonly Dictionary<string, Key> Keys = new(StringComparer.OrdinalIgnoreCase);

        public Bindings()
        {
            foreach (var entry in Entries)
            {
                var chosen = (Key)Preferences.Get(PreferenceOf(entry.id));
                if (chosen != Key.None && Enum.IsDefined(chosen) && !Keys.ContainsValue(chosen)) Keys[entry.id] = chosen;
            }

            // A new version may bring an action whose first key the player gave to another one long ago.
            foreach (var entry in Entries.Where(entry => !Keys.ContainsKey(entry.id)).OrderBy(entry => Keys.ContainsValue(entry.defaultKey)))
                Keys[entry.id] = Entries.Select(other => other.defaultKey).Prepend(entry.defaultKey).FirstOrDefault(key => !Keys.ContainsValue(key));
        }
    }

    static Dictionary<string, Key> Keys => HostState<Bindings>.Value.Keys;

    static string PreferenceOf(string id) => "qel_key_" + id;

    /// <summary>None for an action that does not exist.</summary>
    public static Key GetKey(string id) => Keys.GetValueOrDefault(id);

    /// <summary>The key of an action as hints name it.</summary>
    public static string LabelOf(string id) => FormatKeyLabel(GetKey(id));

    /// <summary>Binds another key. Whoever had it gets the old one.</summary>
    public static void SetKey(string id, Key newKey)
    {
        if (newKey == Key.None || !Keys.TryGetValue(id, out var old)) return;
        foreach (var other in Entries) if (GetKey(other.id) == newKey) Store(other.id, old);
        Store(id, newKey);
        Preferences.Save();
    }

    static void Store(string id, Key key)
    {
        Keys[id] = key;
        Preferences.Set(PreferenceOf(id.ToLowerInvariant()), (int)key);
    }

    public static void ResetDefaults()
    {
        foreach (var entry in Entries)
        {
            Keys[entry.id] = entry.defaultKey;
            Preferences.Delete(PreferenceOf(entry.id));
        }
        Preferences.Save();
    }

    /// <summary>The action's key went down in this frame.</summary>
    public static bool WasPressed(string id) => GetKey(id) is not Key.None and var key && Input.WasPressed(key);

    /// <summary>In the player's language; a key that the text names at its end, in brackets, is the one that the action has now.</summary>
    public static string WithKey(string viText, string id)
    {
        string text = QelLocalization.TranslateUiText(viText);
        int end = text.LastIndexOfAny([' ', '(']) + 1;
        bool namesKey = GetKey(id) != Key.None && Array.Exists(Enum.GetValues<Key>(), key => text[end..] == UsualLabel(key) + ")");
        return namesKey ? $"{text[..end]}{LabelOf(id)})" : text;
    }

    /// <summary>The key as it is written on the player's board.</summary>
    public static string FormatKeyLabel(Key k)
    {
        char sign = Keyboard.SignOn(k);
        bool saysIt = k switch
        {
            >= Key.A and <= Key.Z or Key.Minus or Key.Equals => sign != '\0',
            >= Key.Digit1 and <= Key.Digit0 => false,   // some boards have accents there too
            _ => char.IsLetter(sign),
        };
        return saysIt ? sign.ToString() : UsualLabel(k);
    }

    /// <summary>As the game's texts name it in the player's language.</summary>
    static string UsualLabel(Key k) => k switch
    {
        Key.Backquote => "`",
        Key.Minus => "-",
        Key.Equals => "=",
        >= Key.Digit1 and <= Key.Digit0 => k.ToString()[5..],
        _ => QelLocalization.T("key_" + k, k.ToString()),
    };
}
