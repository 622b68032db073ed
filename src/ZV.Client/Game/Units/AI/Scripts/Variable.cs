namespace ZV.AI.Event;

/// <summary>A variable of a boss script. Its value is text, and its type only a label.</summary>
public sealed class Variable(Variable.Type type)
{
    private string _value = "";

    public enum Type
    {
        None,
        Int,
        Real,
        String,
    }

    public Type ThisType { get; } = type;

    public void setValue(string value) => _value = value;

    public bool getValue(out int value) => ScriptText.TryInteger(_value, out value);

    public bool getValue(out float value) => ScriptText.TryReal(_value, out value);

    public bool getValue(out string value)
    {
        value = _value;
        return true;
    }
}
