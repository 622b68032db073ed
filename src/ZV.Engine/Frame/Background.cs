namespace ZV.Engine;

/// <summary>
/// Does work on another thread while the game runs on. Such work may load assets and build dormant trees.
/// </summary>
public static class Background
{
    private static CancellationTokenSource _ending = new();
    private static Task _work = Task.CompletedTask;

    static Background() => Frame.Resetting += Reset;

    /// <summary>
    /// Takes one step after another. Those that have not begun when the engine is reset are left out.
    /// </summary>
    public static void Run(params Action[] steps)
    {
        var ending = _ending.Token;
        var work = Task.Run(() =>
        {
            foreach (var step in steps)
            {
                if (!ending.IsCancellationRequested)
                    Guard.Run(step);
            }
        });
        _work = Task.WhenAll(_work, work);
    }

    private static void Reset()
    {
        _ending.Cancel();
        _work.Wait();
        (_ending, _work) = (new(), Task.CompletedTask);
    }
}
