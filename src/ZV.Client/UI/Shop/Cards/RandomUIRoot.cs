/*
 * Sets the table for a draw and runs its clips, effects and music. SetInfo prepares the effect
 * that hints at the best grade, so it must come before RandomColl, which does nothing while there
 * is none. Play and Again start the clips, and CompletedOpenAni and CompletedAgainAni pass their
 * ends on to the actions given to SetCallback.
 */
namespace ZV.UI;

/// <summary>The table that the cards lie on; its clips call back as the draw goes on.</summary>
public sealed class RandomUIRoot : Component
{
    private const string FXSound_BGM = "SndUI_Gambling_BGM";
    private const int CardsInRow = 6;

    private readonly InterfaceEffect _openFXobj = new("FX_UI_Gambling_Open_01");
    private readonly InterfaceEffect _backPlaneFXobj = new("FX_UI_Gambling_BackPlane_01", queueOffset: 0);
    private InterfaceEffect? _gradeOpenFXobj;
    private Grid _cards = null!;
    private Sprite _table = null!;
    private Action? _completedOpenAniCallback;
    private Action? _completedAgainAniCallback;

    [Runtime]
    private SoundHelper? _bgm;

    public void SetCallback(Action open, Action again) =>
        (_completedOpenAniCallback, _completedAgainAniCallback) = (open, again);

    public void SetInfo(int cardcount, int bestGrade)
    {
        Reset();
        // The hint has three strengths: a best grade of 5 or more gives 3, grades 3 and 4 give 2,
        // and lower ones give 1.
        var promise =
            bestGrade > 4 ? 3
            : bestGrade > 2 ? 2
            : 1;
        _gradeOpenFXobj = new($"FX_UI_Gambling_Open_Expect_0{promise}");
        _cards.Columns = Math.Min(cardcount, CardsInRow);
        _cards.Reposition();
    }

    public void Play() => GetComponent<ClipPlayer>()?.Play("Open");

    public void Again() => GetComponent<ClipPlayer>()?.Play("Again");

    public void Reset() => _gradeOpenFXobj?.Destroy();

    public void ShowBackPlane()
    {
        _backPlaneFXobj.Show(_table, parent: Transform);
        _bgm = SoundHelper.startSound(FXSound_BGM, Transform.Position);
        _bgm?.setLoop();
    }

    public void HideBackPlane()
    {
        _backPlaneFXobj.Hide();
        _bgm.OrNull()?.stop();
        // OnDestroy comes here too, perhaps after an earlier call; with the field cleared, the
        // second pass finds no sound to stop.
        _bgm = null;
    }

    public void ShowOpenFX() => _openFXobj.Restart(_table, Transform);

    public void RandomColl() => _gradeOpenFXobj?.Show(_table, parent: Transform);

    public void CompletedOpenAni() => _completedOpenAniCallback?.Invoke();

    public void CompletedAgainAni() => _completedAgainAniCallback?.Invoke();

    protected override void OnDestroy() => HideBackPlane();
}
