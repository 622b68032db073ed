/*
 * Plays out the boss fight from messages: positions become moves, attack starts become casts at
 * the position sent, and a new phase becomes a forced animation.
 */
namespace ZV.AI;

/// <summary>The server's boss fights, and shows each new phase with an animation.</summary>
public sealed class HighState_Activate_Remote() : RemoteState(Type.Activate)
{
    public override void enter(Type prev_state) => EnterBattle();

    public override void message(Message msg_data)
    {
        switch (msg_data)
        {
            case Message_EngagePosition move:
                // The last argument is read from the previous move before MoveTo replaces it, so
                // that setting carries over from move to move.
                MoveTo(
                    move.EngagePosition,
                    move.TimeMS,
                    faceTarget: true,
                    Property.ReservedData_Move.NeedCalcMovingSpeed
                );
                break;
            case Message_EngageAttackStart attack:
                Attack(attack, attack.Position);
                break;
            case Message_Phase phase:
                Property.ReservedData_Ani = new($"{Constants.RAID_BOSS_PHASE_ANI_NAME}_{phase.Phase}");
                changeState(LowState.Type.Animation, force: true);
                break;
        }
    }

    public override void leave() => EndBuffsAndSkill();
}
