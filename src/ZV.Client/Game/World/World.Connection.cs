using ZV.UI;

namespace ZV;

public sealed partial class World
{
    private bool _disconnectedWhileLoading;

    /// <summary>Where the server had the hero when the connection was lost.</summary>
    private int _zoneBeforeLoss;
    private UnitStat? _battlePowerStat_For_AutoReconnection;
    private List<ItemStatInfo> _statsOfGear = [];

    /// <summary>The load under way is the reload after an automatic reconnection.</summary>
    public bool AutoReconnEnterZone { get; set; }
    public bool DisconnectedWhileLoading => _disconnectedWhileLoading;

    private static Network.IGame? GameClient => Network.Interface.client<Network.IGame>();

    /// <summary>Freezes the player's side until the connection is back.</summary>
    public void OnDisconnectedGameServer()
    {
        if (!LoadCompleted)
        {
            _disconnectedWhileLoading = true;
            Loading.Instance.Pause();
            return;
        }

        _zoneBeforeLoss = MyHeroData.LastZoneZParamID;
        Prompts.BeginWait(timed: false);
        if (NowPlaying && AutoPlayManager.IsActiveBattleButton)
            AutoPlayManager.DisableBattle();
        MessageBoxManager.Instance?.Clear();
        Manager.Instance.UIBase?.Lock();
        if (getMainUI() is { } ui)
        {
            WorldScreen.CloseWindows();
            ui.Tooltip.OrNull()?.CloseDisconnected();
            ui.OnDisconnectedGameServer();
        }

        _goodItemRecommander?.OnDisconnectedGameServer();
        if (NowPlaying)
            HeroController.Instance.disable();

        // The answer that would let the hero go is lost, too.
        HeroController.Instance.EnableMove();
        HeroController.Instance.PrepareResearching = false;
        if (_CurrentFieldPlay)
            _refreshLastestHeroPosition();
        _gamemode?.OnDisconnectedGameServer();

        if (IsPlayingCutscene() && CutsceneManager is { TouchedSkip: false } cutscenes)
            cutscenes.CurrentCutscene?.Skip();
    }

    public void RunRelogin(Network.Network_Reconnector reconnector) => OnReConnectedGameServer();

    public void OnReConnectedGameServer()
    {
        if (_disconnectedWhileLoading)
        {
            // A load that was complete starts again when the loading screen hides. An incomplete one never hides it, so
            // it starts again here.
            Loading.Instance.LoadCancel();
            if (!LoadCompleted)
                RestartLoad();
            return;
        }

        Network.ResponseLock.UnlockAll();
        if (MultiMatchContainer.OccupyPreEnterProcessing)
            GiveUpBattleEntry();
        else if (
            (InOpenZone || ModeType == GameMode.Type.OutLawField)
            && MyHeroData.LastZoneZParamID is var zone
            && zone != _zoneBeforeLoss
            && zone != CurrentMapID
        )
            GiveUpJourney();
        else if (CurrentInifinityTower())
            _gamemode?.OnReConnectedGameServer();
        else if (_gamemode is not null)
            StartReconnection();
    }

    /// <summary>Loads the current map again after a reconnection.</summary>
    public void _ReloadWorld()
    {
        var mapInfo = CurrentMapInfo!.CopyAt(LastestHeroPosition, LastestHeroDirection);
        if (HeroController.Instance.GetUnitStateType() != UnitState.Type.Flying)
        {
            HeroController.Instance.ForceStop();
            HeroController.Instance.disable();
        }

        Reload(mapInfo, rebuildsWorld: _CurrentFieldPlay, showsBackground: false);
    }

    /// <summary>Gives up the load under way, if there is one: a match may begin in its midst.</summary>
    internal void CancelLoad()
    {
        if (LoadCompleted || !Loading.Instance.NowLoading())
            return;

        Loading.Instance.LoadCancel();
        if (!AutoReconnEnterZone)
            return;

        AutoReconnEnterZone = false;
        ReleaseScreen();
    }

    private static void ReleaseScreen()
    {
        Manager.Instance.IgnoreHideResponse = false;
        Prompts.EndWait();
        Manager.Instance.UIBase.OrNull()?.Unlock();
        // A warp covers the screen until its answer comes, which may be lost.
        Manager.Instance.HideFadingCover(0, hidesShield: false);
    }

