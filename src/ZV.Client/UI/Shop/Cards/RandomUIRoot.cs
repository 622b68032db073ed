namespace ZV.UI;

/// <summary>The table that the cards lie on; its clips call back as the draw goes on.</summary>
public sealed class RandomUIRoot : Component
{
    private const string FXOpenExpectName = "FX/Prefabs/FXUI/FX_UI_Gambling_Open_Expect_0";
    private const string FXOpenName = "FX/Prefabs/FXUI/FX_UI_Gambling_Open_01";
    private const string FXBackPlaneName = "FX/Prefabs/FXUI/FX_UI_Gambling_BackPlane_01";
    private const string FXSound_BGM = "SndUI_Gambling_BGM";
    private const int CardsInRow = 6;
    private Grid _cards = null!;
    private Sprite _table = null!;
    private Action? _completedOpenAniCallback;
    private Action? _completedAgainAniCallback;

    [Runtime]
    private SceneObject? _gradeOpenFXobj,
        _openFXobj,
        _backPlaneFXobj;

    [Runtime]
    private SoundHelper? _bgm;

    public void SetCallback(Action open, Action again) =>
        (_completedOpenAniCallback, _completedAgainAniCallback) = (open, again);

    public void SetInfo(int cardcount, int bestGrade)
    {
        Reset();
        _gradeOpenFXobj = Hidden(
            FXOpenExpectName
                + (
                    bestGrade > 4 ? 3
                    : bestGrade > 2 ? 2
                    : 1
                ),
            1
        );
        _cards.Columns = Math.Min(cardcount, CardsInRow);
        _cards.Reposition();
    }

    public void Play() => GetComponent<ClipPlayer>()?.Play("Open");

    public void Again() => GetComponent<ClipPlayer>()?.Play("Again");

    public void Reset() => _gradeOpenFXobj.Destroy();

    public void ShowBackPlane()
    {
        _backPlaneFXobj.OrNull()?.SetActive(true);
        _bgm = SoundHelper.startSound(FXSound_BGM, Transform.Position);
        _bgm?.setLoop();
    }

    public void HideBackPlane()
    {
        _backPlaneFXobj.OrNull()?.SetActive(false);
        _bgm.OrNull()?.stop();
        _bgm = null;
    }

    public void ShowOpenFX()
    {
        _openFXobj.OrNull()?.SetActive(false);
        _openFXobj.OrNull()?.SetActive(true);
    }

    public void RandomColl() => _gradeOpenFXobj.OrNull()?.SetActive(true);

    public void CompletedOpenAni() => _completedOpenAniCallback?.Invoke();

    public void CompletedAgainAni() => _completedAgainAniCallback?.Invoke();

    protected override void OnCreate() =>
        (_openFXobj, _backPlaneFXobj) = (Hidden(FXOpenName, 1), Hidden(FXBackPlaneName, 0));

    protected override void OnDestroy() => HideBackPlane();

    private SceneObject? Hidden(string effect, int queueOffset)
    {
        var made = FXUIHelper.GetFxUI(effect, Transform, _table, 0, queueOffset);
        made?.SetActive(false);
        return made;
    }
}
