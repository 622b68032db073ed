using ContentName = ZParam3.ZParamData_Ziv.ContentName;
using ContentsType = ZV.ContentsVersionController.ContentsType;

namespace ZV.UI;

public sealed partial class WigMainMenu
{
    private const int DungeonMapType = 5;

    public void UpdateContentsVersionUIs()
    {
        ContentsVersionController.Instance?.UpdateOpenState(false);
        foreach (var (content, button) in ListGatedFeatures())
            _UpdateContentsVersionUI(content, button);
        _SetContentHideSubCategory();
        _rows.ForEach(row => row.Reposition());
    }

    /// <summary>Bars the buttons that this map forbids, and marks those whose chances an event raises.</summary>
    public void UpdateMenuUI()
    {
        var mapID = World.Instance.CurrentMapResourceID;
        var mapType =
            World.Instance.CurrentMapInfo?.MapType == MapType.Dungeon
                ? DungeonMapType
                : Design.GetData_Map(mapID)?.Type;

        foreach (
            var row in Design
                .GetAllData_MainMenuUIControll()
                .Values.Where(row => Forbids(row.MapType, row.TargetMapID, row.Enabled))
        )
            Bar(
                _mainButtonList.Find(button =>
                    (int?)button.GetComponent<MainMenuType>()?.GetMainMenuType() == row.MainMenuType
                ),
                row.Msg
            );
        foreach (
            var row in Design
                .GetAllData_SubMenuUIControll()
                .Values.Where(row => Forbids(row.MapType, row.TargetMapID, row.Enabled))
        )
            Bar(
                _subButtonList
                    .Find(info => (int?)info.ButtonGo.GetComponent<SubMenuType>()?.GetSubMenuType() == row.SubMenuType)
                    ?.ButtonGo,
                row.Msg
            );
        foreach (var running in RunningProbEvents())
            _Action_EventProbChange(running);

        bool Forbids(int type, int targetMapID, int enabled) =>
            type == mapType && enabled == 0 && (targetMapID == 0 || targetMapID == mapID);
    }

    public void OnDisableButtonClick(ContentsType type)
    {
        if (Hud.InfoOf(type) is { } content)
            Hud.ExplainLock(content, type == ContentsType.ChangeClass ? T_MENU_CLASS_CHANGE_LEVEL : T_REQUIRE_LEVEL);
    }

    private static void Bar(SceneObject? button, int message)
    {
        if (button is not null)
            button.OnTap(Explain, replace: true).IsDisableColor = true;

        void Explain()
        {
            if (message != 0)
                Prompts.Tell((_ID_TextTable)message);
        }
    }

    private void _UpdateContentsVersionUI(ContentsType type, SceneObject button)
    {
        var content = Hud.InfoOf(type);
        button.SetActive(content is { isServerOpen: true });
        if (
            content is not { isServerOpen: true }
            || _subButtonList.Find(info => info.ButtonGo == button) is not { } info
        )
            return;

        info.ContentsType = type;
        info.DisabledCallback = content.isOpen ? null : OnDisableButtonClick;
        button.GetComponent<ButtonHandler>()?.IsDisableColor = !content.isOpen;
        if (!content.isOpen)
        {
            info.Badge?.Hide();
            return;
        }
        info.Badge?.Show();
        if (info.IsNewlyUnlocked)
            info.Badge?.Ones(true);
    }

    private void _SetContentHideSubCategory()
    {
        HideUnlessOffered(_buttonJewellery, ContentName.CN_Jewellery);
        HideUnlessOffered(_buttonTalisman, ContentName.CN_Talisman);
        HideUnlessOffered(_buttonDogam, ContentName.CN_Collection);

        static void HideUnlessOffered(SceneObject button, ContentName content)
        {
            if (button.ActiveSelf && !Hud.IsOffered(content))
                button.SetActive(false);
        }
    }
}
