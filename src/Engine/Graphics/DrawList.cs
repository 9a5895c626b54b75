namespace Engine;

/// <summary>
/// What a camera or the sun sees: culled, grouped and sorted, without any driver. Solid things (order up to 2500) come by order and kind,
/// then near first; clear ones by order, then far first; faded ones last, bodies before trees.
/// </summary>
sealed partial class DrawList
{
    public const int LastSolid = 2500;
    const int TableBits = 12, TableSize = 1 << TableBits, AfterAll = 1 << 20;

    struct Entry
    {
        public int Candidate, Batch;
        public float Yields;

        /// <summary>Its instance lies with the candidates.</summary>
        public bool IsKnown;
    }

    static int _lists;   // made so far, by all

    readonly short[] _table = new short[TableSize];   // numbers of shared batches, from 1 on
    Entry[] _entries = new Entry[1024];
    int _entryCount, _number;
    float _reach, _toOpponent;   // to a little behind the subject; 0 without an opponent
    float _lampsOnBodies;
    int[] _order = new int[256];
    long[] _keys = new long[256];

    public Batch[] Batches = new Batch[256];
    public Instance[] Instances = new Instance[1024];
    public int BatchCount, InstanceCount, SolidCount, FadedCount;

    /// <summary>Batches in the order of drawing; the first <see cref="SolidCount"/> are solid, the last <see cref="FadedCount"/> faded.</summary>
    public ReadOnlySpan<int> Order => _order.AsSpan(0, BatchCount);

    /// <summary>What the list is made for.</summary>
    /// <param name="Hidden">Begun for this eye: what it hides is left out. Null: all is drawn.</param>
    public record struct View(Frustum Frustum, Vector3 Eye, int LayerMask, float[]? LayerDistances, bool IsForShadow = false, bool StillOnly = false,
        Vector3? Subject = null, float Opening = 0, float FloorBelow = 0, Opponent Opponent = default, bool IsPortrait = false,
        DepthPicture? Hidden = null)
    {
        public readonly int Frame = Clock.Frame;

        /// <summary>Also whoever gives way before the player's eye.</summary>
        public readonly bool ShowsWhole => IsForShadow || IsPortrait;
    }

    public void Fill(Candidates candidates, in View view, BonePalettes palettes)
    {
        (_entryCount, BatchCount, InstanceCount, SolidCount, FadedCount) = (0, 0, 0, 0, 0);
        _number = ++_lists;
        Array.Clear(_table);
        _reach = view.Subject is { } subject ? Vector3.Distance(subject, view.Eye) * 1.15f : 0;
        _toOpponent = view.Opponent.Weight > 0 ? Vector3.Distance(view.Opponent.Middle, view.Eye) : 0;
        float detailDistance = Quality.Current.DetailDistance;
        if (view.Hidden != null) PaintHiders(candidates, view, palettes, detailDistance);
        var all = candidates.All;
        for (int i = 0; i < all.Length; i++)
        {
            ref var it = ref all[i];
            if (!IsSeen(it, view, out float distance)) continue;
            it.SeenInFrame = view.Frame;   // also behind a wall, or it would step out from there as it was when it vanished
            float far = distance / detailDistance;
            if (IsHidden(it, far, view)) continue;
            bool mayGiveWay = distance < _reach || distance < _toOpponent;
            if ((it.IsBody || !mayGiveWay) && candidates.KnowsLook(i, far, palettes)) Repeat(i, candidates.SightOf(i), distance, view);
            else LookAt(it.Renderer, it.Bounds, distance, far, view);
        }
        AddLights(view.Eye);
        Place();
        foreach (ref var entry in _entries.AsSpan(0, _entryCount)) Write(entry, candidates, palettes);
        _stretches.Clear();
        if (view.Hidden != null) ChoosePatches(view);
        Sort();
    }

    static bool IsSeen(in Candidates.Candidate it, in View view, out float distance)
    {
        distance = 0;
        if ((view.LayerMask & 1 << it.Layer) == 0 || view.StillOnly && it.IsBody) return false;

        // Who stands in his box may fall over, leap or stretch far out of it.
        if (!view.Frustum.Sees(it.Bounds, it.IsBody ? it.Bounds.Size.Length() * 0.5f : 0)) return false;
        distance = MathF.Sqrt(it.Bounds.SquaredDistance(view.Eye));
        if (view.LayerDistances?[it.Layer] is > 0 and var limit && distance > limit) return false;
        return !view.IsForShadow || it.CastsShadow;
    }

