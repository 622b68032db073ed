/*
 * Holds a countdown for each item id that is cooling down. RefreshCooltime ignores a time of zero
 * or less and update drops an entry once it reaches zero, so the mere presence of a key answers
 * HasCoolTime, with no look at the time left.
 */
namespace ZV;

/// <summary>The seconds until each consumable item, by its design id, may be used again.</summary>
public sealed class CooltimeManager : Singleton<CooltimeManager>
{
    private readonly Dictionary<int, CoolTimeData> _dic_cooltime = [];

    /// <summary>A health potion takes one item of each skill in its cool-down group with it.</summary>
    public void RefreshCooltime(int skill_id, int item_zparam_id, float remain_time)
    {
        if (remain_time <= 0)
            return;

        _dic_cooltime[item_zparam_id] = new(remain_time);
        if (_IsHPItem(Design.GetData_Item(item_zparam_id)))
            _RefreshCooltime_By_SkillCooolTimeGroup(skill_id, remain_time);
    }

    public void update(float elapsed_time)
    {
        foreach (var (item, cooltime) in _dic_cooltime)
        {
            cooltime.UpdateRemainTime(cooltime.GetRemainTime() - elapsed_time);
            // Removing a key while enumerating a Dictionary is allowed on modern .NET; adding one
            // here would make the loop throw.
            if (cooltime.GetRemainTime() <= 0)
                _dic_cooltime.Remove(item);
        }
    }

    public void ClearAllCooltime() => _dic_cooltime.Clear();

    public bool HasCoolTime(int item_zparam_id) => _dic_cooltime.ContainsKey(item_zparam_id);

    public float GetCoolTime(int item_zparam_id) =>
        _dic_cooltime.GetValueOrDefault(item_zparam_id)?.GetRemainTime() ?? 0;

    public List<int> GetCoolTimeCountingIDList() => [.. _dic_cooltime.Keys];

    private static bool _IsHPItem(Data_Item? item) => item?.Sub == IC_Sub_HpPotion;

    private void _RefreshCooltime_By_SkillCooolTimeGroup(int skill_id, float remain_time)
    {
        var group = Design.GetData_Skill(skill_id)?.CoolTimeGroup;
        var skills = Design
            .GetAllData_Skill()
            .Values.Where(skill => skill.CoolTimeGroup == group)
            .Select(skill => skill.ID)
            .ToHashSet();
        // DistinctBy keeps the first item met for a skill. Another item with the same skill gets
        // no entry here, though the one just used already has its own from RefreshCooltime.
        var items = Design
            .GetAllData_Item()
            .Values.Where(item => skills.Contains(item.SkillID))
            .DistinctBy(item => item.SkillID)
            .ToList();
        if (items.Count == 0)
            Logger.error("{0} 에 해당하는 아이템이 Item.xlsx 의 item 시트에 존재하지 않음", skill_id);

        // Separate objects matter: update lowers them in place, so three items sharing one would
        // count down three times as fast.
        foreach (var item in items)
            _dic_cooltime[item.ID] = new(remain_time);
    }
}
