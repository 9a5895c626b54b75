/*
 * Dresses a QelCharacterAssembler through a Wardrobe and checks what its node tree looks like
 * afterwards. xUnit builds the class anew for each case, so a test has its own host, catalogs and
 * figure, which Dispose closes. A test calls Wear or a method of the figure, lets the host run
 * some frames where the effect takes time, then reads the body below the figure: its parts by
 * name, the slots whose names begin with two underscores, the clip player and the material
 * overrides. Hidden, IsWorn, Skins and Looks do that reading.
 */
namespace Client.Tests;

public sealed class FigureTests : IDisposable
{
    readonly Wardrobe _w = new();

    QelCharacterAssembler Figure => _w.Figure;

    public void Dispose() => _w.Dispose();

    [Fact]
    public void ABodyStaysWhileItsModelDoesAndLeavesNothingBehind()
    {
        _w.Wear(chest: Wardrobe.Chest, weapon: Wardrobe.Blade);
        var body = _w.Model;
        var surface = body.Find("torso_lower")!.Need<SkinnedRenderer>().Material;
        // This takes off chest and weapon again, but body and gender stay as they were, so the
        // body node and the material of its torso have to survive.
        _w.Wear(feet: Wardrobe.Feet);
        Assert.Same(body, _w.Model);
        Assert.True(surface);

        // Another body does replace the model. The old node and its material must then both be
        // destroyed, or each change of character would leave them in memory.
        _w.Wear(Wardrobe.Woman, QelGender.Female);
        Assert.False(body);
        Assert.False(surface);

        Figure.ClearAll();
        _w.Host.Frame();
        Assert.Equal(0, Figure.Node.ChildCount);
        Assert.Null(Figure.GetHeadWorldPosition());
    }

    /// <summary>
    /// A 0 leaves that slot empty. The expected names come in the order of Wardrobe.BodyParts,
    /// because Hidden walks the children in order. The body is Man in the rows for Female too, so
    /// it is the gender passed in that decides what a piece covers.
    /// </summary>
    [Theory]
    [InlineData(QelGender.Male, 0, 0, 0, 0, "")]
    [InlineData(QelGender.Male, 0, 0, 0, Wardrobe.Feet, "calf foot")]
    [InlineData(QelGender.Male, Wardrobe.Helmet, Wardrobe.Chest, 0, 0, "hair torso_upper torso_lower")]
    [InlineData(QelGender.Female, 0, Wardrobe.Chest, 0, 0, "torso_upper")]
    [InlineData(QelGender.Female, 0, Wardrobe.LongChest, 0, 0, "torso_upper torso_lower arm_upper")]
    [InlineData(QelGender.Male, 0, 0, Wardrobe.Legs, 0, "pelvis thigh")]
    [InlineData(QelGender.Female, 0, 0, Wardrobe.Legs, 0, "pelvis")]
    public void ArmourHidesWhatItCovers(QelGender gender, int head, int chest, int legs, int feet, string hidden)
    {
        // Full dress comes first, so that the second call must also bring back parts which the new
        // clothes leave bare. From a naked start, a part that stays hidden by mistake would go
        // unseen.
        _w.Wear(gender: gender, head: Wardrobe.Helmet, chest: Wardrobe.LongChest, legs: Wardrobe.Legs, feet: Wardrobe.Feet);
        _w.Wear(gender: gender, head: head, chest: chest, legs: legs, feet: feet);
        Assert.Equal(hidden, Hidden());
    }

    [Theory]
    [InlineData(Wardrobe.Man, QelGender.Male, 1)]
    [InlineData(Wardrobe.Woman, QelGender.Female, 2)]
    public void BelowAHelmetHangsOnlyTheHairOfItsWearer(int body, QelGender gender, int shown)
    {
        // The helmet model has one plain piece and one named tresses_woman. A man shows just the
        // first, a woman both.
        _w.Wear(body, gender, head: Wardrobe.Helmet);
        Assert.Equal(shown, Skins(_w.Model.Find("__Armor_HA")!).Count(skin => skin.Node.IsActive));
    }

    string Hidden()
    {
        var off = new List<string>();
        // IsActiveSelf reads the part's own flag, and the prefix test leaves out the slots for
        // armour and costumes, which are children of the same node.
        foreach (var part in _w.Model.Children) if (!part.IsActiveSelf && !part.Name.StartsWith("__")) off.Add(part.Name);
        return string.Join(' ', off);
    }

