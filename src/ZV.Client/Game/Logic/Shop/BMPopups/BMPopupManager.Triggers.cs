using Shared;
using static ZParam3.ZParamData_Ziv.BMActiveType;

namespace ZV;

// Which offers a game event opens: of each group, the first in order that matches.
public sealed partial class BMPopupManager
{
    public ReserveBMPopupInfo CheckReserveBMPopupInfo { get; } = new();

    public void CheckBMPopup(BMActiveType activeType, params object[]? args)
    {
        var chosen = _bmPopupDataList
            .Where(offer => IsCandidate(offer, activeType) && Matches(offer.bmPopupGroupData, args ?? []))
            .OrderBy(offer => offer.bmPopupGroupData.GroupID)
            .ThenBy(offer => offer.bmPopupGroupData.order)
            .DistinctBy(offer => offer.bmPopupGroupData.GroupID)
            .ToList();
        if (chosen.Count > 0)
            Logic.BMPopups.ReqBMPopupOpen(chosen, _ReserveBMPopup);
    }

    /// <summary>Items that the hero has received may bring an offer.</summary>
    public void CheckGained(IEnumerable<ItemData> items) =>
        CheckBMPopup(
            BM_ItemGet,
            [items.Select(item => Design.GetData_Item(item.ZParamID)).OfType<Data_Item>().ToList()]
        );

    /// <summary>Raises the triggers that waited for the return to the field.</summary>
    public void CheckReserveBMPopup()
    {
        var deferred = CheckReserveBMPopupInfo;
        Raise(ref deferred.IsReturnArena, BM_ReturnArena);
        Raise(ref deferred.IsReturnDeathMatch, BM_ReturnDeathMatch);
        Raise(ref deferred.IsReturnOccupy, BM_ReturnOccupy);
        Raise(ref deferred.IsReturnStroy, BM_ReturnStroy);
        Raise(ref deferred.IsLevelUp, BM_LevelUp, deferred.Level);

        void Raise(ref bool due, BMActiveType trigger, params object[] args)
        {
            if (due)
                CheckBMPopup(trigger, args);
            due = false;
        }
    }

    private static bool Matches(BMPopupGroupData entry, object[] args)
    {
        var wanted = entry.activeParam1;
        return (BMActiveType)entry.activeType switch
        {
            BM_MoveShop or BM_EndTalk or BM_LevelUp => Allows(wanted, Number(0)),
            BM_ItemEnchant or BM_ItemPromotion => AllowsItem(Number(0), Number(1), Number(2)),
            BM_ItemGet => Listed<Data_Item>()
                .Any(item => AllowsItem(item.MainCategory, item.MiddleCategory, item.Grade)),
            BM_Revive => Rng.Range(1, 100) <= wanted || wanted == 0,
            BM_RideEvolution
            or BM_FairyEvolution
            or BM_ClotheCostumeUpgrade
            or BM_WeaponCostumeUpgrade
            or BM_UpgradeActiveSkill
            or BM_UpgradePassiveSkill => Number(0) == wanted,
            BM_LevelUpSpellpattern or BM_LevelUPESpellpattern or BM_LevelUPWSpellpattern => Listed<SpellPatternStone>()
                .Any(stone => Design.GetData_SpellPattern(stone.ZParamID)?.Grade == wanted),
            BM_ComposeJewellery => Listed<ItemData>().Any(item => Design.GetData_Item(item.ZParamID)?.Grade == wanted),
            BM_UpgradeTalisman => Listed<TalismanData>().Any(talisman => talisman.EnchantLevel == wanted),
            BM_UpgradePassiveCardSkill => args is [Shared.PassiveCard card] && card.Lv == wanted,
            var trigger => trigger <= BM_LevelUPWSpellpattern,
        };

        int? Number(int place) => place < args.Length ? Convert.ToInt32(args[place]) : null;
        IEnumerable<T> Listed<T>() => args.FirstOrDefault() as IEnumerable<T> ?? [];
        static bool Allows(int parameter, int? value) => parameter == 0 || parameter == value;
        bool AllowsItem(int? main, int? middle, int? grade) =>
            Allows(wanted, main) && Allows(entry.activeParam2, middle) && Allows(entry.activeParam3, grade);
    }

    private void _ReserveBMPopup(List<int> indexes) => indexes.ForEach(_reservedBMPopupIndexList.Enqueue);

    private bool IsCandidate(BMPopupData offer, BMActiveType trigger) =>
        offer is { currentState: PopupState.Ready, bmPopupGroupData: { onOff: true } entry }
        && entry.activeType == (int)trigger
        && MyHeroData.Level >= entry.levelMin
        && MyHeroData.Level <= entry.levelMax
        && MyHeroData.BeyondLevel >= entry.beyondLevelMin
        && MyHeroData.BeyondLevel <= entry.beyondLevelMax
        && IsInStock(offer)
        && !_reservedBMPopupIndexList.Contains(entry.index);
}
