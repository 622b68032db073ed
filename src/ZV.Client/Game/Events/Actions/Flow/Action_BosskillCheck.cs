using ZV.UI;
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>The boss is down: closes the top box and, when the parameter is 0, bars the dungeon's exit.</summary>
public sealed class Action_BosskillCheck : Action
{
    private int _dungeonModeFlag;

    protected override void _SetupParameter() => Read(_1, ref _dungeonModeFlag);

    protected override void _Execute(Message? message)
    {
        MessageBoxManager.Instance?.CloseAndNextBoxOpen();
        if (_dungeonModeFlag != 0)
            return;

        WorldScreen.DungeonCorner?.SetExitButtonState(false);
        Mode<GameMode.Dungeon_Single>()?.SingleBossKilled = true;
    }
}
