/*
 * Places a bubble at its unit's tag and scales it with the tag's DistRatio. Open finds the speaker
 * and tag and sets the drawing depth, then lateUpdate repeats the placement each frame while the
 * tag is visible. Without a tag the bubble stays hidden, but its time still runs down.
 */
namespace ZV.UI;

/// <summary>A speech bubble that follows its unit.</summary>
public sealed class TalkBox_Bubble : TalkBox
{
    private const float ScreenMargin = 0.05f;
    private Transform _bubblePivot = null!;
    private Transform _bubbleBottomPoint = null!;
    private UnitTag? _unitTagBase;

    public override void Open(TalkInfo info)
    {
        base.Open(info);
        var speaker = UnitManager.Instance.getUnit(info.UnitIDX);
        if (speaker.InWorld() is not { } unit)
        {
            Logger.error("말풍선의 소유 Unit을 알 수 없다.");
            CloseImmediately();
            return;
        }

        var isMine = IsMyHero(speaker);
        _unitTagBase = UnitTagManager.Instance.GetUnitTagBase(unit.UnitTagIdx);
        if (_unitTagBase is null && !isMine)
            Logger.error("말풍선을 생성하는데 UnitIdx : {0} 인 유닛의 TagBase가 없다.", info.UnitIDX);

        // The player's own bubble gets the highest depth. Others go from MIN at ratio 0 to MAX at
        // ratio 1, so 0.5 lands halfway, with the fraction cut off.
        GetComponent<Panel>()?.Depth = isMine
            ? Constants.DEPTH_TALKBOX_BUBBLE_MAX
            : Constants.DEPTH_TALKBOX_BUBBLE_MIN
                + (int)(
                    (_unitTagBase?.DistRatio ?? 0)
                    * (Constants.DEPTH_TALKBOX_BUBBLE_MAX - Constants.DEPTH_TALKBOX_BUBBLE_MIN)
                );
        _autoNextTalkTimer = Config.TalkBoxBubbleDuration;
        SetAlpha(0);
        foreach (var tween in GetComponentsInChildren<Tween>(includeInactive: true))
            tween.Restart();
        ReportOpened();
    }

    public override void lateUpdate(float elapsed_time)
    {
        CountDown(elapsed_time);
        var isVisible = _unitTagBase is { IsEnabled: true, CameraEnable: true, DistRatio: not 0 };
        // IsHideBubble only hides the bubble; its position is still kept up to date.
        this.SetShown(isVisible && !TalkBoxManager.Instance.IsHideBubble);
        if (!isVisible)
            return;

        _bubblePivot.LocalPosition = new(-_bubbleBottomPoint.LocalPosition.X, 0, 0);
        Transform.Position = _unitTagBase!.TagUIPos;
        Transform.LocalScale = new(
            float.Lerp(Config.ChatBubbleScale_Min, Config.ChatBubbleScale_Max, _unitTagBase.DistRatio)
        );
        // Comes after position and scale, since both affect how high the label reaches. With a
        // limit of 0.95 and a label reaching 1.05, the bubble moves down by 0.10.
        KeepBelowScreenTop();
    }

    public override void CloseImmediately()
    {
        _unitTagBase = null;
        base.CloseImmediately();
    }

    // Over a giant's head there may be no room.
    private void KeepBelowScreenTop()
    {
        var top = Hud.UICamera!.ScreenToWorldPoint(new(0, Screen.Height, 0)).Y - ScreenMargin;
        if (label_desc.WorldRect.YMax is var reached && reached > top)
            Transform.Position -= new Vector3(0, reached - top, 0);
    }
}
