/*
 * Plays a field raid from the hero's equipment to the reward panel and rankings, then shows the
 * shorter endings of union and guild raids. Those are not fought for: StormGuardians hands the
 * receiver a victory message, and the guild panel is created directly. The later checks share one
 * concern, that a result screen gives control back, reports its end once and holds back the revive
 * choice only for a time.
 */
using Shared;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// A grown hero in good gear beats the crater's tyrant alone, and sees both results; a union raid's banner and a guild
/// raid's panel follow.
/// </summary>
public sealed class FieldRaidBattle : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.WaitForText("has appeared in Cinder Crater");
        Prepare(player);
        player.TravelTo(_ID_Map.WM_Wilds);
        player.OpenFromMenu("buttonFieldRaid");
        player.Click("FieldMoveButton");
        player.WaitForMap(_ID_Map.WM_CinderCrater);
        player.WaitUntil(() => player.Find("timerText") is not null);
        player.Click("autoBattleButton");
        player.Wait(20);
        player.Shot("raid");

        player.WaitForText("Raid Rewards", seconds: 300);
        player.Wait(2);
        player.Shot("panel");
        // The hero fights alone, so the whole of the damage is his, and both the kill and
        // conqueror rewards are due.
        Assert.True(player.Sees("100.00%") && player.Sees("Kill Reward") && player.Sees("Conqueror Reward"));
        player.Click("objSkipAniButton");
        player.Click("raidResultButton");
        player.Wait(4);
        player.Shot("result");
        Assert.True(player.Sees("100.00%"));
        player.ClickText("Rankings");
        player.Picture("rankings");
        player.Click("objExitButton");

        // Taken just before the first banner, as the later wait is measured from this moment.
        var stormed = Time.Now;
        StormGuardians(player);
        player.Wait(2);
        player.Shot("union");
        player.WaitUntil(() => !player.Sees("A perfect victory"), seconds: 4);
        Assert.True(Player.HasControl);

        // One that is opened again as its time runs out gives the view back too.
        player.Wait(stormed + Logic.FieldRaid.LIMIT_SEC_RESULT_UI - 2 - Time.Now);
        // Comes about two seconds before the first banner's time limit, so the two showings
        // overlap. Control must still be back eight seconds later.
        StormGuardians(player);
        player.Wait(8);
        Assert.True(Player.HasControl);

        // Counts calls of the panel's closing callback, to catch one that is missing or repeated.
        var endings = 0;
        // One point of damage against a boss of 32 is 3.125 percent, which the panel is expected
        // to show as 3.12%.
        GuildDungeonRankData mine = new()
        {
            Rank = 1,
            Damage = 1,
            HeroDisplayData = new() { HIDX = MyHeroData.HIDX, HeroName = "Rowan" },
        };
        WorldScreen
            .Main!.CreateUI<FieldRaidSimpleResult>("UIPrefab_FieldRaidSimpleResult", Manager.Layer.TOP, 900)!
            .Show(new GuildDungeonResult { bossMaxHP = 32, rankDatas = [mine] }, () => endings++);
        player.Wait(25);
        player.Shot("guild");
        Assert.True(player.Sees("3.12%") && player.Sees("no rewards"));
        // With the 25 seconds above this makes 33, by which time the panel must have ended by
        // itself.
        player.Wait(8);
        Assert.Equal(1, endings);

        // The fallen see the banner first, and choose afterwards.
        var (hero, place) = (MyHero!.UnitIdx, MyHero.getPosition());
        // Reports the hero's death where he stands, without a fight, to bring up the revive
        // choice.
        player.Receiver.Send_Unit_Dead_Server(0, hero, place, HeroDieAndReviveUI.DisplayInfo.Revive, 0, 0, 0, 0, 0, 0);
        player.WaitUntil(() => player.CanClick("m_btnNormalRevive"));
        StormGuardians(player);
        player.Wait(2);
        // The button could be clicked before the banner came, so it is the banner that keeps it
        // out of reach now.
        Assert.False(player.CanClick("m_btnNormalRevive"));
        // Succeeds only once the banner has let go of the button.
        player.Click("m_btnNormalRevive");
    }

    /// <summary>
    /// Reports attack and defence as both won, the case in which the banner reads "A perfect
    /// victory".
    /// </summary>
    private static void StormGuardians(Player player) =>
        player.Receiver.SendUnionRaidBossClearInfo(
            new()
            {
                eventID = (int)_ID_BossEventInfo.BE_Field_UnionRaid_2,
                bAttack = true,
                bDefense = true,
            }
        );

    /// <summary>
    /// The armour must be in the bag before auto-equip is clicked. The value returned for the
    /// potions is kept, to find their stack in the bag and place it for use.
    /// </summary>
    private static void Prepare(Player player)
    {
        foreach (var piece in new[] { "Greatsword", "Helm", "Cuirass", "Gauntlets", "Greaves" })
            player.Receive($"Dragonbone {piece}");
        var potions = player.Receive("Great Healing Potion", 30);
        player.OpenFromMenu("buttonBag");
        player.Click("objButtonAutoEquip");
        player.Wait(4);
        player.Click("tabs4");
        player.ClickItem(potions);
        player.ClickText("Place");
        player.Picture("prepared");
        player.GoBack();
    }
}
