namespace ZV.Engine;

/// <summary>Runs the engine one frame at a time. Systems plug into its phases.</summary>
public static class Frame
{
    private static readonly Action[][] _systems = [.. Enum.GetValues<FramePhase>().Select(_ => Array.Empty<Action>())];

    /// <summary>
    /// Raised by <see cref="Reset"/> once the scene is empty, for systems to drop what they still hold.
    /// </summary>
    public static event Action? Resetting;

    /// <summary>Runs a system in every frame from now on, across resets: call it from a static constructor.</summary>
    public static void Add(FramePhase phase, Action system) => _systems[(int)phase] = [.. _systems[(int)phase], system];

    public static void Remove(FramePhase phase, Action system) =>
        _systems[(int)phase] = [.. _systems[(int)phase].Where(other => other != system)];

    /// <summary>Runs one frame, <paramref name="realDelta"/> seconds after the last.</summary>
    public static void Run(float realDelta)
    {
        Time.Advance(realDelta);
        Input.BeginFrame();
        MainThread.RunPosted();
        RunSystems(FramePhase.Begin);
        BehaviourLists.RunStarts();

        while (Time.BeginFixedStep())
        {
            BehaviourLists.Run(Hook.FixedUpdate);
            RunSystems(FramePhase.Physics);
            Scheduler.RunFixedStep();
        }

        BehaviourLists.Run(Hook.Update);
        Scheduler.RunDue();
        RunSystems(FramePhase.Navigation);
        RunSystems(FramePhase.Animation);
        BehaviourLists.Run(Hook.LateUpdate);
        RunSystems(FramePhase.Effects);
        RunSystems(FramePhase.Audio);

        Lifetime.DestroyDue();
        RunSystems(FramePhase.Interface);
        RunSystems(FramePhase.Render);
        Scheduler.RunEndOfFrame();
        Lifetime.DestroyDue();
        RunSystems(FramePhase.End);
    }

    /// <summary>Tells the running behaviours that the program goes to the background, or returns.</summary>
    public static void Pause(bool paused) => Broadcast(paused ? Hook.Pause : Hook.Resume);

    /// <summary>Tells the running behaviours that the program ends.</summary>
    public static void Quit() => Broadcast(Hook.Quit);

    /// <summary>Destroys every object, ends every routine and puts the clock back to zero.</summary>
    public static void Reset()
    {
        Scenes.Reset();
        Scheduler.Reset();
        Lifetime.Reset();
        BehaviourLists.RunStarts();
        MainThread.Reset();
        Input.Reset();
        Time.Reset();
        Resetting?.Invoke();
    }

    private static void RunSystems(FramePhase phase)
    {
        foreach (var system in _systems[(int)phase])
            Guard.Run(system);
    }

    private static void Broadcast(Hook hook)
    {
        foreach (var behaviour in Scenes.FindAll<Behaviour>())
        {
            if (behaviour.IsActiveAndEnabled)
                behaviour.Run(hook);
        }
    }
}
