using System.Text.Json;
using System.Text.Json.Serialization;

namespace Client;

/// <summary>
/// The gold that a hero carries. Only his purse changes it, and nobody has to remember that a change must be saved and shown: the profile is
/// written at the beginning of the next frame, unless the deed that moves the gold saves it earlier. In the file the purse is a bare number.
/// </summary>
[JsonConverter(typeof(Form))]
public sealed class Purse
{
    public long Gold { get; private set; }

    /// <summary>Told after each change. Whoever shows this hero's gold sets it.</summary>
    internal Action? Changed { get; set; }

    /// <summary>
    /// False, and nothing is taken, when there is too little. Asked after all that may refuse and before anything is given; the build refuses who
    /// does not listen. What costs less than nothing is free.
    /// </summary>
    public bool Pay(long price)
    {
        if (price > Gold) return false;
        if (price > 0) Change(-price);
        return true;
    }

    /// <summary>May be negative; the purse never is.</summary>
    public void Give(long gold)
    {
        if (gold != 0) Change(Math.Max(gold, -Gold));
    }

    void Change(long by)
    {
        Gold += by;
        QelSaveProfileStore.SaveSoon();
        Changed?.Invoke();
    }

    internal sealed class Form : JsonConverter<Purse>
    {
        public override bool HandleNull => true;   // no number: the file is damaged

        /// <summary>Old files may hold a debt, which is forgiven.</summary>
        public override Purse Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            new() { Gold = Math.Max(reader.GetInt64(), 0) };

        public override void Write(Utf8JsonWriter writer, Purse value, JsonSerializerOptions options) => writer.WriteNumberValue(value.Gold);
    }
}
