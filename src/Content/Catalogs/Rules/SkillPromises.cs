/*
 * Compares the description of a skill with its numbers, so that a player is not promised what the
 * skill does not do. Check turns the description into words, tries each pattern of the table on
 * them, and reports the phrase it found when the numbers beside that pattern do not bear it out.
 * The table asks the skill directly or through Does for ailments and Blows for counted strikes.
 */
using System.Text.RegularExpressions;

namespace GameData;

/// <summary>What the words of a skill promise, it does: a sentence that speaks of burning stands beside a number that burns.</summary>
static class SkillPromises
{
    /// <summary>
    /// Words holds alternatives of a pattern; IsKept is asked only when one of them occurs.
    /// </summary>
    sealed record Promise(string Words, Func<Skill, bool> IsKept)
    {
        /// <summary>
        /// The group makes the word borders hold for every alternative, so "heals?" does not match
        /// inside "healsome". Case is ignored.
        /// </summary>
        public readonly Regex Pattern = new($@"\b(?:{Words})\b", RegexOptions.IgnoreCase);
    }

    /// <summary>
    /// Order does not matter, since every pattern that matches is checked. One phrase can therefore
    /// meet several rules: "harder to hit" also matches "harder", which is why that rule accepts
    /// evadeBonus too.
    /// </summary>
    static readonly Promise[] _promises =
    [
        new("parry|dodge|harder to hit", s => s.evadeBonus > 0),
        new("blocks?", s => s.blockBonus > 0),
        new("critical", s => s.critBonus > 0),
        new("steadier|seldom miss", s => s.hitRateBonus > 0),
        new("faster", s => s.speedBonusPct > 0),
        new("farther", s => s.rangeBonus > 0 || s.subKind == "teleport"),
        new("more (maximum )?HP", s => s.hpPassiveBonus > 0),
        new("more maximum MP", s => s.mpPassiveBonus > 0),
        new("physical defense|tougher|firm behind", s => s.defBonus + s.phyDefPassiveBonus > 0),
        new("cheaper|costs less MP", s => s.manaReducePct > 0),
        new("stronger (attacks|blows)|blow stronger|harder",
            s => s.phyDmgBonusPct + s.magDmgBonusPct + s.atkBonus + s.critBonus + s.evadeBonus > 0),
        new("stronger magic|hotter|deeper", s => s.magDmgBonusPct + s.phyDmgBonusPct + s.poisonDmgBonusPct + s.blessBonusPct + s.critBonus
            + s.debuffPhyDefPct > 0),
        new("ailments", s => s.statusResistPct > 0 || s.subKind == "cure"),
        new("heals?|recovers|wounds? (closes?|that close)", s => s.healAmount > 0),

        new("slows? down|chills?", s => Does(s, "slow", "dull", "frostbite")),
        new("freezes?", s => Does(s, "freeze") || s.Act == Act.Imbue),
        new("burns enemies|goes on burning", s => Does(s, "burn", "combust")),
        new("poisoned|turns green", s => Does(s, "poison")),
        new("enemy's strength", s => Does(s, "impotent")),
        new("bleeding", s => Does(s, "bleed")),
        new("reels?", s => Does(s, "stun") || s.retaliateStunChance > 0),
        new("asleep", s => Does(s, "sleep")),
        new("they run", s => Does(s, "fear")),
        new("knock down|they fall", s => Does(s, "knockdown") || s.chainNextId > 0),
        new("(thrown|blown|throw him) back", s => s.knockbackDist > 0),
        new("splits", s => Does(s, "division", "stone")),
        new("holds? (enemies|whoever|the enemy|a whole)", s => Does(s, "freeze", "root")),

        new("twice", s => Blows(s) == 2 || s.maxTargets == 2),
        new("three", s => Blows(s) == 3 || s.maxTargets == 3),
        new("four", s => Blows(s) == 4 || s.maxTargets == 4),
        new("five thrusts", s => Blows(s) == 5),
        new("pack|whole (row|line)|crowd|everyone", s => s.maxTargets > 2),
        new("needs a shield", s => s.reqShield),
        new("needs no shield", s => s is { reqShield: false, overlapSlot: 82, blockBonus: > 0 }),
    ];

    /// <summary>
    /// Looks at the first ailment only; status2Effect does not count here.
    /// </summary>
    static bool Does(Skill s, params string[] statuses) => statuses.Contains(s.statusEffect);

    /// <summary>With the links that follow by themselves, or as many as are seen to leave the hand.</summary>
    static int Blows(Skill s)
    {
        // Follows the links until an id finds no skill, so a chain must not lead back into itself.
        // A skill with two links after it counts 3.
        int links = 1;
        for (var next = SkillBook.Find(s.chainNextId); next != null; next = SkillBook.Find(next.chainNextId)) links++;
        int flying = (s.effectEvents ?? []).Count(shot => shot.dmgEvent || shot.actType == "AT_MOV_OPTION");
        // Takes the largest of the counts, not their sum, because they describe the same strikes:
        // 3 links with 1 flying shot are 3 blows. IceBolts counts as 3 whatever its hitCount says.
        return Math.Max(Math.Max(links, flying), s.Act == Act.IceBolts ? 3 : s.hitCount);
    }

    public static void Check(Skill s, Action<bool, string> must)
    {
        // The patterns are English, so they are matched against what Sentences makes of the
        // description.
        string words = Sentences.OfSkill(s.desc);
        foreach (var promise in _promises)
            if (promise.Pattern.Match(words) is { Success: true } said)
                must(promise.IsKept(s), $"{s.code}: \"{said.Value}\" is only said");
    }
}
