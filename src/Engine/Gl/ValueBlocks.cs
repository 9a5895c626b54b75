using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// What programs read while one list is drawn (uniform buffers): the block of the picture, then one for each material with its picture's transform
/// and its values. All of it goes to the driver at once; a draw only names its block.
/// </summary>
sealed class ValueBlocks(Device device)
{
    const int FrameUnit = 0, ValuesUnit = 1;

    /// <summary>Where programs find their blocks.</summary>
    public static readonly (string Block, int Unit)[] Units = [("Frame", FrameUnit), ("Values", ValuesUnit)];

    /// <summary>Drivers want blocks to begin at multiples of its size.</summary>
    [InlineArray(Rows)]
    struct Step
    {
        public const int Rows = 16;
        Vector4 _first;
    }

    static int _lists;

    Step[] _steps = new Step[1024];
    int _count, _list, _first, _bound;

    public void Begin(in FrameBlock frame)
    {
        (_count, _list, _bound) = (0, ++_lists, -1);
        Take(Unsafe.SizeOf<FrameBlock>() / 16);
        MemoryMarshal.Write(MemoryMarshal.AsBytes(_steps.AsSpan()), frame);
    }

    /// <summary>The number of the material's block. Those with values of their own get one of their own.</summary>
    public int Add(Material material, MaterialOverrides? own = null)
    {
        if (own == null && material.Block.List == _list) return material.Block.Number;
        int number = Take(material.Values.Length + 1);
        var rows = MemoryMarshal.Cast<Step, Vector4>(_steps.AsSpan(number));
        rows[0] = material.TextureTransform;
        material.Values.CopyTo(rows[1..]);
        if (own == null) material.Block = (_list, number);
        else
        {
            foreach (var (prop, value, _, isTexture) in own.Entries)
                if (!isTexture && material.Shader.SlotOf(prop) is >= 0 and var slot) rows[slot + 1] = value;
        }
        return number;
    }

    int Take(int rows)
    {
        int first = _count;
        _count += (rows + Step.Rows - 1) / Step.Rows;
        if (_count > _steps.Length) Array.Resize(ref _steps, _steps.Length * 2);
        return first;
    }

    public void Upload()
    {
        _first = device.Blocks.Write<Step>(_steps.AsSpan(0, _count));
        Bind(FrameUnit, 0, Unsafe.SizeOf<FrameBlock>() / 16);
    }

    /// <summary>From here on programs read this material's values.</summary>
    public void Use(int number, Material material)
    {
        if (_bound == number) return;
        _bound = number;
        Bind(ValuesUnit, number, Math.Max(material.Shader.ValueCount, 1) + 1);
    }

    void Bind(int unit, int number, int rows) =>
        device.Gl.BindBufferRange(BufferTargetARB.UniformBuffer, (uint)unit, device.Blocks.Id, (_first + number) * Unsafe.SizeOf<Step>(),
            (nuint)(rows * 16));
}
