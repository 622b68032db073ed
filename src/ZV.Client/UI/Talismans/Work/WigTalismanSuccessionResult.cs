/*
 * Drives one popup through three stages: checking the material talisman, choosing one option from
 * the material and one from the target, and showing the outcome. The caller supplies both
 * talismans, the optional charm and the callbacks, then enters a stage through SetCheckInfo or
 * SetSelectInfo. The two ticked options are copied into a preview, and confirming that preview
 * sends the request to Logic.Talisman. The reply comes back through OnReceiveSuccessionResult or
 * OnReceiveSuccessionError. SetInfoState switches the stages, and SetSelectInfoState switches
 * between the two steps inside the select stage.
 */
using Shared;

namespace ZV.UI;

/// <summary>Walks through a succession: what is used up, which options change places, and how it went.</summary>
public sealed class WigTalismanSuccessionResult : Popup
{
    private readonly InterfaceEffect _objBackFX = new("FX_UI_Talisman_Succession_Result");
    private Label _labelTitle = null!;
    private SceneObject _obj_checkInfo = null!;
    private SceneObject _obj_selectInfo = null!;
    private SceneObject _obj_resultInfo = null!;
    private SceneObject _obj_select_rscInfo = null!;
    private SceneObject _obj_select_targetInfo = null!;
    private SceneObject _obj_select_resultIntentInfo = null!;
    private SceneObject _btnCancel = null!;
    private SceneObject _btnOK_check = null!;
    private SceneObject _btnOK_select = null!;
    private SceneObject _btnOK_result_intent = null!;
    private SceneObject _btnConfirmOK = null!;
    private List<TalismanSuccessionStatInfo> _list_check_statInfo = [];
    private List<TalismanSuccessionStatInfo> _list_resource_statInfo = [];
    private List<TalismanSuccessionStatInfo> _list_target_statInfo = [];
    private List<TalismanSuccessionStatInfo> _list_result_intent_statInfo = [];
    private List<TalismanSuccessionStatInfo> _list_result_statInfo = [];
    private TalismanSuccessionStatInfo _substitutedStatInfo = null!;
    private TalismanSuccessionStatInfo _replaceStatInfo = null!;
    private Label _checkItemNameLabel = null!;
    private Label _rsc_talismanNameLabel = null!;
    private Label _target_talismanNameLabel = null!;
    private Label _result_intent_target_talismanNameLabel = null!;
    private Label _resultItemNameLabel = null!;
    private Label _success_result_label = null!;
    private ItemSlot _checkItemSlot = null!;
    private ItemSlot _resultItemSlot = null!;
    /// <summary>
    /// Both talismans are stored by Set_Rsc_Target_Talisman_Label only. The select step
    /// dereferences them without a check, so that method must run before the player can confirm a
    /// choice.
    /// </summary>
    private TalismanData? _rscTalismanData;
    private TalismanData? _targetTalismanData;
    private Data_Item? _probUpItem;
    private Action? _rsc_target_slot_unregister_callback;
    private Action? _succession_result_equip_refresh_callback;
    private Action? _succession_FX_init_callback;

    public enum InfoState
    {
        NONE,
        CHECK,
        SELECT,
        RESULT,
    }

    public enum SelectInfoState
    {
        NONE,
        SELECT_STAT,
        RESULT_INTENT,
    }

    /// <summary>
    /// Runs on every way out: cancel, the final confirm and a connection error. The frame effect is
    /// switched off here because only a successful result turns it on, and the FX callback runs
    /// last.
    /// </summary>
    public override void Close()
    {
        base.Close();
        ActiveWorkFrameEffect(false);
        _succession_FX_init_callback?.Invoke();
    }

    public void Set_ProbUp_Item(Data_Item? probUpItem) => _probUpItem = probUpItem;

    public void Set_Succession_ItemSlot_Clear_Callback(Action? callback) =>
        _rsc_target_slot_unregister_callback = callback;

    public void Set_Succession_Equip_DropBoard_Refresh_Callback(Action? callback) =>
        _succession_result_equip_refresh_callback = callback;

    public void Set_Succession_FX_Init_Callback(Action? callback) => _succession_FX_init_callback = callback;

    public void ActiveWorkFrameEffect(bool active) =>
        _objBackFX.Show(_resultItemSlot.GetFrameSprite(), active, _resultItemSlot.Transform);

