namespace ZV;

/// <summary>Items that are played by the first monster that spawns during the cut scene.</summary>
public sealed class InGameMonsterActorGroup : TrackGroup
{
    public MonsterRef Monster { get; private set; } = MonsterRef.Null;

    public void Bind(MonsterRef monster)
    {
        Monster = monster;
        Actor = monster.InWorld()?.getRootTransform();
    }
}
