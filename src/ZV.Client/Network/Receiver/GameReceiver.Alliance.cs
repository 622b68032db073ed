/*
 * Relays alliance move events to Logic.Events and class changes to Logic.Alliance, with no checks
 * in between.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_AllianceMoveEvent(EventAllianceMove info) => Logic.Events.SendAllianceMoveEvent(info);

    public void Send_ChangeAllianceClasses(int classID) => Logic.Alliance.Received_ChangeAllianceClasses(classID);
}
