using Shared;
using ZV.UI;
using AchievementCategory = ZParam3.ZParamData_Ziv.AchievementCategory;

namespace ZV.Logic;

/// <summary>Achievements and one-day missions: one list, shown in two windows, a helper card and the badges.</summary>
public static partial class Achievement
{
    private static List<AchievementInfo> Entries => Me.AchievementContainer.GetList();
    private static WinAchievement? ShownWindow => WorldScreen.IfOpen<WinAchievement>();
    private static IEnumerable<HelperCard_Achievement> Cards =>
        WorldScreen.HelperCards?.GetAllHelperCardList<HelperCard_Achievement>() ?? [];

    public static void prepare() => WinAchievement.ChangedTabCallback = _RefreshAchievementWindow;

    public static void Req_AchievementList(Action? callback) => Server.ReqGetAchievementList(callback);

    public static void Received_AchievementList(List<AchievementData> datas)
    {
        foreach (var record in datas)
        {
            // An id without a row is reported by the entry itself.
            AchievementInfo entry = new(record.ZParamID, record.State, record.ProgressCount);
            if (entry.AllianceType != AllianceType.None && entry.AllianceType != Me.CurrentAlliance)
                Logger.error(" 서버가 다른연맹의 업적을 보냈다, 업적ZParamID{0}", record.ZParamID);
            else if (Design.GetData_Achievement(record.ZParamID) is not null)
                Me.AchievementContainer.Add(entry);
        }
        RefreshUI();
        Refresh_Oneday(false);
    }

    public static AchievementInfo? FindCompletedAchievement() =>
        Entries.Find(entry => IsClaimable(entry) && entry.Category != AchievementCategory.AG_None);

    public static bool HasCompletedAchievement(AchievementCategory category) =>
        Entries.Exists(entry => IsClaimable(entry) && entry.Category == category);

    public static void OpenAchievementWindow(WindowBase window) => RefreshUI();

    public static void RefreshUI()
    {
        if (!WorldScreen.IsReady)
            return;

        _RefreshAchievementWindow();
        _RefreshAchievementHelper();
        RefreshBadge();
        Quest.RefreshAchieveIcon();
    }

    public static void RefreshBadge()
    {
        WorldScreen.Menu?.SetBadge(WinID.Achievement, BadgeState.Of(awaits: FindCompletedAchievement() is not null));
        for (var category = AchievementCategory.AG_Growth; category <= AchievementCategory.AG_Adventure; category++)
            ShownWindow?.SetBadge(category, BadgeState.Of(awaits: HasCompletedAchievement(category)));
    }

    /// <param name="callback">With <paramref name="showPopup"/> it runs when the reward's box is closed.</param>
    /// <returns>False when the claim is refused before it is sent, in which case nothing is called back.</returns>
    public static bool Req_AchievementReward(int zparamId, bool showPopup, Action? callback)
    {
        if (Design.GetData_Achievement(zparamId) is not { } row)
        {
            Logger.error("찾을 수 없는 보상 아이템, achievementId:{0}", zparamId);
            return false;
        }

        var reward = CurrencyContainer.ConvertToCurrencyType((CostType)row.RewardType, row.RewardParam);
        if (_CheckAndPopupInventoryFull(reward))
            return false;

        Server.ReqGetAchievementReward(
            zparamId,
            new(
                Prompts.Awaiting<bool, List<CostData>, List<ItemData>, int>(
                    (toMail, costs, items, titleID) =>
                    {
                        // Repeatable and one-day entries stay; the server's notices move them on.
                        if (row.ID != row.RepeatID && row.Group == 0)
                            Me.AchievementContainer.Remove(zparamId);
                        _RemoveAchievementItem(zparamId);
                        if (!toMail)
                        {
                            Items.updateCurrency(costs, XRL_ACTION_ACHIEVEMENT);
                            Items.updateItems(items);
                            Title.ReceiveTitleZParamID(titleID);
                        }

                        if (showPopup && titleID > 0)
                            _PopupRewardItemConfirmByTitle(titleID, toMail);
                        if (showPopup && row.RewardAmount > 0)
                            RewardBox(toMail, callback)?.SetInfo(reward, row.RewardParam, row.RewardAmount);
                        else
                            callback?.Invoke();
                        RefreshUI();
                    }
                )
            )
        );
        return true;
    }

