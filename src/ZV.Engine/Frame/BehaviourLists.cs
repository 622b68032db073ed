/*
 * Tracks which behaviours each frame hook has to call. Refresh files a behaviour by its class's
 * overrides and its active state, so it must be called again when that state changes. One that
 * overrides OnStart first waits in a queue and enters the lists when RunStarts takes it; Run
 * empties that queue before it walks a hook's list.
 */
using System.Reflection;

namespace ZV.Engine;

/// <summary>The running behaviours, listed under each frame hook that their class overrides.</summary>
internal static class BehaviourLists
{
    private static readonly (Hook Hook, string Method, LiveList<Behaviour> List)[] _lists =
    [
        (Hook.FixedUpdate, "OnFixedUpdate", []),
        (Hook.Update, "OnUpdate", []),
        (Hook.LateUpdate, "OnLateUpdate", []),
    ];

    private static readonly Dictionary<Type, Hook> _overrides = [];
    private static readonly Queue<Behaviour> _starting = new();

    public static void Refresh(Behaviour behaviour)
    {
        var hooks = HooksOf(behaviour.GetType());
        if (!behaviour.HasStarted && (hooks & Hook.Start) != 0)
        {
            if (behaviour.IsActiveAndEnabled)
                _starting.Enqueue(behaviour);
            return;
        }

        foreach (var (hook, _, list) in _lists)
        {
            if ((hooks & hook) == 0)
                continue;
            if (behaviour.IsActiveAndEnabled)
                list.Add(behaviour);
            else
                list.Remove(behaviour);
        }
    }

    public static void RunStarts()
    {
        while (_starting.TryDequeue(out var behaviour))
        {
            // A behaviour enabled twice before its start is queued twice; the second entry is
            // dropped here, as is one disabled meanwhile.
            if (behaviour.HasStarted || !behaviour.IsActiveAndEnabled)
                continue;

            // Set before Refresh, which would otherwise queue the behaviour again and keep this
            // loop from ending.
            behaviour.HasStarted = true;
            Refresh(behaviour);
            behaviour.Run(Hook.Start);
        }
    }

    public static void Run(Hook hook)
    {
        RunStarts();
        foreach (var entry in _lists)
        {
            if (entry.Hook != hook)
                continue;

            foreach (var behaviour in entry.List)
                behaviour.Run(hook);
        }
    }

    private static Hook HooksOf(Type type)
    {
        if (_overrides.TryGetValue(type, out var hooks))
            return hooks;

        // OnStart has no list, so it is tested apart. A class that overrides it and OnUpdate gets
        // 1 | 4 = 5.
        hooks = Overrides(type, "OnStart") ? Hook.Start : Hook.None;
        foreach (var (hook, method, _) in _lists)
        {
            if (Overrides(type, method))
                hooks |= hook;
        }
        return _overrides[type] = hooks;
    }

    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)?.DeclaringType
        != typeof(Behaviour);
}
