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

/// <summary>Every incoming message is read into this; its type says which fields count.</summary>
public sealed class QelWsBaseMsg
{
    public string type = "";
    public string characterName = "";
    public int cityId;
    public float x;
    public float y;
    public float z;
    public float yaw;
    public string anim = "";
    public int level;
    public int hp;
    public int maxHp;
    public int channel;
    public string sender = "";
    public string guildName = "";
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
}
