using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Levels a skill, is refused another, swaps two quick slots, buys passive points and fills the board.</summary>
public sealed class SkillWindow : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField(_ID_Hero.H_Warrior);
        var skills = World.Instance!.getSkillPropertyContainer()!;
        var before = skills.getFirstSkillQuickslotIDList();
        WorldScreen.Menu!.OpenMainMenu(WinID.Skill, 0);

        player.Click("wigActiveSkillList/firstGrid/Skill0");
        player.ClickText("Level Up");
        player.WaitForText("Cleave  Lv. 2/10");
        player.Wait(1);
        player.Shot("training");

        // The hero has no points for secondary skills.
        player.Click("wigActiveSkillList/secondGrid/Skill0");
        Assert.False(player.Find("skillEnchantButton")!.GetComponent<ButtonHandler>()!.IsEnabled);

        player.Click("wigActiveSkillList/firstGrid/Skill0");
        player.ClickText("Quick Slots");
        player.Click("skillSlotEditor/firstGrid/Skill1");
        player.Shot("slots");
        player.ClickText("Passive");
        player.Click("passiveSkillPointBuyBtn");
        player.Wait(0.5f);
        player.Shot("points");
        player.Click("PopupWindow/_1");
        foreach (int field in Enumerable.Range(0, SharedConstants.PASSIVE_SET_COUNT))
            player.Click($"abilitySkillList{field}");
        player.Click("applyButton");
        player.WaitUntil(() => Account.Instance.PassiveContainer.PassiveApplyComplete);
        player.Wait(3);
        player.Shot("passives");
        player.Click("objCloseButton");
        player.WaitUntil(() => skills.getFirstSkillQuickslotIDList()[1] == before[0]);
        Assert.Equal(before[1], skills.getFirstSkillQuickslotIDList()[0]);
    }
}
