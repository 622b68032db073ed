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
            {
                ShowPeriod(isDay);
                Logic.OutLawField.AskToEnter(
                    isDay,
                    untilChange,
                    () => Depart(MapID, leavesParty: Me.PartyDataContainer.IsPartyMember())
                );
            }
        );
}
