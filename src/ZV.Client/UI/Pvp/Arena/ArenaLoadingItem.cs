/*
 * Shows one hero as portrait, level with name, and battle power.
 */
using Shared;

namespace ZV.UI;

/// <summary>One hero on the arena's loading screen.</summary>
public sealed class ArenaLoadingItem : Component
{
    private Picture _classIcon = null!;
    private Label _levelAndName = null!;
    private SceneObject _battlePowerGORoot = null!;
    private Label _battlePower = null!;

    public void SetPlayerInfo(HeroSimpleData2 playerInfo, bool showBattlePower)
    {
        _classIcon.ShowPortrait(playerInfo.ZParamID, playerInfo.SecondClassID);
        _levelAndName.Text = $"{PvpLook.LevelOf(playerInfo)} {playerInfo.HeroName}";
        // The player's own hero is found by HIDX and tinted differently from the others.
        _levelAndName.Tint = IsMyHero(playerInfo.HIDX) ? Formats.Chance : Formats.White;
        // The number is written even when it stays hidden; showBattlePower only decides whether
        // its root is active.
        _battlePower.Text = Formats.Grouped(playerInfo.BattlePower);
        _battlePowerGORoot.SetActive(showBattlePower);
    }
}
