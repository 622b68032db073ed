/*
 * Works through the tabs of the skill window and then tries the learned passives in the field.
 * Pick marks cells, BuyPoints pays for them and Learn confirms them; RaiseOne reuses the purchase
 * to bring one passive to its second level. UseRally leaves the window to measure a skill's
 * effect, and ChooseAgain reopens it, clears the board and learns another set. The order matters,
 * since each step builds on the passives and points the previous one left behind.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Arranges the quick slots, buys points, picks and confirms passives, and looks at a linked card.</summary>
public sealed class Passives : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenFromMenu("buttonSkill");
        player.ClickText("Quick Slots");
        player.Tap("autoButton", "arranged");

        player.ClickText("Passive");
        Pick(player, 0, 1, 2, 3, 4);
        BuyPoints(player);
        Learn(player);
        player.Shot("confirmed");
        RaiseOne(player);
        UseRally(player);
        ChooseAgain(player);

        // The six cards are put straight into the hero's list, at the level that counts for sets,
        // before the tab that shows them is opened.
        Me.PassiveCardList.AddRange(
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
        player.Tap("arrow_button", "sets");
        var card = Design.GetAllData_PassiveCardInfo().Keys.First();
        MessageBoxManager
            .Instance.Show<MessageBoxPassiveCardInfo>(eMessageBox.PassiveCardInfo)!
            .Init(card, "87", "12", "140");
        player.Picture("card");
    }

    /// <summary>
    /// Cells are clicked in the order given, and the picks stay unconfirmed until Learn applies
    /// them.
    /// </summary>
    private static void Pick(Player player, params int[] cells)
    {
        foreach (var cell in cells)
            player.Click($"abilitySkillList{cell}");
        player.Shot("picked");
    }

    /// <summary>
    /// Needs a state in which the points held do not cover the picks, since it first asserts that
    /// applying is impossible. One Enter buys, the wait sees the count rise, and a second Enter
    /// dismisses what remains on screen.
    /// </summary>
    private static void BuyPoints(Player player)
    {
        var points = Holdings.Of(CurrencyType.PassiveSkillPoint);
        Assert.False(player.CanClick("applyButton"));
        player.Click("passiveSkillPointBuyBtn");
        player.Shot("points");
        player.Press(Key.Enter);
        player.WaitUntil(() => Holdings.Of(CurrencyType.PassiveSkillPoint) > points);
        player.Wait(1);
        player.Press(Key.Enter);
    }

    /// <summary>
    /// Points are set to zero and the window refreshed so that BuyPoints finds the apply button
    /// disabled; the raised passive must then stand at level 2.
    /// </summary>
    private static void RaiseOne(Player player)
    {
        player.Click("abilitySkillList0");
        player.SetFunds(CurrencyType.PassiveSkillPoint, 0);
        Logic.PassiveSkill.RefreshSkillWindowUI();
        BuyPoints(player);
        player.Click("applyButton");
        player.WaitUntil(() => MyHeroData.PassiveDataList[0].Level == 2);
    }

    /// <summary>
    /// Two messages are answered in turn, the question and then the notice of success, before the
    /// container is checked.
    /// </summary>
    private static void Learn(Player player)
    {
        player.Tap("applyButton");
        player.Confirm();
        player.Confirm(text: "Your passive skills have been learned.");
        Assert.True(Me.PassiveContainer.PassiveApplyComplete);
        player.Wait(1);
    }

    // The first row has a button of its own, which adds to the warrior's cry.
    private static void UseRally(Player player)
    {
        player.GoBack();
        Player.StandAt("Wolves");
        player.WaitUntil(() => player.CanClick("partySkillSlot"));
        MySkills!.SetEnableSecondarySkillForServer(true, byte.MaxValue);
        Logic.RefreshUI.RefreshSkillChargeUI();
        player.Wait(1);
        player.Press(Key.Tab);
        var slot = (int)MySkills.getQuickslotID((_ID_Skill)Player.IdOf("SKILL_WarCry"));
        // The slot's distance from the first secondary slot picks the key: a distance of 2 gives
        // Digit1 + 2, which is Digit3.
        player.Press(Key.Digit1 + slot - Constants.SECONDARY_QUICKSLOT_ID_START);
        // Waits for the cry's bonus to be in force and for its cast to be over, so that neither
        // disturbs the next measurement.
        player.WaitUntil(() => MyHero!.getStat().getStat(STAT_AttackRatio) > 0 && MyHero.GetSkillList().Count == 0);
        player.Press(Key.Tab);
        // Taken with the cry already counted, so the rise checked below must come from the rally.
        var attack = MyHero!.getStat().getStat(STAT_Attack);
        player.Tap("partySkillSlot", "rally");
        Assert.True(MyHero.getStat().getStat(STAT_Attack) > attack);
    }

    // The second row stays with the hero, until the board is cleared.
    private static void ChooseAgain(Player player)
    {
        player.OpenFromMenu("buttonSkill");
        player.ClickText("Passive");
        player.Wait(1);
        player.ClickText("Reset");
        player.Confirm();
        player.Confirm();
        Assert.False(Me.PassiveContainer.PassiveApplyComplete);
        // Measured after the reset and before the new picks, so the old passives do not blur the
        // comparison.
        var skillDamage = MyHero!.getStat().getStat(STAT_SkillAttack);
        Pick(player, 3, 4, 5, 0, 8);
        Learn(player);
        // The new set must add at least a tenth of DesignUnits.Whole, that is ten percentage
        // points.
        Assert.True(MyHero.getStat().getStat(STAT_SkillAttack) >= skillDamage + DesignUnits.Whole / 10);
        var granted = Design.GetAllData_Skill().Values.First(row => row.Name == "Clear Mind");
        // A granted skill shows as a buff on the hero that names it as its parent skill.
        Assert.True(
            MyHero.getBuffManager().getAllBuff().Exists(buff => (int)buff.Property.ParentSkillID == granted.ID)
        );
        player.Shot("granted");
    }
}
