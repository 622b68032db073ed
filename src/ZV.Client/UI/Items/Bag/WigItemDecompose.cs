/*
 * Dismantling variant of the multi-select panel: RefusalOf decides which items may join, and Run
 * sends the request with the result callback that Open stored beforehand.
 */
namespace ZV.UI;

/// <summary>Collects equipment to dismantle at once.</summary>
public sealed class WigItemDecompose()
    : ItemSelectionPanel(
        rowsInView: 4,
        T_WINDOW_BAG_MESSAGE_DECOMPOSE_LIMIT,
        T_WINDOW_BAG_MESSAGE_GRADESELECT_DECOMPOSE_INFO,
        onlyEquipment: true
    )
{
    private Action<bool>? _decomposeResultCallback;

    public void Open(Action? closeCallback, Action<bool>? resultCallback)
    {
        _decomposeResultCallback = resultCallback;
        Open(closeCallback);
    }

    /// <summary>
    /// The base's refusal wins; otherwise timed items and items whose data has IsDecompose at 0 are
    /// refused. WinBag's DrawSlot dims slots by the same answer.
    /// </summary>
    public override _ID_TextTable? RefusalOf(Item item) =>
        base.RefusalOf(item)
        ?? (item.IsPeriod() || item.Data.IsDecompose == 0 ? T_SYSTEM_MESSAGE_CANT_SELECT_NOT_DECOMPOSE : null);

    protected override void Run() => Logic.Items.RequestItemDecompose(_decomposeResultCallback);

    protected override void RefuseJewels() =>
        Prompts.Notice(T_WINDOW_BAG_DECOMPOSE, T_MB_MESSAGE_JEWELLERY_NOT_DECOMPOSITION);
}
