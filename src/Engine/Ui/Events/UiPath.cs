using System.Text;

namespace Engine;

/// <summary>The place of a node by names, by which a node that was made anew is known again.</summary>
static class UiPath
{
    /// <summary>Names from the root (left out) or the top down to the node; equal names among siblings are numbered.</summary>
    public static string Of(Node node, Node? root = null)
    {
        var path = new StringBuilder();
        Append(path, node, root);
        return path.ToString();
    }

    static void Append(StringBuilder path, Node node, Node? root)
    {
        if (ReferenceEquals(node, root)) return;
        if (node.Parent is { } parent) Append(path, parent, root);
        path.Append('/').Append(node.Name);
        int number = NumberAmongEquals(node);
        if (number > 0) path.Append('#').Append(number);
    }

    static int NumberAmongEquals(Node node)
    {
        if (node.Parent is not { } parent) return 0;
        int number = 0;
        foreach (var sibling in parent.Children)
        {
            if (ReferenceEquals(sibling, node)) break;
            if (!sibling.Gone && sibling.Name == node.Name) number++;
        }
        return number;
    }

    /// <summary>The node that stands at a path now.</summary>
    public static Node? Find(Node root, ReadOnlySpan<char> path)
    {
        var node = root;
        while (path.Length > 0)
        {
            path = path[1..];
            int end = path.IndexOf('/');
            var step = end < 0 ? path : path[..end];
            path = end < 0 ? default : path[end..];
            int mark = step.LastIndexOf('#');
            int number = mark >= 0 && int.TryParse(step[(mark + 1)..], out int n) ? n : 0;
            var name = number > 0 ? step[..mark] : step;
            Node? found = null;
            foreach (var child in node.Children)
            {
                if (child.Gone || !name.SequenceEqual(child.Name) || number-- > 0) continue;
                found = child;
                break;
            }
            if (found is null) return null;
            node = found;
        }
        return node;
    }
}
