/*
 * Answers whether the service, or one region of it, is under maintenance. For the whole service it
 * downloads an encrypted document, finds the entry for this build and asks the address named
 * there; for a server group it asks the address in the region's own row. Both paths meet in
 * ReqCNMaintenance, and Answer turns the reply into the callback's arguments. The chosen server
 * ids are static state, which must be set before a group is checked.
 */
using System.Collections;
using ZV.Network;
using ZV.Sdk;

namespace ZV;

/// <summary>Knows which region and server group are chosen, and asks whether they are open.</summary>
public static class ZaltUtil
{
    private const string AddressResource = "maintenance_server_info_front";

    /// <summary>
    /// Region ids that checkMaintenance reports as open without sending a request.
    /// </summary>
    private static readonly int[] _uncheckedRegions = [105, 1000, 1002];
    private static readonly Dictionary<ServerType, string> CurrentServerID = [];

    /// <param name="notices">Always empty in this edition.</param>
    public delegate void MaintenanceAnswer(
        bool duringMaintenance,
        bool requireLatestUpdate,
        List<MaintenanceNotice> notices
    );

    public enum ServerType
    {
        /// <summary>
        /// The whole service; its check uses the downloaded address and needs no id from
        /// setServerID.
        /// </summary>
        Region,

        /// <summary>A server group inside the region.</summary>
        Inside,
    }

    /// <summary>
    /// Changes when FindRegion looks an id up, not when setServerID stores it.
    /// </summary>
    public static string LastServerID { get; private set; } = "";

    public static string getCountryCode() => "CN";

    /// <summary>
    /// Call this before checking a server group. Without an id FindRegion returns null, and the
    /// check answers that the group is open.
    /// </summary>
    public static void setServerID(ServerType type, string server_id) => CurrentServerID[type] = server_id;

    /// <summary>The version's digits without the last: 110 for 1.1.00.</summary>
    public static string GetVersion() =>
        $"{Utility.IntParse(string.Concat(Application.Version.Where(char.IsAsciiDigit))) / 10}";

    public static string GetDid() => DeviceID.GetDeviceUniqueIdentifier();

    /// <summary>
    /// A check that fails counts as a maintenance; at start-up it shows an error instead, and never answers.
    /// </summary>
    public static void checkMaintenance(ServerType type, MaintenanceAnswer callback)
    {
        // The order decides: play without a server comes first, so it sends no request at all.
        // That answer comes a frame later, while the last branch answers inside this call, so a
        // caller must be ready for both.
        if (Main.PlayWithoutServer)
            CoroutineDelegate.Instance.nextFrame(() =>
                callback(duringMaintenance: false, requireLatestUpdate: false, [])
            );
        else if (type == ServerType.Region)
            SetServerMaintenanceInfo(callback);
        else if (FindRegion(type) is { } region && !_uncheckedRegions.Contains(region.ID))
            ReqCNMaintenance(region.MaintenanceNoticeURL, GetDid(), GetVersion(), callback);
        else
            callback(duringMaintenance: false, requireLatestUpdate: false, []);
    }

    /// <summary>Checks the whole service, at the address that a downloaded document names for this build.</summary>
    public static void SetServerMaintenanceInfo(MaintenanceAnswer callback) =>
        Start_MaintenanceAddressInfo_Download(
            document => ReqCNMaintenance(ServiceAddressIn(document), GetDid(), GetVersion(), callback),
            error => ContentsSender.ReportFailedMaintenanceCheck(error, reply => Answer(reply, callback))
        );

    /// <summary>
    /// A null reply is passed on to Answer as well, which treats it as a maintenance.
    /// </summary>
    public static void ReqCNMaintenance(string url, string did, string version, MaintenanceAnswer callback) =>
        Interface.sender<IContentsSender>().ReqCNMaintenance(url, did, version, reply => Answer(reply, callback));

    /// <summary>Both are empty when the document has no entry for this build.</summary>
    public static void ReadMaintenanceServerURL(string jsonStr, out string type, out string url)
    {
        // Set first, so that every early return leaves both empty.
        type = url = "";
        if (FindOwnEntry(jsonStr) is not { } entry)
            return;

        // The entry names its server, and that name is the key to the address: with
        // "maintenance_server" set to "live", the url is the value of "live" in
        // MaintenanceServerInfo. If that key is missing, type is filled and url stays empty.
        type = TextOf(entry, "maintenance_server");
        if (entry.GetValueOrDefault("MaintenanceServerInfo") is Dictionary<string, object> servers)
            url = TextOf(servers, type);
        else
            Logger.error("Info MaintenanceServerInfo Dictionary가 null이다. ");
    }

