namespace ZV.UI;

/// <summary>A channel's name and how crowded it is.</summary>
public sealed class ChannelSelectorItem : UIReuseScrollViewCell
{
    private Label _modeTitle = null!;
    private Label _crowding = null!;
    private Sprite _spriteSelected = null!;
    private ChannelSelectorItemCellData? _cellData;
    private bool _isSaturated;

    public override int Index => _cellData?.Index ?? -1;

    public override void UpdateData(IReuseCellData cellData)
    {
        var record = _cellData = (ChannelSelectorItemCellData)cellData;
        var state = Logic.Channel.GetChannelState(record.ChannelInfo.userCnt);
        (_isSaturated, _spriteSelected.Enabled) = (state == ChannelState.SATURATION, record.IsOn);
        _modeTitle.Text = StringTable.GetString(T_MB_CHANGECHANNEL_DESC_01, record.ChannelInfo.channelIndex + 1);
        _crowding.Text = state switch
        {
            ChannelState.SMOOTH => $"[64FD9A]{StringTable.GetString(T_TTILE_SERVER_STATE_SEAMLESSLY)}[-]",
            ChannelState.NORMAL => StringTable.GetString(T_TTILE_SERVER_STATE_NORMAL),
            ChannelState.CONGESTION => $"[FFD984]{StringTable.GetString(T_TTILE_SERVER_STATE_CONGESTION)}[-]",
            _ => $"[FE6565]{StringTable.GetString(T_TTILE_SERVER_STATE_SATURATION)}[-]",
        };
    }

    public void OnClick() =>
        _cellData?.UpdateSlotAndButtonStatesHandler(
            Logic.Channel.SelectedChannelIndex = _cellData.ChannelInfo.channelIndex,
            _isSaturated
        );
}
