using System.Collections;
using ZV.UI;
using static ZV.MethodSteps;

namespace ZV;

// Makes what lasts from entering the world until leaving it.
public sealed partial class World
{
    // A new service of the map needs a line here, and no other. Those without a way to empty them are cleared by the
    // units' steps.
    private static readonly MapService[] _services =
    [
        MapService.Of<GimmickManager>(gimmicks => gimmicks.ClearAll()),
        MapService.Of<DoorManager>(doors => doors.ClearAll()),
        MapService.Of<TrapManager>(traps => traps.ClearAll()),
        MapService.Of<MessageCenter>(messages => messages.ClearAll()),
        MapService.Of<Event.Register>(script => script.ClearAll()),
        MapService.Of<EventFXManager>(effects => effects.DestroyAll()),
        MapService.Of<NpcManager>(),
        MapService.Of<MonsterManager>(),
    ];

    /// <summary>Makes everything that lives as long as the player stays in the world.</summary>
    public IEnumerator Prepare()
    {
        yield return OnePerFrame([.. SingletonSteps(), .. ManagerSteps(), .. ControllerSteps(), FinishPreparing]);
    }

    private static Action[] SingletonSteps() =>
        [
            () => CameraAnchor._createSingleton("Prefabs", nameof(CameraAnchor)),
            () => AniMoveDataHolder._createSingleton(Constants.ANIMOVE_DATA_PATH, nameof(AniMoveDataHolder)),
            () => CameraShakeContainer._createSingleton(CameraShakeContainer.Folder, nameof(CameraShakeContainer)),
            () =>
                CameraFOVZoomContainer._createSingleton(CameraFOVZoomContainer.Folder, nameof(CameraFOVZoomContainer)),
            () => HeroPortraitStudio._createSingleton("Etc/Prefabs", "HeroPortraitStudioSet"),
            .. _services.Select(service => service.Create),
        ];

    private static Action[] ControllerSteps() =>
        [
            Logic.Friend.prepare,
            Logic.Heroes.prepare,
            Logic.Alliance.prepare,
            Logic.Quest.prepare,
            Logic.Items.prepare,
            Logic.RefreshUI.prepare,
            Logic.Targeting.prepare,
            Logic.Wing.prepare,
            Logic.Shop.prepare,
            Logic.WareHouse.prepare,
            Logic.NPC.prepare,
            Logic.Map.prepare,
            Logic.Party.prepare,
            Logic.Events.prepare,
            Logic.Achievement.prepare,
            Logic.Costume.prepare,
            Logic.Ride.prepare,
            Logic.Deathmatch.prepare,
            Logic.Guild.prepare,
            Logic.EliteDungeon.prepare,
            Logic.GameModeCommon.prepare,
            Logic.PassiveSkill.prepare,
            Logic.ActiveSkill.prepare,
            Logic.CityFlight.prepare,
            Logic.Fairy.prepare,
            Logic.Collection.prepare,
            Logic.FieldBoss.prepare,
            Logic.Agent.prepare,
            Logic.MultiMatch.prepare,
            Logic.Tutorial.prepare,
            Logic.PowerSaveMode.prepare,
            Logic.Ranking.prepare,
            Logic.GuildWar.prepare,
            Logic.GuildDungeon.prepare,
            Logic.HallOfHero.prepare,
            Logic.EventSpecial.prepare,
            Logic.EventDungeon.prepare,
            Logic.SocialAction.prepare,
            Logic.MultiRaid.prepare,
            Logic.ContentsNavi.prepare,
            Logic.Channel.prepare,
        ];

    private static void PrepareSkillData()
    {
        UnitStat.initCorrectionData();
        SkillLearnData.setup(0, true);
        SkillLearnData.selectCurrent(Me.CurrentHeroID);
        Skill.Property.clearAllInitData();
        Skill.Property.initSkillEffectParams();
    }

    private static void PrepareCombat()
    {
        Skill.Executor.StartedCooltimeCallback = Logic.Combat.startedSkillCooltime;
        ProjectileLauncher._createSingleton();
        Skill.ActionDataContainer._createSingleton();
    }

    private Action?[] ManagerSteps() =>
        [
            PrepareSkillData,
            Skill.Property.initSkillParams,
            PrepareMainSkills,
            PrepareCombat,
            PrepareControl,
            () => Me.DungeonManager.ReadyOpenDungeon(),
            () => DecalManager._createSingleton(),
            PrepareDrops,
            PrepareManagers,
            If(!AutoReconnEnterZone, PrepareAutoPlay),
            If(_worldLinkData is null, LinkMaps),
            ItemHelper.BuildSetItemDictionary,
            PrepareLight,
            BadgeManager.Init,
            () => _game_sender = Server,
            If(!AutoReconnEnterZone, () => _goodItemRecommander = new()),
        ];

    private void LinkMaps()
    {
        _worldLinkData = new();
        _worldLinkData.Init();
    }

    private void PrepareMainSkills()
    {
        var hero = MyHeroData;
        // The HUD outlives a reconnection, and goes on counting the charges of the dodge that it knows.
        var dodge = _main_skill_property_container?.getProperty(Logic.Heroes.GetCurrentHeroDodgeSkillID());
        _main_skill_property_container = Skill.PropertyContainer.Create(
            Me.CurrentHeroID,
            hero.SkillDataList,
            hero.SkillQuickSlotZParamIDs
        );
        if (dodge is not null)
            _main_skill_property_container.ChangeDodgeSkill(Me.CurrentHeroID, dodge);
        Target.setupRelationData();
    }

    private void PrepareControl()
    {
        HeroController._createSingleton();
        HeroController.Instance.Init();
        HeroController.Instance.setNormalAttackSkill(_main_skill_property_container!.getNormalAttackList());
        CameraControlArea.RotateFunc = rotateCamera;
        CameraControlArea.ZoomInOutFunc = zoomInOutCamera;
    }

    private void PrepareDrops()
    {
        DropObjectManager?.Destroy();
        DropObjectManager = new();
        DropObjectManager.Init(dropItemRoot.Transform);
    }

    private void PrepareManagers()
    {
        EnvironmentManager?.Clear();
        EscapeManager ??= new();
        EnvironmentManager = new();
        UnitRenderManager = new();
        SystemMsgDeliverer = new();
        TargetUnitManager = new();
        RemoteInfoManager = new();
    }

    private void PrepareAutoPlay()
    {
        AutoPlayManager?.Destroy();
        AutoPlayManager = new();
        AutoPlayManager.Init();
    }

    private void PrepareLight()
    {
        _light_effector?.Destroy();
        _light_effector = new();
        _light_effector.createLight();
    }

    private void FinishPreparing()
    {
        (_prepared, _lockEscapeKey) = (true, false);
        // The answer that would release one may have been lost.
        _lockEscapeKeyList.Clear();
    }
}
