using ZV.GameMode;
using ZV.Network;
using static ZV.UI.HeroDieAndReviveUI;

namespace ZV.Scenarios;

/// <summary>
/// Who falls in a party raid and loses the wish to revive with the connection still gets what was chosen: a revival on
/// the spot for diamonds, or the way out.
/// </summary>
public sealed class RaidLostRevival : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        DeafServer server = new(Server);
        StagedServer.Take(server);
        player.TravelTo(_ID_Map.WM_RaidDungeon_01);
        player.AnswerSummoningCircle();

        // The news of the death can be lost, too.
        MyHero!.setHP(0);
        LostConnection.Lose(player);
        player.Click("m_btnImmediatelyRevive");
        player.WaitUntil(() => !MyHero!.isCorpse());

        FallAndChoose("m_btnImmediatelyRevive");
        Assert.Equal(2, Mode<MultiRaid>()!.ReviveCount);
        FallAndChoose("m_btnNormalRevive");
        player.WaitForMode<Field>();
        player.GoOn();

        void FallAndChoose(string button)
        {
            var (hero, place) = (MyHero!.UnitIdx, MyHero!.getPosition());
            player.Receiver.Send_Unit_Dead_Server(0, hero, place, DisplayInfo.Revive, 0, 0, 0, 0, 0, 0);
            server.IsDeaf = true;
            player.Click(button);
            player.Wait(1);
            server.IsDeaf = false;
            LostConnection.Lose(player);
            player.WaitUntil(() => MyHero?.isCorpse() == false);
        }
    }

    private sealed class DeafServer(IGameSender server)
    {
        public bool IsDeaf { get; set; }

        public void ReqRevivalHero(bool useDia)
        {
            if (!IsDeaf)
                server.ReqRevivalHero(useDia);
        }
    }
}
