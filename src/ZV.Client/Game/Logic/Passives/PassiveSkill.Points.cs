using ZV.UI;

namespace ZV.Logic;

// Passive points: spending them on levels, getting them back for gold, and buying more.
public static partial class PassiveSkill
{
    private static int Points => Holdings.Of(CurrencyType.PassiveSkillPoint);
    internal static int PointsSpentAndHeld => Passives.Sum(passive => passive.Level) + Points;

    public static void ReqPassiveSkillLevelUp(int zparamID, Action? callback) =>
        Server.ReqPassiveSkillLevelUp(
            zparamID,
            Prompts.Awaiting<int>(pointsLeft =>
            {
                var passive = Passives.Find(passive => passive.ID == zparamID);
                passive?.Level += 1;
                Me.PassiveContainer.PassiveSelectInfo?.Level += 1;
                SetPassiveSkillEffect(MyHeroRef, Passives, true);
                Items.SetCurrency(CurrencyType.PassiveSkillPoint, pointsLeft, XRL_ACTION_PASSIVE_SKILL);

                BadgeManager.RemoveBadge(BadgeType.PassiveSkill, zparamID);
                ActiveSkill.RefreshSkillBadge();
                RefreshSkillWindowUI();
                callback?.Invoke();
                MainHero.RecalculatePower();
                BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_UpgradePassiveSkill, passive?.Level ?? 0);
            })
        );

    /// <summary>
    /// Each level above the board's opening adds to the price, which is rounded to tens at every step.
    /// </summary>
    internal static int _calcResetGold(int level)
    {
        if (level < SharedConstants.PASSIVE_USE_HERO_LEVEL)
            return 0;

        var gold = SharedConstants.PASSIVE_RESET_DEFAULT_VALUE;
        for (var step = SharedConstants.PASSIVE_USE_HERO_LEVEL + 1; step <= level; step++)
        {
            var rise = SharedConstants.PASSIVE_RESET_PARAM_1 / Math.Pow(step, SharedConstants.PASSIVE_RESET_PARAM_2);
            gold = (int)(Math.Round((rise + gold) * 0.1, MidpointRounding.ToEven) * 10);
        }
        return gold;
    }

    /// <summary>The callback runs once: when the box closes, or with the answer if that comes first.</summary>
    public static void ReqResetPassiveSkills(Action? callback)
    {
        var price = new Price(_calcResetGold(MyHeroData.Level));
        var box = Prompts.AskPrice(
            T_MB_TITLE_SKILL_T_WINDOW_SKILL_RESETPASSIVESKILL,
            T_MB_MESSAGE_SKILL_T_WINDOW_SKILL_RESETPASSIVESKILL.Text(),
            price,
            () => Reset(Finish)
        );
        box?.SetCallbackOpenFinished(() => box.setButtonEnabledWithColor(MessageBox.ButtonType._1, price.HasMoney));
        box?.SetCallbackCloseFinished(Finish);

        void Finish() => OneShot.Run(ref callback);
    }

    internal static void Reset(Action? done) =>
        Server.ReqResetPassiveSkills(
            Prompts.Awaiting<int, int>(
                (gold, points) =>
                {
                    Items.SetCurrency(CurrencyType.Gold, gold, XRL_ACTION_PASSIVE_SKILL_RESET);
                    Items.SetCurrency(CurrencyType.PassiveSkillPoint, points, XRL_ACTION_PASSIVE_SKILL_RESET);
                    (Me.PassiveContainer.PassiveApplyComplete, Me.PassiveContainer.PassiveSelectInfo) = (false, null);
                    Passives.Clear();
                    ResetPassiveSkillEffect(MyHeroRef);
                    done?.Invoke();
                    ShowBoardChange(T_MB_MESSAGE_SKILL_PASSIVE_RESETDONE);
                }
            )
        );

    /// <summary>The most points that a hero of this level may have, free or bought, spent or not.</summary>
    public static int CalcLimitPoint() => LimitAt(MyHeroData.Level);

    public static int CalcPurchaseablePoint() => Math.Max(0, CalcLimitPoint() - PointsSpentAndHeld);

    /// <summary>How many points were bought so far.</summary>
    public static int CalcPurchasePointSum() => IsBoardOpen ? PointsSpentAndHeld - FreePointsUpTo(MyHeroData.Level) : 0;

    public static int CalcBuyLimitPoint() => CalcLimitPoint() - FreePointsUpTo(MyHeroData.Level);

    public static int GetMaxPurchasePoint() => FreePointsUpTo(int.MaxValue) - LimitAt(int.MaxValue);

    public static void ReqPurchasePassiveSkillPoint(Action? callback)
    {
        var available = CalcPurchaseablePoint();
        if (available == 0)
        {
            Prompts.Tell(T_PASSIVE_MESSAGE_NOT_PURCHASEPOINT);
            return;
        }

        var box = Prompts.Show<MessageBoxPurchasePassivePoint>(
            eMessageBox.PurchasePassivePoint,
            T_MB_TITLE_SKILL_BUYPASSIVEPOINT,
            ""
        );
        box?.Init(available, Math.Max(CalcPurchasePointSum(), 0));
        box?.SetButtons(() => BuyPoints(box.GetCost(), callback));
    }

    internal static void BuyPoints(int count, Action? callback)
    {
        if (
            count < 1
            || count > CalcPurchaseablePoint()
            || ServicePrices.Of(_ID_ContentsCostInfo.CostPassivePoint) is not { } price
        )
            return;

        Shop.Pay(
            price.Times(count),
            () => Server.ReqPurchasePassiveSkillPoint(count, Prompts.Awaiting<int, int>(TakePoints))
        );

        void TakePoints(int points, int currencyLeft)
        {
            Prompts
                .Notice(T_MB_TITLE_SKILL_BUYPASSIVEPOINT, T_MB_MESSAGE_SKILL_BUYSKILLPOINT_COMPLETE.Text(count))
                ?.ShowFX(Constants.FX_UI_Charged_Contents);
            Items.SetCurrency(CurrencyType.PassiveSkillPoint, points, XRL_ACTION_PASSIVE_POINT_BUY);
            Items.SetCurrency(price.Currency, currencyLeft, XRL_ACTION_PASSIVE_POINT_BUY);
            ActiveSkill.RefreshSkillBadge();
            callback?.Invoke();
        }
    }

    private static int FreePointsUpTo(int level) =>
        Design
            .GetAllData_HeroLevelPerReward()
            .Values.Where(row => row.Level <= level)
            .Sum(row => row.PassiveSkillPointAmount);

    private static int LimitAt(int level) =>
        Design.GetAllData_PurchasePassiveSkillPoint().Values.LastOrDefault(row => row.Level <= level)?.LimitPoint ?? 0;
}
