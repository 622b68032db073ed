namespace ZV.UI;

/// <summary>How storage slots are priced: by the step, or each by its place on a page.</summary>
public enum MessageBoxChargeSlotType
{
    None,
    Normal,
    Talisman,
    JewelleryBox,
}
