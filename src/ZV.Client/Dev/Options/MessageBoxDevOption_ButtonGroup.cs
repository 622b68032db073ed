namespace ZV.UI;

/// <summary>A developer option with a few exclusive choices. The choice is remembered under the title.</summary>
public sealed class MessageBoxDevOption_ButtonGroup : Component
{
    public Label Title = null!;
    public List<MessageBoxDevOption_Button> ButtonList = [];

    private int _button_index;

    public void init(string title, int value)
    {
        Title.Text = title;
        MessageBoxDevOption_Data.init(title, value);
    }

    /// <summary>Fills the next free button, if one is left.</summary>
    public void addButton(string name, Action? callback)
    {
        if (_button_index >= ButtonList.Count)
            return;

        var index = _button_index++;
        ButtonList[index].setInfo(index, name, Choose);
        ButtonList[index].SceneObject.SetActive(true);

        void Choose()
        {
            _select(index);
            MessageBoxDevOption_Data.setValue(Title.Text, index);
            callback?.Invoke();
        }
    }

    public void setCurrent() => _select(MessageBoxDevOption_Data.getValue(Title.Text));

    public void _select(int index) => ButtonList.ForEach(button => button.select(index));
}
