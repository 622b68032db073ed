using Shared;

namespace ZV.Scenarios;

/// <summary>
/// A server drives the field: monsters come, are hit, die and are swept away, and the hero's stats follow.
/// </summary>
public sealed class ServerCombat : Scenario
{
    private const int First = 900_001;
    private const int Second = 900_002;
    private const int Nobody = 900_003;

    protected override void Play(Player player)
    {
        player.StartInField();
        var receiver = player.Receiver;

        receiver.Send_EnterSector_MonsterList([Soldier(First), Soldier(Second)]);
        player.Wait(2);
        Assert.Equal(50L, HealthOf(First));

        receiver.Send_Unit_DamagedData_Base(MyHero!.UnitIdx, [Hit(First, 40, DamageDataFlag.Critical)]);
        receiver.Send_Unit_DamagedData_Base(Nobody, [Hit(Second, 30), Hit(MyHero!.UnitIdx, 25)]);
        Assert.Equal((40L, 30L, 25), (HealthOf(First), HealthOf(Second), MyHeroData.HP));

        // Life steal that names a buff is neither a hit nor a heal.
        receiver.Send_Unit_DamagedData_Buff(First, 1, [Hit(MyHero!.UnitIdx, 5, DamageDataFlag.LiftStal)]);
        Assert.Equal(25L, MyHero!.getHP());
        receiver.Send_Heal_ToME(10, 35, 0, 0, 0, new() { SkillEffectZParamID = -1 });
        Assert.Equal(35L, MyHero!.getHP());

        receiver.Send_Stat_Sync_ToMe([new() { StatType = (int)STAT_BattlePower, Value = 4321 }]);
        Assert.Equal(4321, MyHeroData.BattlePower);

        // The sweep takes the living that the server no longer lists, and leaves the dead to fade.
        receiver.Send_Unit_Dead_Server(MyHero!.UnitIdx, First, Vector3.Zero, 0, 0, 0, 0, 0, default, 0);
        receiver.Send_Enter_Leave_Remain_Sector_MonsterList([], [], []);
        Assert.True(UnitWith(First)!.isCorpse());
        Assert.False(UnitManager.Instance.IsAlreadyExistDisappearList(First));
        Assert.True(UnitManager.Instance.IsAlreadyExistDisappearList(Second));

        // The dead are kept up to date too: whoever is revived must not rise with old values.
        receiver.Send_Stat_Sync_ToArea(First, [new() { StatType = (int)STAT_MoveSpeed, Value = 12_345 }]);
        receiver.Send_Unit_DamagedData_Base(MyHero!.UnitIdx, [Hit(First, 7)]);
        var dead = UnitWith(First)!.getStat();
        Assert.Equal((12_345L, 7L), (dead.getStat(STAT_MoveSpeed), HealthOf(First)));

        // One that returns within the same frame is made afresh, and stays.
        receiver.Send_Respawn_MonsterList([Soldier(Second)]);
        player.Wait(1);
        Assert.Equal(50L, HealthOf(Second));

        var shelter = MyHero!.getPosition() + Vector3.UnitX * 2;
        receiver.Send_NonPVP_End_Postion_Info(MyHero!.HeroIdx, (byte)FactionGroupType.FGT_PC_1, shelter, 0);
        player.Wait(4);
        Assert.True(Vector3.Distance(MyHero!.getPosition(), shelter) < 1 && Player.HasControl);
    }

    private static long HealthOf(int unitIdx) => UnitWith(unitIdx)!.getHP();

    private static MonsterSpawnData Soldier(int unitIdx) =>
        ServerSteps.MonsterCalled("Restless Soldier", unitIdx, MyHero!.getPosition() + 3 * Vector3.UnitZ, health: 50);

    private static UnitDamagedDataBase Hit(int target, int health, DamageDataFlag flags = default) =>
        new()
        {
            TargetUnitIdx = target,
            CurrentHP = health,
            Damage = 10,
            Flags = (byte)flags,
        };
}
