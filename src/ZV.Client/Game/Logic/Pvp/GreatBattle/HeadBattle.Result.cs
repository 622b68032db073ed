using Shared;
using ZV.UI;
using ResultInfo = ZV.GameMode.HeadBattle.ResultInfo;

namespace ZV.Logic;

public static partial class HeadBattle
{
    private const float EndTalkDelay = 4;

    public static void Request_GreatBattle_Result()
    {
        if (ModeFor("result") is { Recved_Result: false })
            Server.Req_GreatBattle_Result();
    }

    public static void Received_GreatBattle_Result(string modeGuid, ResultInfo result)
    {
        if (ModeFor("result") is not { Recved_Result: false } mode)
            return;

        mode.Recved_Result = true;
        CloseStateWindow();
        var outcome = (GameClearType)result.gameClearType;
        var talk = (Me.IsTeamA, outcome == GameClearType.GCT_Win) switch
        {
            (true, true) => _ID_Talk.T_GreatBattle_Zedazu_End_Victory,
            (true, false) => _ID_Talk.T_GreatBattle_Zedazu_End_Defeat,
            (false, true) => _ID_Talk.T_GreatBattle_Rirevaza_End_Victory,
            (false, false) => _ID_Talk.T_GreatBattle_Rirevaza_End_Defeat,
        };
        CoroutineDelegate.Instance.startTimer(
            EndTalkDelay,
            () =>
            {
                if (Battle == mode)
                    _Received_GreatBattle_Result(talk, result);
            }
        );
        PvpMatch.LogScore(XRL_Mode_ID.GREATBATTLE, PvpMatch.ScoreOf(outcome), modeGuid);
    }

    public static void OpenFinalResultWindow(ResultInfo resultInfo)
    {
        Ui?.CloseViewMode();
        PvpMatch
            .ShowResult<HeadBattle_Result>(Constants.DEPTH_HEADBATTLE_RESULT, "UIPrefab_HeadBattleResult")
            ?.SetData(resultInfo);
    }

    /// <summary>A head's words, which no unit on the map speaks.</summary>
    internal static TalkBox? ShowTalk(_ID_Talk talk) => TalkBoxManager.Instance?.Show(talk, TalkInfo.NoUnit);

    private static void _Received_GreatBattle_Result(_ID_Talk startTalkID, ResultInfo resultInfo)
    {
        if (ShowTalk(startTalkID) is TalkBox_Portrait box)
        {
            box.FinalTalkCloseCallback = _ => OpenFinalResultWindow(resultInfo);
            return;
        }

        Logger.error("The great battle's closing talk {0} is not a portrait talk.", startTalkID);
        OpenFinalResultWindow(resultInfo);
    }
}
