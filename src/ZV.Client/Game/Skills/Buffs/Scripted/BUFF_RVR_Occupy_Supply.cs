/*
 * Tells the occupy mode's logic when the player's own hero starts and stops carrying supplies; for
 * other units it adds nothing to the base buff.
 */
namespace ZV.Buff;

/// <summary>Carrying catapult supplies, which rules out jumping, dodging and riding.</summary>
public sealed class BUFF_RVR_Occupy_Supply(UnitRef owner, UnitRef caster) : Base(owner, caster)
{
    public override void activate(Property property)
    {
        base.activate(property);
        Burden(true);
    }

    public override void deactivate()
    {
        base.deactivate();
        Burden(false);
    }

    private void Burden(bool carrying)
    {
        if (IsMyHero(_owner))
            Logic.RVROccupy.SetSupplyBuff(carrying);
    }
}
