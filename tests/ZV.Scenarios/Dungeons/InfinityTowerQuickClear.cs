namespace ZV.Scenarios;

/// <summary>
/// The infinity tower's next floor falls to the heroes' combined power, pays, and opens the one above it.
/// </summary>
public sealed class InfinityTowerQuickClear : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenHub();
        player.Click("Infinity_Tower");
        player.Click("obj_BtnOK_FirstNotice");
        player.Wait(2);
        player.Shot("infinity");
        player.Click("obj_BtnRewardGuide");
        player.Shot("reward-guide");
        player.Click("wigRewardSimpleInfo/objBtnOK");
        player.Click("haveHeroInfoList0");
        player.Shot("expedition");
        player.Click("wigExpeditionInfo/objBtnOK");

        var (floor, rubies) = (Me.CurrentInfinityTowerFloor, Holdings.Of(CurrencyType.Ruby));
        for (var wins = 1; wins <= 2; wins++)
        {
            player.Click("obj_BtnEnter");
            player.Confirm($"floor-{floor + wins - 1}");
            player.Wait(1);
            Assert.Equal(
                (floor + wins, rubies + 5 * wins),
                (Me.CurrentInfinityTowerFloor, Holdings.Of(CurrencyType.Ruby))
            );
        }
        player.Shot("next");

        // An earlier floor is chosen by a click, and the next one by the wheel.
        player.ClickText($"Floor {floor}");
        player.Wait(1);
        Assert.Equal(floor, Me.SelectInfinityTowerFloor);
        Input.FeedWheel(-1);
        player.Wait(2);
        Assert.Equal(floor + 1, Me.SelectInfinityTowerFloor);
    }
}
