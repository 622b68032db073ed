using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

/// <summary>Shows an effect at a slot. It runs out by itself unless the skill is cut short.</summary>
public sealed class Action_FX(UnitRef actor_unit, ActionData_FX data) : ActionObject<ActionData_FX>(actor_unit, data)
{
    private const int Unmanaged = -1;

    private HeldFX _fx;

    protected override void Begin(Unit actor, Positions positions, Targets targets)
    {
        if (FXHelper.Take(_data.FxName, eFxLodLevel.High) is not { } fx)
            return;

        _fx = new(fx);
        var point = positions.getPosition(_data.PositionID);
        if (IsBeam(actor))
        {
            fx.setPosition(actor.getPosition());
            fx.setRotation(Quaternion.LookRotation((point - actor.getPosition()).Normalized));
        }
        else
        {
            fx.setPosition(point);
            if (_data.SetActorsRotation == 1)
                fx.setWorldRotation(actor.getRotation());
        }

        if (_data.ID != Unmanaged)
            Sequence.addManagedFX(_data.ID, fx);
    }

    protected override void End(bool force)
    {
        if (force && _data.ID != Unmanaged)
            Sequence.stopAndRemoveManagedFX(_data.ID);
        else if (force)
            _fx.Fade();
        _fx = default;
    }

    /// <summary>The effects of a skill that hits along a line point from the caster to their slot.</summary>
    private static bool IsBeam(Unit actor) =>
        actor.getCurrentSkill() is { } skill
        && Property.convertEffectData(skill.Property.getRawSkillData().Effect_1_1)?.ApplyScope
            == SkillEffectApplyScope.SEAS_TargetPosLine;
}
