/*
 * Cross-checks the game's records and returns each broken rule as a sentence; an empty list means
 * that no rule was broken. Findings lends one callback to group after group of rules, and the
 * callback keeps a sentence only when its condition is false, so one breach does not end the
 * check. The groups read static catalogs such as Items, SkillBook, Monsters and Shops. Steps
 * between skill levels and the words of a skill are judged by SkillLevels and SkillPromises, which
 * report through the same callback. Pictures are looked at only when the caller brings the art.
 */
using System.Text;

namespace GameData;

/// <summary>All rules between the records, and with the finished art if its names are given. Each finding names the record.</summary>
public static partial class CatalogCheck
{
    /// <summary>
    /// Compared letter for letter, so "Weapon" would be a finding. A new kind of slot has to stand
    /// here before an item may use it.
    /// </summary>
    static readonly HashSet<string> Slots =
    [
        "weapon", "shield", "head", "shoulder", "chest", "hands", "legs", "feet", "earring", "necklace", "ring", "consumable", "alchemy", "job_suit",
        "pet", "pet_equip", "booth", "talisman", "avatar_dress", "avatar_hat", "avatar_attach", "avatar_spirit", "avatar_flag"
    ];

    public static List<string> Findings(Ground? ground = null, Art? art = null)
    {
        ground ??= new();
        var found = new List<string>();
        // The sentence is put together before the call, even where the rule holds, so its own
        // expressions must not fail on good data.
        void Must(bool holds, string what)
        {
            if (!holds) found.Add(what);
        }

        Records(Must);
        Spelling(Must);
        Things(Must);
        Fights(Must);
        Towns(Must, ground);
        Story(Must, ground);
        Starters(Must);
        if (art != null) Pictures(Must, art, ground);
        return found;
    }

    /// <summary>
    /// Reports a key once with its count, not once for each record: three items with id 7 give
    /// "item id 7: 3 times".
    /// </summary>
    static void Unique<T, K>(Action<bool, string> must, string kind, IEnumerable<T> all, Func<T, K> key) where K : notnull
    {
        foreach (var g in all.GroupBy(key).Where(g => g.Count() > 1)) must(false, $"{kind} {g.Key}: {g.Count()} times");
    }

    static void Records(Action<bool, string> must)
    {
        Unique(must, "item id", Items.All, i => i.id);
        // Raised to capitals first, so two codes that differ only in case count as the same. Skill
        // codes get the same treatment; codes of monsters and quests are compared as they are
        // written.
        Unique(must, "item code", Items.All, i => i.code.ToUpperInvariant());
        Unique(must, "skill id", SkillBook.All, s => s.id);
        Unique(must, "skill code", SkillBook.All, s => s.code.ToUpperInvariant());
        Unique(must, "monster id", Monsters.All, m => m.id);
        Unique(must, "monster code", Monsters.All, m => m.code);
        // Ids.Of stops with an exception when ids clash. Catching it turns the clash into one more
        // finding, and the rules below still run.
        try { Ids.Of(Quests.All, q => q.id, q => q.code); }
        catch (InvalidOperationException taken) { must(false, taken.Message); }
        Unique(must, "quest code", Quests.All, q => q.code);
        Unique(must, "shop group", Shops.All, s => s.shopGroup);
        Unique(must, "magic option", MagicOptions.All, o => o.id);
        Unique(must, "zone", Cities.Zones, z => (z.rx, z.ry));
        must(!Monsters.All.Any(m => m.id is 2412 or 7775), "monster ids 2412 and 7775 belong to people made in code");
    }

    /// <summary>Every name that players read, with the record that has it.</summary>
    internal static IEnumerable<(string Name, string Code)> NamesRead() =>
    [
        .. Items.All.Select(i => (i.name, i.code)), .. SkillBook.All.Select(s => (s.name, s.code)), .. Monsters.All.Select(m => (m.name, m.code)),
        .. People.All(new()).Select(p => (p.name, p.code)), .. Cities.All.Select(c => (c.name, c.code)),
        .. Cities.Zones.Select(z => (z.name, "zone")),
    ];

