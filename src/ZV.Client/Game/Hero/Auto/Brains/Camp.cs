namespace ZV.Auto;

/// <summary>Auto battle in the open: fights around the place where it was switched on, or wherever this map's raid boss is. It rests in towns.</summary>
public sealed class Camp(Property property) : BattleBrain(property)
{
    private const float RaidCheckInterval = 1;

    private float _raidCheckTimer;

    protected override bool IsKeptBack => HeroWorld.InTown;

    protected override void OnEnabled()
    {
        CampHere();
        _raidCheckTimer = 0;
    }

    protected override void Reconsider(float elapsed_time)
    {
        base.Reconsider(elapsed_time);
        if (
            Countdown.Elapses(ref _raidCheckTimer, elapsed_time, RaidCheckInterval)
            && Logic.FieldRaid.BossOfThisMap is { } boss
        )
            _property.StartPos = boss.getPosition();
    }

    protected override void OnEnemyTouched() => CampHere();

    protected override bool Accepts(Message_TouchTarget msg) => IsEnabled() || msg.Menual;
}
