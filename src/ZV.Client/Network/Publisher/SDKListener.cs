/*
 * Receives the regional channel's callbacks and passes them to the callbacks held by
 * WqPluginManager, whose static members are imported here. A login stores the user's values there
 * before LoginCallback runs. Status codes other than Success are mostly turned into log or payment
 * texts.
 */
using ZV.Sdk;
using ZV.UI;
using static ZV.Wq.WqPluginManager;

namespace ZV.Wq;

/// <summary>Hears the regional channel's answers.</summary>
public sealed class SDKListener
{
    public const int Success = 0;

    private const int NotLoggedIn = -1;
    private const int NotInitialized = -21;

    public void onInit(int statusCode)
    {
        if (statusCode != Success)
            Logger.error($"초기화 실패{InitFailure(statusCode)}");
    }

    /// <summary>After a failure the channel's own login screen stays in charge.</summary>
    public void onLogin(ChannelLogin? result, int statusCode)
    {
        if (statusCode != Success || result is null)
        {
            Logger.error(
                "로그인 실패. statusCode : {0}{1}",
                statusCode,
                statusCode == NotInitialized ? " SDK 초기화가 되어있지 않음." : ""
            );
            return;
        }

        (UserId, PlatformUserId, PlatformId, TimeStamp, Sign) = result;
        // Comes after the values are stored, so the callback can already read them.
        LoginCallback?.Invoke();
    }

    /// <summary>The player has backed out of the login screen.</summary>
    public void onLogin(string message, int statusCode) => SdkExit();

    public void onLogout(int statusCode)
    {
        // A failure is only logged; the player is taken through the logout either way.
        if (statusCode != Success)
            Logger.error("로그아웃 실패{0}", statusCode == NotLoggedIn ? " 로그인이 되어있지 않음." : "");
        (LogoutCallback ?? ZaltMain.ReturnToTitleSignedOut)();
    }

    /// <summary>
    /// Stay is handed over as the action for a player who does not leave.
    /// </summary>
    public void onExit(int statusCode) => OnExitResultCallback(statusCode, "", Stay);

    public void onPay(int statusCode) =>
        PayResultCallback?.Invoke(
            statusCode,
            statusCode == Success ? "결제 진행" : $"결제 실패 : {PayFailure(statusCode)}"
        );

    private static void Stay()
    {
        Prompts.EndWait();
        // A missing Me counts as not logged in. The login opens again only if a callback for
        // returning to the title is set.
        if (Me?.WqLogined != true && ZaltMain.TitleBackCallback is { } signedIn)
            Login(signedIn);
    }

    private static string InitFailure(int statusCode) =>
        statusCode switch
        {
            -10 => " 플랫폼 ID를 설정하지 않음. SDK의 플랫폼 정보가 잘못 구성되있으니 기술자에게 문의하세요.",
            -11 => " 초기화 시 네트워크 없음.",
            -12 => " 플랫폼 초기화 실패.",
            -15 => " 실패 상태 코드가 일치하지 않습니다.",
            _ => "======== init fail ========",
        };

    /// <summary>
    /// The text is appended to the failure message, so -36 gives "결제 실패 : 결제 취소." and an unlisted
    /// code leaves nothing after the colon.
    /// </summary>
    private static string PayFailure(int statusCode) =>
        statusCode switch
        {
            -31 => "제출된 주문 매개변수가 부족합니다. 필수 매개변수를 찾을 수 없습니다.",
            -32 => "콜백 URL 주소 형식 오류",
            -33 => "로그인이 되어있지 않습니다.",
            -34 => "결제 주문을 받지 못했습니다.",
            -35 => "결제 페이지가 닫혔습니다.",
            -36 => "결제 취소.",
            _ => "",
        };
}
