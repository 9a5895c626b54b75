using System.Security.Cryptography;
using System.Text.Json;

namespace Client;

/// <summary>Short signs of a hero's state: two copies with the same one are the same, also when one has been at a service.</summary>
static class HeroFingerprint
{
    /// <summary>
    /// What is left out. The balance is the service's own business, and numbers with decimals (where a hero stands, how much health he has left)
    /// may come back shorter than they were sent.
    /// </summary>
    static readonly HashSet<string> Passing =
    [
        nameof(QelSavedCharacter.orimBalance),
        .. new[] { typeof(QelSavedCharacter), typeof(QelSavedActiveBuff), typeof(QelReverseBookmark) }
            .SelectMany(type => type.GetFields()).Where(field => field.FieldType == typeof(float)).Select(field => field.Name),
    ];

    /// <summary>
    /// What says nothing (0, false, no text, an empty list) doesn't count: so a field that a new version of the game adds changes the sign of
    /// nobody who hasn't used it yet.
    /// </summary>
    public static string Of(QelSavedCharacter hero) => Of(hero, countsAll: false);

    /// <summary>Also the one that earlier versions stored.</summary>
    public static string[] AllOf(QelSavedCharacter hero) => [Of(hero), Of(hero, countsAll: true)];

    static string Of(QelSavedCharacter hero, bool countsAll)
    {
        using var text = FieldJson.Write(hero);
        var reader = new Utf8JsonReader(text.Bytes.Span);
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        while (reader.Read())
        {
            if (reader.TokenType == JsonTokenType.PropertyName && (Passing.Contains(reader.GetString()!) || !countsAll && SaysNothing(reader)))
                reader.Skip();
            else if (reader.TokenType == JsonTokenType.Number)
                hash.AppendData(BitConverter.GetBytes(reader.GetDouble()));   // some services hold them so, and round large ones
            else hash.AppendData(reader.ValueSpan);
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 8));
    }

    static bool SaysNothing(Utf8JsonReader field)
    {
        field.Read();
        return field.TokenType switch
        {
            JsonTokenType.False => true,
            JsonTokenType.Number => field.GetDouble() == 0,
            JsonTokenType.String => field.ValueSpan.IsEmpty,
            JsonTokenType.StartArray => field.Read() && field.TokenType == JsonTokenType.EndArray,
            _ => false,
        };
    }
}
