using ZV.UI;

namespace ZV;

// Places the player's hero on a new map, and hands over its possessions and its controls.
public sealed partial class World
{
    private const float CameraLookDistance = 0.5f;

    private static Data_RideInfo? LoadedRide =>
        Me.RideContainer.EquippedRideData is { IsLoad: true } ride ? Design.GetData_RideInfo(ride.ZParamID) : null;

    /// <summary>Where the hero starts on a map: the given position on a field, otherwise a point of the map.</summary>
    internal static (Vector3 Position, Vector3 Direction) FindSpawn(ChangeMapInfo map, AllianceType alliance)
    {
        var position = float.IsFinite(map.SpawnPoint.LengthSquared()) ? map.SpawnPoint : Vector3.Zero;
        if (map.MapType == MapType.Dungeon || position is { X: 0, Z: 0 })
        {
            var areas = AreaManager.Instance;
            if ((areas.getArea<Area_Point>(map.SpawnAreaName) ?? areas.getStartPoint(alliance)) is { } point)
                return (point.getPosition(), point.getDirection());

            Logger.error(
                "맵에서 시작할 Point가 없다. 진영-{0}, 맵 이름-{1}, Point-{2}",
                alliance,
                map.MapName,
                map.SpawnAreaName
            );
        }
        return (position, map.SpawnDirection.Normalized);
    }

    private static HeroOutfit OwnOutfit() =>
        new(
            MyHeroData.EquippedItemList,
            Me.WingContainer.GetEquippedWing()?.GetSharedWingData(),
            (int)Me.WingContainer.DISPLAY_WING_ID,
            LoadedRide,
            Me.FairyContainer.EquippedFairyInfo?.DBData,
            Me.CostumeContainer.GetEquippedCostumeData()
        );

    /// <summary>What equipment and passive cards give.</summary>
    private static List<ItemStatInfo> StatsOfGear() =>
        [.. ItemHelper.StatsOfWorn(Holdings.Bag.refEquipItemList), .. Logic.PassiveCard.Stats];

    private static void SetUpSecondClassPreview()
    {
        var heroClass = Logic.HeroClass.Of(Me.CurrentHeroID)?.AssetName;
        var chest = heroClass is null ? "" : $"{heroClass}/Armor_Costume/{heroClass}_costume_type14_P";
        HeroPortraitStudio.Instance.setupSecond(MyHeroData, chest);
    }

    private static void _mainHeroApplyStat(Hero hero, bool takesHealth)
    {
        Logic.Title.ApplyStatAfterMapLoading();
        Logic.Wing.ApplyStatAfterMapLoading();
        Logic.Costume.ApplyStatAfterMapLoading();
        Logic.Fairy.ApplyStatAfterMapLoading();
        Logic.SpellPattern.IncreaseStat();
        Logic.Collection.ApplyStatAfterMapLoading();
        Logic.Talisman.ApplyStatAfterMapLoading();
        Logic.Jewellery.ApplyStatAfterMapLoading();
        hero.getStat().calculate();
        hero.GetStatForBattlePower()?.calculate();
        if (takesHealth)
            hero.setHP(Math.Min(MyHeroData.HP, hero.getMaxHP()));
    }

    /// <summary>
    /// Takes over the hero that outlived a reconnection, or spawns one. False when there is no hero to play.
    /// </summary>
    private bool PlaceMainHero(out bool spawned)
    {
        spawned = !(AutoReconnEnterZone && ReclaimMainHero());
        if (spawned && !SpawnOwnHero())
            return false;

        var data = MyHeroData;
        Logic.ActiveSkill.UpdateSkillAndQuickSlotByLevelup(data.Level);
        MyHero!.ReservedDNADescription(data.HeroShapeData, PutHelmetBackOn);
        SetUnitContainer(_main_hero);
        return true;
    }

    private bool ReclaimMainHero()
    {
        _main_hero = UnitManager.Instance.getUnit(Me.CurrentUnitIdx).asHero();
        if (!Ref.check(_main_hero))
        {
            RemoveUnitsButNpcs();
            UnitManager.Instance.cleanupDisappeared();
            return false;
        }

        ItemHelper.equipItems(_main_hero, MyHeroData.EquippedItemList, true, null);
        _Decoration_Wing_Costume_Ride_Fairy(_main_hero, OwnOutfit());
        return true;
    }

    private bool SpawnOwnHero()
    {
        var (position, direction) = FindSpawn(CurrentMapInfo!, Me.CurrentAlliance);
        _main_hero =
            SpawnMainHero(
                Me.CurrentUnitIdx,
                MyHeroData,
                new(
                    position,
                    direction,
                    Constants.HERO_LAYER_NAME,
                    Utility.GetAreaMask(Me.CurrentFactionType),
                    Me.CurrentAlliance,
                    MoveAgent.CollidePriority.Mid,
                    AvoidanceQuality.HighQualityObstacleAvoidance
                ),
                OwnOutfit(),
                async: true,
                heroLoadCompleted
            ) ?? HeroRef.Null;
        if (!Ref.check(_main_hero))
        {
            Logger.error("메인 히어로 유닛 생성 실패, unit_idx:{0}/{1}", Me.CurrentUnitIdx, MyHeroData.HeroName);
            return false;
        }

        if (Logic.Alliance.MapShowsClassEffects)
            Logic.Alliance.SetAllianceFX(_main_hero, Me.CurrentHeroAllianceData.ClassesZParamID);
        return true;
    }

