using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>
/// Has a tag's monsters cast a skill on themselves. Parameters: tag, skill, whether they stop for it.
/// </summary>
public sealed class Action_ExecuteSkill : NamedAction
{
    private _ID_Skill _skillId;
    private bool _stopMoving;

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        Read(_2, ref _skillId);
        Read(_3, ref _stopMoving);
    }

    protected override void _Execute(Message? message)
    {
        foreach (var caster in LiveMonsters(_name).Select(monster => new UnitRef(monster)))
            Skill.Executor.execute(
                caster,
                CastingInfo.createForceTarget(caster, caster),
                _skillId,
                true,
                _stopMoving,
                Skill.Object.EffectProcessType.Self,
                0,
                null
            );
    }
}
