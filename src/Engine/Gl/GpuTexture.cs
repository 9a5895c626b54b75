/*
 * Turns a texture into an OpenGL name that can be drawn with. Callers go through the static Of,
 * which finds or makes the copy held in the texture's Gpu field and has it upload changed pixels,
 * then set wrap and filter, each only where something differs from last time. Pictures drawn by a
 * camera skip all that: their Id is filled in from outside, and RenderedTexture leaves the
 * clean-up to a callback. Uploads and parameters act on the bound texture, so the copy binds
 * itself to unit 0 first.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The driver's copy of a <see cref="Texture"/>. It follows the texture by its version.</summary>
unsafe class GpuTexture : IDisposable
{
    const TextureParameterName MaxAnisotropy = (TextureParameterName)0x84FE;

    readonly Device _device;
    /// <summary>
    /// The host under which Id was made: Of replaces a copy from another one, and Dispose leaves
    /// such a copy's Id alone.
    /// </summary>
    readonly int _host = Host.Number;
    int _version = -1;
    (TextureWrap, TextureWrap, TextureFilter, int, float, bool) _settings;
    bool _hasSteps;

    /// <summary>For pictures that a camera draws, the target fills this in.</summary>
    public uint Id;

    public GpuTexture(Device device) => _device = device;

    /// <summary>The driver's name of the texture, brought up to date.</summary>
    public static uint Of(Device device, Texture? texture, bool repeats = true)
    {
        if (!texture) texture = Texture.White;
        // Nothing is uploaded for these; until Gpu is filled in the answer is 0, which is no
        // texture to OpenGL.
        if (texture is RenderTexture) return texture.Gpu is GpuTexture drawn ? drawn.Id : 0;
        if (texture.Gpu is not GpuTexture copy || copy._host != Host.Number) texture.Gpu = copy = new(device);
        copy.Follow(texture, repeats);
        return copy.Id;
    }

    /// <summary>
    /// Its pixels are not there yet, but sent for, or no camera has drawn it. Who draws leaves out what shows it: a white or black patch would
    /// flash up.
    /// </summary>
    public static bool IsAwaited(Texture? texture)
    {
        if (texture is RenderTexture) return texture.Gpu == null;
        if (!texture || !texture.IsLoading) return false;
        _ = texture.FetchPixels();
        return true;
    }

    void Follow(Texture texture, bool repeats)
    {
        if (_version != texture.Version) Upload(texture);
        int anisotropy = _device.IsSoftware || !Quality.Current.HasAnisotropy ? 1 : texture.Anisotropy;
        // Wrap is kept in the texture, not in the draw: callers that differ in repeats make a
        // repeating texture's settings go to the driver again at each change.
        var wrapU = repeats ? texture.WrapU : TextureWrap.Clamp;
        var wrapV = repeats ? texture.WrapV : TextureWrap.Clamp;
        // _hasSteps counts as a setting because the filter below depends on it: a mipmap filter on
        // a texture without its steps makes it incomplete, and it samples as black.
        var settings = (wrapU, wrapV, texture.Filter, anisotropy, texture.MipBias, _hasSteps);
        if (settings == _settings) return;
        _settings = settings;
        _device.BindTexture(0, Id);
        Set(TextureParameterName.TextureWrapS, Wrap(wrapU));
        Set(TextureParameterName.TextureWrapT, Wrap(wrapV));
        var small = (texture.Filter, _hasSteps) switch
        {
            (TextureFilter.Point, false) => GLEnum.Nearest,
            (TextureFilter.Point, true) => GLEnum.NearestMipmapNearest,
            (_, false) => GLEnum.Linear,
            (TextureFilter.Trilinear, true) when !_device.IsSoftware => GLEnum.LinearMipmapLinear,
            _ => GLEnum.LinearMipmapNearest,
        };
        Set(TextureParameterName.TextureMinFilter, small);
        Set(TextureParameterName.TextureMagFilter, texture.Filter == TextureFilter.Point ? GLEnum.Nearest : GLEnum.Linear);

        // More than 1 can hold a software driver up for minutes.
        _device.Gl.TexParameter(TextureTarget.Texture2D, MaxAnisotropy, (float)anisotropy);
        _device.Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureLodBias, texture.MipBias);
    }

    void Set(TextureParameterName name, GLEnum value) => _device.Gl.TexParameter(TextureTarget.Texture2D, name, (int)value);

    static GLEnum Wrap(TextureWrap wrap) => wrap switch
    {
        TextureWrap.Repeat => GLEnum.Repeat,
        TextureWrap.Mirror => GLEnum.MirroredRepeat,
        _ => GLEnum.ClampToEdge,
    };

    void Upload(Texture texture)
    {
        var gl = _device.Gl;
        bool isNew = Id == 0;
        if (isNew) Id = gl.GenTexture();
        _device.BindTexture(0, Id);
        var (from, end) = texture.TakeChangedRows();
        _version = texture.Version;
        fixed (byte* pixels = texture.Pixels)
        {
            // A new name has no storage yet, so it needs the whole picture. Later the rows before
            // end suffice: from 10 to 14 in a picture 256 wide, 4 rows are read from byte 10 × 256
            // × 4 = 10240. A changed size needs all rows reported, as TexSubImage2D can't resize.
            if (isNew || from == 0 && end == texture.Height)
                gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
                    PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
            else if (end > from)
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, from, (uint)texture.Width, (uint)(end - from), PixelFormat.Rgba,
                    PixelType.UnsignedByte, pixels + (long)from * texture.Width * 4);
        }
        _hasSteps = texture.HasMips && texture.Width > 1 && texture.Height > 1;
        if (_hasSteps && texture.SmallerSteps.Length > 0) UploadSteps(texture);
        else if (_hasSteps) gl.GenerateMipmap(TextureTarget.Texture2D);
        texture.ForgetPixels();
    }

    void UploadSteps(Texture texture)
    {
        int level = 0;
        foreach (byte[] step in texture.SmallerSteps)
        {
            level++;
            // Level 0 is the full picture, so the steps start at 1. Sides halve but stop at 1: 8 ×
            // 2 gives 4 × 1, 2 × 1, 1 × 1. Each array must hold width × height × 4 bytes.
            uint width = (uint)Math.Max(texture.Width >> level, 1), height = (uint)Math.Max(texture.Height >> level, 1);
            fixed (byte* p = step)
                _device.Gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, width, height, 0, PixelFormat.Rgba,
                    PixelType.UnsignedByte, p);
        }
        // The steps may end before 1 × 1; without this limit OpenGL would hold the texture
        // incomplete.
        _device.Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, level);
    }

    public virtual void Dispose()
    {
        // Id is cleared first, so a second call does nothing, and the delegate keeps the number in
        // a local of its own.
        uint id = Id;
        Id = 0;
        if (id != 0 && _host == Host.Number) _device.Discard(() => _device.Gl.DeleteTexture(id));
    }
}

/// <summary>A picture that belongs to a camera's target, which goes with it.</summary>
sealed class RenderedTexture(Device device, int target, Action<int> drop) : GpuTexture(device)
{
    public override void Dispose() => drop(target);
}
