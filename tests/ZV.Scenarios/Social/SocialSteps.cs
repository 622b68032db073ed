using Shared;

namespace ZV.Scenarios;

/// <summary>Other players, as a server would tell of them.</summary>
internal static class SocialSteps
{
    public static HeroZoneData Stranger(long idx, string name, _ID_Hero hero = _ID_Hero.H_Mage) =>
        new()
        {
            HIDX = idx,
            HeroName = name,
            Level = 24,
            HeroZParamID = (int)hero,
            ZoneZParamID = World.Instance.CurrentMapResourceID,
        };

    /// <summary>Clicks a node, waits for what follows, and pictures it if it is given a name.</summary>
    public static void Tap(this Player player, string path, string? shot = null)
    {
        player.Click(path);
        player.Wait(1);
        if (shot is not null)
            player.Shot(shot);
    }

    public static void Fill(this Player player, string input, string text)
    {
        player.Click(input);
        Input.FeedText(text);
        player.Step();
    }
}
