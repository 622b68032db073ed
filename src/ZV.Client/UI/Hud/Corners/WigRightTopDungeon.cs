namespace ZV.UI;

/// <summary>
/// The top right corner in a dungeon: the time left, the menu, the way out and the automatic restart.
/// </summary>
public sealed class WigRightTopDungeon : Widget, IEscapeKeyListener
{
    private static readonly int[] _warningSeconds = [60, 30, 10];

    private Label _labelRemainTime = null!;
    private SceneObject _buttonMainMenu = null!;
    private SceneObject _btnExit = null!;
    private SceneObject _btnShowRaidResult = null!;
    private SceneObject _remainTimeGroup = null!;
    private Sprite _btnAutoImg = null!;
    private Label _btnAutoBtnLabel = null!;
    private Grid _buttonGrid = null!;
    private EscapeListenerInfo? _escapeInfo;
    private Action? _exitConfirmAction;
    private Action? _clickResultCallback;
    private bool _cutscene_Playing;
    private int _warningsGiven;
    private AUTI_BUTTON_TYPE _autoBtnType;
    private bool _isChallengeTower;
    private bool _autoBtnEnable;

    private enum AUTI_BUTTON_TYPE
    {
        None,
        Challenge,
        Repeat,
    }

    /// <summary>The question whether to leave is on the screen.</summary>
    public bool ExitRequesting { get; private set; }

    public void Init(bool limitEnterCount, int currentCurrencyAmount, CurrencyType type, bool partyDungeon) =>
        ResetTimeZero();

    /// <summary>There is no clock to see until time runs: a zero would look as if it were up.</summary>
    public void ResetTimeZero()
    {
        _labelRemainTime.Text = Utility.GetRemainTime(0);
        _remainTimeGroup.SetActive(false);
    }

    public void SetExitConfirmAction(Action? action) => _exitConfirmAction = action;

    public void DungeonExit() => _exitConfirmAction?.Invoke();

    public void SetExitButtonState(bool enabled) => _btnExit.SetUsable(enabled, why: T_REFUSED_LEAVING);

    public void SetCutscenePlaying(bool playing) => _cutscene_Playing = playing;

    public void SetButton_InfinityTowerMode()
    {
        if (!InInfinityTower)
            return;

        _btnAutoImg.SetShown(false);
        _buttonMainMenu.SetActive(false);
        _buttonGrid.Reposition();
    }

    public void SetMultiRaidResultButton(bool enterAfterEnd)
    {
        _remainTimeGroup.SetActive(_clickResultCallback is null && !enterAfterEnd);
        _btnShowRaidResult.SetActive(_clickResultCallback is not null);
    }

    public void InitMultiRaidResultCallBack(Action callback)
    {
        if (_clickResultCallback is not null)
            Logger.error("WigRightTopDungeon에서 콜백 부여하려는데 이미 콜백이 있다");
        _clickResultCallback ??= callback;
        SetMultiRaidResultButton(false);
    }

    public void OnTouchEscapeKey() => OnTouchBackButton();

    public override bool OnTouchBackButton()
    {
        if (!_validCondition_Display_ExitPopup())
            return false;

        _ShowExitMessageBox();
        return true;
    }

    /// <param name="remainTime">In ten-thousandths of a second.</param>
    public void _SetRemainTime(int remainTime)
    {
        if (IsDestroyed || !this.IsShown())
            return;

        var seconds = Math.Max(0, remainTime / (double)Constants.DIVIDE_VALUE_INT);
        _labelRemainTime.Text = Utility.GetRemainTime(seconds);
        _remainTimeGroup.SetActive(_clickResultCallback is null);
        if (_warningsGiven == _warningSeconds.Length || seconds > _warningSeconds[_warningsGiven])
            return;

        _warningsGiven++;
        SoundHelper.startSound(Constants.TIMEOVERMODE_REMAIN_TIME_WARNING_SOUND_NAME);
    }

    public override void Remove()
    {
        base.Remove();
        StopListening();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttonMainMenu.OnTap(Hud.OpenMenu);
        _btnAutoImg.SceneObject.OnTap(_ontouchAutoBtn);
        _btnExit.OnTap(OnTouchEscapeKey);
        _btnShowRaidResult.OnTap(() => _clickResultCallback?.Invoke());
        _escapeInfo = BackKey.Listen(this);
        ValueNotification.Register(ValueNotification.Type.DungeonRemainTime, _SetRemainTime);
        if (World.Exists)
            _initAutoBtn();
    }

    protected override void OnStart()
    {
        base.OnStart();
        WigMainMenu.ExitClickAction = OnTouchEscapeKey;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        StopListening();
    }

