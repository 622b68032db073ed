using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_GuildRaidInfo(Error_GuildRaidInfo error, GuildRaidInfo info) =>
        Logic.GuildTerritory.Receive_GuildRaidInfo(error, info);

    public void Send_GuildRaidMessage(byte stage, GuildRaidState state) =>
        Logic.GuildTerritory.Receive_GuildRaidMessage(stage, state);

    public void Send_GuildDungeonRaidResult(GuildDungeonResult result)
    {
        ResponseLock.Unlock(Common.Send_GuildDungeonRaidResult);
        Logic.GuildDungeon.ReceivedGuildDungeonResult(result);
    }

    public void Send_GuildRaidOpenInfo(GuildDungeonOpenType openType, string heroName, int dungeonID)
    {
        ResponseLock.Unlock(Common.Send_GuildRaidOpenInfo);
        Logic.GuildDungeon.ReceivedGuildRaidOpenInfo(openType, heroName, dungeonID);
    }
}
