/*
 * Enters the same single-player dungeon twice in one session, pressing the PvP button in each run
 * and then going through the lobby back to the world; the second pass clicks the auto-battle
 * button in the field first.
 */
namespace ZV.Scenarios;
public sealed class Tmp : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Wait(2);
        for (int i = 0; i < 2; i++) {
        if (i == 1) { player.Click("autoBattleButton"); player.Wait(1); }
        GameMode.Dungeon_Single.Request_SingleGame((int)_ID_DungeonInfo.Grass_0101_Normal);
        player.WaitUntil(() => World.Instance.getGameMode() is GameMode.Dungeon_Single && !player.IsLoading, 60);
        player.Wait(15);
        player.Click("pvp_Button");
        player.Wait(2);
        player.ThrowErrors();
        World.Instance.exit(); player.WaitForLobby(); player.EnterWorld(); player.Wait(2);
        }
    }
}
