namespace ZV.UI;

/// <summary>A row of a <see cref="MessageBoxScrollList"/>.</summary>
public sealed class MessageBoxScrollListSlot : Behaviour
{
    private SceneObject _btn = null!;
    private Label _label_1 = null!;
    private Label _label_2 = null!;

    public MessageBoxScrollList.MessageBoxScrollSlotData P_Data { get; private set; }

    public void Input_Data(
        MessageBoxScrollList.MessageBoxScrollSlotData data,
        Action<MessageBoxScrollListSlot>? callback
    )
    {
        (P_Data, _label_1.Text, _label_2.Text) = (data, data.text_1, data.text_2);
        _btn.SetActive(data.Is_Slot_Button_Active);
        _btn.OnTap(() => callback?.Invoke(this));
    }
}