    void LookAt(Renderer renderer, in Bounds bounds, float distance, float far, in View view)
    {
        if (!view.IsForShadow) renderer.FaceEye(view.Eye);
        if (renderer.FormAt(far) is not { Gone: false } mesh) return;

        var materials = renderer.Materials;
        if (materials.Length == 0) return;
        bool isVeiled = false, isScenery = !renderer.Opacity.HasValue;
        float yields = GivingWay.Wall, opacity = view.ShowsWhole ? 1 : renderer.Opacity ?? 1;
        if (isScenery && distance < _reach)
        {
            (yields, opacity, isVeiled) = GivingWay.Of(renderer, mesh, bounds, distance, view.Eye, view.Subject!.Value);
            if (opacity <= 0) return;
            isVeiled |= distance < view.Opening;
            if (renderer.Opened > 0) opacity *= 1 - renderer.Opened;
        }
        if (isScenery && distance < _toOpponent) opacity = MathF.Min(opacity, GivingWay.LeftBefore(view.Opponent, renderer, mesh, bounds, view.Eye));
        for (int part = 0; part < mesh.PartCount; part++)
        {
            if (mesh.MaterialOf(part, materials) is not { } material || !IsDrawn(material, view.IsForShadow)) continue;
            if (renderer.Opened > 0 && view.Subject.HasValue && material.Order <= LastSolid)
                Add(renderer, mesh, part, material, distance, isVeiled: true, -view.FloorBelow, 1, view.IsForShadow);
            if (opacity <= 0) continue;
            if (renderer is QuadRenderer { JoinsOthers: true } light) Join(light, material, distance);
            else Add(renderer, mesh, part, material, distance, isVeiled, yields, material.Order > LastSolid ? 1 : opacity, view.IsForShadow);
        }
    }

    static bool IsDrawn(Material material, bool isForShadow) => !material.Gone && !(isForShadow && material.Order > LastSolid);

    void Add(Renderer renderer, Mesh mesh, int part, Material material, float distance, bool isVeiled, float yields, float opacity,
        bool isForShadow)
    {
        int number = FindBatch(new()
        {
            Mesh = mesh,
            SubMesh = part,
            Material = material,
            Overrides = OverridesOf(renderer.OverridesOrNull, material, isForShadow),
            IsMirrored = renderer.IsMirrored,
            IsVeiled = isVeiled && (material.Order <= LastSolid ? yields < GivingWay.Whole : material.Shader.Family == "sprite"),
            Opacity = opacity,
            IsBody = renderer.Opacity.HasValue,
            Distance = distance,
        }, mesh.Id);
        Enter(new() { Candidate = renderer.ListSlot, Batch = number, Yields = yields });
    }

    /// <summary>What one of many equals has of its own changes its look; its shadow only where holes are cut into the surface.</summary>
    static MaterialOverrides? OverridesOf(MaterialOverrides? own, Material material, bool isForShadow) =>
        own is { IsEmpty: false } && (!isForShadow || material.IsOn("_ALPHATEST_ON")) ? own : null;

    void Enter(in Entry entry)
    {
        Batches[entry.Batch].Count++;
        if (_entryCount == _entries.Length) Array.Resize(ref _entries, _entryCount * 2);
        _entries[_entryCount++] = entry;
    }

    /// <summary>Clear and faded things are drawn one by one.</summary>
    int FindBatch(in Batch batch, int mesh) => batch.Material.Order > LastSolid || batch.Opacity < 1 ? NewBatch(batch) : SharedBatch(batch, mesh);

    int NewBatch(in Batch batch)
    {
        if (BatchCount == Batches.Length) Array.Resize(ref Batches, BatchCount * 2);
        Batches[BatchCount] = batch;
        return BatchCount++;
    }

