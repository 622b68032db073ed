namespace ZV.UI;

/// <summary>Moves the bottom bar clear of a screen's round corners.</summary>
public sealed class IPhoneXUIBottomRounding : Behaviour
{
    public const int ROUNDING_VALUE = 70;

    private Transform _phone_info = null!;
    private Element _exp_bar_widget = null!;
    private Element _exp_label_widget = null!;

    public void _SetRounding()
    {
        _phone_info.LocalPosition += Vector3.UnitX * ROUNDING_VALUE;
        ShiftEdges(_exp_bar_widget, ROUNDING_VALUE, -ROUNDING_VALUE);
        ShiftEdges(_exp_label_widget, ROUNDING_VALUE, ROUNDING_VALUE);
    }

    protected override void OnStart()
    {
        if (Utility.IsIPhoneX())
            _SetRounding();
    }

    private static void ShiftEdges(Element element, int left, int right)
    {
        element.Anchors?.Left?.Offset += left;
        element.Anchors?.Right?.Offset += right;
        element.UpdateAnchors();
    }
}