    /// <summary>
    /// Fills the rows of the check and select stages, but does not remember the talismans.
    /// Set_Rsc_Target_Talisman_Label has to be called with the same pair, or the preview and the
    /// request would work on other data than the rows show.
    /// </summary>
    public void Set_Rsc_Target_TalismanData_StatInfo(TalismanData rsc_talismanData, TalismanData target_talismanData)
    {
        var (offered, own) = (rsc_talismanData.TalismanOptionDataList, target_talismanData.TalismanOptionDataList);
        Fill(_list_check_statInfo, offered, rsc_talismanData.EnchantLevel);
        // A material option can be ticked only if the target has no option with the same ZParamID.
        // With material options 7 and 9 and target options 5 and 7, both material rows are shown
        // but only 9 can be ticked.
        Fill(
            _list_resource_statInfo,
            offered,
            rsc_talismanData.EnchantLevel,
            option => !own.Exists(other => other.ZParamID == option.ZParamID)
        );
        Fill(_list_target_statInfo, own, target_talismanData.EnchantLevel, _ => true);
        // The rows now hold other options, so the OK button's state is worked out again without
        // waiting for a tick.
        _Check_StatInfo_Toggle();
    }

    public void Set_Rsc_Target_Talisman_Label(TalismanData rsc_talisman_data, TalismanData target_talisman_data)
    {
        (_rscTalismanData, _targetTalismanData) = (rsc_talisman_data, target_talisman_data);
        _rsc_talismanNameLabel.Text = rsc_talisman_data.ItemName;
        _target_talismanNameLabel.Text = _result_intent_target_talismanNameLabel.Text = target_talisman_data.ItemName;
    }

    public void Set_Check_Rsc_Talisman_Slot(TalismanData talisman_data) =>
        _checkItemSlot.ShowTalisman(talisman_data, _checkItemNameLabel);

    public void SetCheckInfo() => SetInfoState(InfoState.CHECK);

    public void SetSelectInfo() => SetInfoState(InfoState.SELECT);

    /// <summary>
    /// Sets each stage's nodes from the one state value, so stages can be entered in any order.
    /// NONE and undefined values return early and leave the popup exactly as it was.
    /// </summary>
    public void SetInfoState(InfoState state)
    {
        if (state is not (InfoState.CHECK or InfoState.SELECT or InfoState.RESULT))
            return;

        _obj_checkInfo.SetActive(state == InfoState.CHECK);
        _obj_selectInfo.SetActive(state == InfoState.SELECT);
        _obj_resultInfo.ShowInsteadOf(_btnCancel, state == InfoState.RESULT);
        _btnOK_check.SetActive(state == InfoState.CHECK);
        _btnConfirmOK.SetActive(state == InfoState.RESULT);
        // Entering SELECT starts at the ticking step again, even if the preview was showing. For
        // CHECK and RESULT, NONE hides the nodes of both steps.
        SetSelectInfoState(state == InfoState.SELECT ? SelectInfoState.SELECT_STAT : SelectInfoState.NONE);
        var title = state switch
        {
            InfoState.CHECK => T_WINDOW_ITEM_CONTENTS_SUCCESSION_CONFIRM_TITLE,
            InfoState.SELECT => T_COMMON_TALISMAN_SUCCESSION,
            _ => T_WINDOW_ITEM_CONTENTS_SUCCESSION_RESULT_TITLE,
        };
        _labelTitle.Text = title.Text();
    }

    public void SetSelectInfoState(SelectInfoState state)
    {
        foreach (var node in new[] { _obj_select_rscInfo, _obj_select_targetInfo, _btnOK_select })
            node.SetActive(state == SelectInfoState.SELECT_STAT);
        foreach (var node in new[] { _obj_select_resultIntentInfo, _btnOK_result_intent })
            node.SetActive(state == SelectInfoState.RESULT_INTENT);
    }

    /// <summary>
    /// Shows the exchange before it is made: the incoming option at the material's enchant level,
    /// the outgoing one at the target's. The request later reads its two options back from these
    /// two rows, so this must run before the preview is confirmed.
    /// </summary>
    public void Set_Result_Intent_Talisman_StatInfo(
        TalismanData material,
        TalismanOptionData moved,
        TalismanData target,
        TalismanOptionData replaced
    )
    {
        _substitutedStatInfo.Show(moved, material.EnchantLevel);
        _replaceStatInfo.Show(replaced, target.EnchantLevel);
        // ConvertAll builds a new list, so the target's own options stay untouched. With options
        // A, B, C, replaced B and moved X, the preview is A, X, C. The match is by reference: an
        // equal copy of B would match nothing and the preview would show no change.
        Fill(
            _list_result_intent_statInfo,
            target.TalismanOptionDataList.ConvertAll(option => ReferenceEquals(option, replaced) ? moved : option),
            target.EnchantLevel
        );
    }

    public void Set_Result_TalismanOptionData(List<TalismanOptionData> list_talismanOptionData, int enchantLv) =>
        Fill(_list_result_statInfo, list_talismanOptionData, enchantLv);

