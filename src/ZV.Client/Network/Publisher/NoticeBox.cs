using ZV.UI;

namespace ZV;

/// <summary>The plain boxes with which signing in and paying speak to the player.</summary>
internal static class NoticeBox
{
    public static MessageBox? Show(
        _ID_TextTable text,
        _ID_TextTable title = T_COMMON_NOTICE,
        eMessageBox kind = eMessageBox.OK
    ) => Prompts.Show<MessageBox>(kind, title, text.Text());

    public static void ShowPublisherError(
        _ID_TextTable text,
        object error,
        _ID_TextTable title = T_MESSAGE_BOX_ERROR_TITLE
    ) =>
        (Show(text, title, eMessageBox.ErrorLogOK) as MessageBoxErrorLogOK)?.SetErrorLog(
            MessageBoxErrorLogOK.Sector.Zalt,
            error
        );
}