    /// <summary>Short enough, one form of writing, spoken in every language.</summary>
    static void Spelling(Action<bool, string> must)
    {
        // A name shared by several records is checked once, and the finding gives the code of the
        // first that has it.
        foreach (var (name, code) in NamesRead().Concat(Quests.All.Select(q => (q.title, q.code))).DistinctBy(n => n.Item1))
        {
            // Length counts UTF-16 units, not letters. An "ế" written as a letter with two loose
            // accents would count as 3 instead of 1, which is one more reason for the rule of form
            // C below.
            must(name.Length is > 0 and <= 34, $"{code}: name '{name}' has {name.Length} characters");
            must(name.IsNormalized(NormalizationForm.FormC), $"{code}: name '{name}' is not in form C");
            // The range is the block of whole Hangul syllables. Loose letters that could join into
            // such a syllable already break the rule of form C.
            must(!name.Any(c => c is >= '\uAC00' and <= '\uD7A3'), $"{code}: name '{name}' has Hangul");
        }
        // Quest titles take part in the loop above but not here: only what NamesRead lists must be
        // translated without a rest.
        foreach (var (name, _) in NamesRead().DistinctBy(n => n.Name))
        {
            Words.Say(name, "EN", out var left);
            must(left == "", $"names.txt has no translation for '{name}'");
        }
        foreach (var finding in Words.Faults.Concat(Sentences.Findings())) must(false, finding);
        foreach (var name in SkillBook.All.Select(s => s.name).Intersect(Items.All.Select(i => i.name)))
            must(false, $"'{name}' is a skill and an item: both would be translated as one of them");
    }

