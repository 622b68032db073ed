/*
 * Closes the way into the game at two points of an online start and reads the message shown at
 * each. CloseTheChosenServer puts the accounts server into maintenance during the sign-in, and
 * ForgetTheSession makes the login invalid while a hero is being created. Each ends with a way
 * back in: the servers object is shared, so maintenance is lifted before the next sign-in.
 */
using ZV.TestServer;

namespace ZV.Scenarios;

/// <summary>What the player reads where the way into the game is closed, and how the way back is found.</summary>
public sealed class ClosedDoors : Scenario
{
    protected override void Play(Player player)
    {
        var servers = player.GoOnline();
        player.StartAtLogos();
        player.ClickText("Confirm");
        player.WaitUntil(() => player.CanClick("touchToStart"), seconds: 120);
        player.Wait(1);

        CloseTheChosenServer(player, servers);
        player.SignIn();
        ForgetTheSession(player, servers);
    }

    private static void CloseTheChosenServer(Player player, Servers servers)
    {
        // The region is asked for first, and is still open.
        servers.Web.Heard.Clear();
        player.Click("touchToStart");
        player.WaitUntil(() => servers.Web.Heard.Contains("check"));
        // Maintenance begins only once the region has been asked for, so it is the server chosen
        // after that which turns the player away.
        servers.Accounts.InMaintenance = true;
        Read(player, T_MB_ACCOUNT_MAINTENANCE);
        servers.Accounts.InMaintenance = false;
    }

    private static void ForgetTheSession(Player player, Servers servers)
    {
        player.Wait(1);
        player.Click("verereSelectUIInfo");
        player.ClickText("Join This Realm");
        player.ChooseClass(_ID_Hero.H_Mage);
        player.ClickText("Select");
        player.Wait(1.5f);
        player.Click("btnAction");
        // The logins are forgotten after the name box has opened and before the name is sent, so
        // the request to create the hero is the one refused.
        servers.Accounts.ForgetLogins();
        player.Type("Rowan");
        player.ClickText("Confirm");
        Read(player, T_MB_INVALID_LOGIN_KEY);
        player.SignIn();
    }

    /// <summary>
    /// Confirms the box that shows this message. The picture is named after the message's id, so
    /// T_MB_INVALID_LOGIN_KEY gives t_mb_invalid_login_key.
    /// </summary>
    private static void Read(Player player, _ID_TextTable message) =>
        player.Confirm($"{message}".ToLowerInvariant(), message.Text());
}
