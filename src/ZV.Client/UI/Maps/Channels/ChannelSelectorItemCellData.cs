namespace ZV.UI;

/// <summary>A channel in the list.</summary>
/// <param name="touched">Is told the channel's index, and whether it is full.</param>
public sealed class ChannelSelectorItemCellData(Shared.ChannelInfo channel, Action<int, bool> touched) : IReuseCellData
{
    public Shared.ChannelInfo ChannelInfo => channel;
    public Action<int, bool> UpdateSlotAndButtonStatesHandler => touched;
    public bool IsOn => Selected;
}
