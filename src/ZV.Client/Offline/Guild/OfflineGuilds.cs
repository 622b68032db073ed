using System.Text.Json.Serialization;

namespace ZV.Network;

/// <summary>
/// The content document "OfflineGuilds": the guilds that offline play begins with, and names for their members.
/// </summary>
internal sealed record OfflineGuilds
{
    private static OfflineGuilds? _sample;

    public static OfflineGuilds Sample =>
        _sample ??= ResourceManager.Instance.LoadJson<OfflineGuilds>("GameData", nameof(OfflineGuilds)) ?? new();

    public string[] Members { get; init; } = [];
    public Entry[] Guilds { get; init; } = [];

    public sealed record Entry
    {
        public required string Name { get; init; }
        public required string Master { get; init; }
        public int Level { get; init; }

        [JsonConverter(typeof(JsonStringEnumConverter<_ID_GuildEmblemInfo>))]
        public _ID_GuildEmblemInfo Emblem { get; init; }

        [JsonConverter(typeof(JsonStringEnumConverter<_ID_GuildEmblemInfo>))]
        public _ID_GuildEmblemInfo Background { get; init; }

        /// <summary>Whoever asks is a member at once.</summary>
        public bool AdmitsAtOnce { get; init; }
    }
}
