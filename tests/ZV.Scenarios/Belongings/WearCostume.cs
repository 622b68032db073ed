/*
 * Makes a costume from patterns, shows that enchanting is refused without material, then supplies
 * the thread, enchants and equips it. The thread is given only after the refusal, because that
 * check needs a hero who has too little of it.
 */
namespace ZV.Scenarios;

/// <summary>A costume is made from patterns, enchanted and worn in the field.</summary>
public sealed class WearCostume : BelongingScenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Give("Parade Dress Pattern", 20);
        OpenFromMenu(player, Decoration, "buttonCostume");
        player.Shot("costumes");
        Press(player, "Card1");
        Press(player, "btnGetInfo", "sources");
        Confirm(player);
        Press(player, "Card0");
        Press(player, "btnActive");
        player.Wait(5);
        Press(player, "btnEnchant", "enchant");
        player.Click("wigCostumeEnchant/btnEnchant");
        player.WaitForText(StringTable.GetString(_ID_TextTable.T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL));
        Press(player, "open_buttons0");
        Confirm(player);
        Give("Golden Thread", 9);
        // Chooses the highest amount on offer, so one press of the enchant button can gain several
        // levels.
        Press(player, "btnMax");
        Press(player, "wigCostumeEnchant/btnEnchant");
        player.Wait(4);
        player.Shot("enchanted");
        Press(player, "btnOk");
        Press(player, "wigCostumeEnchant/btnClose");
        Press(player, "btnEquip");
        Press(player, "folding", "worn");
        Press(player, "objCloseButton", "field");
        // Demands exactly one equipped costume, at level 3 or above.
        Assert.True(Account.Instance.CostumeContainer.GetEquippedCostumeData() is [{ EnchantLevel: >= 3 }]);
    }
}
