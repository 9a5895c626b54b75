namespace Engine;

/// <summary>Something that goes on in the background. Routines wait for it; it is done when the main thread has been told.</summary>
public abstract class Operation
{
    /// <summary>Changes on the main thread only, at the beginning of a frame or inside the call that ends it.</summary>
    public bool IsDone { get; private protected set; }

    /// <summary>0..1, as far as it can be told.</summary>
    public virtual float Progress { get; set; }

    /// <summary>Why it failed; null when it went well.</summary>
    public Exception? Error { get; private protected set; }
}

public sealed class Operation<T> : Operation
{
    /// <summary>The outcome; the type's default while it runs and after a failure.</summary>
    public T Result { get; private set; } = default!;

    public void Complete(T result)
    {
        Result = result;
        Progress = 1;
        IsDone = true;
    }

    public void Fail(Exception error)
    {
        Error = error;
        IsDone = true;
    }
}
