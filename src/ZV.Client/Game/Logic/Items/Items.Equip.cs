using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class Items
{
    private static Queue<long>? _autoEquipQueue;
    private static Action? _equipCallback;
    private static int _prevBattlePower;
    private static bool _isShowedAutoEquipWarning;

    public static void RequestEquipItem(
        Item? item,
        Action? callback = null,
        bool showBattlePowerFx = true,
        bool isFromAutoEquip = false
    )
    {
        // The rest of a run that ended with the bag closed would otherwise undo the player's own choice.
        if (!isFromAutoEquip)
            _autoEquipQueue = null;

        if (item is null)
        {
            Logger.error("가지고 있지 않은 아이템을 장착시도");
        }
        else if (!item.IsEquipment)
        {
            Logger.error("알 수 없는 타입을 장착시도 {0}", item.MainCategory);
        }
        else if (!item.SuitsHero)
        {
            Prompts.Notice(T_MESSAGE_BOX_NOT_FOR_CLASS);
        }
        else if (Bag.refEquipItemList.Contains(item))
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_ALREADY_EQUIPED_ITEM);
        }
        else if (
            RepeatsImmortalOption(item)
            && !(isFromAutoEquip && _isShowedAutoEquipWarning)
            && Prompts.Notice(T_MESSAGE_IMMORTAL_ACC_UNIQUE_OVERLAP_CAUTION) is { } warning
        )
        {
            _isShowedAutoEquipWarning |= isFromAutoEquip;
            warning.callbackCloseFinshed = Send;
        }
        else
        {
            Send();
        }

        void Send()
        {
            if (BeginEquipChange())
                Server.ReqEquipItem(item.Idx, changed => _resEquipItem(changed, callback, showBattlePowerFx));
        }
    }

    /// <summary>
    /// Whether a worn accessory has the same main immortal option as another kind that is worn with it.
    /// </summary>
    public static bool IsWornBesideItsOption(Item item) =>
        item is { MiddleCategory: IC_Middle_Accessory, UniqueOptionSkillList: [var option, ..] }
        && item.IsEquipped()
        && Bag.refEquipItemList.Exists(worn =>
            worn.ZParamID != item.ZParamID
            && IsImmortalAccessory(worn)
            && worn.UniqueOptionSkillList is [var other, ..]
            && other.ZParamID == option.ZParamID
        );

    public static void RequestUnEquipItem(Item item)
    {
        if (BeginEquipChange())
            Server.ReqUnEquipItem(item.Idx, _receiveUnEquipItem);
    }

    /// <summary>Runs after every equip answer, once the next request may go out.</summary>
    public static void PostResEquipItem(List<ItemData> update_item_list)
    {
        if (_autoEquipQueue is not null && WorldScreen.TopWindow is WinBag)
            AutoEquipItem();
        RefreshUI.MainHeroBattlePower();
    }

    /// <summary>Equips the items one answer at a time, with one battle-power effect at the end.</summary>
    public static void AutoEquipItemList(List<long>? itemList, Action? callback)
    {
        if (itemList is null or [])
            return;

        _autoEquipQueue = new(itemList);
        _equipCallback = callback;
        if (MyHero is null)
        {
            Logger.error("main_hero not alive()");
            return;
        }
        _prevBattlePower = MainHero.Power;
        _isShowedAutoEquipWarning = false;
        AutoEquipItem();
    }

    public static void AutoEquipItem()
    {
        if (_autoEquipQueue?.TryDequeue(out var idx) == true)
        {
            RequestEquipItem(Bag.GetItemByIdx(idx), null, showBattlePowerFx: false, isFromAutoEquip: true);
            return;
        }

        if (_prevBattlePower > 0)
            MainHero.ShowPowerRise(_prevBattlePower);
        _prevBattlePower = 0;
        _autoEquipQueue = null;
        OneShot.Run(ref _equipCallback);
    }

    internal static void _resEquipItem(List<ItemData> changed, Action? callback, bool showBattlePowerFx)
    {
        Prompts.EndWait();
        var before = MainHero.Power;
        var items = ApplyEquipChange(changed, "없는 아이템을 장착하라고??, DBIdx:{0}");
        PutOnEquipped(items.FindAll(item => item.IsEquipped()));
        if (showBattlePowerFx)
            MainHero.ShowPowerRise(before);
        ShowEquipChange(bag => bag.OnEquipItemsFromLobby(changed));
        callback?.Invoke();

        if (Combat.Check_SkillCount_Increase_Activation() is { Count: > 0 } stacks)
        {
            WorldScreen.SkillButtons?.SetStackIncreaseSkill(stacks);
            WorldScreen.Controls?.SetStackIncreaseSkill(stacks);
        }
    }

    internal static void _receiveUnEquipItem(List<ItemData> changed)
    {
        Prompts.EndWait();
        TakeOffReleased(ApplyEquipChange(changed, "없는 아이템을 벗으라고??, DBIdx:{0}"));
        RefreshUI.MainHeroBattlePower();
        ShowEquipChange(bag => bag.OnReleaseItemsFromLobby(changed));

        var battleControls = WorldScreen.SkillButtons;
        battleControls?.HideAllStackNumber();
        battleControls?.ResetStackMaxCount();
        WorldScreen.Controls?.ResetSpecialMoveMaxStack();
    }

    /// <summary>
    /// Takes the named items and the set bonuses off the hero, applies a change, and puts back what is worn afterwards.
    /// </summary>
    internal static void SwapEquipmentStats(List<long> itemIdxs, Action apply)
    {
        MainHero.ChangeSetBonuses(add: false);
        foreach (var item in Bag.refEquipItemList.FindAll(item => itemIdxs.Contains(item.Idx)))
        {
            Bag.EquipmentRelease(item.Idx);
            ItemHelper.ChangeStatByEquipment(MyHeroRef, item, add: false);
        }
        MyHeroData.EquippedItemList.RemoveAll(record => itemIdxs.Contains(record.ItemIdx));

        apply();

        foreach (
            var item in itemIdxs
                .Distinct()
                .Select(Bag.GetItemByIdx)
                .OfType<Item>()
                .Where(item => item.IsEquipment && item.IsEquipped())
        )
        {
            if (!Bag.refEquipItemList.Contains(item))
                Bag.EquipmentEquip(item.Idx);
            MyHeroData.EquippedItemList.Add(item.DBData);
            ItemHelper.ChangeStatByEquipment(MyHeroRef, item, add: true);
        }
        MainHero.ChangeSetBonuses(add: true);
        MainHero.Recalculate();
        Recommender?.Review();
    }

    /// <summary>Drops the skill levels that equipment grants; the server sends them again.</summary>
    private static bool BeginEquipChange()
    {
        if (MySkills is not { } skills)
        {
            Logger.error("_receiveUnEquipItem - World.Instance.getSkillPropertyContainer() = null이다.");
            return false;
        }

        Prompts.BeginWait();
        skills.ResetAllBonusLevel();
        foreach (var skill in skills.getAllProperties())
            ActiveSkill.SyncSkillLevel_PropertyToAccountData(skill.ID, skill.getLevel(), skill.getBonusLevel());
        return true;
    }

    /// <summary>Whether an accessory that is about to be worn has an immortal option that is worn already.</summary>
    private static bool RepeatsImmortalOption(Item item) =>
        IsImmortalAccessory(item)
        && item.UniqueOptionSkillList is [var option, ..]
        && Bag.refEquipItemList.Exists(worn =>
            IsImmortalAccessory(worn) && worn.UniqueOptionSkillList.Exists(other => other.ZParamID == option.ZParamID)
        );

    private static bool IsImmortalAccessory(Item item) =>
        item is { IsImmortal: true, MiddleCategory: IC_Middle_Accessory };

    /// <summary>Follows the server's list of what is worn now, and returns the items that changed.</summary>
    private static List<Item> ApplyEquipChange(List<ItemData> changed, string missingFormat)
    {
        List<Item> items = [];
        SwapEquipmentStats(
            changed,
            () =>
            {
                foreach (var record in changed)
                {
                    if (Bag.ReplaceItem(record) is { } item)
                        items.Add(item);
                    else
                        Logger.error(missingFormat, record.ItemIdx);
                }
            }
        );
        foreach (var item in items.Where(item => item.IsEquipped()))
            Recommender?.OnEquipedManual(item.Idx);
        return items;
    }

    private static void SwapEquipmentStats(List<ItemData> changed, Action apply) =>
        SwapEquipmentStats(changed.ConvertAll(record => record.ItemIdx), apply);

    private static void ShowEquipChange(Action<WinBag> tellBag)
    {
        if (MyHero is not { } hero)
            return;

        RefreshUI.mainHeroHP();
        if (WorldScreen.IfOpen<WinBag>() is not { } bag)
            return;

        tellBag(bag);
        HeroSummary?.SetStats(hero.getStat());
    }
}
