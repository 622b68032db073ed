namespace ZV.UI;

/// <summary>The two fighters of a deathmatch and its clock. It stands still until it is enabled.</summary>
public sealed class WigDeathMatch() : Widget(UpdateType.Update), IEscapeKeyListener
{
    private DeathmatchFighter _player1 = null!;
    private DeathmatchFighter _player2 = null!;
    private Label Timer = null!;
    private SceneObject _exitBtn = null!;
    private SecondsCountdown _remainTime_sec;
    private bool _enable;
    private EscapeListenerInfo? _escapeInfo;

    public void SetPlayer1(long heroIdx, _ID_Hero heroID, string name, int level, int secondClassID) =>
        _player1.Show(heroIdx, heroID, name, level, secondClassID);

    public void SetPlayer2(long heroIdx, _ID_Hero heroID, string name, int level, int secondClassID) =>
        _player2.Show(heroIdx, heroID, name, level, secondClassID);

    public void SetBattlePower(bool isPlayer1, int battlePower) =>
        (isPlayer1 ? _player1 : _player2).ShowPower(battlePower);

    public double GetRemainTime() => _remainTime_sec.Left;

    public void Enable(bool enable) => _enable = enable;

    public void SetTimer(int sec)
    {
        _remainTime_sec = new(sec);
        if (sec < 1)
            Timer.Text = Utility.GetRemainTime(0);
    }

    public void ChangeHp(long heroIdx, long currentHp, long maxHp)
    {
        if (heroIdx == _player1.HeroIdx)
            _player1.ChangeHp(currentHp, maxHp);
        else if (heroIdx == _player2.HeroIdx)
            _player2.ChangeHp(currentHp, maxHp);
        else
            Logger.error("데스매치에 등록되지 않은 영웅의 Hp를 갱신하라고 왔다. heroIdx : {0}", heroIdx);
    }

    public void OnTouchEscapeKey()
    {
        if (_enable)
            Prompts.Ask(T_MODE_TITLE_DEATHMATCH, T_DEATHMATCH_WARNING_GIVE_UP, Logic.Deathmatch.Leave);
    }

    public override void update(float elapsed_time)
    {
        if (!_enable)
            return;
        if (_remainTime_sec.Tick(elapsed_time))
            Timer.Text = Utility.GetRemainTime(_remainTime_sec.Seconds);
        _player1.Animate();
        _player2.Animate();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _escapeInfo = BackKey.Listen(this);
        _exitBtn.OnTap(OnTouchEscapeKey);
        Timer.Text = Utility.GetRemainTime(GameMode.PVP.FightSeconds);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }
}
