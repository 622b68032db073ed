/*
 * Runs the lobby state from enter to leave and passes the frame updates on to camera, units and
 * heartbeat. enter binds the screen's callbacks, starts the heartbeat and obtains the hero list;
 * the scene and the screen follow later, so update and the callbacks must cope with their absence.
 * _state records what is selected or open, and the action button and the back key are decided by
 * it. leave undoes the set-up and sets _character_ui to null, which late answers test before they
 * touch the screen.
 */
using SharedWeb;
using ZV.Network;
using ZV.UI;

namespace ZV;

/// <summary>
/// The lobby: the account's heroes are shown, created, changed and deleted here, and one enters the world.
/// </summary>
public sealed partial class GameState_Character() : GameState(Type.Character)
{
    private const string LockName = CharacterSelectUI.ClickLockName;

    /// <summary>
    /// Keyed by class, so it holds one entry per class. _InitData fills it anew from the server's
    /// records, and a class without a hero has no entry.
    /// </summary>
    private readonly Dictionary<_ID_Hero, HeroChangeData> dicHeroChangeData = [];

    /// <summary>Null from leaving until the scene is set up again.</summary>
    private CharacterSelectUI _character_ui = null!;
    private State _state;
    private Network_HeartBeatCheker? _heartbeatChecker;
    private bool _isPreReserveCharacter;

    /// <summary>
    /// Decides what the action button does: enter the world, open the creation screen, or nothing
    /// while that screen is open.
    /// </summary>
    public enum State
    {
        /// <summary>A hero of the player's is selected.</summary>
        Select_Opened,

        /// <summary>A class without a hero is selected.</summary>
        Select_Closed,

        /// <summary>The customizing screen is open.</summary>
        Creation,
    }

    private static IContentsSender Contents => Interface.sender<IContentsSender>();
    private static string PlayerID => ZaltMain.PlayerInfo?.playerIDText ?? "";

    public override bool enter(Type prev_type)
    {
        ShowLoadingScreen();
        BindScreens();
        Options.initForPlaying();
        AreaManager.Instance.clearAll();
        ChatManager.Instance.Init();
        WebSocketMessenger.Instance?.Init();
        // Must be set before _InitData, which reads it to choose the alliance of an account
        // without heroes.
        _isPreReserveCharacter = Main.UseCustomizngPreReserveEvent || Me.IsPreOpenCustomize;
        FetchFlagsAndStartHeartbeat();

        // Play may have changed the heroes, so after the world the list is requested again and
        // _InitData follows with the answer. From other states the lists already in Me are used.
        if (prev_type == Type.World)
            Contents.ReqGetHeroList(PlayerID, Me.AccountIDX, Me.LoginKey, ReplaceHeroList);
        else
            _InitData();

        PacketManager.Clear();
        Preferences.SetInt(Constants.IS_FIRST_CAMERA, 1);
        return true;
    }

    public override bool leave()
    {
        base.leave();
        // Also releases the lock that _enterWorld still holds when the world is entered.
        ClickLock.Clear();
        // This callback is static and outlives the screen. Left in place, it would catch the back
        // key on the next visit.
        CharacterSelectUI.OnTouchEscapeKey = null;
        SoundManager.Instance?.retriveAll();
        FXContainer.Instance?.retriveAllHelper();
        CameraAnchor._destroySingleton();
        AreaManager.Instance?.clearAll();
        UnitManager.Instance?.disappearAll();
        (_display_hero, _actionSelectAniTimeElapsed) = (HeroRef.Null, null);

        // The screen gets its leave call while its object still exists. OrNull covers leaving
        // before CreateScreen has run.
        _character_ui.OrNull()?.OnStateLeave();
        _character_ui.OrNull()?.SceneObject.Destroy();
        _character_scene_root.DestroyNow();
        (_character_ui, _character_scene_root) = (null!, null);
        ResourceManager.Instance.Cleanup();
        _heartbeatChecker?.Release();
        _heartbeatChecker = null;
        return true;
    }

