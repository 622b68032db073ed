/*
 * SetPromotionData both opens the popup and refreshes it while it is open. It follows the wing to
 * its promoted form and from there to the price, then fills the stats, materials and gold. Taps go
 * out through the static callbacks, and the owner answers with Select and EnablePromotionBtn.
 */
namespace ZV.UI;

/// <summary>What promoting a wing would give and what it costs.</summary>
public sealed class WigWingPromotionAsk : Popup
{
    private Label _needGoldLabel = null!;
    private WingSlot_Promotion _simpleWingSlot = null!;
    private List<WingPromotionStatInfo> _wingPromotionStatInfoList = [];
    private List<WingMaterialSlot> _promitionMaterial_list = [];
    private Grid _materialGrid = null!;
    private Table _table = null!;
    private SceneObject _promotionBtn = null!;
    private SceneObject _closeBtn = null!;
    private WigMaterialGetManager _material_get_manager = null!;
    private int _wingZParamID;

    public static Action<int>? OnSelectMaterial { get; set; }
    public static Action<int, Action?>? OnClickPromotion { get; set; }

    public void SetPromotionData(int wingId, int level, List<WingStatInfo_Promotion> statList)
    {
        // This is read before Open, because afterwards it could not tell a first opening from a
        // refresh.
        var isRefresh = IsOpen();
        Open();
        _wingZParamID = wingId;
        if (
            Design.GetData_WingInfo(wingId) is not { } wing
            || Design.GetData_WingInfo(wing.TranscendenceResultID) is not { } result
            || Design.GetData_WingPromotion(result.ID) is not { } promotion
        )
            return;

        // The colour tells whether the level suffices: with a maximum of 30, level 30 meets it and
        // 29 does not.
        _simpleWingSlot.SetData(wing.MaxLevel, Formats.MetColor(level >= wing.MaxLevel), result.Grade, result.IconName);
        // Both blocks get the same list and the flag picks their share, so the first shows the
        // added stats and the second the others.
        _wingPromotionStatInfoList[0].SetStatList(statList, addedStat: true);
        _wingPromotionStatInfoList[1].SetStatList(statList, addedStat: false);
        _table.Reposition();

        var price = CompanionPrices.ForWing(promotion);
        _promitionMaterial_list.Fill(
            price.Materials,
            (slot, need) => slot.SetMaterial(need.ItemID, need.Count, OnSelectMaterial)
        );
        _materialGrid.Reposition();
        // A refresh keeps the material that the player has selected.
        if (!isRefresh)
            DeSelectAll();
        _material_get_manager.SetMaterialProperty([.. price.Materials.Select(need => need.ItemID)]);
        // The callback is set only if there is none yet, so later calls do not replace it.
        _material_get_manager.DeSelectCallback ??= DeSelectAll;
        _needGoldLabel.ShowNeed(price.Money, price.HasMoney);
    }

    public void Hide() => Close();

    public void EnablePromotionBtn(bool enable) => _promotionBtn.SetUsable(enable, ButtonFace.Accent, explains: true);

    /// <summary>
    /// An ID that no slot holds leaves nothing selected.
    /// </summary>
    public void Select(int materialId)
    {
        DeSelectAll();
        _promitionMaterial_list.Find(slot => slot.GetMaterialItemID() == materialId)?.Select();
    }

    public void DeSelectAll() => _promitionMaterial_list.ForEach(slot => slot.Deselect());

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeBtn.OnTap(Close);
        // Hide is handed over so that the receiver decides when the popup closes.
        _promotionBtn.OnTap(() => OnClickPromotion?.Invoke(_wingZParamID, Hide));
    }
}
