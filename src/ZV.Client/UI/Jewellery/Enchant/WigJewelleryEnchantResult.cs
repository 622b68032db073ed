/*
 * Shows the outcome of an enchant by chance as one popup. SetData takes the resulting jewel from
 * the data, decides whether it rose, broke or stayed the same, and fills the item slot, the
 * outcome text and the stat sheets to match. The list of attempts appears only if there was more
 * than one. The stats from before are not sent but derived from the number of successes.
 */
using Shared;

namespace ZV.UI;

/// <summary>
/// The jewel that came out of an enchant, its stats before and after, and the attempts that were made.
/// </summary>
public sealed class WigJewelleryEnchantResult : Popup
{
    private const float _RESULT_INFO_SINGLE_POSX = 0;
    /// <summary>
    /// Moves the result panel aside when the list of attempts is shown with it.
    /// </summary>
    private const float _RESULT_INFO_MULTI_POSX = -140;

    private readonly InterfaceEffect _fxEnchantResultSuccessBack = new(
        "FX_UI_Jewellery_Enchant_Success",
        InterfaceEffect.Behind
    );
    private readonly InterfaceEffect _fxEnchantSlotBack = new("FX_UI_Jewellery_Enchant_Slot_L");
    private Transform _objJewelEnchantResultInfo = null!;
    private ItemSlot _enchantItemSlot = null!;
    private Label _lblItemName = null!;
    private Label _lblEnchantResult = null!;
    private SceneObject _lblWarning = null!;
    private SceneObject _rise = null!;
    private JewelStatSheet _sheetBefore = null!;
    private JewelStatSheet _sheetAfter = null!;
    private JewelStatSheet _sheetUnchanged = null!;
    private WigJewelEnchantResultList _wigJewelEnchantResultList = null!;
    private SceneObject _btnOK = null!;

    public void SetData(
        List<byte> resultList,
        List<JewelEnchantResultInfo> JewelEnchantResultInfoList,
        WigJewelleryEnchant.JewelEnchatData data
    )
    {
        // Without a resulting jewel the popup stays as it is and does not open.
        if (data.ResultItemData is not { } record)
            return;

        Open();
        // Built from the outcome's own record, so the popup does not depend on the item in the
        // bag.
        Item jewel = new(record);
        JewelLook.Show(_enchantItemSlot, jewel);
        _lblItemName.ShowName(jewel.Data);
        _fxEnchantSlotBack.Restart(_enchantItemSlot.GetFrameSprite());

        // Taken from resultList, because the list of texts is empty for a single attempt.
        var several = resultList.Count > 1;
        _objJewelEnchantResultInfo.SetLocalPositionX(several ? _RESULT_INFO_MULTI_POSX : _RESULT_INFO_SINGLE_POSX);
        _wigJewelEnchantResultList.SetShown(several);
        _wigJewelEnchantResultList.SetData(JewelEnchantResultInfoList);

        // A break outweighs earlier successes: two successes followed by a break do not count as a
        // rise.
        var rose = !data.IsBroken && data.successCount > 0;
        var outcome = JewelEnchantResultInfo._GetResultText(
            rose ? Error_Jewel.SUCCESS
            : data.IsBroken ? Error_Jewel.FAILED_BROKEN_ENCHANT_JEWEL
            : Error_Jewel.FAILED_ENCHANT_JEWEL
        );
        // The number of successes is added only for several attempts, as in \"+2\" before the
        // word; a single one shows the word alone.
        _lblEnchantResult.Text =
            rose && several ? "+" + $"{data.successCount} {outcome}".Tinted(Formats.Gain) : outcome;
        _lblEnchantResult.Tint = rose ? Formats.Gain : Formats.Lacking;
        _lblWarning.SetActive(data.IsBroken);
        // Either the pair of sheets or the unchanged sheet is visible. All three are filled below
        // regardless.
        _rise.ShowInsteadOf(_sheetUnchanged.SceneObject, rose);
        // A jewel now at level 7 after 2 successes was at level 5.
        _sheetBefore.Show(jewel.ZParamID, jewel.EnchantLV - data.successCount);
        _sheetAfter.Show(jewel.ZParamID, jewel.EnchantLV);
        // Compares the texts of both sheets, so it has to follow both Show calls. A stat that is
        // new at the higher level then reads 0 on the earlier sheet.
        _sheetBefore.ShowZerosBefore(_sheetAfter);
        _sheetUnchanged.Show(jewel.ZParamID, jewel.EnchantLV);
        _fxEnchantResultSuccessBack.Show(_enchantItemSlot.GetFrameSprite(), rose);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnOK.OnTap(Close).AnswerTo(Key.Enter);
    }
}
