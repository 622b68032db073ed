using Shared;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>The realm's window and chart, a call for volunteers, and a duel's clock and outcome.</summary>
public sealed class RealmWindow : PvpScenario
{
    protected override void Fight(Player player)
    {
        player.OpenFromMenu("buttonAlliance");
        player.Wait(5);
        player.Picture("realm-standing", "This Week");
        player.Click("tabRank");
        player.Picture("realm-ranking", "Rank 1", "Sovereign", "Prince");
        player.Click("tabRewardRanker");
        player.Picture("realm-titles", "Ranks 2 to 10");
        player.Click("tabRewardNoneRanker");
        player.Picture("realm-ranks", "Knight");
        Assert.False(player.Sees("Sovereign"));
        player.Click("objCloseButton");
        WorldScreen.Menu!.CloseMainMenu();

        player.Click("MapOpenBtn");
        player.Click("tabs1");
        player.Picture("realm-chart", "Dawnmere Meadow");
        player.Click("mapButtons_verere0");
        player.Click("tabs2");
        player.Click("zivaradi");
        player.Click("mapButtons_zivaradi0");
        player.WaitForText("other realm's lands");
        player.ClickText("Confirm");
        player.Click("objCloseButton");

        Invite();
        player.Picture("invitation", "needs more fighters", "Accept (9)");
        player.Click("btnAccept");
        Assert.False(player.Sees("needs more fighters"));
        Invite();
        player.Wait(10.5f);
        Assert.False(player.Sees("needs more fighters"));

        Meet(Ally, AllianceType.Verere);
        var flag = MyHero!.getPosition();
        Server.Send_HeroDuelStart(Error_HeroDuel.SUCCESS, flag.X + 2, flag.Z + 2, 90_000, Ally, MyIdx);
        player.Picture("duel-clock", Utility.GetRemainTime(84));
        Server.Send_HeroDuelEnd(false, MyIdx, Ally);
        player.Picture("duel-won");
        player.WaitUntil(() => player.Find("sprites0") is null);
    }

    private void Invite() =>
        Server.Send_MatchingRecruitInviteHero(
            (byte)DesignMapType.MT_Occupy,
            (int)_ID_Map.WM_RVR_02,
            (int)_ID_RVRReward.RVR_Reward_Occupy
        );
}
