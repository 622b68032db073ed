namespace ZV.UI;

/// <summary>A content's window whose entry buttons follow the server's matching rules.</summary>
public interface IMatchEntryWindow
{
    void RefreshBtnState();
}
