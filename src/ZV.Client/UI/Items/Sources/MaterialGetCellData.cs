/*
 * Carries one source of a material to a MaterialGetSlot, with the handler that a tap on the slot
 * calls.
 */
namespace ZV.UI;

/// <summary>One source in the where-to-find list.</summary>
public sealed class MaterialGetCellData : IReuseCellData
{
    public bool IsShop;
    public int MaterialGetContentsID = -1;
    public string MaterialGetContentsIcon = "";
    public Action<int, bool>? UpdateSlotAndButtonStateHandler { get; set; }

    public bool IsOn => Selected;
}
