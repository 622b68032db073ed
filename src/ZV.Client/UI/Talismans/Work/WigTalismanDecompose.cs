/*
 * Bulk decompose on top of the shared selection panel: it supplies the texts, asks for
 * confirmation and sends the request.
 */
namespace ZV.UI;

/// <summary>Dismantles many talismans at once.</summary>
public sealed class WigTalismanDecompose()
    : TalismanSelectionPanel(
        T_COMMON_TALISMAN_SELECT_GUIDE_03,
        T_WINDOW_DESC_TALISMAN_SELECT_GRADE_DECOMPOSE,
        T_WINDOW_DESC_TALISMAN_DECOMPOSE_IMPOSSIBLE_GUIDE
    )
{
    private Action? _decomposeResultCallback;

    public void Open(Action? closeCallback, Action? decomposeResultCallback)
    {
        // Stored before the panel opens. The one-argument Open leaves this field as it is.
        _decomposeResultCallback = decomposeResultCallback;
        Open(closeCallback);
    }

    /// <summary>
    /// A precious talisman among the chosen switches to the other question. Refresh runs first on
    /// completion and then the extra callback; when that is null the sum is just Refresh.
    /// </summary>
    protected override void Run() =>
        TalismanLook.AskToDecompose(
            (AnyPrecious ? T_WINDOW_DESC_TALISMAN_DECOMPOSE_02 : T_WINDOW_DESC_TALISMAN_DECOMPOSE_01).Text(),
            () => Logic.Talisman.Req_TalismanDecompose(Refresh + _decomposeResultCallback)
        );
}
