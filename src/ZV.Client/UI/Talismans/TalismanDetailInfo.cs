using Shared;

namespace ZV.UI;

/// <summary>The popup that shows one talisman and what can be done with it.</summary>
public sealed class TalismanDetailInfo : LockablePopup
{
    private static readonly Vector3 _place = new(0, 100, 0);

    private Label _labelItemName = null!;
    private Label _labelSubCategory = null!;
    private Label _labelGrade = null!;
    private StatInfo _item_info_list = null!;
    private Grid _stat_grid = null!;
    private Grid _actionGrid = null!;
    private SceneObject _buttonSell = null!;
    private SceneObject _buttonEnchant = null!;
    private SceneObject _buttonLink = null!;
    private SceneObject _buttonDecompose = null!;
    private SceneObject _buttonEnchantRegist = null!;
    private SceneObject _buttonMaterialRegist = null!;
    private SceneObject _buttonSuccessionRegist = null!;
    private TalismanData _currentTalisman = new();
    private DISPLAY_MODE _mode = DISPLAY_MODE.DM_NONE;
    private Action? _callbackClose;

    public enum DISPLAY_MODE
    {
        DM_TALISMAN_ITEM,
        DM_TALISMAN_ENCHANT,
        DM_TALISMAN_SUCCESSION,
        DM_NONE,
    }

    public static TalismanDetailInfo? Show(TalismanData talisman, DISPLAY_MODE mode, int depth = 0)
    {
        if (Design.GetData_Item(talisman.ZParamID) is not { } row)
            return null;

        var popup = WorldScreen.CreatePopup<TalismanDetailInfo>(depth, nameof(TalismanDetailInfo));
        popup?.SetTalismanInfo(row, talisman);
        popup?.SetMode(mode);
        return popup;
    }

    public void SetModeBeforeSetting(DISPLAY_MODE mode) => _mode = mode;

    public void SetTalismanInfo(Data_Item data_Item, TalismanData talismanData)
    {
        _currentTalisman = talismanData;
        _itemInfoSlot.ShowTalisman(talismanData, _labelItemName);
        int group = talismanData.TalismanLvGroup;
        _labelGrade.Text = group == 0 ? "" : ItemHelper.GetStringGrade((ItemGrade)group);
        _labelGrade.Color = _labelItemName.Color;
        _labelSubCategory.Text = ItemHelper.KindOf(data_Item);
        _stat_grid.Fill(
            _item_info_list,
            talismanData.TalismanOptionDataList,
            (line, option) =>
                line.SetInfo(
                    TalismanRules.StatOf(option),
                    ItemHelper.GetTalismanStatValue(option.OptionIndex, talismanData.EnchantLevel)
                )
        );
        ShowLock();
        OfferCollection(data_Item.ID);
    }

    public void SetMode(DISPLAY_MODE mode)
    {
        _mode = mode;
        foreach (var node in new[] { _buttonSell, _buttonLink, _buttonEnchant, _buttonDecompose, _btnLock.SceneObject })
            node.SetActive(mode == DISPLAY_MODE.DM_TALISMAN_ITEM);
        _buttonEnchantRegist.SetActive(mode == DISPLAY_MODE.DM_TALISMAN_ENCHANT);
        _buttonSuccessionRegist.SetActive(mode == DISPLAY_MODE.DM_TALISMAN_SUCCESSION);
        _buttonMaterialRegist.SetActive(
            mode is DISPLAY_MODE.DM_TALISMAN_ENCHANT or DISPLAY_MODE.DM_TALISMAN_SUCCESSION
        );
        _actionGrid.Reposition();
        SetForcePosition(mode);
        Manager.Instance.RefreshShieldHelper(this);
    }

    public void SetForcePosition(DISPLAY_MODE mode) => Transform.LocalPosition = _place;

    public void ForceBtnEnchantEnable(bool enable) => _buttonEnchant.SetUsable(enable, why: T_REFUSED_AT_BEST);

    public void ForceBtnEnchantRegistEnable(bool enable) =>
        _buttonEnchantRegist.SetUsable(enable, why: T_REFUSED_TALISMAN_PLACE);

    public void ForceBtnSuccessionRegistEnable(bool enable) =>
        _buttonSuccessionRegist.SetUsable(enable, why: T_REFUSED_TALISMAN_PLACE);

    public void ForceBtnMaterialRegistEnable(bool enable) =>
        _buttonMaterialRegist.SetUsable(enable, why: T_REFUSED_TALISMAN_PLACE);

    public void ForceBtnSellEnable(bool enable) => _buttonSell.SetUsable(enable, why: T_REFUSED_KEPT);

    public void ForceBtnDecomposeEnable(bool enable) => _buttonDecompose.SetUsable(enable, why: T_REFUSED_KEPT);

    public void SetCallbackClose(Action? action) => _callbackClose = action;

    public bool IsLocked() => _itemInfoSlot.IsLocked();

    public bool IsLockTargetItem(long idx) => idx > 0 && idx == _currentTalisman.ItemIdx;

