/*
 * Answers event and store requests with data made up on the spot, so that campaigns appear to be
 * running. Each method takes the callback of a server request and reports success. Three of them
 * call it at once; Req_BMPopupOpen first asks the current IGameSender for the goods and answers
 * when those arrive. Nothing is remembered between calls, so asking again does not move a campaign
 * on.
 */
using Shared;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>A server's answers while a special check-in, shopping goals and a store offer are running.</summary>
public sealed class Campaigns
{
    private const int Offer = 1;

    public void Req_GetEventSpecial(Action<Error_Event, List<AttendEventData>> answer) =>
        answer(
            Error_Event.SUCCESS,
            [
                new()
                {
                    // Two of seven days are attended, and the next opens in 7,200 seconds, or two
                    // hours. The rewards are blank and only their number matters here.
                    EventID = 1,
                    First = true,
                    AttendCount = 2,
                    NextAttendRemainTime = 7200,
                    Rewards = [.. Enumerable.Repeat(new CostSet(), 7)],
                },
            ]
        );

    public void Req_GetEventPurchaseGoodsCumulate(Action<Error_Event, int, List<PurchaseGoodsCumulate>> answer) =>
        answer(
            Error_Event.SUCCESS,
            (int)TimeSpan.FromDays(3).TotalSeconds,
            [
                new()
                {
                    // The first goal is under way, with 9,000 seconds or two and a half hours to
                    // its reset; the second carries only a GetCount, so the two show different
                    // states.
                    EventIndex = 1,
                    Progress = 2,
                    CountResetRemainTimeSec = 9000,
                },
                new() { EventIndex = 2, GetCount = 2 },
            ]
        );

    public void Req_BMPopupDataByStorage(Action<BMPopupMessage, List<BMPopupGroupData>, List<BMPopupStorage>> answer) =>
        answer(
            BMPopupMessage.BMPOPUP_SUCCESS,
            [
                new()
                {
                    // The popup must exist in the design table, so its first key is used, which
                    // fails if the table is empty. The level limit is the largest short, so it
                    // shuts no hero out.
                    index = Offer,
                    popupID = Design.GetAllData_BMPopup().Keys.First(),
                    activeType = (byte)BMActiveType.BM_MoveShop,
                    levelMax = short.MaxValue,
                    maintain = 60,
                    onOff = true,
                },
            ],
            []
        );

    public void Req_BMPopupOpen(
        List<int> offers,
        List<int> goods,
        Action<BMPopupMessage, List<BMPopupStorage>, List<ShopGoods>> answer
    ) =>
        Interface
            .sender<IGameSender>()
            .ReqGetShopGoodsListByIndex(
                goods,
                (_, sold) =>
                    answer(
                        BMPopupMessage.BMPOPUP_SUCCESS,
                        offers.ConvertAll(offer => new BMPopupStorage
                        {
                            index = offer,
                            lastUpdateUnixTime = Utility.UnixNow,
                        }),
                        sold
                    )
            );
}
