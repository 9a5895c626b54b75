namespace Engine;

/// <summary>Told when a group above changes what it allows.</summary>
interface IGroupMember
{
    void GroupChanged();
}

/// <summary>Common settings for a node and all below it.</summary>
public sealed class Group : UiComponent
{
    float _alpha = 1;
    bool _isInteractive = true;

    public float Alpha
    {
        get => _alpha;
        set => Set(ref _alpha, value);
    }

    /// <summary>False: buttons and fields below read as disabled.</summary>
    public bool IsInteractive
    {
        get => _isInteractive;
        set
        {
            if (_isInteractive == value) return;
            _isInteractive = value;
            TellMembers();
        }
    }

    /// <summary>False: the pointer passes through everything below.</summary>
    public bool BlocksHits = true;

    internal override void Attached() => Rect.Group = this;

    // On a canvas the alpha belongs to the whole list: fading a window draws nothing anew.
    private protected override void Changed()
    {
        if (Rect.Canvas is not null) Canvases.Change();
        else base.Changed();
    }

    internal static bool AllowsUse(UiNode? node)
    {
        for (; node is not null; node = node.Parent as UiNode) if (node.Group is { IsInteractive: false, IsRunning: true }) return false;
        return true;
    }

    void TellMembers()
    {
        var members = new List<IGroupMember>();
        Node.Collect(members);
        foreach (var member in members) member.GroupChanged();
    }
}
