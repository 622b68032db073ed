/*
 * Keeps the raid's general state and one entry for each boss, keyed by RaidBossID. Boss data is
 * merged in one boss at a time, stamped with the time it came in and given its stage from the
 * boss's spawn area in the loaded map. Reset is what empties it.
 */
using Shared;

namespace ZV;

/// <summary>The raid in the guild's territory: its stage and its bosses.</summary>
public sealed class GuildTerritoryContainer
{
    private readonly List<GuildRaidBossInfo> _guildRaidBossInfoList = [];

    public GuildRaidInfo GuildRaidInfo { get; private set; } = new();

    public void SetGuildRaidInfo(GuildRaidInfo info) => GuildRaidInfo = info;

    public List<GuildRaidBossInfo> GetGuildRaidBossInfoList() => _guildRaidBossInfoList;

    public void SetGuildRaidBossInfo(Shared.GuildRaidBossInfo data)
    {
        // An update for a known boss reuses its entry, so references to it stay valid and see the
        // new data.
        var boss = _guildRaidBossInfoList.GetOrAdd(
            held => held.Data.RaidBossID == data.RaidBossID,
            () => new() { Data = data }
        );
        boss.Data = data;
        boss.ReceivedTime = Time.UtcNow;
        // Without an area manager or a matching spawn area, the boss is still kept. Its StageStep
        // then stays as it was, which is 0 for a new entry, and an error is logged.
        if (
            AreaManager
                .Instance?.getAreas<Area_GuildRaidBossSpawn>()
                .Find(area => (int)area.raidBossID == data.RaidBossID) is
            { } spawn
        )
            boss.StageStep = spawn.StageStep;
        else
            Logger.error("보스스폰 기믹을 찾을수없다, monsterZParamId:{0}", data.RaidBossID);
    }

    public void Reset()
    {
        GuildRaidInfo = new();
        _guildRaidBossInfoList.Clear();
    }

    /// <summary>Keeps everything: the raid goes with the container.</summary>
    public void Clear() { }
}
