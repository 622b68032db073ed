using Shared;
using ZV.UI;

namespace ZV.Event;

public sealed partial class Action_ChangeMap
{
    private const float AskAgainDelay = 2.5f;

    private bool _checkingMoveCondition;
    private bool _changeConditionDealy;

    private static void RestoreControl() => Control?.enable(false);

    private static void Refuse(_ID_TextTable reason, System.Action closed) =>
        Prompts.Notice(T_WINDOW_TITLE_OUTLAW_ENTRANCE, reason)?.OnDismissed(closed);

    private bool IsAskingAboutOutlawField()
    {
        if (_checkingMoveCondition && !_changeConditionDealy && Control?.isEnabled() == true)
            AllowAskingLater();
        return _checkingMoveCondition;
    }

    private void AllowAskingLater()
    {
        _changeConditionDealy = true;
        CoroutineDelegate.Instance.startTimer(
            AskAgainDelay,
            () => _checkingMoveCondition = _changeConditionDealy = false
        );
    }

    private void Decline()
    {
        RestoreControl();
        AllowAskingLater();
    }

    private void AskAboutOutlawField()
    {
        Control?.stop();
        (_checkingMoveCondition, _changeConditionDealy) = (true, false);
        Logic.OutLawField._Req_OutlawField_Time(
            (isDay, untilChange) =>
                Logic.OutLawField._Req_OutlawField_StayRemainTime((_, stay) => Ask(isDay, untilChange, stay))
        );
    }

    private void Ask(bool isDay, uint untilChange, uint stay)
    {
        var text = T_WINDOW_DESC_OUTLAW_ENTRANCE.Text(
            (isDay ? T_OUTLAW_DAY : T_OUTLAW_NIGHT).Text(),
            Math.Max(untilChange / Constants.MINUTE_TO_SECOND, 1) - 1,
            (isDay ? T_OUTLAW_NIGHT : T_OUTLAW_DAY).Text(),
            stay / Constants.MINUTE_TO_SECOND,
            stay % Constants.MINUTE_TO_SECOND
        );
        var box = Prompts.Ask(T_WINDOW_TITLE_OUTLAW_ENTRANCE, text, Accept, Decline);
        box?.SetCallbackTouchEscape(RestoreControl);
    }

    private void Accept()
    {
        if (Me.MultiMatchContainer.GetMatchingList().Exists(match => match.MatchState != MatchState.None))
            Refuse(T_SYSTEM_MESSAGE_RAIDDUNGEON_CANT_ENTRY_MATCHING_02, Decline);
        else
            Logic.OutLawField._Req_OutlawField_StayRemainTime(EnterOutlawField);
    }

    private void EnterOutlawField(Outlaw_Message answer, uint stay)
    {
        if (stay == 0)
            Refuse(T_WINDOW_DESC_OUTLAW_TIMEOUT, RestoreControl);
        else if (answer == Outlaw_Message.OUTLAW_IN_HERO_EXIST_ENTER_OUTLAW_IMPOSSIBLE)
            Refuse(T_WINDOW_DESC_OUTLAW_ENTRANCE_IMPOSSIBLE_01, RestoreControl);
        else if (Me.PartyDataContainer.IsPartyMember(MyHeroData.HIDX))
            Logic.Party.RequestFromPartyCallback(OnLeftParty);
        else
            Move(GameMode.Type.OutLawField);
    }

    private void OnLeftParty(Error_Party result)
    {
        if (result == Error_Party.Sucess)
            Move(GameMode.Type.OutLawField);
        else
            RestoreControl();
    }
}
