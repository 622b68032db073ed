namespace ZV.UI;

/// <summary>A numbered row with a title and a description.</summary>
public sealed class NameDescSlot : Component
{
    private Label _label_title = null!;
    private Label _label_desc = null!;

    public int Index { get; private set; }

    public void Input_Data(int index, string title, string desc) =>
        (Index, _label_title.Text, _label_desc.Text) = (index, title, desc);
}
