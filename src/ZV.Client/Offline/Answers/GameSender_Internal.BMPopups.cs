/*
 * Answers the store's requests about limited offers from the design tables and the journal, which
 * keeps one start time per offer. Listing gives a start time only to level-suited offers that have
 * none, while opening gives the named offers a new one. Both write the journal first and then read
 * the answer back from it, so the times sent are the times kept.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// The store's limited offers. Those on when the hero arrives are listed at once, and do not jump out at the player.
public sealed partial class GameSender_Internal
{
    public override void Req_BMPopupDataByStorage(
        Action<BMPopupMessage, List<BMPopupGroupData>, List<BMPopupStorage>>? callback
    )
    {
        // Both level bounds are inclusive: a row from 10 to 20 suits heroes of level 10 and of
        // level 20.
        var suiting = Design
            .GetAllData_BMPopupGroup()
            .Values.Where(row => row.LevelMin <= MyHeroData.Level && MyHeroData.Level <= row.LevelMax)
            .ToDictionary(row => row.Index);
        // TryAdd leaves an earlier start time alone, so asking for the list again does not restart
        // an offer's clock.
        foreach (var offer in suiting.Keys)
            Journal.BMPopups.TryAdd(offer, StartedNow(offer));
        // The rows of all groups are described, but storage entries go out only for offers that
        // suit the present level. One the hero has outgrown stays in the journal and is left out
        // here.
        Park(ref Res_BMPopupDataByStorageCallback, callback)
            .Res_BMPopupDataByStorage(
                BMPopupMessage.BMPOPUP_SUCCESS,
                [.. Design.GetAllData_BMPopupGroup().Values.Select(RecordOf)],
                [.. Journal.BMPopups.Values.Where(met => suiting.ContainsKey(met.index))]
            );
    }

    public override void Req_BMPopupOpen(
        List<int> bmPopupGroupIndexList,
        List<int> itemGoodsID,
        Action<BMPopupMessage, List<BMPopupStorage>, List<ShopGoods>>? callback
    ) =>
        NextFrame(() =>
        {
            // Unlike TryAdd above, the indexer overwrites, so opening an offer restarts its time.
            // It also makes sure that the lookup below finds each index.
            foreach (var offer in bmPopupGroupIndexList)
                Journal.BMPopups[offer] = StartedNow(offer);
            Park(ref Res_BMPopupOpenCallback, callback)
                .Res_BMPopupOpen(
                    BMPopupMessage.BMPOPUP_SUCCESS,
                    bmPopupGroupIndexList.ConvertAll(offer => Journal.BMPopups[offer]),
                    [.. itemGoodsID.Select(FindGoods).OfType<ShopGoods>()]
                );
        });

    private static BMPopupStorage StartedNow(int offer) =>
        new() { index = offer, lastUpdateUnixTime = Utility.UnixNow };

    private static BMPopupGroupData RecordOf(Data_BMPopupGroup row) =>
        new()
        {
            index = row.Index,
            popupID = row.PopupID,
            GroupID = row.GroupID,
            order = (byte)row.Order,
            activeType = (byte)row.ActiveType,
            activeParam1 = row.ActiveParam1,
            activeParam2 = row.ActiveParam2,
            activeParam3 = row.ActiveParam3,
            levelMin = (short)row.LevelMin,
            levelMax = (short)row.LevelMax,
            beyondLevelMin = row.BeyondLevelMin,
            beyondLevelMax = row.BeyondLevelMax,
            conditionAmount = (short)row.ConditionAmount,
            BuyAttribution = (byte)row.BuyAttribution,
            coolTime = row.CoolTime,
            maintain = row.Maintain,
            onOff = row.IsActivate != 0,
        };
}
