/*
 * Takes the world from a loaded map to one the player controls. _hideMapLoadingScreen marks the
 * load as complete, and a frame later RevealMap either starts the intro or goes through
 * _HideLoadingUI, whose timer leads to _HideLoadingUI_Delay, where the screen comes down and the
 * hero is settled. StartPlay is a separate entry that hands over control, and it holds back while
 * _IntroComplete is false. As the steps are spread over frames and timers, the hiding steps look
 * at LoadCompleted, _disconnectedWhileLoading and MyHero again when they run.
 */
using ZV.UI;

namespace ZV;

// From the end of loading to the moment in which the player has control.
public sealed partial class World
{
    private const float ScreenDelay = 0.5f;
    private const float InfiltrationReturnDelay = 2.5f;
    private const float MapTitleHeight = 239;

    /// <summary>
    /// Starts as true so that StartPlay is not held back when no intro runs.
    /// </summary>
    private bool _IntroComplete = true;

    /// <summary>
    /// Asks once for the requests of a first entry. _HideLoadingUI_Delay clears it only after the
    /// screen is hidden, so a step that returns early leaves the request standing for the next
    /// load.
    /// </summary>
    public bool LoadingHideFirstTimeAfterWorldEnter { get; set; }

    /// <summary>
    /// Worked out anew at each read; RevealMap keeps the answer in a local so that its two tests
    /// agree even after StartIntro has run.
    /// </summary>
    private bool IntroIsDue => !_disconnectedWhileLoading && Logic.Quest.IsFirstMainQuestReady();

    /// <summary>Hands control to the player. While the intro is pending this waits for its end.</summary>
    public void StartPlay()
    {
        if (!CameraAnchor.Instance.IsReady())
            Logger.error("Camera Offset 이 아직 설정되지 않았다. 이벤트 시스템에서 빠졌는지 확인해보라");
        // This returns and does not block: nothing below has happened yet, so StartPlay has to be
        // called again once _IntroComplete is true.
        if (!_IntroComplete)
            return;

        // On a field the camera takes the hero's direction at once, with no visible turn.
        if (MapType == MapType.Field && MyHero is { } hero)
            CameraAnchor.Instance.setDirection(hero.getDirection(), speed: 0, immediately: true);
        HeroController.Instance.enable(false);
        HeroController.Instance.EnableMove();
        AutoPlayManager.ForceEnableDungeonBattle();
        ResumeAutoPlay();
        ShowMapTitle();
        _goodItemRecommander?.Show();
        _goodItemRecommander?.NextItem();

        TrapManager.Instance.SetPause(false);
        if (MapType == MapType.Dungeon)
            Me.DungeonManager.StartDungeonTimer();
        // _destroyMap removes this callback, so both places must name the same handler.
        Holdings.Bag.AddCallbackPeriodEnd(_OnPeriodItemTimeEnd);
        TakeOffExpired();
        // Set before the game mode starts, so that code run by startGame already finds the player
        // in control.
        NowPlaying = true;

        // The lookup gives null in any other mode, which skips the call.
        getGameMode<GameMode.Dungeon_Single>()?.startGame(0);
        if (getCurrentGameModeType() == GameMode.Type.Field)
            BMPopupManager.Instance?.CheckReserveBMPopup();
    }

    private static void OfferTodaysEvent() =>
        CoroutineDelegate.Instance.startTimer(
            ScreenDelay,
            () =>
            {
                // Tested when the timer fires, not when it is set. Index 0 is valid; a negative
                // index opens nothing.
                if (Logic.EventSpecial.GetTodayFirstOpenIndex() >= 0)
                    Logic.EventSpecial.OpenSpecialEventWindow();
            }
        );

