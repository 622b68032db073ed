using Shared;
using ZV.Network;

namespace ZV.Tests;

/// <summary>A warrior with an empty bag of 100 slots, and a server that the test answers by hand.</summary>
public abstract class ItemTest : AccountTest
{
    private readonly RecordingServer _server;

    protected ItemTest(string? design = null)
        : base(design)
    {
        _server = RecordingServer.Register<IGameSender>();
        UnitStat.initCorrectionData();
        UnitManager._createSingleton();
        RebuildHero();
        Give(CurrencyType.InventorySize, 100);
        MyHeroData.ItemQuickSlotZParamIDs = [0, 0, 0, 0];

        Action[] controllers =
        [
            Logic.Items.prepare,
            Logic.Wing.prepare,
            Logic.WareHouse.prepare,
            Logic.Costume.prepare,
            Logic.Ride.prepare,
            Logic.Fairy.prepare,
            Logic.Collection.prepare,
        ];
        Array.ForEach(controllers, prepare => prepare());
    }

    protected Hero Hero { get; private set; } = null!;
    protected List<RecordingServer.Request> Sent => _server.Requests;

    /// <summary>A fresh hero, as after a map load.</summary>
    protected void RebuildHero()
    {
        var handle = UnitCreator.GET_INSTANT_HANDLE;
        UnitDescription description = new()
        {
            InstantIdx = handle,
            DBUniqueIdx = handle,
            ZParamID = (int)_ID_Hero.H_Warrior,
            Scale = 1,
        };
        var reference = UnitManager.Instance.appear(handle, UnitType.Hero, description, false, null).asHero();
        Hero = reference.get();
        Hero._StatForBattlePower = new();
        Hero.getStat().setup(1, _ID_BaseStat.BS_Warrior, true);
        Hero._StatForBattlePower.setup(1, _ID_BaseStat.BS_Warrior, true);
        MainHero.Source = () => reference;
    }

    /// <summary>A stat of the hero, which both of its tables must agree on.</summary>
    protected long Stat(_ID_StatInfo stat)
    {
        Assert.Equal(Hero.getStat().getStat(stat), Hero._StatForBattlePower!.getStat(stat));
        return Hero.getStat().getStat(stat);
    }

    protected Item Wear(string name)
    {
        var item = Own(name);
        Logic.Items._resEquipItem([Changed(item, record => record.IsEquipped = true)], null, false);
        return item;
    }

    /// <summary>The record that the server would send after changing the item.</summary>
    protected static ItemData Changed(Item item, Action<ItemData> change)
    {
        item.copyTo(out var copy);
        change(copy.DBData);
        return copy.DBData;
    }

    protected static List<ItemData> Left(Item item, int stack) => [Changed(item, record => record.ItemStack = stack)];

    protected static List<T> ListOf<T>(params T[] entries) => [.. entries];

    /// <summary>Answers the last request, which must be the named one, through its callback.</summary>
    protected void Answer(string request, params object?[] values)
    {
        Assert.Equal(request, Sent[^1].Name);
        _server.Answer(request, values);
    }
}
