using System.Buffers;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Engine;

/// <summary>
/// Records with public fields as JSON and back. Written: every field in the order of its declaration, those of base classes first, compact,
/// absent texts and lists as empty ones. Read: by name; unknown keys are passed over, missing ones leave what the constructor set, and lists have
/// no gaps: an entry that is null is left out.
/// </summary>
/// <remarks>
/// The code for each record is generated. A program keeps one class derived from <see cref="JsonSerializerContext"/> that names its root
/// records, with IncludeFields and the generation mode Metadata, and hands it to <see cref="Know"/> when the module is loaded. The records
/// inside a root record need no line of their own.
/// </remarks>
public static class FieldJson
{
    static readonly List<IJsonTypeInfoResolver> Contexts = [];
    static JsonSerializerOptions? _options;
    [ThreadStatic] static Utf8JsonWriter? _writer;

    static readonly JsonWriterOptions WriterOptions = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true };

    public static void Know(JsonSerializerContext context)
    {
        lock (Contexts)
        {
            Contexts.Add(context);
            _options = null;
        }
    }

    /// <summary>The record as UTF-8 in a borrowed buffer: dispose it when the bytes are where they belong.</summary>
    public static JsonText Write<T>(T record) where T : class
    {
        var text = new JsonText();
        var writer = _writer ??= new(text, WriterOptions);
        writer.Reset(text);
        try
        {
            JsonSerializer.Serialize(writer, record, InfoOf<T>());
            return text;
        }
        catch
        {
            text.Dispose();
            _writer = null;
            throw;
        }
    }

    public static string WriteText<T>(T record) where T : class
    {
        using var text = Write(record);
        return Encoding.UTF8.GetString(text.Bytes.Span);
    }

    /// <summary>Null for an empty text. Throws a <see cref="JsonException"/> when it is no JSON or its values do not fit the fields.</summary>
    public static T? Read<T>(ReadOnlySpan<byte> text) where T : class
    {
        if (text.StartsWith("\uFEFF"u8)) text = text[3..];
        return text.Trim(" \t\r\n"u8).IsEmpty ? null : JsonSerializer.Deserialize(text, InfoOf<T>());
    }

    public static T? Read<T>(string text) where T : class
    {
        byte[] bytes = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(text.Length));
        try { return Read<T>(bytes.AsSpan(0, Encoding.UTF8.GetBytes(text, bytes))); }
        finally { ArrayPool<byte>.Shared.Return(bytes); }
    }

    /// <summary>Null also for a text that cannot be read: for messages of others.</summary>
    public static T? TryRead<T>(string text) where T : class
    {
        try { return Read<T>(text); }
        catch (JsonException) { return null; }
    }

    static JsonTypeInfo<T> InfoOf<T>()
    {
        if ((_options ?? MakeOptions()).TryGetTypeInfo(typeof(T), out var info)) return (JsonTypeInfo<T>)info;

        // Nothing else of its module may have run yet.
        System.Runtime.CompilerServices.RuntimeHelpers.RunModuleConstructor(typeof(T).Module.ModuleHandle);
        if ((_options ?? MakeOptions()).TryGetTypeInfo(typeof(T), out info)) return (JsonTypeInfo<T>)info;
        throw new InvalidOperationException($"{typeof(T).Name} is no known root record: name it in the program's JsonSerializerContext.");
    }

    static JsonSerializerOptions MakeOptions()
    {
        lock (Contexts)
        {
            return _options ??= new()
            {
                IncludeFields = true,
                Encoder = WriterOptions.Encoder,
                Converters = { new FiniteNumbers() },
                TypeInfoResolver = JsonTypeInfoResolver.Combine([.. Contexts]).WithAddedModifier(KeepToFields),
            };
        }
    }

    static void KeepToFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        var fields = type.Properties.Where(p => p.AttributeProvider is FieldInfo).OrderBy(p => Depth(p.DeclaringType)).ToArray();
        type.Properties.Clear();
        foreach (var field in fields)
        {
            type.Properties.Add(field);
            var kind = field.PropertyType;
            if (kind == typeof(string)) NeverNull(field, () => "");
            else if (kind.IsArray) NeverNull(field, () => Array.CreateInstance(kind.GetElementType()!, 0));
            else if (kind.IsAssignableTo(typeof(System.Collections.IList))) NeverNull(field, () => Activator.CreateInstance(kind)!);
        }
    }

    static int Depth(Type type) => type.BaseType == null ? 0 : Depth(type.BaseType) + 1;

    static void NeverNull(JsonPropertyInfo field, Func<object> makeEmpty)
    {
        if (field is not { Get: { } get, Set: { } set }) return;
        object? empty = null;
        field.Get = record => get(record) ?? (empty ??= makeEmpty());
        field.Set = (record, value) =>
        {
            if (value != null) set(record, WithoutGaps(value));
        };
    }

    static object WithoutGaps(object value)
    {
        if (value is object?[] array && Array.IndexOf(array, null) >= 0)
        {
            object[] kept = [.. array.OfType<object>()];
            value = Array.CreateInstance(array.GetType().GetElementType()!, kept.Length);
            kept.CopyTo((Array)value, 0);
        }
        else if (value is System.Collections.IList { IsFixedSize: false } list && value.GetType().GenericTypeArguments is [{ IsValueType: false }])
            for (int i = list.Count - 1; i >= 0; i--) if (list[i] == null) list.RemoveAt(i);
        return value;
    }

    /// <summary>
    /// JSON has no word for a number gone wrong, and one such number must not stop a profile from being saved. One that is too large to be read
    /// would be such a number.
    /// </summary>
    sealed class FiniteNumbers : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Finite(reader.GetSingle());
        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) => writer.WriteNumberValue(Finite(value));

        static float Finite(float value) => float.IsFinite(value) ? value : 0;
    }
}

/// <summary>JSON in a borrowed buffer.</summary>
public sealed class JsonText : IBufferWriter<byte>, IDisposable
{
    byte[] _buffer = ArrayPool<byte>.Shared.Rent(1 << 14);
    int _length;

    public ReadOnlyMemory<byte> Bytes => _buffer.AsMemory(0, _length);

    public void Dispose()
    {
        byte[] buffer = _buffer;
        (_buffer, _length) = ([], 0);
        if (buffer.Length > 0) ArrayPool<byte>.Shared.Return(buffer);
    }

    void IBufferWriter<byte>.Advance(int count) => _length += count;

    Memory<byte> IBufferWriter<byte>.GetMemory(int sizeHint)
    {
        int needed = _length + Math.Max(sizeHint, 1);
        if (needed > _buffer.Length)
        {
            byte[] larger = ArrayPool<byte>.Shared.Rent(Math.Max(needed, _buffer.Length * 2));
            Bytes.CopyTo(larger);
            ArrayPool<byte>.Shared.Return(_buffer);
            _buffer = larger;
        }
        return _buffer.AsMemory(_length);
    }

    Span<byte> IBufferWriter<byte>.GetSpan(int sizeHint) => ((IBufferWriter<byte>)this).GetMemory(sizeHint).Span;
}
