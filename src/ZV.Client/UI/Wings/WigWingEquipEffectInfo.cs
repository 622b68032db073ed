/*
 * The rows sit in a drawer that starts open and shuts to a height of 250 in 0.3 seconds.
 */
namespace ZV.UI;

/// <summary>The stats that the selected wing gives while it is worn.</summary>
public sealed class WigWingEquipEffectInfo() : WingDrawer(startsOpen: true, MoveHeight, MoveDuration)
{
    private const float MoveDuration = 0.3f;
    private const float MoveHeight = 250;

    private List<EquipWingStatItem> _statItem = [];

    public static Action<int, Vector3>? OnClickEquipStatItem { get; set; }

    public void SetEnable(bool enable) => this.SetShown(enable);

    public void SetStatList(List<WingStatInfo_Equip> list)
    {
        // A list longer than the rows is not drawn at all. Each row keeps the callback set at this
        // moment.
        if (list.Count <= _statItem.Count)
            _statItem.Fill(list, (line, stat) => line.SetStat(stat, OnClickEquipStatItem));
    }
}
