using System.Collections;
using ZV.UI;
using static ZV.MethodSteps;

namespace ZV;

// The steps that follow once a map has loaded.
public sealed partial class World
{
    private static readonly WinID[] _preloadedWindows =
    [
        WinID.Bag,
        WinID.DungeonSelectAdventure,
        WinID.DungeonSelectChallenge,
        WinID.QuestMenu,
        WinID.PowerSave,
    ];

    /// <summary>
    /// Brings a loaded map to life: the hero, the HUD, the map's objects, its script and the game mode.
    /// </summary>
    public IEnumerator MapLoadComplete()
    {
        var load = CurrentLoad;
        var rebuildsMap = load != LoadKind.OtherReconnection;
        Network.PacketChecker.Instance.UnLock(Network.PacketCheckType.MoveZone);
        Network.PacketChecker.Instance.UnLock(Network.PacketCheckType.MoveHeroPortal);
        HeroController.Instance.Reset(true);

        var spawned = false;
        Action?[] mapSteps = rebuildsMap ? [PreloadInterface, InitMapRoot, Options.initForPlaying, SettleOnMap] : [];
        Action?[] heroSteps = [.. HeroSteps(load == LoadKind.Normal, () => spawned), .. HudSteps()];
        var liveSteps = rebuildsMap ? LiveMapSteps() : [];
        Loading.Instance.SetMethodUpdateCount(
            mapSteps.Concat(heroSteps).Concat(liveSteps).Count(step => step is not null)
        );

        yield return RunSteps(mapSteps);
        if (rebuildsMap)
        {
            while (
                getMainUI()?.GetWindowManager().isDonePrepareWindows() == false
                || ChatManager.Instance.IsGuildChatHistoryWatting
            )
                yield return null;
            EnableWeatherManager(Options.is_Option_Graphic_EnviromentFX());
        }

        if (!PlaceMainHero(out spawned))
        {
            exit();
            yield break;
        }

        yield return null;
        yield return RunSteps(heroSteps);
        yield return RunSteps(liveSteps);
        Logic.Collection.Req_CollectionInfo(load == LoadKind.Normal, () => { });
        Loading.Instance.MethodUpdateComplete();
    }

    private static void ResetRideLimits()
    {
        Logic.Ride.ResetRideFlag();
        if (!Logic.Map.IsEnabelEquipedRide())
            Logic.Ride.EnableRide(false, Logic.Ride.RideLimitFlag.Map);
    }

    private static void RequestGuildLists()
    {
        var guild = Me.GuildContainer;
        if (!guild.HasGuild)
            return;

        Logic.Guild.ReqGetMyGuildMemberList(null);
        if (guild.IsAdministrator && !guild.MyGuildData.IsAutoAccepted)
            Logic.Guild.ReqGetMyGuildApplicantList(null);
    }

    private Action?[] HeroSteps(bool normalLoad, Func<bool> spawned) =>
        [
            If(CurrentMapResourceID == (int)_ID_Map.WM_ClassChange, SetUpSecondClassPreview),
            () => TargetUnitManager.Init(),
            () => ConnectMainHero(MyHero!, !normalLoad && spawned()),
            () => ApplyPossessions(MyHero!, normalLoad),
            _SetMagicStoneToggle,
            () => CastingInfo.setup(_main_hero),
            () => ApplyAccountBonuses(normalLoad),
            () => TakeControl(MyHero!),
        ];

    private Action[] HudSteps() =>
        [
            ConnectHud,
            Logic.RefreshUI.QuickSlotIcon,
            Logic.RefreshUI.mainHeroHP,
            Logic.RefreshUI.MainHeroBattlePower,
            Logic.Achievement.RefreshUI,
            () => Logic.Party.RefreshMemberUI(!Main.s_unloadIngamePopupWindow),
            ResetRideLimits,
            Logic.RefreshUI.RefreshBadge,
            Logic.GuildWar.Init,
            Logic.EventDungeon.RefreshEventDungeonUI,
        ];

