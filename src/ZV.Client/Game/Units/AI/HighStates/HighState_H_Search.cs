namespace ZV.AI;

/// <summary>A hero in a deathmatch looks for the nearest other unit, of whatever side.</summary>
public sealed class HighState_H_Search() : HighState(Type.Search)
{
    private Ticker _target_search_timer = Ticker.Due;

    public override void enter(Type prev_state) => changeState(LowState.Type.Idle);

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (!_target_search_timer.Ticks(elapsed_time, Property.SearchingDelay))
            return;

        Property.TargetUnit = FindNearest(unit => unit.UnitIdx != Owner.UnitIdx);
        if (Property.TargetUnit is not null)
            ReserveNext(Type.Battle);
    }
}
