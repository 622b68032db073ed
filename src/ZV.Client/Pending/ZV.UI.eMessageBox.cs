namespace ZV.UI;

public enum eMessageBox
{
    OK,
    GameModeTimer = 10,
    YesNo = 1,
    ErrorLogOK = 19,
}
