namespace Client;

// Which clips a weapon asks for. Models know only some groups; the others are served by a similar one.
public sealed partial class QelCharacterAssembler
{
    const string Default = "default";

    /// <summary>The kind of a weapon; null for none.</summary>
    static int? KindOfWeapon(int weaponId) =>
        QelDatabase.Instance.GetItemById(weaponId)?.TypeId4 ?? QelWorldDatabase.Instance.GetItem(weaponId)?.typeId4;

    string GroupOfKind(int? kind) => kind switch
    {
        Arms.Sword or Arms.Blade => "sword",
        Arms.Spear or Arms.Glaive => "spear",
        Arms.Bow or Arms.Crossbow => "bow",
        Arms.OneHandSword => "onehand_sword",
        Arms.TwoHandSword => "twohand_sword",
        Arms.Axes => "dual_axe",
        Arms.WarlockRod or Arms.ClericRod => "onehand_staff",
        Arms.Staff => "twohand_staff",
        Arms.Dagger => "dagger",
        Arms.Harp => "harf",
        16 => _isFemaleHand ? "twohand_sword" : "sword",
        _ => Default,
    };

    bool HasActionGroup(string group)
    {
        if (!_meta) return false;
        foreach (var entry in _meta.actionGroups) if (entry.actions.Count > 0 && entry.groupName.Is(group)) return true;
        return false;
    }

    string ResolveEffectiveActionGroup(string? reqGroup)
    {
        if (string.IsNullOrEmpty(reqGroup) || reqGroup.Is(Default)) return Default;
        if (HasActionGroup(reqGroup)) return reqGroup;
        string similar = reqGroup.ToLowerInvariant() switch
        {
            "harf" => "spear",
            "spear" => "twohand_sword",
            "sword" => "onehand_sword",
            "dagger" or "dual_axe" or "onehand_sword" or "onehand_staff" => "sword",
            "twohand_sword" or "twohand_staff" => "spear",
            _ => Default,
        };
        return HasActionGroup(similar) ? similar : Default;
    }

    string GroupOfWeapon(int weaponId) => ResolveEffectiveActionGroup(GroupOfKind(KindOfWeapon(weaponId)));

    /// <summary>The first clip that the group itself has for the action; entries whose clip is missing are passed over.</summary>
    bool FindExactActionEntry(string group, int actionId, out Clip? clip, out float walkSpeed)
    {
        (clip, walkSpeed) = (null, 0);
        if (!_meta || group.Length == 0) return false;
        foreach (var entry in _meta.actionGroups)
        {
            if (!entry.groupName.Is(group)) continue;
            foreach (var action in entry.actions)
            {
                if (action.actionId != actionId || action.clipName.Length == 0) continue;
                clip = _meta.FindClip(action.clipName);
                walkSpeed = clip ? action.walkSpeed : 0;
                if (clip) return true;
            }
        }
        return false;
    }

    Clip? Exact(string group, int actionId) => FindExactActionEntry(group, actionId, out var clip, out _) ? clip : null;

    /// <summary>The first of some actions that a group has.</summary>
    Clip? Exact(string group, params ReadOnlySpan<int> actionIds)
    {
        foreach (int id in actionIds) if (FindExactActionEntry(group, id, out var clip, out _)) return clip;
        return null;
    }

    /// <summary>The first clip that one of the names finds.</summary>
    Clip? Named(params ReadOnlySpan<string> names)
    {
        foreach (string name in names)
        {
            var clip = _meta.FindClip(name);
            if (clip) return clip;
        }
        return null;
    }
}
