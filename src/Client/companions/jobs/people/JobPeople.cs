namespace Client;

/// <summary>Thieves, guards and traders come out of nowhere, each with a face, clothes and weapon of his own.</summary>
sealed partial class JobPeople(QelWorldManager world)
{
    /// <summary>Whether a city's people are those of the west.</summary>
    public static bool IsWesternCity(QelCityDef? city) =>
        city != null && (Races.IsEuropean(city.race)
            || city.id is Towns.Constantinople or Towns.Samarkand or Towns.Alexandria or Towns.PharaohTomb);

    /// <param name="templateId">0 for the usual one of the role.</param>
    /// <param name="displayName">"" for a name by role, weapon and level.</param>
    /// <param name="targetLevel">Kept within 1 and 80.</param>
    /// <param name="grade">1 for a captain.</param>
    /// <param name="role">One of <see cref="JobRole"/>.</param>
    /// <param name="starTier">Of the goods that brought him here.</param>
    /// <param name="attacksPlayer">He comes for the player at once.</param>
    /// <param name="archetype">Which of the ten of his level; below 0 any.</param>
    /// <returns>Null where nobody can stand near the player.</returns>
    public QelMonsterAI? Send(int templateId, string displayName, int targetLevel, int grade, int role, int starTier, bool attacksPlayer,
        int archetype)
    {
        if (!world.PlayerGo || !world.EntitiesRoot || world.IsInSafeZoneNow || FindPlaceForJobNpc(role) is not { } place) return null;
        bool isWestern = IsWesternCity(world.CurrentCity);
        int variant = archetype >= 0 ? archetype % 10 : Rng.Range(0, 10);
        var kind = new JobNpcKind(role, Math.Clamp(targetLevel, 1, JobNpcKind.HighestLevel), isWestern, variant, grade > 0);
        var def = kind.Define(templateId, displayName, attacksPlayer);
        var node = new Node($"JobNpc_{def.code}_{world.ActiveMobs.Count}", world.EntitiesRoot);
        node.SetLocalPose(place, QelPlayerController.LookRotationVisual(world.PlayerGo.Position - place));
        var figure = node.Add<QelCharacterAssembler>();
        int weapon = Dress(figure, kind);
        var monster = node.Add<QelMonsterAI>();
        monster.IsBossSummon = true;
        monster.JobNpcRole = role;
        monster.JobStarTier = starTier;
        monster.SetHumanoidAssembler(figure, weapon, null, role == JobRole.Escort ? 300 : 140);
        monster.Init(def, node.Position, 68, world.WorldNameplateLayer, grade, 10, "", null);
        if (def.aggressive) monster.NotifyAggroOnly(world.PlayerGo);
        world.ActiveMobs.Add(monster);
        ShowArrival(node, role, grade > 0);
        return monster;
    }

    /// <summary>Gives the weapon's id.</summary>
    static int Dress(QelCharacterAssembler figure, JobNpcKind kind)
    {
        bool isWoman = Rng.Hits(0.35f);
        int race = kind.IsWestern ? 1 : 0, degree = Math.Min((kind.Level - 1) / 10 + 1, QelWorldDatabase.ActiveMaxDegree);
        var faces = QelDatabase.Instance.GetCreateChars(race, isWoman ? 1 : 0);
        int face = faces.Count > 0 ? faces[Rng.Range(0, faces.Count)].id : (kind.IsWestern, isWoman) switch
        {
            (true, true) => 14888,
            (true, false) => 14875,
            (false, true) => 1920,
            _ => 1907,
        };
        int weapon = Find("weapon", JobNpcGear.MapTz4JobWeaponToItemSubType(kind.IsWestern, kind.Weapon));
        if (weapon == 0) weapon = Find("weapon");
        int build = kind.IsCaptain ? 1 : 0;
        figure.ApplyCharacterWithGear(face, (QelRace)race, isWoman ? QelGender.Female : QelGender.Male, Wear("head"), Wear("shoulder"), Wear("chest"),
            Wear("legs"), Wear("hands"), Wear("feet"), 0, weapon, kind.HasShield ? Find("shield", "shield") : 0, 2 + 2 * build, 2 + build, 0, 0);
        if (FindSuit(race, isWoman, kind) is { } suit) figure.ApplyJobSuitVisual(suit.id, zuzazoAwakened: false);
        return weapon;

        int Find(string slot, string subType = "") => JobNpcGear.FindItemForJobNpc(slot, race, isWoman, degree, subType);
        int Wear(string slot) => JobNpcGear.FindItemForJobNpc(slot, race, isWoman, degree, codeContains: kind.Armour);
    }

    /// <summary>Captains and the strong wear a finer one where there is one.</summary>
    static QelGameItemDef? FindSuit(int race, bool isWoman, JobNpcKind kind)
    {
        var data = QelWorldDatabase.Instance;
        string code = QelJobTradeSystem.GetStarterSuitCode(race, isWoman ? 1 : 0, kind.SuitJob);
        string finer = code[..^1] + (char)(code[^1] + 1);
        return (kind.IsCaptain || kind.Level >= 60 ? data.GetItemByCode(finer) : null) ?? data.GetItemByCode(code);
    }

    static void ShowArrival(Node person, int role, bool isCaptain)
    {
        Color tint = JobRole.IsThief(role) ? new(1, 0.25f, 0.25f) : JobRole.IsHunter(role) ? new(0.32f, 0.82f, 1) : new(1, 0.86f, 0.35f);
        var place = person.Position;
        QelEfpRuntime.SpawnPhaseEfp("system/system_apear.efp", place + new Vector3(0, 2, 0), person.Rotation, tint, 1.35f, scaleMult: 1.05f);
        if (isCaptain)
            QelEfpRuntime.SpawnPhaseEfp("hiteffect/hit_4_fire_hit_a.efp", place + new Vector3(0, 9, 0), Quaternion.Identity, tint, 0.85f,
                scaleMult: 1.15f);
    }
}
