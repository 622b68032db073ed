namespace ZV.Scenarios;

/// <summary>Levels a skill, swaps two quick slots and looks at the passive board.</summary>
public sealed class SkillWindow : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        var skills = MySkills!;
        var before = skills.getFirstSkillQuickslotIDList();
        player.SetFunds(CurrencyType.Gold, 0);
        player.OpenFromMenu("buttonSkill");

        player.Click("wigActiveSkillList/firstGrid/Skill0");
        player.EarnGold(100_000);
        player.ClickText("Level Up");
        player.Picture("training", "Cleave  Lv. 2/10");

        player.ClickText("Quick Slots");
        player.Click("skillSlotEditor/firstGrid/Skill1");
        player.Shot("slots");
        player.ClickText("Passive");
        player.Picture("passives");

        LateServer server = new();
        StagedServer.Take(server);
        player.Tap("objCloseButton");
        player.OpenFromMenu("buttonSkill");
        player.Receiver.ResChangeSkillQuickSlot(server.Slots);
        player.Tap("objCloseButton", "swapped");
        Assert.Equal([(int)before[1], (int)before[0]], server.Slots[..2]);
        Assert.Equal([before[1], before[0]], skills.getFirstSkillQuickslotIDList()[..2]);
    }

    /// <summary>Notes the slots that were sent last, and answers when the scenario does.</summary>
    private sealed class LateServer
    {
        public List<int> Slots { get; private set; } = [];

        public void ReqChangeSkillQuickSlot(List<int> ids) => Slots = ids;
    }
}