    private Action[] LiveMapSteps() =>
        [
            () => ChatManager.Instance.PrepareUnitHeadupDisplayManager(),
            () => TrapManager.Instance.Init(enemyRoot),
            () => NpcManager.Instance.Init(_main_hero),
            () => AreaManager.Instance.Init(MapRoot?.SceneObject),
            () => GimmickManager.Instance.Init(_main_hero),
            Logic.Quest.Init,
            Logic.TargetAutoDisplay.Init,
            LabelMainHero,
            () => ChatManager.Instance.SendJoinArea(),
            RequestGuildLists,
            PrepareDungeon,
            () => enemyRoot.GetComponent<UnitTopRoot>()?.Activation(true),
            () => Event.Register.Instance.PostCreate(),
            AnnounceMapLoaded,
        ];

    private void PreloadInterface()
    {
        foreach (var window in _preloadedWindows)
            getMainUI()?.GetWindowManager().prepareWindow(window);
        ResourceManager.Instance.Load<DragUIObject>($"{Manager.UIPrefabPath}/UIPrefab_DragUIObject")?.SetParent(null);
    }

    private void InitMapRoot()
    {
        MapRoot!.Init();
        EnvironmentManager.Init(MapRoot);
    }

    private void SettleOnMap()
    {
        var map = CurrentMapInfo!;
        if (MapCollider == null)
        {
            MapCollider = MapCollider.Create(map.SceneFileName);
            MapCollider?.Transform.SetParent(MapRoot!.Transform);
        }

        if (InOpenZone && Logic.Map.IsOurAllianceMap(map.ResourceID))
            LastestFieldMapInfo = map;

        MessageCenter.Instance.Add<Message_HeroLevelUp>(_ChangeContentsVersion);
        MessageCenter.Instance.Add<Message_MainQuestChanged>(_ChangeContentsVersion);
        if (map.OvercrowdedMap)
            UnitRenderManager.setTemporaryMaxRenderCount(Options.getOvercrowdRenderingCount());
    }

    private void ConnectHud()
    {
        if (getMainUI() is not { } ui)
            return;

        Manager.RecalculatePanelDepth(ui.SceneObject);
        if (ui.WigMainController is { } controller)
        {
            controller.ChangeStateCallback = _ChangedControllerCallback;
            controller.ResearchButtonCallback = Logic.Quest.ResearchButtonCallback;
        }

        ui.WigHeroPortrait?.InitHeroInfo(_main_hero);
        if (MyHero!.getHP() > 0)
            ui.WigHeroPortrait?.HeroDieTextureHeroFaceColorChange(true);
        ui.WigExpAndPhoneInfo?.InitExpAndPhoneInfo(_main_hero);
    }

    /// <summary>In towns and beside people, auto-play stops and then looks for enemies nearer by.</summary>
    private void _ChangedControllerCallback(WigMainController.State state)
    {
        const float TownSearchRatio = 0.3f;
        const float NpcSearchRatio = 0.15f;

        float? peacefulRatio = state switch
        {
            WigMainController.State.TownOnly => TownSearchRatio,
            WigMainController.State.NpcOnly or WigMainController.State.TownAndNpc => NpcSearchRatio,
            _ => null,
        };
        if (peacefulRatio is not null)
        {
            HeroController.Instance.finishNormalAttack(false);
            AutoPlayManager.StopAllBattle(false);
        }
        AutoPlayManager.ChangeSearchingDistRatio(peacefulRatio ?? 1);
    }

    private void LabelMainHero() =>
        Logic.RefreshUI.CreateUnitlabel(
            _main_hero,
            Me.TitleContainer.CurrentTitleZParamID,
            Me.CurrentHeroAllianceData.ClassesZParamID,
            MyHeroData.GuildSimpleData
        );

    private void PrepareDungeon()
    {
        if (MapType != MapType.Dungeon || Design.GetData_DungeonInfo(CurrentMapResourceID) is not { } dungeon)
        {
            Me.DungeonManager.SetCurrenctPlayDungeon(0);
            return;
        }

        Me.DungeonManager.PrepareSingleGame((_ID_DungeonInfo)dungeon.ID);
        var currency = CurrencyContainer.ConvertToCurrencyType((CostType)dungeon.RepresentCurrency, 0);
        WorldScreen.DungeonCorner?.Init(dungeon.StartParam > 0, Holdings.Of(currency), currency, false);
    }

    private void AnnounceMapLoaded()
    {
        WorldScreen.QuickSlotBar?.SetDisableOutLawFieldItemButton();
        _gamemode?.mapLoadCompleted();
        _gamemode?.unitAppear(_main_hero);
        _IntroComplete = !IntroIsDue;
        TimeIntervalEventCheck.Instance?.MapLoadComplete();
    }
}
