using Shared;

namespace ZV.UI;

public sealed partial class Dev_ChangeMapButton
{
    private void ShowPeriod(bool isDay)
    {
        outLawFieldDayIcon.OrNull()?.SetActive(isDay);
        outLawFieldNightIcon.OrNull()?.SetActive(!isDay);
    }

    private void ConfirmOutlawField() =>
        Logic.OutLawField._Req_OutlawField_Time(
            (isDay, untilChange) =>
                Logic.OutLawField._Req_OutlawField_StayRemainTime(
                    (_, stay) =>
                    {
                        ShowPeriod(isDay);
                        var question = T_MAP_OUTLAW_QUESTION.Text(
                            (isDay ? T_MAP_OUTLAW_DAY : T_MAP_OUTLAW_NIGHT).Text(),
                            Math.Max(0, (int)untilChange / Constants.MINUTE_TO_SECOND - 1),
                            (isDay ? T_MAP_OUTLAW_NIGHT : T_MAP_OUTLAW_DAY).Text(),
                            stay / Constants.MINUTE_TO_SECOND,
                            stay % Constants.MINUTE_TO_SECOND
                        );
                        Prompts.Ask(T_WINDOW_TITLE_OUTLAW_ENTRANCE, question, EnterOutlawField);
                    }
                )
        );

    private void EnterOutlawField()
    {
        if (Me.MultiMatchContainer.GetMatchingList().Exists(match => match.MatchState != MatchState.None))
        {
            Prompts.Notice(T_WINDOW_TITLE_OUTLAW_ENTRANCE, T_MAP_OUTLAW_WHILE_MATCHING);
            return;
        }

        Logic.OutLawField._Req_OutlawField_StayRemainTime(
            (message, stay) =>
            {
                if (stay == 0)
                    Prompts.Notice(T_WINDOW_TITLE_OUTLAW_ENTRANCE, T_MAP_OUTLAW_NO_TIME);
                else if (message == Outlaw_Message.OUTLAW_IN_HERO_EXIST_ENTER_OUTLAW_IMPOSSIBLE)
                    Prompts.Notice(T_WINDOW_TITLE_OUTLAW_ENTRANCE, T_MAP_OUTLAW_ALREADY_INSIDE);
                else
                    Depart(MapID, leavesParty: Me.PartyDataContainer.IsPartyMember(MyHeroData.HIDX));
            }
        );
    }
}
