namespace ZV.AI;

/// <summary>A high state in which the server says where the monster goes, and when it gets there.</summary>
public abstract class RemoteState(HighState.Type type) : HighState(type)
{
    protected void LeaveBattle()
    {
        Property.TargetUnit = null;
        changeState(LowState.Type.Idle, force: true);
    }

    /// <param name="timed">False leaves the monster its own pace.</param>
    protected void MoveTo(Vector3 point, int timeMS, bool faceTarget, bool timed = true)
    {
        Property.ReservedData_Move = new()
        {
            MovePoint = Utility.ConvertPos_XZToVector(point),
            TimeMS = timeMS,
            NeedCalcMovingSpeed = timed,
            AlwaysRotateToTarget = faceTarget,
        };
        changeState(LowState.Type.Move, force: true);
    }

    protected void Attack(Message_EngageAttackStart attack, Vector3 position)
    {
        Property.ReservedData_Skill = new(
            new Property.SkillData { ID = attack.SkillID, Direction = attack.Direction },
            position,
            attack.Direction
        );
        changeStateImmediately(LowState.Type.Attack);
    }
}
