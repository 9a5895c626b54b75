/*
 * Records along which axes a node takes its content's size, and registers at the node as its
 * fitter; `Fits` denies both while it is not running.
 */
namespace Engine;

/// <summary>Gives its node the size that the content wants.</summary>
public sealed class Fitter : Arranger
{
    bool _fitsWidth, _fitsHeight;

    public bool FitsWidth
    {
        get => _fitsWidth;
        set => Set(ref _fitsWidth, value);
    }

    public bool FitsHeight
    {
        get => _fitsHeight;
        set => Set(ref _fitsHeight, value);
    }

    internal bool Fits(int axis) => IsRunning && (axis == 0 ? _fitsWidth : _fitsHeight);

    internal override void Attached() => Rect.Fitter = this;
}
