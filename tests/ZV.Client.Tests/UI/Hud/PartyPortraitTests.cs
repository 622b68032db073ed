/*
 * Checks a party portrait at its limits: of 100 health, 16 shows no sign, 15 lights the edge, and
 * 0 shows the revive sign alone, so death replaces the warning.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class PartyPortraitTests : HudTest
{
    [Theory]
    [InlineData(100, false, false)]
    [InlineData(16, false, false)]
    [InlineData(15, true, false)]
    [InlineData(0, false, true)]
    public void AMemberShowsLowHealthAndDeath(int health, bool warns, bool isDead)
    {
        var list = Show<WigSimplePartyMemeberList>();
        var portrait = list.AddPartyMember(4711, _ID_Hero.H_Mage, 0, 12, "Isolde");
        list.RefreshPlayerState(4711, health, 100, subHero: true);
        Assert.Equal((warns, isDead), (IsShown("objEdge"), IsShown("objRevive")));

        bool IsShown(string part) => portrait.Transform.FindInTree(part)!.SceneObject.ActiveSelf;
    }
}
