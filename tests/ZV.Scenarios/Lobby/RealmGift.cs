using ZV.UI;

namespace ZV.Scenarios;

/// <summary>A new player joins the recommended realm and reads about its gift.</summary>
public sealed class RealmGift : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInLobby(readyHeroes: false);
        WigCharacterSelectAlliance.recommendAlliance = AllianceType.Verere;
        player.Tap("verereSelectUIInfo");
        player.ClickText("Join This Realm");
        player.Wait(1);
        player.Tap("RewardItem", "tooltip");
        Assert.False(player.CanClick("ConfirmButton"));
        player.Tap("ToolTip/objButtonClose");
        player.Tap("ConfirmButton");
    }
}
