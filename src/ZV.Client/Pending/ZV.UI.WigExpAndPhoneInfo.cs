/*
 * Shows hero experience and phone condition; the phone refresh can be forced.
 */
namespace ZV.UI;

public class WigExpAndPhoneInfo : Widget
{
    public void InitExpAndPhoneInfo(HeroRef hero) => NotBuilt.Call();

    public void refreshHeroExp(HeroRef hero) => NotBuilt.Call();

    public void RefreshPhoneCondition(bool forceSet) => NotBuilt.Call();
}
