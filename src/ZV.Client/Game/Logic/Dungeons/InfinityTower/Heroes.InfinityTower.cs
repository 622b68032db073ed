using Shared;
using ZV.UI;

namespace ZV.Logic;

// In the infinity tower the account's other heroes fight alongside, run by the client.
public static partial class Heroes
{
    private const float EverywhereRange = 2147483648;

    /// <summary>
    /// The played hero, the others from the highest level down, then a placeholder for each class not created.
    /// </summary>
    public static List<HeroSimpleData2> SortAndComplete(_ID_Hero currentHeroId, List<HeroSimpleData2> haveHeroList) =>
        [
            .. haveHeroList
                .OrderByDescending(hero => hero.ZParamID == (int)currentHeroId)
                .ThenByDescending(hero => hero.Level)
                .ThenBy(hero => hero.ZParamID),
            .. HeroClass
                .All.Where(heroClass => !haveHeroList.Exists(hero => hero.ZParamID == (int)heroClass.ID))
                .Select(heroClass => new HeroSimpleData2
                {
                    ZParamID = (int)heroClass.ID,
                    HeroName = GetHeroClassName(heroClass.ID, 0),
                }),
        ];

    public static int GetInfinityTowerHeroIndex(_ID_Hero heroZparamID)
    {
        var index = HeroClass.All.FindIndex(heroClass => heroClass.ID == heroZparamID);
        if (index < 0)
            Logger.error("_GetInfinityTowerHeroIndex::여기로 오는건 심각한 문제??? {0}", heroZparamID);
        return index;
    }

    public static void Received_SubHeroDatas(List<SubHeroData> subHeroDatas)
    {
        WorldScreen.MemberList?.DestroyAll();
        var unitIdx = UnitManager.Instance.getAllHeroes().Count + Constants.GHOST_UNIT_IDX;
        var others = SortAndComplete(Me.CurrentHeroID, Me.CurrentHeroList).Skip(1);
        foreach (var entry in others.Where(entry => entry.HIDX != 0 || entry.Level != 0))
        {
            if (subHeroDatas.Find(companion => companion.ZParamID == entry.ZParamID) is { } companion)
                SpawnCompanion(unitIdx++, entry, companion);
            else
                Logger.error(
                    "캐선창에서 받은 서브히어로 ID가 서버에서 받은 리스트에 없다!!!! {0}",
                    (_ID_Hero)entry.ZParamID
                );
        }
    }

    public static void Received_RevivalSubHero(Error_Revival revivalResult)
    {
        if (revivalResult != Error_Revival.Sucess)
            Logger.error("Received_RevivalSubHero 서버에러 : {0}", revivalResult);
    }

    public static void Request_InfinityDungeonClearInfos(Action? callback) => Server.Req_InfinityDungeonInfo(callback);

    public static void Received_InfinityDungeonInfo(int clearStage, int battlePower)
    {
        Me.CurrentInfinityTowerFloor = Math.Min(clearStage + 1, ZParam.FindLastFloor_InifintyTower());
        Me.TotalCharacterBattlePower = battlePower;
    }

    internal static void CastTowerPassives(HeroRef caster)
    {
        foreach (var skill in TowerPassivesOf(caster.get()))
        {
            var casting = CastingInfo.create(caster, caster.get().getDirection(), EverywhereRange, EverywhereRange);
            Skill.Executor.execute(
                caster,
                casting,
                skill,
                startCoolTime: false,
                stop_moving: false,
                Skill.Object.EffectProcessType.Self
            );
        }
    }

    private static void SpawnCompanion(int unitIdx, HeroSimpleData2 entry, SubHeroData companion)
    {
        if (Design.GetData_Hero(entry.ZParamID) is not { } row)
            return;

        var heroID = (_ID_Hero)entry.ZParamID;
        var record = RecordOf(entry, companion);
        var start = AreaManager.Instance.getStartPoint(Me.CurrentAlliance);
        if (start is null)
            Logger.error("서브 히어로를 위치시킬 start point를 찾지 못함");

        var skills = Skill.PropertyContainer.Create(heroID, companion.Skills, record.SkillQuickSlotZParamIDs);
        skills.Set_InfinityTower_Skills(
            heroID,
            [(_ID_Skill)row.Expedition_Skill_Active, (_ID_Skill)row.Expedition_Skill_Passive]
        );
        var spawned = World.Instance.SpawnSubHero(
            unitIdx,
            record,
            new(
                start?.Transform.Position ?? default,
                start?.Transform.Forward ?? default,
                Constants.HERO_LAYER_NAME,
                Utility.GetAreaMask(Me.CurrentFactionType),
                Me.CurrentAlliance,
                MoveAgent.CollidePriority.Low,
                AvoidanceQuality.NoObstacleAvoidance
            ),
            new(
                record.EquippedItemList,
                entry.EquippedWingData,
                entry.EquippedDisplayWing?.First ?? 0,
                Ride: null,
                entry.EquippedFairyList.Find(fairy => fairy.IsEquipped),
                entry.EquippedCostumeList
            ),
            async: true,
            skills
        );
        if (spawned?.InWorld() is not { } hero)
            return;

        hero.OptionSkillDatas_For_Sub = companion.UniqueSkills;
        companion.UniqueSkills.ForEach(skill => skills.UpdateSkillProperty((_ID_Skill)skill.ZParamID, 1));
        DressCompanion(spawned, entry);
        World.Instance.getGameMode()?.unitAppear(spawned);
        RefreshUI.CreateUnitlabel(spawned, 0, 0, null);
        ListCompanion(hero, entry);
        Wing.SetWingViewing(unitIdx, IsShown(heroID, GameOptionType.Option_Game_WingView));
        Items.SetHelmetViewing(unitIdx, IsShown(heroID, GameOptionType.Option_Game_HelmetView));
    }

