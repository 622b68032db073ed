using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqAgentDatas(Action<List<AgentData>>? callback) =>
        Park(ref ResAgentDatasCallback, callback).ResAgentDatas(Journal.Agents.List());

    public override void ReqStartAgent(ZParamData_Ziv.AgentType agentType, Action<List<CostData>, AgentData>? callback)
    {
        if (!Journal.Agents.Knows(agentType))
        {
            Refuse();
            return;
        }

        if (new Bill().Add(Journal.Agents.Fee).Settle(out _, out var purse))
            Park(ref ResStartAgentCallback, callback).ResStartAgent(purse, Journal.Agents.Start(agentType));
    }

    public override void ReqRewardAgent(
        ZParamData_Ziv.AgentType agentType,
        Action<byte, int, bool, List<ItemData>, List<CostData>>? callback
    )
    {
        if (!Journal.Agents.Knows(agentType))
        {
            Refuse();
            return;
        }

        var (home, finds) = Journal.Agents.Collect(agentType);
        var hasRoom = Parcel.HasRoomFor(finds);
        if (!hasRoom)
            Mail(finds);
        Park(ref ResRewardAgentCallback, callback)
            .ResRewardAgent(home.Level, home.Exp, !hasRoom, hasRoom ? Parcel.HandOver(finds, [])!.Items : [], []);
    }
}
