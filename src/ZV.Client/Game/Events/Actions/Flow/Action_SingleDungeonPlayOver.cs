/*
 * Switches off the damage floaters and hides the combo widget, then passes the reason and the
 * waiting time to the single dungeon mode, if there is one; the base class lets it run only once.
 */
using ZV.UI;
using static ZV.Event.ParamIdx;
using OverReason = ZV.GameMode.Dungeon_Single.OverReason;

namespace ZV.Event;

/// <summary>Ends a dungeon run. Parameters: the reason, seconds until the result is shown.</summary>
public sealed class Action_SingleDungeonPlayOver : OneTimeAction
{
    private OverReason _playOverReason;
    private float _resultWaitTime;

    protected override void _SetupParameter()
    {
        Read(_1, ref _playOverReason);
        Read(_2, ref _resultWaitTime);
    }

    protected override void _Execute(Message? message)
    {
        Ui?.DamageFlotter?.EnabledFlot = false;
        WorldScreen.Widget<WigCombo>()?.SetShown(false);
        Mode<GameMode.Dungeon_Single>()?.Finished(_playOverReason, _resultWaitTime);
    }
}
