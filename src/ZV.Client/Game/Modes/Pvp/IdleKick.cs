using ZV.UI;

namespace ZV.GameMode;

/// <summary>
/// Warns a player who neither moves, fights nor touches the screen, and then sends them back to the field.
/// </summary>
internal sealed class IdleKick
{
    private float _afkUserTimer;
    private bool _startAfkUserKickTime;

    public void Reset() => (_afkUserTimer, _startAfkUserKickTime) = (0, false);

    public void Update(float elapsed_time, int warningTime, int kickTime)
    {
        _afkUserTimer += elapsed_time;
        if (Control?.GetMoveController() == HeroController.Controller.Manual || MyHero?.IsFighting == true)
            Reset();
        if (_afkUserTimer < warningTime)
            return;

        if (!_startAfkUserKickTime)
            Prompts.Tell(T_MESSAGE_OCCUPY_AFK_USER, kickTime);
        _startAfkUserKickTime = true;
        if (_afkUserTimer < warningTime + kickTime)
            return;

        Reset();
        if (Main.PlayWithoutServer)
            return;

        World.Instance.IsKickedByAFK = true;
        Logic.Map.ReturnToLastField();
    }
}
