using Engine;

namespace Records;

/// <summary>
/// What the game must know of a model beside its meshes and clips. The content builder puts it into
/// <see cref="Template.Data"/>.
/// </summary>
public sealed class ModelNotes
{
    /// <summary>Begins the notes: templates of maps carry other data.</summary>
    const int Mark = 0x4C444F4D;

    /// <summary>The path by which the game's data names the model.</summary>
    public string Source = "";

    /// <summary>For what is held or worn: the wearer's bone that it hangs on. Empty = the usual one for its kind.</summary>
    public string AttachBone = "";

    public List<QelActionGroupEntry> ActionGroups = [];

    public byte[] Write()
    {
        var to = new ByteWriter();
        to.Put(Mark);
        to.Put(Source);
        to.Put(AttachBone);
        to.PutCount(ActionGroups.Count);
        foreach (var group in ActionGroups)
        {
            to.Put(group.groupName);
            to.PutCount(group.actions.Count);
            foreach (var action in group.actions)
            {
                to.Put(action.actionId);
                to.Put(action.clipName);
                to.Put(action.walkSpeed);
            }
        }
        return to.Written.ToArray();
    }

    /// <summary>Null for the data of anything but a model.</summary>
    public static ModelNotes? Read(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length < sizeof(int) || BitConverter.ToInt32(bytes) != Mark) return null;
        var from = new ByteReader(bytes[sizeof(int)..]);
        var notes = new ModelNotes { Source = from.GetText(), AttachBone = from.GetText() };
        for (int groups = from.GetCount(); groups > 0; groups--)
        {
            var group = new QelActionGroupEntry { groupName = from.GetText() };
            for (int actions = from.GetCount(); actions > 0; actions--)
                group.actions.Add(new() { actionId = from.Get<int>(), clipName = from.GetText(), walkSpeed = from.Get<float>() });
            notes.ActionGroups.Add(group);
        }
        return notes;
    }
}

/// <summary>The actions of one kind of weapon, or "default".</summary>
public record QelActionGroupEntry
{
    public string groupName = "";
    public List<QelActionClipEntry> actions = [];
}

public record QelActionClipEntry
{
    public int actionId;
    public string clipName = "";

    /// <summary>Where the clip's steps fit the ground, in units a second; 0 for clips that stay in place.</summary>
    public float walkSpeed;
}
