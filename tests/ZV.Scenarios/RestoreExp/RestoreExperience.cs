using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// A death beyond the top level costs experience, and says so. Gold buys it back within a day; an elixir that the hero
/// lacks cannot pay.
/// </summary>
public sealed class RestoreExperience : Scenario
{
    private const int Cost = 5000;

    protected override void Play(Player player)
    {
        player.StartInField();
        player.Wait(1);
        OfflineLevels.Gain(2 * Cost);
        Assert.Equal(2 * Cost, MyHeroData.BeyondExp);
        var killer = player.Fall();
        player.Picture("fallen", "You have lost experience.");
        player.Click("m_btnNormalRevive");
        player.WaitUntil(() => !MyHero!.isCorpse());
        Assert.Equal(Cost, MyHeroData.BeyondExp);

        player.Wait(2);
        player.Click("buttonRestoreBeyondExp");
        player.Picture("restore", $"Slain by {killer}");
        Assert.False(player.CanClick("restoreElixirButton"));
        player.Click("closeButton");
        player.Wait(60);
        player.Tap("buttonRestoreBeyondExp");
        Assert.InRange(Me.CurrentHeroRestoreBeyondExpDataList[0].restoreRemainTime, 0, 24 * 3600 - 60);

        player.Tap("restoreGoldButton", "confirm");
        player.Click("okButton");
        player.Confirm();
        player.WaitUntil(() => Me.CurrentHeroRestoreBeyondExpDataList.Count == 0);
        Assert.Equal(2 * Cost, MyHeroData.BeyondExp);
    }
}
