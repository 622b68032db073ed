using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_OutlawField_StayRemainTime(uint remainTimeSec) =>
        Logic.OutLawField._Receive_OutlawField_Reset_RemainTime(remainTimeSec);

    public void Send_OutlawField_LeaveZone(int zonezparamID) =>
        Logic.OutLawField._Receive_OutlawField_LeaveZone(zonezparamID);

    public void Send_OutlawField_OutlawPoint(uint outlawPoint, int changedPoint) =>
        Logic.OutLawField._Receive_OutlawField_OutlawPoint(outlawPoint, changedPoint);

    public void Send_OutlawField_OutlawMessage(Outlaw_Message messageType, int Value) =>
        Logic.OutLawField._Receive_OutlawField_Message(messageType, Value);
}
