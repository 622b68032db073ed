/*
 * Drops the target on entry and walks to the point the server sends in the time it gives, then
 * idles; on leaving, an NPC turns back to its starting direction.
 */
namespace ZV.AI;

/// <summary>The server's monster goes home.</summary>
public sealed class HighState_Escape_Remote() : RemoteState(Type.Escape)
{
    public override void enter(Type prev_state) => LeaveBattle();

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (IsStaying)
            changeState(LowState.Type.Idle);
    }

    public override void message(Message msg_data)
    {
        if (msg_data is Message_EscapePoint escape)
            MoveTo(escape.EscapePoint, escape.TimeMS, faceTarget: false);
    }

    public override void leave() => ResumePost();
}
