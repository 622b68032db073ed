namespace ZV.UI;

/// <summary>How a great battle stands. The minimap and the heads' bars move in here while it is open.</summary>
public sealed class WinHeadBattleState() : WindowBase(ID), IWindow
{
    private SceneObject _closeButton = null!;
    private Transform _minimapRoot = null!;
    private Transform _headHPBarRoot = null!;

    public static WinID ID => WinID.HeadBattleState;

    public Transform GetMinimapRootTransform() => _minimapRoot;

    public Transform GetHeadHPBarRootTransform() => _headHPBarRoot;

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        Logic.HeadBattle.CloseStateWindow();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.OnTap(() => Close());
    }
}
