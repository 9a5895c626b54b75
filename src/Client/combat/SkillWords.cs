namespace Client;

/// <summary>Skills are told apart by their mastery and a word in their code.</summary>
static class SkillWords
{
    public static bool Is(this QelSkillDef sk, int mastery, string word) => sk.masteryId == mastery && sk.baseCode.Has(word);
    public static bool IsExactly(this QelSkillDef sk, int mastery, string code) => sk.masteryId == mastery && sk.baseCode.Is(code);
}
