namespace ZV.UI;

/// <summary>Switches off the heavy content of a list's item while the item is far out of view.</summary>
public sealed class LightScrollView() : ManagedBehaviour(UpdateType.Update)
{
    // Items count as in view up to a third beyond the view's own edges.
    private const float ViewShare = 1 / 1.5f;

    public SceneObject? showGameObjRoot;
    public SceneObject? hideGameObjRoot;

    /// <summary>Widens the band in which the content stays on.</summary>
    public float moreViewHeight;

    private float _limitTopPosY;
    private float _limitBotPosY;
    private float _prevPosY = float.NaN;
    private float _check_moreViewHeight;

    public void CalculateSize()
    {
        (_check_moreViewHeight, _prevPosY) = (moreViewHeight, float.NaN);
        if (GetComponentInParent<Panel>() is not { } panel)
        {
            Logger.error("No panel was found among the parents of {0}.", Name);
            return;
        }

        var middle = panel.Transform.TransformPoint(new(panel.FinalClip.Center, 0)).Y;
        var reach = (panel.Height * ViewShare + moreViewHeight) * Canvas.WorldUnitsPerUnit;
        (_limitBotPosY, _limitTopPosY) = (middle - reach, middle + reach);
    }

    public override void update(float elapsed_time)
    {
        if (moreViewHeight != _check_moreViewHeight)
            CalculateSize();
        if (Transform.Position.Y == _prevPosY)
            return;

        _prevPosY = Transform.Position.Y;
        hideGameObjRoot?.SetActive(_limitBotPosY < _prevPosY && _prevPosY < _limitTopPosY);
    }

    protected override void OnStart()
    {
        base.OnStart();
        showGameObjRoot?.SetActive(true);
        CalculateSize();
    }
}
