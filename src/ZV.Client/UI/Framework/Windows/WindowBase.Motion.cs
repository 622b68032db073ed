/*
 * Plays a window's opening and closing with a scale tween or, where there is none, a named clip.
 * OnOpenWindow and OnCloseWindow start WindowAnimation only if Animates agrees. Both ways end in
 * OnOpenWindowDone or OnCloseWindowDone, which release the click lock taken here.
 */
using System.Collections;

namespace ZV.UI;

public abstract partial class WindowBase
{
    public const string ClipNameOpen = "WindowOpen";
    public const string ClipNameClose = "WindowClose";

    private const float TweenSeconds = 0.15f;
    private const float ShrunkScale = 0.01f;

    [Runtime]
    private ScaleTween? _tweenScale;

    [Runtime]
    private ClipPlayer? _anim;
    /// <summary>
    /// Read in OnCreate before the transform is set to one, so the tween still opens to the
    /// laid-out scale.
    /// </summary>
    private Vector3 _originalScale = Vector3.One;

    public IEnumerator WindowAnimation(bool isOpen)
    {
        Transform.LocalScale = isOpen ? new(ShrunkScale, ShrunkScale, 1) : Vector3.One;
        yield return null;

        SetClickLock(true);
        if (_tweenScale != null)
        {
            var shrunk = new Vector3(ShrunkScale, ShrunkScale, _originalScale.Z);
            (_tweenScale.From, _tweenScale.To) = isOpen ? (shrunk, _originalScale) : (_originalScale, shrunk);
            _tweenScale.Duration = TweenSeconds;
            _tweenScale.Easing = isOpen ? Easing.EaseIn : Easing.EaseOut;
            _tweenScale.Finished = isOpen ? OnOpenWindowDone : OnCloseWindowDone;
            _tweenScale.Restart();
        }
        else if (_anim != null)
        {
            // A clip need not animate the root's scale.
            Transform.LocalScale = Vector3.One;
            _anim.Rewind();
            _anim.Play(isOpen ? ClipNameOpen : ClipNameClose);
            StartRoutine(CoUpdateWindowMotion(isOpen));
        }
    }

    public IEnumerator CoUpdateWindowMotion(bool isOpen)
    {
        // Waits at least one frame before asking IsPlaying, and goes on waiting while there is no
        // player.
        do yield return null;
        while (_anim == null || _anim.IsPlaying);

        if (isOpen)
            OnOpenWindowDone();
        else
            OnCloseWindowDone();
    }

    /// <summary>
    /// A tween serves both directions, but a player needs the clip of that name.
    /// </summary>
    private bool Animates(string clip) => _tweenScale != null || _anim.OrNull()?.GetClip(clip) != null;
}
