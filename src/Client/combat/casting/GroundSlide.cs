namespace Client;

/// <summary>Carries somebody along a straight way that is known to be safe, with the feet on the ground.</summary>
sealed class GroundSlide(QelWorldManager wm, Vector3 from, Vector3 to)
{
    const float HighestStep = 5.5f;

    Vector3? _last;

    /// <param name="share">Of the way, 0 to 1; never less than before.</param>
    public Vector3 At(float share)
    {
        var next = Vector3.Lerp(from, to, share);
        var last = _last ?? from;
        if (wm.TrySampleWalkableStep(last, next, out float y, out _) && y - last.Y <= HighestStep) next.Y = y;
        _last = next;
        return next;
    }
}
