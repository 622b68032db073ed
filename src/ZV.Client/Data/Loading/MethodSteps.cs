using System.Collections;

namespace ZV;

/// <summary>Makes a loading screen's method item out of plain steps.</summary>
internal static class MethodSteps
{
    /// <summary>A loading item that does one step a frame. Null entries cost no frame.</summary>
    public static IEnumerator OnePerFrame(params Action?[] steps)
    {
        Loading.Instance.SetMethodUpdateCount(steps.Count(step => step is not null));
        yield return null;
        yield return RunSteps(steps);
        Loading.Instance.MethodUpdateComplete();
    }

    /// <summary>A part of an item that reports its count and its end itself.</summary>
    public static IEnumerator RunSteps(params Action?[] steps)
    {
        foreach (var step in steps.OfType<Action>())
        {
            step();
            Loading.Instance.MethodUpdateProgress();
            yield return null;
        }
    }

    public static Action? If(bool condition, Action step) => condition ? step : null;
}
