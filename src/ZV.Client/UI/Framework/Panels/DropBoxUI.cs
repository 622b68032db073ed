/*
 * Slides one object between two heights along Y and turns the arrow mark to match; a tap on the
 * button goes through the toggle into Open.
 */
namespace ZV.UI;

/// <summary>A drawer that its button slides open and shut.</summary>
public sealed class DropBoxUI : Component
{
    private SceneObject _dropToggleButton = null!;
    private Sprite _spriteDropStateMark = null!;
    private SceneObject _dropObject = null!;
    private float _closeDropPosY = 0;
    private float _openDropPosY = 0;

    // Seconds from fully closed to fully open.
    private float _dropDuration = 0.2f;
    private bool _isOpen;

    public void Open(bool isOpen, bool isImmediate)
    {
        _isOpen = isOpen;
        _spriteDropStateMark.Transform.LocalEulerAngles = new(0, 0, isOpen ? 180 : 0);

        var start = _dropObject.Transform.LocalPosition;
        var to = start with { Y = isOpen ? _openDropPosY : _closeDropPosY };
        // The distance left over the full travel, so a drawer reversed midway keeps its speed.
        // From 40 towards 100, with 0 as closed, the share is 0.6 and the slide takes 0.12
        // seconds.
        var share = AutoIncreaseNumber.GetDivide(Math.Abs(start.Y - to.Y), Math.Abs(_openDropPosY - _closeDropPosY));
        PositionTween.Begin(_dropObject, isImmediate ? 0 : Math.Min(share, 1) * _dropDuration, to);
    }

    public void _OpenToggle() => Open(!_isOpen, isImmediate: false);

    protected override void OnCreate() => _dropToggleButton.OnTap(_OpenToggle, offset: false);
}
