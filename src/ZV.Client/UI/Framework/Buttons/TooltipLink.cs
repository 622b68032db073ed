/*
 * Turns the text id held as a string into a tooltip at the object's position, and does nothing
 * when no id is set.
 */
namespace ZV.UI;

/// <summary>Opens a tooltip with a fixed text when its object is clicked.</summary>
public sealed class TooltipLink : Component
{
    private const int DepthAboveOwner = 5;

    private string _textTableID = "";

    public void OnClick()
    {
        if (_textTableID == "")
            return;

        var text = T_COMMON_NONE;
        Utility.tryStringToEnum(_textTableID, ref text);
        if (InfoTooltip.Show(text.Text(), Transform.Position) is not { } tooltip)
            return;

        // An owner at this depth or higher could cover the tooltip, so it goes 5 above the owner.
        if (GetComponentInParent<Panel>() is { Depth: >= Constants.DEPTH_INFO_TOOLTIP } owner)
        {
            tooltip.GetComponent<Panel>()!.Depth = owner.Depth + DepthAboveOwner;
            Manager.Instance.RefreshShieldHelper(tooltip);
        }
    }
}
