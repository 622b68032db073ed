/*
 * Shows the secondary skills in slot order and swaps the two of a pair when either is tapped.
 * setup keeps the list it is given rather than a copy, so a swap reorders the caller's list as
 * well. SavedList reads the resulting order back as IDs.
 */
namespace ZV.UI;

/// <summary>Orders the secondary skills: a tap swaps a slot with the other of its pair.</summary>
public sealed class WigQuickslotEditor : Widget
{
    private List<SkillQuickslotEditItem> editItemList = [];

    [Runtime]
    private List<Skill.Property> _list = [];

    public List<_ID_Skill> SavedList => _list.ConvertAll(skill => skill.ID);

    public void setup(List<Skill.Property> secondary_skills)
    {
        _list = secondary_skills;
        foreach (var (item, skill) in editItemList.Zip(_list))
            item.setup(skill.ID, Design.GetData_Skill(skill.ID)?.Icon);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        editItemList.ForEach(item => item.SceneObject.OnTap(() => Swap(item.SlotID - QuickslotID._10)));
    }

    private void Swap(int index)
    {
        // Flipping the lowest bit pairs 0 with 1 and 2 with 3. With three skills, index 2 has
        // partner 3, which is out of range, so nothing is swapped.
        var partner = index ^ 1;
        if (index < 0 || Math.Max(index, partner) >= _list.Count)
            return;

        (_list[index], _list[partner]) = (_list[partner], _list[index]);
        setup(_list);
    }
}
