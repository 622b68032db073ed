namespace ZV.UI;

/// <summary>The button on the display that names the hero's channel, and opens the list.</summary>
public sealed class WigChannelInfo : Widget
{
    private SceneObject _btnChannelInfo = null!;
    private Label _labelChannelIndex = null!;

    public void SetChannelIndexLabel(int index) =>
        _labelChannelIndex.Text = T_BUTTON_CHANGECHANNEL_CHANNEL.Text(index + 1);

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnChannelInfo.OnTap(() => WorldScreen.Open(WinID.Channel));
        SetChannelIndexLabel(WinChannelSelector.CurrentChannel);
    }
}
