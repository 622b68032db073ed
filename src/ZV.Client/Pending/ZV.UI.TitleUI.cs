/*
 * Title screen whose static callbacks pass user actions out, while its instance methods show
 * server, step and touch prompts.
 */
namespace ZV.UI;

public class TitleUI : Behaviour
{
    /// <summary>
    /// The argument is itself a callback, which the handler can call with a short and a server
    /// group list.
    /// </summary>
    public static Action<
        Action<short, List<SharedWeb.ResGetServerGroupInfos_ServerGroupData>>
    >? OnClickServerChangedCallback;

    public static Action<short>? ServerSelectedCallback;

    public static Action? OnClickStartGameCallback;

    public static Action? OnChangeLoginInfoCallback;

    /// <summary>
    /// A null value becomes an empty string, so ip is never null and the result is true only for
    /// non-empty text.
    /// </summary>
    public bool GetDevIP(out string ip) => (ip = NotBuilt.Value<string?>() ?? "").Length > 0;

    public void ShowSelectedServer(
        int gameServerID,
        SharedWeb.ResGetServerGroupInfos_ServerGroupData serverRegionData
    ) => NotBuilt.Call();

    public void ShowServiceRegionChange() => NotBuilt.Call();

    public void ShowStepMessage(bool isShow, string msg) => NotBuilt.Call();

    public void ShowTouchScreen(bool isShow) => NotBuilt.Call();
}
