/*
 * Fronts the passive card list through NotBuilt. Cards are addressed by an order and direction
 * pair, and activate, enchant and reset each have a call to open their UI and another to show
 * their effect.
 */
namespace ZV.UI;

public class WigPassiveCardList : Widget
{
    public void RefreshUI(List<Shared.PassiveCard> passiveCardList) => NotBuilt.Call();

    /// <summary>
    /// Takes no level, unlike the enchant and reset variants. Both arguments are ints, so a swapped
    /// pair still compiles.
    /// </summary>
    public void OpenPassiveCardActivateUI(int cardOrder, int cardDirection) => NotBuilt.Call();

    public void OpenPassiveCardEnchantUI(int cardOrder, int cardDirection, int level) => NotBuilt.Call();

    public void OpenPassiveCardResetUI(int cardOrder, int cardDirection, int level) => NotBuilt.Call();

    public void OpenPassiveCardEnchantResultUI(
        int cardOrder,
        int cardDirection,
        int level,
        List<Shared.IntPair> resultList
    ) => NotBuilt.Call();

    /// <summary>
    /// The callback may be null, as in the other two effect calls, so a caller with no follow-up
    /// can pass null.
    /// </summary>
    public void ShowPassiveCardActivateFX(int cardOrder, int cardDirection, Action? callback) => NotBuilt.Call();

    public void ShowPassiveCardEnchantFX(int cardOrder, int cardDirection, bool multiple, Action? callback) =>
        NotBuilt.Call();

    public void ShowPassiveCardResetFX(int cardOrder, int cardDirection, Action? callback) => NotBuilt.Call();
}
