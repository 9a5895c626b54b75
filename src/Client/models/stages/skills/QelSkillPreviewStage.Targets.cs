/*
 * Keeps the two kinds of targets: monsters that are struck, and heroes for skills that support.
 * Monsters are all made with the stage and then only shown or hidden; heroes are made when first
 * needed and dressed anew when the race changes. PlaceDummies and PlaceAllies read the same arena
 * layout and show opposite kinds, so both never stand there together. Between turns, MoveDummies
 * runs each frame, slides monsters towards NextPlace and ends their stagger.
 */
namespace Client;

// Training monsters, who stagger and come back, and heroes, who are helped.
public sealed partial class QelSkillPreviewStage
{
    /// <summary>
    /// Each list of arms below is indexed by the hero's number and must hold at least MaxAllies
    /// entries.
    /// </summary>
    const int MaxDummies = 5, MaxAllies = 3;
    const float StaggerSeconds = 0.58f;

    /// <summary>What the heroes carry, one after the other.</summary>
    static readonly int[] ChineseArms = [Arms.Sword, Arms.Spear, Arms.Bow], EuropeanArms = [Arms.TwoHandSword, Arms.Staff, Arms.Dagger];

    static readonly string[] TrainingKinds = ["bandit", "tiger", "mangyang", "movia", "wolf", "yeoha", "chulsan", "weasel"];

    sealed class Dummy(Node root, QelModelMetadata? notes)
    {
        public readonly Node Root = root;
        public readonly QelModelMetadata? Notes = notes;
        /// <summary>
        /// BasePlace is its spot in the layout; NextPlace is where it is sliding to, and the two
        /// differ only while it is displaced.
        /// </summary>
        public Vector3 BasePlace, NextPlace;
        public float Staggers;   // so many seconds more
    }

    sealed class Ally(Node root)
    {
        public readonly Node Root = root;
        public readonly QelCharacterAssembler Figure = root.Add<QelCharacterAssembler>();
        /// <summary>
        /// Null until it is first dressed, so the first comparison with a race always fails and
        /// dresses it.
        /// </summary>
        public QelRace? Race;
    }

    readonly List<Dummy> _dummies = new(MaxDummies);
    readonly List<Ally> _allies = new(MaxAllies);

    int TargetCount => _arena?.Targets.Length ?? 0;

    /// <summary>
    /// Null without an arena or past its last target. Otherwise the list must already hold as many
    /// figures as the arena has targets.
    /// </summary>
    Node? GetTargetTransform(int idx) => _arena is not { } arena || idx >= arena.Targets.Length ? null
        : arena.Aim.IsSupport ? _allies[idx].Root : _dummies[idx].Root;

    void BuildTargetDummies()
    {
        var model = ResolveTrainingMobPrefab();
        for (int i = 0; i < MaxDummies; i++)
        {
            var root = new Node($"PreviewDummy_{i}", _stageRoot);
            if (model)
            {
                var body = model.Instantiate(root);
                QelEfpRuntime.StripColliders(body);
                body.SetLocalPose(Vector3.Zero, Quaternion.Identity, Vector3.One);
            }
            else
            {
                var post = new Node("Post", root) { LocalPosition = new(0, 8.5f, 0), LocalScale = new(5.5f, 8.5f, 5.5f) }.Add<MeshRenderer>();
                (post.Mesh, post.Material) = (Primitives.Capsule, new("QEL/Model"));
            }
            root.SetActive(false);
            // The root has just been switched off, so the search must include inactive nodes.
            _dummies.Add(new(root, root.GetInChildren<QelModelMetadata>(alsoInactive: true)));
        }
    }

    /// <summary>Somebody who stands upright, else any monster that has a model.</summary>
    static Template? ResolveTrainingMobPrefab()
    {
        var (mobs, catalog) = (QelWorldDatabase.Instance.Mobs, QelDatabase.Instance.Catalog);
        // Kinds form the outer loop, so their order decides and not that of the mobs: a tiger is
        // taken only when no bandit gave a model.
        foreach (string kind in (string[])[.. TrainingKinds, ""])
        {
            foreach (var mob in mobs)
            {
                if (mob.bsr.Length == 0 || !mob.bsr.Has(kind) || !catalog.HasModelPrefab(mob.bsr)) continue;
                var model = catalog.GetModelPrefab(mob.bsr);
                // A listed model may still fail to load; the search then goes on. If none is
                // found, plain posts stand in.
                if (model) return model;
            }
        }
        return null;
    }

