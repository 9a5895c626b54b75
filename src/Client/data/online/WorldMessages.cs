using System.Reflection;

namespace Client;

// Messages of the world socket. Keys and their order are part of its protocol.

/// <summary>Another player, or oneself as the others see it.</summary>
public class QelRemotePlayerState
{
    public string characterName = "";
    public int cityId;
    public float x;
    public float y;
    public float z;
    public float yaw;
    public string anim = "idle";
    public int level = 1;
    public int race;
    public int gender;
    public int bodyIndex;
    public int heightIndex = 2;
    public int volumeIndex = 2;
    public int armorIndex;
    public int weaponId;
    public int shieldId;
    public int headItemId;
    public int shoulderItemId;
    public int chestItemId;
    public int legsItemId;
    public int handsItemId;
    public int feetItemId;
    public int avatarHatId;
    public int avatarDressId;
    public int jobSuitId;
    public int jobType;
    public string guildName = "";
    public int hp = 100;
    public int maxHp = 100;

    /// <summary>What others see of a hero stands under the same names here and where he is saved.</summary>
    static readonly (FieldInfo Shown, FieldInfo Saved)[] Looks =
        [.. from shown in typeof(QelRemotePlayerState).GetFields()
            join saved in typeof(QelSavedCharacter).GetFields() on (shown.Name, shown.FieldType) equals (saved.Name, saved.FieldType)
            select (shown, saved)];

    internal void LookLike(QelSavedCharacter hero)
    {
        foreach (var (shown, saved) in Looks) shown.SetValue(this, saved.GetValue(hero));
    }

    /// <summary>As if he had been saved here.</summary>
    internal QelSavedCharacter ToCharacter()
    {
        var hero = new QelSavedCharacter();
        foreach (var (shown, saved) in Looks) saved.SetValue(hero, shown.GetValue(this));
        return hero;
    }
}

/// <summary>Announces the own character in a city, or its changed looks ("equip").</summary>
public sealed class QelWsEnterOutgoing : QelRemotePlayerState
{
    public string type = "enter";
}

public sealed class QelWsMoveOutgoing
{
    public string type = "move";
    public int cityId;
    public float x;
    public float y;
    public float z;
    public float yaw;
    public string anim = "idle";
    public int level = 1;
    public int hp = 100;
    public int maxHp = 100;
}

public sealed class QelWsChatOutgoing
{
    public string type = "chat";
    public int channel;
    public string text = "";
    public string target = "";
}

/// <summary>Every incoming message is read into this; its type says which fields count. A move is itself the state of who has moved.</summary>
public sealed class QelWsBaseMsg : QelRemotePlayerState
{
    public string type = "";
    public int channel;
    public string sender = "";
    public string text = "";
    public int orimBalance;
    public int addedOrim;
    public string message = "";
    public int count;
    public int onlineCount;
    public string reason = "";
    public QelRemotePlayerState? player;
    public List<QelRemotePlayerState> players = [];
    public QelServerRatesDto? rates;

    /// <summary>What a message leaves out is nothing.</summary>
    public QelWsBaseMsg() => (anim, level, hp, maxHp) = ("", 0, 0, 0);
}
