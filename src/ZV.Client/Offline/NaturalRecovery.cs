namespace ZV.Network;

/// <summary>Gives the hero back, without a number, what its own recovery is worth.</summary>
internal sealed class NaturalRecovery
{
    private const float Interval = 5;

    private float _secondsLeft = Interval;

    public void Follow(Hero? hero, float elapsed_time)
    {
        if ((_secondsLeft -= elapsed_time) > 0)
            return;

        _secondsLeft = Interval;
        if (hero is null || hero.isCorpse() || hero.getHP() >= hero.getMaxHP())
            return;

        var gain = (int)hero.getStat().getStat(STAT_HPRecovery);
        hero.increaseHP(gain);
        Logic.Combat.occurHeal(
            UnitRef.Null,
            new UnitRef(hero),
            gain,
            critical: false,
            isDrain: false,
            isHpRecovery: true
        );
    }
}
