/*
 * Follows the hero between maps: by field, teleport, portal and dungeon warp, and through the
 * saved key of the last dungeon. A test starts a journey on Map, plays the server's reply with
 * Server.Answer and compares the requests gathered in Sent. A reply is matched by the name of the
 * request it belongs to, so the request has to go out first. Warps inside a dungeon send nothing
 * and are judged by the hero's position.
 */
using Shared;
using ZV.Logic;
using ZV.Network;
using ZV.UI;

namespace ZV.Tests;

public sealed class TravelTests : ModeTest
{
    [Fact]
    public void EachJourneyAsksAZoneThatIsNotReadyThreeMoreTimes()
    {
        Map.prepareChangeField(_ID_Map.WM_B_Grass_01, "");
        Map.prepareChangeTeleport(_ID_Map.WM_B_Grass_01);
        for (var answer = 1; answer <= 4; answer++)
        {
            // Starting two journeys in a row leaves one request, not two. Each refusal then adds
            // one, up to four: the first and three repeats. The fourth refusal opens the box
            // instead.
            Assert.Equal(Enumerable.Repeat("move Normal", answer), Sent);
            Assert.Null(Box);
            NotReady();
        }
        Assert.NotNull(Box);
        Assert.Equal(4, Sent.Count);

        Host.Run(2);
        Map.prepareChangeField(_ID_Map.WM_B_Grass_01, "");
        NotReady();
        // The new journey counts afresh: its own request is the fifth, and one refusal brings the
        // sixth.
        Assert.Equal(6, Sent.Count);

        void NotReady()
        {
            Server.Answer(
                nameof(IGameSender.Req_MoveZone),
                Error_MoveZone.FAILED_NOT_READY_ZONE,
                SubError_MoveZone.FAILED_NONE,
                Me.CurrentUnitIdx
            );
            // The repeat goes out only after a pause, so the next check needs this time to pass.
            Host.Run(1.1f);
        }
    }

    [Fact]
    public void APortalThatRefusedTheHeroCanBeTriedAgain()
    {
        Map.prepareChangeFieldByPortal(_ID_Map.WM_Grass_01, 1, "", GameMode.Type.Field);
        Assert.True(Map.IsPrepareChangeFieldByPortal);
        Server.Answer(
            nameof(IGameSender.ReqMoveHeroPortal),
            Error_MoveZone.FAILED_BELONG_ZONE,
            default(Shared.PortalType),
            Vector3.Zero,
            (byte)0,
            0
        );
        // The refusal must clear the flag, or the portal would stay taken. The move itself is sent
        // only after the second try succeeds.
        Assert.False(Map.IsPrepareChangeFieldByPortal);

        Map.prepareChangeFieldByPortal(_ID_Map.WM_Grass_01, 1, "", GameMode.Type.Field);
        Server.Answer(
            nameof(IGameSender.ReqMoveHeroPortal),
            Error_MoveZone.SUCCESS,
            default(Shared.PortalType),
            Vector3.Zero,
            (byte)0,
            0
        );
        Assert.Equal(["portal", "portal", "move Portal"], Sent);
    }

    /// <summary>
    /// At 500 the hero stays at the origin and an error is logged. The cover must be gone in both
    /// cases, or the screen would stay hidden.
    /// </summary>
    [Theory]
    [InlineData(10, true)]
    [InlineData(500, false)]
    public void ADungeonWarpAsksNobodyAndAlwaysLiftsItsCover(float x, bool arrives)
    {
        EnterDungeon();
        Place($"""<Area_Point name="There" pos="{x} 0 0" rot="90"/>""");
        Map.PrepareWarp(new() { LinkedAreaName = "There", WarpTime = 1 });
        Host.Run(1.5f);

        AssertNear(arrives ? At(x, 0) : Vector3.Zero, Hero.getPosition());
        Assert.Equal(arrives, TakeErrors().Count == 0);
        Assert.False(Manager.Instance.GetFadingCover().SceneObject.ActiveSelf);
        Assert.Empty(Sent);
    }

    [Fact]
    public void TheLastDungeonIsKeptForEachHeroAndKind()
    {
        Map.SaveLastDungeonKey(7, _ID_Hero.H_Mage, DungeonType.Story, 42);
        // The key joins the index, the hero's enum name and the dungeon kind as a number, so
        // changing any of these loses saved values.
        Assert.Equal(42, Preferences.GetInt("Dungeon_7_H_Mage_1"));
        Map.RemoveLastDungeonKeyAll(7, _ID_Hero.H_Mage);
        Assert.Equal(0, Map.GetlastDungeonID(7, _ID_Hero.H_Mage, DungeonType.Story));
    }
}
