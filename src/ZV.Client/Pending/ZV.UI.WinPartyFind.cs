/*
 * Offers separate refreshes for the party search window, its cells and its settings, plus displays
 * for found heroes and parties, all through NotBuilt.
 */
namespace ZV.UI;

public class WinPartyFind : WindowBase
{
    public void Refresh() => NotBuilt.Call();

    public void UpdateAllCellData() => NotBuilt.Call();

    public void RefreshPartySettingInfo() => NotBuilt.Call();

    public void SetSearchButton(bool isFind) => NotBuilt.Call();

    public void DisplayFindRecommandHero(List<PartyData> heroes) => NotBuilt.Call();

    /// <summary>
    /// Heroes and parties both arrive as PartyData, so the method chosen tells them apart, not the
    /// type.
    /// </summary>
    public void DisplayFindRecommandParty(List<PartyData> parties) => NotBuilt.Call();
}
