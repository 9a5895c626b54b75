namespace Client;

/// <summary>Skills are told apart by their mastery and a word in their code, and speak of metres.</summary>
static class SkillWords
{
    public static bool Is(this QelSkillDef sk, int mastery, string word) => sk.masteryId == mastery && sk.baseCode.Has(word);

    /// <summary>Whether it is of a family that strikes in this way.</summary>
    public static bool Is(this QelSkillDef sk, Act family) => SkillFamily.Of(sk).Act == family;

    /// <summary>A distance of the world as the player reads it: "4.2m".</summary>
    public static string InMetres(this float units) => $"{units * 0.1f:0.#}m";
}
