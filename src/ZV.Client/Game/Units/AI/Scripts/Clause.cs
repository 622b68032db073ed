namespace ZV.AI.Event;

/// <summary>A condition or an action: it belongs to a brain and takes its parameters by position.</summary>
public abstract class Clause(Object ai_object, ParameterType[] paramTypes)
{
    public int NeedParamCount => paramTypes.Length;

    /// <summary>Null once the brain is destroyed.</summary>
    protected Object? Brain { get; private set; } = ai_object;
    protected Unit? Owner => Brain?.Property.Owner.InWorld();

    public ParameterType _getParamType(int index) => paramTypes.ElementAtOrDefault(index);

    public void addParameter(int index, string text) => Read(_getParamType(index), text);

    public virtual void clear() => Brain = null;

    protected virtual void Read(ParameterType type, string text) { }
}
