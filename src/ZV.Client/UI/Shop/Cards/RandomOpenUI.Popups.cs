namespace ZV.UI;

// The rest of the game keeps quiet while the cards are out, and its boxes are drawn above them.
public sealed partial class RandomOpenUI
{
    private const int DetailAbove = 10;
    private const int BoxAbove = 20;
    private SceneObject _popupBackShield = null!;
    private SceneObject _loading = null!;

    [Runtime]
    private SceneObject? _itemDetailObj;

    private static void RandomClose()
    {
        SoundManager.Instance?.stopBGMCalmDown(BGMCalmDownType.Random);
        TalkBoxManager.Instance?.Resume();
        Here?.GetGoodItemRecommander()?.Show();
        MessageBoxManager.Instance?.SetShowCallback(null);
        Ui?.RefreshShieldHelper();
        Here?.PlayReservedCutscene();
    }

    private void RandomOpen()
    {
        IsOpen = true;
        Manager.RecalculatePanelDepth(SceneObject);
        SoundManager.Instance.stopBGMCalmDown(BGMCalmDownType.Random);
        SoundManager.Instance.bgmCalmDown(BGMCalmDownType.Random);
        TalkBoxManager.Instance.Pause();
        DetailPopups.CloseAll();
        Here?.GetGoodItemRecommander()?.Hide();
        MessageBoxManager.Instance.SetShowCallback(_setMessageBox);
    }

    private void _setMessageBox(MessageBox? box)
    {
        if (!IsOpen || box == null)
            return;

        box.RaisePanels(Math.Max(0, this.PanelDepth + BoxAbove - box.PanelDepth));
        _popupBackShield.SetActive(true);
        box.callbackCloseFinshed += () => _popupBackShield.OrNull()?.SetActive(_itemDetailObj != null);
    }

    private void _showTooltip(CurrencyType type, int param, long itemIdx)
    {
        if (type == CurrencyType.None)
            return;

        CloseDetail();
        if (type == CurrencyType.Item && IsEquipment(param))
        {
            ShowEquipment(itemIdx, param);
        }
        else if (CreateDetail<PotionDetailInfo>() is { } popup)
        {
            popup.SetMode(GoodsMode.DM_SIMPLE);
            if (type == CurrencyType.Item && Design.GetData_Item(param) is { } row)
                popup.SetPotionSimpleInfo(row, 0);
            else
                popup.SetCostInfo(type);
            popup.HideLockButtonObject(false);
        }
    }

    private void ShowEquipment(long itemIdx, int itemID)
    {
        // A box that is opened in the bag does not tell which piece it held: the newest of its kind.
        var won =
            itemIdx == 0
                ? Holdings.Bag.haveAllItemList.Where(held => held.ZParamID == itemID).MaxBy(held => held.Idx)
                : Holdings.Bag.GetItemByIdx(itemIdx);
        if (won is not { } item)
        {
            Logger.error("뽑기로 인벤토리에 들어간 아이템인데, 찾을 수 없음 - itemIdx {0}", itemIdx);
            return;
        }

        var popup = CreateDetail<ItemDetailInfo>();
        popup?.SetItemDetailInfo(item, null, true);
        popup?.SetMode(GearMode.DM_PREVIEW_ITEM, workableItem: false, randomAndPackItem: false);
    }

    private T? CreateDetail<T>()
        where T : DetailPopup
    {
        if (WorldScreen.CreatePopup<T>(this.PanelDepth + DetailAbove) is not { } popup)
            return null;

        popup.SetCloseCallback(() => _popupBackShield.OrNull()?.SetActive(false));
        _popupBackShield.SetActive(true);
        _itemDetailObj = popup.SceneObject;
        return popup;
    }

    private void CloseDetail()
    {
        _itemDetailObj.OrNull()?.GetComponent<DetailPopup>()?.Close();
        _itemDetailObj = null;
    }
}
