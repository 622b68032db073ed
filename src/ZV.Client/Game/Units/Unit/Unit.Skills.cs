/*
 * Keeps the list of running skills and, apart from it, the one skill that owns the unit's
 * animation. startedSkill adds to both, UpdateSkills steps the list and removes what has finished,
 * and the finish methods end skills early. A skill can lose the animation and still run on in the
 * list.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV;

// The skills that the unit is running.
public partial class Unit
{
    /// <summary>
    /// Not readonly, because appear_fairy_dummy swaps in the owner's list, which both units then
    /// share.
    /// </summary>
    private List<Skill.Object> _skill_list = [];
    private Skill.Object? _current_skill;
    private Action<_ID_Skill>? _skillExecuteCallback;

    /// <summary>The skill whose animation the unit plays.</summary>
    public Skill.Object? getCurrentSkill() => _current_skill;

    public List<Skill.Object> GetSkillList() => _skill_list;

    /// <summary>Only the first listener is kept.</summary>
    public void SetSkillExecuteCallback(Action<_ID_Skill> callback) => _skillExecuteCallback ??= callback;

    public void ResetSkillExecuteCallback() => _skillExecuteCallback = null;

    public virtual void startedSkill(Skill.Object skill)
    {
        if (skill.hasAni())
        {
            // Only the motion of the previous skill is cut; the skill itself stays in the list
            // until it reports that it is finished.
            _current_skill?.forceFinishMotion();
            _current_skill = skill;
            setState(UnitState.Type.Skill);
        }
        _skill_list.Add(skill);
        if (skill.Property.getSkillType() != SkillType.ST_Item)
            _skillExecuteCallback?.Invoke(skill.getID());
    }

    public void finishSkill()
    {
        if (_current_skill is null)
            return;

        // The skill is not taken off the list here. The next UpdateSkills finds it finished, calls
        // finishProc and removes it.
        _current_skill.forceFinish();
        _current_skill = null;
        if (getStateType() == UnitState.Type.Skill)
            setState(UnitState.Type.Idle);
        if (TimeScaleManager.Exists)
            TimeScaleManager.Instance.ResetTimeScale();
    }

    public void finishAllSkill()
    {
        for (var i = 0; i < _skill_list.Count; i++)
            _skill_list[i].forceFinish();
        finishSkill();
    }

    private void AbandonSkills()
    {
        finishSkill();
        for (var i = 0; i < _skill_list.Count; i++)
            _skill_list[i].LoseCaster();
    }

    private void UpdateSkills(float elapsed)
    {
        if (_current_skill is { } current && (current.isMotionFinished() || current.isFinished()))
        {
            // The slot is freed as soon as the motion ends, even if the skill goes on.
            _current_skill = null;
            if (getStateType() == UnitState.Type.Skill)
                setState(
                    UnitState.Type.Idle,
                    false,
                    new UnitStateData_Idle { NoBlend = current.Property.IsNoBlendIdleOnFinished }
                );
        }

        // Runs backwards because RemoveAt shifts later entries down: removing index 1 of 3 moves
        // the last one to 1, already visited, and the loop goes on with 0.
        for (var i = _skill_list.Count - 1; i >= 0; i--)
        {
            var skill = _skill_list[i];
            if (!skill.isFinished())
            {
                skill.update(elapsed);
                continue;
            }
            skill.finishProc();
            _skill_list.RemoveAt(i);
        }
    }

    private void LateUpdateSkills(float elapsed)
    {
        for (var i = 0; i < _skill_list.Count; i++)
        {
            if (!_skill_list[i].isFinished())
                _skill_list[i].lateUpdate(elapsed);
        }
    }
}
