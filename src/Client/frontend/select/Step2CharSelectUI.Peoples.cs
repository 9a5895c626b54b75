namespace Client;

// Behind each card of the race selection stands somebody of that people, as newcomers look. Card and sand hide him from the belt down, so he
// needs no ground; he is there only while the cards are.
public sealed partial class Step2CharSelectUI
{
    const float StepForwardSeconds = 0.6f;
    const int HeavyArmor = 1;

    static readonly Vector3 BeforeTheIdols = new(151.3f, -16.5f, 660.3f);   // where the eye comes to rest

    readonly List<Node> _peoples = [];

    /// <summary>Dressing takes a moment, so it comes before the flight to them.</summary>
    void CallPeoples()
    {
        if (_peoples.Count > 0 || !_chinaIdolGo || !_europeIdolGo) return;
        CallSomebody(QelRace.Europe, QelGender.Male, _europeIdolGo, new(175.5f, -37, 651));
        CallSomebody(QelRace.China, QelGender.Female, _chinaIdolGo, new(154.2f, -37, 636.1f));
    }

    /// <summary>Whoever taps him taps the idol.</summary>
    void CallSomebody(QelRace race, QelGender gender, Node idol, Vector3 place)
    {
        var data = QelDatabase.Instance;
        if (data.GetCreateChars((int)race, (int)gender).FirstOrDefault() is not { } body) return;
        var hero = new QelSavedCharacter
        {
            race = (int)race, gender = (int)gender, armorIndex = HeavyArmor, weaponId = data.GetCreateWeapons((int)race).FirstOrDefault()?.id ?? 0
        };
        QelWorldDatabase.Instance.GiveStartArmor(hero);
        var somebody = new Node("Somebody_" + race, idol) { Position = place };
        var toEye = BeforeTheIdols - place;
        somebody.Rotation = Angles.Yaw(180 + MathF.Atan2(toEye.X, toEye.Z) * Angles.ToDegrees);
        somebody.Add<QelCharacterAssembler>().ApplyCharacterWithGear(body.id, race, gender, 0, 0, hero.chestItemId, hero.legsItemId, 0,
            hero.feetItemId, HeavyArmor, hero.weaponId, data.GetStarterShield((int)race)?.id ?? 0, 2, 2, 0, 0);
        somebody.Add<Collider>().SetCapsule(new(0, StandingHeight / 2, 0), BodyRadius, StandingHeight);
        somebody.SetActive(false);
        _peoples.Add(somebody);
    }

    void ShowPeoples() => Routines.Start(this, StepForward());

    IEnumerator<Wait> StepForward()
    {
        foreach (var somebody in _peoples) somebody.SetActive(true);
        for (double began = Clock.Now; _peoples.Count > 0;)
        {
            float share = Math.Min((float)(Clock.Now - began) / StepForwardSeconds, 1);
            foreach (var somebody in _peoples) somebody.Collect(_parts, alsoInactive: true);
            foreach (var part in _parts) part.Opacity = share < 1 ? share : null;
            _parts.Clear();
            if (share >= 1) yield break;
            yield return Wait.Frame;
        }
    }

    void HidePeoples()
    {
        foreach (var somebody in _peoples) somebody.SetActive(false);
    }
}
