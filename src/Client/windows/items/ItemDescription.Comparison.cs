using System.Globalization;

namespace Client;

// Beside each number of a piece of gear: how much more or less it is than that of what the reader wears there.
sealed partial class ItemDescription
{
    const string Better = "#8cf59a", Worse = "#ffa366";

    /// <summary>By the names of their lines.</summary>
    readonly Dictionary<string, float> _numbers = [];

    /// <summary>Those of the worn piece; null where there is nothing to compare with.</summary>
    Dictionary<string, float>? _wornNumbers;
    string _wornName = "";

    void CompareWithWorn()
    {
        if (reader == null || IsOfOtherRace) return;
        string key = QelWorldManager.SlotKeyFor(reader, d.slot);
        if (key.Length == 0 || QelWorldDatabase.Instance.GetItem(WornItems.IdAt(reader, key)) is not { } worn) return;
        var piece = ItemPiece.Of(WornItems.MetaAt(reader, key));
        var other = new ItemDescription(null, worn);
        other.TellNumbers(piece);
        (_wornNumbers, _wornName) = (other._numbers, piece.OptLevel > 0 ? $"{worn.name} (+{piece.OptLevel})" : worn.name);
    }

    string Against(string what, float number, string format = "0")
    {
        _numbers[what] = number;
        return _wornNumbers == null ? "" : Difference(number - _wornNumbers.GetValueOrDefault(what), format);
    }

    static string Difference(float more, string format)
    {
        string size = MathF.Abs(more).ToString(format, CultureInfo.CurrentCulture);
        return size == 0f.ToString(format, CultureInfo.CurrentCulture) ? ""
            : $" <color={(more > 0 ? Better : Worse)}><b>{(more > 0 ? '+' : '−')}{size}</b></color>";
    }

    /// <summary>What only the worn piece has, and with what all was compared.</summary>
    void TellWhatIsLost()
    {
        if (_wornNumbers == null) return;
        foreach (var (what, number) in _wornNumbers) if (!_numbers.ContainsKey(what)) Line(what + Difference(-number, "0.#"));
        Line(Aside, $"<color={Better}>+</color> <color={Worse}>−</color>: so với {_wornName} đang dùng");
    }
}
