/*
 * Keeps the boss idle through a phase change, casts a skill when a message names one, and reserves
 * Engage once there is no target or the boss is abnormal.
 */
namespace ZV.AI;

/// <summary>A boss passes into its next phase, casting only what the phase effect tells it to.</summary>
public sealed class HighState_Phase() : HighState(Type.Phase)
{
    private const float PhaseSkillCooltime = 99;

    public override void enter(Type prev_state) => changeState(LowState.Type.Idle);

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        // The fight's clock runs on here, as it does in HighState_Activate.
        Property.TimeAfterActivated += elapsed_time;
        if (TargetUnit is null || IsAbnormal)
            ReserveNext(Type.Engage);
    }

    public override void message(Message msg_data)
    {
        if (msg_data is not Message_ReserveSkill reservation)
            return;

        Property.ReservedData_Skill = new(
            new Property.SkillData { ID = reservation.SkillID, Cooltime = PhaseSkillCooltime }
        );
        changeState(LowState.Type.Attack);
    }
}
