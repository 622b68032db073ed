using ZV.Network;
using ZV.Sdk;
using ZV.Wq;

namespace ZV;

/// <summary>Signs the player in and out. In this edition the regional channel does what the publisher did.</summary>
public static class ZaltMain
{
    /// <summary>The error code of a set-up that found this client too old.</summary>
    public const int UpdateRequired = -1;

    private const int NoError = 999;

    private static Action<bool, int, int>? AuthSetupCallback;
    private static Action<ResultCode, ZaltPlayerInfo?>? AuthCallback;

    public enum WqTermsType
    {
        USER_ACCEPT_TERMS,
        PRIVACY_FEATURES_TERMS,
    }

    public static bool AuthSetupCompleted { get; set; }
    public static ZaltPlayerInfo? PlayerInfo { get; set; }

    /// <summary>
    /// What follows the channel login; kept, so that leaving the exit dialog can start that login again.
    /// </summary>
    public static Action? TitleBackCallback { get; set; }

    /// <summary>A terms page has been asked for and not closed.</summary>
    public static bool LoadedTerms { get; set; }
    public static WqTermsType CurrWqTermsType { get; set; }

    // Results of the publisher's own set-up, which this edition does not run.
    public static string DeviceID { get; set; } = "";
    public static string AppID { get; set; } = "";
    public static List<ProviderType> AllowedProviderList { get; set; } = [];

    public static bool NeedSelectProvider
    {
        get => Preferences.GetInt(Constants.PLAYER_PREFS__NEED_SELECT_PROVIDER) != 0;
        set => Preferences.SetInt(Constants.PLAYER_PREFS__NEED_SELECT_PROVIDER, value ? 1 : 0);
    }

    public static void startup() => WqPluginManager.InitPlugin();

    /// <param name="callback">Gets whether the service is open, and the error code twice.</param>
    public static void initAuthSystem(Action<bool, int, int>? callback)
    {
        WqPluginManager.SdkInitInfo();
        AuthSetupCallback = callback;
        ZaltUtil.checkMaintenance(
            ZaltUtil.ServerType.Region,
            (duringMaintenance, requireLatestUpdate, _) =>
            {
                var code = requireLatestUpdate ? UpdateRequired : NoError;
                AuthSetupCompleted = !duringMaintenance;
                Slots.TryTake(ref AuthSetupCallback)?.Invoke(AuthSetupCompleted, code, code);
            }
        );
    }

    /// <returns>False, and no callback, until the set-up has found the service open.</returns>
    public static bool startAuthProcess(
        Action<ResultCode, ZaltPlayerInfo?>? callback,
        bool force_select_provider = false
    )
    {
        if (!AuthSetupCompleted)
        {
            Logger.error("Zalt 인증 시스템의 초기화에 실패하여 인증 프로세스를 시작 할 수 없습니다.");
            return false;
        }

        AuthCallback = callback;
        CoroutineDelegate.Instance.nextFrame(SignIn);
        return true;
    }

    public static void clear() => (AuthSetupCallback, AuthCallback, PlayerInfo) = (null, null, null);

    public static void logout() => WqPluginManager.Logout(ReturnToTitleSignedOut);

    public static void showExit() => WqPluginManager.SdkExit();

    public static void SetPlayerInfoIDText(string auth_key) => PlayerInfo?.playerIDText = auth_key;

    /// <summary>Makes the channel's user the player, after a channel login.</summary>
    public static void AdoptChannelUser()
    {
        Main.LoginAuthKey = WqPluginManager.UserId;
        SetPlayerInfoIDText(Main.LoginAuthKey);
        Me.WqLogined = true;
    }

    /// <param name="callback">
    /// Gets false when the device's store account is no longer the one linked to the player.
    /// </param>
    public static void checkProvider(Action<bool>? callback) =>
        Sdks.Publisher.GetProviderInfo(
            ProviderType.GOOGLE,
            device =>
            {
                if (device is null)
                    Logger.error("Zalt Provider 변경 체크 - 실패({0})", "");
                var linked = device is null ? null : PlayerInfo?.providerInfoData.GetValueOrDefault(device.Type);
                callback?.Invoke(linked is null || linked.UserId == device!.UserId);
            }
        );

    /// <summary>This edition ignores the publisher's answer, so the callback waits for the next sign-in.</summary>
    public static void connectProviderWithSignin(ProviderType provider, Action<ResultCode, ZaltPlayerInfo?>? callback)
    {
        AuthCallback = callback;
        Sdks.Publisher.SignIn(provider);
    }

    /// <summary>This edition links no providers, and says so rather than keep its caller waiting.</summary>
    public static void connectProvider(ProviderType provider, Action<bool>? callback) => callback?.Invoke(false);

    public static string PageOf(WqTermsType type) =>
        type switch
        {
            WqTermsType.USER_ACCEPT_TERMS => ServiceAddresses.Current.UserAgreementPage,
            WqTermsType.PRIVACY_FEATURES_TERMS => ServiceAddresses.Current.PrivacyPage,
            _ => "",
        };

    public static void showTerm(WqTermsType type) =>
        WebviewManager.ShowUnderButtons(
            PageOf(type),
            T_WEBVIEW_TITLE_TERMS,
            sideMargin: 0.1f,
            closed: () => LoadedTerms = false,
            opened: success =>
            {
                if (success)
                    CurrWqTermsType = type;
                else
                    Logger.error("약관 {0} 웹뷰를 불러오는데 실패했다.", type);
                LoadedTerms = true;
            },
            // The terms are shown under a box that says where they are.
            tellsAddress: false
        );

    internal static void ReturnToTitleSignedOut()
    {
        Preferences.SetInt(Constants.PLAYER_PREFS__ACCEPT_TERMS, 0);
        Me?.WqLogined = false;
        GameStateManager.Instance.changeState(GameState.Type.Title);
    }

    private static void SignIn()
    {
        PlayerInfo?.destroy();
        PlayerInfo = new ZaltPlayerInfo();
        if (!Application.IsMobile || Me.WqLogined)
        {
            ReportSignedIn();
            return;
        }

        TitleBackCallback = () =>
        {
            AdoptChannelUser();
            ReportSignedIn();
        };
        WqPluginManager.Login(TitleBackCallback);
    }

    private static void ReportSignedIn() => OneShot.Run(ref AuthCallback, ResultCode.SUCCESS, PlayerInfo);
}
