namespace Client;

/// <summary>A band of quads whose corners lie two by two along it.</summary>
static class Strip
{
    public static int[] Indices(int quads)
    {
        int[] indices = new int[quads * 6];
        for (int i = 0; i < quads; i++)
            ((ReadOnlySpan<int>)[i * 2, i * 2 + 2, i * 2 + 1, i * 2 + 1, i * 2 + 2, i * 2 + 3]).CopyTo(indices.AsSpan(i * 6));
        return indices;
    }
}
