/*
 * Connects the lobby's pages and its action button to static callbacks, and switches between pages
 * by mode. The callbacks handed to the pages must be set before OnCreate, which copies their
 * values; the rest are read when they are needed. changeMode shows what belongs to a mode and
 * tells the listener, while select updates the chosen hero and blocks the action button for one
 * that is banned or must be renamed. Two named click locks, shared through ClickLock, hold back
 * input meanwhile.
 */
namespace ZV.UI;

/// <summary>
/// The lobby's screen. It has no logic: the lobby state binds its callbacks, and tells it what to show.
/// </summary>
public sealed partial class CharacterSelectUI : Base
{
    /// <summary>Held from a selection until its entrance has played a little, and while entering the world.</summary>
    public const string ClickLockName = "character_hero_clicked";

    /// <summary>Held while the selected hero must be renamed or is banned.</summary>
    public const string RequireChangeNameClickLockName = nameof(RequireChangeNameClickLockName);

    /// <summary>
    /// Repeats the last name question with the same texts and action, taking the refused name as
    /// the text already typed. It is null until AskForName has run once.
    /// </summary>
    private static Action<string>? _askAgain;

    private WigCharacterSelectAlliance _wigCharacterSelectAlliance = null!;
    private WigCharacterSelectHero _wigCharaterSelectHero = null!;
    private WigCharacterCustomizing _wigCharacterCustomizing = null!;
    private WigAccountSelector _wigAccountSelector = null!;
    private WigDormancyAccount _wigDormancyAccount = null!;
    private WigRepresentationAccount _wigRepresentationAccount = null!;
    private SceneObject _btnAction = null!;
    private Label ActionButtonLabel = null!;
    private SceneObject _objBanInfo = null!;
    private Label _BanInfoLabel = null!;

    /// <summary>
    /// Null until OnCreate binds the button; SetEnableActionButton does nothing before that.
    /// </summary>
    [Runtime]
    private ButtonHandler? _buttonHandlerAction;
    private Mode _currentMode;

    /// <summary>
    /// OnCreate copies this delegate into the slot class, so a value assigned later does not reach
    /// the slots. ActionClicked, SelectAlliance, ShapeChangeClicked and the two mode callbacks are
    /// instead read at the moment of use and may be replaced at any time.
    /// </summary>
    public static Action<_ID_Hero>? OnClickHeroSlotCallback { get; set; }
    public static Action<string>? OnClickCreateHero { get; set; }
    public static Action? OnChangeShape { get; set; }
    public static Action? OnChangeModeCharacterCreate { get; set; }
    public static CustomizingChange? OnChangeCustomizingValue { get; set; }
    public static Action? BackClicked { get; set; }
    public static Action? ActionClicked { get; set; }
    public static Action? ShapeChangeClicked { get; set; }
    public static Action<AllianceType>? SelectAlliance { get; set; }
    public static Action<int>? MotionButtonClicked { get; set; }
    public static Action? ModeChangedHeroSelect { get; set; }
    public static Action? OnClickCharacterDelete { get; set; }
    public static Action? OnClickChangeName { get; set; }
    public static Action? OnClickDormancyRecoveryCallback { get; set; }
    public static Action<GameState_Character.AccountMove>? OnClickAccountMoveButtonCallback { get; set; }
    public static Action? OnClickRepresentationAccountButtonCallback { get; set; }

    /// <summary>A page that takes the back key keeps its action here while it is open.</summary>
    public static Action? OnTouchEscapeKey { get; set; }

    /// <summary>
    /// The order matters: changeMode compares with AllianceSelect to decide whether the item lists
    /// may be shown, so a new mode's place in the enum decides that too.
    /// </summary>
    public enum Mode
    {
        None,
        AllianceSelect,
        HeroSelect,
        Create,
        Change,
    }

    public enum ActionButtonMode
    {
        Enter,
        Create,
        DormancyAccount,
    }

    public static void AskToLeave() =>
        Prompts.Ask(
            T_COMMON_NOTICE,
            T_WINDOW_OPTIONS_ACCOUNT_LOGOUT_POPUP_DESC,
            () => GameStateManager.Instance.changeState(GameState.Type.Title)
        );

