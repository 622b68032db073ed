using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Arranges the quick slots, buys points, picks and confirms passives, and looks at a linked card.</summary>
public sealed class Passives : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        var me = Me;
        player.OpenFromMenu("buttonSkill");
        player.ClickText("Quick Slots");
        player.Click("autoButton");
        player.Wait(1);
        player.Shot("arranged");

        player.ClickText("Passive");
        player.Click("passiveSkillPointBuyBtn");
        player.Shot("points");
        player.Click("Button_1");
        player.WaitUntil(() => me.getCurrency(CurrencyType.PassiveSkillPoint) > 0);
        player.Wait(1);
        player.Click("Button_1");
        Choose(player, 0, 1, 2, 3, 4);
        player.Shot("confirmed");
        UseRally(player);
        ChooseAgain(player);

        me.PassiveCardList.AddRange(
            Enumerable
                .Range(1, 6)
                .Select(order => new Shared.PassiveCard
                {
                    CardOrder = order,
                    Direction = 1,
                    Lv = SharedConstants.PASSIVE_CARD_SET_LEVEL,
                    Stat1 = (int)STAT_AttackAdd,
                    Value1 = 1000,
                    Stat2 = (int)STAT_MaxHPAdd,
                    Value2 = 1000,
                    IsUsed = true,
                })
        );
        player.ClickText("Cards");
        player.Click("arrow_button");
        player.Wait(1);
        player.Shot("sets");
        var card = Design.GetAllData_PassiveCardInfo().Keys.First();
        MessageBoxManager
            .Instance.Show<MessageBoxPassiveCardInfo>(eMessageBox.PassiveCardInfo)!
            .Init(card, "87", "12", "140");
        player.Wait(1);
        player.Shot("card");
    }

    private static void Choose(Player player, params int[] cells)
    {
        foreach (var cell in cells)
            player.Click($"abilitySkillList{cell}");
        player.Shot("picked");
        player.Click("applyButton");
        player.Wait(1);
        player.Click("Button_1");
        player.WaitForText("Your passive skills have been learned.");
        player.Click("Button_1");
        Assert.True(Me.PassiveContainer.PassiveApplyComplete);
        player.Wait(1);
    }

    // The first row has a button of its own.
    private static void UseRally(Player player)
    {
        player.Press(Key.Escape);
        MyHero!.setPosition(Player.PlaceOf("Wolves"), true);
        player.WaitUntil(() => player.CanClick("partySkillSlot"));
        var attack = MyHero.getStat().getStat(STAT_Attack);
        player.Click("partySkillSlot");
        player.Wait(1);
        player.Shot("rally");
        Assert.True(MyHero.getStat().getStat(STAT_Attack) > attack);
    }

    // The first column stays with the hero, until the board is cleared.
    private static void ChooseAgain(Player player)
    {
        player.OpenFromMenu("buttonSkill");
        player.ClickText("Passive");
        player.Wait(1);
        player.ClickText("Reset");
        player.Wait(1);
        player.Click("Button_1");
        player.Wait(1);
        player.Click("Button_1");
        Assert.False(Me.PassiveContainer.PassiveApplyComplete);
        Choose(player, 0, 3, 6, 1, 4);
        var granted = Design.data_Skill.Values.First(row => row.Name == "Iron Hide");
        Assert.True(
            MyHero!.getBuffManager().getAllBuff().Exists(buff => (int)buff.Property.ParentSkillID == granted.ID)
        );
        player.Shot("granted");
    }
}