    // Applying the hero's looks brings the hair back.
    private void PutHelmetBackOn()
    {
        if (Logic.Items.IsHelmetViewing(Me.CurrentUnitIdx))
            ItemHelper.PutOnHelmet(_main_hero, MyHeroData.EquippedItemList, async: false);
    }

    private void ConnectMainHero(Hero hero, bool respawnedAfterReconnection)
    {
        var saved = respawnedAfterReconnection ? _battlePowerStat_For_AutoReconnection : null;
        _battlePowerStat_For_AutoReconnection = null;
        hero.InitBattlePowerStat(saved);
        if (saved is not null)
        {
            hero.setStat(saved.clone());
            // Riding speed adds no battle power, and so is not among what was saved.
            hero.getStat().Change(MainHero.LinesOf(Me.RideContainer.LoadStat), add: true);
            hero.setHP(Math.Min(MyHeroData.HP, hero.getMaxHP()));
        }

        hero.ClearTargetChangeCallback();
        hero.AddTargetChanged(TargetUnitManager.SetTargetUnit);
        hero.AddTargetChanged(Logic.TargetAutoDisplay.OnTargetChanged);
        hero.getBuffManager().SetBuffActiveCallback(Logic.ActiveSkill.CheckBuff);
        _attachMainLight(hero);
    }

    private void _attachMainLight(Hero hero)
    {
        if (Scenes.FindWithTag("UNIT_LIGHT") is { } light)
            _light_effector?.attachUnitHighLight(light, hero.getRootObject());
    }

    private void ApplyPossessions(Hero hero, bool normalLoad)
    {
        var passives = MyHeroData.PassiveDataList;
        Logic.PassiveSkill.SetPassiveSkillEffect(_main_hero, passives, false);
        Me.PassiveContainer.PassiveApplyComplete = passives.Count == SharedConstants.PASSIVE_SET_COUNT;
        if (normalLoad)
        {
            _setupItemsAfterMapLoading(hero);
            Logic.Ride.ApplyStatAfterMapLoading();
        }
        else
        {
            // The server may have changed these, and its answer been lost.
            var present = StatsOfGear();
            foreach (var table in (UnitStat?[])[hero.getStat(), hero.GetStatForBattlePower()])
            {
                table?.Change(_statsOfGear, add: false);
                table?.Change(present, add: true);
            }
        }
        // Where the server judges the blows, they went on falling while the connection was lost.
        _mainHeroApplyStat(hero, takesHealth: normalLoad || getCurrentNetworkMode() == Network.Mode.Multi);
        _main_skill_property_container?.CalcTotalSkillAniLength(_main_hero);
    }

    private void _setupItemsAfterMapLoading(Hero hero)
    {
        var equipped = Holdings.Bag.refEquipItemList;
        var dressed = Logic.Costume.IsWear_SecondClassCostume(_main_hero);
        List<Data_Item> visible = [];
        foreach (var item in equipped)
        {
            if (Design.GetData_Item(item.ZParamID) is not { Main: IC_Main_Equipment } row)
                continue;

            if (!dressed && !Logic.Costume.IsEquippedCostume(item))
                visible.Add(row);
            ItemHelper.ChangeStatByEquipment(_main_hero, item);
        }

        ItemHelper.equipItems(_main_hero, visible, true, null);
        ItemHelper.ChangeStatBySetItem(hero.getStat(), hero.GetStatForBattlePower(), equipped, true);
    }

    private void _SetMagicStoneToggle()
    {
        if (WorldScreen.QuickSlotBar is not { } slots)
            return;

        slots.RefreshAll(Holdings.QuickSlots);
        var inUse = slots.GetItemQuickslotBtn(ItemHelper.MagicStoneSlot)?.IsUsingMagicStone() == true;
        Logic.Items.ReqUseItem_MagicStone(inUse ? Holdings.MagicStone : 0);
    }

    private void ApplyAccountBonuses(bool normalLoad)
    {
        var level = MyHeroData.Level;
        if (normalLoad)
        {
            Logic.HallOfHero.ApplyHallOfHeroBonusStat(_main_hero, 0, level, true);
            Logic.PassiveCard.ApplyPassiveCardStat(true);
        }
        if (Logic.HallOfHero.IsHallOfHeroBonusApplied(level))
            Buff.Manager.AddSelfBuff(_main_hero, Buff.SelfProcessBuffType.Awaken);
    }

    private void TakeControl(Hero hero)
    {
        if (Me.CurrentHeroID == _ID_Hero.H_Assassin)
            hero.disableBaseSpringBones();
        hero.getBoneEffector()
            ?.enableCameraLookupFeature(CameraAnchor.Instance.CurrentCamera?.SceneObject, CameraLookDistance);
        HeroController.Instance.setControllUnit(_main_hero);

        if (MyHeroData.SecondClassID != 0 && _main_skill_property_container is { ChangedSecondClass: false })
            Logic.ChangeClass.ChangeSecondClassSkill();
    }
}
