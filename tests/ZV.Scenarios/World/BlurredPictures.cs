namespace ZV.Scenarios;

/// <summary>Runs and turns with and without motion blur.</summary>
public sealed class BlurredPictures : Scenario
{
    private const int TurningFrames = 10;

    private static readonly Vector2 _grip = new(500, 420);
    private static readonly Vector2 _pull = new(20, 0);

    protected override void Play(Player player)
    {
        player.StartInField();
        Input.FeedKey(Key.W, true);
        player.Wait(1);
        Turn(player, Options.OptionQuality.High);
        Turn(player, Options.OptionQuality.Ultra);
        Input.FeedKey(Key.W, false);
    }

    private static void Turn(Player player, Options.OptionQuality quality)
    {
        Options.applyQualityPostProcess(quality);
        Input.FeedMouseMove(_grip);
        Input.FeedMouseButton(MouseButton.Left, true);
        for (var frame = 1; frame <= TurningFrames; frame++)
        {
            Input.FeedMouseMove(_grip + _pull * frame);
            player.Step();

            // Only the second of two pictures in a row knows what has moved.
            if (frame >= TurningFrames - 1)
                player.Shot($"{quality}");
        }
        Input.FeedMouseButton(MouseButton.Left, false);
    }
}
