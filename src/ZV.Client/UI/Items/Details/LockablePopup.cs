/*
 * Gives item popups their shared behaviour: closing, a lock button that stays disabled while its
 * cover drains, and the collection button with its badge. RunLockButtonCooltime starts the
 * countdown and update carries it on, both through SetLockCooltime, which keeps the remaining
 * time, the cover and the button in step. OnCreate wires the close button, so a subclass that
 * overrides it must call the base.
 */
namespace ZV.UI;

/// <summary>
/// What the popups of items and of talismans share: closing, the lock with its cool-down, and the collection button.
/// </summary>
public abstract class LockablePopup() : OneTimePopup(UpdateType.Update), IBackShieldHelper, IConnectListner
{
    public const float LockCoolTime = 1;

    protected SceneObject _objButtonClose = null!;
    protected Sprite _btnLock = null!;
    protected Sprite _lockCoolCover = null!;
    protected SceneObject _btnCollection = null!;
    protected SceneObject _badgeCollection = null!;
    protected ItemSlot _itemInfoSlot = null!;
    private float _lockRemainCoolTime;

    public void SetLockButtonState(bool isLock)
    {
        _btnLock.SpriteName = isLock ? "button_lock_on" : "button_lock_off";
        _itemInfoSlot.SetLock(isLock);
    }

    public void RunLockButtonCooltime() => SetLockCooltime(LockCoolTime);

    /// <summary>
    /// When the screen finds no popup under this Name, the scene object is destroyed directly, and
    /// neither base.Close nor the badge refresh runs.
    /// </summary>
    public override void Close()
    {
        if (WorldScreen.Popup<LockablePopup>(Name) is null)
        {
            SceneObject.Destroy();
            return;
        }

        base.Close();
        Logic.Items.RefreshBagBadge();
    }

    public void OnReconnectedGameServer() => Close();

    public void OnDisconnectedGameServer() { }

    public virtual UIBackShield.DisplayInfo? GetDisplayInfo() =>
        new() { Depth = SceneObject.PanelDepth, CallbackTouch = Close };

    public override void update(float elapsed_time)
    {
        // The clamp matters because SetLockCooltime enables the button only at exactly 0: with 0.1
        // left and 0.3 elapsed the result is 0, not -0.2.
        if (_lockRemainCoolTime > 0)
            SetLockCooltime(Math.Max(0, _lockRemainCoolTime - elapsed_time));
    }

    protected void OfferCollection(int itemID, bool offered = true)
    {
        _btnCollection.SetActive(offered && ItemHelper.IsCollectionItem(itemID));
        _badgeCollection.SetActive(offered && Me.CollectionContainer.IsRegisterPossibleByZParamID(itemID));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objButtonClose.OnTap(Close);
    }

    private void SetLockCooltime(float left)
    {
        _lockRemainCoolTime = left;
        _lockCoolCover.FillAmount = left / LockCoolTime;
        _btnLock.GetComponent<ButtonHandler>()?.IsEnabled = left == 0;
    }
}
