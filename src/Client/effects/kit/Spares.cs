namespace Client;

/// <summary>Lights that have gone out (an object pool). A fight makes hundreds of them: each is lit again for the next blow.</summary>
sealed class Spares<T> where T : Component
{
    readonly Stack<T> _resting = new();

    public void Rest(T light)
    {
        light.Node.SetActive(false);
        _resting.Push(light);
    }

    /// <summary>One that shows again, as it was left; null when a new one is needed.</summary>
    public T? Take()
    {
        while (_resting.TryPop(out var light))
        {
            if (!light) continue;   // it went with its scene
            light.Node.SetActive(true);
            return light;
        }
        return null;
    }
}
