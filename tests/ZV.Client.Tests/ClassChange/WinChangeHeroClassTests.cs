/*
 * Opens the class change window for a Berserker and drives it by taps and the back button. The
 * design holds just two classes, so list entry 0 is the hero's own and entry 1 the one on offer.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class WinChangeHeroClassTests : UITest
{
    [Fact]
    public void TheClassWindowOffersTheOtherClassAndRefusesTheOneTheHeroHas()
    {
        UseDesign(
            """
            SecondClass:
              - defaults: { HeroID: H_Warrior, CostItemID: Material_2ndClassBook_01, CostItemAmount: 1200 }
              - { ID: SC_Berserker, SubNumber: 1, Name: Berserker }
              - { ID: SC_Guardian, SubNumber: 2, Name: Guardian }
            """
        );
        MyHeroData.SecondClassID = (int)_ID_SecondClass.SC_Berserker;
        var window = (WinChangeHeroClass)MainUI.GetWindow(WinID.ClassChange)!;
        window.Open();
        Host.Run(1);

        Tap("changeClassTypeInfoList0");
        Host.Run(0.3f);
        Assert.Equal(0, (int)window.SelectedSecondClassID);

        Tap("changeClassTypeInfoList1");
        Host.Run(0.3f);
        Assert.Equal(_ID_SecondClass.SC_Guardian, window.SelectedSecondClassID);
        Assert.Contains("1,200", Texts(window));

        // Back undoes the choice first: the cost disappears while the window itself stays open, so
        // leaving takes another step.
        PressBack();
        Assert.True(window.IsActive());
        Assert.DoesNotContain("1,200", Texts(window));
    }
}
