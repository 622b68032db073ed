namespace ZV.Network;

/// <summary>When the bosses of the guild's territory return, which they do however long the hero is away.</summary>
internal static class GuildBosses
{
    private static readonly Dictionary<_ID_Monster, DateTime> _returns = new()
    {
        [_ID_Monster.M_W_GuildTerritory_01_God_Scrap_01] = Time.UtcNow.AddMinutes(75),
        [_ID_Monster.M_W_GuildTerritory_01_Menaturant_Lhadre_01] = Time.UtcNow.AddMinutes(120),
    };

    public static int RespawnSeconds =>
        Design.GetAllData_GuildRaidInfo().Values.Max(raid => raid.RespawnMinute) * (int)TimeSpan.SecondsPerMinute;

    public static int SecondsUntil(_ID_Monster boss) =>
        (int)Math.Max(0, (_returns.GetValueOrDefault(boss) - Time.UtcNow).TotalSeconds);

    public static void Summon(_ID_Monster boss) => _returns.Remove(boss);

    public static void Slain(_ID_Monster boss) => _returns[boss] = Time.UtcNow.AddSeconds(RespawnSeconds);
}
