/*
 * Tests what the alchemy workshop does to a hero's pieces, stones and materials, along with recipe
 * crafting and the reward of a collection page. A typical test stocks the bag through Pockets,
 * fixes the rolls with Pockets.Dice, sends one action through World.Work and then reads the
 * outcome, the piece and the counts left. An outcome has two levels: IsDone is false for a
 * refusal, while a failed roll is done but not Succeeded. The dice must be set before the work
 * that rolls them, and forecasts such as ReinforceStep or StoneOdds must be read before it too,
 * because the work changes the piece they describe.
 */
using System.Text.RegularExpressions;

namespace Client.Tests;

public sealed class AlchemyTests : IDisposable
{
    const string Sword = "CH_SWORD_01_A", Elixir = "ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", Powder = "ETC_ARCHEMY_REINFORCE_PROB_UP_B_01";

    /// <summary>
    /// xUnit makes a new instance of the class for each test case and disposes it afterwards, so no
    /// case sees the bag or hero of another.
    /// </summary>
    readonly Pockets _pockets = new();

    QelWorldManager World => _pockets.World;
    QelSavedCharacter Hero => _pockets.Hero;

    public void Dispose() => _pockets.Dispose();

    /// <summary>As the workshop lets him work; false when he refuses.</summary>
    bool Does(Func<Alchemist, AlchemyOutcome> deed) => World.Work(deed).IsDone;

    /// <summary>
    /// Turns the index from _pockets.Put into the entry itself, which a test can go on holding when
    /// removals shift the places in the bag.
    /// </summary>
    QelInvItemEntry Put(string code, int count = 1) => Hero.inventory[_pockets.Put(code, count)];

    /// <summary>
    /// Lays a piece with all seven white stats at 50, so that a gain or a loss shows. The tests
    /// read index 2 as durability and index 0 as what the attack stone raises. The options are keys
    /// parted by spaces, each given the value 1; an empty string gives none.
    /// </summary>
    QelInvItemEntry Piece(string code, int optLevel, string options = "")
    {
        var piece = Hero.inventory[_pockets.Put(code, optLevel: optLevel)];
        piece.whiteStats = [50, 50, 50, 50, 50, 50, 50];
        foreach (string key in options.Split(' ', StringSplitOptions.RemoveEmptyEntries)) piece.magicOpts.Add(new() { statKey = key, value = 1 });
        return piece;
    }

    /// <summary>
    /// The level after encodes the result: above the old level is success, below zero is
    /// destruction, anything else a failure survived. At +0 the roll 0.5 succeeds and 0.51 fails,
    /// which pins the chance at 50. At +5 a failure destroys the piece unless it has "immortal";
    /// "astral" alone does not save it, but together with "immortal" it stops the fall at +4
    /// instead of +0.
    /// </summary>
    [Theory]
    [InlineData(0, "", 0.5, 1, 50)]
    [InlineData(0, "", 0.51, 0, 40)]
    [InlineData(3, "", 0.9, 0, 40)]
    [InlineData(3, "solid", 0.9, 0, 50)]
    [InlineData(5, "", 0.9, -1, 0)]
    [InlineData(5, "immortal", 0.9, 0, 50)]
    [InlineData(5, "immortal astral", 0.9, 4, 50)]
    [InlineData(5, "astral", 0.9, -1, 0)]
    [InlineData(6, "", 0.17, 7, 50)]
    public void AFailureTakesWhatNothingProtects(int level, string options, double dice, int levelAfter, int durability)
    {
        Put(Elixir);
        var piece = Piece(Sword, level, options);
        Pockets.Dice(dice);
        var step = new ReinforceStep(Hero, piece, Pockets.Item(Sword));
        // The forecast is copied out before the work, since a reinforcement alters the level and
        // may use up the options from which it was reckoned.
        int percent = step.Percent, afterFailure = step.LevelAfterFailure, wear = ReinforceStep.WearOfMishap(piece);
        var outcome = World.Work(alchemist => alchemist.Reinforce(piece));
        var (succeeded, destroyed) = (outcome.Succeeded, outcome.Destroyed);
        Assert.Equal((true, levelAfter > level, levelAfter < 0), (outcome.IsDone, succeeded, destroyed));
        // Rounding keeps floating-point error out of the comparison with the whole percent. After
        // a success the foretold failure level has nothing to be measured against, so it is
        // compared with itself.
        Assert.Equal((succeeded, succeeded ? afterFailure : levelAfter), (Math.Round(100 * dice) <= percent, afterFailure));   // as was told
        if (!succeeded && !destroyed) Assert.Equal(50 - durability, wear);
        // A destroyed piece leaves the bag empty and a surviving one lies there alone, so either
        // way the single elixir is spent, on failure as on success.
        if (destroyed) Assert.Empty(Hero.inventory);
        else Assert.Equal((piece, levelAfter, durability), (Assert.Single(Hero.inventory), piece.optLevel, piece.whiteStats[2]));
        // A failure that the piece survives strips its options, whichever of them did the
        // protecting.
        if (!succeeded && options.Length > 0 && !destroyed) Assert.Empty(piece.magicOpts);
    }

