using ZV.Network;

namespace ZV.Scenarios;

/// <summary>What every guild scenario does.</summary>
internal static class GuildSteps
{
    public static Shared.GuildData Mine => Me.GuildContainer.MyGuildData;

    /// <summary>The guild as the offline server holds it, for what would take other players or days to bring about.</summary>
    public static OfflineGuild Served => HeroJournal.Current.Guild;

    /// <summary>Clicks a node and pictures what follows.</summary>
    public static void Visit(this Player player, string node, string shot)
    {
        player.Click(node);
        player.Wait(1);
        player.Shot(shot);
    }

    public static void Answer(this Player player, string? typed = null)
    {
        player.Wait(0.6f);
        if (typed is not null)
        {
            player.Click("tbConfirm");
            player.Type(typed);
        }
        player.Click("Button_1");
        player.Wait(1);
    }

    public static void GoBack(this Player player)
    {
        player.Press(Key.Escape);
        player.Wait(0.6f);
    }
}
