namespace ZV.UI;

/// <summary>A popup over a shop, which a reconnection closes too.</summary>
public abstract class GoodsPopup : Popup, IConnectListner
{
    public override void Close()
    {
        ReleaseBackKey();
        Remove();
        WorldScreen.DestroyPopup<GoodsPopup>(SceneObject.Name);
    }

    public void OnReconnectedGameServer() => Close();

    public void OnDisconnectedGameServer() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        Open();
    }
}
