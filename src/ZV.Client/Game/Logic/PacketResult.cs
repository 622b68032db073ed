using ZV.UI;
using static ZParam3.ZParamData_Ziv.VisualType;
using PacketType = ZParam3.ZParamData_Ziv.PacketType;

namespace ZV.Logic;

/// <summary>Shows a failed result from a server in the way that its ErrorResultInfo row says.</summary>
public static class PacketResult
{
    /// <summary>Success, and a failure without a row, show nothing and do not call back.</summary>
    public static void ShowErrorResult(object result, Action? callback = null)
    {
        if (Convert.ToInt32(result) != 0)
            Show(result, callback);
    }

    /// <summary>For zone moves: the sub-result alone chooses the row.</summary>
    public static void ShowErrorResult(object result, object subResult, Action? callback)
    {
        if ((Convert.ToInt32(result) != 0 || Convert.ToInt32(subResult) != 0) && !Show(subResult, callback))
            Map.ReleaseTravelLocks();
    }

    private static bool Show(object result, Action? callback)
    {
        var (kind, number) = (result.GetType().Name, Convert.ToInt32(result));
        var row = Design
            .GetAllData_ErrorResultInfo()
            .Values.FirstOrDefault(row => row.ErrorNumber == number && ((PacketType)row.Packet).ToString() == kind);
        if (row?.Visual == (int)VT_SystemMessage)
        {
            Prompts.Tell((_ID_TextTable)row.Message);
            callback?.Invoke();
        }
        else if (row?.Visual == (int)VT_MessageBox)
        {
            Prompts
                .Show<MessageBox>(
                    eMessageBox.ErrorLogOK,
                    T_COMMON_NOTICE,
                    StringTable.GetString(row.Message),
                    buttonCount: 1
                )
                ?.OnDismissed(callback);
        }
        return row?.Visual is (int)VT_SystemMessage or (int)VT_MessageBox;
    }
}
