using System.Diagnostics;

namespace ZV.Dev;

/// <summary>The stopwatch and the allocation counter, as the benchmarks use them.</summary>
internal static class Timing
{
    public static double Milliseconds(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Runs a frame so many times, and keeps what they cost.</summary>
    public static FrameCosts Frames(int count, Action frame)
    {
        var times = new double[count];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < count; i++)
            times[i] = Milliseconds(frame);
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;

        Array.Sort(times);
        return new(times.Average(), times[count / 2], times[count * 99 / 100], (double)allocated / count);
    }
}

/// <summary>A frame's time in milliseconds, and what it allocates on average.</summary>
internal sealed record FrameCosts(double Mean, double Median, double Percentile99, double Bytes);
