using Silk.NET.OpenGL;

namespace Engine;

// What a list needs in the driver, and its batches one after another.
sealed unsafe partial class WorldRenderer
{
    readonly BonePalettes _palettes = new();
    readonly ValueBlocks _blocks;
    readonly uint _paletteTexture;
    int _paletteRows, _sentBones, _firstInstance;

    /// <summary>Sends the bones that have come since it was called last in this frame.</summary>
    void UploadPalettes()
    {
        const int Width = BonePalettes.Width;
        int from = _sentBones / Width, rows = (_palettes.Count + Width - 1) / Width - from;
        if (_sentBones == _palettes.Count) return;
        _sentBones = _palettes.Count;
        var gl = _device.Gl;
        _device.BindTexture(SurfacePrograms.Palette, _paletteTexture);
        if (from + rows > _paletteRows)
        {
            (rows, from) = (from + rows, 0);
            _paletteRows = rows;
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba32f, Width, (uint)rows, 0, PixelFormat.Rgba, PixelType.Float, null);
        }
        int first = _device.Bones.Write<Vector4>(_palettes.Rows.AsSpan(from * Width, rows * Width));
        gl.BindBuffer(BufferTargetARB.PixelUnpackBuffer, _device.Bones.Id);
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, from, Width, (uint)rows, PixelFormat.Rgba, PixelType.Float, (void*)(first * sizeof(Vector4)));
        gl.BindBuffer(BufferTargetARB.PixelUnpackBuffer, 0);
    }

    /// <summary>Everything that a list needs in the driver. Returns where the values of a further material are.</summary>
    int Upload(DrawList list, Material? further = null)
    {
        UploadPalettes();
        _firstInstance = _device.Instances.Write<Instance>(list.Instances.AsSpan(0, list.InstanceCount));
        _blocks.Begin(_frame);
        foreach (ref var batch in list.Batches.AsSpan(0, list.BatchCount)) batch.Block = _blocks.Add(batch.Material, batch.Overrides);
        int block = further is null ? 0 : _blocks.Add(further);
        _blocks.Upload();
        return block;
    }

    /// <summary>Draws what throws shadows, as the sun sees it.</summary>
    public void DrawCasters(DrawList list, in DrawList.View view, in Matrix4x4 toMap)
    {
        list.Fill(_candidates, view, _palettes);
        _frame.Camera = toMap;
        Upload(list);
        foreach (int number in list.Order[..list.SolidCount])
        {
            ref var batch = ref list.Batches[number];
            var switches = SurfaceSwitches.DepthOnly | (batch.IsSkinned ? SurfaceSwitches.Skinned : 0);
            if (_programs.Get(batch.Material, switches) is not { } program) continue;
            _device.Use(program.Id);
            DrawBatch(list, batch, needsPictures: batch.Material.IsOn("_ALPHATEST_ON"));
        }
    }

    void DrawBatches(DrawList list, int from, int to, SurfaceSwitches switches)
    {
        TriangleFace? culled = null;
        _device.BindTexture(SurfacePrograms.Palette, _paletteTexture);
        foreach (int number in list.Order[from..to])
        {
            ref var batch = ref list.Batches[number];
            var own = (batch.IsSkinned ? SurfaceSwitches.Skinned : 0) | (batch.IsVeiled ? SurfaceSwitches.Veiled : 0);
            if (_programs.Get(batch.Material, switches | own) is not { } program) continue;
            TriangleFace? hidden = batch.Material.GetNumber(Prop.Cull) < 0.5f ? null : batch.IsMirrored ? TriangleFace.Front : TriangleFace.Back;
            if (hidden != culled) Cull(culled = hidden);
            _device.Use(program.Id);
            DrawBatch(list, batch);
        }
        Cull(null);
    }

    void Cull(TriangleFace? side)
    {
        if (side is { } face)
        {
            _device.Gl.Enable(EnableCap.CullFace);
            _device.Gl.CullFace(face);
        }
        else _device.Gl.Disable(EnableCap.CullFace);
    }

    void DrawBatch(DrawList list, in Batch batch, bool needsPictures = true)
    {
        var material = batch.Material;
        if (material.AwaitsPictures()) return;
        if (needsPictures) BindPictures(batch);
        _blocks.Use(batch.Block, material);
        var piece = batch.Piece.IndexCount > 0 ? batch.Piece : GpuMesh.PieceOf(_device, batch.Mesh, batch.SubMesh);
        int first = _firstInstance + batch.First;
        if (batch.StretchCount == 0) GpuMesh.Draw(_device, piece, first, batch.Count);
        foreach (var (index, count) in list.StretchesOf(batch))
            GpuMesh.Draw(_device, piece with { FirstIndex = piece.FirstIndex + index, IndexCount = count }, first, batch.Count);
    }

    void BindPictures(in Batch batch)
    {
        var textures = batch.Material.Textures;
        for (int i = 0; i < textures.Length; i++) _device.Show(SurfacePrograms.FirstPicture + i, GpuTexture.Of(_device, textures[i]));
        if (batch.Overrides == null) return;
        foreach (var (prop, _, texture, isTexture) in batch.Overrides.Entries)
            if (isTexture && batch.Material.Shader.SlotOf(prop) is >= 0 and var slot)
                _device.Show(SurfacePrograms.FirstPicture + slot, GpuTexture.Of(_device, texture));
    }
}
