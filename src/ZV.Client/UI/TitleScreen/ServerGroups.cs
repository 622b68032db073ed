using SharedWeb;
using ServerGroup = SharedWeb.ResGetServerGroupInfos_ServerGroupData;

namespace ZV.UI;

/// <summary>What the title and the lobby say about a server group.</summary>
internal static class ServerGroups
{
    public static Data_ServerListInfo? RowOf(int groupID) =>
        Design.GetAllData_ServerListInfo().Values.FirstOrDefault(row => row.ServerID == groupID);

    /// <summary>The group's own name, else its row's, else its region and number.</summary>
    public static string NameOf(ServerGroup group)
    {
        if (!string.IsNullOrEmpty(group.ServerName))
            return group.ServerName;
        if (RowOf(group.ID) is { Name: not "" } row)
            return row.Name;

        Logger.error("서버명 세팅하려고 하는데 조건에 맞는 ServerListInfo를 찾지 못함. ServerGroupID:{0}", group.ID);
        return $"{Me.CurrentRegionData?.ZaltServerID}-{group.ID}";
    }

    /// <summary>An empty record where the player has no heroes.</summary>
    public static CNMyHeroServerInfoData HeroesOn(List<CNMyHeroServerInfoData> records, int groupID) =>
        records.Find(record => record.ServerGroupID == groupID) ?? new() { ServerGroupID = (short)groupID };

    /// <summary>Null for a realm that the record does not name.</summary>
    public static int? CountIn(this CNMyHeroServerInfoData heroes, AllianceType realm) =>
        heroes.AllianceType == (int)realm ? heroes.HeroCount
        : heroes.AllianceType_2 == (int)realm ? heroes.HeroCount_2
        : null;
}
