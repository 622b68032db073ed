namespace ZV;

/// <summary>The time limit of an item that expires.</summary>
public sealed class ItemPeriodInfo
{
    /// <summary>On the device's local clock.</summary>
    public DateTime PeriodEndTime = DateTime.MinValue;
    public bool CallbackDone;

    /// <summary>A preview of the item, whose time has not started.</summary>
    public bool ForTooltip;
    public bool DisplayedPopup;
}
