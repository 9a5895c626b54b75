namespace Client;

/// <summary>
/// The hub of the running world: the player's avatar with its components, the city, and everything that lives in it. Made once when the world is
/// first entered and kept; other subsystems reach it through <see cref="Instance"/> and read its fields directly.
/// </summary>
public sealed partial class QelWorldManager : Component
{
    // The hub and its parts come together when somebody enters the world and go together when he leaves it: whoever lives in the world relies on
    // them. Who may run at another time asks first: if (world.Stats).

    static QelWorldManager? _instance;

    public static QelWorldManager Instance => _instance ? _instance : null!;

    /// <summary>The character that is being played.</summary>
    internal static QelSavedCharacter Hero => Instance is var world && world ? world.CharData : null!;

    /// <summary>The screen over the running world.</summary>
    internal static QelWorldHudUI ActiveHud => Instance is var world && world ? world.Hud : null!;

    /// <summary>The city that the player is in, with its map cluster.</summary>
    [AllowNull] public QelCityDef CurrentCity { get; internal set; }
    public QelWorldNavGrid? ActiveNavGrid { get; internal set; }

    // On the avatar.
    [AllowNull] public QelPlayerStats Stats { get; internal set; }
    [AllowNull] public QelCombatSystem Combat { get; internal set; }
    [AllowNull] public QelPlayerController PlayerCtrl { get; internal set; }
    [AllowNull] public QelCompanionController CompanionCtrl { get; internal set; }

    // On the hub's own node; once made, they stay.
    [AllowNull] public QelJobTradeSystem JobTrade { get; internal set; }
    [AllowNull] public QelRemotePlayerManager RemotePlayers { get; internal set; }

    // Each with a life of its own.
    internal MapRegions Regions { get; } = new();
    internal Townspeople People => field ??= new(this);
    internal MonsterPacks Packs => field ??= new(this);
    internal ReturnCast ReturnCast => field ??= new(this);
    internal Summoning Summoning => field ??= new(this);

    [AllowNull] public QelWorldCamera WorldCam { get; internal set; }
    [AllowNull] public QelWorldHudUI Hud { get; internal set; }

    /// <summary>What names over heads and numbers hang on.</summary>
    public UiNode WorldNameplateLayer => Hud.NameplateLayer;

    /// <summary>Alive in this city. Whoever may hurt or remove something walks a copy, or an index that looks at the count anew.</summary>
    public readonly List<QelNpcInteractable> ActiveNpcs = [];
    public readonly List<QelMonsterAI> ActiveMobs = [];
    public readonly List<QelWorldLootDrop> ActiveLootDrops = [];

    [AllowNull] Node _playerGo;

    /// <summary>The player's avatar.</summary>
    [AllowNull] public Node PlayerGo { get => _playerGo; internal set => _playerGo = value; }

    public bool IsWorldActive => _playerGo && CurrentCity != null;

    protected override void Created() => IsTheOnly(ref _instance);
}
