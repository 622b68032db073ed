namespace ZV.Scenarios;

/// <summary>Levels a skill, swaps two quick slots and looks at the passive board.</summary>
public sealed class SkillWindow : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        var skills = MySkills!;
        var before = skills.getFirstSkillQuickslotIDList();
        player.OpenFromMenu("buttonSkill");

        player.Click("wigActiveSkillList/firstGrid/Skill0");
        player.ClickText("Level Up");
        player.Picture("training", "Cleave  Lv. 2/10");

        player.ClickText("Quick Slots");
        player.Click("skillSlotEditor/firstGrid/Skill1");
        player.Shot("slots");
        player.ClickText("Passive");
        player.Picture("passives");
        player.Click("objCloseButton");
        player.WaitUntil(() => skills.getFirstSkillQuickslotIDList()[1] == before[0]);
        Assert.Equal(before[1], skills.getFirstSkillQuickslotIDList()[0]);
    }
}
