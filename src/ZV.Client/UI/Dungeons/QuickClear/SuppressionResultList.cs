/*
 * Shows up to a row's worth of quick clear rewards and plays a timed highlight on it. The result
 * window calls StartFX and polls IsFxFinish before it starts the next row. StartFX lights the
 * frame and schedules FinishFX, which turns it off; Hurry shortens that delay.
 */
namespace ZV.UI;

/// <summary>One row of a quick clear's rewards, which lights up when its turn comes.</summary>
public sealed class SuppressionResultList : Behaviour
{
    private const float FXDelayTime = 0.5f;
    private const float FXDelaySkipTime = 0.01f;
    private const float SpringStrength = 30;

    private readonly InterfaceEffect _fxObj = new("FX_UI_subjugation_1_4");
    private ItemSlot _itemPrefab = null!;
    private Grid _itemListGrid = null!;
    private Label _countLabel = null!;
    private Sprite _selectFrame = null!;
    /// <summary>
    /// Tells a row that has finished from one that has not started, as the frame is off in both.
    /// </summary>
    private bool _isCenter;
    private bool _isSkip;

    public bool IsFirst { get; private set; }

    public void AddReward(Shared.CostSet reward)
    {
        // Gold is shown among the totals.
        if ((CostType)reward.Type != CostType.CT_Gold)
            _itemListGrid.AddRow(_itemPrefab).ShowReward(reward);
    }

    public void RefreshUI() => _itemListGrid.Reposition();

    public void SetCount(int round) => _countLabel.Text = T_QUICKCLEAR_ROUND.Text(round);

    public void SetFirst(bool isFirst)
    {
        IsFirst = isFirst;
        _countLabel.SetShown(isFirst);
    }

    public void Hurry()
    {
        // The flag shortens the highlight of a row that starts later. A row already lit needs its
        // end scheduled anew.
        _isSkip = true;
        if (_selectFrame.Enabled)
            Postpone(FXDelaySkipTime, FinishFX);
    }

    public void StartFX()
    {
        _isCenter = false;
        if (GetComponentInParent<ScrollView>() is { ShouldMove: true } view)
            view.Reveal(Transform, SpringStrength);
        // Called at once, so the highlight does not wait for the scrolling to end.
        OnCenterCallback();
    }

    public bool IsFxFinish() => _isCenter && !_selectFrame.Enabled;

    public void FinishFX()
    {
        // Drops an end still pending from StartFX once Hurry's has run.
        CancelCalls(FinishFX);
        _fxObj.Destroy();
        _selectFrame.Enabled = false;
    }

    private void OnCenterCallback()
    {
        _isCenter = _selectFrame.Enabled = true;
        _fxObj.Show(_selectFrame);
        Postpone(_isSkip ? FXDelaySkipTime : FXDelayTime, FinishFX);
    }
}
