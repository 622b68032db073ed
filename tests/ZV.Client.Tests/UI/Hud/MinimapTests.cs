/*
 * Checks where the minimap puts its markers and that party members and monsters may share a
 * handle, while a second monster with a used handle is refused.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class MinimapTests : HudTest
{
    [Fact]
    public void MarkersFollowTheWorldAndPartyHandlesDoNotClashWithUnits()
    {
        var map = Show<WigRvRMiniMap_Basic>();
        map.Init("", "", "", new(-100, 0, 100), new(100, 0, -100), 0);
        var core = map.GetComponentInChildren<MiniMapCore>()!;
        var monster = new SceneObject("Monster").Transform;
        var member = core.Add_PartyMemberObject("7", new(-100, 0, 100))!;
        var marker = core.Add_MonsterObject("7", monster, isBoss: false)!;
        Assert.Null(core.Add_MonsterObject("7", monster, isBoss: true));

        // This map doubles world units: x 100 becomes 200, z -50 becomes -100, and the height of
        // 30 is dropped.
        monster.Position = new(100, 30, -50);
        Host.Run(0.3f);
        Assert.Equal(
            [new(-200, 200, 0), new Vector3(200, -100, 0)],
            [member.Transform.LocalPosition, marker.Transform.LocalPosition]
        );
        core.DeletePartyObject("7");
        Assert.Equal([marker], core.GetAllMinimapObject());
    }
}
