namespace ZV.UI;

/// <summary>The battles between players.</summary>
public sealed class WinDungeonSelectChallenge() : WinDungeonSelect(WinID.DungeonSelectChallenge, UpdateType.None)
{
    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        Logic.RVROccupy.RefreshBadge();
    }
}