    private static bool IsClaimable(AchievementInfo entry) => entry.State == AchievementState.Completed;

    private static void _RefreshAchievementWindow()
    {
        if (ShownWindow is not { } window)
            return;

        Me.AchievementContainer.Sort();
        var category = window.CurrentCategory;
        window.ChangeTabWithToggle(category);
        window.Refresh(Entries.FindAll(entry => entry.Category == category));
    }

    /// <summary>There is one card at most, for the first reward that waits.</summary>
    private static void _RefreshAchievementHelper()
    {
        if (
            Quest.ModeHasCards
            && Entries.Find(entry =>
                IsClaimable(entry) && (entry.Category != AchievementCategory.AG_None || IsOpenOnedayMission())
            )
                is { } first
        )
            _CreateHelperItem(first);
    }

    private static void _CreateHelperItem(AchievementInfo entry)
    {
        if (WorldScreen.HelperCards is not { } cards || Cards.Any(card => card.GetAchievementID() > 0))
            return;
        if (
            cards.CreateHelperCard<HelperCard_Achievement>(
                HelperCard.Type.Achievement,
                HelperCardManager.HelperAttachLine.Top,
                true
            )
            is not { } created
        )
        {
            Logger.error("헬퍼카드를 만드는데 실패했다.");
            return;
        }

        created.Init(entry.Title, entry.ZParamID);
        created.HelperInfoUpdate(QuestState.Achieve, string.Format(entry.Desc, entry.ConditionAmount));
        created.SceneObject.OnTap(() => OpenWindowOn(entry.Category), offset: false);
    }

    private static void OpenWindowOn(AchievementCategory category)
    {
        if (category == AchievementCategory.AG_None)
        {
            WorldScreen.Open(WinID.OnedayMission);
            return;
        }

        WorldScreen.Open(WinID.Achievement, opened: OpenAchievementWindow);
        WorldScreen.Window<WinAchievement>()?.ChangeTabWithToggle(category);
    }

    private static void _RemoveAchievementItem(int zparamId)
    {
        if (Cards.FirstOrDefault(card => card.GetAchievementID() == zparamId) is { } claimed)
            WorldScreen.HelperCards?.DeleteHelperCard(claimed, true);
    }

    private static bool _CheckAndPopupInventoryFull(CurrencyType reward)
    {
        if (reward != CurrencyType.Item)
            return Items.RefusesRewardOverflow(reward);

        if (Holdings.IsBagFull)
            Prompts.Notice(T_MB_MESSAGE_FULLINVENTORY);
        return Holdings.IsBagFull;
    }

    private static void _PopupRewardItemConfirmByTitle(int titleID, bool toMail)
    {
        var name = Names.Title(titleID);
        RewardBox(toMail, null)
            ?.SetSlot(name, Title.GetIconName(Design.GetData_TitleData(titleID)?.TitleGroupType ?? 0), 1, 0);
    }

    private static MessageBoxItemConfirm? RewardBox(bool toMail, Action? closed)
    {
        var text = (toMail ? T_MB_MESSAGE_GAIN_ITEM_CONFIRM_BY_POST : T_WINDOW_ACHIEVEMENT_REWARD_CONFIRM_TEXT).Text();
        var box = Prompts.Show<MessageBoxItemConfirm>(
            eMessageBox.ItemConfirm,
            T_WINDOW_ACHIEVEMENT_REWARD_CONFIRM_TITLE,
            text,
            buttonCount: 1
        );
        box?.ShowFX(Constants.FX_UI_KiKiAssist_Reward_L);
        box?.OnDismissed(closed);
        return box;
    }
}
