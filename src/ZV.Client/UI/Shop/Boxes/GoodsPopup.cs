namespace ZV.UI;

/// <summary>A popup over a shop, which the back key or a reconnection closes.</summary>
public abstract class GoodsPopup : Widget, IEscapeKeyListener, IConnectListner
{
    private EscapeListenerInfo? _escapeInfo;

    public void Close()
    {
        BackKey.Release(ref _escapeInfo);
        Remove();
        WorldScreen.DestroyPopup<GoodsPopup>(SceneObject.Name);
    }

    public void OnTouchEscapeKey() => Close();

    public void OnReconnectedGameServer() => Close();

    public void OnDisconnectedGameServer() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        _escapeInfo = BackKey.Listen(this);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }
}
