namespace Client;

// Who wears a whole set is one simple piece in a crowd: one draw in place of ten, and one for all who wear the same.
public sealed partial class QelCharacterAssembler
{
    [AllowNull] SkinnedRenderer _farSmr;
    bool _isSeenFromAfar;

    /// <summary>The simple form of what is worn now.</summary>
    string? _farPath;

    /// <summary>The parts of the near form that it stands for.</summary>
    readonly List<Renderer> _nearParts = [];

    /// <summary>Takes the simple form where there is one, until the clothes change. Returns whether it does.</summary>
    public bool ShowFromAfar(bool isFar)
    {
        if (isFar == _isSeenFromAfar) return isFar;
        if (isFar && !PrepareFarForm()) return false;
        _isSeenFromAfar = _farSmr.IsShown = isFar;
        foreach (var part in _nearParts) if (part) part.IsShown = !isFar;
        return isFar;
    }

    void ForgetFarForm()
    {
        (_farSmr, _isSeenFromAfar, _farPath) = (null, false, null);
        _nearParts.Clear();
    }

    bool PrepareFarForm()
    {
        if (!_charRoot || _farPath == null) return false;
        foreach (var costume in (ReadOnlySpan<SkinnedRenderer?>)[_avatarDressSmr, _avatarHatSmr, _avatarAttachSmr, _avatarSpiritSmr, _avatarFlagSmr,
            _jobSuitSmr])
            if (costume && costume.Node.IsActiveSelf) return false;
        var template = Catalog.GetModelPrefab(_farPath);
        if (!template) return false;
        _nearParts.Clear();
        foreach (var (part, _, _) in _bodyRenderers) _nearParts.Add(part);
        foreach (var slot in (ReadOnlySpan<SkinnedRenderer?>)[_headSlotSmr, _shoulderSlotSmr, _chestSlotSmr, _legsSlotSmr, _handsSlotSmr,
            _feetSlotSmr])
            if (slot) slot.Node.Collect(_nearParts);
        var whole = PiecesOf(template).First();
        _farSmr = SkinBelow(_charRoot, "__FromAfar");
        (_farSmr.Mesh, _farSmr.Materials) = (template.Meshes[whole.Mesh], Array.ConvertAll(whole.Materials, m => (Material?)template.Materials[m]));
        foreach (var material in _farSmr.Materials) Tune(material, SurfaceOf(_farPath));
        return true;
    }

    /// <summary>Null unless all six pieces are of one set.</summary>
    /// <param name="pieces">Their models, such as "res/item/china/man_item/heavy_01_ba.bsr".</param>
    static string? FarPathOf(ReadOnlySpan<string> pieces)
    {
        string set = "";
        foreach (string piece in pieces)
        {
            string path = QelAssetCatalog.NormalizeKey(piece);
            int end = path.LastIndexOf('_');
            if (end < 0 || (set.Length > 0 && !path.AsSpan(0, end).SequenceEqual(set))) return null;
            set = path[..end];
        }
        return set.Split('/') is ["res", "item", var country, var wardrobe, var style] && wardrobe.EndsWith("_item", StringComparison.Ordinal)
            ? $"res/char/{country}/far/{wardrobe[..^5]}_{style}.bsr"
            : null;
    }
}
