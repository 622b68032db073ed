/*
 * Loads the sample game's maps and checks that their places can be reached, that the dungeon's
 * doors really block the way, and that music and effects are handed out. Load provides the scene
 * and the template's places, and CanWalk looks for a path between two of them on the scene that is
 * open.
 */
namespace ZV.Tests;

/// <summary>The maps and sounds of the sample game, as the game loads them.</summary>
public sealed class SampleMapTests : ClientTest
{
    [Theory]
    [InlineData("WM_Grass_01")]
    [InlineData("WM_B_Grass_01")]
    [InlineData("Grass_0101")]
    [InlineData("WM_Arena")]
    public void EveryPlaceCanBeReachedFromTheStartOnceTheDoorsAreOpen(string map)
    {
        var places = Load(map);
        // Shut doors would cut off places behind them, so they are taken out before the ground is
        // judged.
        Scenes.FindAll<NavigationObstacle>().ForEach(door => door.Enabled = false);

        Assert.All(places.Children, place => Assert.True(CanWalk(places.Find("StartPoint")!, place), place.Name));
    }

    /// <summary>
    /// The first stretch is free, and a shut door must close each of the next two without a gap
    /// beside it.
    /// </summary>
    [Theory]
    [InlineData("StartPoint", "Way1", true)]
    [InlineData("Way1", "Way2", false)]
    [InlineData("Way2", "Way3", false)]
    public void TheDungeonsDoorsLeaveNoWayRound(string from, string to, bool open)
    {
        var places = Load("Grass_0101");

        Assert.Equal(open, CanWalk(places.Find(from)!, places.Find(to)!));
    }

    [Fact]
    public void TheContainersHandOutMusicSignalsAndPreloadedEffects()
    {
        AudioSourceContainer.setup();
        AudioSourceContainer.PreparePrototypes(useLoading: false);
        Host.Step(5);

        // Maps without music are skipped. A missing source or clip gives null, which is not
        // greater than 20, and so fails.
        Assert.All(
            ZParam.Instance.GetAllData_Map().Values.Where(map => map.BGM != ""),
            map => Assert.True(AudioSourceContainer.getBGM(map.BGM)?.Source.Clip?.Length > 20)
        );
        Assert.Equal(0, AudioSourceContainer.getSource("SndUI_Popup_01", true)?.Source.SpatialBlend);
        Assert.Equal(1, AudioSourceContainer.getSource("Snd_Hit", true)?.Source.SpatialBlend);
    }

    private Transform Load(string map)
    {
        Scenes.Load(map);
        Host.Step();
        return Resources.Load<Template>($"GameData/MapGimmicks/{map}")!.Root.Transform;
    }

    private static bool CanWalk(Transform from, Transform to)
    {
        var path = new NavigationPath();
        Navigation.CalculatePath(from.Position, to.Position, Navigation.AllAreas, path);
        // A path that stops more than 0.3 short of the place does not count as reaching it.
        return path.Status == PathStatus.Complete && path.Corners[^1].IsNear(to.Position, 0.3f);
    }
}
