namespace ZV.UI;

/// <summary>A name and a count in the exchange box.</summary>
public sealed class MessageBoxExchangeItemScrollSlot : Component
{
    private Label _name_label = null!;
    private Label _desc_label = null!;

    public void Input_Data(MessageBoxExchangeItemScroll.MessageExchangeItemSlotData data) =>
        (_name_label.Text, _desc_label.Text) = data;
}
