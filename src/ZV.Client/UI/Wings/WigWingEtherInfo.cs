/*
 * The controller pushes the amounts in through the setters, and the held button reports its start,
 * intervals and finish through static callbacks with the current wing's ID. Three states share the
 * wing's part of the panel: a bar with amounts, a full bar with a message, or the label for a wing
 * that is not owned. Losing the server or closing the window also releases the button.
 */
namespace ZV.UI;

/// <summary>The wing's ether and the player's, and the button that is held to pour one into the other.</summary>
public sealed class WigWingEtherInfo : Widget, IConnectListner
{
    private readonly InterfaceEffect _levelupFXGO = new("FX_UI_Wing_LevelUp");
    private readonly InterfaceEffect _wingExpFXGO = new("FX_UI_Wing_Bar_Charge");
    private readonly InterfaceEffect _etherAddFXGO = new("FX_UI_Wing_Bar_Charge_02", InterfaceEffect.Behind);
    private SceneObject _wingEtherRoot = null!;
    private ProgressBar _wingEtherSlider = null!;
    private Label _wingEtherAmount = null!;
    private ProgressBar _totalEtherSlider = null!;
    private Label _totalEtherAmount = null!;
    private IntervalButton _etherBtn = null!;
    private BadgeItem? _etherBadge = null;
    private SceneObject _notHaveLabel = null!;
    private Element _fx_anchor_wingExp = null!;
    private Element _fx_anchor_etherExp = null!;
    /// <summary>
    /// Only SetWingEther changes this, and the button's callbacks read it when they fire, so they
    /// act on the wing last given there.
    /// </summary>
    private int _currentWingZParamID;

    /// <summary>
    /// The button looks these three up at the moment of each event, so they may be assigned or
    /// replaced after OnCreate.
    /// </summary>
    public static Action<int>? OnPressEtherBtn_Start { get; set; }
    public static Action<int>? OnPressEtherBtn_Interval { get; set; }
    public static Action<int>? OnPressEtherBtn_Finish { get; set; }

    public void SetWingEther(int currentWingZParamID, int curEther, int maxEther)
    {
        _currentWingZParamID = currentWingZParamID;
        _wingEtherRoot.ShowInsteadOf(_notHaveLabel, true);
        ShowBar(_wingEtherSlider, _wingEtherAmount, curEther, maxEther);
    }

    /// <summary>
    /// The bar is drawn full and the message takes the place of the amounts.
    /// </summary>
    public void SetWingDisable(string msg)
    {
        _wingEtherRoot.ShowInsteadOf(_notHaveLabel, true);
        (_wingEtherSlider.Value, _wingEtherAmount.Text) = (1, msg);
    }

    /// <summary>
    /// Running effects are destroyed along with the switch to the label, since the bar that they
    /// play on is hidden.
    /// </summary>
    public void DisableWingEther()
    {
        DestroyEffects();
        _wingEtherRoot.ShowInsteadOf(_notHaveLabel, false);
    }

    public void SetTotalEther(int curEther, int maxEther) =>
        ShowBar(_totalEtherSlider, _totalEtherAmount, curEther, maxEther);

    public void SetEtherBadge(bool active) => _etherBadge?.SetBadge(awaits: active);

    public void EnableEtherBtn(bool enable) => _etherBtn.Enable(enable);

    public void ShowLevelUpFX() => _levelupFXGO.Play(this, _fx_anchor_wingExp);

    public void ShowChargeFX()
    {
        _wingExpFXGO.Play(this, _fx_anchor_wingExp);
        _etherAddFXGO.Play(this, _fx_anchor_etherExp);
    }

    /// <summary>
    /// Passing false acts as lifting the finger, so a hold does not go on while there is no server
    /// to answer it.
    /// </summary>
    public void OnDisconnectedGameServer() => _etherBtn.OnPress(false);

    public void OnReconnectedGameServer() { }

    public override void OnCloseWindowDone()
    {
        _etherBtn.OnPress(false);
        DestroyEffects();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _etherBtn.SetCallback(
            () => OnPressEtherBtn_Start?.Invoke(_currentWingZParamID),
            () => OnPressEtherBtn_Interval?.Invoke(_currentWingZParamID),
            () => OnPressEtherBtn_Finish?.Invoke(_currentWingZParamID)
        );
    }

    private static void ShowBar(ProgressBar bar, Label label, int ether, int most)
    {
        // The cast keeps the fraction: 50 of 200 gives 0.25, where whole numbers would give 0.
        // With 300 of 200 the bar stops at 1 while the label still reads 300/200, and a maximum of
        // 0 gives an empty bar instead of a division by zero.
        bar.Value = most > 0 ? Maths.Clamp01((float)ether / most) : 0;
        // Without wings, nothing says yet how much ether a hero can hold.
        label.Text = most > 0 ? $"{Formats.Grouped(ether)}/{Formats.Grouped(most)}" : Formats.Grouped(ether);
    }

    private void DestroyEffects() =>
        Array.ForEach([_levelupFXGO, _wingExpFXGO, _etherAddFXGO], effect => effect.Destroy());
}
