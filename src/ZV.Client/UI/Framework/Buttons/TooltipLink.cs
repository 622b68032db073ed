namespace ZV.UI;

/// <summary>Opens a tooltip with a fixed text when its object is clicked.</summary>
public sealed class TooltipLink : Component
{
    private const float ScreenMargin = 5;
    private const int DepthAboveOwner = 5;

    private string _textTableID = "";

    public void OnClick()
    {
        if (_textTableID == "")
            return;

        var text = T_COMMON_NONE;
        Utility.tryStringToEnum(_textTableID, ref text);
        if (InfoTooltip.Show(StringTable.GetString(text), Transform.Position) is not { } tooltip)
            return;

        if (GetComponentInParent<Panel>() is { Depth: >= Constants.DEPTH_INFO_TOOLTIP } owner)
        {
            tooltip.GetComponent<Panel>()!.Depth = owner.Depth + DepthAboveOwner;
            Manager.Instance.RefreshShieldHelper(tooltip);
        }

        KeepOnScreen(tooltip);
    }

    private static void KeepOnScreen(InfoTooltip tooltip)
    {
        var corner = Canvas.ScreenToWorld(new(Screen.Width - ScreenMargin, ScreenMargin));
        var limit = tooltip.Transform.Parent!.InverseTransformPoint(corner);
        var place = tooltip.Transform.LocalPosition;
        float width = tooltip.GetFrameWidth();
        tooltip.Transform.LocalPosition = new(
            place.X + width > limit.X ? place.X - width : place.X,
            Math.Max(place.Y, limit.Y + tooltip.GetFrameHeight()),
            0
        );
    }
}
