/*
 * Refreshes the badge of Logic.RVROccupy when this selection closes, after the base class's own
 * closing work.
 */
namespace ZV.UI;

/// <summary>The battles between players.</summary>
public sealed class WinDungeonSelectChallenge() : WinDungeonSelect(ID, UpdateType.None), IWindow
{
    public static WinID ID => WinID.DungeonSelectChallenge;

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        Logic.RVROccupy.RefreshBadge();
    }
}