    int SharedBatch(in Batch batch, int mesh)
    {
        int kind = (batch.IsMirrored ? 3 : 0) + (batch.IsVeiled ? 5 : 0);
        int look = batch.Material.Id * 17 + (batch.Overrides?.Hash ?? 0);
        uint at = (uint)(mesh * 31 + look + batch.SubMesh * 7 + kind) * 2654435761u >> 32 - TableBits;
        for (; ; at = at + 1 & TableSize - 1)
        {
            int number = _table[at] - 1;
            if (number < 0)
            {
                number = NewBatch(batch);
                if (number < TableSize / 2) _table[at] = (short)(number + 1);
                return number;
            }
            ref var known = ref Batches[number];
            if (!ReferenceEquals(known.Mesh, batch.Mesh) || !ReferenceEquals(known.Material, batch.Material) || known.SubMesh != batch.SubMesh
                || known.IsMirrored != batch.IsMirrored || known.IsVeiled != batch.IsVeiled
                || !MaterialOverrides.AreAlike(known.Overrides, batch.Overrides)) continue;
            known.Distance = MathF.Min(known.Distance, batch.Distance);
            return number;
        }
    }

    void Place()
    {
        for (int i = 0; i < BatchCount; i++)
        {
            Batches[i].First = InstanceCount;
            InstanceCount += Batches[i].Count;
            Batches[i].Count = 0;
        }
        _lampsOnBodies = Atmosphere.Current.LampsOnBodies;
        if (InstanceCount > Instances.Length) Instances = new Instance[Math.Max(InstanceCount, Instances.Length * 2)];
    }

    void Write(in Entry entry, Candidates candidates, BonePalettes palettes)
    {
        ref var batch = ref Batches[entry.Batch];
        ref var instance = ref Instances[batch.First + batch.Count++];
        if (!entry.IsKnown)
        {
            instance = new(candidates.All[entry.Candidate].Renderer, batch.Mesh, entry.Yields);
            return;
        }
        ref readonly var sight = ref candidates.SightOf(entry.Candidate);
        instance = sight.Instance;
        if (sight.Palette is null) return;
        instance.Extra.X *= _lampsOnBodies;
        instance.Extra.Z = palettes.RowOf(sight.Palette);
    }

    void Sort()
    {
        if (_order.Length < BatchCount) (_order, _keys) = (new int[Batches.Length], new long[Batches.Length]);
        for (int i = 0; i < BatchCount; i++)
        {
            ref var batch = ref Batches[i];
            int order = batch.Opacity == 1 ? batch.Material.Order : batch.IsBody ? AfterAll : AfterAll + 1;
            bool isSolid = order <= LastSolid;
            if (isSolid) SolidCount++;
            else if (order >= AfterAll) FadedCount++;
            uint distance = BitConverter.SingleToUInt32Bits(batch.Distance);
            _keys[i] = (long)order << 40 | (isSolid ? (long)KindOf(batch) << 24 | distance >> 7 : ~distance);
            _order[i] = i;
        }
        Array.Sort(_keys, _order, 0, BatchCount);
    }

    /// <summary>
    /// Where in the order the faded thing ends that begins there. Bodies count as one with all that they wear; each tree stands for itself, or the
    /// next one would be missing behind it.
    /// </summary>
    public int EndOfFaded(int from)
    {
        ref var first = ref Batches[_order[from]];
        int end = from + 1;
        for (; end < BatchCount; end++)
        {
            ref var next = ref Batches[_order[end]];
            if (next.IsBody != first.IsBody || !first.IsBody && next.Distance != first.Distance) break;
        }
        return end;
    }

    /// <summary>
    /// Things of one kind have the same program and show the same sides: to change these costs a driver more than some points that are drawn twice.
    /// The land comes last, as its points cost most and paving and houses cover many of them.
    /// </summary>
    static uint KindOf(in Batch batch)
    {
        var material = batch.Material;
        bool isLand = material.Shader.Family == "terrain";
        uint form = (batch.IsSkinned ? 0u : 2) | (batch.IsVeiled && !isLand ? 0u : 1), shader = isLand ? 63 : (uint)material.Shader.Number & 63;
        uint sides = material.GetNumber(Prop.Cull) < 0.5f ? 0u : batch.IsMirrored ? 1u : 2;
        return form << 14 | shader << 8 | (material.KeywordBits & 63) << 2 | sides;
    }
}
