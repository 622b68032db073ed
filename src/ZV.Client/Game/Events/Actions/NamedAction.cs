using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>An action whose first parameter is the tag or name of what it acts on.</summary>
public abstract class NamedAction : Action
{
    protected string _name = "";

    protected override void _SetupParameter() => Read(_1, ref _name);
}
