namespace ZV;

/// <summary>
/// Counts the player's hits while they follow one another quickly. The first hit only opens the count.
/// </summary>
public static class Combo
{
    private const int None = -1;

    private static float _elapsed_time;
    private static int _prevAttackID = None;
    private static int _nowAttackID = None;
    private static int _hitID = None;

    /// <summary>-1 while idle, 0 after one hit, and from there the combo.</summary>
    public static int Count { get; set; }
    public static Action? StartedCallback { get; set; }
    public static Action<int>? FinishedCallback { get; set; }
    public static Action<int>? ChangedCallback { get; set; }

    public static void init(Action? started, Action<int>? finished, Action<int>? changed)
    {
        Reset();
        StartedCallback = started;
        FinishedCallback = finished;
        ChangedCallback = changed + Logic.Combat.changedComboCount;
    }

    public static void setAttackID(int attackID) => _nowAttackID = attackID;

    /// <summary>A hit counts once, however many targets it strikes.</summary>
    public static void increase(int nowHitID)
    {
        if (_prevAttackID != _nowAttackID)
            (_prevAttackID, _hitID) = (_nowAttackID, None);
        if (nowHitID == _hitID)
            return;

        _hitID = nowHitID;
        _elapsed_time = 0;
        if (++Count == 1)
            StartedCallback?.Invoke();
        if (Count >= 1)
            ChangedCallback?.Invoke(Count);
    }

    public static void update(float elapsed_time)
    {
        if (Count < 0)
            return;

        _elapsed_time += elapsed_time;
        if (_elapsed_time < SharedConstants.COMBO_INIT_TIME)
            return;

        FinishedCallback?.Invoke(Count);
        Reset();
    }

    private static void Reset()
    {
        _elapsed_time = 0;
        Count = _prevAttackID = _nowAttackID = _hitID = None;
    }
}
