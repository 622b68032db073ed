/*
 * Draws one channel of the list and reports a tap on it. Draw works out the crowding from the
 * number of users and remembers whether the channel is full, and OnClick passes that on to the
 * window, which decides whether the channel can be entered.
 */
namespace ZV.UI;

/// <summary>A channel's name and how crowded it is.</summary>
public sealed class ChannelSelectorItem : RecordCell<ChannelSelectorItemCellData>
{
    private const string SmoothColor = "64FD9A";
    private const string BusyColor = "FFD984";
    private const string FullColor = "FE6565";

    private Label _modeTitle = null!;
    private Label _crowding = null!;
    private Sprite _spriteSelected = null!;
    private bool _isSaturated;

    public void OnClick()
    {
        if (_currentCellData is not { } record)
            return;

        // Stored even for a full channel; the window then keeps its confirm button unusable.
        Logic.Channel.SelectedChannelIndex = record.ChannelInfo.channelIndex;
        record.UpdateSlotAndButtonStatesHandler(record.ChannelInfo.channelIndex, _isSaturated);
    }

    protected override void Draw(ChannelSelectorItemCellData record)
    {
        var state = Logic.Channel.GetChannelState(record.ChannelInfo.userCnt);
        (_isSaturated, _spriteSelected.Enabled) = (state == ChannelState.SATURATION, record.IsOn);
        // Indexes count from 0 and names from 1, so index 0 is shown as channel 1.
        _modeTitle.Text = T_MB_CHANGECHANNEL_DESC_01.Text(record.ChannelInfo.channelIndex + 1);
        // The last arm takes SATURATION and would also take an unknown state.
        _crowding.Text = state switch
        {
            ChannelState.SMOOTH => T_TTILE_SERVER_STATE_SEAMLESSLY.Text().Tinted(SmoothColor),
            ChannelState.NORMAL => T_TTILE_SERVER_STATE_NORMAL.Text(),
            ChannelState.CONGESTION => T_TTILE_SERVER_STATE_CONGESTION.Text().Tinted(BusyColor),
            _ => T_TTILE_SERVER_STATE_SATURATION.Text().Tinted(FullColor),
        };
    }
}
