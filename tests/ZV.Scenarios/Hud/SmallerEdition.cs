using ZV.UI;

namespace ZV.Scenarios;

/// <summary>An edition that switches contents off has no tabs for them.</summary>
public sealed class SmallerEdition : Scenario
{
    private static readonly (WinID Window, _ID_TextTable Tab)[] _tabs =
    [
        (WinID.Bag, T_BAG_TAB_5),
        (WinID.WareHouse, T_BAG_TAB_5),
        (WinID.Skill, T_SKILL_TAB_CARDS),
        (WinID.SpellPattern, T_MAIN_MENU_ELEMENTALPATTERN),
        (WinID.EquipGrowth, T_POPUP_TITLE_RANDOM_OPTION_CHANGE_01),
        (WinID.FieldRaidInfo, T_WINDOW_RAID_RAIDDUNGEON_TAB),
        (WinID.GuildActive, T_GUILD_TRIBUTE),
    ];

    protected override void Play(Player player)
    {
        player.StartInLobby();
        ContentsHideInfo._destroySingleton(); // a new one has no table, and so everything is off
        player.EnterWorld();
        foreach (var (window, tab) in _tabs)
        {
            WorldScreen.Menu!.OpenMainMenu(window, 0);
            player.Picture($"{window}");
            Assert.True(WorldScreen.IfOpen(window) is not null && !player.Sees(tab.Text()), $"{window}");
        }
    }
}
