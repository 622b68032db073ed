using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class PowerSaveModeTests : ModeTest
{
    [Fact]
    public void ItNeedsItsWindowAndAddsUpStacks()
    {
        TheWorld.setMainUI(null);
        PowerSaveMode.RequireTime = 1;
        PowerSaveMode.fixedUpdate(2);
        Assert.False(PowerSaveMode.isOnPowerSave);

        var (potion, sword) = (Id("Consume_Potion_1"), Id("Equip_Warrior_set01_weapon03"));
        foreach (var id in new[] { potion, sword, potion, sword })
            PowerSaveMode.AddAcquiredItem([new() { ZParamID = id, ItemStack = 2 }]);
        Assert.Equal(
            [(potion, 4), (sword, 1), (sword, 1)],
            PowerSaveMode.AcquiredList.Select(item => (item.ZParamID, item.ItemStack))
        );
    }

    [Fact]
    public void ItAddsUpWhatLeadsBeyondTheTopLevel()
    {
        PowerSaveMode.isOnPowerSave = true;
        foreach (var gain in new[] { 40, -10, 5 })
            PowerSaveMode.UpdateExpAndLevel(
                new()
                {
                    ObjectIdx = Me.CurrentUnitIdx,
                    HeroExp = MyHeroData.Exp,
                    BeyondExp = MyHeroData.BeyondExp + gain,
                }
            );
        Assert.Equal((0, 45), (PowerSaveMode.AcquiredExp, PowerSaveMode.AcquireBeyondExp));
    }
}
