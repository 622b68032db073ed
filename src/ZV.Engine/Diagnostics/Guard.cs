namespace ZV.Engine;

/// <summary>Calls into game code so that a failure is logged and ends only that call.</summary>
public static class Guard
{
    public static void Run(Action? call)
    {
        foreach (var each in Delegate.EnumerateInvocationList(call))
            Run(static action => action(), each);
    }

    public static void Run<T>(Action<T>? call, T argument)
    {
        foreach (var each in Delegate.EnumerateInvocationList(call))
        {
            try
            {
                each(argument);
            }
            catch (Exception error)
            {
                Log.Exception(error, argument as EngineObject);
            }
        }
    }
}
