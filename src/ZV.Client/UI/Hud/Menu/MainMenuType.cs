namespace ZV.UI;

/// <summary>Names a category button for the rows that forbid it on some maps.</summary>
public sealed class MainMenuType : Component
{
    private _ID_MainMenuType _mainMenuType = _ID_MainMenuType.MAIN_NONE;

    public _ID_MainMenuType GetMainMenuType() => _mainMenuType;
}
