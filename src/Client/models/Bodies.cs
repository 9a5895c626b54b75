namespace Client;

/// <summary>Pictures are read on workers, which takes seconds while the machine is busy. Nothing is drawn before of who wears them.</summary>
static class Bodies
{
    static readonly List<Renderer> Parts = [];

    /// <summary>Whether all below that node can be drawn. Who asks sends for what is missing.</summary>
    public static bool AreThere(Node node)
    {
        node.Collect(Parts);
        bool isMissing = false;
        foreach (var part in Parts) foreach (var material in part.Materials) isMissing |= material && material.AwaitsPictures();
        Parts.Clear();
        return !isMissing;
    }

    /// <summary>The same for who asks in each frame: what is there once, stays.</summary>
    public static bool AreThere(Node node, ref bool isKnown) => isKnown = isKnown || AreThere(node);
}