    public void OnReceiveSuccessionResult(
        List<TalismanData> talismanDatas,
        List<TalismanSuccessionResult> results,
        List<TalismanOptionData> talismanOptionDatas
    )
    {
        // Only the last result decides, and an empty list counts as a failure.
        var success = results is [.., { IsSuccess: true }];
        _success_result_label.Text = (
            success ? T_COMMON_TALISMAN_SUCCESSION_SUCCESS : T_COMMON_TALISMAN_SUCCESSION_FAIL
        ).Text();
        // After a success the slot shows the target, which received the option. After a failure it
        // shows the material talisman.
        _resultItemSlot.ShowTalisman(success ? _targetTalismanData : _rscTalismanData, _resultItemNameLabel);
        Set_Result_TalismanOptionData(talismanOptionDatas, _targetTalismanData?.EnchantLevel ?? 0);
        SetInfoState(InfoState.RESULT);
        ActiveWorkFrameEffect(success);
        // Called for a failed succession as well as a successful one, but not after a connection
        // error, where the player can try again with the same talismans.
        _rsc_target_slot_unregister_callback?.Invoke();
    }

    /// <summary>The panel keeps both talismans and the charm, so that the player can try again.</summary>
    public void OnReceiveSuccessionError()
    {
        Close();
        Prompts.Notice(T_MESSAGE_BOX_ERROR_TITLE, T_MESSAGE_BOX_CONNECT_FAIL);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnCancel.OnTap(Close);
        _btnOK_check.OnSingleTap(SetSelectInfo);
        _btnOK_select.OnSingleTap(_OnClick_OKBtn_Select);
        _btnOK_result_intent.OnSingleTap(_OnClick_OKBtn_Result_Intent);
        // Closing comes first, so the FX callback run by Close precedes the refresh of the
        // equipment board.
        _btnConfirmOK.OnTap(() =>
        {
            Close();
            _succession_result_equip_refresh_callback?.Invoke();
        });
        // Only these two lists feed the OK button. The check, preview and result rows are filled
        // without a tickable rule, so they need no callback.
        foreach (var row in _list_resource_statInfo.Concat(_list_target_statInfo))
            row.Set_Change_Toggle_Callback(_Check_StatInfo_Toggle);
    }

    /// <summary>
    /// Goes by the rows, not the options. With four rows and three options, the fourth row is shown
    /// with null, while options beyond the last row are not shown. The index test comes before the
    /// rule, so the rule never receives a missing option, and without a rule no row can be ticked.
    /// </summary>
    private static void Fill(
        List<TalismanSuccessionStatInfo> rows,
        List<TalismanOptionData> options,
        int level,
        Predicate<TalismanOptionData>? tickable = null
    )
    {
        foreach (var (i, row) in rows.Index())
            row.Show(options.ElementAtOrDefault(i), level, i < options.Count && tickable?.Invoke(options[i]) == true);
    }

    /// <summary>
    /// Takes the last ticked row in list order: with rows 0 and 2 ticked, row 2 counts. Gives null
    /// when nothing is ticked, which callers take as a choice not yet made.
    /// </summary>
    private static TalismanOptionData? TickedIn(List<TalismanSuccessionStatInfo> rows) =>
        rows.FindLast(row => row.IsSelected)?.Get_TalismanOptionData();

    /// <summary>
    /// One tick is needed on each side. The reason is passed along so that a refused button can
    /// explain itself.
    /// </summary>
    private void _Check_StatInfo_Toggle() =>
        _btnOK_select.SetUsable(
            TickedIn(_list_resource_statInfo) is not null && TickedIn(_list_target_statInfo) is not null,
            why: T_REFUSED_TWO_ATTRIBUTES
        );

    private void _OnClick_OKBtn_Select()
    {
        // Repeats the button's own condition, because the two options are needed here as non-null
        // values. If either is missing, the ticking step stays on screen.
        if (TickedIn(_list_resource_statInfo) is not { } moved || TickedIn(_list_target_statInfo) is not { } replaced)
        {
            Logger.error("재료 또는 대상 목록에서 1개 체크해야하는데 체크되지 않은 상태에서 선택 진행되었다.");
            return;
        }
        SetSelectInfoState(SelectInfoState.RESULT_INTENT);
        Set_Result_Intent_Talisman_StatInfo(_rscTalismanData!, moved, _targetTalismanData!, replaced);
    }

    private void _OnClick_OKBtn_Result_Intent()
    {
        if (_rscTalismanData is null || _targetTalismanData is null)
        {
            Logger.error("재료 또는 대상 탈리스만 데이터가 NULL이다.");
            return;
        }
        // The target's index goes before the material's. A missing charm is sent as ID 0, and the
        // list holds a single exchange taken from the two preview rows.
        Logic.Talisman.Req_TalismanSuccession(
            _targetTalismanData.ItemIdx,
            _rscTalismanData.ItemIdx,
            _probUpItem?.ID ?? 0,
            [
                new()
                {
                    sourceOptionData = _substitutedStatInfo.Get_TalismanOptionData()!,
                    targetOptionData = _replaceStatInfo.Get_TalismanOptionData()!,
                },
            ]
        );
    }
}
