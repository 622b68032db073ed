namespace ZV.Skill;

/// <summary>A skill whose caster can't be targeted, and shows no name, while it is in the air.</summary>
public abstract class LeapingSkill(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    protected override bool ClearsReservation => true;

    public override void startInstant()
    {
        // The leap is steered by the timeline, which stands still for a model out of view.
        Caster?.enableAlwaysAnimate();
        base.startInstant();
    }

    protected void TakeOff(UnitExcludeKey key)
    {
        Exclude(key);
        Caster?.hideUnitTag(UnitTagVisibleKey.Beast_Jump);
    }

    protected void Land()
    {
        Include();
        Caster?.showUnitTag(UnitTagVisibleKey.Beast_Jump);
    }

    protected override void OnFinished(Unit unit)
    {
        Land();
        if (unit is not Monster monster || monster.getMonsterData().AlwaysAnimate == 0)
            unit.disableAlwaysAnimate();
    }
}
