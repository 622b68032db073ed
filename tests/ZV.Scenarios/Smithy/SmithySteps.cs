namespace ZV.Scenarios;

/// <summary>Work on equipment.</summary>
internal static class SmithySteps
{
    /// <summary>Presses a work's buttons in turn, up to the one that closes its result, and pictures each.</summary>
    public static void Work(this Player player, string name, params ReadOnlySpan<string> buttons)
    {
        foreach (var button in buttons)
        {
            player.WaitUntil(() => player.CanClick(button));
            player.Wait(0.3f);
            player.Shot($"{name}-{button}");
            player.Click(button);
        }
        player.Wait(0.5f);
    }
}
