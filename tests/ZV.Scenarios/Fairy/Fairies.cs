using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Summons a fairy, enchants, evolves and feeds it, and follows another's source to its dungeon.</summary>
public sealed class Fairies : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        var ember = Me.FairyContainer.FairyInfos[0];
        player.Receive("Fairy Nectar", 9);
        player.Receive("Worn Greatsword", 1);
        var sword = Design.GetAllData_Item().Keys.First(id => Names.Item(id) == "Worn Greatsword");
        player.OpenFromMenu("buttonPet");
        player.Click("seletedFairyStatUIInfos0");
        player.Picture("unowned", "Unlocks when you summon this fairy.");
        player.Click("statToolTip/background");
        player.Receive("Ember Wish", 10);

        player.Click("obtainButtonObject");
        player.Confirm();
        player.WaitForText("Lv. 1 Ember");
        player.Click("equipButtonObject");
        player.WaitUntil(() => ember.DBData!.IsEquipped);

        player.Click("enableEnchantButtonObject");
        player.Click("disableEnchantButton");
        player.WaitForText("You do not have enough materials.");
        player.Click("open_buttons0");
        player.Wait(4);
        player.Shot("enchant");
        foreach (var level in ember.NextUpgradeLevelInfos(3).DistinctBy(row => row.NeedEnchantItemID_01))
            player.Receive(level.NeedEnchantItemID_01, 15);
        player.Click("btnMax");
        player.Click("btnMin");
        var enchant = player.PointOf("enableEnchantButton");
        // The last of three presses ends after the result is shown.
        foreach (var seconds in new[] { 0, 0.1f, 0.4f })
            player.ClickAt(enchant, seconds);
        player.Confirm("enchanted", "Enchantment Complete");
        Assert.Equal(2, ember.DBData!.EnchantLevel);
        player.Click("enableEnchantButton");
        player.Confirm(text: "Enchantment Complete");
        Assert.True(ember.IsMaxLevel);

        player.Click("enableEvolutionButtonObject");
        player.Picture("evolve", "Fairy Mend");
        player.Click("enableEvolutionButton");
        player.Confirm("evolved", "Evolution Complete");
        Assert.Equal(2, ember.DBData!.grade);

        player.Click("enableChangeEnergyChargeModeButtonObject");
        player.Click("disableEnergyChargeButtonObject");
        player.WaitForText("Choose something to feed your fairy.");
        var swords = Holdings.CountOf(sword);
        player.ClickItem(Holdings.Bag.haveAllItemList.Last(item => item.ZParamID == sword).Idx, "energyChargeHaveItem");
        player.Shot("sword");
        player.Click("enableEnergyChargeButtonObject");
        player.WaitUntil(() => ember.DBData.energy > 0 && Holdings.CountOf(sword) < swords);
        player.Wait(2);
        player.Click("energyChargeTabs3");
        player.Click("energyChargeHaveItem/Slot: 0x0");
        player.WaitForText("Up to 5 can be added.");
        player.Click("Button_Max");
        player.Tap("ButtonOK");
        player.Receive("Fairy Nectar", 2);
        player.Picture("feeding", "6(11)");
        player.Click("enableEnergyChargeButtonObject");
        player.WaitUntil(() => ember.DBData.energy == ember.ZParamData.MaxEnergy);
        player.Wait(1);
        player.Click("energyChargeTitleObject");
        player.Click("btnUnFolding");
        player.Click("skillInfos0/icon");
        player.Picture("grown", "Trigger chance: 30%");
        player.GoBack();

        player.ClickText("All");
        player.ClickText("Not owned");
        player.Click("reuseGridFairyList/Fairy: 0x0");
        player.WaitForText("Dewdrop");
        player.Click("obtainCourseButtonObjct");
        player.Shot("sources");
        player.Click("goto_contents_button");
        player.WaitUntil(() => WorldScreen.IfOpen(WinID.Story) is not null);
        player.CloseAll();
        BeMended(player, ember.SkillInfo_01_ForLocal);
    }

    /// <summary>At the third level, the fairy heals nearly twice as much as at the first.</summary>
    private static void BeMended(Player player, FairySkillInfo mend)
    {
        (mend.SkillUseRate, mend.Level) = (1_000_000, 3);
        Player.StandAt("Wolves");
        player.Wait(1);
        Player.StandBefore(FightSteps.NearestFoe);
        MyHero!.setHP(MyHero.getMaxHP() / 2);
        player.Press(Key.Space, heldSeconds: 1);
        Assert.True(MyHero.getHP() > MyHero.getMaxHP() * 0.57f);
    }
}