    private static Data_LoginServerRegion? FindRegion(ServerType type)
    {
        if (!CurrentServerID.TryGetValue(type, out var serverId))
            return null;

        LastServerID = serverId;
        // The chosen id has to contain the row's id, not equal it: "S1_2" finds a row with "S1".
        // If several rows fit, the first one is taken.
        var region = Design
            .GetAllData_LoginServerRegion()
            .Values.FirstOrDefault(row => serverId.Contains(row.ZaltServerID));
        if (region is null)
            Logger.error("{0}에 해당하는 서버 데이터가 없다. 점검 없는 상태로 설정", serverId);
        return region;
    }

    // One open group makes the service open.
    private static void Answer(SharedWeb.ResCNMaintenanceInfo? reply, MaintenanceAnswer callback)
    {
        // Groups marked true and false give false, so the service is open; true and true give a
        // maintenance. A missing reply or an empty list takes the other branch, because All on an
        // empty list would be true only by accident of its definition and there would be no update
        // flag to trust.
        if (reply?.cnMaintenanceInfoList is { Count: > 0 } groups)
            callback(groups.All(group => group.isMaintenance), reply.requireLatestUpdate, []);
        else
            callback(duringMaintenance: true, requireLatestUpdate: false, []);
    }

    private static void Start_MaintenanceAddressInfo_Download(Action<string> downloaded, Action<CIWebError> failed)
    {
        if (Resources.Load<TextAsset>(AddressResource) is { } address)
        {
            // The asset's text is the address itself; Trim removes a line end that would otherwise
            // become part of it.
            CoroutineDelegate.Instance.StartRoutine(DownloadFromWeb(address.Text.Trim(), downloaded, failed));
            return;
        }

        Logger.error("Resources/{0} 에셋을 읽지 못했다.", AddressResource);
        failed(CIWebError.ETC);
    }

    private static IEnumerator DownloadFromWeb(string url, Action<string> downloaded, Action<CIWebError> failed)
    {
        const int TimeoutSeconds = 30;
        // The changing query keeps a cache from answering with an old document, and the invariant
        // format keeps the device's number style out of the address.
        var request = HttpRequest.Get(FormattableString.Invariant($"{url}?timestamp={Time.Now}"));
        request.Timeout = TimeoutSeconds;
        yield return request.Send();

        // An empty body counts as a failure even without an error, since there would be nothing to
        // decrypt.
        if (request is { Error: null, Text: { Length: > 0 } text })
        {
            downloaded(text);
            yield break;
        }

        Logger.error("URL : {0} web으로부터 받아오지 못했다.", url);
        // Condenses the time-out, the status code and the error text into the one kind that the
        // caller reports.
        failed(new WebFailure(request.Error == HttpRequest.TimeoutError, request.StatusCode, request.Error ?? "").Kind);
    }

    private static string ServiceAddressIn(string encrypted)
    {
        // The document arrives encrypted and must be decrypted before it can be parsed.
        ReadMaintenanceServerURL(AesHelper.Decrypt(encrypted, out _), out var type, out var url);
        if (type.Length > 0 && url.Length > 0)
            return url;

        Logger.error(
            "cn - 서버 점검 체크 - maintenance_address.info에 type이 {0}으로 된 데이터가 없다. 일단 빈 값으로 설정한다",
            type
        );
        // This is the word, not a null reference, so SetServerMaintenanceInfo still goes on to
        // ReqCNMaintenance with it as the address.
        return "null";
    }

    private static Dictionary<string, object>? FindOwnEntry(string json)
    {
        if (Json.ParseObject(json) is not { } document)
        {
            Logger.error("점검 Info Dictionary가 null");
            return null;
        }

        // Entries are tried in the document's order and the first match wins. A value that is not
        // an object ends the search, so entries after it are not looked at.
        foreach (var (key, value) in document)
        {
            if (value is not Dictionary<string, object> entry)
            {
                Logger.error(" {0} Dictionary가 null이다. ", key);
                break;
            }
            // Version and build must both match. They are compared as text, so a build written as
            // 12 or as "12" fits build number 12.
            if (
                TextOf(entry, "version") == AppVersion.bundleVersion
                && TextOf(entry, "build") == $"{AppVersion.bundleBuildNo}"
            )
                return entry;
        }
        return null;
    }

    /// <summary>
    /// Interpolation turns a missing key or a null value into an empty string, so callers need no
    /// null check.
    /// </summary>
    private static string TextOf(Dictionary<string, object> map, string key) => $"{map.GetValueOrDefault(key)}";
}