    public override void update(float elapsed_time, float unscaled_elasped_time)
    {
        if (Rig is { } rig)
        {
            rig.update(elapsed_time);
            if (rig.IsMovieCamera())
                DisplayHero?.getBoneEffector()?.ResetCameraLookDistance();
            _light_root.OrNull()?.Transform.LookAt(rig.getDirection());
        }

        // Units that have disappeared are removed first, so the update below does not run on them.
        UnitManager.Instance.cleanupDisappeared();
        UnitManager.Instance.update(elapsed_time);
        WatchDisplayHero();
        _heartbeatChecker?.Update(elapsed_time);
    }

    public override void lateUpdate(float elapsed_time, float unscaled_elasped_time)
    {
        Rig?.lateUpdate(elapsed_time);
        UnitManager.Instance.lateUpdate(elapsed_time);
    }

    public override void fixedUpdate(float elapsed_time, float unscaled_elasped_time) =>
        UnitManager.Instance.fixedUpdate(elapsed_time);

    public override void OnEscapeKey() => _clickedBack();

    private static void _GotoTitle() =>
        Main.ShowErrorAndGoToTitle(T_MB_MESSAGE_FAIL_RECONNECT_TO_SERVER, Constants.DEPTH_NETWORK_MESSAGE_BOX);

    private static void _CallbackRecvInvalid(int resultCode) =>
        Prompts
            .Notice(
                T_MB_TITLE_NOTICE,
                resultCode == (int)Error_ContetntsServer.FAILED_DUPLICATION_LOGIN
                    ? T_DUPLILOGIN_POPUP_DESC1
                    : T_MESSAGE_BOX_CONNECT_FAIL
            )
            ?.OnDismissed(Main.Restart);

    /// <summary>
    /// The box for a refused request. A refusal that ends the session has its own text, and leads to the title.
    /// </summary>
    private static void ShowRefusal(Error_ContetntsServer result, _ID_TextTable text, Action? closed = null)
    {
        // A code in this table overrides both the caller's text and its closed action.
        // FAILED_LOGINKEY, for example, shows T_MB_INVALID_LOGIN_KEY and leads to the title
        // whatever the caller passed, while FAILED_TIMEOUT keeps the caller's text and action.
        _ID_TextTable? fatal = result switch
        {
            Error_ContetntsServer.FAILED_LOGINKEY => T_MB_INVALID_LOGIN_KEY,
            Error_ContetntsServer.FAILED_DURING_MAINTENANCE => T_MB_DURING_MAINTENANCE_GOTO_TITLE,
            Error_ContetntsServer.FAILED_IN_BLACK_LIST => T_MESSAGE_BOX_BLOCKED_USER,
            Error_ContetntsServer.FAILED_DUPLICATION_LOGIN => T_DUPLILOGIN_POPUP_DESC2,
            _ => null,
        };
        // The player can put these right by entering something else or choosing another class, so
        // the box is given null in place of the error code.
        var isForPlayerToMend =
            result
            is Error_ContetntsServer.FAILED_INCORRECT_DATA
                or Error_ContetntsServer.FAILED_DUPLICATE_NAME
                or Error_ContetntsServer.FAILED_USE_BAD_WORD
                or Error_ContetntsServer.FAILED_ALREADY_EXISTS_HERO_TYPE;
        Logic.MaintenancePopup.ShowPopup(
            MessageBoxErrorLogOK.Sector.Character,
            isForPlayerToMend ? null : result,
            fatal ?? text,
            fatal is null ? closed : Logic.MaintenancePopup.gotoTitle
        );
    }

