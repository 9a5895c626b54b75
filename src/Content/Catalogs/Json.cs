using System.Collections.Concurrent;
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text;

namespace GameData;

/// <summary>
/// Writes records as JSON. A public field is a key of the same name; values that the reader assumes anyway are left out, so a record's initial
/// values must be the reader's. Lists of records take one line each.
/// </summary>
static class Json
{
    sealed record Shape(FieldInfo[] Fields, object Usual);
    static readonly ConcurrentDictionary<Type, Shape> Shapes = [];

    static Shape Of(Type type) => Shapes.GetOrAdd(type,
        t => new([.. t.GetFields(BindingFlags.Public | BindingFlags.Instance).OrderBy(f => f.MetadataToken)], Activator.CreateInstance(t)!));

    /// <summary>A whole file: every list of the root is written, even an empty one.</summary>
    public static string File(object root)
    {
        var text = new StringBuilder("{");
        string between = "\n";
        foreach (var field in Of(root.GetType()).Fields)
        {
            if (field.GetValue(root) is not { } value) continue;
            text.Append(between).Append('"').Append(field.Name).Append("\":");
            if (value is Array { Length: > 0 } list && list.GetValue(0) is not (ValueType or string))
            {
                text.Append("[\n");
                for (int i = 0; i < list.Length; i++)
                {
                    Put(text, list.GetValue(i)!);
                    text.Append(i + 1 < list.Length ? ",\n" : "\n]");
                }
            }
            else Put(text, value);
            between = ",\n";
        }
        return text.Append("\n}\n").ToString();
    }

    static void Put(StringBuilder text, object value)
    {
        switch (value)
        {
            case string s:
                text.Append('"').Append(JavaScriptEncoder.UnsafeRelaxedJsonEscaping.Encode(s)).Append('"');
                break;
            case bool b:
                text.Append(b ? "true" : "false");
                break;
            case float f:
                text.Append(f.ToString("0.####", CultureInfo.InvariantCulture));
                break;
            case IFormattable n when value.GetType().IsPrimitive:
                text.Append(n.ToString(null, CultureInfo.InvariantCulture));
                break;
            case IEnumerable list:
                string between = "[";
                foreach (var entry in list)
                {
                    text.Append(between);
                    Put(text, entry);
                    between = ",";
                }
                text.Append(between == "[" ? "[]" : "]");
                break;
            default:
                var shape = Of(value.GetType());
                between = "{";
                foreach (var field in shape.Fields)
                {
                    var now = field.GetValue(value);
                    if (now is null || now.Equals(field.GetValue(shape.Usual)) || now is Array { Length: 0 }) continue;
                    text.Append(between).Append('"').Append(field.Name).Append("\":");
                    Put(text, now);
                    between = ",";
                }
                text.Append(between == "{" ? "{}" : "}");
                break;
        }
    }
}
