using ZV.UI;

namespace ZV.Skill;

/// <summary>A cast with a bar, which takes the player's hero elsewhere unless another skill cancels it.</summary>
public abstract class TravelCast(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    private WigCastingBar? _wigCasting;
    private float _elapsedCastingTime;

    /// <summary>Other heroes only show the animation.</summary>
    protected bool IsPlayers { get; set; }

    /// <summary>Until the cast is complete, whatever takes the hero out of the skill state ends it.</summary>
    public override bool isMotionFinished()
    {
        if (Caster is not { } unit || _is_finished || _is_motion_finished)
            return true;

        var isEnding = _state == State.Casting_End && _cur_ani_name.Length > 0;
        _is_motion_finished =
            !IsCurrentSkill || (isEnding ? IsAniFinished : unit.getStateType() != UnitState.Type.Skill);
        return _is_motion_finished;
    }

    public override void finishProc()
    {
        if (_is_completed_finish_proc)
            return;

        base.finishProc();
        _is_completed_finish_proc = true;
        if (!IsPlayers)
            return;

        HideBar();
        Caster?.ResetSkillExecuteCallback();
        Ended();
    }

    protected override void _updateCasting(float elapsed_time)
    {
        base._updateCasting(elapsed_time);
        if (_is_finished || !IsPlayers)
            return;

        _wigCasting.OrNull()?.SetSliderBar(_elapsedCastingTime, Property.CastingTime, false);
        _elapsedCastingTime += elapsed_time;
    }

    /// <summary>The player's cast is over, completed or not.</summary>
    protected virtual void Ended() { }

    protected void CancelOnNextSkill()
    {
        Caster?.ResetSkillExecuteCallback();
        Caster?.SetSkillExecuteCallback(_ => forceFinish());
    }

    protected void AllowMovingOn()
    {
        enableMove();
        enableNextSkillCombo();
    }

    protected void ShowBar(_ID_TextTable title) =>
        _wigCasting = SkillWorld.ShowCastingBar(title.Text(), Property.CastingTime);

    protected void HideBar()
    {
        _wigCasting.OrNull()?.Disable();
        _wigCasting = null;
    }
}
