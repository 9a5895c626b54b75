/// <summary>For the tests of all projects.</summary>
static class Garbage
{
    /// <summary>Bytes that it allocates each time. What the runtime does now and then on its own account is left out.</summary>
    public static long Of(Action action)
    {
        long least = long.MaxValue;
        for (int i = 0; i < 4; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
