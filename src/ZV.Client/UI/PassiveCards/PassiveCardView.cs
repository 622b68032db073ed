namespace ZV.UI;

/// <summary>A view over the card board. It holds the back key while it is shown.</summary>
public abstract class PassiveCardView : Widget, IEscapeKeyListener, IConnectListner
{
    protected int _cardOrder;
    protected int _cardDirection;

    private SceneObject _btnClose = null!;
    private SceneObject? _btnCancel = null;
    private EscapeListenerInfo? _escapeInfo;

    /// <summary>Comes before every card request. Gives the battle power that the hero had with its cards.</summary>
    public static int TakeStatsOff()
    {
        var power = MainHero.Power;
        Logic.PassiveCard.ApplyPassiveCardStat(false);
        return power;
    }

    public virtual void Close() => this.SetShown(false);

    public void OnTouchEscapeKey() => Close();

    public void OnDisconnectedGameServer() => BackKey.Release(ref _escapeInfo);

    public void OnReconnectedGameServer() { }

    public override void OnCloseWindowDone() => Close();

    /// <summary>Greys what the player cannot pay for.</summary>
    protected static void Enable(SceneObject button, bool payable) =>
        button.SetUsable(payable, why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY.Text());

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnClose.OnTap(Close);
        _btnCancel?.OnTap(Close);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _escapeInfo = BackKey.Listen(this);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        BackKey.Release(ref _escapeInfo);
    }
}
