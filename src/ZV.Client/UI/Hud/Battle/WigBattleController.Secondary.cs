namespace ZV.UI;

// The second row of skills, which slides out.
public sealed partial class WigBattleController
{
    private const float SlidOutFactor = 2.5f;

    private SceneObject SecondarySkillGroup = null!;
    private Label SecondarySkillCount = null!;
    private AlphaTween _tweenAlpha = null!;
    private PositionTween _tweenPosition = null!;
    private Vector3 _secondSkillOriginPos;
    private bool _isOpenSecondarySkill;

    // Counts the group's openings and closings, so that a later one calls a waiting slide off.
    private int _secondaryChange;

    /// <summary>The secondary group is sliding, or waits to slide out.</summary>
    public bool RunSecondSkillDelay { get; private set; }

    public bool IsOpenSecondarySkill() => _isOpenSecondarySkill;

    public void SetSecondarySkillCount(int count) => SecondarySkillCount.Text = $"{count}";

    public void openSecondarySkillSlot(int count)
    {
        Logic.Combat.ChangingSkillQuickSlot = true;
        SetSecondarySkillCount(count);
        foreach (var slot in secondarySkillQuickSlots)
        {
            slot.ResetSlotPosition();
            slot.SetTextureGray(false);
        }
        if (!SecondarySkillGroup.ActiveInHierarchy)
            SoundHelper.startSound(Constants.SKILL_SECONDARY_ENABLE_SOUND_NAME);
        SecondarySkillGroup.SetActive(true);

        if (!_isOpenSecondarySkill)
        {
            _isOpenSecondarySkill = RunSecondSkillDelay = true;
            _secondaryChange++;
            _SlideSecondSkill(true);
        }
        Logic.Combat.ChangingSkillQuickSlot = false;
    }

    public void closeAllSecondarySlot()
    {
        secondarySkillQuickSlots.ForEach(slot => slot.SetTextureGray(true));
        if (!_isOpenSecondarySkill)
            return;

        (_isOpenSecondarySkill, RunSecondSkillDelay) = (false, true);
        _tweenPosition.Finished = null;
        var change = ++_secondaryChange;
        CallLater(
            Config.SecondSkillDisappearTerm,
            () =>
            {
                if (change == _secondaryChange)
                    _SlideSecondSkill(false);
            }
        );
    }

    private void _SlideSecondSkill(bool isOn)
    {
        var home = _secondSkillOriginPos;
        _tweenPosition.From = SecondarySkillGroup.Transform.LocalPosition;
        _tweenPosition.To = isOn ? home : home with { X = home.X * SlidOutFactor };
        _tweenPosition.Duration = isOn ? Config.SecondSkillSlideInTime : Config.SecondSkillSlideOutTime;
        _tweenPosition.Easing = isOn ? Easing.QuinticOut : Easing.QuinticIn;
        _tweenPosition.Finished = FinishSlide;
        _tweenPosition.Restart();

        (_tweenAlpha.From, _tweenAlpha.To) = isOn ? (0, 1) : (1, 0);
        _tweenAlpha.Duration = isOn ? Config.SecondSkillFadeInTime : Config.SecondSkillFadeOutTime;
        _tweenAlpha.Restart();
    }

    private void FinishSlide()
    {
        RunSecondSkillDelay = false;
        if (_isOpenSecondarySkill || Control is not { } controller)
            return;

        var reserved = controller.GetReservedQuickSlot(false);
        if (!QuickslotButton.IsSecondary(reserved))
            return;

        SetReservedSlot(reserved, true);
        controller.GetReservedQuickSlot(true);
    }
}
