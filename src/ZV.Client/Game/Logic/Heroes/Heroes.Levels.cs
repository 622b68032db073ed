using Shared;

namespace ZV.Logic;

// A unit's level is its ordinary level plus its beyond level; the account keeps the two apart.
public static partial class Heroes
{
    /// <summary>The bound of a range that the tables do not have.</summary>
    public const int NoExp = -1;

    private static readonly (int Level, DBFlagPerAccount Flag)[] _milestones =
    [
        (40, DBFlagPerAccount.FLAG_Level40),
        (20, DBFlagPerAccount.FLAG_Level20),
    ];

    internal static int TopOrdinaryLevel => Design.GetAllData_ExpTable().Count;

    // The result screen applies the levels gained at a dungeon's end.
    private static bool HasDungeonEnded =>
        IsSingleDungeonOver
        || Mode<GameMode.Dungeon_Elite>() is { _gameEnd: true }
        || Mode<GameMode.MultiRaid>()?.IsGameEnd() == true;

    private static bool IsSingleDungeonOver => Mode<GameMode.Dungeon_Single>()?.IsExistOverReason() == true;

    public static void ReceiveExpAndLevel(ExpLevelData heroData, bool isShowFX)
    {
        var (unitIdx, level) = (heroData.ObjectIdx, heroData.HeroLevel + heroData.BeyondLevel);
        if (unitIdx != Me.CurrentUnitIdx)
        {
            if (!heroLevelup(unitIdx, level, isShowFX))
                heroAwakenLevelup(unitIdx, heroData.AwakenLevel, heroData.AwakenExp, isShowFX);
            return;
        }

        StoreExperience(heroData);
        if (HasDungeonEnded)
            return;

        heroLevelup(unitIdx, level, isShowFX);
        heroAwakenLevelup(unitIdx, heroData.AwakenLevel, heroData.AwakenExp, isShowFX);
        refreshMainHeroLevelAndExp(isShowFX);
    }

    /// <summary>For those who stay after a dungeon's end: shows at once what its result held back.</summary>
    public static void ApplyHeldLevel()
    {
        if (MyHero is not { } hero)
            return;

        heroLevelup(hero.UnitIdx, Me.CurrentHeroTotalLevel, false);
        refreshMainHeroLevelAndExp(true);
    }

    public static void ReceiveDungeonResult(GameResult result)
    {
        ReceiveExpAndLevel(result.ExpLevelData, false);
        var action = Design.GetData_DungeonInfo(result.DungeonZParamID)?.Action_id ?? 0;
        Items.updateCurrency(result.CostDatas, (_ID_XRL_Action_ID)action);
        Items.updateItems(result.UpdateItems);
    }

    public static void rewardMonsterKill(int total_exp)
    {
        MyHeroData.Exp = total_exp;
        if (MyHero is not { } hero)
            return;

        hero.setExp(total_exp);
        RefreshUI.mainHeroAssets();
        refreshMainHeroLevelAndExp(true);
    }

    public static void receivedHeroLevelupReward(int level, int total_exp, List<CostData> costs, List<ItemData> items)
    {
        MyHero?.setExp(total_exp);
        Items.updateCurrency(costs, XRL_ACTION_LEVEL_UP);
        Items.updateItems(items);
        if (MyHero is { } hero)
            heroLevelup(hero.UnitIdx, (short)level, true);
        refreshMainHeroLevelAndExp(true);
    }

    /// <summary>
    /// Only ever raises a level. False when nothing changed, and when the player's hero has reached the cap.
    /// </summary>
    public static bool heroLevelup(int unit_idx, int level, bool isShowFX)
    {
        if (UnitWith(unit_idx) is not Hero hero || hero.GetOriginalLevel() >= level)
            return false;

        int previous = hero.GetOriginalLevel();
        hero.SetOriginalLevel((short)level);
        var member = Me.PartyDataContainer.GetMemberData(hero.HeroIdx);
        member?.heroLv = level;
        if (IsMyHero(hero))
        {
            LevelUpMainHero(hero, previous, level, isShowFX);
            return level < Account.GetHeroMaxLevel();
        }

        hero.setLevel(level, true);
        if (isShowFX)
            _heroLevelupFX(hero);
        if (member is not null)
            Party.UpdatePartyPortraitLv(hero.HeroIdx, level);
        hero.resetHP();
        return true;
    }

    public static void heroAwakenLevelup(int unit_idx, int level, long exp, bool isShowFX)
    {
        if (level < 1 || UnitWith(unit_idx) is not Hero hero)
            return;

        if (IsMyHero(hero))
        {
            if (Me.AwakenData.AwakenLevel >= level)
                return;

            Me.AwakenData.AwakenLevel = level;
            HallOfHero.UpdateAwakenLevelUI(level, exp);
            HallOfHero.UpdateHallOfHeroSlotsUI();
            if (isShowFX && hero.getLevel() >= TopOrdinaryLevel)
                CoroutineDelegate.Instance.When(
                    () => Ui?.AlarmPopupManager?.IsInSight == true,
                    () => heroAwakenLevelupEffect(true, NoLevel)
                );
        }
        else if (isShowFX)
        {
            _heroAwakenLevelupFX(hero);
        }
        hero.resetHP();
    }

