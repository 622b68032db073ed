namespace ZV.Network;

/// <summary>
/// When the bosses of the fields and of the guild's territory return, which they do however long the hero is away.
/// </summary>
internal static class BossReturns
{
    /// <summary>Those of the guild's territory, by stage.</summary>
    public static readonly _ID_Monster[] GuildBosses =
    [
        _ID_Monster.M_W_GuildTerritory_01_Gargoyle_01,
        _ID_Monster.M_W_GuildTerritory_01_God_Scrap_01,
        _ID_Monster.M_W_GuildTerritory_01_Menaturant_Lhadre_01,
    ];

    // As the game starts the guild's first boss is there, and the others return one after the other.
    private static readonly Dictionary<_ID_Monster, DateTime> _returns = new()
    {
        [GuildBosses[1]] = Time.UtcNow.AddMinutes(75),
        [GuildBosses[2]] = Time.UtcNow.AddMinutes(120),
    };

    public static int GuildBossSeconds =>
        Design.GetAllData_GuildRaidInfo().Values.Max(raid => raid.RespawnMinute) * Constants.MINUTE_TO_SECOND;

    public static int SecondsUntil(_ID_Monster boss) => Clock.SecondsUntil(_returns.GetValueOrDefault(boss));

    /// <summary>Negative while it is away.</summary>
    public static double SecondsSince(_ID_Monster boss) =>
        (Time.UtcNow - _returns.GetValueOrDefault(boss)).TotalSeconds;

    public static void Summon(_ID_Monster boss) => _returns.Remove(boss);

    public static void NoteDeath(_ID_Monster monster, int respawnSeconds)
    {
        if (GuildBosses.Contains(monster) || IsFieldBoss(monster))
            _returns[monster] = Time.UtcNow.AddSeconds(respawnSeconds);
    }

    public static bool IsFieldBoss(_ID_Monster monster) =>
        Design
            .GetAllData_BossEventInfo()
            .Values.Any(row => row.MonsterID == (int)monster && row.Type == (int)BossEventType.BET_FIELD_BOSS);
}