    // The screen copies these into its widgets as it is created, so they must be in place before.
    private void BindScreens()
    {
        // The callbacks are static and set by plain assignment, so entering the lobby again
        // replaces the handlers of the last visit and does not add to them.
        CharacterSelectUI.OnClickHeroSlotCallback = _clickedHeroSlot;
        CharacterSelectUI.BackClicked = _clickedBack;
        CharacterSelectUI.ActionClicked = _clickedAction;
        CharacterSelectUI.OnClickCreateHero = _createHeroFinaly;
        CharacterSelectUI.OnChangeShape = _changeShape;
        CharacterSelectUI.SelectAlliance = _OnSelectAlliance;
        CharacterSelectUI.MotionButtonClicked = _ClickMotionButton;
        CharacterSelectUI.ModeChangedHeroSelect = _OnModeChangedHeroSelect;
        CharacterSelectUI.OnChangeModeCharacterCreate = _OnChangeModeCharacterCreate;
        CharacterSelectUI.OnChangeCustomizingValue = _OnChangeCustomizingValue;
        CharacterSelectUI.ShapeChangeClicked = _OnShapeChangeClick;
        CharacterSelectUI.OnClickChangeName = _OnClickChangeName;
        CharacterSelectUI.OnClickCharacterDelete = _OnClickCharacterDelete;
        CharacterSelectUI.OnClickAccountMoveButtonCallback = _OnClickAccountMoveButtonCallback;
        CharacterSelectUI.OnClickDormancyRecoveryCallback = _RecoveryDormancy;
        CharacterSelectUI.OnClickRepresentationAccountButtonCallback = _OnClickRepresentationAccountButtonCallback;
        CameraControlArea.RotateFunc = _rotateCamera;
        CameraControlArea.ZoomInOutFunc = _zoomInOutCamera;
        WigCharacterCustomizing.OnClickLookCallback = look => _bLook = look;
        WigCharacterCustomizing.OnClickPoseCallback = _OnClickPose;
        WigCharacterCustomizing.OnClickEquipmentCallback = _OnClickEquipment;
    }

    private void FetchFlagsAndStartHeartbeat()
    {
        // Without player info, or for a Dev player, no flags are requested and the heartbeat
        // starts at once. Otherwise it waits for the answer.
        if (ZaltMain.PlayerInfo is not { Dev: false } player)
        {
            StartHeartbeat();
            return;
        }

        Interface
            .sender<ILoginSender>()
            .ReqGetAccountFlag(
                player.playerToken,
                ZaltMain.AppID,
                player.did,
                player.playerId,
                Prompts.Awaiting<ResGetAccountFlag?>(answer =>
                {
                    // A missing answer, or one without flags, keeps the old flags, and the
                    // heartbeat starts all the same.
                    Me.DBFlag = answer?.Flags ?? Me.DBFlag;
                    StartHeartbeat();
                })
            );

        void StartHeartbeat() => _heartbeatChecker = new(Contents, _CallbackRecvInvalid);
    }

    private void _clickedBack()
    {
        if (Manager.Instance.UIBase is null || _character_ui == null)
            return;

        // The first case that applies wins, so one press closes one thing. With the options open
        // over the customizing screen, the first press closes the options and a later one cancels
        // the customizing.
        if (_character_ui.GetWidget<WigSimpleOption>() is { IsActiveAndEnabled: true } options)
        {
            options.Close();
        }
        else if (_realmIntro.OrNull() is { State: SequenceState.Playing } intro)
        {
            intro.Skip();
        }
        else if (CharacterSelectUI.OnTouchEscapeKey is { } closePage)
        {
            closePage();
        }
        else if (_state == State.Creation)
        {
            CancelCustomizing();
        }
        else if (
            _character_ui.CurrentMode() == CharacterSelectUI.Mode.AllianceSelect
            || _isPreReserveCharacter
            || Me.CurrentHeroList.Count > 0
            || _isDormancyAccount
        )
        {
            _bLook = true;
            CharacterSelectUI.AskToLeave();
        }
        else
        {
            // What remains is a player without heroes who has passed the realm choice. Back leads
            // there again, not out of the lobby.
            _character_ui.changeMode(CharacterSelectUI.Mode.AllianceSelect);
            _state = State.Select_Closed;
        }
    }

    /// <summary>The changes that the server grants a hero, or demands of it.</summary>
    public sealed class HeroChangeData
    {
        public bool IsOwnerShapeDataChange { get; set; }
        /// <summary>
        /// True as well when the new name is demanded, so a test for permission covers both cases.
        /// </summary>
        public bool IsOwnerHeroNameChange { get; set; }

        /// <summary>Another hero has the same name, and this one cannot play until it takes a new one.</summary>
        public bool IsRequireOwnerHeroNameChange { get; set; }
    }
}
