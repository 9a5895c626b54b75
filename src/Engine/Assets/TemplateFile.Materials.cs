/*
 * Turns a material into bytes and back, using the same record whether it stands alone or inside a
 * template. Names go into a Texts table and the record holds only their indexes, so the table must
 * be complete before it is written and must be read before the record. Reader and writer share no
 * description of the layout: each line of one has to match the order of the other.
 */
namespace Engine;

// Materials: inside templates, and alone for what code asks for by path.
public static partial class TemplateFile
{
    /// <param name="nameOf">Gives the name under which the reader will find a picture.</param>
    public static ReadOnlyMemory<byte> WriteMaterial(Material material, Func<Texture, string> nameOf)
    {
        // The body is written first because that fills the table of texts; the table then goes out
        // ahead of it, where the reader needs it.
        var (to, body, texts) = (new ByteWriter(), new ByteWriter(), new Texts());
        WriteMaterial(body, texts, material, nameOf);
        to.Put(Format);
        texts.WriteTo(to);
        to.PutRaw(body.Written.Span);
        return to.Written;
    }

    public static Material ReadMaterial(ReadOnlySpan<byte> bytes, Func<string, Texture?> find)
    {
        var from = Begin(bytes, "of a material");
        string[] texts = Texts.Read(ref from);
        return ReadMaterial(ref from, texts, find);
    }

    /// <summary>Texts that occur often (names of props, bones, properties) are written once.</summary>
    sealed class Texts
    {
        readonly Dictionary<string, int> _known = [];
        readonly List<string> _all = [];

        public int this[string text]
        {
            // Gives the index of the text and adds the text when it is new: asking for "a", "b",
            // "a" gives 0, 1, 0. Asking therefore changes the table, and a text first asked for
            // after WriteTo is missing from the bytes.
            get
            {
                if (_known.TryGetValue(text, out int index)) return index;
                _known[text] = _all.Count;
                _all.Add(text);
                return _all.Count - 1;
            }
        }

        public void WriteTo(ByteWriter to)
        {
            to.PutCount(_all.Count);
            foreach (string text in _all) to.Put(text);
        }

        public static string[] Read(ref ByteReader from)
        {
            string[] texts = from.MakeRoom<string>();
            for (int i = 0; i < texts.Length; i++) texts[i] = from.GetText();
            return texts;
        }
    }

    static void WriteMaterial(ByteWriter to, Texts texts, Material material, Func<Texture, string> nameOf)
    {
        to.PutCount(texts[material.Name]);
        to.PutCount(texts[material.Shader.Name]);
        to.Put(material.Order);
        to.Put(material.TextureTransform);
        // Only keywords that are on are written; the reader switches on what it finds and leaves
        // the others as the new material has them.
        var keywords = material.Shader.Keywords.Where(material.IsOn).ToArray();
        to.PutCount(keywords.Length);
        foreach (string keyword in keywords) to.PutCount(texts[keyword]);

        // Properties still at the shader's default, and textures that are not set, are left out.
        // If a default in the shader changes later, stored materials that relied on it follow the
        // new one.
        var set = material.Shader.Properties
            .Where(p => p.Kind == PropKind.Texture ? material.GetTexture(p.Prop) != null : material.GetVector(p.Prop) != p.Default).ToArray();
        to.PutCount(set.Length);
        foreach (var (prop, kind, _) in set)
        {
            to.PutCount(texts[prop.ToString()]);
            to.Put(kind == PropKind.Texture);
            if (kind == PropKind.Texture) to.PutCount(texts[nameOf(material.GetTexture(prop)!)]);
            else to.Put(material.GetVector(prop));
        }
    }

    static Material ReadMaterial(ref ByteReader from, string[] texts, Func<string, Texture?> find)
    {
        string name = texts[from.GetCount()];
        var material = new Material(texts[from.GetCount()]) { Name = name };
        int order = from.Get<int>();
        if (order != material.Order) material.Order = order;
        material.TextureTransform = from.Get<Vector4>();
        for (int n = from.GetCount(); n > 0; n--) material.Switch(texts[from.GetCount()], true);
        for (int n = from.GetCount(); n > 0; n--)
        {
            var prop = Prop.Named(texts[from.GetCount()]);
            // The flag tells which form follows: the index of a picture's name, or four floats. A
            // name that find does not know sets the texture to null.
            if (from.Get<bool>()) material.Set(prop, find(texts[from.GetCount()]));
            else material.Set(prop, from.Get<Vector4>());
        }
        return material;
    }
}