    [Fact]
    public void CostumesGoOverTheArmourAndHatsBringTheHairBelowThem()
    {
        _w.Wear(head: Wardrobe.Helmet, chest: Wardrobe.Chest);
        // The mask sets the helmet aside, so the hair, which the helmet hid, is back in the list
        // of what shows.
        Figure.ApplyAvatarVisuals(Wardrobe.Mask, 0, 0, 0, 0, false, false);
        Assert.Equal("torso_upper torso_lower", Hidden());
        // The item names avatar_w_hat, but the package holds just avatar_m_hat, so the figure has
        // to find the model for a man by itself. Two skins are then active: the hat and the hair
        // that came with it.
        Figure.ApplyAvatarVisuals(Wardrobe.Hat, 0, 0, 0, 0, false, false);
        Assert.Equal("hair torso_upper torso_lower", Hidden());
        Assert.Equal(2, Skins(_w.Model.Find("__Avatar_Hat")!).Count(skin => skin.Node.IsActive));
        Assert.Equal((false, true), (IsWorn("__Armor_HA"), IsWorn("__Armor_BA")));

        // With 0 in the first place the hat goes and the hair returns. The dress takes the place
        // of the chest armour, whose slot turns inactive though the item is still worn.
        Figure.ApplyAvatarVisuals(0, Wardrobe.Dress, 0, 0, 0, false, false);
        Assert.Equal("torso_upper pelvis thigh calf foot", Hidden());
        Assert.Equal((true, false, false), (IsWorn("__Avatar_Dress"), IsWorn("__Avatar_Hat"), IsWorn("__Armor_BA")));
    }

    bool IsWorn(string slot) => _w.Model.Find(slot)!.IsActive;

    [Fact]
    public void APieceOfManyMeshesLeavesNoneOfThemToTheNext()
    {
        // Counts what is active in the chest slot. The slot is looked up at each call, as Wear may
        // have changed what hangs there.
        int Shown() => Skins(_w.Model.Find("__Armor_BA")!).Count(skin => skin.Node.IsActive);
        _w.Wear(chest: Wardrobe.Chest);
        Assert.Equal(3, Shown());
        // Kept from the three-piece chest to prove that its material is destroyed when the
        // one-piece chest takes over. Otherwise the count could be right while the old cloth still
        // lives.
        var cloth = Skins(_w.Model.Find("__Armor_BA")!)[0].Material;
        _w.Wear(chest: Wardrobe.LongChest);
        Assert.Equal(1, Shown());
        Assert.False(cloth);
        _w.Wear();
        Assert.Equal(0, Shown());
    }

    static List<SkinnedRenderer> Skins(Node node)
    {
        var found = new List<SkinnedRenderer>();
        // Inactive nodes are included because the callers count the active ones themselves or need
        // a renderer whether it shows or not.
        node.Collect(found, alsoInactive: true);
        return found;
    }

    [Fact]
    public void AMissingWeaponIsReplacedByTheLowestDegreeForThatHand()
    {
        // The sword's item asks for sword_07, which the package lacks. The figure falls back to
        // sword_01 and takes the model with the ending for the right hand.
        _w.Wear(weapon: Wardrobe.Sword);
        Assert.Equal("sword_01_r", Figure.GetWeaponOrHandTransform(left: false).Name);
    }

    /// <summary>
    /// The ending _r is found in upper case too and turns into _l. A dagger without an ending is
    /// its own twin, while a sword without one has none and gives an empty path.
    /// </summary>
    [Theory]
    [InlineData("a/sword_01_R.BSR", "a/sword_01_l.bsr")]
    [InlineData("a/dagger_01.bsr", "a/dagger_01.bsr")]
    [InlineData("a/sword_01.bsr", "")]
    public void SomeWeaponsHaveATwin(string path, string twin) => Assert.Equal(twin, QelCharacterAssembler.TwinOf(new(), path));

    [Fact]
    public void TheFreeHandTakesALongWeaponUnlessItHoldsAShield()
    {
        // With a shield on the left arm the blade keeps the rotation of the hand, which is the
        // identity on this skeleton.
        _w.Wear(weapon: Wardrobe.Blade, shield: Wardrobe.Shield);
        var alone = Figure.GetWeaponOrHandTransform(left: false).Rotation;
        _w.Wear(weapon: Wardrobe.Blade);
        var joined = Figure.GetWeaponOrHandTransform(left: false).Rotation;
        Assert.Equal(0, Angles.Between(alone, Quaternion.Identity), 0.1);
        // On this skeleton the left hand lies at (0.3, 0, -5) from the right one. A blade along -z
        // that is to pass through both turns by atan(0.3 / 5), about 3.4 degrees, well inside the
        // range.
        Assert.InRange(Angles.Between(alone, joined), 1, 15);
    }

