/*
 * Guild territory hooks covering raid messages, the raid window and reserved entry; no state is
 * held.
 */
namespace ZV.Logic;

public static class GuildTerritory
{
    public static void prepare() => NotBuilt.Call();

    public static void RefreshRaidBossWindow(UI.WindowBase window) => NotBuilt.Call();

    /// <summary>
    /// error comes with info in the same call, so both are available together.
    /// </summary>
    public static void Receive_GuildRaidInfo(Shared.Error_GuildRaidInfo error, Shared.GuildRaidInfo info) =>
        NotBuilt.Call();

    public static void Send_ReservedTerritoryEnter() => NotBuilt.Call();

    public static void Receive_GuildRaidMessage(byte stage, Shared.GuildRaidState state) => NotBuilt.Call();
}
