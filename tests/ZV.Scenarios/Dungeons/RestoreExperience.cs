using ZV.Network;

namespace ZV.Scenarios;

/// <summary>A death beyond the top level costs experience, which gold buys back; an elixir that the hero lacks cannot pay.</summary>
public sealed class RestoreExperience : Scenario
{
    private const int Cost = 5000;

    protected override void Play(Player player)
    {
        player.StartInField();
        player.Wait(1);
        OfflineLevels.Gain(2 * Cost);
        Assert.Equal(2 * Cost, MyHeroData.BeyondExp);
        MyHero!.questionInfo_Revive = new() { NormalReviveType = 1 };
        Logic.Heroes.receiveHeroDead(MyHeroRef, MyHero.getPosition());
        player.Click("m_btnNormalRevive");
        player.WaitUntil(() => !MyHero!.isCorpse());
        Assert.Equal(Cost, MyHeroData.BeyondExp);

        player.Wait(2);
        player.Shot("revived");
        player.Click("buttonRestoreBeyondExp");
        player.Wait(1);
        player.Shot("restore");
        Assert.False(player.CanClick("restoreElixirButton"));

        player.Click("restoreGoldButton");
        player.Click("okButton");
        player.Click("Button_1");
        player.WaitUntil(() => Me.CurrentHeroRestoreBeyondExpDataList.Count == 0);
        Assert.Equal(2 * Cost, MyHeroData.BeyondExp);
    }
}
