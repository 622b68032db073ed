/*
 * Counts a battle power label up by a given rise, holds it, fades it out and destroys its own
 * object. SetInitValues supplies the numbers, and update then drives the display from _age, which
 * runs on unscaled time. The static _shown allows one rise at a time: a new one ends the previous
 * one at once, which also runs that one's completion callback early.
 */
namespace ZV.UI;

/// <summary>Counts up a rise of battle power, waits, and fades away.</summary>
public sealed class AutoEquipValue() : ManagedBehaviour(UpdateType.Update)
{
    private const float CountSeconds = 0.5f;
    private const float WaitSeconds = 1.5f;
    private const float FadeSeconds = 0.5f;

    private static readonly Vector3 _belowNotices = new(0, -40, 0);

    private static AutoEquipValue? _shown;

    private Transform _strip = null!;
    private Vector3 _place;
    private Label _labelStatName = null!;
    private Label _labelResult = null!;
    private Label _labelDelta = null!;
    private int _start;
    private int _deltaValue;
    private float _age;
    private Action? _completeCallback;

    /// <summary>Takes the place of a rise that is still being counted.</summary>
    public void SetInitValues(string statName, int preResultValue, int deltaValue)
    {
        _shown.OrNull()?.End();
        _shown = this;
        (_labelStatName.Text, _start, _deltaValue) = (statName, preResultValue, deltaValue);
        (_labelResult.Text, _labelDelta.Text) = (Formats.Grouped(preResultValue), $"{deltaValue:+0;-0}");
    }

    public void SetCompleteCallback(Action? callback) => _completeCallback = callback;

    public override void update(float elapsed_time)
    {
        // Follows the title bar while there is one, and otherwise stays where the layout put it.
        _strip.Position = Transform.Parent!.TransformPoint(Stage.TitleBar + _belowNotices ?? _place);
        _age += Time.UnscaledDelta;
        // A rise of 300 from 1000 reads 1150 after 0.25 seconds and stays at 1300 from 0.5 on.
        _labelResult.Text = Formats.Grouped(_start + (int)(_deltaValue * Math.Min(1, _age / CountSeconds)));
        // Stays above 1 until 2 seconds have passed, is 0.5 at 2.25 and reaches 0 at 2.5, which
        // ends the display.
        var alpha = 1 - (_age - CountSeconds - WaitSeconds) / FadeSeconds;
        GetComponent<Panel>()?.Alpha = Maths.Clamp01(alpha);
        if (alpha <= 0)
            End();
    }

    protected override void OnStart()
    {
        base.OnStart();
        _place = Transform.Parent!.InverseTransformPoint(_strip.Position);
    }

    private void End()
    {
        OneShot.Run(ref _completeCallback);
        this.SetShown(false);
        SceneObject.Destroy();
    }
}
