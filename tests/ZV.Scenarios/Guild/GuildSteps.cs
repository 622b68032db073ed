using ZV.Network;

namespace ZV.Scenarios;

/// <summary>What every guild scenario does.</summary>
internal static class GuildSteps
{
    public static Shared.GuildData Mine => Me.GuildContainer.MyGuildData;

    /// <summary>
    /// The guild as the offline server holds it, for what would take other players or days to bring about.
    /// </summary>
    public static OfflineGuild Served => HeroJournal.Current.Guild;

    public static void EnterTerritory(this Player player)
    {
        player.OpenFromMenu("buttonGuild");
        player.Click("btnGuildZone");
        player.Confirm();
        player.Arrive<GameMode.GuildTerritory>();
    }

    /// <summary>Waits until the map is there, and has shown its name.</summary>
    public static void Arrive<T>(this Player player)
        where T : GameMode.Base
    {
        player.WaitForMode<T>();
        player.Wait(4);
    }
}
