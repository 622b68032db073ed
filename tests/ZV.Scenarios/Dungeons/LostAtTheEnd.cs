using ZV.GameMode;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// Who falls as the connection is lost may revive once it is back. After the end of a run it cannot resume anything: a box
/// leads to the title.
/// </summary>
public sealed class LostAtTheEnd : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Dungeon_Single.Request_SingleGame((int)_ID_DungeonInfo.Grass_0101_Normal);
        player.WaitForRun();
        player.Fall();
        LostConnection.Lose(player);
        player.Click("m_btnImmediatelyRevive");
        player.WaitUntil(() => MyHero?.isCorpse() == false);
        player.WinDungeon();
        SessionWorld.Current.Freeze();
        player.Wait(2);
        SessionWorld.Current.Resume();
        player.Confirm("box", T_MB_MESSAGE_FAIL_RECONNECT_TO_SERVER.Text());
        player.WaitUntil(() => player.CanClick("touchToStart"));
    }
}