    static void Things(Action<bool, string> must)
    {
        foreach (var i in Items.All)
        {
            must(Slots.Contains(i.slot), $"{i.code}: slot '{i.slot}'");
            must(i.degree <= Curve.Degrees && i.reqLevel <= Curve.MaxLevel, $"{i.code}: above the cap");
            must(i.icon != "", $"{i.code}: no icon, so it never drops");
            // Three cases: worn things need degree 1 or more, alchemy may have any degree, and
            // everything else stays at 0. The degree decides whether monsters drop a thing, so a
            // wrong one changes the loot.
            must(i.Worn ? i.degree >= 1 : i.slot == "alchemy" || i.degree == 0,
                $"{i.code}: degree {i.degree}, so monsters {(i.Worn ? "never" : "may")} drop it");
            // Consumables may hold the forbidden words, since their codes decide their use; what
            // the code yields must equal what the record means. For other slots a forbidden word
            // passes in three cases only: WING on an avatar dress, _COS_ on a pet, and the two
            // alchemy subtypes.
            if (i.slot == "consumable") must(UsableKinds.Of(i) == i.Use, $"{i.code}: used as {UsableKinds.Of(i)}, meant as {i.Use}");
            else foreach (var word in NameRules.Forbidden.Where(w => i.code.Contains(w)))
                must(word == "WING" && i.slot == "avatar_dress" || word == "_COS_" && i.slot == "pet" || i.subType is Alchemy.Sure or Alchemy.ClassUp,
                    $"{i.code}: holds {word}");
            if (i.Worn)
            {
                foreach (var word in TradeJobs.Unworn.Where(w => i.code.Contains(w))) must(false, $"{i.code}: holds {word}");
                // Code and fields tell the same facts twice, and these rules keep them equal.
                // ITEM_EU_SWORD_08_A_RARE must therefore have degree 8, written with two digits,
                // and the people whose mark is EU.
                must(i.code.Contains($"_{Weapons.Mark(i.race)}_"), $"{i.code}: people");
                must(i.code.Contains($"_{i.degree:00}_"), $"{i.code}: degree in the code");
                must(i.armorStyle == 0 || i.code.Contains(i.reqGender == 0 ? "_M_" : "_W_"), $"{i.code}: gender in the code");
                // "_RARE" takes the last five characters, so the sixth from the end is the seal's
                // letter: A gives 1, B gives 2, C gives 3. A code without that ending must have
                // tier 0.
                must(i.sealTier == (i.code.EndsWith("_RARE") ? i.code[^6] - 'A' + 1 : 0), $"{i.code}: seal in the code");
            }
            must(i.price == 0 || i.sellPrice <= i.price, $"{i.code}: sells above its price");
        }
        // Within one people, style, gender, slot and degree, each piece is paired with the next
        // dearer one, which must be strictly better in both defences. Sealed and plain pieces form
        // separate groups. Pieces of equal price are paired too, so two equal twins are a finding.
        foreach (var makes in Items.All.Where(i => i.armorStyle > 0)
            .GroupBy(i => (i.race, i.armorStyle, i.reqGender, i.slot, i.degree, IsSealed: i.sealTier > 0)))
            foreach (var (plain, fine) in makes.OrderBy(i => i.price).Zip(makes.OrderBy(i => i.price).Skip(1)))
                must(fine.phyDef > plain.phyDef && fine.magDef > plain.magDef, $"{fine.code}: costs more than {plain.code} and guards no better");
        foreach (var code in new[] { "STAFF", "TSTAFF", "DAGGER", "SWORD" })
            must(Items.Find($"ITEM_EU_{code}_08_A_RARE") != null, $"ITEM_EU_{code}_08_A_RARE is needed when old characters are mended");
        foreach (var id in new[] { 5, 6, 7, 8, 12, 13, 14, 15, 18, 19, 20, 56, 57, 58, 59, 7553, 2147 })
            must(Items.Find(id) != null, $"item {id} is bought or made by id");

        // Whatever a monster may leave behind
        for (int d = 1; d <= Curve.Degrees; d++)
        {
            // The names are built from the degree with two digits, so degree 3 asks for
            // MAGICTABLET_STR_03. Raising Curve.Degrees makes this list demand a full set for the
            // new degree.
            foreach (var key in new[]
                { "MAGICTABLET_STR", "MAGICTABLET_INT", "MAGICTABLET_HP", "MAGICTABLET_MP", "MAGICTABLET_LUCK", "MAGICTABLET_SOLID", "ATTRTABLET_PA",
                "ATTRTABLET_MA", "ATTRTABLET_PD", "ATTRTABLET_MD", "MAGICSTONE_ASTRAL", "MAGICSTONE_ATHANASIA", "ATTRSTONE_PA" })
                must(Items.Find($"ITEM_ETC_ARCHEMY_{key}_{d:00}") != null, $"drop {key}_{d:00} is missing");
            must(Items.All.Any(i => i.subType == $"alchemy_material_{d:00}"), $"no by-product of degree {d}");
        }
        for (int s = 1; s <= 5; s++) foreach (var kind in new[] { "HP_POTION", "MP_POTION", "ALL_POTION", "CURE_ALL" })
            must(Items.Find($"ITEM_ETC_{kind}_0{s}") != null, $"drop {kind}_0{s} is missing");

        foreach (var shop in Shops.All) foreach (var tab in shop.tabs)
        {
            must(Shops.Fits(tab), $"{shop.shopGroup} {tab.tabName}: {tab.goods.Length} goods in 30 cells");
            // The offer's own price counts as well as the item's, because goods paid in points or
            // sold at a special price carry it on the offer.
            foreach (var offer in tab.goods)
                must(Items.Find(offer.itemId) is { price: > 0 } || offer.price > 0, $"{shop.shopGroup}: item {offer.itemId}");
        }

        // The workshop sends there whoever lacks one
        foreach (var store in Shops.All.Where(shop => shop.shopGroup.EndsWith("GROCERY")))
        {
            // The subtypes of all tabs are thrown together, so it does not matter which tab of the
            // store holds the goods.
            var sold = store.tabs.SelectMany(tab => tab.goods).Select(offer => Items.Find(offer.itemId)!.subType).ToHashSet();
            foreach (var kind in new[] { "stone_socket", "lucky_powder", "adv_elixir_a" })
                must(sold.Contains(kind), $"{store.shopGroup} sells no {kind}");
        }
        foreach (var f in Workshop.Formulas) must(Items.Find(f.resultItemId) is { } made && (made.degree == f.degree || made.slot == "consumable"),
            $"{f.tabletCode}: result");
        foreach (var r in Workshop.Recipes) must(Items.Find(r.resultItemId) is { maxStack: > 1 } && r.goldCost >= 1, $"recipe {r.id}");
        // Only recipes whose result stands in some shop are compared. With 10 pieces at a price of
        // 100, the recipe must ask less than 1000 gold; 1000 is already a finding.
        foreach (var r in Workshop.Recipes)
            must(!Shops.All.Any(shop => shop.tabs.Any(tab => tab.goods.Any(offer => offer.itemId == r.resultItemId)))
                || r.goldCost < r.resultCount * Items.Find(r.resultItemId)!.price, $"{r.name}: cheaper in a shop");
        foreach (var kind in new[] { "Đá Khảm", "Đá Phép", "Đá Thuộc Tính", "Dược phẩm" })
            must(Workshop.Recipes.Any(r => r.requiresLearn && r.category == kind), $"no lesson in {kind}");
        foreach (var b in Talismans.Books)
            must(b.items.Length == 8 && b.items.All(i => Items.Find(i.itemId) != null) && Items.Find($"ITEM_CH_SWORD_{b.degree:00}_C_RARE") != null
                && Items.Find($"ITEM_EU_SWORD_{b.degree:00}_C_RARE") != null, $"collection {b.themeCode}");
        // Only the first book is held to this. A quest counts when its race is below zero.
        foreach (var talisman in Talismans.Books[0].items)
            must(Quests.All.Any(q => q.race < 0 && q.itemRewards.Any(r => r.itemId == talisman.itemId)), $"nobody gives {talisman.code}");
        // Compares the sequence, not just the set: the same three cities in another order are a
        // finding.
        must(Menus.Fortresses.Select(f => f.cityId).SequenceEqual([1, 5, 2]), "fortresses are told apart by their order");
        must(Menus.Fortresses.All(f => f.ownerGuild != ""), "a fortress without a guild that holds it");
        foreach (var o in MagicOptions.All) must(o.minVal >= 1 && o.maxVal >= o.minVal && o.allowedSlots.Length > 0, $"magic option {o.code}");
    }

