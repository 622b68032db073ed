using Shared;
using Offer = ZV.UI.WigRVRStrategyButton.State;

namespace ZV.Tests;

public sealed class GimmickTests : WorldTest
{
    /// <summary>
    /// A unit index that is not the hero's, for updates caused by somebody else.
    /// </summary>
    private const int Stranger = -7;
    private const int Full = int.MaxValue;

    private static GimmickManager Gimmicks => GimmickManager.Instance;

    [Fact]
    public void ListenersHearOfTheNearestGimmickThatCanBeUsed()
    {
        Place(
            """
            <Gimmick_Collection name="@1_a" pos="2 0 0" gimmickID="GM_Herb" resourceName="Herb" respawnIntervalSec="2"/>
            <Gimmick_Collection name="@2_b" pos="-2 9 0" gimmickID="GM_Herb" resourceName="Herb" respawnIntervalSec="2"/>
            <Gimmick_RaidSkillPoint name="@3_far" pos="0 0 3.5" gimmickID="GM_RaidSkill"/>
            """
        );
        Gimmick? closest = null;
        Gimmicks.AddClosestGimmickCallback(gimmick => closest = gimmick);
        var herbs = Gimmicks.GetGimmickList<Gimmick>();
        // Nothing is reported before the herbs are activated, and the raid skill point is missing
        // from the list of herbs.
        Assert.Equal((2, null), (herbs.Count, After(0.5f)));

        herbs.ForEach(herb => herb.activate());
        // Herb 2 lies 9 higher than herb 1 and is still the one reported, so the height does not
        // rule it out.
        Assert.Equal(2, After(0.5f));

        // Activating a herb that is respawning must not cut its 2 seconds short. After 1.5 seconds
        // it is still hidden and herb 1 takes its place; after 2.5 it is back with its effect.
        herbs[1].Respawning();
        herbs[1].activate();
        Assert.Equal(1, After(1.5f));
        Assert.Empty(ShownParts(herbs[1]));
        Assert.Equal(2, After(1));
        Assert.Equal(["FX_Event_Collect", "Herb"], ShownParts(herbs[1]));
        Assert.NotNull(Gimmicks.FindGimmick<Gimmick_Raid>(3, (byte)GimmickType.ExcuteSkill));

        // Lets the time pass first and then reads the last reported gimmick, or null if listeners
        // were told of none.
        int? After(float seconds)
        {
            Host.Run(seconds);
            return closest?.GetGimmickIdx();
        }
    }

    /// <summary>
    /// The reverse of a herb: the crate is visible during the respawn interval of 1 second, and
    /// afterwards the effect is shown without it.
    /// </summary>
    [Fact]
    public void AnInstallationStandsUntilItCanBeUsedAgain()
    {
        UseDesign(
            "Gimmick: [{ ID: Test_Cache, SpawnType: GT_Installation, PrefabName1: Crate, FxName: FX_Event_Collect }]"
        );
        var cache = Place<Gimmick>(
            $"""<Gimmick_Collection name="@0_c" gimmickID="{Id("Test_Cache")}" resourceName="Crate" respawnIntervalSec="1"/>"""
        );
        TakeError("기믹 Index 가 0이다.");

        cache.activate();
        cache.Respawning();
        Assert.Equal(["Crate"], ShownParts(cache));
        Host.Run(1.1f);
        Assert.Equal(["FX_Event_Collect"], ShownParts(cache));
    }

