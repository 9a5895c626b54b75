namespace Client;

// Bodies of the requests to the online service and of its answers. Keys and their order are part of the service's protocol.

public sealed class QelAuthRequestDto
{
    public string username = "";
    public string password = "";
    public string email = "";
}

public sealed class QelAuthResponseDto
{
    public bool ok;
    public string message = "";
    public int accountId;
    public string username = "";
    public int orimBalance;
    public int onlineCount;
    public string token = "";
    public List<QelSavedCharacter> characters = [];
}

public sealed class QelSyncCharResponseDto
{
    public bool ok;
    public string message = "";
    public int orimBalance;
}

public sealed class QelDeleteCharRequestDto
{
    public string characterName = "";
}

public sealed class QelSpendOrimRequestDto
{
    public int amount;
    public string reason = "";
    public string itemId = "";
}

public sealed class QelSpendOrimResponseDto
{
    public bool ok;
    public string message = "";
    public int orimBalance;
}
