/*
 * SetData resolves the promoted wing, opens the popup with its background effect and fills three
 * lists: the added stats, and the old and new values of the rest. The OK button or the Enter key
 * closes it.
 */
namespace ZV.UI;

/// <summary>A wing after its promotion: the stats that it has gained, and the others before and after.</summary>
public sealed class WigWingPromotionResult : Popup
{
    private readonly InterfaceEffect _fx_background = new("FX_UI_Wing_Unlimit_L", InterfaceEffect.Behind);
    private WingSlot_Promotion _wingSlot = null!;
    private Table _newStatRoot = null!;
    private List<WingStatItem> _newStatList = [];
    private List<WingStatItem> _curStatList = [];
    private List<WingStatItem> _nextStatList = [];
    private Table _statInfoTable = null!;
    private SceneObject _okBtn = null!;
    private Element _fxAnchor = null!;

    public void SetData(
        int wingId,
        List<WingStatInfo> preStatList,
        List<WingStatInfo> upgradedStatList,
        List<WingStatInfo> addedStatList
    )
    {
        // The ID is that of the wing before its promotion, as the result is looked up from it.
        // Opening comes after this check, so an unknown wing shows no popup.
        if (
            Design.GetData_WingInfo(wingId) is not { } wing
            || Design.GetData_WingInfo(wing.TranscendenceResultID) is not { } result
        )
            return;

        Open();
        _fx_background.Show(_fxAnchor);
        _wingSlot.SetData(wing.MaxLevel, Color.White, result.Grade, result.IconName);
        _newStatRoot.SetShown(addedStatList.Count > 0);
        _newStatList.Fill(addedStatList, (line, stat) => line.SetStat(stat, WingStatItem.AddedIcon));
        // The before and after lists are filled separately by position, so both must hold their
        // stats in the same order for the lines to match.
        _curStatList.Fill(preStatList, (line, stat) => line.SetStat(stat, ""));
        _nextStatList.Fill(upgradedStatList, (line, stat) => line.SetStat(stat, ""));
        _newStatRoot.Reposition();
        _statInfoTable.Reposition();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _okBtn.OnTap(Close).AnswerTo(Key.Enter);
    }
}
