/*
 * Checks the account's containers, its tracking of loaded server data, its milestone flags and its
 * currency tables. The container tests compare snapshots taken by reflection before and after a
 * teardown. The currency tests use either a one-row design table or the sample design data, and
 * look each currency up by its type or by its pair of cost type and subtype.
 */
namespace ZV.Tests;

public sealed class AccountTests : AccountTest
{
    [Fact]
    public void AReconnectionKeepsOnlyBossEventsMountsAndPassives()
    {
        var before = Containers();
        Me.removeContainers(true);
        Me.prepareContainers(true);

        // The same containers exist again, but most as new objects.
        Assert.Equal(before.Keys, Containers().Keys);
        // Intersect compares name and object together, so a container that was rebuilt drops out
        // and only the kept ones remain.
        Assert.Equal(
            ["BossEventContainer", "PassiveContainer", "RideContainer"],
            Containers().Intersect(before).Select(kept => kept.Key).Order()
        );
    }

    [Fact]
    public void LeavingTheWorldDropsAllButFiveContainersAndMayBeRepeated()
    {
        // Gold is given first, so that the 0 at the end shows that it was dropped.
        Give(CurrencyType.Gold, 5);
        Me.clearAll();
        Me.removeContainers(false);
        // Resetting and updating must get by without the containers that were just removed.
        Me.resetContainers();
        Me.update(1f);

        Assert.Equal(
            ["ArenaContainer", "CollectionContainer", "FairyContainer", "GuildDungeonContainer", "TalismanContainer"],
            Containers().Keys.Order()
        );
        Assert.Equal(0, Holdings.Gold);
    }

    [Fact]
    public void ALoadingPassNamesWhatItStillWaitsFor()
    {
        Me.prepareInitialServerDataFlags();
        Me.prepareResettableServerDataFlags();
        var (initial, resettable) = (InitialServerDataType.Max, ResettableServerDataType.Max);
        // Kinds 3 and 7 are held back. While both are pending, the initial check names the lower
        // and the resettable check the higher, which is why the assertion expects 3 and 7.
        foreach (var kind in Enumerable.Range(0, 43).Except([3, 7]))
        {
            Assert.False(Me.checkInitialServerDataLoad((InitialServerDataType)kind, out initial));
            Assert.False(Me.checkResettableServerDataLoad((ResettableServerDataType)kind, out resettable));
        }
        Assert.Equal((3, 7), ((int)initial, (int)resettable));

        // Reporting 3 still leaves 7 open, so the checks turn true only with the second.
        foreach (var (kind, done) in new[] { (3, false), (7, true) })
        {
            Assert.Equal(done, Me.checkInitialServerDataLoad((InitialServerDataType)kind, out _));
            Assert.Equal(done, Me.checkResettableServerDataLoad((ResettableServerDataType)kind, out _));
            Assert.Equal(done, Me.AllServerDataLoad());
        }
    }

    [Fact]
    public void MilestoneFlagsAreSetAndClearedOneByOne()
    {
        // Setting the level flag adds 0x40 to 0x01, giving 0x41; clearing the creation flag then
        // takes away only 0x01.
        Me.DBFlag = 0x01;
        Me.writeFlagAndSendPacket(DBFlagPerAccount.FLAG_Level20, true);
        Assert.Equal(0x41, Me.DBFlag);
        Me.writeFlagAndSendPacket(DBFlagPerAccount.FLAG_FirstCharacterCreation, false);
        Assert.Equal(0x40, Me.DBFlag);
    }