    private static void ShowLoginOffers()
    {
        // The offer is held back until the main quest that Realms.Own picks from these two
        // constants has been completed.
        var offerQuest = Realms.Own(SharedConstants.BM_CONNECT_OPEN_AEGIS, SharedConstants.BM_CONNECT_OPEN_BIDENT);
        if (Logic.Quest.IsCompletedMainQuest(offerQuest))
            BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_Connect, []);
    }

    /// <summary>
    /// The daily quest is tried only if there is no main quest value. A main quest whose
    /// CompleteMapID is 0 therefore gives 0 without a look at the daily one, and an ID found in
    /// neither table gives 0 too.
    /// </summary>
    private static int ReturnMapOf(int questID) =>
        Realms.MainQuest(questID)?.CompleteMapID ?? Realms.DailyQuest(questID)?.CompleteMapID ?? 0;

    private void _hideMapLoadingScreen()
    {
        Me.IsWaitEnterMultiMatch = false;
        MessageCenter.Instance.Post(this, new Message_HideLoading());
        // The room list is requested from the callback, so it waits until the rule request has
        // called back.
        Logic.MultiMatch.ReqMatchingRule(
            DesignMapType.MT_None,
            () => Logic.MultiMatch.Req_MatchingRoomList(true, null)
        );
        _ChangeContentsVersion(null, null);
        HeroController.Instance.disable();
        // Set before the messages below so that their receivers see a completed load.
        // _HideLoadingUI_Delay also reads it to tell whether another load has begun since.
        LoadCompleted = true;

        // In a single dungeon the server says when to begin.
        if (getCurrentGameModeType() != GameMode.Type.Dungeon_Single || Main.PlayWithoutServer)
        {
            // Without a server nothing would give that word, so with PlayWithoutServer a single
            // dungeon is announced here as well.
            MessageCenter.Instance.Post(this, new Message_LoadCompleted());
            MessageCenter.Instance.Post(
                this,
                new Message_HeroLevelUp { IsInit = true, HeroLevel = Me.CurrentHeroTotalLevel }
            );
        }

        Sender.changeMode(getCurrentNetworkMode());
        if (Main.PlayWithoutServer)
            Network.FakeServer.Instance?.startMonsterSpawnProcess();
        AreaManager.IsTriggerEnabled = true;
        CoroutineDelegate.Instance.nextFrame(RevealMap);
    }

    private void RevealMap()
    {
        var playsIntro = IntroIsDue;
        if (playsIntro)
        {
            StartIntro();
        }
        else
        {
            _IntroComplete = true;
            SoundManager.Instance?.ChangeMapSound();
            _HideLoadingUI();
            // The hide timer is already running and will lead to RecoverInterruptedLoad. Returning
            // here sends no load report and leaves FirstEnterWorld set, so the login offers are
            // still due at the next reveal.
            if (_disconnectedWhileLoading)
                return;

            ReportLoadCompleted();
        }

        if (Me.FirstEnterWorld)
            ShowLoginOffers();
        if (!playsIntro)
            OfferTodaysEvent();
        if (InOpenZone)
            Me.EventContainer.StartEventBanner();
        Logic.Map.ShowChannelInfo(Logic.Quest.IsSingleEventCompleted());

        Me.FirstEnterWorld = false;
        Network.Network_Reconnector.ResetOverCount();
        if (AutoReconnEnterZone)
            FinishReconnection();
    }

    private void ReportLoadCompleted()
    {
        Sender.Send_LoadCompleted();
        Sender.ReqShopMissionAttend();
    }

    private void _HideLoadingUI()
    {
        ResourceManager.Instance.Cleanup();
        // Started before the completion callback, so the delayed step is pending even if that
        // callback begins another load.
        CoroutineDelegate.Instance.startTimer(ScreenDelay, _HideLoadingUI_Delay);
        if (CurrentMapInfo is { MapChangeCompleteCallback: { } completed } map)
        {
            // Cleared before the call so that the callback runs once, even if it leads back here.
            map.MapChangeCompleteCallback = null;
            completed();
        }
    }

    private void _HideLoadingUI_Delay()
    {
        if (!Loading.Exists)
        {
            Abandon("_HideLoadingUI_Delay::Loading.Instance null");
            return;
        }

        // The map's completion callback or its script has already started the next load, which needs the screen.
        if (!LoadCompleted)
            return;

        // Done before the screen goes down, so that a hitch caused here stays covered.
        Application.CompactMemory();
        Loading.Instance.Hide();
        if (LoadingHideFirstTimeAfterWorldEnter)
            _InitFirstTimeAfterWorldEnter();
        LoadingHideFirstTimeAfterWorldEnter = false;

        // The screen is already hidden in all three cases. The disconnection is tested first
        // because an interrupted load is to be recovered whether or not there is a hero.
        if (_disconnectedWhileLoading)
            RecoverInterruptedLoad();
        else if (MyHero is not { } hero)
            Abandon("_HideLoadingUI_Delay::_main_hero null");
        else
            SettleHero(hero);
    }

    private void SettleHero(Hero hero)
    {
        // Whoever was killed with nobody at the controls still lies there when the player comes back.
        if (getCurrentNetworkMode() == Network.Mode.Multi)
            Logic.Heroes.FallUnheard();

        if (hero.InfiltrationReturnInfo is { } quest)
        {
            // The map is worked out before the info is cleared, and the timer captures only the
            // number. Clearing makes the return happen once. It comes 2.5 seconds from here, about
            // 3 seconds after _HideLoadingUI set its own 0.5 second timer.
            var returnMap = ReturnMapOf(quest.QuestZParamID);
            hero.InfiltrationReturnInfo = null;
            CoroutineDelegate.Instance.startTimer(InfiltrationReturnDelay, () => _HideLoadingUI_Delay_Spawn(returnMap));
        }

        // A hero with SecondClassID 0 has no second class to dress as, so the saved option, the
        // synced flags and the hero's own view state are turned off together.
        if (Options.IsOn(GameOptionType.Option_Game_SecondClassDressView) && hero.SecondClassID == 0)
        {
            Logic.ChangeClass.SetDressViewOptionValue(false);
            Logic.Heroes.SyncOptionFlags();
            hero.SecondDressViewInfo.IsView = false;
        }
    }

    private void _HideLoadingUI_Delay_Spawn(int returnMapID)
    {
        // The hero and its data are looked up again because either may have gone while the timer
        // ran.
        if (MyHero is not { } hero)
            Abandon("_HideLoadingUI_Delay_Spawn::_main_hero null");
        else if (MyHeroData is not { } data)
            Abandon("_HideLoadingUI_Delay_Spawn::MyHeroData null");
        else
            Logic.Map.prepareChangeFieldByQuestPortal(
                (_ID_Map)returnMapID,
                Utility.ConvertPos_XZToVector(data.LastPosX, data.LastPosZ),
                hero.getDirection()
            );
    }

    private void _InitFirstTimeAfterWorldEnter()
    {
        Logic.GameModeCommon.Req_GetEventHotTImeBuffInfo();
        // The world cannot go on without its main UI, so it exits before sending the remaining
        // requests.
        if (_main_ui == null)
        {
            exit();
            return;
        }

        RefreshOpenEvents();
        if (Me.GuildContainer.HasGuild)
            Logic.Guild.ReqGetActivedGuildSkill(null);
        // Asked for only while no reset data is held.
        if (Me.RankContainer.GetResetData(Shared.ClosingContentsType.Alliance) is null)
            Logic.Alliance.ReqClosingData();
    }

    private void ResumeAutoPlay()
    {
        // Only the first mode that is on is resumed, in the order navigation, quest, battle: with
        // both navigation and quest on, only navigation restarts. DropOrphan runs whichever branch
        // was taken.
        if (AutoPlayManager.IsEnabledNavMove())
            AutoPlayManager.EnableNavMove();
        else if (AutoPlayManager.IsEnabledQuest())
            AutoPlayManager.EnableQuest();
        else if (AutoPlayManager.IsActiveBattleButton)
            AutoPlayManager.EnableBattle();
        AutoPlayManager.DropOrphan();
    }

    private void ShowMapTitle()
    {
        // Chosen before the load starts, so the banner names the map of this moment even if the
        // prefab arrives later. Tower floors and guild occupation come before the map's own name,
        // and without a map the title is empty.
        var title =
            CurrentInifinityTower() ? Utility.GetInfinityTowerFloorName(Me.SelectInfinityTowerFloor, true)
            : getCurrentGameModeType() == GameMode.Type.RVROccupy && Me.GuildWarContainer.IsGuildOccupyMode
                ? T_WORLD_GUILD_OCCUPATION.Text()
            : CurrentMapInfo?.MapName ?? "";

        ResourceManager.Instance.LoadAsync(
            Manager.UIPrefabPath,
            "UIPrefab_MapTitle",
            loaded =>
            {
                var banner = loaded as SceneObject;
                // The main UI may have gone by the time the prefab arrives. The loaded object has
                // no parent yet, so it is destroyed here and not left behind.
                if (getMainUI() is not { } ui || banner?.GetComponent<MapTitle>() is not { } label)
                {
                    banner.DestroyNow();
                    return;
                }

                banner.Transform.SetParent(ui.Transform, false);
                banner.Transform.SetLocalPositionY(MapTitleHeight);
                banner.Transform.LocalScale = Vector3.One;
                label.SetMapName(title);
            }
        );
    }
}
