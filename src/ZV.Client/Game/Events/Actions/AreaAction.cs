namespace ZV.Event;

/// <summary>An action on the unit that crossed an area's edge; it makes sense only under an area condition.</summary>
public abstract class AreaAction : Action
{
    protected sealed override void _Execute(Message? message)
    {
        if (message is not Message_TriggerArea crossing)
            Logger.error("액션:{0} 타입은 EnterArea, ExitArea 조건안에서 호출되어야 한다.", Type);
        else if (crossing.TriggerUnit.InWorld() is { } unit)
            OnCrossed(unit, crossing.AreaObjName);
    }

    protected abstract void OnCrossed(Unit unit, string areaName);
}
