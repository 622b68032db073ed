/*
 * Fronts the mode icons: refresh calls go to NotBuilt, and clicks are typed by Category through a
 * shared static callback.
 */
namespace ZV.UI;

public class WigModeIcon : Widget
{
    /// <summary>
    /// Powers of two, so states can be combined: Occupy | Arena is 1 | 2 = 3, leaving DeathMatch
    /// (4) clear.
    /// </summary>
    public enum RVRState
    {
        NONE = 0,
        Occupy = 1,
        Arena = 2,
        DeathMatch = 4,
        DeathMatchAI = 8,
        GuildWarRegist = 16,
        GuildWarEnter = 32,
        HeadBattle = 64,
    }

    public void UpdateEnterRVRState() => NotBuilt.Call();

    /// <summary>
    /// Numbered from 0 without gaps, so do not cast from RVRState: GuildWarRegist is 6 here but 16
    /// there.
    /// </summary>
    public enum Category
    {
        Event,
        Raid,
        MultiMatch,
        EnterRVR,
        EnterRVRTeamBattle,
        EnterRVRDeathMatch,
        GuildWarRegist,
        GuildWarEnter,
        HeadBattle,
        EventDungeon,
    }

    public static Action<Category>? IconButtonCallback { get; set; }

    public void Refresh(List<MultiMatchInfo> matchings, List<BossEventInfo> raids) => NotBuilt.Call();
}
