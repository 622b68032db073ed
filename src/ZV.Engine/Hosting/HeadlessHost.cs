namespace ZV.Engine;

/// <summary>A host without window or sound, whose clock moves only when it is stepped.</summary>
public class HeadlessHost(HostOptions? options = null) : Host(options ?? new HostOptions())
{
    /// <summary>The length of a frame, in seconds.</summary>
    public float FrameTime { get; set; } = 1f / 60;

    /// <summary>The date at time zero.</summary>
    public DateTime StartDate { get; set; } = new(2026, 1, 7, 12, 0, 0, DateTimeKind.Utc);

    public override DateTime UtcNow => StartDate.AddSeconds(Time.ExactReal);

    public override TimeSpan Uptime => TimeSpan.FromSeconds(Time.ExactReal);

    /// <summary>A stepped clock does not run on meanwhile.</summary>
    internal override TimeSpan Patience => TimeSpan.FromSeconds(20);

    public List<Uri> OpenedUrls { get; } = [];

    public override bool OpenUrl(Uri url)
    {
        OpenedUrls.Add(url);
        return true;
    }

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            // The network runs on the real clock; don't race ahead of it.
            if (HttpRequest.AnyInFlight)
                Thread.Sleep(TimeSpan.FromSeconds(FrameTime));
            Frame.Run(FrameTime);
        }
    }

    /// <summary>Steps through so many unscaled seconds.</summary>
    public void Run(float seconds) => RunUntil(static () => false, seconds);

    /// <returns>False when the time ran out first.</returns>
    public bool RunUntil(Func<bool> condition, float maxSeconds = 30)
    {
        var end = Time.ExactReal + maxSeconds;
        while (!condition())
        {
            if (Time.HasReachedReal(end))
                return false;

            Step();
        }
        return true;
    }
}