    /// <summary>The total experience at which the level ends.</summary>
    public static int GetHeroExp(int level) => level < 1 ? 0 : Design.GetData_ExpTable(level)?.Exp ?? NoExp;

    public static long GetHeroBeyondExp(int level) =>
        Design
            .GetAllData_BeyondLevel()
            .Values.TakeWhile(row => row.Level <= level)
            .Sum(row => (long)row.DemandBeyondExp);

    /// <summary>The experience that leads through the level; 0 for one that the tables do not have.</summary>
    internal static int SpanOf(int level)
    {
        if (level >= TopOrdinaryLevel)
            return Design.GetData_BeyondLevel(level - TopOrdinaryLevel)?.DemandBeyondExp ?? 0;

        GetStartAndEndExp(level, out var start, out var end);
        return end - start;
    }

    public static void GetStartAndEndExp(int heroDataLevel, out int startExp, out int endExp)
    {
        startExp = Math.Max(0, GetHeroExp(heroDataLevel - 1));
        endExp = Design.GetData_ExpTable(heroDataLevel)?.Exp ?? NoExp;
    }

    public static void GetBeyondStartAndEndExp(int heroDataLevel, out long startBeyondExp, out long endBeyondExp)
    {
        var beyond = heroDataLevel - TopOrdinaryLevel;
        startBeyondExp = beyond <= 0 ? 0 : GetHeroBeyondExp(beyond - 1);
        endBeyondExp = heroDataLevel > Account.GetHeroMaxLevel() ? NoExp : GetHeroBeyondExp(beyond);
    }

    private static void StoreExperience(ExpLevelData data)
    {
        (MyHeroData.Level, MyHeroData.BeyondLevel) = ((short)data.HeroLevel, data.BeyondLevel);
        (MyHeroData.Exp, MyHeroData.BeyondExp) = (data.HeroExp, data.BeyondExp);
        if (MyHeroEntry is { } entry)
        {
            (entry.Level, entry.BeyondLevel) = ((short)data.HeroLevel, data.BeyondLevel);
            (entry.Exp, entry.BeyondExp) = (data.HeroExp, data.BeyondExp);
        }
        MyHero?.setExp(data.HeroExp);
        MyHero?.setBeyondExp(data.BeyondExp);
        Me.AwakenData.AwakenExp = data.AwakenExp;
        HallOfHero.UpdateAwakenLevelUI(data.AwakenLevel, data.AwakenExp);
        HallOfHero.UpdateHallOfHeroSlotsUI();
    }

    private static void LevelUpMainHero(Hero hero, int previous, int level, bool isShowFX)
    {
        var reference = new HeroRef(hero);
        Ui?.AlaramPopupTimeCheckManager?.UpdateOpenEvent();
        var powerBefore = MainHero.Power;
        hero.setLevel(level, true);
        if (isShowFX)
            CoroutineDelegate.Instance.When(
                () => Ui?.AlarmPopupManager?.IsInSight == true,
                () => heroLevelupEffect(true, NoLevel)
            );
        Shop.ReqCHPayRoleInfo(ZaltPlayerInfo.WqInfoType.CHARACTER_LEVELUP, null);

        HallOfHero.ApplyHallOfHeroBonusStat(reference, previous, level, born: false);
        if (HallOfHero.IsHallOfHeroBonusApplied(hero.getLevel()))
            Buff.Manager.AddSelfBuff(reference, Buff.SelfProcessBuffType.Awaken);
        else
            Buff.Manager.RemoveSelfBuff(reference, Buff.SelfProcessBuffType.Awaken);

        MyHeroData.Level = (short)Math.Min(level, TopOrdinaryLevel);
        ActiveSkill.UpdateSkillAndQuickSlotByLevelup(level);
        RefreshUI.quickslotLockState();
        ActiveSkill.RefreshSkillBadge();
        MessageCenter.Instance.Post(null, new Message_HeroLevelUp { HeroLevel = level });
        Quest.RetryRegisteredMainQuest();

        // The alarms of newly learnt skills wait for the popup, if there is one.
        MainHero.RecalculatePower();
        ActiveSkill.AlertLock = MainHero.Power > powerBefore;
        BattlePowerFX(powerBefore, MainHero.Power, () => ActiveSkill.AlertLock = false);
        hero.resetHP();
        RefreshUI.RefreshSkillChargeUI();
        ReportLevelUp(hero, level);
    }

    private static void ReportLevelUp(Hero hero, int level)
    {
        if (AnalyticsMain.Instance is { } analytics)
            analytics.SendLevelUpEvent(analytics.AttributionModule, (int)hero.HeroID, level);

        if (InField)
            BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_LevelUp, (short)level);
        else if (BMPopupManager.Instance?.CheckReserveBMPopupInfo is { } deferred)
            (deferred.IsLevelUp, deferred.Level) = (true, (short)level);

        foreach (var milestone in _milestones.Where(milestone => milestone.Level == level))
            MarkFirstTime(milestone.Flag);
    }

    private static void MarkFirstTime(DBFlagPerAccount flag)
    {
        if (!Me.readFlag(flag))
            Me.writeFlagAndSendPacket(flag, true);
    }
}
