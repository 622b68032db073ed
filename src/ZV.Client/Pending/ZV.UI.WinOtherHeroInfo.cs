/*
 * Accepts another hero's details for display, with each method going to NotBuilt on its own.
 */
namespace ZV.UI;

public class WinOtherHeroInfo : WindowBase
{
    public void SetWindowTitle(string heroName) => NotBuilt.Call();

    public void InitBattlePower(int battlePower) => NotBuilt.Call();

    /// <summary>
    /// Here guild name and helmet choice come as separate arguments; the RemoteData overload takes
    /// neither.
    /// </summary>
    public void SetOtherHero(
        Shared.HeroSimpleData2 hero,
        List<Item> items,
        UnitStat stat,
        string title,
        string guildName,
        bool showHelmet
    ) => NotBuilt.Call();

    public void SetOtherHero(Shared.RemoteData data, List<Item> items, UnitStat stat, string title) => NotBuilt.Call();
}
