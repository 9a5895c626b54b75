/*
 * Fills the surroundings of the hero with other players, pets and monsters. Invite comes first: it
 * returns the states of the guests, which Stroll and Move change in place and send on as if news
 * had come from a server, and BringPets needs their nodes in the scene. Surround places monsters
 * through Put, which enters them in ActiveMobs, where Provoke looks for them. Stroll and Provoke
 * are meant to be called with a rising frame number.
 */
using Client;

namespace Bench;

/// <summary>Who stands around the hero.</summary>
static class Company
{
    /// <summary>In front of the hero, each dressed and armed from head to foot, in other things than the next.</summary>
    public static List<QelRemotePlayerState> Invite(QelWorldManager world, int count)
    {
        List<QelRemotePlayerState> guests = [];
        var eye = Camera.Main!.Node;
        for (int i = 0; i < count; i++)
        {
            // Rows of eight, 16 apart and centred on the view: guest 10 stands in column 2 of row
            // 1, at -24 to the side and 36 ahead. Forward is flattened but not made longer again,
            // so a camera that looks down draws the rows closer.
            var place = world.PlayerGo.Position + eye.Right * (i % 8 * 16 - 56) + (eye.Forward with { Y = 0 }) * (i / 8 * 16 + 20);
            guests.Add(new()
            {
                characterName = "Guest" + i, gender = i % 2,
                x = place.X, y = QelWorldManager.SampleTerrainY(place, place.Y, terrainOnly: true), z = place.Z,
                headItemId = Piece("head", i), shoulderItemId = Piece("shoulder", i), chestItemId = Piece("chest", i), legsItemId = Piece("legs", i),
                handsItemId = Piece("hands", i), feetItemId = Piece("feet", i), weaponId = Piece("weapon", i),
            });
            world.RemotePlayers.SpawnOrUpdateAvatar(guests[i]);
        }
        return guests;

        int Piece(string slot, int i)
        {
            var fitting = Array.FindAll(QelWorldDatabase.Instance.Items,
                item => item.slot == slot && item.race == 0 && (item.reqGender < 0 || item.reqGender == i % 2));
            // Spreads the guests evenly over the fitting items: of 100 items, guests 0 and 7 of 8
            // get numbers 0 and 87. The index stays below the length as i is below count, but a
            // slot without fitting items throws.
            return fitting[fitting.Length * i / count].id;
        }
    }

    /// <summary>One of them after the other walks on and back.</summary>
    public static void Stroll(QelWorldManager world, List<QelRemotePlayerState> guests, int frame)
    {
        var guest = guests[frame % guests.Count];
        // Whole rounds alternate: with 8 guests, frames 0 to 7 send each one 15 forward and frames
        // 8 to 15 bring each one back, so nobody drifts away. The list must not be empty.
        guest.x += frame / guests.Count % 2 == 0 ? 15 : -15;
        world.RemotePlayers.HandlePlayerMoved(guest);
    }

    /// <summary>To another city, where they are not to be seen, or back.</summary>
    public static void Move(QelWorldManager world, List<QelRemotePlayerState> guests, bool areHere)
    {
        foreach (var guest in guests)
        {
            // Any id but that of the hero's city would do to hide them.
            guest.cityId = world.CurrentCity.id + (areHere ? 0 : 1);
            world.RemotePlayers.HandlePlayerMoved(guest);
        }
    }

    /// <summary>Pairs of one that fights and one that fetches: the hero's, and more that follow the guests.</summary>
    public static List<Node> BringPets(QelWorldManager world, int count)
    {
        // The pets must be chosen before the controllers start, since those of the guests are
        // given the hero's stats too.
        var hero = world.Stats.CharData;
        (hero.activeAttackPetItemId, hero.activeGrabPetItemId) = (Pet("COS_P_WOLF"), Pet("COS_P_RABBIT"));
        var guests = Scene.Root.Find("OnlineRemotePlayers")!.Children;
        List<QelCompanionController> masters = [world.PlayerGo.Need<QelCompanionController>()];
        masters[0].SyncFromSaved(force: false, playSummonFx: false);
        // The hero's own pair is taken off: a count of 10 makes 5 masters, 4 of them guests. At
        // least that many guests must be there; below 4 only the hero has pets.
        for (int i = 0; i < count / 2 - 1; i++)
        {
            masters.Add(guests[i].Add<QelCompanionController>());
            masters[^1].Initialize(world.PlayerCtrl, world.Stats, guests[i].Need<QelCharacterAssembler>());
        }
        // OfType also drops places in Models that are null.
        return [.. masters.SelectMany(master => master.Models).OfType<Node>()];

        static int Pet(string code) => QelWorldDatabase.Instance.Items.First(item => item.code.Contains(code, StringComparison.Ordinal)).id;
    }

    /// <summary>Twice a second whoever near the hero has lost interest in him is provoked again.</summary>
    public static void Provoke(QelWorldManager world, int frame)
    {
        const float Near = 200;
        // 30 frames are half a second only at 60 frames a second.
        if (frame % 30 != 0) return;
        foreach (var monster in world.ActiveMobs)
            if (!monster.IsEngaged && !monster.IsDead && monster.DistanceTo(world.PlayerGo.Position) < Near) monster.NotifyAggroOnly(world.PlayerGo);
    }

    /// <summary>Monsters of many kinds, all at once.</summary>
    public static List<Node> Surround(QelWorldManager world, int count)
    {
        List<Node> monsters = [];
        var hero = world.PlayerGo;
        var kinds = Array.FindAll(QelWorldDatabase.Instance.Mobs, mob => mob.rarity == 0 && mob.walkSpeed > 1 && mob.level < 20);
        for (int i = 0; i < count; i++)
        {
            var kind = kinds[i % kinds.Length];
            // Turning by 2.4 radians, close to the golden angle, while the radius grows by 2 makes
            // a spiral without crowded spots. It starts 40 from the hero; from i = 80 on, the
            // distance reaches the 200 at which Provoke stops looking.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var monster = Put(world, kind, hero.Position + new Vector3(cos, 0, sin) * (40 + 2 * i));
            monster.NotifyAggroOnly(hero);
            monsters.Add(monster.Node);
        }
        return monsters;
    }

    /// <summary>
    /// Sets the monster on the terrain under the place; only the height given is replaced. The kind
    /// must have a model.
    /// </summary>
    public static QelMonsterAI Put(QelWorldManager world, QelMobDef kind, Vector3 place)
    {
        place.Y = QelWorldManager.SampleTerrainY(place, place.Y, terrainOnly: true);
        var monster = QelDatabase.Instance.Catalog.GetModelPrefab(kind.bsr)!.Instantiate().Add<QelMonsterAI>();
        monster.Node.Position = place;
        monster.Init(kind, place, 30, world.WorldNameplateLayer, 0, 10, "", null);
        // Provoke goes through this list, so a monster left out of it would not be provoked again.
        world.ActiveMobs.Add(monster);
        return monster;
    }
}