    /// <summary>
    /// The roll of 0.171 lies just above the 0.17 that still succeeds from +6 in the theory above.
    /// Without the dress it therefore fails, and the two options let the piece fall only to +4;
    /// with the dress the same roll lifts it to +7.
    /// </summary>
    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 7)]
    public void AFestiveDressBringsTheLuckThatItPromises(bool isWorn, int levelAfter)
    {
        Put(Elixir);
        var piece = Piece(Sword, 6, "immortal astral");
        if (isWorn) Hero.avatarDressId = Pockets.Item("AVATAR_M_PLAIN_DRESS").id;
        Pockets.Dice(0.171);   // of 17 in a hundred, and of a hundredth more
        Assert.True(Does(alchemist => alchemist.Reinforce(piece)));
        Assert.Equal(levelAfter, piece.optLevel);
    }

    [Fact]
    public void OnlyWhatIsUsedIsSpent()
    {
        var elixir = Put(Elixir, 2);
        Put(Powder, 2);
        var piece = Piece(Sword, 0);
        // A roll of 0.89 succeeds at +0 only because of the powder, as 0.51 already fails there
        // without it.
        Pockets.Dice(0.89);
        Assert.True(World.Work(alchemist => alchemist.Reinforce(piece, usesPowder: true)).Succeeded);
        Assert.Equal((1, 1), (_pockets.Count(Elixir), _pockets.Count(Powder)));

        piece.optLevel = 12;
        // Taken after the level is set by hand, so that the comparison at the end catches only
        // what the refused attempts might change. An elixir as the target and a null must be
        // refused with a message as well, not with an exception.
        string before = _pockets.Written;
        foreach (var wrong in new[] { elixir, piece, new() { itemId = piece.itemId }, null })   // one is finished, one lies in no bag
        {
            var refusal = World.Work(alchemist => alchemist.Reinforce(wrong, usesPowder: true));
            Assert.False(refusal.IsDone);
            Assert.NotEmpty(refusal.Message);
        }
        Assert.Equal(before, _pockets.Written);
    }

    [Theory]
    [InlineData(Elixir, 3)]
    [InlineData("ETC_ARCHEMY_UPPER_REINFORCE_RECIPE_WE_A_05", 1)]   // once for each piece
    public void SuccessBringsWhatWasPromisedToAPieceThatWasNeverRolledToo(string elixir, int times)
    {
        // The sword below is laid with Put and not with Piece, so its white stats are left as they
        // come, and the promise must hold for such an entry too.
        var stone = Put(elixir, 3);
        var piece = Put("CH_SWORD_05_A");
        Pockets.Dice(0.01);
        for (int level = 1; level <= times; level++)
        {
            // Read before the work: the "next" numbers of this preview must be the "now" numbers
            // of the preview built after the rise.
            string promised = Numbers("next");
            Assert.True(Does(alchemist => elixir == Elixir ? alchemist.Reinforce(piece) : alchemist.SetStone(piece, stone)));
            Assert.Equal((level, promised), (piece.optLevel, Numbers("now")));
        }

        // Takes each pair of numbers around an arrow and joins one side of them in order. A
        // stretch like 10→<b>12 would give 10 for "now" and 12 for "next", the tag between them
        // being skipped.
        string Numbers(string group) => string.Join(' ', Regex.Matches(
            QelWorldManager.BuildAlchemyStatPreviewLine(QelWorldDatabase.Instance.GetItem(piece.itemId), piece), "(?<now>\\d+)→[^>]*>(?<next>\\d+)")
            .Select(match => match.Groups[group].Value));
    }

    [Fact]
    public void StonesGiveOptionsAndNeverVanishForNothing()
    {
        const string Str = "ETC_ARCHEMY_MAGICSTONE_STR_01", Solid = "ETC_ARCHEMY_MAGICSTONE_SOLID_01", Attack = "ETC_ARCHEMY_ATTRSTONE_PA_01";
        var piece = Piece(Sword, 0);
        QelInvItemEntry str = Put(Str, 3), solid = Put(Solid, 50), attack = Put(Attack, 2), wrong = Put("ETC_ARCHEMY_MAGICSTONE_STR_02");
        var refusal = World.Work(alchemist => alchemist.SetStone(piece, wrong));
        Assert.False(refusal.IsDone);
        Assert.Contains("Bậc 2 chỉ dùng cho trang bị Bậc 2", refusal.Message);
        Pockets.Dice(0.4);
        Assert.True(Does(alchemist => alchemist.SetStone(piece, str)));
        Assert.Equal("str", Assert.Single(piece.magicOpts).statKey);
        // Counts the solid stones accepted until the first refusal. Each adds one charge to the
        // same option, and the refused one stays in the bag, so the charges and the stones left
        // add up to the 50 laid in.
        int times = 0;
        while (Does(alchemist => alchemist.SetStone(piece, solid))) times++;
        Assert.Equal((times, 50 - times), (piece.magicOpts[1].value, _pockets.Count(Solid)));
        Pockets.Dice(0.9);
        Assert.True(Does(alchemist => alchemist.SetStone(piece, str)));
        // The failed stone cost one solid charge and no durability. Skipping the first option
        // leaves "str" out, and a sum still works if the last charge took its option with it.
        Assert.Equal((times - 1, 50), (piece.magicOpts.Skip(1).Sum(option => option.value), piece.whiteStats[2]));
        // Two rolls are given here: 0 lets the stone succeed, and 0.999 brings the stat to its top
        // of 100.
        Pockets.Dice(0, 0.999);
        Assert.True(World.Work(alchemist => alchemist.SetStone(piece, attack)).Succeeded);
        Assert.Equal((100, 1), (piece.whiteStats[0], _pockets.Count(Attack)));
        var ring = Put("CH_RING_01_A");
        Assert.False(Does(alchemist => alchemist.SetStone(ring, attack)));
        Assert.Equal(1, _pockets.Count(Attack));
    }

    [Fact]
    public void AStrongPieceRisesInClassAndStaysOnItsKey()
    {
        const string Gem = "ETC_ARCHEMY_CLASSUP_01";
        var gem = Put(Gem, 3);
        // Only the +9 spear is strong enough; the +6 sword is refused. Both lie on weapon keys, so
        // the test can tell whether the right key follows the piece.
        var (weak, strong) = (Piece(Sword, 6), Piece("CH_SPEAR_01_A", 9, "str"));
        (Hero.weaponQuickSlots, Hero.autoPrimaryWeaponItemId) = ([strong.itemId, weak.itemId, 0, 0], strong.itemId);
        Assert.False(Does(alchemist => alchemist.Awaken(weak, gem)));
        Pockets.Dice(0.31);
        Assert.False(World.Work(alchemist => alchemist.Awaken(strong, gem)).Succeeded);
        // One gem of three is gone: the refusal cost none and the failed roll cost one, while the
        // level stayed at 9. The roll of 0.31 fails and 0.3 succeeds, so the chance is 30 in a
        // hundred.
        Assert.Equal((9, 2), (strong.optLevel, _pockets.Count(Gem)));
        Pockets.Dice(0.3);
        var risen = World.Work(alchemist => alchemist.Awaken(strong, gem));
        Assert.True(risen.Succeeded);
        Assert.Contains("(Khuê Ấn)]", risen.Message);   // its name is the old one
        Assert.Equal(("ITEM_CH_SPEAR_01_A_RARE", 2, 1),
            (QelWorldDatabase.Instance.GetItem(strong.itemId)!.code, strong.optLevel, strong.magicOpts.Count));
        // Rising gives the entry another itemId, and the keys store item ids. Both the automatic
        // weapon and the first key must take the new id, while the sword's key stays as it was.
        Assert.Equal((strong.itemId, strong.itemId, weak.itemId), (Hero.autoPrimaryWeaponItemId, Hero.weaponQuickSlots[0], Hero.weaponQuickSlots[1]));
    }

    /// <summary>
    /// The first row has only 8 durability left and loses all 8, ending at 0 and not below. With 50
    /// left the STR stone costs 15, and "ape" brings the wear to 0. The solid stone cannot fail, so
    /// it wears nothing.
    /// </summary>
    [Theory]
    [InlineData("ATTRSTONE_PA", "", 8, 50, 8)]
    [InlineData("MAGICSTONE_STR", "", 50, 50, 15)]
    [InlineData("MAGICSTONE_STR", "ape", 50, 50, 0)]
    [InlineData("ATTRSTONE_PA", "ape", 0, 50, 0)]
    [InlineData("MAGICSTONE_SOLID", "", 50, 100, 0)]
    public void AStoneCostsWhatWasTold(string stone, string options, int durability, int percent, int wear)
    {
        var piece = Piece(Sword, 0, options);
        piece.whiteStats[2] = durability;
        var laid = Put($"ETC_ARCHEMY_{stone}_01");
        var odds = StoneOdds.Of(piece, Pockets.Item(Sword), Pockets.Item($"ETC_ARCHEMY_{stone}_01"));
        // So high a roll fails at any chance short of 100, which lets the percent alone decide
        // whether success is expected.
        Pockets.Dice(0.9999);
        var outcome = World.Work(alchemist => alchemist.SetStone(piece, laid));
        Assert.Equal((percent, wear, durability - wear), (odds.Percent, odds.Wear, piece.whiteStats[2]));
        Assert.Equal((true, percent == 100), (outcome.IsDone, outcome.Succeeded));
        Assert.Equal(wear > 0, outcome.Message.Contains($"-{wear}%"));
    }

    [Theory]
    [InlineData("MAGICSTONE_STR", "str", 0, false)]
    [InlineData("MAGICSTONE_STR", "str", 1, true)]
    [InlineData("MAGICSTONE_SOLID", "solid", 1, false)]   // a charge is added, not rolled anew
    [InlineData("ATTRSTONE_PA", "", 1, true)]
    public void WhatIsTheBestAlreadyIsCalledSo(string stone, string option, int shareOfMost, bool isBest)
    {
        var piece = Piece(Sword, 0, option);
        piece.whiteStats[0] = 100 * shareOfMost;
        // Zero puts the option at nothing and one at the top of its range, so a row chooses
        // between the two ends without naming the number.
        if (option.Length > 0) piece.magicOpts[0].value = shareOfMost * StoneOdds.RangeOf(StoneOdds.OptionFor(option, 1)).Most;
        Assert.Equal(isBest, StoneOdds.Of(piece, Pockets.Item(Sword), Pockets.Item($"ETC_ARCHEMY_{stone}_01")).IsBest);
    }

    [Fact]
    public void APieceTakesOneAdvancedElixirForEver()
    {
        var elixir = Put("ETC_ARCHEMY_UPPER_REINFORCE_RECIPE_WE_A_05", 3);
        Put(Elixir, 2);
        var piece = Piece("CH_SWORD_05_A", 1);
        Assert.True(Does(alchemist => alchemist.SetStone(piece, elixir)));
        Assert.False(Does(alchemist => alchemist.SetStone(piece, elixir)));
        // The roll makes the reinforcement fail and throws the piece back to +0. The advanced
        // elixir is still refused after that, so its mark outlives the levels.
        Pockets.Dice(0.99);
        Assert.True(Does(alchemist => alchemist.Reinforce(piece)));
        Assert.Equal(0, piece.optLevel);
        Assert.False(Does(alchemist => alchemist.SetStone(piece, elixir)));
    }

    [Fact]
    public void RemainsBecomeElementsAsFarAsTheRondosReach()
    {
        const string Remains = "ETC_ARCHEMY_MATERIAL_DEGREE_01", Rondo = "ETC_ARCHEMY_RONDO_01";
        string yields = """{"materials":[{"code":"ITEM_ETC_ARCHEMY_MATERIAL_DEGREE_01","earth":2,"water":1,"fire":1,"voidRondo":3,"ratePct":100}]}""";
        // The pockets of the field are given up before others are made with a catalog of their
        // own. Dispose runs on them again after the test, so it must bear a second call.
        _pockets.Dispose();
        using var pockets = new Pockets(new([.. GameData.Catalogs.All(), ("alchemy_materials_tz4", yields)]));
        var remains = pockets.Hero.inventory[pockets.Put(Remains, 10)];
        pockets.Put(Rondo, 7);
        // Earth, water and fire each need a place, so two free ones are too few. Removing index 5
        // later takes a filler, since the remains and rondos lie at 0 and 1.
        pockets.Fill(free: 2);
        string before = pockets.Written;
        var refusal = pockets.World.Work(alchemist => alchemist.Separate(remains, all: false));
        Assert.False(refusal.IsDone);
        Assert.Contains("cần ít nhất 3 ô trống", refusal.Message);
        Assert.Equal(before, pockets.Written);
        pockets.Hero.inventory.RemoveAt(5);
        Assert.True(pockets.World.Work(alchemist => alchemist.Separate(null, all: true)).IsDone);
        // Seven rondos at three apiece reach for two of the ten remains: 8 remains and 1 rondo are
        // left, with 2 × 2 earth and 2 × 1 fire gained. The single rondo then pays for nothing
        // more.
        Assert.Equal((8, 1, 4, 2), (pockets.Count(Remains), pockets.Count(Rondo), pockets.Count("ETC_ARCHEMY_ELEMENT_EARTH_01"),
            pockets.Count("ETC_ARCHEMY_ELEMENT_FIRE_01")));
        Assert.False(pockets.World.Work(alchemist => alchemist.Separate(remains, all: false)).IsDone);
    }

    [Fact]
    public void GearFallsApart()
    {
        _pockets.Put("ETC_ARCHEMY_RONDO_02", 5);
        var sword = Piece(Sword, 4);
        // Five rondos are one too few for this sword. With the sixth added, the next refusal comes
        // from the lack of room, and it must leave all six in the bag.
        Assert.False(Does(alchemist => alchemist.Dismantle(sword)));
        _pockets.Put("ETC_ARCHEMY_RONDO_02", 1);
        _pockets.Fill(free: 1);
        Assert.False(Does(alchemist => alchemist.Dismantle(sword)));
        Assert.Equal(6, _pockets.Count("ETC_ARCHEMY_RONDO_02"));
        // The rondos and the sword were laid first, so cutting from the end removes only fillers.
        Hero.inventory.RemoveRange(Hero.inventory.Count - 3, 3);
        Pockets.Dice(0);
        Assert.True(Does(alchemist => alchemist.Dismantle(sword)));
        Assert.Equal((0, 18, 18, 1), (_pockets.Count("ETC_ARCHEMY_RONDO_02"), _pockets.Count("ETC_ARCHEMY_ELEMENT_EARTH_01"),
            _pockets.Count("ETC_ARCHEMY_ELEMENT_WIND_01"), _pockets.Count("ETC_ARCHEMY_MAGICTABLET_STR_01")));
    }

    [Fact]
    public void ElementsAndATabletBecomeAStone()
    {
        var tablet = Put("ETC_ARCHEMY_MAGICTABLET_STR_01");
        foreach (string element in new[] { "EARTH", "WATER", "FIRE", "WIND" })
            _pockets.Put($"ETC_ARCHEMY_ELEMENT_{element}_01", element == "WIND" ? 1 : 5);
        string before = _pockets.Written;
        var refusal = World.Work(alchemist => alchemist.MakeStone(tablet));
        // The message gives the need first and the stock in brackets: two of wind wanted, one
        // held.
        Assert.Contains("Gió:2 (1)", refusal.Message);
        Assert.Equal((false, before), (refusal.IsDone, _pockets.Written));
        // Index 4 is the wind, laid after the tablet, earth, water and fire.
        Hero.inventory[4].count = 2;
        _pockets.Fill();
        Assert.False(Does(alchemist => alchemist.MakeStone(tablet)));   // what is used up makes no room for the stone
        Hero.inventory.RemoveAt(Hero.inventory.Count - 1);
        Assert.True(World.Work(alchemist => alchemist.MakeStone(tablet)).Succeeded);
        Assert.Equal((1, 0, 3), (_pockets.Count("ETC_ARCHEMY_MAGICSTONE_STR_01"), _pockets.Count("ETC_ARCHEMY_ELEMENT_EARTH_01"),
            _pockets.Count("ETC_ARCHEMY_ELEMENT_WATER_01")));
    }

    [Theory]
    [InlineData("ETC_SOCKET_STONE_HR_01", "+6–10%")]
    [InlineData("ETC_SOCKET_STONE_CRITICAL_01", "+9–15 ")]
    [InlineData("ETC_SOCKET_STONE_GOLD_01", "+11–15%")]
    public void AStoneGivesWhatItsDescriptionPromises(string code, string promised)
    {
        var stone = Pockets.Item(code);
        Assert.Contains(promised, QelWorldWindowsUI.BuildItemTooltipBody(Hero, stone, false));
        Assert.Contains(promised, AlchemyPromise.Of(QelWorldDatabase.Instance.CraftRecipes.First(recipe => recipe.resultItemId == stone.id)));
        // A stone fits only its own group of slots, so the piece is chosen to match it.
        var piece = Piece(QelWorldManager.GetSocketStoneTargetSlotGroup(stone) == "weapon" ? Sword : "CH_M_HEAVY_01_BA_A", 0);
        piece.socketSlotCount = 1;
        var laid = Put(code, 2);
        var given = new List<string>();
        // The two ends of the dice must give the two ends of the promised range. For the first
        // stone that is 6 and then 10, which together form the start of "+6–10%".
        foreach (double dice in new[] { 0, 0.99 })
        {
            Pockets.Dice(dice);
            Assert.True(Does(alchemist => alchemist.FillHole(piece, laid, 0)));
            given.Add(Regex.Match(piece.socketStones[0].effectVi, @"\d+").Value);
            // Frees the only hole, or the second stone would find it taken.
            piece.socketStones.Clear();
        }
        Assert.StartsWith($"+{given[0]}–{given[1]}", promised);
    }

    [Fact]
    public void HolesHoldOneStoneOfEachKind()
    {
        var piece = Piece("CH_M_HEAVY_01_BA_A", 0);
        QelInvItemEntry punch = Put("ETC_ARCHEMY_ETC_02", 9), gold = Put("ETC_SOCKET_STONE_GOLD_01", 3),
            crit = Put("ETC_SOCKET_STONE_CRITICAL_01"), skill = Put("ETC_SOCKET_STONE_SP_01");
        Assert.False(Fills(gold, -1));
        Pockets.Dice(0.5);
        // Goes on until the piece refuses another hole. Three punches of nine are used for three
        // holes, so the refused attempt costs none.
        while (Does(alchemist => alchemist.MakeHole(piece))) { }
        Assert.Equal((3, 6), (piece.socketSlotCount, punch.count));
        Assert.False(Fills(crit, -1));   // for weapons
        Assert.True(Fills(gold, 1));
        Assert.False(Fills(gold, 2));
        Assert.False(Fills(skill, 1));
        Pockets.Dice(0.9);
        // Hole -1 means the first free one, here 0, as gold lies in 1. The list is kept in the
        // order of the holes, not in that of laying.
        Assert.True(Fills(skill, -1));
        Assert.Equal([(0, "sock_sp", 15), (1, "sock_gold", 11)], piece.socketStones.Select(stone => (stone.slotIndex, stone.statKey, stone.value)));
        Assert.False(Empties(0));
        _pockets.Put("ETC_ARCHEMY_RONDO_03");
        // Emptying a hole that holds nothing is refused and must not use up the rondo, which the
        // next call needs. The hole itself remains after its stone is gone.
        Assert.False(Empties(2));
        Assert.True(Empties(0));
        Assert.Equal((3, 1, 0), (piece.socketSlotCount, piece.socketStones.Count, _pockets.Count("ETC_ARCHEMY_RONDO_03")));

        bool Fills(QelInvItemEntry stone, int hole) => Does(alchemist => alchemist.FillHole(piece, stone, hole));
        bool Empties(int hole) => Does(alchemist => alchemist.EmptyHole(piece, hole));
    }

    [Fact]
    public void RecipesTakeElementsElseGold()
    {
        var recipe = QelWorldDatabase.Instance.CraftRecipes.First(one => !one.requiresLearn);
        var secret = QelWorldDatabase.Instance.CraftRecipes.First(one => one.requiresLearn);
        string[] elements = ["EARTH", "WATER", "FIRE", "WIND"];
        foreach (string element in elements) _pockets.Put($"ETC_ARCHEMY_ELEMENT_{element}_{recipe.degree:00}", recipe.earthCost * 2);
        // A count of 0 still makes one, paid in elements with the gold untouched. The order of two
        // then finds elements for one only and is paid wholly in gold, leaving those elements
        // alone. Together that makes three results.
        Assert.True(World.TryCraftRecipe(recipe, 0));
        Assert.Equal(100_000, Hero.gold);
        Assert.True(World.TryCraftRecipe(recipe, 2));
        Assert.Equal((100_000 - 2 * recipe.goldCost, 3 * recipe.resultCount, recipe.earthCost),
            (Hero.gold, Hero.inventory[4].count, _pockets.Count($"ETC_ARCHEMY_ELEMENT_FIRE_{recipe.degree:00}")));
        Hero.Gold = 20 * recipe.goldCost - 1;
        Assert.False(World.TryCraftRecipe(recipe, 50));
        Assert.False(World.TryCraftRecipe(secret, 1));
        Assert.False(World.TryLearnAlchemyRecipe(secret, out _));
        (Hero.level, Hero.Gold) = (secret.reqLevel, secret.learnCostGold);
        Assert.True(World.TryLearnAlchemyRecipe(secret, out _));
        Assert.False(World.TryLearnAlchemyRecipe(secret, out _));
        string before = _pockets.Written;
        Assert.False(World.TryCraftRecipe(new() { resultItemId = 1, goldCost = 5 }, 1));
        Assert.Equal(before, _pockets.Written);
    }

    [Fact]
    public void ACompletePageBringsItsSwordWhenThereIsRoom()
    {
        var theme = QelWorldDatabase.Instance.CollectionBooks[0];
        foreach (var talisman in theme.items.SkipLast(1)) Hero.collectedTalismans.Add(talisman.itemId);
        Assert.False(World.TryClaimCollectionTheme(theme.themeCode));
        // Two of the last talisman are laid in, so that one remains to show that a second
        // registration is refused.
        Hero.inventory.Add(new() { itemId = theme.items[^1].itemId, count = 2 });
        World.UseOrEquipInventoryIndex(0);
        Assert.False(World.TryRegisterTalisman(0));
        _pockets.Fill();
        // A claim refused for want of room must stay open, as the same claim succeeds once a place
        // is free.
        Assert.False(World.TryClaimCollectionTheme(theme.themeCode));
        Hero.inventory.RemoveAt(9);
        Assert.True(World.TryClaimCollectionTheme(theme.themeCode));
        Assert.False(World.TryClaimCollectionTheme(theme.themeCode));
        // The hero starts with 100,000 gold, so the page pays 2,000,000. The sword comes last in
        // the bag.
        Assert.Equal((2_100_000, 100, 5), (Hero.gold, Hero.honorPoints, Hero.inventory[^1].optLevel));
        Assert.All(Hero.inventory[^1].whiteStats, quality => Assert.InRange(quality, 80, 100));
    }
}
