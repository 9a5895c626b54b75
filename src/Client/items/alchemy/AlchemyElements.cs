namespace Client;

/// <summary>Earth, water, fire and wind: remains of monsters fall apart into them, and stones are made of them.</summary>
static class AlchemyElements
{
    public const int Kinds = 4, MostDegree = 12;

    static readonly string[] Words = ["EARTH", "WATER", "FIRE", "WIND"];

    sealed class KnownRemains
    {
        public readonly Dictionary<string, QelTz4AlchemyMaterialEntry> ByCode = new(StringComparer.OrdinalIgnoreCase);

        public KnownRemains()
        {
            foreach (var row in QelWorldDatabase.LoadJson<QelTz4AlchemyMaterialsJson>("QEL/Data/alchemy_materials_tz4")?.materials ?? [])
                if (row is { code.Length: > 0 }) ByCode[row.code] = row;
        }
    }

    public static IReadOnlyDictionary<string, QelTz4AlchemyMaterialEntry> Remains => HostState<KnownRemains>.Value.ByCode;

    public static string CodeOf(int element, int degree) => $"{AlchemySupplies.Archemy}ELEMENT_{Words[element]}_{degree:00}";

    /// <summary>False when one of them is missing.</summary>
    public static bool Take(BagDeal deal, int degree, int[] costs)
    {
        for (int i = 0; i < Kinds; i++) if (!deal.Take(CodeOf(i, degree), costs[i])) return false;
        return true;
    }

    /// <summary>What taking so many remains apart costs.</summary>
    public static int VoidRondosFor(QelGameItemDef? remains, int count) =>
        remains == null || count < 1 ? 0 : count * Math.Max(Remains.GetValueOrDefault(remains.code)?.voidRondo ?? 1, 1);

    /// <summary>Parts of a whole come out by chance; every piece gives at least one element.</summary>
    public static int[] FallApart(QelGameItemDef remains, int count)
    {
        var known = Remains.GetValueOrDefault(remains.code);
        float scale = known != null ? Math.Clamp(known.ratePct, 20, 200) / 100f : 0.6f;
        int[] yields = known != null ? [known.earth, known.water, known.fire, known.wind] : [1, 1, 1, 1];
        int[] found = new int[Kinds];
        for (; count > 0; count--)
        {
            bool isEmpty = true;
            for (int i = 0; i < Kinds; i++)
            {
                float sure = MathF.Floor(scale * Math.Max(yields[i], 0)), chance = scale * Math.Max(yields[i], 0) - sure;
                int got = (int)sure + (chance > 0 && Rng.Value <= chance ? 1 : 0);
                found[i] += got;
                isEmpty &= got == 0;
            }
            if (isEmpty) found[Rng.Range(0, Kinds)]++;
        }
        return found;
    }
}