    public static void AskForName(
        _ID_TextTable title,
        _ID_TextTable text,
        _ID_TextTable placeholder,
        Action<string> entered,
        string typed = ""
    )
    {
        // Stored before the box is opened, so AskForNameAgain can repeat the question even if no
        // box appeared this time. Each new question replaces the one before.
        _askAgain = refused => AskForName(title, text, placeholder, entered, refused);
        if (Prompts.Show<MessageBoxConfirmString>(eMessageBox.ConfirmString, title, text.Text()) is not { } box)
            return;

        box.SetDefaultString(placeholder.Text());
        box.SetTyped(typed);
        box.SetCallbackOpenFinished(() => box.SetLimitConfirmString(Config.NickNameLimit));
        box.SetButtons(() => entered(box.GetConfirmString()));
    }

    /// <summary>Offers a refused name for correction.</summary>
    public static void AskForNameAgain(string refused) => _askAgain?.Invoke(refused);

    public override void Refresh() { }

    public void Setup(Mode mode) => changeMode(mode);

    public Mode CurrentMode() => _currentMode;

    public void changeMode(Mode mode)
    {
        _currentMode = mode;
        _wigCharaterSelectHero.SetShown(mode == Mode.HeroSelect);
        // Shown in HeroSelect, Create and Change, and only when the lobby item setting is on; None
        // and AllianceSelect come too early in the enum.
        RootItemListGO.SetActive(Main.UseLobbyItemSet && mode > Mode.AllianceSelect);
        switch (mode)
        {
            case Mode.AllianceSelect:
                _wigCharacterSelectAlliance.Show(true);
                break;
            case Mode.HeroSelect:
                // The page is filled and the listener told before the loading screen goes, so the
                // player does not see a half-built page.
                _wigCharaterSelectHero.Init();
                ModeChangedHeroSelect?.Invoke();
                Loading.Instance?.Hide();
                break;
            case Mode.Create:
                OnChangeModeCharacterCreate?.Invoke();
                break;
            case Mode.Change:
                ShapeChangeClicked?.Invoke();
                break;
        }
    }

    public void select(
        _ID_Hero hero_id,
        GameState_Character.State state,
        GameState_Character.HeroChangeData? heroChangeData
    )
    {
        _wigCharaterSelectHero.SelectHero(hero_id, state, heroChangeData);
        // Zero means no ban. Other values block the hero, including those below 1, for which
        // _setLabelBanInfo shows no end date.
        var banEnd = Logic.Heroes.GetHeroBanEndUnixTime(hero_id);
        _setLabelBanInfo(banEnd != 0, banEnd);

        if (banEnd != 0 || heroChangeData is { IsRequireOwnerHeroNameChange: true })
        {
            ClickLock.Lock(RequireChangeNameClickLockName);
            SetEnableActionButton(enabled: false, grey: true);
        }
        else if (ClickLock.IsLock(RequireChangeNameClickLockName))
        {
            ClickLock.Unlock(RequireChangeNameClickLockName);
            SetEnableActionButton(enabled: true, grey: false);
        }
    }

    /// <summary>
    /// Modes other than Enter and Create get the account activation text.
    /// </summary>
    public void changeActionMode(ActionButtonMode mode) =>
        ActionButtonLabel.Text = (
            mode switch
            {
                ActionButtonMode.Enter => T_LOBBY_GAME_START,
                ActionButtonMode.Create => T_LOBBY_SELECTION_COMPLETE,
                _ => T_LOBBY_ACCOUNT_ACTIVATION,
            }
        ).Text();

    /// <param name="grey">Not for a button that only waits until the hero has struck its pose.</param>
    public void SetEnableActionButton(bool enabled, bool grey)
    {
        // Look and function are set apart: enabled false with grey false gives a button that looks
        // normal but does not answer yet.
        _buttonHandlerAction?.SetUsable(!grey);
        _buttonHandlerAction?.IsEnabled = enabled;
    }

    public void SetAlliance(bool visible)
    {
        _wigCharaterSelectHero.SetAlliance(visible);
        _wigCharaterSelectHero.SetRecommendIcon();
    }

