namespace ZV.UI;

/// <summary>Asks for a typed text: a name, a code, or a word that confirms something final.</summary>
public sealed class MessageBoxConfirmString : MessageBox
{
    public TextInput tbConfirm = null!;

    private string _ConfirmString = "";

    public void SetConfirmString(string confirmString) => _ConfirmString = confirmString;

    /// <summary>What the field says while it is empty.</summary>
    public void SetDefaultString(string text) => tbConfirm.Placeholder = text;

    public void SetLimitConfirmString(int count) => tbConfirm.Limit = count;

    /// <summary>What the field holds at first, ready to be replaced.</summary>
    public void SetTyped(string text) => tbConfirm.Text = text;

    public string GetConfirmString() => tbConfirm.Text;

    public bool EqualsConfirmString() => _ConfirmString == tbConfirm.Text;

    protected override void OnStart()
    {
        base.OnStart();
        tbConfirm.Submitted = _ => Press(ButtonType._1);
        tbConfirm.IsFocused = true;
        tbConfirm.SelectAll();
    }
}
