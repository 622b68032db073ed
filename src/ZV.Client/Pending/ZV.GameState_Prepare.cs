/*
 * Adds to GameState a message box call that takes an integer error type.
 */
namespace ZV;

public class GameState_Prepare : GameState
{
    public void ShowMaintenanceCheckFailedMessageBox(int error_type) => NotBuilt.Call();
}
