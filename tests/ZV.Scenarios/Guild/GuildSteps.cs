using ZV.Network;

namespace ZV.Scenarios;

/// <summary>What every guild scenario does.</summary>
internal static class GuildSteps
{
    public static Shared.GuildData Mine => Me.GuildContainer.MyGuildData;

    /// <summary>The guild as the offline server holds it, for what would take other players or days to bring about.</summary>
    public static OfflineGuild Served => HeroJournal.Current.Guild;

    /// <summary>Answers a box that asks for a word or a name.</summary>
    public static void ConfirmWith(this Player player, string typed)
    {
        player.Tap("tbConfirm");
        player.Type(typed);
        player.Confirm();
    }

    public static void GoBack(this Player player)
    {
        player.Press(Key.Escape);
        player.Wait(0.6f);
    }
}
