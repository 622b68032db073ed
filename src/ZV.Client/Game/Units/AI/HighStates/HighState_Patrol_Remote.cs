/*
 * Entering drops the target and the battle stance; after that, the patrol points sent by the
 * server become timed walks.
 */
namespace ZV.AI;

/// <summary>The server's monster strolls.</summary>
public sealed class HighState_Patrol_Remote() : RemoteState(Type.Patrol)
{
    public override void enter(Type prev_state)
    {
        LeaveBattle();
        Owner.setBattleStance(BattleStance.Normal);
    }

    public override void message(Message msg_data)
    {
        if (msg_data is Message_PatrolPointChanged patrol)
            MoveTo(patrol.PatrolPoint, patrol.TimeMS, faceTarget: false);
    }
}
