using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>
/// A piece of work that comes in every frame, done by another thread while the main thread does something else. If none has begun it when it is
/// needed, as on a busy machine, the main thread does it itself.
/// </summary>
sealed class SideWork(Action work) : IThreadPoolWorkItem, IDisposable
{
    readonly SemaphoreSlim _isDone = new(0);
    bool _isOpen;   // nobody has begun it
    Exception? _failure;

    /// <summary>It goes on beside what follows and is done when this is disposed of. Neither may change what the other one reads.</summary>
    public SideWork Begin()
    {
        Volatile.Write(ref _isOpen, true);
        ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        return this;
    }

    public void Dispose()
    {
        if (TryTake())
        {
            work();
            return;
        }
        _isDone.Wait();
        if (_failure is not { } failure) return;
        _failure = null;
        ExceptionDispatchInfo.Throw(failure);
    }

    bool TryTake() => Interlocked.Exchange(ref _isOpen, false);

    void IThreadPoolWorkItem.Execute()
    {
        if (!TryTake()) return;
        try { work(); }
        catch (Exception e) { _failure = e; }
        _isDone.Release();
    }
}
