namespace ZV.UI;

/// <summary>
/// What the popups of equipment and of other items share: the item with its lock and its time, and chat links.
/// </summary>
public abstract class DetailPopup : LockablePopup
{
    private const float Width = 492;

    protected Item? _currentItem;
    private Action? _closeCallback;
    private Action? _refreshCallback;

    public void SetCloseCallback(Action? callback) => _closeCallback = callback;

    public void SetRefreshCallback(Action? callback) => _refreshCallback = callback;

    public virtual void OnRecvItemLock(Item updatedItem)
    {
        SetLockButtonState(updatedItem.IsLock);
        RunLockButtonCooltime();
        _refreshCallback?.Invoke();
    }

    /// <summary>Greys what cannot be done with an item whose time is up.</summary>
    public abstract void OnPeriodTimeEnd();

    protected static void AskToLink(Item item) =>
        MessageBoxChatChannelSelect.ShowFor(
            T_WINDOW_CHAT_ITEM_LINK_CHANNEL_SELECT_TITLE,
            T_WINDOW_CHAT_ITEM_LINK_CHANNEL_SELECT_DESC.Text(
                ChatManager.ConvertItemLinkString(item.Data, item.EnchantLV)
            ),
            channel => ChatManager.Instance.SendItemLink(item, channel)
        );

    /// <summary>
    /// On a narrow screen, a popup that stands left or right of the middle gets that half, and fits into it.
    /// </summary>
    protected void MoveTo(float x, float y)
    {
        if (x != 0 && UIResolutionSupport.IsNarrowScreen())
        {
            x = MathF.CopySign(Canvas.Width / 4, x);
            Transform.LocalScale = new(Math.Min(1, Canvas.Width / 2 / Width));
        }
        Transform.SetLocalPositionXY(x, y);
    }

    /// <summary>Runs an action on the shown item when the button is tapped.</summary>
    protected void Hook(SceneObject button, Action<Item> action) =>
        button.OnTap(() =>
        {
            if (_currentItem is { } item)
                action(item);
        });

    protected override void OnCreate()
    {
        base.OnCreate();
        Hook(_btnLock.SceneObject, _OnTouchLockButton);
        Hook(_btnCollection, _OnTouchCollectionButton);
        Holdings.Bag.AddCallbackPeriodEnd(_OnCallbackPeriodItemTimeEnd);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Holdings.Bag?.RemoveCallbackPeriodEnd(_OnCallbackPeriodItemTimeEnd);
        if (WorldScreen.Main != null)
            OneShot.Run(ref _closeCallback);
    }

    private void _OnCallbackPeriodItemTimeEnd(Item endItem)
    {
        if (endItem.Idx == _currentItem?.Idx)
            OnPeriodTimeEnd();
    }

    private void _OnTouchLockButton(Item item)
    {
        var name = Name;
        void Request(bool locked) => Logic.Items.RequestLockItemsInInventory(locked, item.Idx, name, item.IsJewel);

        if (!item.IsLock)
            Request(true);
        else
            Prompts.Ask(
                T_MB_MESSAGE_ITEM_UNLOCK_CONFIRM_TITLE,
                T_MB_MESSAGE_ITEM_UNLOCK_CONFIRM_DESC.Text(
                    ItemHelper.GetItemGradeToColorHex(item.Data.Grade),
                    Names.Item(item.ZParamID)
                ),
                () => Request(false)
            );
    }

    private void _OnTouchCollectionButton(Item item) =>
        MessageBoxScrollCollectionProgress.ShowFor(item.ZParamID, Close);
}
