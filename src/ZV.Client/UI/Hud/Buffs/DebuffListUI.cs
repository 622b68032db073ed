/*
 * Shows a target's debuffs as a row of icons with a tooltip. AddDebuffList filters and sorts the
 * buffs it is given and keeps the result in _debuffList, which Find searches when an icon is
 * tapped and on each frame while the tooltip is open. The icons are made on first use.
 */
namespace ZV.UI;

/// <summary>The debuffs on a target, the longest first.</summary>
public sealed class DebuffListUI() : ManagedBehaviour(UpdateType.LateUpdate)
{
    private BuffItem _itemTemplate = null!;
    private Grid _grid = null!;
    private BuffTooltipUI _tooltip = null!;
    private List<Buff.Base> _debuffList = [];

    private List<BuffItem> Items =>
        field ??= BuffItem.Create(_itemTemplate, _grid, Config.TargetBuffCount, OnTouchItem, DestroyChild);

    public void AddDebuffList(List<Buff.Base> buffList)
    {
        // Sorting comes before DistinctBy, which keeps the first of each skill and so the one with
        // the most time left: A at 5 s, B at 9 s and A at 8 s become B 9, A 8.
        _debuffList =
        [
            .. buffList
                .Where(buff => Buff.Base.isDebuff(buff.Property.BuffCase))
                .OrderByDescending(buff => buff.GetRemainTime())
                .DistinctBy(buff => buff.Property.ParentSkillID),
        ];
        BuffItem.ShowAll(Items, _grid, _debuffList, showTime: false);
    }

    /// <summary>
    /// An open tooltip closes at the next lateUpdate, when Find no longer has its debuff.
    /// </summary>
    public void Clear() => AddDebuffList([]);

    public void OnTouchItem(int parentsId)
    {
        if (!_tooltip.HideIfShowing(parentsId) && Find(parentsId) is { } debuff)
            _tooltip.Describe(debuff);
    }

    public void DestroyChild(int parentsId)
    {
        _tooltip.HideIfShowing(parentsId);
        // Closes the gap that the ended icon leaves in the row.
        _grid.Reposition();
    }

    public override void lateUpdate(float elapsed_time)
    {
        if (_tooltip.IsActive())
            _tooltip.Follow(Find(_tooltip.ParentsID));
    }

    private Buff.Base? Find(int parentSkill) =>
        _debuffList.Find(buff => (int)buff.Property.ParentSkillID == parentSkill);
}
