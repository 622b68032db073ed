namespace ZV.UI;

/// <summary>The strip along the bottom: the hero's experience, the clock, the battery and the connection.</summary>
public sealed class WigExpAndPhoneInfo : Widget
{
    private const string UnlitBar = "icon_wifi_2";

    // For each range of the ping, how many bars stay dark, and the look of the others.
    private static readonly (string Range, int Unlit, string Sprite)[] _signals =
    [
        ("Great", 0, "icon_wifi_5"),
        ("Good", 1, "icon_wifi_5"),
        ("Normal", 2, "icon_wifi_4"),
    ];

    private static bool _reqAwakenExp;
    private static bool _resAwakenExp;

    private ProgressBar sliderHeroExp = null!;
    private Label _labelHeroExp = null!;
    private ProgressBar _sliderBatteryGauge = null!;
    private Label _labelCurTime = null!;
    private Label _labelNetworkState = null!;
    private List<Sprite> _ConnectValue = [];
    private SceneObject _ConnectValue_none = null!;
    private int checked_minute_;
    private int? _shownPing;

    public float GetHeroExpSliderValue() => sliderHeroExp.Value;

    public void SetVisibelExpBar(bool visible) => sliderHeroExp.SetShown(visible);

    public void InitExpAndPhoneInfo(HeroRef? hero)
    {
        SetVisibelExpBar(
            ModeType
                is not (
                    GameMode.Type.RVROccupy
                    or GameMode.Type.PVP_Single
                    or GameMode.Type.PVP_Multi
                    or GameMode.Type.Arena
                    or GameMode.Type.HeadBattle
                )
        );
        refreshHeroExp(hero);
        RefreshPhoneCondition(true);
    }

    public void refreshHeroExp(HeroRef? hero)
    {
        if (IsDestroyed || hero.InWorld()?.getLevel() is not { } level)
            return;

        var isAwakened = level >= Logic.Account.GetHeroMaxLevel();
        var ratio = Logic.LevelProgress.At(level, MyHeroData.Exp, MyHeroData.BeyondExp, Me.AwakenData.AwakenExp).Share;
        ratio = Math.Clamp(isAwakened ? _ValidateExp(ratio, hero) : ratio, 0, 1);
        sliderHeroExp.Value = (float)ratio;
        sliderHeroExp.Foreground?.ShowExpKind(isAwakened);
        _labelHeroExp.Text = $"EXP {Formats.Percent(Formats.CutPercent(ratio))}";
    }

    public void RefreshPhoneCondition(bool forceSet = false)
    {
        if (forceSet || Time.LocalNow.Minute != checked_minute_)
            (_labelCurTime.Text, checked_minute_) = (VeskarUtilPlugin.GetCurrentTime(), Time.LocalNow.Minute);
        var battery = VeskarUtilPlugin.GetBatteryLevel();
        _sliderBatteryGauge.SetShown(battery >= 0);
        _sliderBatteryGauge.Value = Math.Max(0, battery);
        _labelNetworkState.Text = VeskarUtilPlugin.GetNetworkStatus();
        if (VeskarUtilPlugin.GetPing() is var ping && ping != _shownPing)
            _SetNetworkStrength(ping);
    }

    internal void _SetNetworkStrength(int ping)
    {
        _shownPing = ping;
        var (_, unlit, sprite) = _signals.FirstOrDefault(
            signal =>
                Config.GamePing_Rates.GetValueOrDefault(signal.Range) is [var low, var high]
                && ping >= low
                && ping <= high,
            (Range: "Bad", Unlit: _ConnectValue.Count - 1, Sprite: "icon_wifi_3")
        );
        _ConnectValue_none.SetActive(ping < 1 && !Main.PlayWithoutServer);
        foreach (var (i, bar) in _ConnectValue.Index())
        {
            bar.SetShown(ping >= 1);
            bar.SpriteName = i < _ConnectValue.Count - unlit ? sprite : UnlitBar;
        }
    }

    // A share outside its level means stale data, which the server is asked for once.
    private double _ValidateExp(double ratio, HeroRef? hero)
    {
        if (ratio is >= 0 and <= 1)
        {
            _reqAwakenExp = _resAwakenExp = false;
        }
        else if (!_reqAwakenExp)
        {
            _reqAwakenExp = true;
            Logic.HallOfHero.ReqHollOfHeros(_ =>
            {
                refreshHeroExp(hero);
                _resAwakenExp = true;
            });
            return 0;
        }
        else if (_resAwakenExp)
        {
            _resAwakenExp = false;
            Logger.error(
                ratio > 1
                    ? "각성경험치가 100%가 넘었다!! 그러나 서버에서 요청한 데이터에도 문제가 있다!!"
                    : "각성경험치가 마이너스가 나왔다!! 그러나 서버에서 요청한 데이터에도 문제가 있다!!"
            );
        }
        return ratio;
    }
}