    /// <summary>
    /// The rows treat the hero as one of FGT_PC_1. An own altar at full strength offers nothing and
    /// a fallen one repair; an enemy's offers destruction while it has at least 1 hit point. Base
    /// points can be taken unless the own side holds them. An action already under way, such as
    /// DESTRUCTION or CARRY, hides the offer.
    /// </summary>
    [Theory]
    [InlineData("Alter", "GM_RVR_2_Alter_Verere", FactionGroupType.FGT_PC_1, Full, Obj_Handing_State.NONE, Offer.Hide)]
    [InlineData("Alter", "GM_RVR_2_Alter_Verere", FactionGroupType.FGT_None, 0, Obj_Handing_State.NONE, Offer.Repair)]
    [InlineData(
        "Alter",
        "GM_RVR_2_Alter_Zivaradi",
        FactionGroupType.FGT_PC_2,
        1,
        Obj_Handing_State.NONE,
        Offer.Destroy
    )]
    [InlineData("Alter", "GM_RVR_2_Alter_Zivaradi", FactionGroupType.FGT_PC_2, 0, Obj_Handing_State.NONE, Offer.Hide)]
    [InlineData(
        "Stable",
        "GM_RVRFIELD_01_Stable_Zivaradi",
        FactionGroupType.FGT_PC_2,
        1,
        Obj_Handing_State.DESTRUCTION,
        Offer.Hide
    )]
    [InlineData(
        "BasePoint",
        "GM_RVR_2_MainBasePoint",
        FactionGroupType.FGT_PC_1,
        0,
        Obj_Handing_State.NONE,
        Offer.Hide
    )]
    [InlineData(
        "BasePoint",
        "GM_RVR_2_MainBasePoint",
        FactionGroupType.FGT_None,
        0,
        Obj_Handing_State.NONE,
        Offer.OccupyMain
    )]
    [InlineData(
        "BasePoint",
        "GM_RVR_SubBasePoint",
        FactionGroupType.FGT_PC_2,
        0,
        Obj_Handing_State.NONE,
        Offer.OccupySub
    )]
    [InlineData(
        "AncientPower",
        "GM_RVR_AncientPower",
        FactionGroupType.FGT_None,
        1,
        Obj_Handing_State.NONE,
        Offer.OccupyResponse
    )]
    [InlineData("Crown", "GM_Arena_Crown", FactionGroupType.FGT_None, 1, Obj_Handing_State.NONE, Offer.ArenaResponse)]
    [InlineData("Crown", "GM_Arena_Crown", FactionGroupType.FGT_None, 0, Obj_Handing_State.NONE, Offer.Hide)]
    [InlineData(
        "CatapultSupply",
        "GM_RVR_2_CatapultSupply_Verere",
        FactionGroupType.FGT_PC_1,
        0,
        Obj_Handing_State.NONE,
        Offer.Transport
    )]
    [InlineData(
        "CatapultSupply",
        "GM_RVR_2_CatapultSupply_Verere",
        FactionGroupType.FGT_PC_1,
        0,
        Obj_Handing_State.CARRY,
        Offer.Hide
    )]
    [InlineData(
        "Catapult",
        "GM_RVR_2_Catapult_Verere",
        FactionGroupType.FGT_None,
        0,
        Obj_Handing_State.NONE,
        Offer.Hide
    )]
    [InlineData(
        "Catapult",
        "GM_RVR_2_Catapult_Zivaradi",
        FactionGroupType.FGT_PC_2,
        1,
        Obj_Handing_State.NONE,
        Offer.Destroy
    )]
    public void TheActionOnOfferFollowsSideHolderAndHitPoints(
        string kind,
        string row,
        FactionGroupType holder,
        int hitPoints,
        Obj_Handing_State myHandling,
        Offer expected
    )
    {
        var gimmick = Place<Gimmick_Strategy>($"""<Gimmick_{kind} name="@1_g" gimmickID="{row}"/>""");
        gimmick.HitPointUpdate(Stranger, 0, hitPoints);
        // Sent under the hero's own unit index, so that the handling state counts as the hero's
        // and not as a stranger's.
        gimmick.StateUpdate(Me.CurrentUnitIdx, holder, myHandling, 0);
        Assert.Equal(expected, gimmick.GetOfferedAction());
    }

    [Theory]
    [InlineData(FactionGroupType.FGT_None, "Altar_Ruined FX_Event_Smoke")]
    [InlineData(FactionGroupType.FGT_PC_1, "Altar FX_Event_Ours")]
    [InlineData(FactionGroupType.FGT_PC_2, "Altar FX_Event_Enemy")]
    public void AnAltarLooksLikeItsHolders(FactionGroupType holder, string parts)
    {
        var altar = Place<Gimmick_Alter>("""<Gimmick_Alter name="@1_a" gimmickID="GM_RVR_2_Alter_Verere"/>""");
        altar.HitPointUpdate(Stranger, 0, Full);
        // Each row starts from an altar in enemy hands, so the next update has to replace that
        // look. In the last row it repeats the same holder and must leave the look as it is.
        altar.StateUpdate(Stranger, FactionGroupType.FGT_PC_2, Obj_Handing_State.NONE, 0);
        altar.StateUpdate(Stranger, holder, Obj_Handing_State.NONE, 0);
        // Explosion parts are left out, because the test is about the lasting look and not the
        // change to it.
        Assert.Equal(parts.Split(' '), ShownParts(altar).Where(part => !part.Contains("Boom")));
    }

    [Fact]
    public void ACatapultsReloadFollowsTheServerAndRunsOutByItself()
    {
        var catapult = Place<Gimmick_Catapult>(
            """<Gimmick_Catapult name="@1_c" gimmickID="GM_RVR_2_Catapult_Zivaradi"/>"""
        );
        catapult.HitPointUpdate(Stranger, 0, Full);
        catapult.StateUpdate(Stranger, FactionGroupType.FGT_PC_2, Obj_Handing_State.BOARD, 10);
        // The first update gives a reload of 10 seconds, the second says 6 are left. The total
        // stays 10, and 10 - 6 = 4 have elapsed.
        catapult.StateUpdate(Stranger, FactionGroupType.FGT_PC_2, Obj_Handing_State.BOARD, 6);
        Assert.Equal(
            (10, 4, Offer.Hide),
            (catapult.GetReloadTime(), catapult.GetElaspedReloadTime(), catapult.GetOfferedAction())
        );

        // Just over the 6 remaining seconds, with no further update, so the reload has to end on
        // the client's own clock.
        Host.Run(6.1f);
        Assert.False(catapult.IsReloading());
        catapult.Attack();
        Assert.True(catapult.GetComponentInChildren<ClipPlayer>()!.IsPlayingClip("WM_RVR_02_catapult01@attack"));
    }
}
