/*
 * Answers yes-or-no questions about an NPC by searching its code and shop group for marker words
 * and comparing its role. The answers are independent, so one person can satisfy several.
 */
namespace Records;

/// <summary>What a person does for players, told by its role, its code and its shop.</summary>
public readonly struct NpcKind(QelNpcSpawnDef npc)
{
    /// <summary>
    /// Upper-cased once here, because the searches below are ordinal and their words are in
    /// capitals.
    /// </summary>
    readonly string _code = npc.code.ToUpperInvariant(), _shop = npc.shopGroup.ToUpperInvariant();

    bool Has(string part) => _code.Contains(part, StringComparison.Ordinal);
    bool Sells(string part) => _shop.Contains(part, StringComparison.Ordinal);
    bool IsCalled(string role) => npc.role.Is(role);

    public bool KeepsStorage => npc.role is "storage" or "warehouse";
    public bool GuidesToLargerBag => Has("WAREHOUSE") || Has("ADVICE");
    public bool SellsSpecialties => Has("_SPECIAL") || Sells("_SPECIAL");
    /// <summary>
    /// A code with "_SPECIAL2" also satisfies SellsSpecialties, so a caller who wants a single
    /// answer must choose which to ask first.
    /// </summary>
    public bool FencesLoot => Has("SPECIAL2") || Has("THIEF") || Sells("SPECIAL2") || Sells("THIEF");
    public bool KeepsFerry => npc.role is "ferry" or "flyship";
    /// <summary>
    /// The ferry role wins: a "ferry" whose code starts with "GATE_" keeps no gate.
    /// </summary>
    public bool KeepsGate => !KeepsFerry && (npc.role == "teleport" || _code.StartsWith("GATE_", StringComparison.Ordinal));
    public bool LeadsGuilds => Has("_GUILD");
    public bool LeadsSieges => Has("_FORTRESS");
    public bool TeachesRecipes => Sells("ACCESSORY") || Has("ACCESSORY") || Has("GROCERY") || IsCalled("accessory") || IsCalled("grocery");

    /// <summary>The trade guild that the person speaks for.</summary>
    public int JobType => Has("_DOCTOR") || Has("_MERCHANT") || Has("_DESIGNER") || Sells("_TRADER") ? TradeJobs.Trader
        : Has("_GENARAL_SW") || Has("_HUNTER") || Has("_MINISTER") || Sells("_HUNTER") ? TradeJobs.Hunter
        : Has("_THIEF") || Sells("_THIEF") ? TradeJobs.Thief : TradeJobs.None;
}
