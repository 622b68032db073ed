namespace ZV.Event;

/// <summary>Counts deaths among some spawns, and fires once no more than a share of them is left.</summary>
public abstract class CountingCondition<T> : Condition
    where T : Message
{
    protected int _remainMonsterPercent;

    private int _currentMonsterCount;
    private float _remainTargetCount;
    private bool _isDone;

    protected void CountDown(int totalMonsterCount, Predicate<T> isTarget)
    {
        _currentMonsterCount = totalMonsterCount;
        _remainTargetCount = MathF.Round(totalMonsterCount / 100f * _remainMonsterPercent);
        MessageCenter.Instance.Add<T>(_OnTrigger, (_, message) => !_isDone && isTarget(message));
    }

    private void _OnTrigger(object? sender, T message)
    {
        _isDone = --_currentMonsterCount <= _remainTargetCount;
        if (_isDone)
            _ExecuteAction(message, once: true);
    }
}
