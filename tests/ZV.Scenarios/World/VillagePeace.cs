/*
 * Provokes the nearest monster, leads it to the village guard and checks that the hero is no
 * longer hurt and the monster no longer near. The monster is given its target and battle stance by
 * hand, so the chase does not depend on its noticing the hero.
 */
namespace ZV.Scenarios;

/// <summary>A monster that chases the hero to the village lets go of it there, where nobody can strike back.</summary>
public sealed class VillagePeace : Scenario
{
    private const float VenomSeconds = 6;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(realm: AllianceType.Zivaradi);
        var foe = new MonsterRef(FightSteps.NearestFoe);
        player.Walk(
            () => foe.get().getPosition(),
            () => Vector3.Distance(foe.get().getPosition(), MyHero!.getPosition()) < 3,
            "the hero to reach a monster"
        );
        foe.get().setMainTargetUnit(MyHeroRef);
        foe.get().setBattleStance(BattleStance.Battle);
        player.WaitUntil(() => MyHero!.getHP() < MyHero.getMaxHP(), what: "its first blow");

        player.WalkTo("Npc_Guard", within: 2);
        player.Wait(VenomSeconds);
        // Read only after the wait, so harm still working from the chase is not blamed on the
        // village. From here health may rise but not fall.
        var health = MyHero!.getHP();
        player.Wait(8);
        player.Shot("village");
        Assert.True(World.Instance.IsInTown && MyHero!.getHP() >= health);
        Assert.True(Vector3.Distance(foe.get().getPosition(), MyHero.getPosition()) > 12);
    }
}
