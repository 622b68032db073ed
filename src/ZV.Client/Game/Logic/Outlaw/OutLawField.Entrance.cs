using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class OutLawField
{
    /// <summary>What both ways into the field ask and check: the map's and the portal's.</summary>
    /// <param name="declined">After a no, and when a match that is being looked for bars the way.</param>
    /// <param name="barred">After the back key, and when the server bars the way.</param>
    public static void AskToEnter(
        bool isDay,
        uint secondsToChange,
        Action enter,
        Action? declined = null,
        Action? barred = null
    )
    {
        _Req_OutlawField_StayRemainTime(
            (_, stay) =>
            {
                var question = T_WINDOW_DESC_OUTLAW_ENTRANCE.Text(
                    (isDay ? T_OUTLAW_DAY : T_OUTLAW_NIGHT).Text(),
                    secondsToChange / Constants.MINUTE_TO_SECOND,
                    (isDay ? T_OUTLAW_NIGHT : T_OUTLAW_DAY).Text(),
                    stay / Constants.MINUTE_TO_SECOND,
                    stay % Constants.MINUTE_TO_SECOND
                );
                Prompts.Ask(T_WINDOW_TITLE_OUTLAW_ENTRANCE, question, Accept, declined)?.SetCallbackTouchEscape(barred);
            }
        );

        void Accept()
        {
            if (Me.MultiMatchContainer.GetMatchingList().Exists(match => match.MatchState != MatchState.None))
                Refuse(T_SYSTEM_MESSAGE_RAIDDUNGEON_CANT_ENTRY_MATCHING_02, declined);
            else
                _Req_OutlawField_StayRemainTime(EnterIfAllowed);
        }

        void EnterIfAllowed(Outlaw_Message answer, uint stay)
        {
            if (stay == 0)
                Refuse(T_WINDOW_DESC_OUTLAW_TIMEOUT, barred);
            else if (answer == Outlaw_Message.OUTLAW_IN_HERO_EXIST_ENTER_OUTLAW_IMPOSSIBLE)
                Refuse(T_WINDOW_DESC_OUTLAW_ENTRANCE_IMPOSSIBLE_01, barred);
            else
                enter();
        }
    }

    private static void Refuse(_ID_TextTable reason, Action? closed) =>
        Prompts.Notice(T_WINDOW_TITLE_OUTLAW_ENTRANCE, reason)?.OnDismissed(closed);
}
