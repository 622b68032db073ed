/*
 * Lets the player sign in through a provider, or link one to the account already signed in.
 * refresh reads ZaltMain.PlayerInfo to fill in the codes and set the buttons. _connectProvider
 * signs in when there is no player and links when there is one; both ways end in OnConnected,
 * which redraws the panel and raises RefreshServerList if the player may have changed.
 */
using ZV.Sdk;

namespace ZV.UI;

/// <summary>Shows the player's support code, and signs in with a provider or links one.</summary>
public sealed class WigTitleAccountConnection : TitlePanel
{
    private const int BG_BASE_HEIGHT = 170;

    private static readonly (ProviderType Type, _ID_TextTable Offer, _ID_TextTable Linked)[] _providers =
    [
        (ProviderType.ZALT, T_WINDOW_OPTIONS_ACCOUNT_ZALT, T_WINDOW_OPTIONS_ACCOUNT_ZALT_CONNECTED),
        (ProviderType.FACEBOOK, T_WINDOW_OPTIONS_ACCOUNT_FACEBOOK, T_WINDOW_OPTIONS_ACCOUNT_FACEBOOK_CONNECTED),
        (ProviderType.GOOGLE, T_WINDOW_OPTIONS_ACCOUNT_GOOGLE, T_WINDOW_OPTIONS_ACCOUNT_GOOGLE_CONNECTED),
        (ProviderType.VK, T_WINDOW_OPTIONS_ACCOUNT_VK, T_WINDOW_OPTIONS_ACCOUNT_VK_CONNECTED),
        (ProviderType.APPLE, T_WINDOW_OPTIONS_ACCOUNT_APPLE, T_WINDOW_OPTIONS_ACCOUNT_APPLE_CONNECTED),
        (
            ProviderType.SIGNIN_APPLE,
            T_WINDOW_OPTIONS_ACCOUNT_APPLEWITHLOGIN,
            T_WINDOW_OPTIONS_ACCOUNT_APPLEWITHLOGIN_CONNECTED
        ),
        (ProviderType.LINE, T_WINDOW_OPTIONS_ACCOUNT_LINE, T_WINDOW_OPTIONS_ACCOUNT_LINE_CONNECTED),
    ];

    private Sprite _plate = null!;
    private Grid _grid = null!;
    private Label _supportCode = null!;
    private Label _deviceID = null!;

    /// <summary>One for each provider, in the order above.</summary>
    private List<SceneObject> _providerButtons = [];

    public static Action? RefreshServerList { get; set; }

    public void init(TitleUI titleUI) => OpenOver(titleUI);

    public void refresh()
    {
        var player = ZaltMain.PlayerInfo;
        _supportCode.Text = $"CS Code : {player?.playerId.ToString() ?? "---"}";
        // A null player fails this pattern too, so the support code is hidden without a player as
        // well as for an ID of 0.
        _supportCode.SetShown(player is { playerId: not 0 });
        _deviceID.Text = $"DID : {player?.did ?? "---"}";
        foreach (var (provider, button) in _providers.Zip(_providerButtons))
        {
            // For a Dev player the buttons keep their offer captions, and _connectProvider turns
            // the taps away.
            var isLinked = player is { Dev: false } && player.isSigned(provider.Type);
            button.SetCaption(isLinked ? provider.Linked : provider.Offer);
            button.SetUsable(!isLinked);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (provider, button) in _providers.Zip(_providerButtons))
        {
            // A null list of allowed providers allows them all.
            button.SetActive(ZaltMain.AllowedProviderList?.Contains(provider.Type) ?? true);
            button.OnTap(() => _connectProvider(provider.Type));
        }

        _grid.Reposition();
        // With a cell height of 60, a gap of 10 and 5 children, this gives 70 × 5 + 170 = 520. The
        // cast drops a fraction before the base height is added.
        _plate.Height = (int)((_grid.CellHeight + _grid.Gap.Y) * _grid.OrderedChildren().Count) + BG_BASE_HEIGHT;
    }

    private void _connectProvider(ProviderType type)
    {
        var player = ZaltMain.PlayerInfo;
        // Returns before the wait begins, so no EndWait is owed.
        if (player is not null && (player.Dev || player.isSigned(type)))
            return;

        // Kept from before the call, so that OnConnected can tell whether the player is a
        // different one.
        var before = player?.playerId;
        // Both branches below report to OnConnected, which ends this wait on success and failure
        // alike.
        Prompts.BeginWait(timed: false);
        if (player is null)
            ZaltMain.connectProviderWithSignin(type, (result, _) => OnConnected(result == ResultCode.SUCCESS, before));
        else
            ZaltMain.connectProvider(type, success => OnConnected(success, before));
    }

    private void OnConnected(bool success, long? playerBefore)
    {
        Prompts.EndWait();
        if (!success)
        {
            Prompts.Notice(T_MB_MESSAGE_ZALT_AUTH_FAIL);
            return;
        }

        refresh();
        // Linking normally leaves the same ID, and the server list is then not reloaded. The null
        // test covers a sign-in that leaves PlayerInfo empty: two nulls compare equal and would
        // pass for no change.
        if (playerBefore is null || playerBefore != ZaltMain.PlayerInfo?.playerId)
            RefreshServerList?.Invoke();
    }
}
