namespace ZV;

/// <summary>A dodge that moves the hero as its animation does.</summary>
public sealed class SpecialMove_Ani(UnitRef owner, float dist, float speed) : SpecialMove(owner, dist, speed)
{
    public override void start()
    {
        if (_move_agent is null || _owner.InWorld() is not { } unit)
            return;

        UseBaseSpeed(unit);
        var dodge = InStance(unit, unit.getStateType() == UnitState.Type.Move ? "RUN_DODGE" : "DODGE");
        unit.aniMove(PrefixOf(unit) + dodge, 1, with_collision: false);
        Play(unit, dodge);
        if (IsMine)
            unit.nextAni(InStance(unit, "RUN_loop"), loop: true);
        Begin(unit);
    }

    public override void update(float elapsed_time)
    {
        if (isStarted() && (_owner.Living() is not { } unit || IsClipOver(unit)))
            stop();
    }

    public override void stop()
    {
        _move_agent?.stop();
        End();
    }

    private static string PrefixOf(Unit unit) =>
        (unit as Hero)?.HeroID switch
        {
            _ID_Hero.H_Assassin => "Assassin_",
            _ID_Hero.H_Warrior => "Warrior_",
            _ID_Hero.H_Gunslinger => "Gunslinger_",
            _ => "",
        };
}
