/*
 * Launches projectiles that have flight rules of their own and settles each contact. The four
 * launch methods get their victims in order from Line, set a speed and range, and give the
 * projectile a callback. The callbacks run later and end in Land, which shows the effect and deals
 * the share of damage due to that place in the order. Callers express a miss or a mere show
 * projectile as share 0.
 */
namespace Client;

// Skills with projectiles of their own: a spear and an arrow that pass through, a fan of arrows, flying and bouncing swords.
sealed partial class SkillCast
{
    const float PierceSplash = 0.65f;

    /// <summary>
    /// A movSpeed of 150 or less counts as not set. Spear and arrows then clamp the result to
    /// 300–650, so 200 flies at 300.
    /// </summary>
    float Speed(Step step, float otherwise) => step.Shot is { movSpeed: > 150 } shot ? shot.movSpeed : otherwise;

    /// <summary>The target first, then who else is in reach.</summary>
    List<QelMonsterAI> Line(Step step, QelSkillDef reachOf, float reach, int most = int.MaxValue)
    {
        List<QelMonsterAI> line = IsLiving(step.Target) ? [step.Target] : [];
        foreach (var monster in QelCombatSystem.CollectAoeTargets(wm, reachOf, step.Target, Player.Position, step.Centre, step.Aim, reach, out _))
            if (line.Count < most) line.Add(monster);
        return line;
    }

    /// <summary>How far a thing that passes through them flies.</summary>
    float FlightLength(Step step, Vector3 hand, List<QelMonsterAI> line)
    {
        float farthest = 0;
        // Measured flat along the aim, which must have length 1 for this to be a distance. A
        // monster 40 ahead and 30 aside counts as 40, one behind counts as nothing.
        foreach (var monster in line) farthest = MathF.Max(farthest, Vector3.Dot((monster.Node.Position - hand) with { Y = 0 }, step.Aim));
        return farthest < 10 ? Vector3.Distance(Player.Position, step.Centre) : farthest;
    }

    /// <summary>
    /// Look and sound of one impact. A Height of 0 also turns off blood in Land.
    /// </summary>
    readonly record struct Spark(Quaternion Turn, float Life, float Scale = 0.62f, float Height = 8.5f, float Volume = 0.92f);

    /// <summary>One projectile reached one monster, or the place where it stood.</summary>
    /// <param name="share">Of the damage; 0 for what only looks so.</param>
    void Land(Step step, QelMonsterAI? monster, Vector3 place, Spark spark, float share, bool isFirst, bool isExact = false)
    {
        // Projectiles arrive later, when the world may be gone.
        if (!HasWorld) return;
        QelCombatSystem.SpawnOrImpact(step.Sk, step.Sk.hitEfp, place, spark.Turn, _color, life: spark.Life, scale: spark.Scale,
            up: new(0, spark.Height, 0));
        // Share 0 leaves just the effect, with neither sound nor damage.
        if (share <= 0) return;
        Sound(step.Sk.sfxHit, spark.Volume);
        if (!IsLiving(monster)) return;
        if (spark.Height > 0) Bleed(step.Sk, monster, spark.Turn.IsIdentity ? Player.Rotation : spark.Turn, 0.45f);
        // The stealth bonus goes to the first hit alone, so one throw cannot use it on several
        // monsters.
        combat.ApplySkillHit(wm, step.Sk, monster, share * step.Scale, allowKbAndStatus: true, isExact, isFirst && step.FromStealth);
    }

    void ThrowSpear(Step step)
    {
        FaceTarget();
        Sound(step.Shot is { swingSfx.Length: > 0 } shot ? shot.swingSfx : step.Sk.sfxCast, 0.92f);
        Show("SHOT", 0.6f, _color);
        float reach = step.Sk.range > 20 ? step.Sk.range : 160, splash = step.Sk.SplashOr(PierceSplash);
        float speed = Math.Clamp(Speed(step, 400), 300, 650);
        var hand = HandPoint(SkillBones.RightHand);
        var line = Line(step, step.Sk, reach, Math.Max(1, step.Sk.maxTargets));
        // Flies 28 past the last monster, within reach: at reach 160 and a last monster at 100 it
        // goes 128. With nobody near it still covers up to 95.
        float wanted = MathF.Max(FlightLength(step, hand, line) + 28, MathF.Min(reach, 95)), far = wanted < 48 ? 48 : MathF.Min(wanted, reach);
        // The hand stays empty for 85% of the flight, within 0.16–0.42 s: 128 units at speed 400
        // give 0.27 s.
        Routines.Start(combat, QelCombatSystem.CoHideWeaponBriefly(_figure, Math.Clamp(far / speed * 0.85f, 0.16f, 0.42f)));
        QelEfpRuntime.SpawnPiercingSpearProjectile(step.Sk, hand, step.Aim, far, speed, _color, line, (i, monster, place) =>
            Land(step, monster, place, new(Quaternion.Identity, 0.82f), i == 0 ? 1 : splash, i == 0, step.IsExact));
    }