    private static HeroData RecordOf(HeroSimpleData2 entry, SubHeroData companion) =>
        new()
        {
            HIDX = entry.HIDX,
            ZParamID = entry.ZParamID,
            HeroName = entry.HeroName,
            AllianceType = entry.AllianceType,
            Level = (short)entry.Level,
            Exp = entry.Exp,
            LastZoneZParamID = entry.LastZoneZParamID,
            EquippedItemList = entry.EquippedItemList,
            BattlePower = entry.BattlePower,
            HeroShapeData = entry.HeroShapeData,
            SkillQuickSlotZParamIDs =
                companion.SkillQuickSlots.Count > 0
                    ? companion.SkillQuickSlots
                    : [.. new int[Constants.QUICKSLOT_SKILL_COUNT]],
            SkillDataList = companion.Skills,
            FactionGroupType = (byte)Me.CurrentFactionType,
        };

    private static void DressCompanion(HeroRef hero, HeroSimpleData2 entry) =>
        hero.get()
            .ReservedDNADescription(
                entry.HeroShapeData,
                () =>
                {
                    if (hero.InWorld() is { } wearer && Items.IsHelmetViewing(wearer.UnitIdx))
                        ItemHelper.PutOnHelmet(hero, entry.EquippedItemList, async: true);
                }
            );

    private static void ListCompanion(Hero hero, HeroSimpleData2 entry)
    {
        if (WorldScreen.MemberList is { } list)
        {
            var portrait = list.AddPartyMember(entry.HIDX, hero.HeroID, 0, entry.Level, entry.HeroName);
            list.RefreshPlayerState(entry.HIDX, hero.getMaxHP(), hero.getMaxHP(), true);
            portrait.SetTouchCallback(_OnTouchSubHeroPortrait);
        }
        if (
            World.Instance.getSkillPropertyContainer(hero.HeroID)?.Get_InfinityTower_ActiveSkillProperty(hero.HeroID) is
            { } active
        )
            WorldScreen.SkillButtons?.SetInfinityTowerSkillQuickslotIcon(
                GetInfinityTowerHeroIndex(hero.HeroID),
                active.ID,
                0
            );
    }

    private static bool IsShown(_ID_Hero heroID, GameOptionType option) =>
        Preferences.GetInt(Options.GetOptionKey(option, heroID), 1) == 1;

    private static void _OnTouchSubHeroPortrait(long touchHeroIdx)
    {
        if (HeroWith(touchHeroIdx) is not { } hero)
        {
            Logger.error("서브히어로 부활시키려고 portrait 눌렀는데 유닛매니저에 없네..!!!, {0}", touchHeroIdx);
            return;
        }
        if (!hero.isCorpse() || hero.ReviveInfo is not null)
            return;

        var listPrice = _GetReviveCost((Mode<GameMode.Dungeon_Single>()?.ReviveCount_SubHero ?? 0) + 1);
        var price = (int)((float)listPrice * Constant(_ID_ShareConstant.EXPEDITION_REVIVECOST_RATECT) / 100);
        if (WorldScreen.CreatePopup<SubHeroReviveUI>(Constants.DEPTH_DIE_AND_REVIVE) is not { } popup)
        {
            Logger.error("서브 히어로 부활창을 못 만들었다~~~~");
            return;
        }

        popup.init(CurrencyType.Dia, price, T_POPUP_EXPEDITION_SUBHERO_REVIVE_NOTICE.Text(), true);
        popup.setButtonInfo(true, () => ReviveCompanion(hero, price));
    }

    // The companion stands up without waiting for the answer.
    private static void ReviveCompanion(Hero hero, int price)
    {
        if (Holdings.Of(CurrencyType.Dia) < price)
            return;

        Server.Req_RevivalSubHero(price);
        ReceiveOtherHeroRevival(hero.UnitIdx, hero.getPosition(), hero.getDirection(), hero.getMaxHP());
        WorldScreen.MemberList?.RefreshPlayerState(hero.HeroIdx, hero.getMaxHP(), hero.getMaxHP(), true);
        SwitchTowerSkill(hero, alive: true);
    }

    private static void SwitchTowerSkill(Hero hero, bool alive) =>
        WorldScreen.Widget<WigSubHeroSkillQuickSlot>()?.StateChange(GetInfinityTowerHeroIndex(hero.HeroID), alive);

    private static List<Skill.Property> TowerPassivesOf(Hero hero) =>
        World
            .Instance.getSkillPropertyContainer(hero.SubHero ? hero.HeroID : 0)
            ?.Get_InfinityTower_AllPassiveSkillProperty()
        ?? [];

    private static void WithdrawTowerPassives(Hero fallen)
    {
        foreach (var skill in TowerPassivesOf(fallen))
        {
            if (skill.getEffects(0) is not [{ EffectParams_INT: [var buffID, ..] }, ..])
                continue;

            foreach (var hero in UnitManager.Instance.Heroes)
                hero.getBuffManager().deactivate((_ID_Buff)buffID);
        }
    }
}
