namespace ZV.Scenarios;

public sealed class MainRoad : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Wait(3);
        player.Shot("village");
    }
}
