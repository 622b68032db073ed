/*
 * Lays out a title and description, sizes the board around them and places it by layout type. Init
 * works in a fixed order: the texts and their width come first, then the board's height from the
 * labels, then the position from that height.
 */
using static ZParam3.ZParamData_Ziv.LoadingLayoutType;

namespace ZV.UI;

/// <summary>Places a loading screen's hint on its board: across the screen, or in one of its corners.</summary>
public sealed class WigLoadingLabelLayoutSetter : Component
{
    private const int TOP_PADDING = 35;
    private const int LEFT_PADDING = 80;
    private const int SCREEN_WIDTH = Canvas.DesignWidth;
    private const int SCREEN_HEIGHT = Canvas.Height;
    private const string FILL_BACKGROUND_IMAGE = "text_box_3";
    private const string NON_FILL_BACKGROUND_IMAGE = "text_box_11";
    private const int FillWidth = 920;
    private const int CornerWidth = 460;

    // The text area, and the middle of a board across the top.
    private const float AreaRight = SCREEN_WIDTH * 0.584f / 2;
    /// <summary>
    /// Heights are measured from the middle of the screen, so the bottom edge is negative.
    /// </summary>
    private const float AreaTop = SCREEN_HEIGHT * 0.44f;
    private const float AreaBottom = SCREEN_HEIGHT * -0.36f;
    private const float FillTop = SCREEN_HEIGHT * 0.3f;

    private Label _title = null!;
    private Label _description = null!;
    private Sprite _backBoard = null!;
    private Table _table = null!;

    public void Init(string title, string desc, ZParamData_Ziv.LoadingLayoutType layoutType)
    {
        // The side, -1 for left, 1 for right and 0 for full width, also decides the width, the
        // board's sprite, its flip and the sign of x below.
        var (side, alignment) = layoutType switch
        {
            LLT_LeftTop or LLT_LeftBottom => (-1, TextAlignment.Left),
            LLT_RightTop or LLT_RightBottom => (1, TextAlignment.Right),
            _ => (0, TextAlignment.Center),
        };
        var width = side == 0 ? FillWidth : CornerWidth;
        (_title.Width, _title.Alignment, _title.Text) = (width, alignment, title);
        (_description.Width, _description.Alignment, _description.Text) = (width, alignment, desc);
        _table.Reposition();

        // Padding goes on both sides: a full board is 920 + 160 = 1080 wide, a corner one 460 +
        // 160 = 620.
        _backBoard.Width = width + 2 * LEFT_PADDING;
        _backBoard.Height = (int)(_title.Height + _table.Gap.Y + _description.Height) + 2 * TOP_PADDING;
        _backBoard.SpriteName = side == 0 ? FILL_BACKGROUND_IMAGE : NON_FILL_BACKGROUND_IMAGE;
        _backBoard.Flip = side > 0 ? Flip.Horizontal : Flip.None;

        // The subtracted term is the visible width in design units; the cast keeps the division
        // from truncating. At the design's own aspect the widths cancel and the inset is 80 / 2 =
        // 40. A wider screen lowers it and moves corner boards outward, a narrower one pulls them
        // in.
        var inset = (LEFT_PADDING + SCREEN_WIDTH - (float)Screen.Width * SCREEN_HEIGHT / Screen.Height) / 2;
        // Half the board's height is taken off or added so that its outer edge stays on the area's
        // edge however long the text is.
        var y = layoutType switch
        {
            LLT_Fill_Top => FillTop,
            LLT_LeftTop or LLT_RightTop => AreaTop - _backBoard.Height / 2f,
            LLT_Fill_Bottom or LLT_LeftBottom or LLT_RightBottom => AreaBottom + _backBoard.Height / 2f,
            _ => 0,
        };
        Transform.LocalPosition = new(side * (AreaRight - inset), y, 0);
    }
}
