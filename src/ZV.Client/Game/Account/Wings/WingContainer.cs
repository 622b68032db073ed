/*
 * Keeps one WingData slot for each list group, owned or not. InitAllWingData must fill the slots
 * before UpdateWingData, which changes existing slots and logs an error where there is none.
 * Ownership queries go by each slot's HasItem. Three further lists record the wing effects in
 * force; callers add to them and clear them, and this class does not change the hero's stats
 * itself.
 */
namespace ZV;

/// <summary>The hero's wings, one for each list group, and the wing stats now applied to the hero.</summary>
public sealed class WingContainer
{
    /// <summary>
    /// Keyed by the ListGroup of the design row, not by wing ID.
    /// </summary>
    private readonly Dictionary<int, WingData> _allWingData = [];
    private readonly List<WingStatInfo_TotalEffect> _applied_TotalWingLevelEffectList = [];
    private readonly List<WingStatInfo_Equip> _applied_EquipWingEffectList = [];
    private readonly List<WingStatInfo_PossessionEffect> _applied_PossessionEffectList = [];
    private int _enchantEther;

    /// <summary>The wing chosen for its looks; 0 for none.</summary>
    public _ID_WingInfo DISPLAY_WING_ID { get; private set; }

    /// <summary>
    /// Evaluated anew on each use, so it follows wing updates without a cache to refresh.
    /// </summary>
    private IEnumerable<WingData> Owned => _allWingData.Values.Where(wing => wing.HasItem);

    public void InitAllWingData()
    {
        foreach (var row in Design.GetAllData_WingInfo().Values)
        {
            // The first row met for a group supplies its starting wing; further rows of that group
            // are skipped. Slots already present are kept, so a repeated call does not wipe their
            // data.
            if (!_allWingData.ContainsKey(row.ListGroup))
                _allWingData[row.ListGroup] = new(row.ID);
        }
    }

    public void SetDisplayWingByZparamID(_ID_WingInfo zparamID) => DISPLAY_WING_ID = zparamID;

    /// <summary>
    /// Falls back to 0, no display wing, when no slot has this item index.
    /// </summary>
    public void SetDisplayWingByItemIdx(long wingItemIdx) =>
        DISPLAY_WING_ID = (_ID_WingInfo)(
            _allWingData.Values.FirstOrDefault(wing => wing.DB_Idx == wingItemIdx)?.ZParamID ?? 0
        );

    /// <summary>The ether put in since the enchant button was pressed.</summary>
    public int GetEnchantEther() => _enchantEther;

    public void ResetEnchantEther() => _enchantEther = 0;

    public void AddEnchantEhter(int deltaEther) => _enchantEther += deltaEther;

    public void UpdateWingData(List<Shared.WingData> wingDataList) => wingDataList.ForEach(UpdateWingData);

    /// <summary>
    /// Finds the slot through the design row's group, so the incoming wing may have a different ID
    /// from the one the slot holds now. An unknown wing or a group without a slot is logged and
    /// skipped.
    /// </summary>
    public void UpdateWingData(Shared.WingData wingData)
    {
        if (Design.GetData_WingInfo(wingData.ZParamID) is not { } row)
            Logger.error("등록되지 않은 날개의 데이터 업데이트를 요청함. ZParamID : {0}", wingData.ZParamID);
        else if (GetWingDataByGroupID(row.ListGroup) is not { } wing)
            Logger.error("등록되지 않은 그룹ID로 업데이트를 요청했다. groupID : {0}", row.ListGroup);
        else
            wing.UpdateWingInfo(wingData);
    }

    public WingData? GetWingDataByZparamID(_ID_WingInfo wingID) => GetWingDataByZparamID((int)wingID);

    /// <summary>
    /// Matches the ID that a slot holds at present; another wing ID of the same group gives null.
    /// </summary>
    public WingData? GetWingDataByZparamID(int wingID) =>
        _allWingData.Values.FirstOrDefault(wing => wing.ZParamID == wingID);

    /// <summary>
    /// Asks about the group, not the exact wing: once the group's slot is owned, each wing ID of
    /// that group answers true.
    /// </summary>
    public bool HasWingCheckByZParamID(int wingID) =>
        Design.GetData_WingInfo(wingID) is { } row && GetWingDataByGroupID(row.ListGroup) is { HasItem: true };

    public WingData? GetWingDataByGroupID(int groupID) => _allWingData.GetValueOrDefault(groupID);

    /// <summary>
    /// A new list over the same WingData objects, so changing the list leaves the slots alone but
    /// changing a wing does not.
    /// </summary>
    public List<WingData> GetAllWingDataList() => [.. _allWingData.Values];

    public bool IsExistWing() => Owned.Any();

    public WingData? GetEquippedWing() => _allWingData.Values.FirstOrDefault(wing => wing.IsEquipped);

    /// <summary>
    /// Unowned wings are left out: owned wings at levels 3 and 5 give 8. Without wings the sum is
    /// 0.
    /// </summary>
    public int GetTotalWingLevel() => Owned.Sum(wing => wing.EnchantLevel);

    public int PossessionCount() => Owned.Count();

    public List<WingStatInfo_TotalEffect> GetTotalWingLevelEffect() => _applied_TotalWingLevelEffectList;

    /// <summary>
    /// Appends to what is recorded, so clear the old effects before adding a fresh set or both will
    /// be listed.
    /// </summary>
    public void AddTotalWingLevelEffect(List<WingStatInfo_TotalEffect> list) =>
        _applied_TotalWingLevelEffectList.AddRange(list);

    public void ClearAppliedTotalWingLevelEffect() => _applied_TotalWingLevelEffectList.Clear();

    public List<WingStatInfo_Equip> GetEquipWingEffect() => _applied_EquipWingEffectList;

    public void AddEquipWingEffect(List<WingStatInfo_Equip> list) => _applied_EquipWingEffectList.AddRange(list);

    public void ClearAppliedEquipWingEffect() => _applied_EquipWingEffectList.Clear();

    public List<WingStatInfo_PossessionEffect> GetPossessionEffect() => _applied_PossessionEffectList;

    public void AddPossessionEffect(List<WingStatInfo_PossessionEffect> list) =>
        _applied_PossessionEffectList.AddRange(list);

    public void ClearAppliedPossessionEffect() => _applied_PossessionEffectList.Clear();

    /// <summary>
    /// Forgets the recorded effects; the wing slots, display wing and ether count stay.
    /// </summary>
    public void Reset()
    {
        ClearAppliedTotalWingLevelEffect();
        ClearAppliedEquipWingEffect();
        ClearAppliedPossessionEffect();
    }

    /// <summary>
    /// Removes the slots themselves, so InitAllWingData has to run again before the next wing
    /// update.
    /// </summary>
    public void Clear()
    {
        _allWingData.Clear();
        Reset();
    }
}
