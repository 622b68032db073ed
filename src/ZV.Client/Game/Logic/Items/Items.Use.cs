using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class Items
{
    public static void RequestUseItem(long use_item_idx, Action? callback) =>
        Server.ReqUseItem(use_item_idx, AfterUse(callback));

    public static void RequestUseItem_QuickSlot(int use_item_zparamID, Action? callback) =>
        Server.ReqUseItem_QuickSlot(use_item_zparamID, AfterUse(callback));

    public static void Req_SafeEscapeHero() => Server.Req_SafeEscapeHero();

    public static void ReqUseChangeCustomizingItem() =>
        UseTicket(
            MyHeroData.IsChangeHeroShapDataAble,
            new(
                T_ITEM_CUSTOMTICKET_POPUP_CANT_USE_OVERLAP,
                T_ITEM_CUSTOMTICKET_POPUP_CANT_USE_MODE,
                T_ITEM_CUSTOMTICKET_POPUP_CANT_USE_BATTLE,
                T_ITEM_CUSTOMTICKET_POPUP_USE_NOTICE
            ),
            () => Server.ReqUseChangeCustomizingItem(LeaveWorld)
        );

    public static void ReqUseChangeHeroName() =>
        UseTicket(
            MyHeroData.IsChangeHeroNameAble,
            new(
                T_ITEM_RENAMETICKET_POPUP_CANT_USE_OVERLAP,
                T_ITEM_RENAMETICKET_POPUP_CANT_USE_MODE,
                T_ITEM_RENAMETICKET_POPUP_CANT_USE_BATTLE,
                T_ITEM_RENAMETICKET_POPUP_USE_NOTIC
            ),
            () => Server.ReqUseChangeHeroNameItem(LeaveWorld)
        );

    public static void ReqUseItemEther(Item currentItem)
    {
        if (!Me.WingContainer.IsExistWing())
        {
            Prompts.Notice(T_TEXT_WING_NOWING);
        }
        else if (Holdings.Of(CurrencyType.Ether) >= Wing.GetMaxEther())
        {
            Prompts.Notice(T_TEXT_WING_NOT_CHARGE_INFO);
        }
        else if (currentItem.ItemStack == 1)
        {
            _ReqUseItemEther(currentItem.ZParamID, 1);
        }
        else
        {
            ItemPrompts
                .AskAmount(currentItem, currentItem.ItemStack, amount => _ReqUseItemEther(currentItem.ZParamID, amount))
                ?.SetAmount(1);
        }
    }

    public static void ReqUseItemResetSkillLevel()
    {
        if (ActiveSkill.PointsInFirstSkills() == 0)
        {
            Prompts.Tell(T_REFUSED_NOTHING_TO_RESET);
            return;
        }

        Server.ReqUseItemResetSkillLevel(
            Prompts.Awaiting<List<ItemData>, int>(
                (items, points) =>
                {
                    updateCurrency(TotalOf(CurrencyType.FirstSkillPoint, points), XRL_ACTION_ACTIVE_SKILL_RESET);
                    updateItems(items);
                    ResetFirstSkills();
                    Prompts.Notice(T_MB_TITLE_SKILL_USE_RESET_SP_ITEM);
                }
            )
        );
    }

    internal static void _Res_UseItem(List<ItemData>? update_items, ErrorResult error_result)
    {
        Bag.ExecuteUseItemResultCallback(error_result == ErrorResult.SUCCESS && update_items is not null);
        if (error_result == ErrorResult.FAILED_HIGHGRADE_INUSE)
            Prompts.Tell(T_MB_MESSAGE_CANCEL_SCROLL_ALERT_LOW_GRADE);
        else if (error_result == ErrorResult.FAILED_ALREADY_HERO_NONPVP_STATE)
            Prompts.Tell(T_SYSTEM_MESSAGE_NON_PVP_POTION_CAN_NOT_BE_USED);
        else
            update_items?.ForEach(ApplyUse);
    }

    private static Action<List<ItemData>, ErrorResult> AfterUse(Action? callback) =>
        (items, result) =>
        {
            _Res_UseItem(items, result);
            callback?.Invoke();
        };

    private static void ApplyUse(ItemData record)
    {
        if (Bag.GetItemByIdx(record.ItemIdx) is not { } item)
            return;

        if (record.ItemStack < item.ItemStack && UseSoundOf(item) is { } sound)
            SoundHelper.startSound(sound);
        Bag.ReplaceItem(record);
        TellAboutUse(item);
        WorldScreen.QuickSlotBar?.RefreshIconAndStack();
        if (WorldScreen.Popup<PotionDetailInfo>() is { } popup && popup.GetItemIDX() == record.ItemIdx)
            popup.SetPotionAmount(record.ItemStack);
        if (record.ItemStack > 0)
            return;

        Bag.RemoveItem(item);
        if (WorldScreen.IfOpen<WinBag>() is null)
            return;

        DetailPopups.CloseGoods(DetailPopups.Have);
        DetailPopups.CloseGoods(DetailPopups.Worn);
    }

    private static string? UseSoundOf(Item item) =>
        item.MiddleCategory switch
        {
            IC_Middle_Potion or IC_Middle_OutLawPotion or IC_Middle_Non_PvP => Constants.ITEM_USE_POTION,
            IC_Middle_Scroll => Constants.ITEM_USE_SCROLL,
            _ => null,
        };

    private static void TellAboutUse(Item item)
    {
        if (item.SubCategory == IC_Sub_HpPotion)
        {
            var left = Bag.GetItemTotalCount(item.ZParamID);
            if (left == Config.PotionSpendAlarmCount)
                Prompts.Tell(T_SYSTEM_MESSAGE_HPPOTION_SPEND_ALARM, item.ItemStack);
            else if (left == 0)
                Prompts.Tell(T_SYSTEM_MESSAGE_HPPOTION_ZERO_ALARM);
        }
        if (item.MiddleCategory == IC_Middle_ADSkip && Skill.Property.FirstEffectOf(item.Data.SkillID) is { } effect)
            Prompts.Notice(T_POPUP_DESC_AD_SKIP_APPLY.Text(TimeSpan.FromSeconds(effect.EffectParam_2).Days));
    }

    private static void UseTicket(byte isPending, TicketTexts texts, Action send)
    {
        if (isPending == 1)
        {
            Prompts.Notice(T_COSTUME_POPUP_NOTICE, texts.AlreadyUsed);
        }
        else if (!OnOpenField)
        {
            Prompts.Notice(T_COSTUME_POPUP_NOTICE, texts.WrongPlace);
        }
        else if (MyHero?.IsFighting == true)
        {
            Prompts.Notice(T_COSTUME_POPUP_NOTICE, texts.InBattle);
        }
        else if (MyHero is not null)
        {
            DetailPopups.CloseAll();
            Prompts.Ask(T_COSTUME_POPUP_NOTICE, texts.Question, send);
        }
    }

    /// <summary>Both tickets take effect in the lobby.</summary>
    private static void LeaveWorld(List<ItemData> spent)
    {
        updateItems(spent);
        Here?.exit();
    }

    private static void _ReqUseItemEther(int zparamId, int stack) =>
        Server.ReqUseItemEther(
            zparamId,
            stack,
            Prompts.Awaiting<ErrorResult, int, List<ItemData>>(
                (result, ether, items) =>
                {
                    if (result != ErrorResult.SUCCESS)
                    {
                        PacketResult.ShowErrorResult(result);
                        Logger.error("ReqUseItemEther error, errorResult:{0}", result);
                        return;
                    }
                    Prompts.Notice(T_TEXT_WING_CHARGE_INFO)?.ShowFX(Constants.FX_UI_Gear_Dismantle);
                    updateCurrency(TotalOf(CurrencyType.Ether, ether), XRL_ACTION_ITEM_USE);
                    updateItems(items);
                }
            )
        );

    private static void ResetFirstSkills()
    {
        if (MyHero is not { } hero || MySkills is not { } skills)
            return;

        foreach (var id in skills.GetFirstSkillIDList())
        {
            if (skills.getProperty(id) is not { } skill)
                continue;

            skill.setLevel(1);
            ActiveSkill.SyncSkillLevel_PropertyToAccountData(skill.ID, 1, skill.getBonusLevel());
        }
        hero._StatForBattlePower?.CalculateBattlePower();
    }

    private sealed record TicketTexts(
        _ID_TextTable AlreadyUsed,
        _ID_TextTable WrongPlace,
        _ID_TextTable InBattle,
        _ID_TextTable Question
    );
}
