namespace ZV.UI;

/// <summary>The action button for a raid's start and skill points.</summary>
public sealed class WigRaidInterationButton : Widget
{
    private SceneObject _button = null!;
    private Picture _icon = null!;
    private Element _animationTexture = null!;
    private Tween _animationTweener = null!;

    [Runtime]
    private Gimmick? _gimmick;
    private State _buttonState;
    private float _stateCastingTime;
    private string _stateGaugeText = "";

    public static Action<Gimmick>? ClickGimmickCallback { get; set; }

    public enum State
    {
        Hide,
        RaidResponse,
        SkillPoint,
    }

    public State GetButtonState() => _buttonState;

    public string GetStateGaugeText() => _stateGaugeText;

    public string GetStateGaugeImgName() => _buttonState == State.Hide ? "" : "gauge_bar_1";

    public string GetStateAniName() => _buttonState == State.Hide ? "" : Constants.HERO_RESEARCH_NORMAL_ANI_NAME;

    public float GetStateCastingTime() => _stateCastingTime;

    public void SetButtonState(State state, Gimmick? gimmick)
    {
        if (state == _buttonState)
            return;
        if (state == State.Hide)
            Clear();
        else if (gimmick == null)
            Logger.error("버튼 상태가 Hide가 아닌데 gimmick이 null이 세팅되었다.");
        else if (!Enum.IsDefined(state))
            Logger.error("준비되지 않는 전략버튼 상태가 들어왔다, {0}", state);
        else
            Offer(state, gimmick);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _button.OnTap(Click);
        Clear();
    }

    private void Clear()
    {
        (_buttonState, _gimmick, _stateCastingTime, _stateGaugeText) = (State.Hide, null, 0, "");
        this.SetShown(false);
    }

    private void Offer(State state, Gimmick gimmick)
    {
        if (!this.IsShown())
            _animationTweener.Restart();
        (_buttonState, _gimmick) = (state, gimmick);
        _stateCastingTime =
            Design.GetData_Gimmick(gimmick.GimmickID)?.CastingTime * Constants.DIVIDE_VALUE_THOUSAND
            ?? SharedConstants.RVR_OCCUPY_ANCIENTPOWER_RES_TIME;
        var (text, icon) =
            state == State.RaidResponse
                ? (T_HUD_RAID_STARTING, "ETC/ETC_RaidDungeon_Gimmick_Start")
                : (T_WINDOW_RVR_CASTING_STATE_RESPONSING, "Occupy/ETC_Occupy_Object_Response");
        _stateGaugeText = text.Text();
        _animationTexture.Color = Color.Green;
        _icon.Texture = Hud.RequireIcon(icon);
        this.SetShown(true);
    }

    private void Click() =>
        Logic.Ride.AskToDismount(() =>
        {
            if (_gimmick != null)
                ClickGimmickCallback?.Invoke(_gimmick);
        });
}
