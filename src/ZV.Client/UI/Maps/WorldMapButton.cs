namespace ZV.UI;

/// <summary>Takes the hero to a field of its own realm.</summary>
public sealed class WorldMapButton : Behaviour
{
    private const string PresentMap = "BDFF90FF";
    private const string OtherMap = "FED9ACFF";

    public _ID_Map verereMapID = _ID_Map.WM_Grass_01;
    public _ID_Map zivaradiMapID = _ID_Map.WM_B_Grass_01;

    private Label nameLabel = null!;

    public _ID_Map MapID =>
        Me.CurrentAlliance switch
        {
            AllianceType.Verere => verereMapID,
            AllianceType.Zivaradi => zivaradiMapID,
            _ => 0,
        };

    public void setCurrent(_ID_Map mapID) => nameLabel.Tint = mapID == MapID ? PresentMap : OtherMap;

    public void OnClick()
    {
        if (MapID != 0 && (int)MapID != CurrentMapID)
            Logic.Map.prepareChangeField(MapID, "");
    }

    protected override void OnCreate() => nameLabel.Text = Names.Map((int)MapID);
}
