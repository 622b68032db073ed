/*
 * Shows the stats of the owned costumes either as a single power line or as a full table. Init
 * stores the list and refreshes the power line, but rebuilds the table only while it is open;
 * unfolding rebuilds it from the stored list, so a list that came in while folded still appears.
 */
namespace ZV.UI;

/// <summary>What all owned costumes give together: the battle power when folded, every stat when not.</summary>
public sealed class WigCostumeEffectViewer : Widget
{
    private SceneObject _folding = null!;
    private SceneObject _unFolding = null!;
    private Table _unFoldingTable = null!;
    private WigCostumeEffectItem _WigCostumeEffectItem = null!;
    private SceneObject _WigCostumeEffectBarItem = null!;
    private ScrollView _scrollView = null!;
    private List<CostumeEffectData> _listCostumeEffctData = [];

    /// <summary>
    /// The power comes from the container's possession effects, not from the list given to Init,
    /// and is worked out anew on each read.
    /// </summary>
    private static CostumeEffectData PowerLine =>
        new() { statZParamID = (int)STAT_BattlePower, statValue = _GetCostumeEffectToalBattlePower() };

    public void Init(List<CostumeEffectData> listCostumeEffctData)
    {
        _listCostumeEffctData = listCostumeEffctData;
        _folding.GetComponentInChildren<WigCostumeEffectItem>(includeInactive: true)!.SetData(PowerLine);
        if (_unFolding.ActiveSelf)
            _SetUnFoldingData();
    }

    /// <summary>
    /// Leaves the view folded for the next opening.
    /// </summary>
    public override void OnCloseWindowDone() => _OnClickBtnFolder(true);

    protected override void OnCreate()
    {
        base.OnCreate();
        _folding.OnTap(() => _OnClickBtnFolder(false), offset: false);
        _unFolding.OnTap(() => _OnClickBtnFolder(true), offset: false);
        _scrollView.SceneObject.OnTap(() => _OnClickBtnFolder(true), offset: false);
    }

    private static int _GetCostumeEffectToalBattlePower() =>
        BattlePower.WorthOf(
            Me.CostumeContainer.ListPossessionEffect.Select(line => new ItemStatInfo(line.statZParamID, line.statValue))
        );

    /// <summary>
    /// Takes two lookups: the line's stat names a ResultStatID, and the Index of that stat is the
    /// place. If the second lookup finds no row, the place is 0.
    /// </summary>
    private static int PlaceOf(CostumeEffectData line) =>
        Design.GetData_StatInfo(Design.GetData_StatInfo(line.statZParamID)?.ResultStatID ?? 0)?.Index ?? 0;

    /// <summary>
    /// Counts the boundary stats that the line lies beyond, which gives group 0, 1 or 2. With
    /// boundaries at 10 and 20, places 10, 15 and 25 fall into groups 0, 1 and 2; a missing
    /// boundary compares as false and adds nothing.
    /// </summary>
    private static int GroupOf(CostumeEffectData line) =>
        new[] { STAT_Potential, STAT_AttributeBoost }.Count(boundary =>
            PlaceOf(line) > Design.GetData_StatInfo(boundary)?.Index
        );

    private void _OnClickBtnFolder(bool fold)
    {
        _folding.ShowInsteadOf(_unFolding, fold);
        if (!fold)
            _SetUnFoldingData();
    }

    private void _SetUnFoldingData()
    {
        _unFoldingTable.RemoveRows();
        WigCostumeEffectItem.AddLines(_WigCostumeEffectItem, _unFoldingTable, [PowerLine]);
        // The group number never falls as the place rises, so sorting first makes the groups come
        // out in order and keeps each one sorted inside. A group without lines does not occur, so
        // it gets no bar.
        foreach (var group in _listCostumeEffctData.OrderBy(PlaceOf).GroupBy(GroupOf))
        {
            _unFoldingTable.AddRow(_WigCostumeEffectBarItem);
            WigCostumeEffectItem.AddLines(_WigCostumeEffectItem, _unFoldingTable, group);
        }
        _scrollView.ResetPosition();
    }
}
