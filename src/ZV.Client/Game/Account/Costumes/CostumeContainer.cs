/*
 * Holds the costumes a hero owns and wears, along with the tables, card lists and selection that
 * serve the costume window. Owned costumes are keyed by design id and worn ones are a list of such
 * ids, so an id must be owned before GetEquippedCostumeData resolves it. The card lists and tables
 * are only searched here, not built. The selection has two layers: the id of the selected card,
 * and one remembered id each for dress and weapon.
 */
using Shared;
using ZV.UI;

namespace ZV;

/// <summary>The hero's costumes: those owned and worn, and the cards and selection of the costume window.</summary>
public sealed class CostumeContainer
{
    private readonly Dictionary<int, CostumeData> _dicHaveCostume = [];
    /// <summary>
    /// Holds ids in the order they were put on; adding does not check for duplicates, and removing
    /// takes out only the first match.
    /// </summary>
    private readonly List<int> _listCurrEquippedCostumeZParamID = [];
    private int _selectDressZParamID;
    private int _selectWeaponZParamID;

    public enum ListShowType
    {
        Dress,
        Weapon,
    }

    public enum ListFilterType
    {
        All,
        Activated,
        Inactivate,
    }

    public List<Data_CostumeInfo> ListDress { get; set; } = [];
    public List<Data_CostumeInfo> ListWeapon { get; set; } = [];

    /// <summary>The steps of each enchant group, indexed by the level they start from.</summary>
    public Dictionary<int, List<Data_CoustumeEnchantInfo>> DicEnchantInfo { get; set; } = [];
    public CostumeStatInfoTable CostumeStatInfoTable { get; set; } = new();
    public List<CostumeCardItemData> ListCostumeCardData { get; set; } = [];
    public List<CostumeCardItemData> ListFilteredCostumeCardData { get; set; } = [];
    public List<CostumeEffectData> ListPossessionEffect { get; set; } = [];
    public ListShowType CurrShowType { get; set; }
    public ListFilterType CurrFilterType { get; set; }
    /// <summary>
    /// Starts at -1, which is no valid list index.
    /// </summary>
    public int CurrSelectCardIdx { get; set; } = -1;
    public int CurrSelectCardDataZParamID { get; set; }

    /// <summary>
    /// Hands out the live dictionary, so a caller's changes to it change the container.
    /// </summary>
    public Dictionary<int, CostumeData> GetHaveCostumeList() => _dicHaveCostume;

    public void AddHaveCostume(CostumeData costume) => UpdateHaveCostume(costume);

    /// <summary>
    /// Adds or replaces by id, which is why AddHaveCostume can simply forward here.
    /// </summary>
    public void UpdateHaveCostume(CostumeData costume) => _dicHaveCostume[costume.ZParamID] = costume;

    public void ClearHaveCostume() => _dicHaveCostume.Clear();

    public List<int> GetCurrEquippedCostumeZParamIDList() => _listCurrEquippedCostumeZParamID;

    public void AddCurrEquippedCostumeZParamID(int zparamID) => _listCurrEquippedCostumeZParamID.Add(zparamID);

    public void RemoveCurrEquippedCostumeZParamID(int zparamID) => _listCurrEquippedCostumeZParamID.Remove(zparamID);

    public void ClearCurrEquippedCostume() => _listCurrEquippedCostumeZParamID.Clear();

    /// <summary>
    /// Tables, cards and the selection stay as they are; only ownership and what is worn are
    /// emptied.
    /// </summary>
    public void Clear()
    {
        ClearHaveCostume();
        ClearCurrEquippedCostume();
    }

    /// <summary>
    /// Gives -1 when the current filter leaves the costume out, even if the hero owns it.
    /// </summary>
    public int GetFilteredCostumeCardItemIndex(int zparamID) =>
        ListFilteredCostumeCardData.FindIndex(card => card.zparamData.ID == zparamID);

    public int GetSelectCardItemIndex() => GetFilteredCostumeCardItemIndex(CurrSelectCardDataZParamID);

    public CostumeCardItemData? GetFilteredCostumeCardItemData(int zparamID) =>
        ListFilteredCostumeCardData.Find(card => card.zparamData.ID == zparamID);

    public CostumeCardItemData? GetCostumeCardItemData(int zparamID) =>
        ListCostumeCardData.Find(card => card.zparamData.ID == zparamID);

    public bool ExistsFilteredCostumeCardItemData(int zparamID) => GetFilteredCostumeCardItemIndex(zparamID) >= 0;

    public CostumeCardItemData? GetSelectCardItemData() => GetFilteredCostumeCardItemData(CurrSelectCardDataZParamID);

    /// <summary>
    /// Each step leads from one level to the next, so the number of steps is the top level: 10
    /// steps start from levels 0 to 9 and end at 10. An unknown group gives 0.
    /// </summary>
    public int GetCostumeEnchantMaxLevel(int groupID) => DicEnchantInfo.GetValueOrDefault(groupID)?.Count ?? 0;

    /// <summary>
    /// Throws if a worn id has no owned costume, so the owned ones must be filled in first.
    /// </summary>
    public List<CostumeData> GetEquippedCostumeData() =>
        _listCurrEquippedCostumeZParamID.ConvertAll(id => _dicHaveCostume[id]);

    /// <summary>
    /// Gives 0, the default of Find, when nothing of that type is worn.
    /// </summary>
    public int GetEquippedCostumeTypeToZParamID(CostumeType type) =>
        _listCurrEquippedCostumeZParamID.Find(id => Design.GetData_CostumeInfo(id)?.Type == (int)type);

    /// <summary>
    /// The id is remembered for the type that CurrShowType names at this moment, so switch the
    /// shown type before selecting.
    /// </summary>
    public void SetSelectCostumeZParamID(int zparamID)
    {
        CurrSelectCardDataZParamID = zparamID;
        SetSelectCostumeZParamID(CostumeTypeOf(CurrShowType), zparamID);
    }

    public void SetSelectCostumeZParamID(CostumeType type, int zparamID)
    {
        if (type == CostumeType.CT_Weapon)
            _selectWeaponZParamID = zparamID;
        else if (type == CostumeType.CT_Body)
            _selectDressZParamID = zparamID;
    }

    public int GetSelectCostumeZParamID() => GetSelectCostumeZParamID(CurrShowType);

    public int GetSelectCostumeZParamID(ListShowType showType) =>
        showType switch
        {
            ListShowType.Weapon => _selectWeaponZParamID,
            ListShowType.Dress => _selectDressZParamID,
            _ => 0,
        };

    /// <summary>
    /// Goes through the full card list, not the filtered one, so badges on cards hidden by the
    /// filter are removed too.
    /// </summary>
    public void RemoveBadgeByListShowType(ListShowType showType)
    {
        foreach (var card in ListCostumeCardData)
        {
            if (card.Type == CostumeTypeOf(showType) && card.IsNewBadge)
                BadgeManager.RemoveBadge(BadgeType.Costume, card.zparamData.ID);
        }
    }

    private static CostumeType CostumeTypeOf(ListShowType showType) =>
        showType == ListShowType.Weapon ? CostumeType.CT_Weapon : CostumeType.CT_Body;
}
