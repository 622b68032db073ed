/*
 * Sets the coupon event's on flag from the server's answer, and passes the result of a used code
 * straight to the caller.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// Coupons that give items.
public static partial class Events
{
    public static void ReqCouponEventOpenInfo(Action? callback) =>
        Server.Req_CH_EventCouponInfo(result =>
        {
            // An undefined code leaves the flag as it was. Any defined code but SUCCESS clears it,
            // and FAILED_EVENT_OFF does so without a log entry.
            if (Enum.IsDefined(result))
                Me.EventContainer.CouponEvent_OnOff = result == Error_Event.SUCCESS;
            if (
                result
                is Error_Event.FAILED_DATA_EXPIRED
                    or Error_Event.FAILED_ALREADY_RECEIVED
                    or Error_Event.FAILED_ETC
            )
                Logger.error("쿠폰 이벤트 진행 현황을 불러오는데 실패, error : {0} 이벤트 off", (int)result);
            callback?.Invoke();
        });

    public static void ReqUseItemCoupon(string code, Action<UseCouponResult>? callback) =>
        Server.Req_CH_Use_Item_Coupon(code, Prompts.Awaiting<UseCouponResult>(result => callback?.Invoke(result)));
}
