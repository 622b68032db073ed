using ZV.UI;

namespace ZV.GameMode;

/// <summary>The field without parties, where a hero's stay is timed and day and night take turns.</summary>
public sealed class OutLawField() : Field(Type.OutLawField)
{
    public const string ENVIRONMENTTYPE_SUN = "Sun";
    public const string ENVIRONMENTTYPE_NIGHT = "Night";

    private const int FirstNoticeMinute = 5;
    private const int NoMoreNotices = -1;

    private int _noticeTime = FirstNoticeMinute;
    private int _outlawPoint;
    private bool _isTimerRunning;
    private bool _isMapLoadComplete;
    private bool _hasMainUI;

    public EnvironmentType EnvironmentType { get; private set; }

    private static WigOutLawField? Panel => WorldScreen.Widget<WigOutLawField>();

    public override void prepare()
    {
        base.prepare();
        Logic.OutLawField._reset_RemainTime_Callback = SetRemainTime;
    }

    public override void clear()
    {
        base.clear();
        if (_isMapLoadComplete)
            Logic.OutLawField._reset_RemainTime_Callback = null;
    }

    public override void mapLoadCompleted()
    {
        base.mapLoadCompleted();
        // A reconnection clears the mode and loads again without preparing it.
        Logic.OutLawField._reset_RemainTime_Callback = SetRemainTime;
        Control?.DisableMove();
        (_isTimerRunning, _noticeTime, _hasMainUI) = (false, FirstNoticeMinute, WorldScreen.Main is not null);
        Logic.OutLawField._Req_OutlawField_OutlawPoint(points => SetCulPoint((int)points));
        if (Panel is { } panel)
        {
            panel._Enable(true);
            SetRemainTimeFromServer();
            SetSharpTimeFromServer();
            panel._SetScore(_outlawPoint);
        }
        _isMapLoadComplete = true;
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (!_isMapLoadComplete)
            return;

        if (!_hasMainUI)
            mapLoadCompleted();
        else if (_isTimerRunning && EnvironmentType != EnvironmentType.None && Panel is { } panel)
            PassTime(panel, elapsed_time);
    }

    public override void unitAppear(UnitRef unit)
    {
        base.unitAppear(unit);
        WorldScreen.Widget<WigModeIcon>()?.HideAll();
    }

    public override void OnReConnectedGameServer()
    {
        SetRemainTimeFromServer();
        SetSharpTimeFromServer();
        base.OnReConnectedGameServer();
    }

    public override void OnDisconnectedGameServer()
    {
        base.OnDisconnectedGameServer();
        (_isTimerRunning, EnvironmentType) = (false, EnvironmentType.None);
    }

    public void SetRemainTimeFromServer() =>
        Logic.OutLawField._Req_OutlawField_StayRemainTime((_, seconds) => SetRemainTime(seconds));

    public void SetSharpTimeFromServer() => Logic.OutLawField._Req_OutlawField_Time(SetSharpTime);

    public void SetRemainTime(uint seconds)
    {
        Panel?._SetRemainTimer(seconds);
        if (seconds == 0)
        {
            (_noticeTime, _isTimerRunning) = (NoMoreNotices, false);
            return;
        }

        if (!_isTimerRunning && seconds / Constants.MINUTE_TO_SECOND is < FirstNoticeMinute and var minutes)
            _noticeTime = (int)minutes;
        _isTimerRunning = true;
        Control?.EnableMove();
    }

    public void SetSharpTime(bool isDay, uint seconds)
    {
        Panel?._SetSharpTimer(seconds, isDay);
        ChangeEnvironment(isDay);
    }

    public void ChangeEnvironment(bool isDay)
    {
        var previous = EnvironmentType;
        EnvironmentType = isDay ? EnvironmentType.Afternoon : EnvironmentType.Night;
        if (EnvironmentType != previous)
            Here?.EnvironmentManager?.ChangeEnvironment(isDay ? ENVIRONMENTTYPE_SUN : ENVIRONMENTTYPE_NIGHT);
        OneShot.Run(ref Logic.OutLawField._changed_EnvironmentType_Close_Shop_Callback);
    }

    public void SetCulPoint(int points)
    {
        _outlawPoint = points;
        Panel?._SetScore(points);
        Logic.Items.SetCurrency(CurrencyType.OutLawPoint, points, XRL_ACTION_NONE);
    }

    private void PassTime(WigOutLawField panel, float elapsed)
    {
        if (Me.PartyDataContainer.IsPartyMember())
        {
            Logic.Party.RequestFromPartyCallback(null);
            return;
        }

        panel.update(elapsed);
        if (panel._GetResidualRemainTime() <= _noticeTime * Constants.MINUTE_TO_SECOND)
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_OUTLAW_REMAIN_TIME, _noticeTime--);
            SetRemainTimeFromServer();
        }
        if (panel._GetSharpRemainTime() <= 0)
            SetSharpTimeFromServer();
    }
}
