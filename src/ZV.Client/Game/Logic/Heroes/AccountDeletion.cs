/*
 * Sends the signed-in player's identity and login key to the contents server and shows the
 * outcome; only a confirmed deletion leads back to the title.
 */
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

/// <summary>Has the contents server delete the account, and returns to the title.</summary>
internal static class AccountDeletion
{
    private const float DeletedNoticeSeconds = 6;

    public static void Request()
    {
        // Without player info there is no identity to send, so the request counts as failed at
        // once.
        if (ZaltMain.PlayerInfo is not { } player)
        {
            ShowDeletionFailed();
            return;
        }

        Interface
            .sender<IContentsSender>()
            .ReqAccountDelete(
                ZaltMain.AppID,
                player.did,
                $"{player.playerId}",
                player.playerToken,
                Me.LoginKey,
                Me.AccountIDX,
                (code, message) =>
                {
                    // Both must match; a zero code with another message is treated as a failure.
                    if (code == 0 && message == "SUCCESS")
                        ShowDeleted();
                    else
                        ShowDeletionFailed();
                }
            );
    }

    private static void ShowDeletionFailed() =>
        Prompts.Notice(T_MB_ACCOUNT_DELETE_TITLE_01, T_MB_ACCOUNT_DELETE__DONE_DESC_03);

    /// <summary>
    /// With no buttons to press, the player waits out the 6 seconds before the title state.
    /// </summary>
    private static void ShowDeleted() =>
        Prompts.CountDown(
            T_MB_ACCOUNT_DELETE_TITLE_01.Text(),
            T_MB_ACCOUNT_DELETE__DONE_DESC_04.Text(),
            DeletedNoticeSeconds,
            buttonCount: 0,
            () => GameStateManager.Instance.changeState(GameState.Type.Title)
        );
}
