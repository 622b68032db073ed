namespace ZV.Network.Synchronizer;

/// <summary>Chooses a unit's synchronizer.</summary>
public static class Creator
{
    public static Object create(MonsterType type, UnitRef owner) =>
        ZV.Monster.IsAnyBoss(type) ? new RaidBoss(owner) : new Monster(owner);

    /// <summary>The hero must have its move agent already.</summary>
    public static Object createReplay(UnitRef owner) => new Replay(owner);
}