    public override void Close()
    {
        base.Close();
        OneShot.Run(ref _callbackClose);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnLock.SceneObject.OnTap(_OnTouchLockButton);
        _btnCollection.OnTap(() => MessageBoxScrollCollectionProgress.ShowFor(_currentTalisman.ZParamID, Close));
        _buttonLink.OnTap(OnTouchLink);
        Closing(_buttonSell, OnTouchSell);
        Closing(_buttonDecompose, OnTouchDecompose);
        Closing(_buttonEnchant, OnTouchEnchant);
        Closing(_buttonEnchantRegist, () => WindowFor("강화")?.Set_TalismanEnchant(_currentTalisman, false));
        Closing(_buttonSuccessionRegist, () => WindowFor("계승")?.Set_TalismanSuccession(_currentTalisman));
        Closing(_buttonMaterialRegist, () => WindowFor("강화")?.Set_TalismanMaterial(_currentTalisman));

        void Closing(SceneObject button, Action action) => button.OnTap(Close + action);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        OneShot.Run(ref _callbackClose);
    }

    private static WinTalisman? WindowFor(string work)
    {
        if (WorldScreen.TopWindow is not WinTalisman)
            Logger.error("탈리스만 {0} Widget이 이미 켜져 있어야 하는 상황인데도 안 불러와짐", work);
        return WorldScreen.TopWindow as WinTalisman;
    }

    private string Question(_ID_TextTable plain, _ID_TextTable named) =>
        _currentTalisman.IsPrecious
            ? named.Text(_currentTalisman.QuestionTint, _currentTalisman.ItemName)
            : plain.Text();

    private void OnTouchSell() =>
        TalismanLook.AskToSell(
            _currentTalisman.SellPrice,
            Question(T_WINDOW_DESC_TALISMAN_SELL_01, T_WINDOW_DESC_TALISMAN_SELL_03),
            "",
            () => GiveUp(Logic.Talisman.Req_TalismanSell)
        );

    private void OnTouchDecompose() =>
        TalismanLook.AskToDecompose(
            Question(T_WINDOW_DESC_TALISMAN_DECOMPOSE_01, T_WINDOW_DESC_TALISMAN_DECOMPOSE_03),
            () => GiveUp(Logic.Talisman.Req_TalismanDecompose)
        );

    private void GiveUp(Action<Action?> request)
    {
        Me.TalismanContainer.AddSelectTalisman(_currentTalisman);
        request(null);
    }

    private void OnTouchEnchant()
    {
        if (_mode != DISPLAY_MODE.DM_TALISMAN_ITEM || WorldScreen.Window<WinTalisman>() is not { } window)
            return;
        if (WorldScreen.TopWindow != window)
            window.Open();
        window.Set_TalismanEnchant(_currentTalisman, true);
    }

    private void OnTouchLink()
    {
        if (Me.TalismanContainer.GetTalismanDataByIdx(_currentTalisman.ItemIdx) is not { } talisman)
            return;

        MessageBoxChatChannelSelect.ShowFor(
            T_WINDOW_CHAT_ITEM_LINK_CHANNEL_SELECT_TITLE,
            T_WINDOW_CHAT_ITEM_LINK_CHANNEL_SELECT_DESC.Text(talisman.ItemName.Tinted(talisman.QuestionTint)),
            channel =>
            {
                Close();
                ChatManager.Instance.SendTalismanLink(talisman, channel);
            }
        );
    }

    private void ShowLock()
    {
        SetLockButtonState(_currentTalisman.IsLock);
        ForceBtnSellEnable(_currentTalisman.IsSpare);
        ForceBtnDecomposeEnable(_currentTalisman.IsSpare);
    }

    private void _OnTouchLockButton()
    {
        if (_currentTalisman.IsLock)
            Prompts.Ask(
                T_WINDOW_TITLE_TALISMAN_UNLOCK,
                T_WINDOW_DESC_TALISMAN_UNLOCK.Text(_currentTalisman.QuestionTint, _currentTalisman.ItemName),
                () => _Req_TalismanLock(false)
            );
        else
            _Req_TalismanLock(true);
    }

    private void _Req_TalismanLock(bool isLock) =>
        Logic.Talisman.Req_TalismanLock(
            isLock,
            [_currentTalisman.ItemIdx],
            (message, changed) =>
            {
                if (message != TalismanMessage.TALISMAN_SUCCESS)
                {
                    Logger.error("탈리스만 Lock 실패, error_reuslt : {0}", message);
                    return;
                }
                changed.ForEach(OnRecvTalismanLock);
                WorldScreen.Window<WinTalisman>()?.BuildHaveItemGrid();
            }
        );

    private void OnRecvTalismanLock(TalismanData updated)
    {
        Me.TalismanContainer.GetTalismanDataByIdx(updated.ItemIdx)?.IsLock = updated.IsLock;
        if (IsDestroyed)
            return;

        _currentTalisman.IsLock = updated.IsLock;
        ShowLock();
        RunLockButtonCooltime();
    }
}
