/*
 * Finds the content address for this build and the settings that come with it.
 * Start_BundleAddressInfo_Download takes the document's address from a built-in text, fetches it
 * and decrypts it; _CreateBundleAndRegionInfo then goes through the entries until ReadEntry
 * accepts one. The result goes into the static _bundleURLInfo, from which the class builds its
 * download addresses, so this step comes before the other downloads. Malformed data travels as
 * InvalidDataException from AsMap up to the one catch.
 */
using ZV.Network;
using JsonMap = System.Collections.Generic.Dictionary<string, object>;

namespace ZV;

// Reads the document that says where this build's bundles lie.
public abstract partial class AssetBundleDownloader
{
    // The address document's keys for desktop builds, whatever the system.
    private const string AddressKey = "bundles_url_windows";
    /// <summary>
    /// Its value is not the regions themselves but the name of the set to pick from
    /// ServerRegionDisplayInfo.
    /// </summary>
    private const string DisplaySetKey = "display_info_name_windows";

    /// <summary>This machine's public address is listed for <see cref="LiveBundleOverwriteAddress"/>.</summary>
    public static bool LiveBundleToTest { get; private set; }

    public static string LiveBundleOverwriteAddress { get; private set; } = "";

    /// <summary>The regions that the title screen shows; null until an address document names some.</summary>
    public static List<ServerRegionGroupBox.DisplayInfo>? ServerDisplayData { get; private set; }

    /// <summary>Learns which bundle address serves this build.</summary>
    public void Start_BundleAddressInfo_Download(Action<HttpRequest> completeCallback, Action<string> failCallback)
    {
        var url = Resources.Load<TextAsset>(GetBundleInfoFrontFileName())?.Text.Trim() ?? "";
        StartRoutine(_DownloadFromWWW(url, Read, failCallback));

        void Read(HttpRequest answer)
        {
            // Tells two failures apart: a document that cannot be read is reported with its size
            // and the decryption error, a readable one without an address for this build with the
            // version and build number.
            if (!_CreateBundleAndRegionInfo(AesHelper.Decrypt(answer.Text, out var decryptError), out _))
                failCallback($"JAF {answer.Bytes.Length}:{decryptError}");
            else if (_bundleURLInfo is null)
                failCallback($"Json Analysis Fail, Ver:{AppVersion.bundleVersion}, Build:{AppVersion.bundleBuildNo}");
            else
                completeCallback(answer);
        }
    }

    /// <returns>False for a malformed document; one without an entry for this build is well formed.</returns>
    internal static bool _CreateBundleAndRegionInfo(string jsonStr, out string errStr)
    {
        try
        {
            foreach (var (name, value) in AsMap(Json.ParseObject(jsonStr), "addressDictionary null"))
            {
                // Names are checked only up to the accepted entry, since the loop ends there; a
                // bad name before it fails the whole document.
                if (!name.Contains("Info_"))
                    throw new InvalidDataException("Not Contain Key - Info_");
                if (ReadEntry(name, AsMap(value, "detailInfoDict null")))
                    break;
            }
            errStr = "";
            return true;
        }
        catch (InvalidDataException e)
        {
            errStr = e.Message;
            return false;
        }
    }

    private static JsonMap AsMap(object? value, string error) =>
        value as JsonMap ?? throw new InvalidDataException(error);

    private static bool ReadEntry(string name, JsonMap entry)
    {
        // The values are objects, so the constant patterns compare type as well as value: a build
        // number written as text does not match.
        if (
            entry.GetValueOrDefault("version") is not AppVersion.bundleVersion
            || entry.GetValueOrDefault("build") is not AppVersion.bundleBuildNo
        )
            return false;

        if (entry.TryGetValue("ServerRegionDisplayInfo", out var sets))
            ReadRegions(
                AsMap(sets, "infoGroupDictionary null"),
                entry.GetValueOrDefault(DisplaySetKey) as string ?? ""
            );
        if (entry.GetValueOrDefault("WhiteIPs") is string[] listed)
            Setting.WhiteIPList = listed;
        // Has to come before the address is chosen below. If the map lists this machine's public
        // address with B and the regular address is A, the bundles come from B. Setting.PublicIP
        // must be known by then.
        if (
            entry.TryGetValue("bundle_url_change_in_white", out var changes)
            && AsMap(changes, "urlChangeWhite null").GetValueOrDefault(Setting.PublicIP) is string other
        )
            (LiveBundleToTest, LiveBundleOverwriteAddress) = (true, other);

        // Without a regular address the entry is passed over, even if an overwrite address was
        // found, and the search goes on; the regions and lists read above stay in effect.
        if (entry.GetValueOrDefault(AddressKey) is not string { Length: > 0 } address)
            return false;

        _bundleURLInfo = new BundleURLInfo(
            name,
            AppVersion.bundleVersion,
            AppVersion.bundleBuildNo,
            LiveBundleToTest ? LiveBundleOverwriteAddress : address
        );
        return true;
    }

    /// <summary>
    /// A missing set is logged and leaves the earlier regions in place; a found one replaces them.
    /// </summary>
    private static void ReadRegions(JsonMap sets, string setName)
    {
        if (!sets.TryGetValue(setName, out var set))
        {
            Logger.error("display 를 표시할 정보이름이 ServerRegionDisplayInfo 안에 없다. {0}", setName);
            return;
        }

        ServerDisplayData = [];
        foreach (var (region, ids) in AsMap(set, "idInfoDictionary null"))
        {
            // A region without an array of ids is logged but still listed, with no ids.
            if (ids is not int[])
                Logger.error("{0}:{1} 에 지정된 아이디가 없다", setName, region);
            ServerDisplayData.Add(new() { RegionCode = region, zparamIDList = [.. ids as int[] ?? []] });
        }
    }
}
