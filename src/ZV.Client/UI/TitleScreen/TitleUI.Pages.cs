/*
 * Handles the title screen's side pages and the stored consent to the terms. HookPages wires the
 * buttons when the screen is created. ShowTerms opens the privacy policy in a web view, and
 * accepting it leads on to the user agreement, whose closing hides the window. WebviewManager's
 * static callbacks carry that sequence from page to page, and HidePage clears them at the end.
 * Consent is kept in Preferences, where OnTouchScreen checks it through AcceptsTerms.
 */
namespace ZV.UI;

// The news, the age guide, the terms and the site filing.
public sealed partial class TitleUI
{
    private const string AgeGuideFolder = "GameData/AgeLimitGuide/China";
    private const float TermsSideMargin = 0.1f;
    private const float TermsButtonRoom = 0.3f;

    private SceneObject _newsButton = null!;
    private SceneObject _newsWindow = null!;
    private SceneObject _ageGuideButton = null!;
    private SceneObject _termsWindow = null!;
    private SceneObject _acceptButton = null!;
    private SceneObject _refuseButton = null!;
    private SceneObject _closeTermsButton = null!;
    private SceneObject _showTermsButton = null!;
    private SceneObject _tickButton = null!;
    private SceneObject _tickImage = null!;
    private SceneObject _touchGuard = null!;
    private SceneObject? _siteFilingButton = null;
    private Label? _siteFilingLabel = null;
    private Label _termsLabel = null!;

    /// <summary>The privacy policy comes first, and the user agreement follows it.</summary>
    private bool _showsPrivacyPolicy;

    /// <summary>
    /// Only a stored 1 counts as consent; SetTermsTick writes 0 to withdraw it.
    /// </summary>
    private static bool AcceptsTerms => Preferences.GetInt(Constants.PLAYER_PREFS__ACCEPT_TERMS) == 1;

    private static void ShowAgeGuide()
    {
        Prompts.Show<MessageBox>(eMessageBox.AgeLimitGuide, Read("Title.txt"), Read("Desc.txt"));

        static string? Read(string file) => ResourceManager.Instance.Load<TextAsset>(AgeGuideFolder, file)?.Text.Trim();
    }

    private static void RefuseTerms()
    {
        WebviewManager.CloseWebView();
        Application.Quit();
    }

    /// <summary>
    /// The callbacks are static, so one left behind would still fire for the next page opened.
    /// </summary>
    private static void HidePage(SceneObject window)
    {
        window.OrNull()?.SetActive(false);
        (WebviewManager.OpenCallback, WebviewManager.CloseCallback) = (null, null);
    }

    private void HookPages()
    {
        _newsButton.OnTap(() => ZaltPromotion.showNews(_newsWindow.SetActive, () => HidePage(_newsWindow)));
        _ageGuideButton.OnTap(ShowAgeGuide, offset: false);
        _showTermsButton.OnTap(() => ShowTerms(privacyPolicy: true));
        _acceptButton.OnTap(AcceptPage);
        _refuseButton.OnTap(RefuseTerms);
        _closeTermsButton.OnTap(WebviewManager.CloseWebView);
        _closeTermsButton.SetActive(!Application.IsMobile);
        _tickButton.OnTap(() => SetTermsTick(!AcceptsTerms));
        if (_siteFilingButton != null && _siteFilingLabel != null)
            NoticePage.HookSiteFiling(_siteFilingButton, _siteFilingLabel, _newsWindow);
        _termsWindow.SetActive(false);
        // Writes the stored value back unchanged; the call is here to bring the tick image in line
        // with it.
        SetTermsTick(AcceptsTerms);
        if (Application.IsMobile)
            return;

        // Only phones ask for the tick.
        _tickButton.SetActive(false);
        _showTermsButton.GetComponent<Label>()?.Text = T_TITLE_READ_TERMS.Text();
        _showTermsButton.Transform.SetLocalPositionX(0);
    }

    private void SetTermsTick(bool ticked)
    {
        _tickImage.SetActive(ticked);
        Preferences.SetInt(Constants.PLAYER_PREFS__ACCEPT_TERMS, ticked ? 1 : 0);
    }

    private void ShowTerms(bool privacyPolicy)
    {
        _showsPrivacyPolicy = privacyPolicy;
        _termsWindow.SetActive(true);
        // Only phones ask for the terms before the game starts. Elsewhere they may be read and closed again.
        OnTouchEscapeKey = Application.IsMobile ? null : WebviewManager.CloseWebView;
        // The guard goes up before the page is requested and comes down when OpenCallback reports,
        // whether the page opened or failed.
        _touchGuard.SetActive(true);
        // After a failure there is no page left to close, so the window is hidden at once. After a
        // success, HideTerms also replaces the callback that AcceptPage set to reach the
        // agreement; without that, closing the agreement would open it again.
        WebviewManager.OpenCallback = success =>
        {
            _touchGuard.SetActive(false);
            if (success)
                WebviewManager.CloseCallback = HideTerms;
            else
                HideTerms();
        };

        var url = privacyPolicy ? ServiceAddresses.Current.PrivacyPage : ServiceAddresses.Current.UserAgreementPage;
        _termsLabel.Text = (privacyPolicy ? T_TITLE_PRIVACY_PAGE : T_TITLE_AGREEMENT_PAGE).Text(url);
        var title = T_WINDOW_OPTIONS_ACCOUNT_PRIVACY_FEATURES.Text();
        WebviewManager.ShowUrlPopupMargins(
            url,
            title,
            TermsSideMargin,
            TermsSideMargin,
            0,
            TermsButtonRoom,
            closeButtonVisible: false,
            // The box says where they are.
            tellsAddress: false
        );
    }

    /// <summary>
    /// On the privacy policy, the close callback is swapped before the web view closes, so that
    /// closing opens the agreement. On the agreement, HideTerms is still in place and ends the
    /// sequence. Consent is not stored here but by SetTermsTick.
    /// </summary>
    private void AcceptPage()
    {
        if (_showsPrivacyPolicy)
            WebviewManager.CloseCallback = () => ShowTerms(privacyPolicy: false);
        WebviewManager.CloseWebView();
    }

    private void HideTerms()
    {
        OnTouchEscapeKey = null;
        HidePage(_termsWindow);
    }
}
