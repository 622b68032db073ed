namespace ZV.Event;

/// <summary>Shows or hides one of the props that the map offers to its script.</summary>
public abstract class PropAction(bool shows) : NamedAction
{
    protected override void _Execute(Message? message)
    {
        if (Here?.EnvironmentManager.GetEventSystemMapProb(_name) is { } prop)
            prop.SetActive(shows);
        else
            Logger.error("이벤트시스템용 prob을 찾을수 없다, {0}", _name);
    }
}

/// <summary>Shows a prop.</summary>
public sealed class Action_ShowProb() : PropAction(shows: true);

/// <summary>Hides a prop.</summary>
public sealed class Action_HideProb() : PropAction(shows: false);
