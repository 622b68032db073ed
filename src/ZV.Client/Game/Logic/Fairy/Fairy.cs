using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>Guardian fairies. Owning one gives stats; the equipped one follows its hero and casts skills.</summary>
public static partial class Fairy
{
    /// <summary>The fairy window keeps its equip buttons disabled until then.</summary>
    public static DateTime activeToggleEquipTime;

    private static FairyData? Equipped => Me.FairyContainer.EquippedFairyInfo?.DBData;

    public static void prepare() => Me.FairyContainer.Init();

    public static void ResGetFairyList(List<FairyData> fairyDatas, bool reward = false)
    {
        var before = MainHero.Power;
        fairyDatas.ForEach(Me.FairyContainer.UpdateFairy);
        ApplyStat(isNeedCalculate: true);
        if (!reward || fairyDatas.Count == 0)
            return;

        fairyDatas.ForEach(fairy => _showAcquireAlarm(fairy, before, MainHero.Power));
        BadgeManager.Remember(BadgeType.Fairy, fairyDatas.Select(fairy => fairy.ZParamID));
        CheckBadge();
    }

    public static void ApplyStat(bool isNeedCalculate)
    {
        if (MyHero is null)
            return;

        MainHero.Change(Me.FairyContainer.TotalPossessionStat, add: false);
        Me.FairyContainer.CalcTotalPossessionStat();
        MainHero.Change(Me.FairyContainer.TotalPossessionStat, add: true);
        if (isNeedCalculate)
            MainHero.Recalculate();
    }

    public static void ResetStat() => Me.FairyContainer.TotalPossessionStat.Clear();

    public static void ApplyStatAfterMapLoading()
    {
        ResetStat();
        ApplyStat(isNeedCalculate: false);
    }

    public static void CheckBadge() =>
        WorldScreen.Menu?.SetBadge(
            WinID.Fairy,
            BadgeState.Of(
                Me.FairyContainer.FairyInfos.Exists(fairy => fairy.IsNewBadge),
                Me.FairyContainer.FairyInfos.Exists(fairy => fairy.IsActiveBadge)
            )
        );

    /// <summary>
    /// How much of a food a fairy takes at once. The last piece may overshoot the energy that is missing.
    /// </summary>
    /// <param name="pieces">What it is given already.</param>
    public static int PiecesItTakes(int feedValue, int missingEnergy, int pieces) =>
        Math.Min(
            (int)MathF.Ceiling((float)missingEnergy / feedValue),
            SharedConstants.FAIRY_FEED_ITEM_MAX_COUNT - pieces
        );

    /// <summary>Where to get the fairy or its pieces, which its one level without a gold price names.</summary>
    public static void ObtainCourse(int selected_fairy_id, out List<MaterialGetNode> material_get_node_list)
    {
        material_get_node_list = [];
        if (
            Design
                .GetAllData_FairyLevelInfo()
                .Values.FirstOrDefault(row => row.GroupID == selected_fairy_id && row.NeedEnchantGoldCost == 0) is
            { NeedEnchantItemID_01: >= 0 } obtaining
        )
            material_get_node_list = MaterialGetNode.For(selected_fairy_id, obtaining.NeedEnchantItemID_01);
        else
            Logger.error("해당 수호요정을 소환하기 위한 아이템 ID가 유효하지 않습니다.");
    }

    public static void EquipFairy(UnitRef? unit, FairyData? equippedFairyData, bool isImmediateInit, bool isPlayFx)
    {
        if (
            equippedFairyData is null
            || unit.InWorld() is not Hero hero
            || Design.GetData_Fairy(equippedFairyData.ZParamID) is not { } row
        )
            return;

        FairyInfo fairy = new(row, Me.FairyContainer.FairyGradeInfos.GetValueOrDefault(row.ID, []))
        {
            DBData = equippedFairyData,
        };
        FairyObject model = new(new(hero), fairy.ModelPrefabName, null);
        model.SetStartFx(isPlayFx);
        hero.EquipFairy(model);
    }

    public static void UnEquipFairy(UnitRef? unit, bool isPlayFx) => (unit.InWorld() as Hero)?.UnEquipFairy(isPlayFx);

    public static void Send_EquippedFairy(int actorUnitIdx, FairyData fairyData)
    {
        var unit = new UnitRef(UnitWith(actorUnitIdx));
        if (fairyData.IsEquipped)
            EquipFairy(unit, fairyData, false, isPlayFx: true);
        else
            UnEquipFairy(unit, isPlayFx: true);
    }

    public static void Send_SyncEnchantEvolutionFairy(int actorUnitIdx, FairyData fairyData) =>
        EquipFairy(new(UnitWith(actorUnitIdx)), fairyData, false, isPlayFx: false);

    public static void Send_Fairy_StartSkill(FairyAttackData attackData)
    {
        if (UnitWith(attackData.HeroObjectIdx) is not Hero hero)
            return;
        if (Design.GetData_Skill(attackData.SkillZParamID) is { } skill)
            hero.StartSkill(skill);
        if (IsMyHero(hero))
            Equipped?.energy = attackData.Energy;
    }

    public static void ShowFairySkillInfoPopup(FairySkillInfo fairySkillInfo, Vector3 position, Vector2 offset)
    {
        var missing =
            Here is null ? "World.Instance"
            : WorldScreen.Main is not { } ui ? "World.Instance.getMainUI()"
            : ui.GetWindowManager() is null ? "World.Instance.getMainUI().GetWindowManager()"
            : WorldScreen.TopWindow is null ? "World.Instance.getMainUI().GetWindowManager().GetTopWindow()"
            : null;
        if (missing is not null)
            Logger.error("수호요정 스킬팝업 열기 오류 - {0} = null", missing);
        else
            WorldScreen
                .CreatePopup<FairySkillToolTip>(Constants.DEPTH_FAIRY_SKILL_TOOLTIP)
                ?.SetSkillInfo(fairySkillInfo, position, offset);
    }

    private static void _showAcquireAlarm(FairyData newData, int prevBattlePower, int currBattlePower)
    {
        if (Design.GetData_Fairy(newData.ZParamID) is not { } row)
            return;

        Prompts.AnnounceAcquired(Names.Fairy(row.ID), row.IconName, T_ALARM_ACQUIRE_CONTENTS_FAIRY);
        MainHero.ShowPowerRise(prevBattlePower, currBattlePower);
    }
}
