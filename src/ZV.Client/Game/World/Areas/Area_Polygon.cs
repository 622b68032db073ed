/*
 * Takes its corners from the child transforms once, in Register, but reads their positions afresh
 * on each call, so a corner moved later counts while a child added later does not.
 */
namespace ZV;

/// <summary>An outline whose corners are its children.</summary>
public sealed class Area_Polygon : Area
{
    private Transform[] _pointTransList = [];

    public List<Vector3> GetPolygonPoint() => [.. _pointTransList.Select(corner => corner.Position)];

    public override void Register()
    {
        base.Register();
        _pointTransList = [.. Transform.Children];
    }

    public override void activate()
    {
        base.activate();
        SceneObject.SetActive(true);
    }

    public override void deactivate()
    {
        base.deactivate();
        SceneObject.SetActive(false);
    }
}
