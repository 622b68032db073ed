namespace ZV.UI;

/// <summary>Says which sub-menu a menu button stands for.</summary>
public sealed class SubMenuType : Component
{
    private string _subtypeValue = "";

    public _ID_SubMenuType GetSubMenuType() =>
        Enum.TryParse(_subtypeValue, out _ID_SubMenuType type) ? type : _ID_SubMenuType.SUB_NONE;
}
