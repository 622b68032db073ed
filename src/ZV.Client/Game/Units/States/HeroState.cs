namespace ZV;

/// <summary>A state that only heroes have: it knows about mounts and stances.</summary>
public abstract class HeroState(UnitRef owner, UnitState.Type type) : UnitState(owner, type)
{
    protected Hero Hero => (Hero)Owner;
    protected bool IsRiding => Hero.GetRideMode() == RideMode.On;

    /// <summary>The animation for a stance, or the mount's form of the normal one while riding.</summary>
    protected string AnimationFor(string normal, string battle, BattleStance? stance = null)
    {
        if (IsRiding)
            return Logic.Ride.GetAnimationName(normal, _owner.asHero());

        return (stance ?? Owner.getBattleStance()) == BattleStance.Battle ? battle : normal;
    }

    /// <summary>Mounts what was called for while the hero was busy.</summary>
    protected void TakeReservedMount()
    {
        if (Hero.reserveAttachRideInfo is not { } reserved)
            return;

        Logic.Ride.ReserveLoadRide(_owner, reserved.zparmaData, reserved.isPlayFX);
        Hero.reserveAttachRideInfo = null;
    }
}
