/*
 * Plays the cutscene that ends a single dungeon and clears the screen for it. _PlayFinishCutScene
 * loads the asset, ties its tracks to the camera and the hero, and hooks _CutSceneStart and
 * _CutSceneEnd to two cues inside it. The start hides the interface and runs the queued actions,
 * and the end gives control back. GuardCutScene needs the elapsed time on each update, and forces
 * the end when the cue is late.
 */
using ZV.UI;

namespace ZV.GameMode;

public sealed partial class Dungeon_Single
{
    /// <summary>
    /// Counted from _CutSceneStart, not from the moment the sequence begins to play.
    /// </summary>
    private const float LongestCutSceneSeconds = 0.5f;
    private const string HeroMissing = "내 히어로가 null이다!!!";

    private readonly List<Action> _actionList_FinishAtkCutSceneStart = [];
    private SceneObject? _cutSceneAsset;
    private bool _cutSceneFinished;
    private bool _started_finished_cutscene;
    private float _finished_cutscene_elapsed;

    /// <summary>
    /// Delegates are equal when method and target match, so queuing the same method of the same
    /// object twice runs it once.
    /// </summary>
    public void AddActionFinishAtkCutSceneStart(Action action)
    {
        if (!_actionList_FinishAtkCutSceneStart.Contains(action))
            _actionList_FinishAtkCutSceneStart.Add(action);
    }

    private static void RelaxHero()
    {
        if (MyHero is { } hero)
            hero.setBattleStance(BattleStance.Normal);
        else
            Logger.error(HeroMissing);
    }

    private void _PlayFinishCutScene()
    {
        _cutSceneAsset = ResourceManager.Instance.Load<SceneObject>("Cutscene/Prefabs", "DungeonFinish_Cutscene");
        if (_cutSceneAsset is not { } asset || Rig is not { CurrentCamera: { } camera } rig)
            return;

        // A part missing from the asset gives null, and the conditional assignments below then
        // skip it.
        T? Part<T>(string name)
            where T : Component => Utility.findChildComponent<T>(asset, name, includeInactive: true);

        if (World.Instance.CutsceneManager == null)
            World.Instance.SetCutsceneManager(Part<CutsceneManager>("CutsceneManager"));
        foreach (var shot in asset.GetComponentsInChildren<FinishShot>(includeInactive: true))
            shot.Camera = camera;
        Part<TrackGroup>("CameraOffsetActorTrackGroup")?.Actor = rig.offsetGO.Transform;
        Part<TrackGroup>("CamActorTrackGroup")?.Actor = camera.Transform;
        Part<TrackGroup>("HeroActorTrackGroup")?.Actor = MyHero?.Model?.Transform;
        Part<FinishCue>("InitDungeonFinish")?.Reached = _CutSceneStart;
        Part<FinishCue>("FinalizeDungeonFinish")?.Reached = _CutSceneEnd;

        if (Part<Sequence>("Cutscene_BossFinish") is not { } scene)
            return;

        // Subscribed before Play so that the finish cannot be missed. The camera is fetched from
        // the rig again and checked, as it may be gone by then, and the field of view taken over
        // in _CutSceneStart is released.
        scene.Finished += () =>
        {
            rig.CurrentCamera.OrNull()?.SceneObject.SetActive(true);
            rig.FOVControllByCutScene = false;
        };
        scene.Play();
    }

    private void GuardCutScene(float elapsed)
    {
        if (!_started_finished_cutscene)
            return;

        // The time is added before the test: with steps of 0.2 the third call reaches 0.6 and
        // forces the end.
        _finished_cutscene_elapsed += elapsed;
        if (_finished_cutscene_elapsed >= LongestCutSceneSeconds)
            _CutSceneEnd();
    }

    private void _CutSceneStart()
    {
        Options.temporaryLimitRender(this, flag: false, force: true);
        AutoPlay?.DisableBattle();
        World.Instance.LockEscapeKey(LockEscapeKeyType.SingleDungeon);
        Rig?.FOVControllByCutScene = true;

        Stage.HideInterface();
        MessageBoxManager.Instance?.Clear();
        World.Instance.TargetUnitManager.Hide();
        TalkBoxManager.Instance?.CloseImmediately(eTalkBoxType.Bubble, false);
        Ui?.UICamera.Enabled = false;

        (_started_finished_cutscene, _finished_cutscene_elapsed) = (true, 0);
        // The list is copied and emptied before anything runs, so an action may queue another
        // without disturbing the loop.
        Action[] waiting = [.. _actionList_FinishAtkCutSceneStart];
        _actionList_FinishAtkCutSceneStart.Clear();
        Array.ForEach(waiting, action => action());
        Ui?.RefreshShieldHelper();
        if (MyHero is { } hero)
            SoundHelper.startSound("SndUI_Stage_end", hero.getDummyPosition(DummyBone.DummyBoneType.Headup));
    }

    private void _CutSceneEnd()
    {
        // The cue and GuardCutScene can both arrive here, and only the first has an effect.
        if (_cutSceneFinished)
            return;

        (_started_finished_cutscene, _cutSceneFinished) = (false, true);
        // A missing hero is only logged, because the interface and the escape key must be given
        // back all the same.
        if (MyHero is null)
            Logger.error(HeroMissing);
        if (Rig is { } rig)
        {
            // Read once before changeMode, so that the offsets are synced to the same mode even if
            // that call alters the last one.
            var mode = rig.getLastCameraMode();
            rig.changeMode(Me.CurrentHeroID, mode);
            rig.setFollowTarget(MyHeroRef, false);
            rig.SyncOffsetPrevMode(Me.CurrentHeroID, mode);
        }

        World.Instance.UnLockEscapeKey(LockEscapeKeyType.SingleDungeon);
        WorldScreen.Main?.WigJoypad?.enable();
        Control?.enable(false);
        Ui?.UICamera.Enabled = true;
        Stage.ShowInterface();
        World.Instance.TargetUnitManager.Show();
        // RelaxHero looks the hero up when the timer fires, since the hero may be gone after half
        // the state's duration.
        CoroutineDelegate.Instance.startTimer(_stateDurationTime / 2, RelaxHero);
        ProjectileLauncher.Instance?.clear();
    }
}
