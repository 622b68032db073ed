/*
 * Fills the account tab's labels and walks the player through the legal pages. ShowTerms opens the
 * frame with the user terms, and each tap on accept goes through AcceptPage, which moves on to the
 * privacy page or closes the frame. That sequence rests on state in ZaltMain, namely which terms
 * are current and whether their page has loaded, and on the web view's close callback.
 */
namespace ZV.UI;

/// <summary>The options window's account tab: versions, identifiers, signing out and the legal pages.</summary>
public sealed class WigAccountOptions : Widget
{
    private Label _version = null!;
    private Label _internalVersion = null!;
    private Label _playerID = null!;
    private Label _did = null!;
    private Label _icpLabel = null!;
    private SceneObject _button_logout = null!;
    private SceneObject _button_privacyFeature = null!;
    private SceneObject _button_ICP = null!;
    private SceneObject _button_accept = null!;
    private SceneObject _terms_window_obj = null!;
    private Label _termsLabel = null!;
    private SceneObject _icp_window_obj = null!;

    public static void AskToLogOut() =>
        Prompts.Ask(
            T_WINDOW_OPTIONS_ACCOUNT_LOGOUT,
            T_WINDOW_OPTIONS_ACCOUNT_LOGOUT_POPUP_DESC,
            ZaltMain.logout,
            yes: T_COMMON_CONFIRM,
            no: T_COMMON_CANCEL
        );

    public void Refresh()
    {
        (_version.Text, _internalVersion.Text) = ($"Ver {Version.Simple}", $"({Version.Internal})");
        // Without player info both labels keep their earlier text; the next step hides the player
        // ID then, and also when the ID is 0.
        if (ZaltMain.PlayerInfo is { } player)
            (_playerID.Text, _did.Text) = ($"CS Code : {player.playerIDText}", $"DID : {player.did}");
        _playerID.SetShown(ZaltMain.PlayerInfo is { playerId: not 0 });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _button_logout.OnTap(AskToLogOut);
        _button_privacyFeature.OnTap(ShowTerms);
        _button_accept.OnTap(AcceptPage);
        NoticePage.HookSiteFiling(_button_ICP, _icpLabel, _icp_window_obj);
    }

    private void ShowTerms()
    {
        _terms_window_obj.SetActive(true);
        ShowPage(ZaltMain.WqTermsType.USER_ACCEPT_TERMS);
    }

    private void ShowPage(ZaltMain.WqTermsType terms)
    {
        _termsLabel.Text = T_TITLE_TERMS_IN_BROWSER.Text(ZaltMain.PageOf(terms));
        ZaltMain.showTerm(terms);
    }

    // The privacy page follows the user terms, and accepting that closes the frame.
    private void AcceptPage()
    {
        // Accepting does nothing until a page has loaded. The flag is cleared right after, so a
        // second tap cannot accept the next page before that one has loaded.
        if (!ZaltMain.LoadedTerms)
            return;

        ZaltMain.LoadedTerms = false;
        if (ZaltMain.CurrWqTermsType == ZaltMain.WqTermsType.PRIVACY_FEATURES_TERMS)
            _terms_window_obj.SetActive(false);
        else
            WebviewManager.CloseCallback = () => ShowPage(ZaltMain.WqTermsType.PRIVACY_FEATURES_TERMS);
        // Closing comes last, so that the callback which opens the privacy page is already in
        // place.
        WebviewManager.CloseWebView();
    }
}
