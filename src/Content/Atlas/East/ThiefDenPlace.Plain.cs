/*
 * Furnishes the far plain with a lookout line, a burnt inn, a paddock and a wreck. Outland calls
 * Farther before it scatters boulders and plants, so that the ground claimed here with Take is
 * known by then. Positions are relative to the den, and in a Vector2 the Y stands for z.
 */
using World;
using static World.Noise;

namespace Atlas;

// Farther out: whom the thieves have ruined, and what they have no use for.
public sealed partial class ThiefDenPlace
{
    static readonly Vector2 Inn = new(-470, -1650), Paddock = new(480, -1640), Wreck = new(-880, -1060);

    void Farther()
    {
        Watch();
        BurntInn();
        Horses();
        Put(Western.Ship(190, 3, 1).Named("stranded_hull", Class.Obstacle), Wreck.X, Wreck.Y, 0.5f, 1, 14);   // the sea has been gone for long
        Take(Wreck.X, Wreck.Y, 120);
        // Nine boulders 0.7 radians apart on a circle of 120; the last is at 5.6, so they go
        // almost once round the wreck.
        for (int i = 0; i < 9; i++)
        {
            float a = i * 0.7f, x = Wreck.X + MathF.Cos(a) * 120, z = Wreck.Y + MathF.Sin(a) * 120;
            Put(_kinds.Boulder, x, z, i, 0.8f + 0.9f * Hash(i, 1, 52), lift: -2);
        }
    }

    /// <summary>Somebody looks out for caravans, and by night his fires show them the way into the trap.</summary>
    void Watch()
    {
        var lookout = Rural.Lookout().Named("lookout_pillars", Class.Obstacle);
        lookout.Near = 1500;
        Part[] fires = [Den.Brazier(1.3f, 1), Den.Brazier(1.5f, 2)];
        int k = 0;
        foreach (float z in new[] { -900f, -1330, -1800, -2250 })
        {
            // Takes the road point nearest in z, so towers and fires follow the bends of the road.
            // This needs the road that Lead lays to be the first in Ways.
            var road = Ways.All[0].Points.MinBy(p => MathF.Abs(p.Y - z));
            // Gives -1, 1, -1, 1: the towers change sides, while the fires stand on both.
            int side = k % 2 * 2 - 1;
            Put(lookout, road.X + side * 84, road.Y, k, 1.1f, 1);
            Take(road.X + side * 84, road.Y, 34);
            foreach (int x in new[] { -1, 1 }) Put(fires[k % 2], road.X + x * 38, road.Y - 40, k, 1, 0);
            k++;
        }
    }

    /// <summary>It gave shelter to everybody, and that was its fault.</summary>
    void BurntInn()
    {
        Part[] walls = [.. Enumerable.Range(1, 4).Select(Wayside.BurntWall)];
        int k = 0;
        // k goes on counting from side to side, so the four wall forms take turns around the whole
        // yard.
        void Run(float x, float z, float yaw)
        {
            Put(walls[k % 4], Inn.X + x, Inn.Y + z, yaw, 1, 3);
            k++;
        }
        foreach (float x in new[] { -122f, -40, 42, 124 }) Run(x, 150, 0);
        // The two middle pieces are left out on this side, which opens the gate.
        foreach (float x in new[] { -122f, 124 }) Run(x, -150, 0);   // its gate looks south
        foreach (int side in new[] { -1, 1 }) foreach (float z in new[] { -108f, -26, 56, 112 }) Run(side * 166, z, MathF.PI / 2);
        foreach (var (x, z, size) in new[] { (-96f, 92f, 0.9f), (88, 84, 1.1f), (-104, -84, 0.8f) }) Put(_kinds.Dead, Inn.X + x, Inn.Y + z, x, size);
        Put(Oasis.Pool(26), Inn.X, Inn.Y, 0, 1, 1);
        Put(Den.Brazier(1.6f, 3), Inn.X + 58, Inn.Y - 40, 0, 1, 0);
        for (int i = 0; i < 8; i++)
        {
            float x = Inn.X + 120 * (Hash(i, 1, 53) - 0.5f) * 2, z = Inn.Y + 110 * (Hash(i, 2, 53) - 0.5f) * 2;
            // Keeps goods out of the pool and off its edge, so fewer than eight may appear.
            if (To(x, z, Inn) > 50) Ware(new(x, Land.On(x, z), z), 1.4f);
        }
        Take(Inn.X, Inn.Y, 190);
    }

    /// <summary>Horses can't say to whom they belonged.</summary>
    void Horses()
    {
        var wall = new Kind("stone_fence", Class.Obstacle, i => Rural.DryWall(i), 3, i => Rural.DryWall(i, true)) { Card = false };
        const float ring = 128;
        // The circumference of 804 divided by 43 gives 18 places. Counting from 1 leaves out the
        // one at angle pi, so the gap opens to the west, where the road is.
        int pieces = (int)(MathF.Tau * ring / 43);
        for (int i = 1; i < pieces; i++)   // one is left out
        {
            float a = i * MathF.Tau / pieces + MathF.PI;
            // The direction of the circle at this point, so that a piece of wall follows the ring.
            Vector2 along = new(-MathF.Sin(a), MathF.Cos(a));
            Lean(wall, Paddock + new Vector2(MathF.Cos(a), MathF.Sin(a)) * ring, along, 44);
        }
        Part[] horses =
        [
            .. new[] { (Vector3.One, 0.1f), (new(0.62f, 0.56f, 0.56f), 0.5f), (new(1.2f, 1.15f, 1.1f), 0.7f) }
                .Select(h => Herd.Horse(h.Item1, h.Item2).Named("penned_horse_fence", Class.Obstacle))
        ];
        for (int i = 0; i < 5; i++)
        {
            // The radius grows from 30 to 78, which keeps the five horses well inside the ring of
            // 128.
            float a = i * 2.4f, r = 30 + 12 * i, x = Paddock.X + MathF.Cos(a) * r, z = Paddock.Y + MathF.Sin(a) * r;
            Put(horses[i % 3], x, z, i * 1.9f, 1, 0);
        }
        Take(Paddock.X, Paddock.Y, ring + 20);
    }
}
