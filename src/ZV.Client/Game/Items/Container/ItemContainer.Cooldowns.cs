/*
 * Tracks cooldowns in two forms: seconds per numbered group, and the single items that are
 * cooling. StartGroupCooldown and HandOverCooldown both go through StartCooldown, which enlists an
 * item, and UpdateCooldowns counts everything down and drops what has finished.
 */
namespace ZV;

public sealed partial class ItemContainer
{
    private readonly List<Item> _coolingItemList = [];
    private List<float> _reminder_cooltime_groups = [];

    /// <summary>Sets the seconds left of the cooldown groups that the hero record carries, group 1 first.</summary>
    public void setReminderCooltimes(List<float> cooltimes) => _reminder_cooltime_groups = cooltimes;

    /// <summary>
    /// Group 1 is read from index 0; an id outside the list, 0 included, gives 0 seconds.
    /// </summary>
    public float getReminderCooltime(int gorup_id) => _reminder_cooltime_groups.ElementAtOrDefault(gorup_id - 1);

    /// <summary>The stacks that cool down together with this one.</summary>
    public List<Item> GetAllItemByCoolTimeGroup(Item item) =>
        item.Data.SkillID == 0 ? [] : GetAllItemByZParam(item.ZParamID);

    private void StartGroupCooldown(Item used) =>
        GetAllItemByCoolTimeGroup(used).ForEach(item => StartCooldown(item, used.getCooltime()));

    /// <summary>
    /// Lets a new item join a cooldown already running for its kind; with no peer it keeps its own
    /// remaining time.
    /// </summary>
    private void HandOverCooldown(Item newItem)
    {
        var peer = newItem.IsPotion
            ? GetAllItemByCoolTimeGroup(newItem).FirstOrDefault()
            : _coolingItemList.Find(item => item.Data?.ID == newItem.ZParamID);
        StartCooldown(newItem, (peer ?? newItem).GetRemainCoolTime());
    }

    /// <summary>
    /// A time of 0 is still written but does not enlist the item. The Contains test keeps an item
    /// from being ticked twice per update.
    /// </summary>
    private void StartCooldown(Item item, float seconds)
    {
        item.setReminderCooltime(seconds);
        if (seconds > 0 && !_coolingItemList.Contains(item))
            _coolingItemList.Add(item);
    }

    private void UpdateCooldowns(float elapsed)
    {
        for (var i = 0; i < _reminder_cooltime_groups.Count; i++)
            _reminder_cooltime_groups[i] = Math.Max(_reminder_cooltime_groups[i] - elapsed, 0);
        foreach (var item in _coolingItemList)
            item.UpdateCoolTime(elapsed);
        _coolingItemList.RemoveAll(static item => item.GetRemainCoolTime() <= 0);
    }
}
