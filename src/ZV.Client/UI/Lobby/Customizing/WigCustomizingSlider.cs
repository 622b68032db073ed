/*
 * Shows a value that lies between the range's Min and Max as a slider position from 0 to 1, and
 * turns positions back into values. Fill stores the range and wires the input; later moves by
 * button, tap or reset only set _slider.Value and leave it to OnMoved to redraw the title and
 * report the value.
 */
namespace ZV.UI;

/// <summary>Edits a face or body value within the range that the class allows.</summary>
public sealed class WigCustomizingSlider : WigCustomizingControl
{
    private const float SLIDER_BTN_VALUE = 0.01f;
    private const string ValueColor = "ffba00";

    private Slider _slider = null!;
    private SceneObject _btnMinus = null!;
    private SceneObject _btnPlus = null!;
    private float _actualValueMin;
    private float _actualValueMax;

    protected override string Title => TextInfo.CustomizingSliderInfo.Title.Of(_widgetID);

    protected override void Fill(float value)
    {
        if (CustomizingControls.RangeOf(_widgetID) is not { } range)
            return;

        (_actualValueMin, _actualValueMax) = (range.Min, range.Max);
        // Set without notifying, so that showing the stored value is not reported as an edit.
        _slider.Set(PositionOf(value), notify: false);
        ShowValue();

        _slider.IgnoresBackground = true;
        _slider.Changed = OnMoved;
        _btnMinus.OnTap(() => Step(-1));
        _btnPlus.OnTap(() => Step(1));
        // A tap left of the thumb steps down. Without a thumb the comparison with null is false,
        // so the step goes up.
        _slider.SceneObject.OnTap(() => Step(Pointer.HitPoint.X < _slider.Thumb?.Position.X ? -1 : 1), offset: false);
    }

    protected override void ResetTo(float value) => _slider.Value = PositionOf(value);

    private float PositionOf(float value) => value.ValueReMapping(_actualValueMin, _actualValueMax, 0, 1);

    /// <summary>
    /// The clamp keeps a step from 0.995 at 1 instead of 1.005.
    /// </summary>
    private void Step(int direction) => _slider.Value = Maths.Clamp01(_slider.Value + direction * SLIDER_BTN_VALUE);

    private void ShowValue() =>
        _lblTitle.Text = $"{Title}   {$"{_slider.Value * CustomizingControls.ShownScale:0}".Tinted(ValueColor)}";

    private void OnMoved(float position)
    {
        ShowValue();
        Report(position.ValueReMapping(0, 1, _actualValueMin, _actualValueMax));
    }
}
