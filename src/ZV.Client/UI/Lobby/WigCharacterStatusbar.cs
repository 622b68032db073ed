/*
 * Turns four stats into bar widths and lets the bars grow to them. SetStatus replaces the targets
 * in _listStatusBar and starts Grow, which widens the bars frame by frame; an inactive widget gets
 * the final widths at once.
 */
using System.Collections;

namespace ZV.UI;

/// <summary>Four bars that grow to a hero's strength, dexterity, intelligence and vitality.</summary>
public sealed class WigCharacterStatusbar : Widget
{
    private const float MaxStatus = 60;
    private const float GrowSeconds = 0.3f;

    private Sprite _imgStr = null!;
    private Sprite _imgDex = null!;
    private Sprite _imgInt = null!;
    private Sprite _imgVit = null!;
    private int _MaxImageSize = 400;
    private StatusBar[] _listStatusBar = [];

    public void SetStatus(long nStr, long nDex, long nInt, long nVit)
    {
        // An older Grow would otherwise go on and set the widths a second time in each frame.
        StopAllRoutines();
        _listStatusBar = [BarOf(_imgStr, nStr), BarOf(_imgDex, nDex), BarOf(_imgInt, nInt), BarOf(_imgVit, nVit)];
        if (IsActiveAndEnabled)
            StartRoutine(Grow());
        else
            ShowBars(1);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Values set before creation are kept; the zeros are only for a widget that has none.
        if (_listStatusBar is [])
            SetStatus(0, 0, 0, 0);
    }

    /// <summary>
    /// MaxStatus is a float, so the division keeps its fraction: 30 / 60 * 400 gives 200.
    /// </summary>
    private StatusBar BarOf(Sprite sprite, long value) => new(sprite, (int)(value / MaxStatus * _MaxImageSize));

    private IEnumerator Grow()
    {
        for (float time = 0; time < GrowSeconds; time += Time.UnscaledDelta)
        {
            ShowBars(time / GrowSeconds);
            yield return null;
        }
        // The loop ends without reaching a share of 1, so the full width is set here.
        ShowBars(1);
    }

    private void ShowBars(float share)
    {
        foreach (var bar in _listStatusBar)
            bar.imgStatusbar.Width = (int)(bar.finalImageSize * share);
    }

    private readonly record struct StatusBar(Sprite imgStatusbar, int finalImageSize);
}
