using Shared;
using ZV.UI;

namespace ZV;

// Spawns the player's heroes and those of others.
public sealed partial class World
{
    private readonly List<Skill.PropertyContainer> _sub_skill_property_container_list = [];
    private Skill.PropertyContainer? _main_skill_property_container;

    internal HeroRef _main_hero = HeroRef.Null;

    public HeroRef getMainHero() => _main_hero;

    public bool isMyHero(UnitRef? unit) => IsMyHero(unit.InWorld());

    public bool isMyHero(HeroRef? hero) => IsMyHero(hero.InWorld());

    /// <summary>The skills of the main hero (also for id 0) or of a sub hero.</summary>
    public Skill.PropertyContainer? getSkillPropertyContainer(_ID_Hero destHeroId = 0) =>
        destHeroId == 0 || _main_skill_property_container?.BindingHeroID == destHeroId
            ? _main_skill_property_container
            : _sub_skill_property_container_list.FirstOrDefault(container => container.BindingHeroID == destHeroId);

    public void ChangeMainSkillPropertyContainer(Skill.PropertyContainer newContainer)
    {
        _main_skill_property_container?.removeAll();
        _main_skill_property_container = newContainer;
    }

    public HeroRef? SpawnMainHero(
        int unit_idx,
        HeroData hero_data,
        HeroPlacement place,
        HeroOutfit outfit,
        bool async,
        ModelLoadCompleteCallback? loadCompleteCallback
    )
    {
        var reference = CreateOwnHero(unit_idx, hero_data, async, loadCompleteCallback);
        if (reference.InWorld() is not { } hero)
        {
            Logger.error("히어로 유닛 생성 실패, unit_idx:{0}/{1}", unit_idx, hero_data.HeroName);
            return null;
        }

        hero.SetDisplayRideInfo(Me.RideContainer.GetDisplayRideZParamID());
        _spawnHero(reference, place);
        _Decoration_Wing_Costume_Ride_Fairy(reference, outfit);
        return reference;
    }

    public HeroRef? SpawnRemoteHero(
        ZoneHeroData hero_simple_data,
        HeroPlacement place,
        bool async,
        ModelLoadCompleteCallback? loadCompleteCallback
    )
    {
        var data = hero_simple_data;
        var reference = UnitCreator.createRemoteHero(
            data,
            async,
            true,
            data.HeroVisibleData.ShowHelmet == 1,
            loadCompleteCallback
        );
        if (reference.InWorld() is not { } hero)
        {
            Logger.error("히어로 유닛 생성 실패, UnitIdx:{0}/{1}", data.UnitIdx, data.Name);
            return null;
        }

        hero.SetWingViewOption(data.HeroVisibleData.ShowWing == 1);
        SetUnitContainer(reference);
        hero.setRenderTicket(UnitRenderManager.requestTicket());
        hero.SetEquippedRideInfo(data.LoadRide);
        hero.SetDisplayRideInfo(data.DisplayRide);

        var items = EquipRemoteHero(reference, data);
        _spawnHero(reference, place);
        _Decoration_Wing_Costume_Ride_Fairy(reference, OutfitOf(data, items, hero.GetEquippedRideInfo()));
        return reference;
    }

    /// <summary>Spawns another hero of the account as a companion, with a controller and a brain of its own.</summary>
    public HeroRef? SpawnSubHero(
        int unit_idx,
        HeroData hero_data,
        HeroPlacement place,
        HeroOutfit outfit,
        bool async,
        Skill.PropertyContainer skillPropertyContainer_ForSub
    )
    {
        var reference = CreateOwnHero(unit_idx, hero_data, async, heroLoadCompleted);
        if (reference.InWorld() is not { } hero)
        {
            Logger.error("히어로 유닛 생성 실패, UnitIdx:{0}/{1}", unit_idx, hero_data.HeroName);
            return null;
        }

        hero.setFaction(MyHero?.getFaction() ?? Me.CurrentFactionType);
        hero.SubHero = true;
        SetUnitContainer(reference);
        _spawnHero(reference, place);
        _Decoration_Wing_Costume_Ride_Fairy(reference, outfit);
        GiveOwnBrain(reference, skillPropertyContainer_ForSub);

        foreach (var item in hero_data.EquippedItemList)
            ItemHelper.ChangeStatByEquipment(reference, new Item(item));
        hero.getStat().calculate();
        hero.InitBattlePowerStat(null);
        hero.GetStatForBattlePower()?.calculate();
        return reference;
    }

    public void heroLoadCompleted(UnitRef loaded_unit)
    {
        if (loaded_unit.InWorld() is not { } unit)
            return;

        var isMine = IsMyHero(loaded_unit);
        unit.enableAlwaysAnimate();
        if (isMine)
            CenterWeatherOnHero();
        else
            unit.disableAlwaysAnimate();

        _gamemode?.heroLoadComplete(loaded_unit);
        if (isMine)
            UnitStat.ApplyCorrectionPerModeData(_main_hero, MapType, CurrentMapResourceID);

        UnitTagManager.Instance?.SetUnitTagOffsetY(unit.UnitTagIdx, UnitTagManager.GetUnitTagHeight(loaded_unit));
        Logic.Alliance.RefreshAliianceFX(loaded_unit.asHero());
        if (isMine && LoadCompleted)
            MessageCenter.Instance.Post(this, new Message_HeroLoadCompleted());
    }

