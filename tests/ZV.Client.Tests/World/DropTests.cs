/*
 * Follows dropped loot from the throw to its arrival at the hero. Each test describes a drop as a
 * few words, which Drop turns into entries for GenerateDropObject; the manager then advances
 * through the two updates registered in the constructor whenever Host runs. Results are read from
 * the objects in flight and from the arrival callback.
 */
using Shared;

namespace ZV.Tests;

public sealed class DropTests : WorldTest
{
    private const int CoinsInABurst = 4;

    private readonly DropObjectManager _drops = new();
    private int _itemsArrived;

    public DropTests()
    {
        // Equal bounds make the coin count of a burst fixed, so the expected numbers can be exact.
        Config.DropObjMinGoldNumber = Config.DropObjMaxGoldNumber = CoinsInABurst;
        _drops.Init(TheWorld.DropItemRootGO.Transform);
        EachFrame(_drops.Update);
        EachFrame(_drops.lateUpdate);
    }

    [Theory]
    [InlineData("chest gold", 2, 1, 0)]
    [InlineData("gold chest bag", 3, 1, 1)]
    [InlineData("full gem bag", 0, 0, 1)]
    public void EveryEntryIsThrownAndFliesToTheHero(string list, int bursts, int chests, int bags)
    {
        Drop(list, bursts);
        Host.Run(0.5f);
        Assert.Equal(
            (bursts * CoinsInABurst, chests, bags),
            (InFlight<DropObject_Currency>(), InFlight<DropObject_Equipment>(), InFlight<DropObject_Etc>())
        );

        Host.Run(1.15f);
        Assert.All(Scenes.FindAll<DropObject_Item>(), item => Assert.Equal(0, item.Transform.Position.Y, 0.01f));
        PutHero(-6, 3);
        Host.Run(3);
        // The callback counts chests and bags; coins vanish at the hero without adding to it.
        Assert.Equal((0, chests + bags), (InFlight<DropObject>(), _itemsArrived));

        // Four templates, and ten spares of each.
        Assert.Equal(44, TheWorld.DropItemRootGO.Transform.ChildCount);
    }

    [Fact]
    public void DropsOfAHeroWhoHasLeftEndWithoutArriving()
    {
        Drop("chest gold", 1);
        Host.Run(1.95f);
        Units.disappear(Hero.getHandle());
        Host.Run(2);
        Assert.Equal((0, 0), (InFlight<DropObject>(), _itemsArrived));
    }

    [Fact]
    public void DestroyingTheManagerTakesTheDropsInFlightAndThoseStillDue()
    {
        Drop("chest gold", 3);
        _drops.Destroy();
        // Running on after Destroy shows that bursts still due are not thrown later.
        Host.Run(1);
        Assert.Equal(0, TheWorld.DropItemRootGO.Transform.ChildCount);
    }

    /// <summary>
    /// Spares under the root are not counted: 0 are in flight while the root has 44 children.
    /// </summary>
    private static int InFlight<T>()
        where T : DropObject => Scenes.FindAll<T>().Count;

    private static DropItemData Entry(string word)
    {
        var (type, kind) = CurrencyContainer.ConvertToCostType(
            word switch
            {
                "gold" => CurrencyType.Gold,
                "gem" => CurrencyType.Dia,
                _ => CurrencyType.Item,
            }
        );
        return new()
        {
            CostMainType = (byte)type,
            CostSubType = (byte)kind,
            Category = (byte)(word == "chest" ? 1 : 2),
            IsFull = word == "full",
        };
    }

    private void Drop(string list, int bursts)
    {
        var words = list.Split(' ');
        // Each burst is a step and so is each word other than gold: "gold chest bag" with 3 bursts
        // makes 5.
        var steps = bursts + words.Count(word => word != "gold");
        _drops.GenerateDropObject(
            Hero.getHandle(),
            steps,
            bursts,
            new Vector3(5, 1, 5),
            1,
            1,
            [.. words.Select(Entry)],
            () => _itemsArrived++
        );
    }
}
