using ZV.UI;

namespace ZV;

public sealed partial class World
{
    private const float IntroFadeInSeconds = 0.5f;

    private readonly HashSet<LockEscapeKeyType> _lockEscapeKeyList = [];
    private bool _lockEscapeKey;
    private ReservedCutsceneData? _reservedCutsceneData;

    internal bool IsEscapeKeyLocked => _lockEscapeKey;

    public void LockEscapeKey(LockEscapeKeyType key)
    {
        _lockEscapeKeyList.Add(key);
        _lockEscapeKey = true;
    }

    public void UnLockEscapeKey(LockEscapeKeyType key)
    {
        _lockEscapeKeyList.Remove(key);
        _lockEscapeKey &= _lockEscapeKeyList.Count > 0;
    }

    public void OnEscapeKey()
    {
        if (_lockEscapeKey || !_prepared || !NowPlaying)
            return;

        TalkBoxManager.Instance?.Close(eTalkBoxType.Quest);
        EscapeManager.OnTouchEscapeKey();
    }

    public void SetCutsceneManager(CutsceneManager? manager) => CutsceneManager = manager;

    public bool IsPlayingCutscene() => CutsceneManager != null && CutsceneManager.IsPlayingCutScene;

    public void PlayCutscene(
        string filename,
        string cutsceneName,
        Action? cutSceneEndAction,
        bool isSkippable,
        int nextTalkID = 0,
        Action? started = null
    )
    {
        ReservedCutsceneData reserved = new(cutsceneName, cutSceneEndAction, isSkippable, nextTalkID, started);
        _reservedCutsceneData = reserved;
        ResourceManager.Instance.LoadAsync(
            "Cutscene/Prefabs",
            filename,
            loaded =>
            {
                if (loaded is not SceneObject cutscene)
                {
                    CoroutineDelegate.Instance.nextFrame(() => PassOver(reserved));
                    return;
                }

                CutsceneManager = Utility.findChildComponent<CutsceneManager>(
                    cutscene,
                    "CutsceneManager",
                    includeInactive: true
                );
                if (_reservedCutsceneData is not null)
                    CoroutineDelegate.Instance.nextFrame(() => PlayReservation(waitForRewardCards: true));
            }
        );
    }

    /// <summary>Plays the cut scene that had to wait for the reward cards. False when none did.</summary>
    public bool PlayReservedCutscene()
    {
        if (_reservedCutsceneData is null)
            return false;

        CoroutineDelegate.Instance.nextFrame(() => PlayReservation(waitForRewardCards: false));
        return true;
    }

    private void PlayReservation(bool waitForRewardCards)
    {
        if (_gamemode is GameMode.Dungeon_Single dungeon)
        {
            if (dungeon.IsExistOverReason())
                _reservedCutsceneData = null;
            else if (WorldScreen.DungeonCorner?.ExitRequesting == true)
                MessageBoxManager.Instance?.CloseAndNextBoxOpen();
        }
        if (_reservedCutsceneData is not { } reserved)
            return;

        Prompts.EndWait();
        if ((waitForRewardCards && RandomOpenUI.IsOpen) || CutsceneManager == null)
            return;

        _reservedCutsceneData = null;
        CutsceneManager.Play(
            reserved.CutsceneName,
            reserved.CutSceneEndAction,
            reserved.IsSkippable,
            reserved.NextTalkID
        );
        reserved.Started?.Invoke();
    }

    /// <summary>Ends a cut scene that cannot be played, so that whoever waits for it goes on.</summary>
    private void PassOver(ReservedCutsceneData reserved)
    {
        if (_reservedCutsceneData == reserved)
            _reservedCutsceneData = null;
        reserved.Started?.Invoke();
        reserved.CutSceneEndAction?.Invoke();
    }

    private void StartIntro()
    {
        TalkBoxManager.Instance?.Pause();
        getMainUI()?.Hide();
        getMainUI()?.GetWindowManager().JustHideAllWindow();
        TalkBoxManager.Instance?.SetShown(false);
        LockEscapeKey(LockEscapeKeyType.CutscenePlaying);
        PlayCutscene("WM_Grass_01_cutscene_introcut", "cutscene_introcut", _OnEndIntroMovie, isSkippable: true);
    }

    private void _OnEndIntroMovie()
    {
        Manager.Instance.ShowFadingCover(false, Color.Black, 0, null);
        ResourceManager.Instance.Cleanup();
        Loading.Instance.Hide();
        UnLockEscapeKey(LockEscapeKeyType.CutscenePlaying);

        var story = Realms.Own("001GrassA_SC_01a_Cutscene", "001GrassB_SC_01a_Cutscene");
        PlayCutscene(
            story,
            "Cutscene_SC_01a",
            _OnEndIntroCutScene,
            isSkippable: false,
            started: () => Manager.Instance.HideFadingCover(IntroFadeInSeconds)
        );
    }

    private void _OnEndIntroCutScene()
    {
        SoundManager.Instance?.ChangeMapSound();
        _HideLoadingUI();
        if (!_disconnectedWhileLoading)
            ReportLoadCompleted();

        getMainUI()?.Show();
        getMainUI()?.GetWindowManager().JustShowAllWindow();
        TalkBoxManager.Instance?.SetShown(true);
        TalkBoxManager.Instance?.Resume();
        _IntroComplete = true;
        StartPlay();
        OfferTodaysEvent();
    }

    private sealed record ReservedCutsceneData(
        string CutsceneName,
        Action? CutSceneEndAction,
        bool IsSkippable,
        int NextTalkID,
        Action? Started
    );
}
