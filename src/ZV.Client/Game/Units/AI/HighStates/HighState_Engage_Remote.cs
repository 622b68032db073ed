/*
 * Turns the server's positions into timed moves that face the target and its attack starts into
 * immediate casts, while update only sends an abnormal monster to idle.
 */
namespace ZV.AI;

/// <summary>The server's monster fights.</summary>
public sealed class HighState_Engage_Remote() : RemoteState(Type.Engage)
{
    public override void enter(Type prev_state) => EnterBattle();

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (TargetUnit is not null && IsAbnormal)
            changeState(LowState.Type.Idle);
    }

    public override void message(Message msg_data)
    {
        if (msg_data is Message_EngagePosition move)
            MoveTo(move.EngagePosition, move.TimeMS, faceTarget: true);
        else if (msg_data is Message_EngageAttackStart attack)
            Attack(attack, Vector3.Zero);
    }

    public override void leave()
    {
        Owner.setMainTargetUnit(null);
        // A boss keeps its buffs and skill; a monster without a row counts as no boss.
        if (MonsterRow?.Type != (int)MonsterType.MONSTER_BOSS)
            EndBuffsAndSkill();
    }
}
