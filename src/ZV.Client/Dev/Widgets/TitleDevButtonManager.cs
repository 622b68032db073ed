/*
 * Flips a flag at each tap and plays the position tween forwards or backwards to match.
 */
namespace ZV;

/// <summary>Slides the title screen's developer panel in and out.</summary>
public sealed class TitleDevButtonManager : Behaviour
{
    public SceneObject _btnDevOption = null!;
    public PositionTween _tweenPos = null!;

    private bool _IsShowPanel;

    /// <summary>
    /// Added with +=, so handlers already on the button stay.
    /// </summary>
    protected override void OnCreate() => _btnDevOption.GetOrAddComponent<PointerEvents>().Clicked += Toggle;

    private void Toggle()
    {
        _IsShowPanel = !_IsShowPanel;
        _tweenPos.Play(forwards: _IsShowPanel);
    }
}
