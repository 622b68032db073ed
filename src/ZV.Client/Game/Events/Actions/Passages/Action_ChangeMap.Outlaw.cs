/*
 * Asks the player before a portal leads into the outlaw field. Depart calls AskAboutOutlawField,
 * which requests the field's time and then puts the question; accepting leaves a party first and
 * then moves, while declining restores control. _checkingMoveCondition stays set meanwhile, so
 * OnEntered does not ask twice.
 */
using Shared;
using ZV.Network;

namespace ZV.Event;

public sealed partial class Action_ChangeMap
{
    private const float AskAgainDelay = 2.5f;

    private bool _checkingMoveCondition;
    private bool _changeConditionDealy;

    private static void RestoreControl() => Control?.enable(false);

    /// <summary>
    /// Covers outcomes that give control back without Decline: the next trigger finds control
    /// enabled and starts the 2.5 second wait, and _changeConditionDealy keeps further triggers
    /// from starting another timer.
    /// </summary>
    private void AskAgainOnceFree()
    {
        if (!_changeConditionDealy && Control?.isEnabled() == true)
            AllowAskingLater();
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
        // The map asks for the time too, and a second request beside its own would be dropped.
        CoroutineDelegate.Instance.When(
            () => !ResponseLock.GetWaitingRmiList().Contains(GameS2C.Common.Res_OutlawField_Time),
            () =>
                Logic.OutLawField._Req_OutlawField_Time(
                    (isDay, untilChange) =>
                        Logic.OutLawField.AskToEnter(isDay, untilChange, EnterOutlawField, Decline, RestoreControl)
                )
        );
    }

    private void EnterOutlawField()
    {
        if (Me.PartyDataContainer.IsPartyMember())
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
