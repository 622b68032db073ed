/*
 * Checks that the factory maps a mode type to its class, and that a field shows its raid result at
 * the right time.
 */
using ZV.GameMode;

namespace ZV.Tests;

public sealed class GameModeTests : ModeTest
{
    [Fact]
    public void TheFactoryKnowsAModeByItsName()
    {
        Assert.Null(Factory.create(GameMode.Type.None));
        Assert.Equal(GameMode.Type.Field, Assert.IsType<Field>(Factory.create(GameMode.Type.Field)).Type);
        Assert.IsType<Dungeon_Single>(Factory.create(GameMode.Type.Dungeon_Single)).clear();
    }

    [Fact]
    public void ARaidsResultIsShownOnceAfterItsDelay()
    {
        var (field, shown) = (new Field(), 0);
        field.SetFieldRaidResultCallback(() => shown++);
        field.SetFiueldRaidReusltTime(5);
        // After 4 of 5 seconds nothing shows; the fifth triggers it, and 9 more do not repeat it.
        field.update(4);
        Assert.Equal(0, shown);
        field.update(1);
        field.update(9);
        Assert.Equal(1, shown);
    }
}
