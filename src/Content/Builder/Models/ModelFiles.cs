using Engine;
using Studio;

namespace Content;

/// <summary>All that the art libraries hand over, as files of the game's bundles.</summary>
static class ModelFiles
{
    static readonly (string Folder, string Bundle)[] Bundles =
    [
        ("res/char/china/", "models_chars_ch"), ("res/char/europe/", "models_chars_eu"), ("res/mob/china/", "models_mobs_east"),
        ("res/mob/europe/", "models_mobs_west"), ("res/npc/", "models_npcs_cos"), ("res/cos/", "models_npcs_cos"),
        ("res/nature/", "models_npcs_cos"), ("res/item/", "models_items"), ("res/fx_bms/", "models_fx"), ("res/", "models_props"),
    ];

    /// <summary>The bundle in which the game finds the model of that name.</summary>
    public static string BundleOf(string model) => Array.Find(Bundles, b => model.StartsWith(b.Folder)).Bundle;

    /// <summary>Bit by bit, while the libraries work: all pictures together would need half a gigabyte.</summary>
    public static IEnumerable<(string Bundle, BundleFile File)> Make(IEnumerable<Model> models)
    {
        var pictures = new Dictionary<string, ModelPictures>();
        var ready = new Queue<BundleFile>();
        foreach (var (near, far) in WithFarForms(models))
        {
            string bundle = BundleOf(near.Name);
            if (!pictures.TryGetValue(bundle, out var known)) pictures[bundle] = known = new() { Keep = ready.Enqueue };
            var template = ModelTemplate.Make(near, known, far);
            yield return (bundle, new(near.Name, TemplateFile.Write(template, t => t.Name)));
            while (ready.TryDequeue(out var picture)) yield return (bundle, picture);
        }
    }

    /// <summary>The far form of somebody follows the near one and becomes part of it.</summary>
    static IEnumerable<(Model Near, Model? Far)> WithFarForms(IEnumerable<Model> models)
    {
        Model? near = null;
        foreach (var model in models)
        {
            bool belongs = near != null && model.Name == near.Name.Replace(".bsr", "_far.bsr");
            if (near != null) yield return (near, belongs ? model : null);
            near = belongs ? null : model;
        }
        if (near != null) yield return (near, null);
    }
}
