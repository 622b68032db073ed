/*
 * Answers the infinity tower's requests: the reserve heroes, the floor reached, paid entry, and
 * clearing a floor without playing it. Entry and quick clear both look up the dungeon's row and
 * charge its tickets through PayEntry before anything is granted. The floor reported to the client
 * is read from Runs.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    /// <summary>
    /// The hero being played is left out, so the list holds just those who can stand in for it.
    /// </summary>
    public override void Req_SubHeroDatas(Action<List<SubHeroData>>? callback) =>
        NextFrame(() =>
            Park(ref Res_SubHeroDatas_Callback, callback)
                .Res_SubHeroDatas([.. Logic.HeroClass.IDs.Where(id => id != Me.CurrentHeroID).Select(SubHero)])
        );

    public override void Req_RevivalSubHero(int diaCost) =>
        NextFrame(() =>
        {
            if (Charge(new(CurrencyType.Dia, diaCost)))
                _receiver.Res_RevivalSubHero(Error_Revival.Sucess);
        });

    public override void Req_InfinityDungeonInfo(Action? callback) =>
        NextFrame(() =>
            Park(ref Res_InfinityDungeonnfo_Callback, callback)
                .Res_InfinityDungeonInfo(Runs.InfinityFloor, OfflineAccount.CombinedPower)
        );

    public override void Req_Infinity_RankPage(int startNum, int count) =>
        NextFrame(() => _receiver.Res_Infinity_RankPage([], 1, 1));

    public override void Req_EnterSingleGame_Infinity(int stage, Action<ErrorResult, List<CostData>>? callback) =>
        NextFrame(() =>
        {
            var tower = Design.GetData_DungeonInfo(ZParam.GetInfinityBaseInfoData(stage)?.SetDungeonInfo ?? 0);
            // The null check comes first, so no ticket is charged for a stage without a dungeon
            // row.
            var admitted = tower is not null && PayEntry(tower, ServicePrices.EntryTickets(tower));
            Park(ref ResEnterSingleGameInfinity_Callback, callback)
                .Res_EnterSingleGame_Infinity(
                    admitted ? ErrorResult.SUCCESS : ErrorResult.FAILED_NOT_CONTENT_USAGE_CONDITIONS,
                    []
                );
            // The answer goes out before the dungeon is entered. The check on admitted also
            // guarantees that tower is not null here.
            if (admitted)
                EnterDungeon(tower!.ID);
        });

    public override void Req_QuickClearSingleGame_Infinity(int dungeonZParamID, int stage) =>
        With(
            () => Design.GetData_DungeonInfo(dungeonZParamID),
            tower =>
            {
                if (!PayEntry(tower, ServicePrices.EntryTickets(tower)))
                    return;

                // The floor's reward lots are added to the payout and the climb is recorded before
                // the result is built. A failed payment returns earlier and leaves both untouched.
                Payout pay = new();
                var lots = pay.AddFloor(stage);
                ClimbTo(stage);
                _receiver.Res_QuickClearSingleGame_Infinity(
                    QuickClearResult(dungeonZParamID, pay),
                    [new() { Round = 1, Rewards = CostSets.Sum(lots) }]
                );
            }
        );

    private static SubHeroData SubHero(_ID_Hero id)
    {
        var hero = MyHeroData;
        // Reserves borrow the played hero's figures, and one value serves as both current and
        // maximum health, so they start unhurt. With 900 HP and a maximum of 800, both stats are
        // 800.
        var health = (int)Math.Min(hero.HP, MyHero?.getMaxHP() ?? hero.HP);
        return new()
        {
            ZParamID = (int)id,
            SkillQuickSlots = hero.SkillQuickSlotZParamIDs,
            Stats =
            [
                new() { StatType = (int)STAT_HP, Value = health },
                new() { StatType = (int)STAT_MaxHP, Value = health },
            ],
        };
    }
}
