namespace ZV.UI;

public enum eMessageBox
{
    OK,
}
