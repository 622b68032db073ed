/*
 * Turns the region groups, keyed by country code, into the list of region ids to offer. InitData
 * must run first, as the other public methods only read what it has worked out. The countries met
 * so far are kept in the preferences, so regions offered once through a country stay on offer
 * after the device moves.
 */
namespace ZV.Network;

/// <summary>
/// Works out which service regions to offer: the country's, and those of countries the device has been in.
/// </summary>
public sealed class ServerRegionGroupBox
{
    private const string Others = "Others";
    private const string WhiteList = "WhiteList";

    private List<DisplayInfo> _allDisplayInfoList = [];
    private List<int> _validServerZParamIDList = [];

    private static string ConnectedRegions
    {
        get => Preferences.GetString(Constants.PLAYER_PREFS__CONNECTED_REGIONS);
        set => Preferences.SetString(Constants.PLAYER_PREFS__CONNECTED_REGIONS, value);
    }

    /// <param name="displayInfoListFromWeb">
    /// Null when no address document has named any: the built-in regions serve.
    /// </param>
    public void InitData(List<DisplayInfo>? displayInfoListFromWeb)
    {
        var country = ZaltUtil.getCountryCode();
        // Each code ends in a semicolon: "KR;" becomes "KR;JP;" on the first run in JP. An empty
        // code is contained in any string and adds nothing.
        if (!ConnectedRegions.Contains(country))
            ConnectedRegions += $"{country};";

        _allDisplayInfoList =
        [
            .. displayInfoListFromWeb
                ?? [new() { RegionCode = Others, zparamIDList = [.. ServiceAddresses.Current.Regions] }],
        ];
        // Must come last, as it reads both the group list and the saved countries.
        _validServerZParamIDList = _FilterValidDisplayServerID(country);
        if (_validServerZParamIDList.Count == 0)
            Logger.error("유효한 서버목록 아이디를 얻어내지 못했다. {0}", country);
    }

    /// <summary>
    /// Hands out the list itself, so a caller that changes it also changes what IsValidRegionId
    /// accepts.
    /// </summary>
    public List<int> GetValidDisplayServerID() => _validServerZParamIDList;

    public bool IsValidRegionId(int id) => _validServerZParamIDList.Contains(id);

    /// <returns>The region to start in, or -1.</returns>
    public int FindCurrentLobbyRegionID()
    {
        if (_validServerZParamIDList.Count == 0)
        {
            Logger.error("유효한 서버 지역 리스트가 없다");
            return Constants.INVALID_LOBBY_SERVER_REGION_ID;
        }

        // A country group without regions is passed over in favour of the others' group. With KR
        // holding 3 and 5 and Others holding 1, KR starts in 3 and an unlisted country in 1.
        var group =
            _allDisplayInfoList.Find(info =>
                info.RegionCode == ZaltUtil.getCountryCode() && info.zparamIDList.Count > 0
            ) ?? _allDisplayInfoList.FindLast(info => info.RegionCode is Others or "others");
        if (group?.zparamIDList is [var first, ..])
            return first;

        Logger.error("서버 지역 리스트 찾기에 실패.(국가코드 없음, Ohters 없음)");
        return Constants.INVALID_LOBBY_SERVER_REGION_ID;
    }

    private List<int> _FilterValidDisplayServerID(string country)
    {
        if (GroupFor(country) is null)
            Logger.error("서버 지역을 표시할 정보를 찾지 못했다. {0}", country);

        // The order is kept and repeats are dropped. With KR holding 3 and 5, Others holding 1 and
        // 3, and "KR;US;" saved, a device in KR gets 3, 5, 1. A group that is not found adds
        // nothing.
        List<DisplayInfo?> groups =
        [
            GroupFor(country),
            .. ConnectedRegions.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(GroupFor),
            Setting.Contain_WhiteList(Setting.PublicIP) ? Find(WhiteList) : null,
        ];
        return [.. groups.SelectMany(group => group?.zparamIDList ?? []).Distinct()];
    }

    private DisplayInfo? GroupFor(string country) => Find(country) ?? Find(Others);

    private DisplayInfo? Find(string code) => _allDisplayInfoList.Find(info => info.RegionCode == code);

    /// <summary>The regions shown for one country code.</summary>
    public sealed class DisplayInfo
    {
        public string RegionCode = "";
        /// <summary>
        /// The order counts: the first id is the one to start in.
        /// </summary>
        public List<int> zparamIDList = [];
    }
}
