/*
 * Follows the player's hero on every tick and turns an arrow to the hero's facing.
 */
namespace ZV.UI;

/// <summary>The player's own marker, with an arrow for the way the hero faces.</summary>
public sealed class MiniMap_MyHero() : MiniMap_Object(Type.Hero)
{
    private Sprite _directionGO = null!;

    public void InitObject()
    {
        CheckEveryTick(true);
        _setDepth(Constants.MINIMAPOBJECT_DEPTH_MAINHERO);
    }

    public void IconUpdate(bool isPartyLeader) => _setIcon("minimap_point");

    public override void DataUpdate(float elapsed_time)
    {
        base.DataUpdate(elapsed_time);
        // The map's own turn is added to the facing: looking along +X gives -90 degrees, so with a
        // frame angle of 30 the arrow stands at -60.
        if (GetObjectTrans()?.Forward is { } facing)
            _directionGO.Transform.EulerAngles = new(
                0,
                0,
                _frame.Angle + float.RadiansToDegrees(MathF.Atan2(-facing.X, facing.Z))
            );
    }

    protected override void _setDepth(int depth) => (Icon.Depth, _directionGO.Depth) = (depth, depth - 1);
}
