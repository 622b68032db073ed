/*
 * Finds a skill by ID on each of a tag's live monsters and forces it to finish;
 * Action_FinishMonsterSkill shares the same Finish step.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Ends a skill on a tag's monsters. Parameters: tag, skill.</summary>
public sealed class Action_FinishSkill : NamedAction
{
    private _ID_Skill _skillId;

    /// <summary>
    /// Ends the first skill with this ID; a monster that does not have it is left alone.
    /// </summary>
    internal static void Finish(Monster monster, _ID_Skill id) =>
        monster.GetSkillList().Find(skill => skill.getID() == id)?.forceFinish();

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        Read(_2, ref _skillId);
    }

    protected override void _Execute(Message? message)
    {
        foreach (var monster in LiveMonsters(_name))
            Finish(monster, _skillId);
    }
}
