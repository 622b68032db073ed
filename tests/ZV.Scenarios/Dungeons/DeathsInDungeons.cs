using ZV.GameMode;
using ZV.UI;
using static ZV.Scenarios.FightSteps;

namespace ZV.Scenarios;

/// <summary>
/// Bag and purse hold what the results of an elite dungeon and a party raid list. Then the hero falls in each kind of
/// dungeon, gives up, and goes on at home.
/// </summary>
public sealed class DeathsInDungeons : Scenario
{
    private const string Elite = "Elite_01";
    private const string Event = "Festival_01";

    /// <summary>The chance of a drop that never fails.</summary>
    private const int Always = 10_000_000;

    /// <summary>After which a fallen hero leaves by itself.</summary>
    private const float LongestWait = 80;

    protected override void Play(Player player)
    {
        player.StartInField();
        EnterMatch(player, Elite);
        WinWhatIsListed(player, "elite-won");
        player.LeaveResult();
        player.TravelTo(_ID_Map.WM_RaidDungeon_01);
        player.AnswerSummoningCircle();
        WinWhatIsListed(player, "raid-won");
        player.TravelTo(_ID_Map.WM_Grass_01);

        Me.SelectInfinityTowerFloor = 1;
        foreach (
            var dungeon in new[]
            {
                "Grass_0101_Normal",
                "Daily_1_1",
                "GoldMine_1",
                "Challenge_1",
                "DM_InfiniteTower_01",
            }
        )
        {
            Dungeon_Single.Request_SingleGame(Player.IdOf(dungeon));
            player.WaitForRun();
            player.WaitUntil(() => Player.HasControl);
            FallAndGiveUp(player, dungeon);
        }
        foreach (var dungeon in new[] { Elite, Event })
        {
            EnterMatch(player, dungeon);
            FallAndGiveUp(player, dungeon);
        }

        // Whoever gave up as the connection went is let out once it is back.
        EnterMatch(player, Elite);
        Mode<Dungeon_Elite>()!.setExitStateTrue();
        LostConnection.Lose(player);
        player.LeaveResult();
        player.GoOn();

        foreach (var map in new[] { _ID_Map.WM_RaidDungeon_01, _ID_Map.WM_GuildDungeon_01 })
        {
            player.TravelTo(map);
            player.AnswerSummoningCircle();
            player.Fall();
            player.Picture($"{map}", "You Have Fallen");
            player.Click("m_btnNormalRevive");
            player.WaitForMode<Field>();
            player.GoOn();
        }
    }

    /// <summary>Fells the master, who drops all that he can, and holds the result against bag and purse.</summary>
    private static void WinWhatIsListed(Player player, string shot)
    {
        var master = player.Await("Elder Golem");
        foreach (var drop in RewardRows.Of(master.getMonsterData().RewardGroupID))
            drop.WarriorProp = Always;
        Slay(Foes.Where(foe => foe != master));
        var (items, gold) = (CountItems(), Holdings.Gold);
        player.Fell(master.Name);
        player.WaitForText("Rewards");
        player.Wait(6);
        player.Shot(shot);

        var slots = Scenes.FindAll<PartyDungeonResult>().Single().GetComponentsInChildren<ItemSlot>();
        Assert.Equal(
            slots.Select(slot => (slot.GetItemID(), CountOn(slot))).Order(),
            CountItems()
                .Select(kind => (kind.Key, $"{kind.Value - items.GetValueOrDefault(kind.Key)}"))
                .Where(gain => gain.Item2 != "0")
                .Order()
        );
        Assert.True(player.Sees(Formats.Grouped(Holdings.Gold - gold)));

        static string CountOn(ItemSlot slot) =>
            slot.GetComponentsInChildren<Label>().First(label => label.Name == "label_count").Text;
    }

    private static Dictionary<int, int> CountItems() =>
        Holdings
            .Bag.haveAllItemList.GroupBy(item => item.ZParamID)
            .ToDictionary(kind => kind.Key, kind => kind.Sum(item => item.ItemStack));

    private static void EnterMatch(Player player, string dungeon)
    {
        var id = (_ID_DungeonInfo)Player.IdOf(dungeon);
        if (dungeon == Event)
            Logic.EventDungeon.Req_MatchingEventDungeon(id, immediatelyStart: true, null);
        else
            Logic.EliteDungeon.Req_MatchingEliteDungeon(id, immediatelyStart: true, null);
        player.WaitForMode<Dungeon_Elite>();
        player.WaitUntil(() => Player.HasControl);
    }

    /// <summary>Presses the button or, in the event dungeon, waits until the time for it has run out.</summary>
    private static void FallAndGiveUp(Player player, string dungeon)
    {
        player.Fall();
        player.Picture(dungeon, "You Have Fallen", "The run ends in");
        if (dungeon != Event)
        {
            player.Click("m_btnDungeonGiveup");
            player.Confirm();
        }
        player.WaitForText("Leave", LongestWait);
        player.LeaveResult();
        player.GoOn();
    }
}
