using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Room in the driver for what is written anew in every frame. Each frame writes into another third of it, as the driver may still draw the two
/// frames before. The next writing may need larger room: <see cref="Round"/> tells.
/// </summary>
sealed unsafe class StreamBuffer(Device device, BufferTargetARB target, int room)
{
    public const int Parts = 3;

    int _room = room, _part, _used;
    bool _isMade;

    public readonly uint Id = device.Gl.GenBuffer();

    /// <summary>What was written in another round is gone.</summary>
    public int Round { get; private set; }

    /// <param name="isFree">Whether the driver has drawn what the frame before the last two wrote.</param>
    public void NextFrame(bool isFree)
    {
        _part = (_part + 1) % Parts;
        _used = 0;
        _isMade &= isFree;
        Round++;
    }

    /// <summary>Fill all of it in order, then call <see cref="Close"/>.</summary>
    /// <param name="count">How many things.</param>
    /// <param name="first">The number of the first, counted from the beginning of the buffer in things of this size.</param>
    public Span<T> Open<T>(int count, out int first) where T : unmanaged
    {
        int size = sizeof(T), length = count * size;
        device.Gl.BindBuffer(target, Id);
        if (!_isMade || _used + length + size > _room) MakeRoom(_used + length + size);
        first = (_part * _room + _used + size - 1) / size;
        _used = first * size + length - _part * _room;
        void* place = device.Gl.MapBufferRange(target, (nint)first * size, (nuint)length,
            MapBufferAccessMask.WriteBit | MapBufferAccessMask.InvalidateRangeBit | MapBufferAccessMask.UnsynchronizedBit);
        return new(place, count);
    }

    public void Close() => device.Gl.UnmapBuffer(target);

    public int Write<T>(ReadOnlySpan<T> data) where T : unmanaged
    {
        if (data.IsEmpty) return 0;
        data.CopyTo(Open<T>(data.Length, out int first));
        Close();
        return first;
    }

    /// <summary>The driver keeps the old memory for as long as it draws from it.</summary>
    void MakeRoom(int least)
    {
        while (_room < least) _room *= 2;
        _isMade = true;
        Round++;
        device.Gl.BufferData(target, (nuint)(_room * Parts), null, BufferUsageARB.StreamDraw);
    }
}
