namespace ZV.AI;

/// <summary>
/// What a unit is about. It carries that out through low states of its own, which it keeps between visits.
/// </summary>
public abstract class HighState(HighState.Type type) : State<HighState.Type>(type)
{
    private readonly StateTable<LowState.Type, LowState> _state_table = new(LowState.Type.None);

    public enum Type
    {
        None = -1,
        Nothing,
        Spawn,
        Patrol,
        Engage,
        Activate = Engage,
        Escape,
        Corpse,
        Deactivate,
        Sickness,
        Phase,
        Search,
        Battle,
        Result,
    }

    protected LowState.Type Step => _state_table.CurrentType;

    public override void update(float elapsed_time) => _state_table.Update(elapsed_time);

    public virtual void message(Message msg_data) { }

    public LowState? currentState() => _state_table.Current;

    public void changeState(LowState.Type type, bool force = false) => _state_table.Reserve(type, force);

    public void changeStateImmediately(LowState.Type type, bool force = false) => _state_table.Change(type, force);

    public void _addState(LowState state)
    {
        state._setChangeCallback(changeState);
        state._setProperty(Property);
        _state_table.Add(state);
    }

    protected void EnterBattle()
    {
        Owner.setBattleStance(BattleStance.Battle);
        changeState(LowState.Type.Idle, force: true);
    }

    protected void EndBuffsAndSkill()
    {
        Owner.finishAllBuff();
        Owner.finishSkill();
    }

    /// <summary>A guard that has come home faces the way it was posted.</summary>
    protected void ResumePost()
    {
        if (MonsterRow?.IsNpc == 1)
            Owner.setDirection(Property.StartDir);
    }

    /// <summary>The nearest wanted unit within searching distance, at any height.</summary>
    protected UnitRef? FindNearest(Func<Unit, bool> wanted) =>
        Scanner.Nearest(Owner.getPosition(), Property.SearchingDist, UnitManager.Instance.getAllUnits(), wanted);
}
