namespace ZV.UI;

/// <summary>A view over the card board.</summary>
public abstract class PassiveCardView : Popup, IConnectListner
{
    protected int _cardOrder;
    protected int _cardDirection;

    private SceneObject _btnClose = null!;
    private SceneObject? _btnCancel = null;

    public void OnDisconnectedGameServer() => ReleaseBackKey();

    public void OnReconnectedGameServer() { }

    /// <summary>Holds the price against what is owned by now.</summary>
    public virtual void RefreshPrice() { }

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
