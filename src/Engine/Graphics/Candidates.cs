namespace Engine;

/// <summary>
/// What may be seen in a frame, asked once for all cameras and the sun. Each of them passes over thousands of things and sees few: what tells
/// them apart lies close together.
/// </summary>
sealed class Candidates
{
    public record struct Candidate(Renderer Renderer, Bounds Bounds, int Layer, bool IsBody, bool CastsShadow);

    Candidate[] _all = new Candidate[1024];
    int _count;

    public ReadOnlySpan<Candidate> All => _all.AsSpan(0, _count);

    public void Gather(List<Renderer> renderers)
    {
        int before = _count;
        _count = 0;
        if (renderers.Count > _all.Length) _all = new Candidate[renderers.Count * 2];
        foreach (var renderer in renderers)
            if (renderer.IsShown)
                _all[_count++] = new(renderer, renderer.Bounds, renderer.Node.Layer, renderer is SkinnedRenderer, renderer.CastsShadow);
        if (_count < before) Array.Clear(_all, _count, Math.Min(before, _all.Length) - _count);
    }
}