    [Fact]
    public void AskingForTheSameLoopAgainChangesNothing()
    {
        _w.Wear();
        Figure.PlayActionState("run", 0, loop: true);
        // The 38 comes from the action notes that Wardrobe.Body stores with the model.
        Assert.Equal(38, Figure.CurrentLocomotionWalkSpeed);
        Figure.SetLocomotionSpeedScale(1.3f);
        _w.Host.Seconds(0.5);
        // Had this call started the clip again, the speed set above would be lost. The same name
        // without a loop does start again, which the time of 0 below shows.
        Figure.PlayActionState("run", 0, loop: true);
        Assert.Equal(1.3f, Player.State("run")!.Speed);
        Figure.PlayActionState("run", 0, loop: false);
        Assert.Equal(0, Player.State("run")!.Time);
    }

    /// <summary>
    /// Looked up at each use, since another body brings another player.
    /// </summary>
    ClipPlayer Player => _w.Model.Need<ClipPlayer>();

    [Fact]
    public void AFrozenFigureCanOnlyDieAndARiderOnlyRide()
    {
        _w.Wear();
        Figure.SetAnimFrozen(true);
        // A frozen figure refuses the hit and keeps its standing clip, and a skill reports 0.
        // Death is let through and has to run at speed 1, or the body would stay upright in the
        // ice.
        Figure.PlayActionState("hit", 0, loop: false);
        Assert.Equal("standcity", Player.Current!.Name);
        Assert.Equal(0, Figure.PlaySkillAction("", 2, 0));
        Figure.PlayActionState("die", 0, loop: false);
        Assert.Equal("die", Player.Current.Name);
        Assert.Equal(1, Player.Current.Speed);

        Figure.SetAnimFrozen(false);
        // An offset other than zero puts the figure in the saddle, where an attack turns into the
        // looping ride. The default offset ends this and has to put the body back on its own
        // origin.
        Figure.SetMountedVisualOffset(new(0, 5, 0));
        Figure.PlayActionState("attack", 0, loop: false);
        Assert.True(Player.Current is { Name: "cart_stand01", Loops: true });
        Figure.SetMountedVisualOffset(default);
        Assert.Equal(default, _w.Model.LocalPosition);
    }

    /// <summary>
    /// After one frame a step of 5 has raised the body by 0.6 to 2, so it glides. A rise of 100 is
    /// taken over at once, or the body would trail far behind its node after a teleport.
    /// </summary>
    [Theory, InlineData(5, 0.6f, 2), InlineData(100, 99, 101)]   // a kerb, a journey
    public void TheBodyFollowsAStepAndNotAJourney(float height, float least, float most)
    {
        _w.Wear();
        // Two frames let the body settle, so that the height read next is one at rest.
        _w.Host.Frames(2);
        float before = _w.Model.Position.Y;
        Figure.Node.Position += new Vector3(0, height, 0);
        _w.Host.Frame();
        Assert.InRange(_w.Model.Position.Y - before, least, most);
        _w.Host.Frames(40);
        Assert.Equal(height, _w.Model.Position.Y - before, 0.15f);
    }

    [Fact]
    public void AStatusTintsAllOfTheBodyUntilItEnds()
    {
        _w.Wear(chest: Wardrobe.Chest, weapon: Wardrobe.Blade);
        // Blanks and capitals in the name of a status must not matter.
        Figure.SetStatusVisualState(" Freeze ");
        _w.Host.Frame();
        Assert.All(Looks(), look => Assert.True(look.TryGet(Prop.Named("_StatusTint"), out var tint) && tint.W == 0.66f));
        // The flash travels in the same overrides as the tint. They are checked after one short
        // frame of 0.04 seconds, while it is still fading.
        Figure.TriggerHitFlash(3);
        _w.Host.Frame(0.04);
        Assert.All(Looks(), look => Assert.Equal(0.75f, look.TryGet(Prop.Named("_StatusParams"), out var numbers) ? numbers.W : 0, 0.01));
        // Nothing but dressing happens here, so Wear itself has to end the status and empty the
        // overrides.
        _w.Wear(chest: Wardrobe.Chest);
        _w.Host.Frame();
        Assert.All(Looks(), look => Assert.True(look.IsEmpty));
    }

    [Fact]
    public void AStatusThatEndsUnderAVeilLeavesNoTint()
    {
        _w.Wear();
        Figure.SetStatusVisualState("poison");
        _w.Host.Frame();
        // Stealth has to begin between the tint and its end, since both write to the look of the
        // same renderers. What the veil restores when it is over must not bring the poison back.
        Figure.Node.Add<QelStealthBehaviour>().Activate(0.5f);
        Figure.SetStatusVisualState("");
        _w.Host.Seconds(1);
        Assert.All(Looks(), look => Assert.True(look.IsEmpty));
    }

