/*
 * Makes 4000 random changes to a world of at most 60 colliders and, after each, compares
 * Physics.SphereOverlap with a scan of the whole list through ClosestPoint. Changes and questions
 * draw from one seeded source, so a failing run repeats, and an added or moved draw alters all
 * that follows.
 */
namespace Engine.Tests;

/// <summary>Things come, go, grow and wander off, far beyond the size of a map; every question in between gets the answer of that moment.</summary>
public sealed class ChangingWorldTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly Random _random = new(4);
    readonly List<Collider> _all = [];

    public void Dispose() => _host.Dispose();

    Vector3 Somewhere() => new Vector3(_random.NextSingle() - 0.5f, 0, _random.NextSingle() - 0.5f) * (_random.Next(5) == 0 ? 40000 : 400);

    void ChangeSomething()
    {
        if (_all.Count < 60)
        {
            _all.Add(new Node("thing", _all.Count > 5 && _random.Next(3) == 0 ? _all[_random.Next(5)].Node : null).Add<Collider>());
            _all[^1].Node.Position = Somewhere();
            return;
        }
        var one = _all[_random.Next(_all.Count)];
        switch (_random.Next(7))
        {
            case 0: one.Node.SetActive(!one.Node.IsActiveSelf); break;
            case 1: one.IsEnabled = !one.IsEnabled; break;
            case 2: one.Size = new(_random.Next(8) == 0 ? 900 : _random.Next(1, 40)); break;
            // A collider whose node has children fails the guard and falls to the default case,
            // where it moves instead. A destroyed one leaves the list at once, so it is no longer
            // picked or expected.
            case 3 when one.Node.ChildCount == 0:
                EngineObject.Destroy(one);
                _all.Remove(one);
                break;
            case 4: _host.Frame(); break;
            default: one.Node.Position = Somewhere(); break;
        }
    }

    [Fact]
    public void AnswersFollowEveryChange()
    {
        var found = new Collider[100];
        int touched = 0;
        for (int i = 0; i < 4000; i++)
        {
            ChangeSomething();
            var place = _random.Next(2) == 0 ? Somewhere() : _all[_random.Next(_all.Count)].Node.Position + new Vector3(25.3f, 0, 10.7f);
            // The order by Id is part of the check, since the two sequences are compared element
            // by element.
            var expected = _all.Where(c => c.IsRunning && Vector3.Distance(c.ClosestPoint(place), place) < 8).OrderBy(c => c.Id);
            var actual = found.AsSpan(0, Physics.SphereOverlap(place, 8, found)).ToArray();
            Assert.Equal(expected, actual);
            touched += actual.Length;
            // This holds one way only: the box encloses the sphere, but its corners reach farther,
            // so it may hold something the sphere misses.
            Assert.True(actual.Length == 0 || Physics.Anything(place - new Vector3(8), place + new Vector3(8)));
        }
        Assert.True(touched > 2000);
    }
}