    public void ShowEventPopup() => _wigCharaterSelectHero.ShowEventPopup();

    public void SetAccountSelector(bool enable) => _wigAccountSelector.SetShown(enable);

    public void SetAccountSelectorServerName(string name) => _wigAccountSelector.SetServerName(name);

    public void SetDormancyAccountState(WigDormancyAccount.State state) => _wigDormancyAccount.SetState(state);

    public void SetRepresentationAccount(bool enable) => _wigRepresentationAccount.SetShown(enable);

    public void SetupRepresentationAccount(bool isRepresentation) => _wigRepresentationAccount.Setup(isRepresentation);

    public void InitCharacterCustomizing(GameState_Character.CustomizingMode mode, Customizing customizing) =>
        _wigCharacterCustomizing.Init(mode, customizing);

    public void LeaveCharacterCustomizing() => _wigCharacterCustomizing.Leave();

    public void RemoveTempCustomingData() => _wigCharacterCustomizing.RemoveTempCustomingData();

    protected override void OnCreate()
    {
        // These are copies taken once, which is why the lobby state has to bind its callbacks
        // before this screen is created.
        WigCharacterHeroSlot.OnClickHeroSlotCallback = OnClickHeroSlotCallback;
        WigCharacterClassInfo.OnClickHeroSkill = MotionButtonClicked;
        WigCharacterCustomizing.OnClickCreateHeroCallback = OnClickCreateHero;
        WigCharacterCustomizing.OnChangeShapeCallback = OnChangeShape;
        WigCharacterCustomizing.OnChangeCharaterCustomizing = OnChangeCustomizingValue;
        // One back action serves both the customizing page and the hero page.
        WigCharacterCustomizing.OnClickBackCallback = WigCharacterSelectHero.OnClickBackCallback = BackClicked;
        WigCharacterSelectHero.OnClickDeleteCallback = OnClickCharacterDelete;
        WigCharacterSelectHero.OnClickNameChangeCallback = OnClickChangeName;
        // The shape button does not call ShapeChangeClicked itself: OnShapeChangeAsked checks the
        // lock, and changeMode then raises it.
        WigCharacterSelectHero.OnClickShapeChangeCallback = OnShapeChangeAsked;
        WigCharacterSelectAlliance.SelectAlliance = OnRealmChosen;

        // The lambda looks up ActionClicked at each press, so unlike the copies above it follows
        // later assignments.
        _buttonHandlerAction = _btnAction.OnTap(() => ActionClicked?.Invoke());
        _buttonHandlerAction.AnswerTo(Key.Enter);
        ItemListGO.OnTap(() => ShowItemList(false));
        _objBanInfo.SetActive(false);
    }

    // While the lock is held the hero may still be loading, and there would be nothing to edit.
    private void OnShapeChangeAsked()
    {
        if (!ClickLock.IsLock(ClickLockName))
            changeMode(Mode.Change);
    }

    private void OnRealmChosen(AllianceType realm)
    {
        // With no listener the choice is dropped and the realm page stays, as a hero page without
        // a realm handed over would have nothing to go by.
        if (SelectAlliance is null)
            return;

        // The listener gets the realm before the mode changes, so that the hero page's Init runs
        // with the choice already made.
        SelectAlliance(realm);
        changeMode(Mode.HeroSelect);
    }

    private void _setLabelBanInfo(bool isBaned, int unixTimestamp)
    {
        _objBanInfo.SetActive(isBaned);
        // The time is computed even for a hero without a ban, where 0 is still a valid time and
        // the label is hidden.
        var end = DateTimeOffset.FromUnixTimeSeconds(unixTimestamp).LocalDateTime;
        // An end below 1, such as -1, gives the plain ban text; a real time is shown as a date in
        // the player's local time zone.
        _BanInfoLabel.Text =
            unixTimestamp < 1
                ? T_LOBBY_BANNED.Text()
                : T_LOBBY_BANNED_UNTIL.Text(T_BAN_DATE.Text(end.Year, end.Month, end.Day, end.Hour, end.Minute));
    }
}
