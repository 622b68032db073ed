using static ZV.UI.DungeonResult_Single;

namespace ZV.UI;

/// <summary>Chooses what happens by itself after a floor, with a popup that explains it.</summary>
public sealed class WigChallengeTowerAutoBtn : Widget, IEscapeKeyListener
{
    private SceneObject _infoBtn = null!;
    private SceneObject _nextBtn = null!;
    private SceneObject _nextBtnIcon = null!;
    private SceneObject _repeatBtn = null!;
    private SceneObject _repeatBtnIcon = null!;
    private SceneObject _popupRoot = null!;
    private SceneObject _closeBtn = null!;
    private EscapeListenerInfo? _escapeInfo;

    public override void OnOpenWindowDone() => ShowMarks();

    public void OnTouchEscapeKey() => ShowPopup(false);

    public override bool OnTouchBackButton()
    {
        ShowPopup(false);
        return false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _nextBtn.OnTap(() => Switch(ChallengeTowerAuto.Next));
        _repeatBtn.OnTap(() => Switch(ChallengeTowerAuto.Restart));
        _infoBtn.OnTap(() => ShowPopup(true));
        _closeBtn.OnTap(() => ShowPopup(false));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        ShowPopup(false);
    }

    private void Switch(ChallengeTowerAuto choice)
    {
        TowerChoice = TowerChoice == choice ? ChallengeTowerAuto.None : choice;
        ShowMarks();
    }

    private void ShowMarks()
    {
        _nextBtnIcon.SetActive(TowerChoice == ChallengeTowerAuto.Next);
        _repeatBtnIcon.SetActive(TowerChoice == ChallengeTowerAuto.Restart);
    }

    private void ShowPopup(bool shown)
    {
        _popupRoot.SetActive(shown);
        BackKey.Release(ref _escapeInfo);
        if (shown)
            _escapeInfo = BackKey.Listen(this);
    }
}