    static void Fights(Action<bool, string> must)
    {
        foreach (var s in SkillBook.All)
        {
            must(Acts.Of(s) == s.Act, $"{s.code}: fought as {Acts.Of(s)}, meant as {s.Act}");
            // Zero means that no skill is needed before this one. Where one is found, the next
            // line compares the two as neighbouring levels.
            must(s.reqSkillId == 0 || SkillBook.Find(s.reqSkillId) != null, $"{s.code}: needs skill {s.reqSkillId}");
            if (SkillBook.Find(s.reqSkillId) is { } before) SkillLevels.Check(before, s, must);
            SkillPromises.Check(s, must);
            // The whole damage over the ailment's time must reach 30 percent of the attack at that
            // mastery level. If Curve.Attack gives 100, then 5 a second for 6 seconds is just
            // enough and 5 seconds are too few.
            must(s.statusEffect == "" || s.dotDmgPerSec == 0 || s.dotDmgPerSec * s.statusDurationSec >= 0.3f * Curve.Attack(s.reqMasteryLevel),
                $"{s.code}: {s.statusEffect} that nobody feels");
            must(s.dotDmgPerSec > 0 || s.statusEffect is not ("burn" or "combust" or "poison" or "bleed" or "disease"),
                $"{s.code}: {s.statusEffect} without a number takes a share of any boss's health");
            // A link follows by itself, so it must exist and cost no points.
            must(s.chainNextId == 0 || SkillBook.Find(s.chainNextId) is { spCost: 0 }, $"{s.code}: goes on with {s.chainNextId}");
            must(s.reqMasteryLevel <= Curve.MaxLevel, $"{s.code}: mastery level {s.reqMasteryLevel}");
            must(s.reqWeapon1 != 0, $"{s.code}: asks for no weapon at all");
            must(s.subKind == s.subKind.ToLowerInvariant() && s.vfxKind == s.vfxKind.ToLowerInvariant(), $"{s.code}: capital letters");
            // A row below zero keeps a skill off the board, and plain attacks are exempt. The
            // others need a price and one of eight columns, 0 to 7.
            if (!s.isBasic && s.uiRow >= 0) must(s.spCost >= 1 && s.uiCol is >= 0 and <= 7, $"{s.code}: not on the board");
        }
        // Levels of one skill share a cell, so the rule counts different base codes and not
        // skills.
        foreach (var cell in SkillBook.All.Where(s => s.uiRow >= 0).GroupBy(s => (s.masteryId, s.uiRow, s.uiCol)))
            must(cell.Select(s => s.baseCode).Distinct().Count() == 1, $"two chains in cell {cell.Key}");
        foreach (var m in SkillBook.Masteries)
        {
            must(m.Skills.Where(s => s.uiRow >= 0).All(s => m.Groups.Any(g => g.groupIdx == s.uiRow)), $"mastery {m.Id}: a row without a picture");
            must(m.Skills.Any(s => s.reqMasteryLevel == 1 && s.spCost == 1), $"mastery {m.Id}: nothing to learn at the start");
        }
        foreach (var k in Weapons.Kinds)
            must(SkillBook.Basics.Any(s => s.reqWeapon1 == k.Type || s.reqWeapon2 == k.Type), $"no plain attack for {k.Code}");
        // Far means a range above 50, looked up by the first weapon only. Either a mesh or an
        // effect is enough, as the two names are joined before the test.
        must(SkillBook.Basics.Where(s => Weapons.Kinds.Any(k => k.Type == s.reqWeapon1 && k.Range > 50)).All(s => s.projMesh + s.projEfp != ""),
            "a far weapon without a projectile strikes as if near");

        foreach (var m in Monsters.All)
        {
            var coat = Coats.Of(m.code, Path.GetFileNameWithoutExtension(m.bsr));
            must(coat == m.Skin, $"{m.code}: looks {coat}, meant {m.Skin}");
            must(m.code.Contains("UNIQUE") == m.Boss, $"{m.code}: boss by name or by grade, not both");
            // Reads as (word says great boss) == (table has the id). The table's side counts only
            // for a boss or a code with _CLON.
            must(GreatBosses.Of(m.code) != GreatBoss.None == Bosses.All.Any(b => b.id == m.id && (m.Boss || m.code.Contains("_CLON"))),
                $"{m.code}: a great boss by its word or by its table, not both");
            must(m.level <= Curve.MaxLevel, $"{m.code}: level {m.level}");
            // The distance that the owner keeps is its longest skill range, held between 18 and
            // 130, and at least 34 for a boss. Each skill must reach that far with 12 to spare, or
            // 24 at the least. With ranges 20 and 60 the owner keeps 60, and the first skill
            // reaches only 32: a finding.
            float keeps = m.skills.Select(s => Math.Clamp(s.range, 18, 130)).Append(m.Boss ? 34 : 18).Max();
            foreach (var s in m.skills) must(Math.Max(s.range + 12, 24) >= keeps, $"{s.code}: reaches {s.range} but its owner keeps {keeps} away");
            // No skills at all is fine. Otherwise one skill must either carry no ailment or have a
            // minimum attack.
            must(m.skills is [] || m.skills.Any(s => s.statusEffect == "" || s.minAtk > 0), $"{m.code}: does nothing that hurts");
            must(m.level >= 10 || !m.skills.Any(s => Statuses.TakesControl(s.statusEffect) || Statuses.TakesControl(s.status2Effect)),
                $"{m.code}: takes beginners out of their players' hands");
            foreach (var id in m.summonMobIds) must(Monsters.Find(id) != null, $"{m.code}: calls {id}");
        }
        must(Monsters.All.Any(m => new[] { "bandit", "tiger", "wolf", "weasel" }.Any(m.bsr.Contains)), "no monster model for skill previews");
        foreach (var (level, id) in new[] { (20, 1954), (24, 5871), (30, 14936), (40, 1982), (60, 2002), (80, 3810) })
            must(Monsters.Find(id) is { Boss: true } b && b.level == level, $"boss {id} of level {level}");
        // A window of two levels either way, in the first towns of each people and without bosses:
        // at level 1, a monster of level 3 still counts and one of level 4 does not.
        foreach (var race in new[] { 0, 1 }) for (int l = 1; l <= 20; l++)
            must(Monsters.All.Any(m => Cities.IsFirst(m.City) && Cities.Get(m.City).race == race && !m.Boss && Math.Abs(m.level - l) <= 2),
                $"nothing to fight at level {l} of people {race}");
    }
}
