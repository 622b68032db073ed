namespace ZV.UI;

public enum eMessageBox
{
    OK,
    GameModeTimer = 10,
}
