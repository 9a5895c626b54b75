/*
 * Pins down the JSON that FieldJson writes and what it makes of incomplete or broken text. Letter
 * inherits from Parcel and holds numbers, texts, lists and nested records, so one type covers the
 * cases. The type information generated in TestRecords is handed to FieldJson once, before the
 * first test needs it.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Tests;

/// <summary>The root records of these tests: a program has one such class for all of its own.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(Letter))]
sealed partial class TestRecords : JsonSerializerContext;

/// <summary>
/// The defaults are neither zero nor empty, so a test can tell a value left alone from one that was
/// cleared. Inherited fields come first in the text.
/// </summary>
class Parcel
{
    public int weight = 7;
    public string label = "none";
}

sealed class Letter : Parcel
{
    public long sentTicks;
    public float x = 1.5f;
    public List<int> stamps = [1, 2];
    public Parcel[] parcels = [];
    public Parcel? enclosed;
    public bool IsHeavy => weight > 100;
}

public sealed class FieldJsonTests
{
    /// <summary>
    /// A static constructor runs before the first use of the class, so the records are known
    /// whichever test comes first.
    /// </summary>
    static FieldJsonTests() => FieldJson.Know(TestRecords.Default);

    [Fact]
    public void WritesEveryFieldInOrderAndNothingElse()
    {
        // Null texts and lists become empty ones and NaN becomes 0, but a null record stays null.
        // The property IsHeavy must not show up.
        var letter = new Letter { sentTicks = 638_999_999_999_999_999, label = null!, stamps = null!, parcels = null!, x = float.NaN };
        Assert.Equal("""{"weight":7,"label":"","sentTicks":638999999999999999,"x":0,"stamps":[],"parcels":[],"enclosed":null}""",
            FieldJson.WriteText(letter));
        letter = new() { label = "Thư \"gấp\" 🌙", parcels = [new() { weight = 2 }], x = 0.1f };
        string text = FieldJson.WriteText(letter);
        // Vietnamese letters stay readable and only the quotes are escaped. The moon is left out
        // here and checked by reading the text back.
        Assert.Contains("""
            "label":"Thư \"gấp\" 
            """.Trim(), text);
        var back = FieldJson.Read<Letter>(text)!;
        Assert.Equal((letter.label, 0.1f, 2), (back.label, back.x, back.parcels[0].weight));
    }

    [Fact]
    public void MissingAndAbsentValuesKeepWhatTheConstructorSet()
    {
        // A null for the label or the stamps counts like a missing value, inside the enclosed
        // record as well: its label stays "none".
        var letter = FieldJson.Read<Letter>("""
            {"sentTicks":638999999999999999,"unknown":{"a":[1]},"label":null,"stamps":null,"enclosed":{"weight":3}}
            """)!;
        Assert.Equal(638_999_999_999_999_999, letter.sentTicks);
        Assert.Equal((7, "none", 1.5f), (letter.weight, letter.label, letter.x));
        Assert.Equal([1, 2], letter.stamps);
        Assert.Equal((3, "none"), (letter.enclosed!.weight, letter.enclosed.label));
    }

    [Fact]
    public void TellsNothingFromNonsense()
    {
        Assert.Null(FieldJson.Read<Letter>(" \n"));
        Assert.Equal(4, FieldJson.Read<Letter>("\uFEFF{\"weight\":4}"u8)!.weight);
        Assert.Throws<JsonException>(() => FieldJson.Read<Letter>("<html>"));
        Assert.Throws<JsonException>(() => FieldJson.Read<Letter>("""{"weight":"heavy"}"""));
        Assert.Null(FieldJson.TryRead<Letter>("<html>"));
        // The number is too large for a float. The result is 0 and not the default 1.5, so the
        // field was really set.
        Assert.Equal(0, FieldJson.Read<Letter>("""{"x":-1e999}""")!.x);
    }
}
