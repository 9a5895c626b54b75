namespace Engine;

/// <summary>What a routine waits for before its next step.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, Game, Real, EndOfFrame, Nested, Handle, Operation }

    internal readonly Kind What;
    internal readonly double Amount;
    internal readonly object? Subject;

    Wait(Kind what, double amount = 0, object? subject = null) => (What, Amount, Subject) = (what, amount, subject);

    /// <summary>Goes on in the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Goes on after all of this frame has been drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    /// <summary>Goes on in the first frame at or after so many seconds of game time.</summary>
    public static Wait Seconds(double seconds) => new(Kind.Game, seconds);

    /// <summary>The same in real time.</summary>
    public static Wait Real(double seconds) => new(Kind.Real, seconds);

    /// <summary>Runs another sequence as a part of this one: it is stopped with its parent, and an error in it ends both.</summary>
    public static Wait For(IEnumerator<Wait> sequence) => new(Kind.Nested, 0, sequence);

    /// <summary>Waits until another routine has ended. Stopping the waiting one leaves the other running.</summary>
    public static Wait For(Handle routine) => new(Kind.Handle, 0, routine);

    public static Wait For(Operation operation) => new(Kind.Operation, 0, operation);
}

/// <summary>A running routine.</summary>
public sealed class Handle
{
    internal readonly List<IEnumerator<Wait>> Chain = new(2);
    internal Component? Owner;
    internal Node Host = null!;
    internal Wait.Kind WaitsFor;
    internal double Due;
    internal int NotBefore;
    internal object? Subject;
    internal bool Stepping;

    public bool IsRunning { get; internal set; }

    /// <summary>What ended it, when that was an exception.</summary>
    public Exception? Error { get; internal set; }

    /// <summary>Ends it inside this call; its finally blocks run. A routine that stops itself still finishes the step it is in.</summary>
    public void Stop() => Routines.Stop(this);
}
