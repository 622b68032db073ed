using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// The 3 x 3 board of passives. The player composes a choice, confirms it, and a full line adds a bonus skill.
/// </summary>
public static partial class PassiveSkill
{
    private const int LineCount = 8;

    private static readonly int[] _lineStartCells = [3, 6, 9, 3, 1, 2, 3, 1];

    internal static bool IsBoardOpen => MyHeroData.Level >= SharedConstants.PASSIVE_USE_HERO_LEVEL;

    private static List<PassiveData> Passives => MyHeroData.PassiveDataList;

    public static void prepare()
    {
        WigAbilityInfo.OnTouchPassiveSlotCallback = OnTouchPassiveSlotCallback;
        WigAbilitySkillList.OnTouchPassiveItemCallback = OnTouchPassiveItemCallback;
    }

    public static void OnTouchPassiveSlotCallback(PassiveData? passiveData)
    {
        if (passiveData is null)
            return;

        if (Me.PassiveContainer.PassiveApplyComplete)
            Me.PassiveContainer.PassiveSelectInfo = new(
                PassiveType.Stat,
                passiveData.ID,
                passiveData.Level,
                passiveData.AddLevel
            );
        else if (IsBoardOpen)
            Passives.RemoveAll(passive => passive.ID == passiveData.ID);
        else
            return;
        RefreshSkillWindowUI();
    }

    public static void OnTouchPassiveItemCallback(PassiveType type, int value)
    {
        var held = type == PassiveType.Stat ? Passives.Find(passive => passive.ID == value) : null;
        Me.PassiveContainer.PassiveSelectInfo = new(type, value, held?.Level ?? 0, held?.AddLevel ?? 0);
        if (!Me.PassiveContainer.PassiveApplyComplete && type == PassiveType.Stat && IsBoardOpen)
        {
            if (held is not null)
                Passives.Remove(held);
            else if (Passives.Count < SharedConstants.PASSIVE_SET_COUNT)
                Passives.Add(new() { ID = value });
        }
        RefreshSkillWindowUI();
    }

    public static void RefreshSkillWindowUI() => ActiveSkill.RefreshSkillWindow();

    /// <summary>Asks, then confirms the choice. The callback runs when the box has closed.</summary>
    public static void ReqSetPassiveSkills(Action? callback)
    {
        var needed = SharedConstants.PASSIVE_SET_COUNT;
        if (Passives.Count != needed)
        {
            Logger.error(
                "패시브 스킬 셋팅 오류 - passiveDataList.Count : {0} != SharedConstants.PASSIVE_SET_COUNT : {1}",
                Passives.Count,
                needed
            );
            return;
        }
        if (Points < needed)
        {
            Logger.error(
                "패시브 스킬 셋팅 오류 - 패시브 스킬 포인트가 {0}개 보다 더 적게 있다. 현재 패시브 스킬포인트 : {1},",
                needed,
                Points
            );
            return;
        }

        var ids = Passives.ConvertAll(passive => passive.ID);
        var question = IsBingo(ids) ? T_MB_MESSAGE_SKILL_PASSIVECONFIRMATION : T_MB_PASSIVE_SETPASSIVE_NOT_BONUSSKILL;
        Prompts
            .Ask(T_MB_TITLE_SKILL_PASSIVECONFIRMATION, question.Text(needed), () => Confirm(ids))
            ?.SetCallbackCloseFinished(callback);
    }

    public static bool IsBingo(List<int> passiveZParamIDList) =>
        passiveZParamIDList.Count >= 3 && GetBonusEffect(passiveZParamIDList) is not null;

    public static Data_PassiveBonusGroup? GetBonusEffect(List<int> passiveZparamIDList) =>
        Design
            .GetAllData_PassiveBonusGroup()
            .Values.FirstOrDefault(row => row.PassiveIDs.All(passiveZparamIDList.Contains));

