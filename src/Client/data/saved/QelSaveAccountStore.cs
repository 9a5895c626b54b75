namespace Client;

/// <summary>The whole profile file: who played here last, and all characters of every server in the order in which they were added.</summary>
public sealed class QelSaveAccountStore
{
    public string lastLoginId = "";

    /// <summary>Protected by the system, never in clear. Old files may still hold a bare one, which the next save protects.</summary>
    public string lastPassword = "";
    public string selectedServer = "";
    public List<QelSavedCharacter> characters = [];
    public List<QelServiceCopies> serviceCopies = [];

    /// <summary>Heroes of other accounts than the last one, and of other services.</summary>
    public List<QelHeroHere> waiting = [];

    /// <summary>Whom a service has ever let in here.</summary>
    public List<QelServiceLogin> serviceLogins = [];

    /// <summary>Earlier versions kept only the last of them.</summary>
    public string serviceAccount = "";

    /// <summary>Of every account that has played here.</summary>
    public List<QelPurchase> purchases = [];

    /// <summary>
    /// Names of heroes whose storage got one page more while the machine still noted it; now they carry the ticket's number themselves.
    /// </summary>
    public List<string> largeStorages = [];

    /// <summary>The unique bosses whom the heroes have beaten.</summary>
    public List<QelBossTrophy> bossTrophies = [];
}
