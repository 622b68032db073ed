/*
 * Keeps an action's script parameters as texts by type, and passes the brain to the subclass's Run
 * while there is one.
 */
namespace ZV.AI.Event;

/// <summary>A step that a boss script takes when a condition fires.</summary>
public abstract class Action(Object ai_object, params ParameterType[] paramTypes) : Clause(ai_object, paramTypes)
{
    private readonly Dictionary<ParameterType, string> _texts = [];

    public bool execute()
    {
        if (Brain is not null)
            Run(Brain);
        return true;
    }

    protected virtual void Run(Object brain) { }

    protected string Text(ParameterType type) => _texts.GetValueOrDefault(type, "");

    /// <summary>
    /// A repeated type overwrites the earlier text.
    /// </summary>
    protected override void Read(ParameterType type, string text) => _texts[type] = text;
}
