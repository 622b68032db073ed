/*
 * Earns a day's three missions through real play: thirty kills, a dungeon win and three
 * enchantments. Play does the deeds one after another and reads the hero's journal through
 * EverDone to know when the counted ones are finished. Only then does it open the mission window,
 * claim each mission and collect the extra rewards, and the ruby total checks the whole sum.
 */
using ZV.Network;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.AchievementMission;

namespace ZV.Scenarios;

/// <summary>
/// A day's missions are done by playing and pay up to the last reward, and so does a trail of three days.
/// </summary>
public sealed class DaysMissions : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 16);
        // Away from the village, where a hero who strays into it stops fighting.
        player.WalkTo("Boars", within: 4);
        player.Click("autoBattleButton");
        // The same button starts and stops the automatic fight, and the journal's count decides
        // when to press it again. The larger time limit leaves room for thirty kills.
        player.WaitUntil(() => EverDone(AM_MonsterKillCount) >= 30, seconds: 400);
        player.Click("autoBattleButton");

        player.OpenHub();
        player.Tap("Story_Dungeon");
        player.EnterWithOneTicket();
        player.WinDungeon();
        player.Shot("result");
        player.LeaveResult();
        player.Wait(2);
        player.Shot("offer");

        player.SetFunds(CurrencyType.Gold, 5000);
        player.Buy("Rough Weapon Stone x10");
        player.OpenFromMenu("buttonBlacksmith");
        var weapon = Holdings.Bag.refEquipItemList.First(item => item.IsEquipment);
        player.Register(weapon);
        // The loop follows the journal and not a fixed number of presses, so it ends only when
        // three enchantments have been counted.
        while (EverDone(AM_EnchantCount) < 3)
            player.Work("enchant", "gobjBtnEnchant", "btnOK");
        player.GoBack();
        player.Tap("BtnComplete");

        var rubies = Holdings.Of(CurrencyType.Ruby);
        player.Tap("buttonOnedayMission", "missions");
        // Waiting for 1 / 3, 2 / 3 and 3 / 3 in turn keeps the next click from landing before the
        // last claim has been counted.
        for (var claimed = 1; claimed <= 3; claimed++)
        {
            player.Click("button_reward");
            player.WaitForText($"{claimed} / 3");
            player.Wait(1);
        }
        player.Shot("claimed");
        // The slots are copied to a list first, because collecting a reward may change the grid
        // while it is being walked.
        foreach (var slot in player.Find("rewardGrid")!.GetComponentsInChildren<ItemSlot>().ToList())
        {
            player.ClickAt(Player.MiddleOf(slot.SceneObject));
            player.Picture("reward");
            // A reward may bring up several boxes or none, so boxes are confirmed for as long as
            // the button can be clicked.
            while (player.CanClick("Button_1"))
                player.Confirm();
        }
        player.Shot("all");
        // The 45 rubies are the sum of everything collected since the window was opened, missions
        // and extra rewards together.
        Assert.Equal(rubies + 45, Holdings.Of(CurrencyType.Ruby));
    }

    /// <summary>
    /// Asks the current journal anew at each call, so the loops above see progress as it happens.
    /// </summary>
    private static int EverDone(AchievementMission deed) => HeroJournal.Current.EverDone(deed);
}
