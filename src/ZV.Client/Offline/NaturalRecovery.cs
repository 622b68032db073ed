/*
 * Each time the interval has passed, adds the hero's STAT_HPRecovery to its HP and reports it to
 * Logic.Combat as a recovery heal.
 */
namespace ZV.Network;

/// <summary>Gives the hero back, without a number, what its own recovery is worth.</summary>
internal sealed class NaturalRecovery
{
    private const float Interval = 5;

    private Ticker _sinceLast;

    public void Follow(Hero? hero, float elapsed_time)
    {
        // Ticks is tested first, so the ticker is fed even while there is no hero or nothing to
        // heal.
        if (
            !_sinceLast.Ticks(elapsed_time, Interval)
            || hero is null
            || hero.isCorpse()
            || hero.getHP() >= hero.getMaxHP()
        )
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