    void PlayDummyAnim(Dummy dummy, bool isHit)
    {
        if (!dummy.Notes) return;
        var notes = dummy.Notes;
        // A hit tries "damage", then "hit", then action 2; standing tries action 0, then "stand".
        // With none of them the dummy keeps doing what it did.
        var clip = isHit ? notes.FindClip("damage") : notes.GetActionClip("default", 0);
        if (!clip) clip = isHit ? notes.FindClip("hit") : notes.FindClip("stand");
        if (!clip && isHit) clip = notes.GetActionClip("default", 2);
        if (!clip) return;
        var player = notes.Node.GetOrAdd<ClipPlayer>();
        var state = player.StateOf(clip);
        state.Loops = !isHit;
        // A second hit during the first starts the clip over, so it can be seen.
        if (isHit) state.Time = 0;
        player.CrossFade(clip.Name, isHit ? 0.08f : 0.18f);
    }

    void PlaceDummies(ArenaLayout arena, bool atOnce, bool isFirstLoop)
    {
        for (int i = 0; i < _dummies.Count; i++)
        {
            var dummy = _dummies[i];
            // Whether it is new must be read before SetActive changes the answer.
            bool isNeeded = !arena.Aim.IsSupport && i < arena.Targets.Length, isNew = isNeeded && !dummy.Root.IsActiveSelf;
            dummy.Root.SetActive(isNeeded);
            if (!isNeeded) continue;
            dummy.BasePlace = dummy.NextPlace = arena.Targets[i];
            // Others keep their position and let MoveDummies slide them to the new place.
            if (isNew || atOnce) dummy.Root.LocalPosition = dummy.BasePlace;
            dummy.Root.LocalRotation = FacingCaster(dummy.BasePlace);
            // A dummy that already stands quietly is left alone, so its clip does not start over
            // each turn. Staggers is read here and may be cleared only afterwards.
            if (isNew || isFirstLoop || dummy.Staggers > 0) PlayDummyAnim(dummy, isHit: false);
            dummy.Staggers = 0;
        }
    }

    void MoveDummies(float seconds)
    {
        foreach (var dummy in _dummies)
        {
            if (!dummy.Root.IsActive) continue;
            // True only in the frame in which the time runs out, so the way back starts once: at
            // 0.04 s a frame, 0.58 s end in the 15th.
            if (dummy.Staggers > 0 && (dummy.Staggers -= seconds) <= 0)
            {
                PlayDummyAnim(dummy, isHit: false);
                dummy.NextPlace = dummy.BasePlace;
            }
            // The exponential makes the speed independent of the frame rate: two steps of 0.02 s
            // leave the same distance as one of 0.04 s.
            dummy.Root.LocalPosition = Vector3.Lerp(dummy.Root.LocalPosition, dummy.NextPlace, 1 - MathF.Exp(-DummyRate * seconds));
        }
    }

    void Stagger(Dummy dummy)
    {
        PlayDummyAnim(dummy, isHit: true);
        // Set, not added: another hit starts the full time again and does not pile up.
        dummy.Staggers = StaggerSeconds;
    }

    void EnsureAllyTargets(QelSkillDef sk, int count)
    {
        var race = RaceOf(sk);
        for (int i = 0; i < Math.Min(count, MaxAllies); i++)
        {
            // The index rises by one from 0, so it can meet the end of the list but not skip past
            // it.
            if (i == _allies.Count) _allies.Add(new(new Node($"PreviewAllyHero_{i}", _stageRoot)));
            var ally = _allies[i];
            if (ally.Race == race) continue;
            ally.Race = race;
            // The second hero shares the caster's gender, the first and third have the other one.
            var gender = i == 1 ? _caster.Gender : _caster.Gender == QelGender.Male ? QelGender.Female : QelGender.Male;
            var bodies = QelDatabase.Instance.GetCreateChars((int)race, (int)gender);
            int weapon = (race == QelRace.Europe ? EuropeanArms : ChineseArms)[i];
            // Bodies are reused in turn when there are fewer than heroes: with two, the third hero
            // gets the first again. With none, the id is 0. The shield goes to the first Chinese
            // hero, the one with the sword.
            ally.Figure.ApplyCharacter(bodies.Count > 0 ? bodies[i % bodies.Count].id : 0, race, gender, 2, FindStarterWeaponIdByType4(weapon),
                race == QelRace.China && i == 0 ? FindStarterShieldId(race) : 0, 2, 2);
            // Dressing comes first, so that the new parts are taken in as well.
            TakeIn(ally.Root);
        }
    }

    void PlaceAllies(ArenaLayout arena)
    {
        for (int i = 0; i < _allies.Count; i++)
        {
            var ally = _allies[i];
            bool isNeeded = arena.Aim.IsSupport && i < arena.Targets.Length;
            ally.Root.SetActive(isNeeded);
            if (!isNeeded) continue;
            ally.Root.SetLocalPose(arena.Targets[i], FacingCaster(arena.Targets[i]));
            ally.Figure.PlayActionState("idle", 0, loop: true, 0.14f);
        }
    }
}
