namespace Engine;

/// <summary>Work on other threads with its result back on the main thread.</summary>
public static class Background
{
    public static Operation<T> Run<T>(Func<Operation<T>, T> work) => RunAsync<T>(operation => Task.FromResult(work(operation)));

    public static Operation<T> Run<T>(Func<T> work) => Run<T>(_ => work());

    public static Operation<T> RunAsync<T>(Func<Operation<T>, Task<T>> work)
    {
        var operation = new Operation<T>();
        int host = Host.Number;   // the next one must not hear of it
        _ = Task.Run(async () =>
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
            if (host == Host.Number) Loop.Post(tell);
        });
        return operation;
    }
}
