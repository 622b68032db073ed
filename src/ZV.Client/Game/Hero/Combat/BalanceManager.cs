namespace ZV;

/// <summary>Counts the player's kills while a balance test records.</summary>
public sealed class BalanceManager : Singleton<BalanceManager>
{
    private bool _is_record;
    private int _monster_dead_count;
    private int _hero_dead_count;

    public void SetRecord(bool is_record)
    {
        _is_record = is_record;
        if (is_record)
            _Reset();
    }

    public void AddMonsterDeadCount() => _monster_dead_count += _is_record ? 1 : 0;

    public void AddHeroDeadCount() => _hero_dead_count += _is_record ? 1 : 0;

    public int GetMonsterDeadCount() => _monster_dead_count;

    public int GetHeroDeadCount() => _hero_dead_count;

    public void _Reset() => _monster_dead_count = _hero_dead_count = 0;
}
