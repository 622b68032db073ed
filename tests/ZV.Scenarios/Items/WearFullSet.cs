/*
 * Checks that a worn set raises the stack count of a skill: Bull Rush to 2 with scout's gear, the
 * dodge to 3 with runed gear. Play first calls ChooseOtherwise, which puts SlowServer in front of
 * the server and tests a late answer against a later choice, then equips the full set and spends
 * the stacks through Charge. DodgeMore follows with the second set. BullRush and Dodge look the
 * skill up at each read, so the waits see its present state.
 */
using Shared;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// A full set of scout's gear, put on at the second try, lets its wearer charge twice in a row, and one of runed gear
/// dodge a third time.
/// </summary>
public sealed class WearFullSet : Scenario
{
    private static Skill.Property BullRush => MySkills!.getProperty(_ID_Skill.SKILL_SmashRush)!;

    private static Skill.Property Dodge => MySkills!.getProperty(Logic.Heroes.GetCurrentHeroDodgeSkillID())!;

    protected override void Play(Player player)
    {
        player.StartInField();
        player.Wait(1);
        string[] names = ["Scout Helm", "Scout Cuirass", "Scout Gauntlets", "Scout Greaves"];
        foreach (var name in names)
            player.Receive(name);
        ChooseOtherwise(player);
        // ChooseOtherwise left the Worn Greaves on, so this second auto-equip has to replace them
        // to complete the set.
        player.Click("objButtonAutoEquip");
        player.WaitUntil(() => Holdings.Bag.refEquipItemList.Count >= names.Length);
        player.Picture("worn");
        player.GoBack();
        Assert.Equal(2, BullRush.MaxStackCount);

        Player.StandAt("Wolves");
        player.Wait(2);
        player.WaitUntil(() => BullRush.RemainStackCount > 0);
        player.Shot("ready");
        Charge(player);
        player.Shot("spent");
        // Both stacks must be back, because the two charges below follow each other with no wait
        // for a refill between them.
        player.WaitUntil(() => BullRush.RemainStackCount == 2, seconds: 40);
        Charge(player);
        player.Shot("again");
        Charge(player);
        DodgeMore(player);
    }

    private static void DodgeMore(Player player)
    {
        player.TravelTo(_ID_Map.WM_Wilds);
        foreach (var name in (string[])["Runed Helm", "Runed Cuirass", "Runed Gauntlets", "Runed Greaves"])
            player.Receive(name);
        player.OpenFromMenu("buttonBag");
        player.Click("objButtonAutoEquip");
        player.WaitUntil(() => Dodge.MaxStackCount == 3);
        player.GoBack();
        // The hero leaves and enters again to show that the third dodge survives it, and that all
        // three are ready on arrival.
        player.LeaveWorld();
        player.EnterWorld();
        player.Picture("dodges");
        Assert.Equal((3, 3), (Dodge.RemainStackCount, Dodge.MaxStackCount));
    }

    /// <summary>The bag is closed before the first piece is on; the others must not replace what is chosen later.</summary>
    private static void ChooseOtherwise(Player player)
    {
        var greaves = player.Receive("Worn Greaves");
        StagedServer.Take(new SlowServer(Server));
        player.OpenFromMenu("buttonBag");
        player.Click("objButtonAutoEquip");
        player.GoBack();
        // With the first piece on, the other requests are still held back by SlowServer, which is
        // the moment the player chooses the greaves.
        player.WaitUntil(() => Holdings.Bag.refEquipItemList.Count > 0);
        player.OpenFromMenu("buttonBag");
        player.Click("tabs1");
        player.ClickItem(greaves);
        player.Click("ItemDetailInfo_Have/ButtonEquip");
        // Nine seconds, 6 × 1.5. Four scout pieces and the chosen greaves, answered one after
        // another, would need 7.5, so a late answer has had time to do its harm.
        player.Wait(6 * SlowServer.Seconds);
        Assert.True(Holdings.Bag.GetItemByIdx(greaves)!.IsEquipped());
    }

    private static void Charge(Player player)
    {
        // The hero must have finished the skill before, and then the rush must show up in the
        // skill list within two seconds of the key press.
        player.WaitUntil(() => MyHero!.GetSkillList().Count == 0);
        player.Press(Key.Digit2);
        player.WaitUntil(
            () => MyHero!.GetSkillList().Exists(skill => skill.getID() == _ID_Skill.SKILL_SmashRush),
            seconds: 2
        );
        player.Wait(0.5f);
    }

    private sealed class SlowServer(IGameSender server)
    {
        public const float Seconds = 1.5f;

        public void ReqEquipItem(long idx, Action<List<ItemData>>? callback) =>
            CoroutineDelegate.Instance.startTimer(Seconds, () => server.ReqEquipItem(idx, callback));
    }
}
