namespace ZV.UI;

/// <summary>The check box that has a dungeon start over by itself, with a popup that explains it.</summary>
public sealed class WigAutoRepeat : Widget, IEscapeKeyListener
{
    private SceneObject _infoBtn = null!;
    private SceneObject _checkBtn = null!;
    private SceneObject _checkBtnIcon = null!;
    private SceneObject _popupRoot = null!;
    private SceneObject _closeBtn = null!;
    private EscapeListenerInfo? _escapeInfo;

    /// <summary>The choice of the current hero's class.</summary>
    public static bool IsChosen
    {
        get => Preferences.GetInt(Key) == 1;
        set => Preferences.SetInt(Key, value ? 1 : 0);
    }

    private static string Key => $"AutoRepeat_{Me.AccountIDX}_{Me.CurrentHeroID}";

    public bool IsPopupOpen() => _popupRoot.ActiveSelf;

    public override void OnOpenWindowDone() => _checkBtnIcon.SetActive(IsChosen);

    public void OnTouchEscapeKey() => ShowPopup(false);

    public override bool OnTouchBackButton()
    {
        ShowPopup(false);
        return false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _infoBtn.OnTap(() => ShowPopup(true));
        _closeBtn.OnTap(() => ShowPopup(false));
        _checkBtn.OnTap(() => _checkBtnIcon.SetActive(IsChosen = !_checkBtnIcon.ActiveSelf));
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }

    private void ShowPopup(bool shown)
    {
        _popupRoot.SetActive(shown);
        BackKey.Release(ref _escapeInfo);
        if (shown)
            _escapeInfo = BackKey.Listen(this);
    }
}
