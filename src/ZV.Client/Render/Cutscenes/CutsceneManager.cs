/*
 * Runs one cut scene at a time, which AddCutScene must supply before either play method is called.
 * Play prepares the world and then calls Begin, which starts the sequence and hooks its Finished
 * event; Play_CharacterSelect goes straight to Begin. When the sequence ends, Finish runs the
 * caller's action, removes the cut scene and restores sound and frame rate. For Play it then calls
 * ReturnToWorld, which undoes most of the world changes. What one side switches, the other must
 * switch back, so change them in pairs.
 */
using ZV.Network;
using ZV.UI;

namespace ZV;

/// <summary>Hands the game over to a cut scene, and takes it back afterwards.</summary>
public sealed class CutsceneManager : Behaviour
{
    private const float CutsceneLodBias = 15;
    private const float LingerSeconds = 1;

    /// <summary>
    /// Null means no cut scene: both play methods then return without running endAction.
    /// </summary>
    public Sequence? _currCutscene;

    /// <summary>The server is told that the player is away, and the other heroes and the monsters leave.</summary>
    public bool SendInvisible = true;

    /// <summary>A talk with a portrait or a model follows.</summary>
    public bool ExistNextTalk { get; private set; }

    public Sequence? CurrentCutscene => _currCutscene.OrNull();
    public bool IsPlayingCutScene => CurrentCutscene?.State == SequenceState.Playing;
    public bool TouchedSkip => SkipOf(CurrentCutscene)?.TouchedSkip == true;

    private static SceneObject? CameraMount => Rig?.GetCurrentCameraOffsetObj().OrNull();
    private static ZvPostFx? PostFx => CameraMount?.GetComponentInChildren<ZvPostFx>(includeInactive: true);
    private static HeroDieAndReviveUI? RevivalScreen => WorldScreen.RevivalScreen;

    public void AddCutScene(Sequence cutscene) => _currCutscene = cutscene;

    public void Play(string cutsceneName, Action? endAction, bool isSkippable, int nextTalkID)
    {
        if (CurrentCutscene is not { } cutscene)
            return;

        Ui?.CloseViewMode();
        if (PostFx is { } effects)
        {
            effects.ChangeCutsceneState();
            effects.SetActiveFxForCutScene(true);
            effects.Enabled = true;
        }
        Control?.disable();
        TimeScaleManager.Instance?.ResetTimeScale();

        // Captured now so that the end message goes to the same sender as the start message, even
        // if Server changes meanwhile.
        var sender = Server;
        // Must come before Begin, so that camera groups of other heroes are gone when the sequence
        // plays.
        KeepOwnCamera(cutscene);
        Begin(cutscene, isSkippable, endAction, () => ReturnToWorld(sender));
        RefreshRealmEffects();
        if (SendInvisible)
        {
            sender?.Send_Invisible_Start();
            ClearStage();
        }

        // Only ever turns true: a null talk row matches neither pattern and leaves the flag as it
        // was.
        ExistNextTalk |=
            (eTalkBoxType?)Design.GetData_Talk(nextTalkID)?.TalkBoxType is eTalkBoxType.Portrait or eTalkBoxType.Model;
        HoldDungeonClock(true);
        RevivalScreen?.Pause();
        RevivalScreen?.Hide();
        MeshRender.StartCutScene();
        Quality.LodBias = CutsceneLodBias;
    }

    /// <summary>
    /// Passes no restore step, because nothing in the world was changed.
    /// </summary>
    public void Play_CharacterSelect(string cutsceneName, Action? endAction, bool isSkippable)
    {
        if (CurrentCutscene is { } cutscene)
            Begin(cutscene, isSkippable, endAction, null);
    }

    /// <summary>
    /// Fills every group whose monster reference fails the check. Once the first monster is bound,
    /// later ones are ignored while its reference stays valid.
    /// </summary>
    public void InitActor_InGameMonster(MonsterRef monster)
    {
        foreach (var group in CurrentCutscene?.TrackGroups.OfType<InGameMonsterActorGroup>() ?? [])
        {
            if (!Ref.check(group.Monster))
                group.Bind(monster);
        }
    }

    public void ShowUX(bool show) => SkipOf(CurrentCutscene)?.Show(show);

    protected override void OnDestroy() => ResourceManager.Instance?.Cleanup();

    /// <summary>
    /// Finds the skip item by its object name, so renaming "Show Skip" in a cut scene yields null
    /// and leaves it without a button.
    /// </summary>
    private static ShowSkipAction? SkipOf(Sequence? cutscene) =>
        cutscene?.Transform.FindInTree("Show Skip")?.GetComponent<ShowSkipAction>();

