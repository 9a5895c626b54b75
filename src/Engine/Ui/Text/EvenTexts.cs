namespace Engine;

/// <summary>
/// Below it, texts that shrink to the room they have (<see cref="TextBlock.BestFit"/>) do so together where a reader compares them: the cells of
/// a column, whose rows' names differ in a number, and buttons of one height side by side. All are as large as the one with the least room allows.
/// </summary>
public sealed class EvenTexts : UiComponent
{
    readonly Dictionary<(int Place, float Largest), Peers> _kinds = [];

    /// <summary>Texts are taken in when one of them is first drawn, all new ones at once.</summary>
    internal void Gather() => Gather(Node, 0);

    void Gather(Node node, int place)
    {
        foreach (var child in node.Children)
        {
            if (!child || !child.IsActiveSelf) continue;
            var text = child.Get<TextBlock>();
            if (text != null && text.BestFit.Max > 0 && text.Peers == null) Join(text, HashCode.Combine(place, child.Name));
            if (child.ChildCount > 0) Gather(child, HashCode.Combine(place, PlaceOf(child)));
        }
    }

    void Join(TextBlock text, int place)
    {
        var kind = (place, text.BestFit.Max);
        if (!_kinds.TryGetValue(kind, out var peers)) _kinds[kind] = peers = new();
        peers.Add(text);
    }

    static int PlaceOf(Node node)
    {
        var button = node.Get<Button>();
        return button != null ? button.Rect.Height.GetHashCode() : string.GetHashCode(node.Name.AsSpan().TrimEnd("0123456789"));
    }

    internal sealed class Peers
    {
        readonly List<TextBlock> _texts = [];
        float _size;

        public void Add(TextBlock text)
        {
            Forget();
            _texts.Add(text);
            text.Peers = this;
        }

        /// <summary>What suits all of them; worked out again after one has changed.</summary>
        public float Size
        {
            get
            {
                if (_size > 0) return _size;
                _texts.RemoveAll(text => !text);
                _size = float.PositiveInfinity;
                foreach (var text in _texts) _size = Math.Min(_size, text.SizeAlone());
                return _size;
            }
        }

        public void Forget()
        {
            if (_size == 0) return;
            _size = 0;
            foreach (var text in _texts) if (text) text.ArrangeAgain();
        }
    }
}
