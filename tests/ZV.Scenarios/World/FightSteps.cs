using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Monsters: finding, facing and felling them.</summary>
internal static class FightSteps
{
    private const long Stamina = 1_000_000;

    /// <summary>The monsters of the map that are alive.</summary>
    public static IEnumerable<Monster> Foes => UnitManager.Instance.Monsters.Where(monster => !monster.isCorpse());

    /// <summary>The one that is closest to the hero.</summary>
    public static Monster NearestFoe => Foes.MinBy(foe => Vector3.Distance(foe.getPosition(), MyHero!.getPosition()))!;

    /// <summary>The monster of that name, once there is one alive.</summary>
    public static Monster Await(this Player player, string name) => player.Await(monster => monster.Name == name, name);

    /// <summary>The first living monster of this kind, once there is one.</summary>
    public static Monster Await(this Player player, Func<Monster, bool> isIt, string what)
    {
        player.WaitUntil(() => Foes.Any(isIt), what: what);
        return Foes.First(isIt);
    }

    /// <summary>Stands the hero before a monster and strikes it until its gauge shows.</summary>
    public static Monster Challenge(this Player player, string name)
    {
        var boss = player.Await(name);
        Player.StandBefore(boss, distance: 4);
        player.Wait(1);
        for (var blow = 0; blow < 20 && boss.getHP() == boss.getMaxHP(); blow++)
            player.Press(Key.Space, heldSeconds: 0.5f);

        player.Wait(1);
        Assert.True(boss.getHP() < boss.getMaxHP() && player.Find("wigBoss") is not null);
        return boss;
    }

    /// <summary>Wears a monster down and strikes it until it falls.</summary>
    public static void Fell(this Player player, string name) => player.Finish(player.Challenge(name));

    /// <summary>Strikes a monster that is at the end of its strength, wherever it goes.</summary>
    public static void Finish(this Player player, Monster prey)
    {
        for (var blow = 0; blow < 40 && !prey.isCorpse(); blow++)
        {
            prey.setHP(1);
            Player.StandBefore(prey);
            player.Press(Key.Space, heldSeconds: 0.5f);
        }
        Assert.True(prey.isCorpse(), prey.Name);
    }

    /// <summary>Lets a monster strike the hero down, and returns its name.</summary>
    public static string Fall(this Player player)
    {
        var beast = player.Await(_ => true, "a beast");
        Player.StandBefore(beast);
        player.Press(Key.Space);
        player.WaitUntil(
            () =>
            {
                MyHero!.setHP(Math.Min(MyHero.getHP(), 1));
                beast.resetHP();
                return MyHero.isCorpse();
            },
            seconds: 60
        );
        return beast.Name;
    }

    /// <summary>Waits until the hero is up again and the display is there, and takes some steps.</summary>
    public static void GoOn(this Player player)
    {
        player.WaitUntil(() => MyHero?.isCorpse() == false && Stage.IsClear);
        var start = MyHero!.getPosition();
        player.Press(Key.S, heldSeconds: 0.5f);
        Assert.True(Vector3.Distance(start, MyHero!.getPosition()) > 1);
    }

    /// <summary>Ends monsters at once.</summary>
    public static void Slay(IEnumerable<Monster> foes)
    {
        foreach (var foe in foes.ToList())
            MonsterManager.Instance.corpseProcessAndReserveDisappear(new(foe), MyHero!.UnitIdx, 0);
    }

    /// <summary>Takes all monsters off the map without a fight.</summary>
    public static void Disperse()
    {
        foreach (var monster in UnitManager.Instance.Monsters)
            UnitManager.Instance.disappear(monster.getHandle());
    }

    /// <summary>The hero outlasts any beating, and strikes nobody back.</summary>
    public static void HoldStill()
    {
        AutoPlayManager.CounterAttackFlag = false;
        MyHero!.getStat().setStatAndCalculate(STAT_MaxHPBase, Stamina);
        MyHero!.resetHP();
    }

    /// <summary>Brings in a monster that does nothing by itself.</summary>
    public static Monster Spawn(string name, Vector3 place, Vector3? direction = null)
    {
        var row = Design.GetAllData_Monster().Values.First(row => row.Name == name);
        var monster = MonsterManager
            .Instance.spawn(
                (_ID_Monster)row.ID,
                UnitCreator.GET_INSTANT_HANDLE,
                place,
                direction ?? -Vector3.UnitZ,
                false,
                FactionGroupType.FGT_MOB_1
            )
            .get();
        monster.stopAI();
        monster.includeSearching(UnitExcludeKey.HighState_Spawn);
        return monster;
    }
}
