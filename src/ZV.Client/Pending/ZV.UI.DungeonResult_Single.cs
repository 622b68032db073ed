/*
 * Shows a single dungeon result.
 */
namespace ZV.UI;

public class DungeonResult_Single : Widget
{
    public bool _isExitBeforStartGame { get; set; }

    /// <summary>
    /// This class derives from Widget, not DungeonResult, so it must write DungeonResult.Data in
    /// full.
    /// </summary>
    public void SetResultInfo(
        DungeonResult.Data data,
        Action? animationEnd,
        Action<int>? levelUp,
        Action<int>? awakenLevelUp
    ) => NotBuilt.Call();

    public void SetRewardMagnificationLabel(int clearCount) => NotBuilt.Call();
}