    /// <param name="isResetPassiveEffect">
    /// False only for a hero that was just created, and so carries nothing to take off.
    /// </param>
    public static void SetPassiveSkillEffect(
        HeroRef? heroRef,
        List<PassiveData> passiveDatas,
        bool isResetPassiveEffect
    )
    {
        if (!Ref.check(heroRef))
            return;

        var worn = Me.PassiveContainer.GetPassiveEffectInfo(heroRef)?.dicStatEffect;
        if (isResetPassiveEffect)
            ResetPassiveSkillEffect(heroRef);
        else if (IsMyHero(heroRef))
            MySkills?.ClearPartySkill();

        PassiveEffectInfo effect = new();
        if (Here?.AutoReconnEnterZone == true)
        {
            // The hero lived through the reconnection with its stats; a later reset must still find them.
            effect.dicStatEffect = worn ?? [];
        }
        else
        {
            foreach (var passive in passiveDatas)
            {
                if (Design.GetData_Passive(passive.ID) is { } row)
                    effect.dicStatEffect.AddStat(
                        (_ID_StatInfo)row.StatType,
                        row.StatValue * (passive.Level + passive.AddLevel)
                    );
            }
            ChangeStats(heroRef, effect, add: true);
        }

        var ids = passiveDatas.ConvertAll(passive => passive.ID);
        if (IsBingo(ids) && GetBonusEffect(ids) is { } bonus)
        {
            effect.skillID = (_ID_Skill)bonus.BonusSkill;
            if (bonus.IsPassiveSkill == 1)
                Skill.Executor.execute(
                    heroRef,
                    CastingInfo.createForceTarget(heroRef, heroRef),
                    effect.skillID,
                    startCoolTime: true,
                    stop_moving: true,
                    Main.PlayWithoutServer ? Skill.Object.EffectProcessType.Self : Skill.Object.EffectProcessType.None,
                    0,
                    null
                );
            else if (IsMyHero(heroRef))
                MySkills?.SetPartySkill(effect.skillID);
        }
        Me.PassiveContainer.SetPassiveEffectInfo(heroRef, effect);
    }

    public static void ResetPassiveSkillEffect(HeroRef? heroRef)
    {
        if (heroRef?.InWorld() is not { } hero)
            return;

        if (Me.PassiveContainer.GetPassiveEffectInfo(heroRef) is { } effect)
        {
            ChangeStats(heroRef, effect, add: false);
            if (Main.PlayWithoutServer)
                EndBonus(hero, effect.skillID);
        }
        Me.PassiveContainer.RemovePassiveEffectInfo(heroRef);
        if (IsMyHero(hero))
            MySkills?.ClearPartySkill();
    }

    public static void SetPassiveAddLevelDataSync(List<PassiveData> passiveDataList)
    {
        foreach (var passive in Passives)
            passive.AddLevel = passiveDataList.Find(synced => synced.ID == passive.ID)?.AddLevel ?? 0;
    }

    public static void Send_UpdatePassiveSkills(int unitIdx, List<PassiveData> passiveDatas)
    {
        if (unitIdx == Me.CurrentUnitIdx)
            SetPassiveAddLevelDataSync(passiveDatas);
        SetPassiveSkillEffect(new(UnitWith(unitIdx) as Hero), passiveDatas, true);
    }

    /// <summary>
    /// The cell at which a line is marked. Lines 1-3 are the rows, 5-7 the columns, 4 and 8 the diagonals.
    /// </summary>
    public static int GetBingoStartIdx(int bonusEffectIdx) => _lineStartCells[bonusEffectIdx - 1];

    public static int GetSkillIdx(int groupIdx) =>
        Me.CurrentHeroID switch
        {
            _ID_Hero.H_Assassin => groupIdx,
            _ID_Hero.H_Mage => groupIdx - LineCount,
            _ => groupIdx + LineCount,
        };

    internal static void Confirm(List<int> ids) =>
        Server.ReqSetPassiveSkills(
            ids,
            Prompts.Awaiting<int, List<PassiveData>>(
                (pointsLeft, addLevels) =>
                {
                    // From the ids sent: closing the window meanwhile discards the composed list.
                    MyHeroData.PassiveDataList = ids.ConvertAll(id => new PassiveData { ID = id, Level = 1 });
                    SetPassiveSkillEffect(MyHeroRef, Passives, true);
                    Items.SetCurrency(CurrencyType.PassiveSkillPoint, pointsLeft, XRL_ACTION_PASSIVE_SET);
                    (Me.PassiveContainer.PassiveApplyComplete, Me.PassiveContainer.PassiveSelectInfo) = (true, null);
                    SetPassiveAddLevelDataSync(addLevels);
                    ShowBoardChange(T_MB_MESSAGE_SKILL_PASSIVE_CONFIRM);
                }
            )
        );

    private static void ShowBoardChange(_ID_TextTable message)
    {
        RefreshSkillWindowUI();
        RefreshUI.mainHeroHP();
        RefreshUI.QuickSlotIcon();
        ActiveSkill.RefreshSkillBadge();
        MainHero.RecalculatePower();
        Prompts.Notice(message);
    }

    private static void EndBonus(Hero hero, _ID_Skill skill)
    {
        foreach (var buff in hero.getBuffManager().getAllBuff().Where(buff => buff.Property.ParentSkillID == skill))
            buff.deactivate();
    }

    private static void ChangeStats(HeroRef hero, PassiveEffectInfo effect, bool add)
    {
        if (IsMyHero(hero))
        {
            MainHero.Change(effect.dicStatEffect, add);
            MainHero.Recalculate();
            return;
        }

        var stats = hero.get().getStat();
        stats.Change(MainHero.LinesOf(effect.dicStatEffect), add);
        stats.calculate();
    }
}
