namespace ZV.UI;

/// <summary>A description beside the button that asked for it.</summary>
public sealed class ShopGoodsDescToolTip : OneTimePopup, IConnectListner
{
    private const int Padding = 28;
    private SceneObject _tooltipBoxRoot = null!;
    private SceneObject _touchArea = null!;
    private Sprite _frame = null!;
    private Label _descLabel = null!;

    public void SetDesc(string desc, Vector3 position, Vector2 offset)
    {
        _descLabel.Text = desc;
        _frame.Height = (int)_descLabel.PrintedSize.Y + Padding;
        var root = _tooltipBoxRoot.Transform;
        root.Position = position;
        // It opens towards the middle of the screen.
        var spot = root.LocalPosition;
        var reach = offset + _frame.Size / 2;
        root.LocalPosition = spot + new Vector3(spot.X > 0 ? -reach.X : reach.X, spot.Y > 0 ? -reach.Y : reach.Y, 0);
    }

    public void OnReconnectedGameServer() => Close();

    public void OnDisconnectedGameServer() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        _touchArea.OnTap(Close, offset: false);
    }
}
