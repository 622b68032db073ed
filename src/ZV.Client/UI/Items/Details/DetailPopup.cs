namespace ZV.UI;

/// <summary>What the popups of equipment and of other items share: closing, the lock, chat links and collections.</summary>
public abstract class DetailPopup() : Widget(UpdateType.Update), IEscapeKeyListener, IBackShieldHelper, IConnectListner
{
    public const float LockCoolTime = 1;

    private const float Width = 492;

    protected SceneObject _objButtonClose = null!;
    protected Sprite _btnLock = null!;
    protected Sprite _lockCoolCover = null!;
    protected SceneObject _btnCollection = null!;
    protected SceneObject _badgeCollection = null!;
    protected ItemSlot _itemInfoSlot = null!;
    protected Item? _currentItem;
    private EscapeListenerInfo? _escapeInfo;
    private Action? _closeCallback;
    private Action? _refreshCallback;
    private float _lockRemainCoolTime;

    public void SetCloseCallback(Action? callback) => _closeCallback = callback;

    public void SetRefreshCallback(Action? callback) => _refreshCallback = callback;

    public void SetLockButtonState(bool isLock)
    {
        _btnLock.SpriteName = isLock ? "button_lock_on" : "button_lock_off";
        _itemInfoSlot.SetLock(isLock);
    }

    public void RunLockButtonCooltime() => SetLockCooltime(LockCoolTime);

    public virtual void OnRecvItemLock(Item updatedItem)
    {
        SetLockButtonState(updatedItem.IsLock);
        RunLockButtonCooltime();
        _refreshCallback?.Invoke();
    }

    public void Close()
    {
        if (WorldScreen.Popup<DetailPopup>(Name) is null)
        {
            SceneObject.Destroy();
            return;
        }

        WorldScreen.DestroyPopup<DetailPopup>(Name);
        Logic.Items.RefreshBagBadge();
    }

    public void OnTouchEscapeKey() => Close();

    public void OnReconnectedGameServer() => Close();

    public void OnDisconnectedGameServer() { }

    public virtual UIBackShield.DisplayInfo? GetDisplayInfo() =>
        new() { Depth = SceneObject.PanelDepth, CallbackTouch = Close };

    /// <summary>Greys what cannot be done with an item whose time is up.</summary>
    public abstract void OnPeriodTimeEnd();

    public override void update(float elapsed_time)
    {
        if (_lockRemainCoolTime > 0)
            SetLockCooltime(Math.Max(0, _lockRemainCoolTime - elapsed_time));
    }

    protected static void ShowStat(Label nameLabel, Label valueLabel, int stat, int amount)
    {
        Utility.GetStatNameAndValueToString((_ID_StatInfo)stat, amount, out var name, out var value);
        (nameLabel.Text, valueLabel.Text) = (stat < 1 ? "" : name, amount < 1 ? "" : value);
    }

    protected static void AskToLink(Item item)
    {
        var link = ChatManager.ConvertItemLinkString(item.Data, item.EnchantLV);
        var box = Prompts.Show<MessageBoxChatChannelSelect>(
            eMessageBox.ChatChannelSelect,
            T_WINDOW_CHAT_ITEM_LINK_CHANNEL_SELECT_TITLE,
            T_WINDOW_CHAT_ITEM_LINK_CHANNEL_SELECT_DESC.Text(link)
        );
        box?.Init();
        box?.setButtonInfo(MessageBox.ButtonType._1, () => ChatManager.Instance.SendItemLink(item, box.ChatMegType));
    }

    /// <summary>On a narrow screen, a popup that stands left or right of the middle gets that half, and fits into it.</summary>
    protected void MoveTo(float x, float y)
    {
        if (x != 0 && UIResolutionSupport.IsNarrowScreen())
        {
            x = MathF.CopySign(Canvas.Width / 4, x);
            Transform.LocalScale = new(Math.Min(1, Canvas.Width / 2 / Width));
        }
        Transform.LocalPosition = Transform.LocalPosition with { X = x, Y = y };
    }

    protected void OfferCollection(int itemID, bool offered)
    {
        _btnCollection.SetActive(offered && ItemHelper.IsCollectionItem(itemID));
        _badgeCollection.SetActive(offered && Me.CollectionContainer.IsRegisterPossibleByZParamID(itemID));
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
        _escapeInfo = BackKey.Listen(this);
        _objButtonClose.OnTap(Close);
        Hook(_btnLock.SceneObject, _OnTouchLockButton);
        Hook(_btnCollection, _OnTouchCollectionButton);
        Me?.ItemContainer?.AddCallbackPeriodEnd(_OnCallbackPeriodItemTimeEnd);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
        Me?.ItemContainer?.RemoveCallbackPeriodEnd(_OnCallbackPeriodItemTimeEnd);
        if (WorldScreen.Main != null)
            OneShot.Run(ref _closeCallback);
    }

    private void _OnCallbackPeriodItemTimeEnd(Item endItem)
    {
        if (endItem.Idx == _currentItem?.Idx)
            OnPeriodTimeEnd();
    }

    private void SetLockCooltime(float left)
    {
        _lockRemainCoolTime = left;
        _lockCoolCover.FillAmount = left / LockCoolTime;
        _btnLock.GetComponent<ButtonHandler>()?.IsEnabled = left == 0;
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