    /// <summary>
    /// Gold and items ignore the subtype, while CT_Dia depends on it. An unknown pair gives None
    /// and one error, but CT_None gives None silently. The 256 does not fit into a byte, so it must
    /// not be cut down to one.
    /// </summary>
    [Theory]
    [InlineData(CostType.CT_Gold, 7, CurrencyType.Gold, 0)]
    [InlineData(CostType.CT_Item, 12345, CurrencyType.Item, 0)]
    [InlineData(CostType.CT_Dia, 2, CurrencyType.Ruby, 0)]
    [InlineData(CostType.CT_None, 0, CurrencyType.None, 0)]
    [InlineData(CostType.CT_Dia, 3, CurrencyType.None, 1)]
    [InlineData(CostType.CT_Dia, 256, CurrencyType.None, 1)]
    [InlineData(CostType.CT_ModeTicket, 0, CurrencyType.None, 1)]
    public void ACostNamesItsCurrency(CostType main, int sub, CurrencyType expected, int errors)
    {
        Assert.Equal(expected, CurrencyContainer.ConvertToCurrencyType(main, sub));
        Assert.Equal(errors, TakeErrors().Count);
    }

    /// <summary>
    /// With a cap of 100, 99 is not full and 100 is. A currency that may exceed its cap is full
    /// only at int.MaxValue, where nothing more can be added.
    /// </summary>
    [Theory]
    [InlineData(0, 99, false)]
    [InlineData(0, 100, true)]
    [InlineData(1, int.MaxValue - 1, false)]
    [InlineData(1, int.MaxValue, true)]
    public void ACurrencyIsFullAtItsCapUnlessItMayExceedIt(int mayExceed, int amount, bool full)
    {
        TestDesign.UseOnly($"CostTypeInfo: [{{ ID: 83166, Max: 100, IsLimitExcess: {mayExceed} }}]");
        Give(CurrencyType.Gold, amount);
        Assert.Equal(full, Me.CurrencyContainer.IsCurrencyFull(CurrencyType.Gold));
    }

    [Fact]
    public void TheSampleDescribesEveryCurrencyUnderItsOwnKind()
    {
        var rows = Design.GetAllData_CostTypeInfo().Values;
        // These kinds have no row of their own. The order is that of the enum's values, as
        // GetValues returns them.
        Assert.Equal(
            [
                CurrencyType.None,
                CurrencyType.TalismanWarehouseSize,
                CurrencyType.Item,
                CurrencyType.Ride,
                CurrencyType.Wing,
                CurrencyType.Costume,
                CurrencyType.Fairy,
            ],
            Enum.GetValues<CurrencyType>().Where(type => CurrencyContainer.GetCostTypeInfo(type) is null)
        );
        // Assert.Same would fail for one of two rows that shared a type and subtype, since the
        // lookup can return only one of them.
        Assert.All(
            rows,
            row => Assert.Same(row, CurrencyContainer.GetCostTypeInfo((CostType)row.MainType, row.SubType))
        );
    }

    [Fact]
    public void EveryCurrencyHasItsOwnUprightIcon()
    {
        Assert.All(
            Design.GetAllData_CostTypeInfo().Values,
            row => Assert.Equal(row.Icon, ResourceManager.Instance.GetIcon(row.Icon)!.Name)
        );

        // A ruby is wide at the top and pointed at the bottom.
        var ruby = Assert.IsType<PixelTexture>(ResourceManager.Instance.GetIcon("Item", "currency_ruby"));
        // Rows count from the bottom here. At column 36, beside the middle, the low pixel is clear
        // next to the point and the high one lies within the wide part; a flipped icon would swap
        // them.
        Assert.Equal((0f, 1f), (ruby.GetPixel(36, 24).A, ruby.GetPixel(36, 88).A));
    }

    /// <summary>
    /// Containers that are null are left out, so a removed one shows up as a missing key.
    /// DungeonManager is named apart because it lacks the suffix.
    /// </summary>
    private static Dictionary<string, object?> Containers() =>
        typeof(Account)
            .GetProperties()
            .Where(property => property.Name.EndsWith("Container") || property.Name == nameof(Account.DungeonManager))
            .Where(property => property.GetValue(Me) is not null)
            .ToDictionary(property => property.Name, property => property.GetValue(Me));
}