    private static void KeepOwnCamera(Sequence cutscene)
    {
        foreach (var group in cutscene.TrackGroups.OfType<InGameCameraActorGroup>())
        {
            if (group.HeroID == Me.CurrentHeroID)
                continue;

            group.Actor.OrNull()?.SceneObject.Destroy();
            // Removed at once, not at a later point, so the group cannot take part in the coming
            // playback.
            group.SceneObject.DestroyNow();
        }
    }

    private static void RefreshRealmEffects() =>
        UnitManager.Instance?.getAllHeroes().ForEach(Logic.Alliance.RefreshAliianceFX);

    private static void ClearStage()
    {
        if (UnitManager.Instance is not { } units)
            return;

        var mine = MyHero;
        // Works on a copied array, so removing units cannot disturb the loop.
        foreach (var unit in units.getAllUnits().Select(each => each.InWorld()).ToArray())
        {
            // Other heroes leave only when the player's own is known; otherwise it could not be
            // told apart from them.
            if (unit is Monster || (unit is Hero && mine is not null && unit != mine))
                units.disappear(unit.getHandle());
        }
        units.cleanupDisappeared();
    }

    private static void HoldDungeonClock(bool held)
    {
        // Only single-player dungeons have their clock held, and the mode is checked again on
        // release.
        if (ModeType != GameMode.Type.Dungeon_Single)
            return;

        if (held)
            Me.DungeonManager.TimeStop();
        else
            Me.DungeonManager.TimeGo();
        WorldScreen.DungeonCorner?.SetCutscenePlaying(held);
    }

    private void Begin(Sequence cutscene, bool isSkippable, Action? endAction, Action? restore)
    {
        if (IsPlayingCutScene)
            cutscene.Stop();
        cutscene.Finished += () => Finish(endAction, restore);

        foreach (var source in cutscene.GetComponentsInChildren<AudioSource>(includeInactive: true))
            source.Volume = Options.GetSoundVolume(GameOptionType.Option_Sound_Effect);
        // Must be set before Play, because ShowSkipAction reads it when its moment begins.
        SkipOf(cutscene)?.ShowButton = isSkippable;
        cutscene.isSkippable = isSkippable;

        Options.temporaryLimitFPS(Options.Framerate.Frame_30);
        cutscene.Play();

        PlaySound.Silence();
        SoundManager.Instance?.bgmCalmDown(BGMCalmDownType.CutscenePlay);
        SoundManager.Instance?.listenerEnable(false);
        // The game's listener was just switched off, so the cut scene needs one; an existing one,
        // even inactive, is kept.
        if (cutscene.GetComponentInChildren<AudioListener>(includeInactive: true) is null)
            cutscene.SceneObject.AddComponent<AudioListener>();
    }

    private void Finish(Action? endAction, Action? restore)
    {
        // A second Finished event stops here, since the first clears _currCutscene; endAction
        // therefore runs once per cut scene.
        if (CurrentCutscene is not { } cutscene)
            return;

        // Whatever goes wrong in there, the player gets the game back.
        Guard.Run(endAction);

        ShowUX(false);
        // Destroyed at once so that it does not overlap the game's listener, switched on below.
        cutscene.GetComponentInChildren<AudioListener>(includeInactive: true).DestroyNow();
        // Cleared after endAction, which can still see the cut scene, and before restore, which no
        // longer can.
        _currCutscene = null;
        (cutscene.Transform.Parent ?? cutscene.Transform).SceneObject.Destroy(LingerSeconds);

        PlaySound.Silence();
        SoundManager.Instance?.stopBGMCalmDown(BGMCalmDownType.CutscenePlay);
        SoundManager.Instance?.listenerEnable(true);
        Options.restoreLimitFPS();
        restore?.Invoke();
    }

    private void ReturnToWorld(IGameSender? sender)
    {
        RefreshRealmEffects();
        // Steps down only if this manager is still the registered one, leaving a successor in
        // place.
        if (Here is { } world && world.CutsceneManager == this)
            world.SetCutsceneManager(null);

        if (PostFx is { } effects)
        {
            effects.ChangeIngameState();
            effects.SetActiveFxForCutScene(true);
            // Can only switch the effects off: with m_forceDisable false, Enabled keeps its value.
            effects.Enabled &= !effects.m_forceDisable;
        }
        CameraMount?.SetActive(true);
        // Read a second time, so it must not change during playback, or the start and end messages
        // no longer pair up.
        if (SendInvisible)
            sender?.Send_Invisible_End();

        HoldDungeonClock(false);
        if (RevivalScreen is { } revival)
        {
            revival.Resume();
            revival.Show();
            MyHero?.playAni(Constants.DIE_ANI_NAME, force: true);
        }
        MeshRender.EndCutScene();
        // 1 counts as the normal bias, whatever it was before Play.
        Quality.LodBias = 1;
    }
}