    /// <summary>Puts a unit under the root of its kind.</summary>
    public void SetUnitContainer(UnitRef unit)
    {
        if (unit.InWorld() is not { } placed)
            return;

        var root = placed.getType() switch
        {
            UnitType.Hero => IsMyHero(unit) ? playerRoot : remoteRoot,
            UnitType.Monster => enemyRoot,
            UnitType.Npc => npcRoot,
            _ => null,
        };
        if (root is null)
        {
            Logger.error("알수없는 유닛타입 {0}", placed.Name);
            return;
        }

        placed.setParent(root, false);
        if (root.GetComponent<UnitTopRoot>() is { } top)
            top.Attach(unit);
        else
            Logger.error("UnitTopRoot 가 null 이다, {0}", placed.Name);
    }

    private static List<ItemData> EquipRemoteHero(HeroRef reference, ZoneHeroData data)
    {
        var records = data.EquippedItems.ConvertAll(id => new ItemData { ZParamID = id, IsEquipped = true });
        var items = Item.ListKnown(records);
        foreach (var item in items)
            ItemHelper.ChangeStatByEquipment(reference, item);

        // The break count only picks the weapon's glow, so it is set after the stats were taken.
        foreach (var record in records)
        {
            if (Design.GetData_Item(record.ZParamID)?.Middle == IC_Middle_Weapon)
                record.BreakCount = (byte)data.EquippedWeaponBreakCount;
        }

        var hero = reference.get();
        ItemHelper.ChangeStatBySetItem(hero.getStat(), hero.GetStatForBattlePower(), items, true);
        return records;
    }

    private static HeroOutfit OutfitOf(ZoneHeroData data, List<ItemData> items, Data_RideInfo? ride) =>
        new(
            items,
            data.EquippedWing == 0 ? null : new() { ZParamID = data.EquippedWing },
            data.DisplayWing,
            ride,
            data.EquippedFairy.First == 0
                ? null
                : new()
                {
                    ZParamID = data.EquippedFairy.First,
                    IsEquipped = true,
                    EnchantLevel = 1,
                    grade = data.EquippedFairy.Second,
                },
            data.EquippedCostumes.ConvertAll(pair => new CostumeData
            {
                ZParamID = pair.First,
                EnchantLevel = (short)pair.Second,
            })
        );

    private static void _Decoration_Wing_Costume_Ride_Fairy(HeroRef hero, HeroOutfit outfit)
    {
        if (outfit.Wing is { } wing)
            Logic.Wing.EquipWingObject(hero, wing.ZParamID, outfit.DisplayWingID, Constants.HERO_LAYER_NAME, null);
        foreach (var costume in Logic.Costume.ConvertValidCostumeData(hero, outfit.Costumes) ?? [])
            Logic.Costume.EquipCostume(
                costume.ZParamID,
                outfit.Items,
                hero,
                isChangeAnimatorController: false,
                costume.EnchantLevel,
                isMyHero: true,
                null
            );
        if (outfit.Ride is { } ride)
            Logic.Ride.LoadRide(hero, ride, hero.get().GetDisplayRideInfo(), false);
        if (outfit.Fairy is { } fairy)
            Logic.Fairy.EquipFairy(hero, fairy, isImmediateInit: false, isPlayFx: false);
    }

    private HeroRef CreateOwnHero(int unitIdx, HeroData data, bool async, ModelLoadCompleteCallback? loaded)
    {
        var reference = UnitCreator.createHero(
            unitIdx,
            data,
            async,
            false,
            Logic.Items.IsHelmetViewing(unitIdx),
            loaded
        );
        reference.InWorld()?.setRenderTicket(UnitRenderManager.requestGoldTicket());
        reference.InWorld()?.SetFieldUnit();
        return reference;
    }

    private void GiveOwnBrain(HeroRef reference, Skill.PropertyContainer skills)
    {
        var controller = new HeroController();
        controller.setControllUnit(reference);
        controller.setNormalAttackSkill(skills.getNormalAttackList());
        controller.Reset(false);

        var brain = Auto.Factory.CreateSubHero(reference, skills, controller);
        reference.get().SetSubAI(brain);
        brain?.Enable();
        _sub_skill_property_container_list.Add(skills);
    }

    private void _spawnHero(HeroRef reference, HeroPlacement place)
    {
        var hero = reference.get();
        hero.setPosition(place.Position with { Y = Utility.getHeightOnNavi(place.Position.X, place.Position.Z) });

        var agent = MoveAgentCreator.create(Config.HeroRadius, moveAgentRoot, reference, place.Layer);
        agent.setSpeed(hero.getMoveSpeed());
        agent.collidePriority(place.Priority);
        agent.obstacleAvoidType(place.Avoidance);
        agent.setAreaMask(place.AreaMask);

        hero.SetStandingLandType(DefaultLandType);
        hero.SetAllianceType(place.Alliance);
        hero.setMoveAgent(agent);
        hero.setDirection(place.Direction, true);
        hero.setState(UnitState.Type.Idle);
        hero.attachEncircleFormation();
        hero.attachBoneEffector();
        hero.setLayer(place.Layer);
        hero.setSynchronizer(Network.Synchronizer.Creator.createReplay(reference));
        UnitTagManager.Instance?.AddUnitTag(reference);
    }
}
