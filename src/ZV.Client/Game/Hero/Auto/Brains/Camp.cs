namespace ZV.Auto;

/// <summary>Auto battle in the open: fights around the place where it was switched on. It rests in towns.</summary>
public sealed class Camp(Property property) : BattleBrain(property)
{
    protected override bool IsKeptBack => HeroWorld.InTown;

    protected override void OnEnabled() => CampHere();

    protected override void OnEnemyTouched() => CampHere();

    protected override bool Accepts(Message_TouchTarget msg) => IsEnabled() || msg.Menual;
}