    private void StartReconnection()
    {
        AutoReconnEnterZone = true;
        _battlePowerStat_For_AutoReconnection =
            MyHero?.GetStatForBattlePower() ?? _battlePowerStat_For_AutoReconnection;
        _statsOfGear = StatsOfGear();
        Prompts.BeginWait();
        _ReloadWorld();
    }

    // How much of the map was built is unknown, so it is loaded from nothing.
    private void RestartLoad()
    {
        _disconnectedWhileLoading = AutoReconnEnterZone = false;
        Network.ResponseLock.UnlockAll();
        ReleaseScreen();
        if (_requestedMapInfo is { } mapInfo)
            Reload(mapInfo, rebuildsWorld: true, showsBackground: true);
    }

    private void Reload(ChangeMapInfo mapInfo, bool rebuildsWorld, bool showsBackground)
    {
        Logic.Map.ShowLoadingScreen(Loading.Type.Normal, showsBackground, null);
        Loading.Instance.SetVisibleBackGroundThisTime(showsBackground);

        _initialServerDataList.Clear();
        Me.prepareInitialServerDataFlags();
        Me.prepareResettableServerDataFlags();
        if (rebuildsWorld)
        {
            _prepared = false;
            Me.removeContainers(true);
            Me.prepareContainers(true);
            // One that began while nobody answered has just gone with the quests.
            Logic.NPC.BreakOffTalk();
        }

        ChangeMap(mapInfo);
    }

    private void RecoverInterruptedLoad()
    {
        _disconnectedWhileLoading = false;
        if (GameClient is not { } client)
        {
            Abandon("_HideLoadingUI_Delay::Network.IGame null");
        }
        else if (!client.IsTryReconnecting())
        {
            Loading.Instance.LoadCancel();
            OnReConnectedGameServer();
        }
    }

    private void GiveUpBattleEntry()
    {
        MultiMatchContainer.OccupyPreEnterProcessing = false;
        Prompts.EndWait();
        Prompts.Notice(T_MESSAGE_BOX_CONNECT_FAIL)?.SetCallbackCloseFinished(exit);
        GameClient?.disconnect();
    }

    // The server took the hero along, and its answer was lost. Only who enters anew is told the hero's unit there.
    private void GiveUpJourney()
    {
        ReleaseScreen();
        Logic.PacketResult.ShowErrorResult(Shared.Error_MoveZone.FAILED_DISCORD_USER_STATE, exit);
        GameClient?.disconnect();
    }

    private void FinishReconnection()
    {
        (AutoReconnEnterZone, LoadCompleted) = (false, true);
        NowPlaying = getGameMode<GameMode.Dungeon_Single>()?.Started ?? true;
        ReleaseScreen();
        if (NowPlaying)
            ResumeAutoPlay();

        Prompts.Announce(T_WORLD_RECONNECTED);
        // The chat may have come back before the guild was known, or missed that the hero was let in or expelled.
        ChatManager.Instance.UpdateGuild();
        CameraAnchor.Instance.enableUpdate();
        _gamemode?.OnReConnectedGameServer();
        if (getCurrentGameModeType() is GameMode.Type.RVROccupy or GameMode.Type.Arena or GameMode.Type.HeadBattle)
            Logic.Heroes.RequestRevivalAgain();
        getMainUI()?.OnReconnectedGameServer();
        _goodItemRecommander?.OnReConnectedGameServer();
        // What the hero can work on nearby is offered again first, and a lesson may point at that.
        CoroutineDelegate.Instance.startTimer(
            ScreenDelay,
            () =>
            {
                TutorialManager.Instance?.SkipIfTargetIsHidden();
                TutorialManager.Instance?.RepeatTalk();
            }
        );
        // The party fought on meanwhile.
        if (InField)
            Logic.Heroes.ApplyHeldLevel();

        ResetRideLimits();
        RestoreRide();
        TakeOffExpired();
    }

    private void RestoreRide()
    {
        if (MyHero is not { } hero)
            return;

        if (Me.RideContainer.EquippedRideInfo is { rideData.IsLoad: true } ride)
            Logic.Ride.LoadRide(_main_hero, ride.CurrentDataRideInfo, hero.GetDisplayRideInfo(), true);
        else
            Logic.Ride.UnLoadRide(_main_hero, true);
    }
}
