/*
 * Compares the lobby's summary of a hero with the hero in the world, in both directions. A new
 * warrior's power is noted in the lobby and checked after entering; then the hero moves to another
 * map, puts on a wing and returns, and the lobby must show the new power, place and wing. Entering
 * once more proves that the place was kept.
 */
namespace ZV.Scenarios;

/// <summary>
/// The lobby shows a new hero's power as it will be in the world, and a returning one with its place and wings.
/// </summary>
public sealed class LobbySummary : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInLobby(readyHeroes: false);
        player.CreateHero(_ID_Hero.H_Warrior, AllianceType.Verere);
        var promised = Me.CurrentHeroList[0].BattlePower;
        player.Wait(2);
        player.Shot("new");
        // The screen groups the digits, so the number is formatted the same way: 1234 is looked
        // for as 1,234.
        Assert.True(player.Sees($"{promised:N0}"));

        player.EnterWorld();
        player.Wait(2);
        Assert.Equal(promised, MainHero.Power);

        Logic.Map.prepareChangeTeleport(_ID_Map.WM_Swamp_Dark);
        player.WaitForMap(_ID_Map.WM_Swamp_Dark);
        Logic.Wing.WingUpdate(
            [
                new()
                {
                    WingIdx = 1,
                    ZParamID = (int)_ID_WingInfo.Wing_01_1,
                    IsEquipped = true,
                },
            ],
            false
        );
        player.Wait(1);
        // Read after the wing is on and before leaving, so the lobby is held to the power with the
        // wing.
        var power = MainHero.Power;
        player.LeaveWorld();
        player.WaitForText("The Drowned Mere");
        player.Wait(3);
        player.Shot("returned");
        Assert.True(player.Sees($"{power:N0}"));
        Assert.NotNull(player.LobbyHero.GetWingObject());

        player.EnterWorld();
        Assert.True(Player.IsOn(_ID_Map.WM_Swamp_Dark));
    }
}
