namespace ZV.UI;

/// <summary>A view over the card board.</summary>
public abstract class PassiveCardView : Popup, IConnectListner
{
    protected int _cardOrder;
    protected int _cardDirection;

    private SceneObject _btnClose = null!;
    private SceneObject? _btnCancel = null;

    /// <summary>Comes before every card request. Gives the battle power that the hero had with its cards.</summary>
    public static int TakeStatsOff()
    {
        var power = MainHero.Power;
        Logic.PassiveCard.ApplyPassiveCardStat(false);
        return power;
    }

    public void OnDisconnectedGameServer() => ReleaseBackKey();

    public void OnReconnectedGameServer() { }

    /// <summary>Greys what the player cannot pay for.</summary>
    protected static void Enable(SceneObject button, bool payable) =>
        button.SetUsable(payable, why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY);

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnClose.OnTap(Close);
        _btnCancel?.OnTap(Close);
    }
}
