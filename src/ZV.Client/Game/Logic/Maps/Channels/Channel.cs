using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The parallel instances of a field: their list, how crowded they are, and moving between them.</summary>
public static class Channel
{
    private static float _changeCooldownTime;
    private static float _refreshTimer;

    public static int CurrentChannelIndex { get; set; } = -1;
    public static int SelectedChannelIndex { get; set; } = -1;

    /// <summary>The channel window has been opened on this map.</summary>
    public static bool IsFirstOpen { get; set; }

    private static WinChannelSelector? Window => WorldScreen.Window<WinChannelSelector>();

    public static void prepare()
    {
        (IsFirstOpen, _refreshTimer) = (false, 0);
        _changeCooldownTime = Constant(_ID_ShareConstant.CHANNEL_CHANGE_COOLDOWN_TIME);
    }

    public static void update(float elapsed_time)
    {
        if (!IsFirstOpen)
            return;

        _refreshTimer = Math.Max(_refreshTimer - elapsed_time, 0);
        Window?.UpdateRefreshTimerUI(_refreshTimer);
    }

    public static void RefreshTimer() => _refreshTimer = _changeCooldownTime;

    public static bool IsOkForReqChannelInfo() => _refreshTimer <= 0;

    public static void ReqChannelInfo(Action? callback) =>
        Server.ReqChannelInfo(
            Prompts.Awaiting<ChannelInfoResult, int, List<ChannelInfo>>(
                (result, _, channels) =>
                {
                    if (result == ChannelInfoResult.CI_SUCCESS)
                        Window?.SetData(channels);
                    else
                        Logger.error("채널정보요청 실패!!! - {0}", result);
                    callback?.Invoke();
                }
            )
        );

    public static void ReqChannelMove(int channelIndex, Action? callback) =>
        Server.ReqChannelMove(
            channelIndex,
            Prompts.Awaiting<ChannelMoveResult, int>(
                (result, index) =>
                {
                    if (result == ChannelMoveResult.CM_SUCCESS)
                        Enter(index);
                    else if (result == ChannelMoveResult.CM_FAILED_FULL)
                        Prompts.Tell(T_SYSTEM_MESSAGE_CHANGECHANNEL_CANT_SATURATED);
                    else
                        Logger.error("채널이동요청 실패!!! - {0}", result);
                    callback?.Invoke();
                }
            )
        );

    public static void ReceiveUpdateChannelInfo(int zoneID, int currentChannelIndex, List<ChannelInfo> channels) =>
        Enter(currentChannelIndex);

    public static void RefreshChannelInfoUI() =>
        WorldScreen.Widget<WigChannelInfo>()?.SetChannelIndexLabel(CurrentChannelIndex);

    public static ChannelState GetChannelState(int userCnt)
    {
        var row = Design.GetAllData_MapChannel().Values.FirstOrDefault(channel => channel.MainMap == CurrentMapID);
        var capacity = Realms.Own(row?.VerereMaxHero, row?.ZedezureMaxHero) ?? 0;
        var percent = capacity == 0 ? 0 : userCnt * 100L / capacity;
        return Exceeds(_ID_ShareConstant.CHANNEL_STATE_CONGESTION) ? ChannelState.SATURATION
            : Exceeds(_ID_ShareConstant.CHANNEL_STATE_NORMAL) ? ChannelState.CONGESTION
            : Exceeds(_ID_ShareConstant.CHANNEL_STATE_SMOOTH) ? ChannelState.NORMAL
            : ChannelState.SMOOTH;

        bool Exceeds(_ID_ShareConstant threshold) => percent > Constant(threshold);
    }

    private static void Enter(int index)
    {
        CurrentChannelIndex = index;
        RefreshChannelInfoUI();
    }
}
