/*
 * Decides whether a creature counts as furred, hard or neither, by looking for listed words in its
 * picture's name and its species code. Coats.Of asks the picture before the species, and the first
 * match ends the search.
 */
namespace Records;

/// <summary>What a creature's surface is made of.</summary>
public enum Coat { Fur, Hard, Other }

/// <summary>Words in a creature's code and in its picture's name decide.</summary>
public static class Coats
{
    static readonly string[] Furred =
    [
        "TIGER", "WOLF", "BEAR", "LION", "KERBEROS", "YETI", "MONKEY", "FOX", "BOAR", "PIG", "HYENA", "SHEEP", "GOAT", "DOG", "CAT", "RABBIT",
        "MANTICORE", "SPHINX", "GRIFFIN", "APE", "GORILLA", "RAT", "RACCOON", "BUFFALO", "COW", "CAMEL", "HORSE", "UNICORN", "PEGASUS", "OSTRICH",
        "BIRD", "EAGLE", "HAWK", "ROC", "KOKORU", "PENGUIN", "RAVEN", "KANGAROO",
    ];

    static readonly string[] Clothed = ["TIGERWOMAN", "IVY", "ISYUTARU", "WEAPON", "SPEAR", "SWORD", "BANDIT", "SOLDIER", "KNIGHT"];

    static readonly string[] Hard =
    [
        "DRAGON", "URUCHI", "SNAKE", "SPIDER", "SCORPION", "BUG", "MANTIS", "CRAB", "LIZARD", "TURTLE", "GOLEM", "STONE", "EARTH", "BONE", "TAHOMET",
        "SHAITAN", "DEMON", "DEVIL", "SKELETON", "MUMMY", "YARKAN", "GHOST",
    ];

    public static bool IsFurred(string codeOrName) => codeOrName.HasAny(Furred);

    public static Coat Of(string species, string picture)
    {
        // Must come before the fur test: TIGERWOMAN contains TIGER and would otherwise be Fur.
        if (picture.HasAny(Clothed)) return Coat.Other;
        if (IsFurred(picture)) return Coat.Fur;
        if (species.Has("TIGERWOMAN")) return Coat.Other;
        // Fur beats Hard wherever the words stand: species WOLF with picture STONE is Fur. Without
        // a listed word it is Other.
        return IsFurred(species) ? Coat.Fur : $"{species} {picture}".HasAny(Hard) ? Coat.Hard : Coat.Other;
    }
}
