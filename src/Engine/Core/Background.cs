namespace Engine;

/// <summary>Work on other threads with its result back on the main thread.</summary>
public static class Background
{
    sealed class State
    {
        public readonly List<Task> Running = [];
    }

    public static Operation<T> Run<T>(Func<Operation<T>, T> work) => RunAsync<T>(operation => Task.FromResult(work(operation)));

    public static Operation<T> Run<T>(Func<T> work) => Run<T>(_ => work());

    public static Operation<T> RunAsync<T>(Func<Operation<T>, Task<T>> work)
    {
        var operation = new Operation<T>();
        int host = Host.Number;
        Keep(Task.Run(async () =>
        {
            Action tell;
            try
            {
                var result = await work(operation).ConfigureAwait(false);
                tell = () => operation.Complete(result);
            }
            catch (Exception e)
            {
                tell = () => operation.Fail(e);
            }
            Loop.Post(tell, host);
        }));
        return operation;
    }

    /// <summary>Has <see cref="Finish"/> wait for this too. It must not fail, and must have told the main thread when it ends.</summary>
    internal static void Keep(Task work)
    {
        var running = HostState<State>.Value.Running;
        lock (running)
        {
            running.RemoveAll(other => other.IsCompleted);
            running.Add(work);
        }
    }

    /// <summary>Waits until nothing runs any more, also of what was begun meanwhile.</summary>
    internal static void Finish()
    {
        var running = HostState<State>.Value.Running;
        while (true)
        {
            Task[] left;
            lock (running)
            {
                left = [.. running];
                running.Clear();
            }
            if (left.Length == 0) return;
            Task.WaitAll(left);
        }
    }
}
