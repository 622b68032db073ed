/*
 * Redeems a coupon through a loop of input boxes. The page's button opens a box, confirming it
 * passes the text to Redeem, and a known refusal opens the box again with the reason in its
 * message. The loop ends when the code is accepted or the player leaves the box.
 */
using Shared;

namespace ZV.UI;

/// <summary>Redeems a coupon code.</summary>
public sealed class WigCoupon : WigEvents
{
    private const string ReasonColor = "FF1212";

    private SceneObject _btn_couponNum = null!;

    /// <summary>
    /// A server result is cast straight to this type, so changing the order or inserting a member
    /// changes which message a refusal gets.
    /// </summary>
    public enum UseCouponFailedType
    {
        NONE,
        FAILED,
        INCORRECT,
        ALREADY_USED,
        ALREADY_USED_GROUP,
    }

    public static void _ClickShowCouponInputButton(UseCouponFailedType failedType)
    {
        var box = Prompts.Show<MessageBoxConfirmString>(
            eMessageBox.ConfirmString,
            T_WINDOW_COUPON_POPUP_TITLE,
            MessageOf(failedType)
        );
        // The text is read when the player confirms, not when the box opens.
        box?.SetButtons(() => Redeem(box.GetConfirmString()));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btn_couponNum.OnTap(() => _ClickShowCouponInputButton(UseCouponFailedType.NONE));
    }

    private static string MessageOf(UseCouponFailedType failure)
    {
        var request = T_WINDOW_COUPON_POPUP_DEFAULT_MESSAGE.Text();
        // FAILED replaces the usual request with a text of its own. The other refusals keep the
        // request and add their reason, and NONE shows the request alone.
        return failure switch
        {
            UseCouponFailedType.FAILED => T_MB_ACCOUNT_DELETE__DONE_DESC_03.Text(),
            UseCouponFailedType.INCORRECT => Because(T_WINDOW_COUPON_POPUP_FAILED_NUMBER),
            UseCouponFailedType.ALREADY_USED => Because(T_WINDOW_COUPON_POPUP_ALREADY_USED),
            UseCouponFailedType.ALREADY_USED_GROUP => Because(T_WINDOW_COUPON_POPUP_FAILED_USED),
            _ => request,
        };

        // Puts the request first, then a blank line, then the reason and the reconfirm text on two
        // tinted lines.
        string Because(_ID_TextTable reason) =>
            $"{request}\n\n{$"{reason.Text()}\n{T_WINDOW_COUPON_POPUP_RECONFIRM_NUMBER.Text()}".Tinted(ReasonColor)}";
    }

    private static void Redeem(string code)
    {
        // Empty input is not sent to the server; the box opens again without a reason.
        if (code == "")
        {
            _ClickShowCouponInputButton(UseCouponFailedType.NONE);
            return;
        }

        Logic.Events.ReqUseItemCoupon(
            code,
            result =>
            {
                // The refusals are numbered like the server's results.
                if (result == UseCouponResult.UCR_SUCCESS)
                    Prompts.Notice(T_WINDOW_COUPON_POPUP_TITLE, T_WINDOW_COUPON_POPUP_SUCCESS);
                else if (Enum.IsDefined((UseCouponFailedType)result))
                    _ClickShowCouponInputButton((UseCouponFailedType)result);
            }
        );
    }
}
