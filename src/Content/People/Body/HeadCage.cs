/*
 * Builds one half of the head on top of the neck ring it is given. Rows of nine points from throat
 * to crown are joined into a grid, with two holes left open; rings for the lids and the lips,
 * lofted from the edges of those holes, then fill them.
 */
namespace Humans;

/// <summary>Face and skull: a grid of named rows with loops set in for the eye and the mouth.</summary>
public static class HeadCage
{
    public static void Add(Cage cage, BodyShape shape, int[] neck)
    {
        var f = new FacePoints(shape.Face);
        float[] head = Rig.Only(Joint.Head), throat = Rig.Mix(Joint.Neck, Joint.Head, 0.6f);
        float thick = shape.Female ? 0.76f : 0.90f;
        // The code below finds rows by number, 3 to 5 for the mouth and 7 to 9 for the eye, so a
        // row put in between shifts them all.
        var rows = new[] { f.Throat.Select(p => new Vector3(p.X * thick, p.Y, p.Z > 0 ? p.Z * thick : p.Z)).ToArray(), f.Jaw, f.Chin, f.Dent, f.Mouth,
            f.NoseBase, f.NoseTip, f.EyeLow, f.Eye, f.Brow, f.Forehead, f.Hairline,
            f.Crown }.Select((row, r) => cage.Ring(row, r == 0 ? throat : head)).ToArray();
        cage.Loft(neck, rows[0], false, (int)Area.Neck);
        for (int r = 0; r + 1 < rows.Length; r++) for (int c = 0; c < 8; c++)
        {
            if (r is 3 or 4 && c < 3 || r is 7 or 8 && c is > 0 and < 4) continue;   // mouth and eye
            bool hidden = r >= 11 || r >= 1 && c >= 6 || r >= 8 && c >= 5;
            cage.Add((int)(hidden ? Area.Scalp : Area.Face), rows[r][c], rows[r + 1][c], rows[r + 1][c + 1], rows[r][c + 1]);
        }
        int top = cage.Add(FacePoints.Top, head);
        for (int c = 0; c < 8; c++) cage.Add((int)Area.Scalp, rows[^1][c], top, rows[^1][c + 1]);

        int[] low = rows[7], eye = rows[8], brow = rows[9];
        // Follows the edge of the hole left above, point by point in the order of LidFold; the
        // mouth does the same with an open ring that ends on the middle line.
        int[] socket = [eye[1], brow[1], brow[2], brow[3], brow[4], eye[4], low[4], low[3], low[2], low[1]];
        int[] fold = cage.Ring(f.LidFold, head), rim = cage.Ring(f.LidRim, head), inside = cage.Ring(f.LidInside, head);
        cage.Loft(fold, socket, true);
        cage.Loft(rim, fold, true);
        cage.Loft(inside, rim, true);

        int[] dent = rows[3], mouth = rows[4], nose = rows[5];
        int[] around = [dent[0], dent[1], dent[2], dent[3], mouth[3], nose[3], nose[2], nose[1], nose[0]];
        int[] edge = cage.Ring(f.LipEdge, head), full = cage.Ring(f.LipFull, head), seam = cage.Ring(f.LipSeam, head);
        cage.Loft(around, edge, false);
        cage.Loft(edge, full, false);
        // full runs along the lower lip and back along the upper, so seam[i] meets full[i] below
        // and full[8 - i] above. The face after the loop closes the corner.
        for (int i = 0; i < 3; i++)
        {
            cage.Add(0, full[i], seam[i], seam[i + 1], full[i + 1]);
            cage.Add(0, seam[i], full[8 - i], full[7 - i], seam[i + 1]);
        }
        cage.Add(0, full[3], seam[3], full[5], full[4]);
    }
}
