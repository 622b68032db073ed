/*
 * SetStat draws the row and keeps the unlock grade and the callback, which a later tap passes on
 * with the compare icon's position. The touch box works only while the stat is locked.
 */
namespace ZV.UI;

/// <summary>A wing's stat compared with the worn wing's; a locked one tells what opens it.</summary>
public sealed class EquipWingStatItem : Component
{
    private Label _stat_name = null!;
    private Label _stat_value = null!;
    private Sprite _stat_compare = null!;
    private int _openGrade;
    private Action<int, Vector3>? _onClickEquipStatItem;

    public void SetStat(WingStatInfo_Equip entry, Action<int, Vector3>? callback)
    {
        // A stat that the worn wing lacks counts as 0, so an open stat of 30 is then compared as a
        // gain of 30.
        var worn = Me.WingContainer.GetEquipWingEffect().Find(stat => stat.StatType == entry.StatType)?.Value ?? 0;
        _stat_compare.SpriteName = entry.IsOpen ? Formats.ArrowOf(entry.Value - worn) : "icon_lock_3";
        _stat_name.ShowStat(_stat_value, entry.StatType, entry.Value);
        _stat_name.Tint = _stat_value.Tint = entry.IsOpen ? Formats.White : Formats.Inactive;
        GetComponent<TouchBox>()?.Enabled = !entry.IsOpen;
        (_openGrade, _onClickEquipStatItem) = (entry.OpenGrade, callback);
    }

    protected override void OnCreate() =>
        SceneObject.OnTap(() => _onClickEquipStatItem?.Invoke(_openGrade, _stat_compare.Transform.Position));
}