    void ShootThrough(Step step)
    {
        FaceTarget();
        Sound(step.Shot?.swingSfx ?? "", 0.92f);
        float reach = (step.Sk.range > 20 ? step.Sk.range : 130) + wm.Stats.BonusRange, splash = step.Sk.SplashOr(PierceSplash);
        var hand = HandPoint(SkillBones.RightHand);
        var line = Line(step, step.Sk, reach, Math.Max(1, step.Sk.maxTargets));
        // Works like the spear with longer margins, and may pass its reach by 20: reach 130 and a
        // last monster at 120 want 152 and get 150.
        float wanted = MathF.Max(FlightLength(step, hand, line) + 32, MathF.Min(reach, 110)), far = wanted < 55 ? 55 : MathF.Min(wanted, reach + 20);
        float speed = Math.Clamp(Speed(step, 400), 300, 650);
        // Sparks face back against the flight.
        var spark = new Spark(Angles.LookRotation(-step.Aim), 0.85f);
        QelEfpRuntime.SpawnPiercingArrowProjectile(step.Sk, hand, step.Aim, far, speed, _color, line, (i, monster, place) =>
            Land(step, monster, place, spark, i == 0 ? 1 : splash, i == 0));
    }

    void ShootFan(Step step)
    {
        FaceTarget();
        Sound(step.Shot?.swingSfx ?? "", 0.92f);
        int arrows = Math.Clamp(step.Sk.maxTargets, 2, 5);
        foreach (var ev in step.Sk.effectEvents)
            if (ev.createCnt > 1) arrows = Math.Min(ev.createCnt, 5);
        float reach = step.Sk.RadiusOr(204) + wm.Stats.BonusRange, splash = step.Sk.SplashOr(PierceSplash);
        var line = Line(step, step.Sk, reach, arrows);
        var hand = HandPoint(SkillBones.RightHand);
        var side = Vectors.Normalize(Vector3.Cross(Vector3.UnitY, step.Aim));
        float speed = Math.Clamp(Speed(step, 450), 300, 650);
        for (int i = 0; i < arrows; i++)
        {
            // The loop variable is shared by all callbacks, so each arrow needs its own copy.
            int arrow = i;
            bool hits = i < line.Count;
            // Spread evenly about the middle: 4 arrows get -1.5, -0.5, 0.5 and 1.5. Only arrows
            // without a monster of their own are moved aside by it at the far end.
            float offset = i - (arrows - 1) / 2f;
            var goal = hits ? line[i] : step.Target;
            // Kept from the launch, for use if the goal is dead on arrival.
            var ground = IsLiving(goal) ? goal.Node.Position : step.Centre;
            var end = ground + QelCombatSystem.MonsterMiddle + (hits ? default : side * offset * 5.5f);
            float far = Vector3.Distance(hand, end);
            // Each arrow lands 0.018 s later than the one before at equal distance: 180 units at
            // speed 450 take 0.4 s, the third arrow 0.436 s.
            QelEfpRuntime.SpawnProjectileWithEfp(step.Sk, hand, end, _color, Math.Clamp(far / speed, 0.12f, 0.52f) + i * 0.018f,
                hits && IsLiving(goal) ? goal.Node : null, Math.Clamp(far * 0.036f, 1.4f, 5.2f) + MathF.Abs(offset) * 0.8f, offset * 4.2f,
                onArrive: () => Arrive(arrow, goal, ground, hits));
        }

        void Arrive(int arrow, QelMonsterAI? goal, Vector3 ground, bool hits)
        {
            if (!HasWorld) return;
            var place = IsLiving(goal) ? goal.Node.Position : ground;
            // Arrows beyond the number of monsters fly for show and pass share 0.
            Land(step, goal, place, new(Towards(place), 0.85f, Volume: 0.9f), !hits ? 0 : arrow == 0 ? 1 : splash, arrow == 0);
        }
    }

    void SendSwords(Step step)
    {
        Sound(step.Shot?.swingSfx ?? "", 0.92f);
        QelVfxPlayer.SpawnMirageSlashTrail(step.Sk, _figure, 0.34f, float.NaN);
        bool isFour = Ends("_D");
        // What is left after each hop if the skill sets no share: at 0.7 the hits deal 1, 0.7,
        // 0.49 and 0.34.
        float keeps = sk.SplashOr(Ends("_C") ? 0.75f : isFour ? 0.7f : 0.65f), reach = sk.RadiusOr(150);
        var hand = HandPoint(SkillBones.RightHand);
        // These endings send 4 or 3 swords at once; other codes send a single sword that bounces
        // along the line.
        if (isFour || Ends("_B"))
        {
            int swords = isFour ? 4 : 3;
            QelCombatSystem.SpawnDazedovSpecialMultiProjectiles(wm, step.Sk, hand, step.Centre, _color, Line(step, sk, reach, swords), step.Target,
                swords, (sword, monster, isMeant, place) => Hop(sword, monster, place, isMeant, 0.88f, 0.9f));
        }
        else
            QelEfpRuntime.SpawnChainBounceSwordProjectile(step.Sk, hand, Line(step, sk, reach), _lastPlace, _color, Speed(step, 400),
                (hop, monster, place) => Hop(hop, monster, place, isMeant: true, 0.9f, 0.92f));

        bool Ends(string letter) => sk.baseCode.Ends(letter);

        // isMeant false means share 0, so that sword only shows its effect.
        void Hop(int index, QelMonsterAI? monster, Vector3 place, bool isMeant, float life, float volume) =>
            Land(step, monster, place, new(Quaternion.Identity, life, 1, 0, volume), isMeant ? MathF.Pow(keeps, index) : 0, index == 0);
    }
}