    [Fact]
    public void NothingDrawsAWeaponInTheSaddle()
    {
        _w.Wear(weapon: Wardrobe.Blade);
        var weapon = Figure.GetWeaponOrHandTransform(left: false);
        Figure.SetMountedVisualOffset(new(0, 5, 0));
        // The call asks for the weapon to be shown, but the saddle has the last word until the
        // offset is back at its default.
        Figure.SetWeaponsTemporarilyHidden(false);   // a skill that hid it has ended
        Assert.False(weapon.IsActive);
        Figure.SetMountedVisualOffset(default);
        Figure.SetWeaponsTemporarilyHidden(false);
        Assert.True(weapon.IsActive);
    }

    /// <summary>One waves with the left hand and claps with both.</summary>
    [Theory, InlineData("greeting", true), InlineData("applaud", false)]
    public void AGestureEmptiesTheHandsThatItNeeds(string gesture, bool keepsSword)
    {
        _w.Wear(weapon: Wardrobe.Blade);
        var weapon = Figure.GetWeaponOrHandTransform(left: false);
        Figure.PlayActionState(gesture, 0, loop: false);
        Assert.Equal(keepsSword, weapon.IsActive);
        // Going back to idle must return the sword that the applause took away.
        Figure.PlayActionState("idle", 0, loop: true);
        Assert.True(weapon.IsActive);
    }

    [Fact]
    public void WhoFallsOnASlopeLiesAlongIt()
    {
        _w.Wear();
        var hill = new Node("Region_0_0") { Rotation = Angles.Euler(12, 0, 20) };
        hill.Add<Collider>().Size = new(100, 0.01f, 100);
        Figure.PlayActionState("die", 0, loop: false);
        _w.Host.Seconds(2);
        // The dot product of two unit vectors is 1 when they are parallel. The hill leans by 12
        // and 20 degrees, so a body still upright would give about 0.92 and fail.
        Assert.Equal(1, Vector3.Dot(_w.Model.Up, hill.Up), 0.001f);
        Figure.PlayActionState("idle", 0, loop: true);
        _w.Host.Seconds(1);
        Assert.Equal(1, _w.Model.Up.Y, 0.001f);
    }

    IEnumerable<MaterialOverrides> Looks()
    {
        // Collected without alsoInactive, so hidden parts don't take part in the checks of the
        // tint.
        var all = new List<Renderer>();
        _w.Model.Collect(all);
        return all.Select(renderer => renderer.Overrides);
    }

    [Fact]
    public void WhoWaitsForDeletionKneelsInDimmerLightAndStandsUpWhenRestored()
    {
        _w.Wear();
        Figure.SetDeletePendingPose(true, animateTransition: true);
        Assert.Equal("sitground", Player.Current!.Name);
        // The clips of the Wardrobe last one second, so after 1.2 the kneeling down is over and
        // the loop has taken its place.
        _w.Host.Seconds(1.2);
        Assert.True(Player.Current is { Name: "sitbreath", Loops: true });
        Assert.Equal(1, Figure.DeleteKneelBlend);
        Assert.Equal(0.8f, Skins(_w.Model)[0].Tint.R, 0.01);

        Figure.SetDeletePendingPose(false, animateTransition: true);
        _w.Host.Seconds(1.2);
        Assert.Equal("standcity", Player.Current.Name);
        Assert.Equal((0, 1), (Figure.DeleteKneelBlend, Skins(_w.Model)[0].Tint.R));
    }

    [Fact]
    public void StandingAndBreathingAllocatesNothing()
    {
        _w.Wear(chest: Wardrobe.Chest, weapon: Wardrobe.Blade);
        Figure.SyncBerserkVisuals(true, 1, false);
        // The first frames may still fill lists and caches. They run before the measurement so
        // that it sees the steady state.
        _w.Host.Frames(30);
        Assert.Equal(0, Garbage.Of(() => _w.Host.Frames(100)));
    }

    [Fact]
    public void ASuitOfATradeIsFoundByItsCode()
    {
        // With no path the code decides: EU leads to the europe folder although the race passed in
        // is China, and the 1 at the end becomes _01.
        var suit = new QelGameItemDef { code = "ITEM_EU_TRADER_1" };
        Assert.Equal("res/item/europe/man_item/trader_eu_01.bsr",
            QelCharacterAssembler.ResolveJobSuitBsr(suit, QelRace.China, QelGender.Male, _ => true));
        // Now the path leads. Its backslashes are turned, res/ is put in front, the folder changes
        // from man to woman, and 04 gives way to 02, the one number that the probe accepts.
        suit.bsr = "item\\china\\man_item\\avatar_trader_04.bsr";
        Assert.Equal("res/item/china/woman_item/avatar_trader_02.bsr",
            QelCharacterAssembler.ResolveJobSuitBsr(suit, QelRace.China, QelGender.Female, path => path.EndsWith("_02.bsr")));
    }
}
