using ZV.Network;

namespace ZV.Tests;

public sealed class ServerRegionTests : ClientTest
{
    [Fact]
    public void RegionsOfTheCountryComeFirstThenThoseOfEarlierOnesThenTheWhiteList()
    {
        Preferences.SetString(Constants.PLAYER_PREFS__CONNECTED_REGIONS, "JP;");
        (Setting.PublicIP, Setting.WhiteIPList) = ("10.0.0.1", ["10.0.0.1"]);
        var box = new ServerRegionGroupBox();
        box.InitData([
            new() { RegionCode = "WhiteList", zparamIDList = [300] },
            new() { RegionCode = "Others", zparamIDList = [200] },
            new() { RegionCode = "CN", zparamIDList = [100, 101] },
        ]);

        Assert.Equal([100, 101, 200, 300], box.GetValidDisplayServerID());
        Assert.Equal("JP;CN;", Preferences.GetString(Constants.PLAYER_PREFS__CONNECTED_REGIONS));

        box.InitData(null);
        var region = Design.GetData_LoginServerRegion(box.FindCurrentLobbyRegionID())!;
        Assert.NotNull(ZParam.GetServerListInfoData(0, region.ZaltServerID));
    }
}
