/*
 * Sends arrows, bolts, chains and spears at monsters in a bare scene and checks when, where and in
 * what order they hit. The host is stepped by hand, and the callbacks count or note the hits.
 * Several of them throw on purpose: a failing hit must neither repeat, nor stop the flight, nor
 * leave the shot in the scene. The skills have the base code X, by which Shots finds what is still
 * flying.
 */
namespace Client.Tests;

public sealed class FlyingTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly List<(int Index, QelMonsterAI? Monster)> _hits = [];

    public void Dispose() => _host.Dispose();

    static QelMonsterAI Monster(float x, float z) => new Node("Monster") { Position = new(x, 0, z) }.Add<QelMonsterAI>();

    /// <summary>Notes the hit and fails: the fight's own code may.</summary>
    void HitAndFail(int index, QelMonsterAI? monster, Vector3 place)
    {
        // Noted before the throw, so the list is complete although each call fails.
        _hits.Add((index, monster));
        throw new InvalidOperationException();
    }

    static int Shots
    {
        get
        {
            int count = 0;
            // Shots are roots whose names end in the skill's base code. A test that used another
            // code would count 0 here and pass without proving anything.
            foreach (var node in Scene.Roots) if (node && node.Name.EndsWith("_X", StringComparison.Ordinal)) count++;
            return count;
        }
    }

    [Fact]
    public void AnArrowFollowsItsTargetAndArrivesOnceEvenIfTheHitFails()
    {
        var target = Monster(0, 100).Node;
        int hits = 0;
        var near = Vector3.Zero;
        QelEfpRuntime.SpawnProjectileWithEfp(new() { baseCode = "X", projMesh = "arrow" }, new(0, 9, 0), new(0, 8.5f, 100), Color.White, 0.5f, target,
            onArrive: () =>
            {
                hits++;
                throw new InvalidOperationException();
            });
        // The target was made first and is root 0, so the shot is root 1.
        var shot = Scene.Roots[1];
        _host.Seconds(0.2);
        // Moved sideways at 0.2 s of a 0.5 s flight, so the shot has to change course on its way.
        target.Position = new(60, 0, 100);
        for (int i = 0; i < 60 && shot; i++)
        {
            // Kept before each frame, because the shot is gone after the one in which it arrives.
            near = shot.Position;
            _host.Frame();
        }
        Assert.Equal((1, 0), (hits, Shots));
        // The shot follows the target's ground position but keeps the height of 8.5 at which it
        // was aimed.
        Assert.True(Vector3.Distance(near, new(60, 8.5f, 100)) < 12);
    }

    /// <summary>
    /// The 0.01 s asked for is raised to a least time that depends on what flies: an arrow gets
    /// 0.08, the ice effect 0.06, other shots from this height 0.14, and one from 100 up 0.28.
    /// </summary>
    [Theory]
    [InlineData("", "", 100, 0.28, false)]          // from far above: a meteor, that falls where it was aimed
    [InlineData("", "", 10, 0.14, true)]
    [InlineData("arrow", "", 10, 0.08, true)]
    [InlineData("arrow", "cold_gigongsul_ice_a", 10, 0.06, true)]
    [InlineData("", "wizard_fire_bolt_a", 10, 0.14, true)]
    public void NoShotIsTooFastToBeSeen(string mesh, string effect, float height, double seconds, bool follows)
    {
        var target = Monster(0, 10).Node;
        double? arrived = null;
        QelEfpRuntime.SpawnProjectileWithEfp(new() { baseCode = "X", projMesh = mesh, projEfp = effect }, new(0, height, 0), new(0, 0, 10),
            Color.White, 0.01f,
            target, onArrive: () => arrived = Clock.Now);
        // Moved at once, so a shot that follows ends near 100 on X and one that does not stays
        // near 0; the limit of 80 tells them apart.
        target.Position = new(100, 0, 0);
        var shot = Scene.Roots[1];
        float farthest = 0;
        for (int i = 0; i < 400 && arrived == null; i++)
        {
            // Steps of a millisecond, fine enough for the tolerance of 0.003 on the arrival time.
            _host.Frame(0.001);
            farthest = MathF.Max(farthest, shot.Position.X);
        }
        Assert.Equal(seconds, arrived!.Value, 0.003);
        Assert.Equal(follows, farthest > 80);
    }

    /// <summary>Through a gate, or home.</summary>
    [Fact]
    public void AShotDoesNotCrossTheLandAfterATargetThatWasTakenAway()
    {
        var target = Monster(0, 100).Node;
        int hits = 0;
        QelEfpRuntime.SpawnProjectileWithEfp(new() { baseCode = "X" }, new(0, 9, 0), new(0, 8.5f, 100), Color.White, 0.4f, target,
            onArrive: () => hits++);
        var shot = Scene.Roots[1];
        _host.Seconds(0.2);
        // A jump of 900 is too far to be followed, unlike the 60 of the arrow above. The shot
        // keeps its line and still reports its one arrival.
        target.Position = new(900, 0, 100);
        for (int i = 0; i < 60 && shot; i++)
        {
            Assert.InRange(shot.Position.X, -1, 1);
            _host.Frame();
        }
        Assert.Equal((1, 0), (hits, Shots));
    }

    [Fact]
    public void SpeedMayRiseOnTheWay()
    {
        // Speed rising from 100 to 400 covers 50 + 37.5 = 87.5 in the first half of the time, out
        // of 250 in all: 0.35. Without speeds a built-in curve gives 0.315, and without
        // acceleration half the time is half the way.
        Assert.Equal(0.35f, new Flight(1) { Speeds = (100, 400), Accelerates = true }.WayAt(0.5f), 4);
        Assert.Equal(0.315f, new Flight(1) { Accelerates = true }.WayAt(0.5f), 4);
        Assert.Equal(0.5f, new Flight(1).WayAt(0.5f), 4);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AChainVisitsEachMonsterOnce(bool isSword)
    {
        List<QelMonsterAI> monsters = [Monster(0, 60), Monster(50, 60), Monster(50, 0)];
        var skill = new QelSkillDef { baseCode = "X" };
        if (isSword) QelEfpRuntime.SpawnChainBounceSwordProjectile(skill, new(0, 9, 0), monsters, default, Color.White, 400, HitAndFail);
        else QelEfpRuntime.SpawnWizardChainLightning(skill, new(0, 9, 0), monsters, default, Color.White, 400, HitAndFail);
        _host.Seconds(2);
        // Each hit throws, yet the chain goes on to the next monster, in list order and with a
        // rising index.
        Assert.Equal([(0, monsters[0]), (1, monsters[1]), (2, monsters[2])], _hits);
        Assert.Equal(0, Shots);
    }

    [Fact]
    public void AChainWithoutTargetsStillFlies()
    {
        QelEfpRuntime.SpawnChainBounceSwordProjectile(new() { baseCode = "X" }, default, null, new(0, 0, 50), Color.White, 400, HitAndFail);
        _host.Seconds(1);
        // With no monsters the given end point is the goal, and the hit is reported once, with
        // index 0 and no monster.
        Assert.Equal([(0, null)], _hits);
    }

    [Fact]
    public void ASpearGoesThroughMonstersInTheOrderOfItsWay()
    {
        List<QelMonsterAI> monsters = [Monster(0, 90), Monster(0, -20), Monster(0, 40), Monster(0, 900)];
        QelEfpRuntime.SpawnPiercingEfpProjectile(new() { baseCode = "X" }, new(0, 9, 0), Vector3.UnitZ, 120, 300, Color.White, monsters, HitAndFail);
        _host.Seconds(0.1);
        Assert.Equal([(0, monsters[1])], _hits);   // who stands behind is hit at once
        _host.Seconds(1);
        // The list is not in order of distance, the hits are: -20, 40, 90. The monster at 900 is
        // hit last, although the flight ends long before it. The index counts hits, so monsters[1]
        // came with 0.
        Assert.Equal([monsters[1], monsters[2], monsters[0], monsters[3]], _hits.ConvertAll(hit => hit.Monster));
        Assert.Equal(0, Shots);
    }

    [Fact]
    public void LightningBendsTheSameWayEachTimeAndMeetsItsTargets()
    {
        for (int hop = 0; hop < 4; hop++)
        {
            // Bends 0 and 5 are the ends of a hop. A kink of zero there makes the bolt start and
            // finish exactly on its points, while the four bends between must be clearly off the
            // line.
            Assert.Equal((0f, 0f), (QelEfpChainLightningMover.ChainKink(hop, 0, 1), QelEfpChainLightningMover.ChainKink(hop, 5, 2)));
            for (int bend = 1; bend < 5; bend++) Assert.InRange(MathF.Abs(QelEfpChainLightningMover.ChainKink(hop, bend, 1)), 0.55f, 1);
        }
    }
}
