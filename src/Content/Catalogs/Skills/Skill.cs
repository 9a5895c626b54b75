namespace GameData;

/// <summary>One level of a skill, with what its author wants of it.</summary>
public record Skill : QelSkillDef
{
    /// <summary>The way combat must take it; compared with what its mastery and code make combat do.</summary>
    public Act Act { get; init; }
}
