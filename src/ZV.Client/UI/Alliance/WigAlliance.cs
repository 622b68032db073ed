/*
 * Switches the chart between the two realms and marks the current land on it. SelectAlliance has
 * to come before SetCurrentMap, which works on the buttons of the realm selected last.
 */
namespace ZV.UI;

/// <summary>The map window's chart of one realm, with a button for each of its lands.</summary>
public sealed class WigAlliance : Widget
{
    private SceneObject _verereRoot = null!;
    private SceneObject _zivaradiRoot = null!;
    private List<AllianceMapButton> mapButtons_verere = [];
    private List<AllianceMapButton> mapButtons_zivaradi = [];
    private Label _allianceName = null!;
    private AllianceType _currentAlliaceType;

    public void SelectAlliance(AllianceType alliance)
    {
        if (alliance == _currentAlliaceType)
            return;

        _currentAlliaceType = alliance;
        _allianceName.Text = alliance.IsRealm ? alliance.Name : "";
        _verereRoot.SetActive(alliance == AllianceType.Verere);
        _zivaradiRoot.SetActive(alliance == AllianceType.Zivaradi);
    }

    public void SetCurrentMap(_ID_Map map_id)
    {
        // The other realm's buttons are left untouched, so a change of realm needs a new call to
        // mark the current land.
        var buttons = _currentAlliaceType.Choose(mapButtons_verere, mapButtons_zivaradi);
        buttons.ForEach(button => button.setCurrent(map_id));
        // This one land also depends on the CN_OutLaw content, which is checked again on each
        // call; a chart without it is passed over.
        buttons
            .Find(button => button.mapID == _ID_Map.WM_Battlefield_02)
            ?.SceneObject.HideUnless(ContentName.CN_OutLaw);
    }
}
