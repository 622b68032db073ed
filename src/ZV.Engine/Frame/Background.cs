namespace ZV.Engine;

/// <summary>Does work on another thread while the game runs on. Such work may load assets and build dormant trees.</summary>
public static class Background
{
    private static CancellationTokenSource s_ending = new();
    private static Task s_work = Task.CompletedTask;

    static Background() => Frame.Resetting += Reset;

    /// <summary>Takes one step after another. Those that have not begun when the engine is reset are left out.</summary>
    public static void Run(params Action[] steps)
    {
        var ending = s_ending.Token;
        var work = Task.Run(() =>
        {
            foreach (var step in steps)
            {
                if (!ending.IsCancellationRequested)
                    Guard.Run(step);
            }
        });
        s_work = Task.WhenAll(s_work, work);
    }

    private static void Reset()
    {
        s_ending.Cancel();
        s_work.Wait();
        (s_ending, s_work) = (new(), Task.CompletedTask);
    }
}
