/*
 * Routes asset and item log entries to NotBuilt and keeps three writable server address strings.
 */
namespace ZV;

public static class XRLLog
{
    public static void FinishedBundleDownload() => NotBuilt.Call();

    public static int ConvertXRLAssetID(CurrencyType currency_type) => NotBuilt.Value<int>();

    public static void Asset(int asset_id, int action_id, int item_id, string item_name, int prev, int cur) =>
        NotBuilt.Call();

    public static string GameServerIP = "";

    public static string LoginServerIP = "";

    public static string ContentsServerIP = "";

    /// <summary>
    /// Both Item overloads accept null, so a bare null first argument needs a cast to pick one.
    /// </summary>
    public static void Item(Item? item, _ID_XRL_Action_ID actionId, int amount) => NotBuilt.Call();

    public static void Item(Data_Item? dataItem, _ID_XRL_Action_ID actionId, int amount) => NotBuilt.Call();
}
