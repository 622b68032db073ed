namespace ZV.Logic;

public static class Heroes
{
    public static void BattlePowerFX(int prevBattlePower, int currentBattlePower, Action? callback) => NotBuilt.Call();

    public static void Request_InfinityDungeonClearInfos(Action? callback) => NotBuilt.Call();

    public static void SyncOptionFlags() => NotBuilt.Call();

    public static void RequestRevivalHero(bool useDiamond) => NotBuilt.Call();

    public static void Received_SubHeroDatas(List<Shared.SubHeroData> subHeroDatas) => NotBuilt.Call();

    public static int GetInfinityTowerHeroIndex(_ID_Hero heroID) => NotBuilt.Value<int>();

    public static _ID_Skill GetHeroDodgeSkillID(UnitRef unit) => NotBuilt.Value<_ID_Skill>();

    public static void prepare() => NotBuilt.Call();
}
