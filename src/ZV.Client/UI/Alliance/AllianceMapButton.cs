/*
 * Names a land and its level on the chart, marks it when it is the current map, and on a tap
 * either opens its area information or refuses with a notice.
 */
namespace ZV.UI;

/// <summary>A land on a realm's chart. Those of the other realm cannot be looked at.</summary>
public sealed class AllianceMapButton : Behaviour
{
    public _ID_Map mapID;

    private Label nameLabel = null!;
    private Label openLevel = null!;
    private SceneObject? objSelect = null;

    public void setCurrent(_ID_Map map_id)
    {
        nameLabel.Tint = map_id == mapID ? Formats.Here : Formats.White;
        objSelect?.SetActive(map_id == mapID);
    }

    protected override void OnCreate()
    {
        // With no row for mapID the button stays unlabelled and gets no tap handler.
        if (Design.GetData_Map(mapID) is not { } map)
            return;

        nameLabel.Text = Names.Map(map.ID);
        Dev_ChangeMapButton.ShowLevels(openLevel, map);
        SceneObject.OnTap(() => Visit(map), offset: false);
    }

    private void Visit(Data_Map map)
    {
        // A land of type 0 belongs to neither realm and is open to both.
        if (map.AllianceType == 0 || map.AllianceType == (int)Me.CurrentAlliance)
            Logic.Map.ChangeMapAreaInfo(mapID);
        else
            Prompts.Notice(T_WINDOW_WAREHOUSE_MB_TITLE, T_SYSTEM_MESSAGE_CANT_OTHER_ALLIANCE_MAP);
    }
}
