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
        for (var i = 0; i < SharedConstants.PASSIVE_SET_COUNT; i++)
            player.Click($"abilitySkillList{i}");
        player.Shot("picked");
        player.Click("applyButton");
        player.Wait(1);
        player.Click("Button_1");
        player.WaitForText("Your passive skills have been learned.");
        player.Click("Button_1");
        Assert.True(me.PassiveContainer.PassiveApplyComplete);
        player.Wait(1);
        player.Shot("confirmed");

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
}
