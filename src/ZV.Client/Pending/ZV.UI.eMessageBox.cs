/*
 * Pins message box kinds to explicit numbers, listed out of numeric order; OK is 0.
 */
namespace ZV.UI;

public enum eMessageBox
{
    OK,
    GameModeTimer = 10,
    YesNo = 1,
    UseCost = 3,
    ItemList = 6,
    ErrorLogOK = 19,
}
