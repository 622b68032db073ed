/*
 * Keeps a fired mark for each member and lets the subclass decide at which point of a round to run
 * the actions. Members report through OnTrigger, and once all are marked the marks are cleared for
 * the next round.
 */
namespace ZV.Event;

/// <summary>A condition made of others, which remembers which of them have fired in this round.</summary>
public abstract class CompositeCondition : Condition
{
    private readonly Dictionary<Condition, bool> _conditionTable = [];

    public void AddConditionList(Condition member)
    {
        if (!_conditionTable.TryAdd(member, false))
            Logger.error("EventSystem : Condition_{1} 에 같은 컨디션을 중복으로 추가하려함, {0}", member.Type, Type);
        else if (member.Type is ConditionType.EnterArea or ConditionType.ExitArea)
            Logger.error("EventSystem : Condition_{1}에 함께 지원할수 없는 ConditionType, {0}", member.Type, Type);
    }

    public void OnTrigger(Condition member)
    {
        if (!_conditionTable.ContainsKey(member))
        {
            Logger.error("EventSystem : 알수없는 컨디션이 Condition_{1} 에 트리거됨, {0}", member.Type, Type);
            return;
        }

        // With members A, B and C firing in that order, A is first and C is last. A second A
        // before C is neither, and a lone member is both.
        var isFirst = !_conditionTable.ContainsValue(true);
        _conditionTable[member] = true;
        var isLast = !_conditionTable.ContainsValue(false);
        if (Fires(isFirst, isLast))
            _ExecuteAction(null, once: false);
        if (!isLast)
            return;

        // Overwriting the values of existing keys does not disturb this loop; adding a key would.
        foreach (var condition in _conditionTable.Keys)
            _conditionTable[condition] = false;
    }

    protected abstract bool Fires(bool isFirst, bool isLast);
}
