using System.Collections;

namespace ZV;

/// <summary>Makes a loading screen's method item out of plain steps.</summary>
internal static class LoadingSteps
{
    public static IEnumerator OnePerFrame(params Action[] steps)
    {
        Loading.Instance.SetMethodUpdateCount(steps.Length);
        foreach (var step in steps)
        {
            step();
            Loading.Instance.MethodUpdateProgress();
            yield return null;
        }

        Loading.Instance.MethodUpdateComplete();
    }
}
