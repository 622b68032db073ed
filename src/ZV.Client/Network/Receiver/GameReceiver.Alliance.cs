using GameS2C;
using Shared;
using ZParam3;
using Ranker_Treatment = ZParam3.ZParamData_Ziv.Ranker_Treatment;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_AllianceMoveEvent(EventAllianceMove info) => Logic.Events.SendAllianceMoveEvent(info);

    public void Send_ChangeAllianceClasses(int classID) => Logic.Alliance.Received_ChangeAllianceClasses(classID);
}
