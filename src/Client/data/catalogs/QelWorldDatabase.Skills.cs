/*
 * Holds masteries, skill groups and skills as a section of its own. Public members go through
 * SkillBook, which runs LoadSkills once on first use, while LoadSkills itself fills the fields
 * directly. Just the skills are filtered; masteries and groups stay as read.
 */
namespace Client;

public sealed partial class QelWorldDatabase
{
    QelMasteryDef[] _masteries = [];
    QelSkillGroupDef[] _skillGroups = [];
    QelSkillDef[] _skills = [];
    Dictionary<int, QelSkillDef> _skillsById = [];
    Dictionary<string, QelSkillDef> _skillsByCode = [];
    Dictionary<int, QelSkillDef[]> _skillsByGroup = [];

    public QelMasteryDef[] Masteries => SkillBook._masteries;

    public QelSkillGroupDef[] SkillGroups => SkillBook._skillGroups;

    public QelSkillDef[] Skills => SkillBook._skills;

    void LoadSkills()
    {
        var file = LoadJson<QelSkillsCatalogJson>("QEL/Data/skills_catalog");
        _masteries = file?.masteries ?? [];
        _skillGroups = file?.skillGroups ?? [];
        _skills = Keep(file?.skills, skill => skill.reqMasteryLevel <= ActiveLevelCap);
        _skillsById = ById(_skills, skill => skill.id);
        _skillsByCode = ByCode(_skills, skill => skill.code);
        // Sorted once here, so GetSkillsByGroup hands out the stored array itself; a caller who
        // changes it changes the catalog.
        _skillsByGroup = _skills.GroupBy(skill => skill.groupId)
            .ToDictionary(group => group.Key, group => group.OrderBy(skill => skill.skillLevel).ToArray());
    }

    public QelSkillDef? GetSkill(int skillId) => SkillBook._skillsById.GetValueOrDefault(skillId);

    public QelSkillDef? GetSkillByCode(string? code) => Find(SkillBook._skillsByCode, code);

    /// <summary>All levels of a skill, the lowest first.</summary>
    public QelSkillDef[] GetSkillsByGroup(int groupId) => SkillBook._skillsByGroup.GetValueOrDefault(groupId, []);

    /// <summary>
    /// Scans the list and takes the first match, whereas in the skill indexes the last entry with a
    /// key counts.
    /// </summary>
    public QelMasteryDef? GetMastery(int masteryId) => Array.Find(Masteries, mastery => mastery.id == masteryId);
}
