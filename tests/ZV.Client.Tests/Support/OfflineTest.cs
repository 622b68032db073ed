using Shared;
using ZV.Network;

namespace ZV.Tests;

/// <summary>A warrior with the starting purse and an interface, served by the offline set.</summary>
public abstract class OfflineTest : UITest
{
    protected OfflineTest(string? design = null)
        : base(design)
    {
        Main.PlayWithoutServer = true;
        Interface.setup();
        PacketChecker._createSingleton();
        Me.AwakenData = new() { AwakenLevel = 3, AwakenExp = 40 };
        Me.CurrentUnitIdx = 9;
        MyHeroData.ItemQuickSlotZParamIDs = [.. new int[6]];
        Me.Req_CostDatas(null);
        Me.WingContainer.InitAllWingData();
        Logic.Items.prepare();
        Logic.WareHouse.prepare();
    }

    protected static IContentsSender Contents => Interface.sender<IContentsSender>();

    /// <summary>As the server makes them, with options drawn for it.</summary>
    protected override ItemData Record(string name, int stack = 1, int level = 0, int breaks = 0)
    {
        var record = GameSender_Internal._createItem(Design.GetData_Item(Id(name))!);
        (record.ItemStack, record.EnchantLevel, record.BreakCount) = (stack, (short)level, (byte)breaks);
        return record;
    }

    /// <summary>Lets the slowest answer arrive.</summary>
    protected void Await()
    {
        for (var frame = 0; frame < 3; frame++)
            Host.Step();
    }

    /// <summary>Lets a minute pass, and with it what others take their time over.</summary>
    protected void Later()
    {
        Host.StartDate += TimeSpan.FromMinutes(1);
        HeroJournal.Current.Pending.Deliver();
    }

    protected T Ask<T>(Action<Action<T>> request)
    {
        List<T> answers = [];
        request(answers.Add);
        Await();
        return Assert.Single(answers);
    }

    protected HeroData Enter(SharedWeb.HeroData hero)
    {
        Me.CurrentHeroList = Ask<SharedWeb.ResGetHeroList>(done => Contents.ReqGetHeroList("", 1, 1, done))
            .HeroList.ConvertAll(Utility.converter);
        Me.ConnectedHeroIdx = hero.HIDX;
        return Me.CurrentHeroData = Ask<HeroData>(done => Server.ReqEnterGame(1, hero.HIDX, 0, (_, _) => { }, done));
    }
}