    private static DungeonType DungeonTypeOf(int mapID)
    {
        if (Design.GetData_DungeonInfo(mapID) is { Type: not 0 } dungeon)
            return (DungeonType)dungeon.Type;

        var map = Design.GetData_Map(mapID);
        if (map is null)
            Logger.error("던전에 입장했는데 현재 맵ID : {0}는 던전맵이 아니다.", mapID);
        return (DesignMapType?)map?.Type switch
        {
            DesignMapType.MT_EliteDungeon or DesignMapType.MT_EventEliteDungeon => DungeonType.Elite,
            DesignMapType.MT_PartyRaid => DungeonType.PartyRaid,
            _ => 0,
        };
    }

    private void StopListening()
    {
        ValueNotification.Unregister(ValueNotification.Type.DungeonRemainTime, _SetRemainTime);
        BackKey.Release(ref _escapeInfo);
        if (WigMainMenu.ExitClickAction == OnTouchEscapeKey)
            WigMainMenu.ExitClickAction = null;
    }

    private void _initAutoBtn()
    {
        var dungeon = ModeType == GameMode.Type.Dungeon_Guild ? DungeonType.GuildDungeon : DungeonTypeOf(CurrentMapID);
        _isChallengeTower = dungeon == DungeonType.ChallengeTower;
        _autoBtnType = dungeon switch
        {
            DungeonType.GuildDungeon or DungeonType.Elite or DungeonType.PartyRaid or DungeonType.InfinityTower =>
                AUTI_BUTTON_TYPE.None,
            DungeonType.ChallengeTower => (AUTI_BUTTON_TYPE)Logic.ChallengeTower.AutoChoice,
            _ => AUTI_BUTTON_TYPE.Repeat,
        };
        _btnAutoBtnLabel.Text = (
            _autoBtnType == AUTI_BUTTON_TYPE.Challenge ? T_COMMON_CHALLENGE : T_COMMON_REPEAT
        ).Text();
        _btnAutoImg.SetShown(_autoBtnType is AUTI_BUTTON_TYPE.Challenge or AUTI_BUTTON_TYPE.Repeat);
        _setAutoBtnEnable(_isChallengeTower || WigAutoRepeat.IsChosen);
    }

    private void _setAutoBtnEnable(bool on)
    {
        _autoBtnEnable = on;
        _btnAutoImg.SpriteName = (_autoBtnType == AUTI_BUTTON_TYPE.Challenge, on) switch
        {
            (true, true) => "icon_challenge_stage_on",
            (true, false) => "icon_challenge_stage_off",
            (false, true) => "icon_repeat_stage_on",
            _ => "icon_repeat_stage_off",
        };
    }

    private void _ontouchAutoBtn()
    {
        _setAutoBtnEnable(!_autoBtnEnable);
        if (_isChallengeTower)
            Logic.ChallengeTower.AutoChoice = _autoBtnEnable
                ? (DungeonResult_Single.ChallengeTowerAuto)_autoBtnType
                : DungeonResult_Single.ChallengeTowerAuto.None;
        else
            WigAutoRepeat.IsChosen = _autoBtnEnable;
    }

    private bool _validCondition_Display_ExitPopup() =>
        !Hud.IsTalking
        && !_cutscene_Playing
        && Mode<GameMode.Dungeon_Single>() is null or { RecvServerStarted: true, Started: true }
        && !(ModeType is GameMode.Type.MultiRaid or GameMode.Type.Dungeon_Guild && MyHero?.isCorpse() == true);

    private void _ShowExitMessageBox()
    {
        WorldScreen.RevivalScreen?.Hide();
        var question = ModeType switch
        {
            GameMode.Type.MultiRaid => T_HUD_LEAVE_RAID,
            GameMode.Type.Dungeon_Guild => T_HUD_LEAVE_GUILD_DUNGEON,
            _ => T_HUD_LEAVE_DUNGEON,
        };
        if (Prompts.Ask(T_HUD_LEAVE_TITLE, question, Leave, Stay) is not { } box)
            return;

        box.SetCallbackTouchEscape(Stay);
        box.SetCallbackCloseFinished(() =>
        {
            // Taken away unanswered, as by a lost connection.
            if (ExitRequesting)
                Stay();
        });
        ExitRequesting = true;
    }

    private void Leave()
    {
        AutoPlay?.StopAll(false);
        ExitRequesting = false;
        DungeonExit();
        WigMainMenu.ExitClickAction = null;
    }

    private void Stay()
    {
        ExitRequesting = false;
        WorldScreen.RevivalScreen?.Show();
    }
}
