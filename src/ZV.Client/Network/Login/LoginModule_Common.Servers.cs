/*
 * Fetches the server groups, filters them and settles which one is selected. _initServerList
 * checks the region for maintenance and asks for the list; _receivedServerList then either refuses
 * the answer with an error or stores it and runs the callback, such as ChooseGroup.
 * _listServerGroupData and _selectServerGroupID carry the result on to the title screen, and
 * _onServerChanged can change the selection later.
 */
using System.Net;
using SharedWeb;
using ZV.Network;
using ZV.UI;
using ZV.Wq;
using ServerGroup = SharedWeb.ResGetServerGroupInfos_ServerGroupData;

namespace ZV;

public abstract partial class LoginModule_Common
{
    private readonly List<ServerGroup> _listServerGroupData = [];
    private short _lastConnectServerGroupID;

    protected Action<ResGetServerGroupInfos> AwaitServerList(Action callback)
    {
        Prompts.BeginWait(timed: false);
        // Once a timeout has set this flag, answers are ignored until a new request clears it
        // here.
        _server_list_timeout_flag = false;
        return answer =>
        {
            Prompts.EndWait();
            _receivedServerList(answer, callback);
        };
    }

    internal static bool CanStart(Data_ServerListInfo row)
    {
        // A build or a row marked ALL_000000 fits everything. Otherwise a TICKTOK_500010 build
        // needs a row with that same mark, and any other build needs ANDROID_999999.
        var platform = WqPluginManager.PlatformId;
        return row.PlatformID.Contains(Constants.ALL_000000)
            || platform.Contains(Constants.ALL_000000)
            || row.PlatformID.Contains(
                platform.Contains(Constants.TICKTOK_500010) ? Constants.TICKTOK_500010 : Constants.ANDROID_999999
            );
    }

    private static bool IsListed(ServerGroup group)
    {
        // The second test matters only to TICKTOK_500010 builds: they list ANDROID_999999 rows
        // too, even where CanStart is false.
        if (ServerGroups.RowOf(group.ID) is { } row)
            return CanStart(row) || row.PlatformID.Contains(Constants.ANDROID_999999);

        Logger.error("ServerListInfo ZParam 데이터에 없는 ServerID이다. ServerID : {0}", group.ID);
        return false;
    }

    private ServerGroup? FindGroup(short id) => _listServerGroupData.Find(group => group.ID == id);

    private void _initServerList(bool with_start)
    {
        ShowStep(T_TITLE_STEP_SERVER_LIST);
        _CheckMaintenance_Region(() => _getSeverList(() => ChooseGroup(with_start)));
    }

    private void _receivedServerList(ResGetServerGroupInfos data, Action callback)
    {
        if (_server_list_timeout_flag)
            return;

        HideError();
        // A timeout arrives as an ordinary answer with TimedOutGroupID in LastSGID, so this is
        // tested before the value is stored as a real group.
        _server_list_timeout_flag = data.LastSGID == LoginSender.TimedOutGroupID;
        if (_server_list_timeout_flag)
            RefuseList(data, T_MB_SERVER_LIST_TIMEOUT);
        else if (data.ResponseCode == (int)HttpStatusCode.BadGateway)
            RefuseList(data, T_MB_LOGIN_SERVER_UNREACHABLE);
        else if (data.ServerGroupList is not { Count: > 0 } || !AcceptList(data))
            RefuseList(data, T_MB_NO_SERVER_AVAILABLE);
        else
            callback();
    }

    private bool AcceptList(ResGetServerGroupInfos data)
    {
        _lastConnectServerGroupID = data.LastSGID;
        // The old groups go even if no new one passes the filter; the list is then empty and the
        // answer is refused.
        _listServerGroupData.Clear();
        _listServerGroupData.AddRange(data.ServerGroupList.Where(IsListed));
        if (_listServerGroupData.Count == 0)
            Logger.error(
                "서버로부터 받은 ServerGroupData 리스트에 ZParam ServerListInfo 데이터와 일치하는 서버가 없다!"
            );
        return _listServerGroupData.Count > 0;
    }

    private void RefuseList(ResGetServerGroupInfos data, _ID_TextTable text)
    {
        _title_ui?.ShowStepMessage(false, "");
        ShowError(data.ResponseCode, text, BackToRegionList);
        ReportFailure();
    }

    private void ChooseGroup(bool with_start)
    {
        var candidate = _lastConnectServerGroupID != 0 ? _lastConnectServerGroupID : _selectServerGroupID;
        // A candidate that is not listed gives way to a recommended group, then to the least
        // crowded. With candidate 3, groups 1 (50 users) and 2 (20 users) and none recommended, 2
        // is chosen. AcceptList lets no empty list through, so MinBy has a group to return.
        var chosen =
            (candidate != 0 ? FindGroup(candidate) : null)
            ?? _listServerGroupData.Find(group => group.IsRecommand)
            ?? _listServerGroupData.MinBy(group => group.CurUser)!;
        Select(chosen);
        if (with_start)
        {
            _onStartGame();
            return;
        }

        _title_ui?.ShowStepMessage(false, "");
        BackToTouch();
        _title_ui?.ShowSelectedServer(chosen.ID, chosen);
        CoroutineDelegate.Instance.nextFrame(() => _CheckMaintenance_Inside(null));
    }

    private void Select(ServerGroup group)
    {
        _selectServerGroupID = group.ID;
        ZaltUtil.setServerID(ZaltUtil.ServerType.Inside, $"{Me.CurrentRegionData?.ZaltServerID}-{group.ID}");
    }

    private void _onClickServerChanged(Action<short, List<ServerGroup>> callback) =>
        _getSeverList(() => callback(_selectServerGroupID, _listServerGroupData));

    private void _onServerChanged(short id)
    {
        // An id that is not in the list leaves the selection as it is.
        if (FindGroup(id) is not { } group)
            return;

        Select(group);
        _title_ui?.ShowSelectedServer(id, group);
    }
}
