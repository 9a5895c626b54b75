using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Room in the driver for what is written anew in every frame (triple buffering). Each frame writes into another third of it, as the driver may still
/// draw the two frames before. The next writing may need larger room: <see cref="Round"/> tells.
/// </summary>
sealed unsafe class StreamBuffer
{
    public const int Parts = 3;
    const MapBufferAccessMask StaysOpen = MapBufferAccessMask.WriteBit | MapBufferAccessMask.PersistentBit | MapBufferAccessMask.CoherentBit;

    readonly Device _device;
    int _room, _part, _used;

    /// <summary>Where the room begins, if it stays open. To open it for each writing would make a driver that works beside us wait.</summary>
    byte* _memory;

    public uint Id { get; private set; }

    /// <summary>What was written in another round is gone.</summary>
    public int Round { get; private set; }

    /// <summary>Its <see cref="Id"/> has changed: arrays must point at the new one.</summary>
    public event Action? Moved;

    /// <param name="device">The driver.</param>
    /// <param name="room">For the bytes of one frame. It grows.</param>
    public StreamBuffer(Device device, int room)
    {
        (_device, _room) = (device, room);
        MakeRoom();
    }

    public void NextFrame()
    {
        _part = (_part + 1) % Parts;
        _used = 0;
        Round++;
    }

    /// <summary>Fill all of it in order, then call <see cref="Close"/>.</summary>
    /// <param name="count">How many things.</param>
    /// <param name="first">The number of the first, counted from the beginning of the buffer in things of this size.</param>
    public Span<T> Open<T>(int count, out int first) where T : unmanaged
    {
        int size = sizeof(T), length = count * size;
        if (_used + length + size > _room)
        {
            while (_used + length + size > _room) _room *= 2;
            MakeRoom();
        }
        first = (_part * _room + _used + size - 1) / size;
        _used = first * size + length - _part * _room;
        if (_memory != null) return new(_memory + (nint)first * size, count);
        _device.Gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, Id);
        return new(_device.Gl.MapBufferRange(BufferTargetARB.CopyWriteBuffer, (nint)first * size, (nuint)length,
            MapBufferAccessMask.WriteBit | MapBufferAccessMask.InvalidateRangeBit | MapBufferAccessMask.UnsynchronizedBit), count);
    }

    public void Close()
    {
        if (_memory == null) _device.Gl.UnmapBuffer(BufferTargetARB.CopyWriteBuffer);
    }

    public int Write<T>(ReadOnlySpan<T> data) where T : unmanaged
    {
        if (data.IsEmpty) return 0;
        data.CopyTo(Open<T>(data.Length, out int first));
        Close();
        return first;
    }

    /// <summary>The driver keeps the old memory for as long as it draws from it.</summary>
    void MakeRoom()
    {
        var gl = _device.Gl;
        uint old = Id;
        if (old != 0) _device.Discard(() => gl.DeleteBuffer(old));
        Id = gl.GenBuffer();
        nuint length = (nuint)(_room * Parts);
        gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, Id);
        if (_device.HasOpenBuffers)
        {
            gl.BufferStorage(BufferStorageTarget.CopyWriteBuffer, length, null, (BufferStorageMask)StaysOpen);
            _memory = (byte*)gl.MapBufferRange(BufferTargetARB.CopyWriteBuffer, 0, length, StaysOpen);
        }
        else gl.BufferData(BufferTargetARB.CopyWriteBuffer, length, null, BufferUsageARB.StreamDraw);
        Round++;
        Moved?.Invoke();
    }
}
