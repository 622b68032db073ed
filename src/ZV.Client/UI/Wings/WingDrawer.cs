namespace ZV.UI;

/// <summary>
/// A list of wing stats that slides open and shut. Each opening of the window puts it back as it started.
/// </summary>
public abstract class WingDrawer(bool startsOpen, float closedY, float moveDuration) : Widget
{
    private SceneObject _tweenRoot = null!;
    private SceneObject _openBtn = null!;
    private Sprite _openMark = null!;
    private SceneObject? _openContents = null;
    private SceneObject? _closeContents = null;
    private bool _isOpen;
    private bool _isChanging;

    public override void OnOpenWindowDone() => Slide(startsOpen, 0);

    protected override void OnCreate()
    {
        base.OnCreate();
        _openBtn.OnTap(() =>
        {
            if (!_isChanging)
                Slide(!_isOpen, moveDuration);
        });
    }

    private void Slide(bool open, float seconds)
    {
        (_isOpen, _isChanging) = (open, seconds > 0);
        _openMark.SpriteName = open ? "icon_movemark_2" : "icon_movemark_3";
        _openContents?.SetActive(open);
        _closeContents?.SetActive(!open);
        PositionTween.Begin(_tweenRoot, seconds, new(0, open ? 0 : closedY, 0)).Finished = () => _isChanging = false;
    }
}
