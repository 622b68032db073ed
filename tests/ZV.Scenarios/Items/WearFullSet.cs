namespace ZV.Scenarios;

/// <summary>A full set of scout's gear lets its wearer charge twice in a row.</summary>
public sealed class WearFullSet : Scenario
{
    private static Skill.Property BullRush => MySkills!.getProperty(_ID_Skill.SKILL_SmashRush)!;

    protected override void Play(Player player)
    {
        player.StartInField();
        player.Wait(1);
        string[] names = ["Scout Helm", "Scout Cuirass", "Scout Gauntlets", "Scout Greaves"];
        foreach (var name in names)
            player.Receive(name);
        player.OpenFromMenu("buttonBag");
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
        player.WaitUntil(() => BullRush.RemainStackCount == 2, seconds: 40);
        Charge(player);
        player.Shot("again");
        Charge(player);
    }

    private static void Charge(Player player)
    {
        player.WaitUntil(() => MyHero!.GetSkillList().Count == 0);
        player.Press(Key.Digit2);
        player.WaitUntil(
            () => MyHero!.GetSkillList().Exists(skill => skill.getID() == _ID_Skill.SKILL_SmashRush),
            seconds: 2
        );
        player.Wait(0.5f);
    }
}
