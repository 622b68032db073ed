/*
 * Wires the taps of the category buttons and tiles, and moves the menu to a chosen category or
 * tile. A category's number indexes the buttons, rows and line heights, and also sets how far the
 * slider moves. _SelectMainButton has to show the row before ScrollTo can bring one of its tiles
 * into view.
 */
namespace ZV.UI;

public sealed partial class WigMainMenu
{
    private const float ChosenScale = 1.4f;
    private const float VanishedScale = 0.01f;
    private const float RowPitch = 140;

    // The line's length over so many category buttons.
    private static readonly int[] _lineHeights = [0, 93, 193, 293, 393, 493, 588];

    private List<SceneObject> _mainButtonList = [];
    private List<Grid> _rows = [];
    private ScrollView _subContainer = null!;
    private Transform _subSlider = null!;
    private Transform _LineContainer = null!;
    private MainMenuLineItem _LineTop = null!;
    private MainMenuLineItem _LineBottom = null!;

    private void HookButtons()
    {
        foreach (var (i, button) in _mainButtonList.Index())
            button.OnTap(() => _OnClickMainButton((Category)i)).Index = i;
        foreach (var feature in _subButtonList)
            feature
                .SceneObject.OnTap(() => _OnClickSubButton(feature))
                .SetExceptionWidget(feature.GetComponentsInChildren<Label>(includeInactive: true));
        _interruptClickArea.OnTap(null, offset: false, sound: false);
    }

    private void _OnClickMainButton(Category category)
    {
        if (_mainButtonList[(int)category].Part<Label>(Constants.LABEL_NAME).Enabled)
            _SelectMainButton(category);
    }

    private void _SelectMainButton(Category category)
    {
        var chosen = (int)category;
        foreach (var (i, button) in _mainButtonList.Index())
        {
            button.Transform.LocalScale = new(new Vector2(i == chosen ? ChosenScale : 1), 1);
            button.Part<Transform>("Selection").LocalScale = new(new Vector2(i == chosen ? 1 : VanishedScale), 1);
        }
        _LineContainer.Position = _LineContainer.Position with { Y = _mainButtonList[chosen].Transform.Position.Y };
        // The two lines mirror each other: for Growth, number 2, the top one gets 193 and the
        // bottom one 393, the third entry from the end. At either end of the column one height is
        // 0, which switches that line off.
        _LineTop.SetLineHeight(_lineHeights[chosen]);
        _LineBottom.SetLineHeight(_lineHeights[^(chosen + 1)]);
        _subSlider.SetLocalPositionX(-RowPitch * chosen);
        _rows.ShowOnly(chosen);
        _subContainer.RestrictWithinBounds(instant: true);
    }

    private void ScrollTo(MenuFeature feature)
    {
        if (feature.Transform.ContentRect(_subContainer.Transform) is not { } tile)
            return;

        var view = _subContainer.Panel.ClearView;
        // Moves by no more than the tile sticks out: with a view from 0 to 400, a tile ending at
        // 450 gives -50, one starting at -30 gives 30, and one fully inside gives 0.
        var below = Math.Max(0, view.Y - tile.Y);
        var above = Math.Max(0, tile.YMax - view.YMax);
        _subContainer.MoveRelative(new(0, below - above, 0));
    }
}
