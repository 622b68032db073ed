/*
 * Shows one skill with its icon, level and lock, and turns a tap into a selection in
 * Logic.ActiveSkill. Entries made by CreateIn stay empty, with skill ID 0, until Setup gives them
 * a skill. A locked entry shows the level at which the skill is learned, an unlocked one its
 * current level. On an unlocked quick slot, a tap can instead put the skill picked before into the
 * slot.
 */
namespace ZV.UI;

/// <summary>A skill in the skill window's list, or in one of its quick slots.</summary>
public sealed class SkillListItem : Behaviour
{
    private static readonly Color _boosted = new(0, 1, 0);

    private readonly InterfaceEffect _fx_levelUp = new("FX_UI_Skill_Active_LevelUp");
    private Picture _icon = null!;
    private Label _learnlevel = null!;
    private Label _currentlevel = null!;
    private SceneObject _lock = null!;
    private SceneObject _select = null!;
    /// <summary>
    /// The edge, the equip icon and the badge may be absent, in which case setting them does
    /// nothing.
    /// </summary>
    private SceneObject? _edge = null;
    private SceneObject? _equipIcon = null;
    private BadgeItem? _badge = null;

    private _ID_Skill _skillID;
    private bool _isQuickSlot;
    private bool _isLock = true;
    private bool _isSelect;

    public Action<_ID_Skill>? SelectCallback { get; set; }

    /// <summary>Empty entries, lined up in the grid.</summary>
    public static SkillListItem[] CreateIn(Grid grid, int count)
    {
        // OfType drops entries that failed to load, so the result can be shorter than count.
        // ToArray makes the loading happen once, not again on each pass.
        var entries = Enumerable
            .Range(0, count)
            .Select(_ =>
                ResourceManager.Instance.Load<SkillListItem>($"{Manager.UIPrefabPath}/Component/UIPrefab_SkillItem")
            )
            .OfType<SkillListItem>()
            .ToArray();
        foreach (var (index, entry) in entries.Index())
        {
            entry.SceneObject.Name = $"Skill{index}";
            grid.Add(entry.Transform);
        }
        grid.Reposition();
        return entries;
    }

    public _ID_Skill GetSkillID() => _skillID;

    public bool IsLock() => _isLock;

    public bool IsSelect() => _isSelect;

    public void Setup(
        _ID_Skill skillId,
        string icon,
        int point,
        int bonusPoint,
        bool edge,
        bool isLock,
        bool isQuickSlot
    )
    {
        (_skillID, _isLock, _isQuickSlot) = (skillId, isLock, isQuickSlot);
        // The level text has to be written before Lock or Unlock: Lock blanks the label and Unlock
        // merely shows it.
        SetPoint(point, bonusPoint);
        _icon.ShowIcon(icon);
        SetEdge(edge);
        if (isLock)
            Lock();
        else
            Unlock();
    }

    public void SetPoint(int level, int bonusLevel)
    {
        _currentlevel.Text = LevelText(level + bonusLevel);
        // The text gives the sum and the colour gives away the bonus: level 3 with a bonus of 2
        // reads as 5, in green.
        _currentlevel.Color = bonusLevel < 1 ? Color.White : _boosted;
    }

    public void Lock()
    {
        _learnlevel.Show(LevelText(ZParam.GetSkillLearnData((int)_skillID)?.LearnLevel ?? 0));
        _lock.SetActive(true);
        _currentlevel.Show(null);
    }

    public void Unlock()
    {
        _lock.SetActive(false);
        _learnlevel.Show(null);
        _currentlevel.SetShown(true);
    }

    public void Selected(bool selected)
    {
        _isSelect = selected;
        _select.SetActive(selected);
    }

    public void SetEdge(bool edge) => _edge?.SetActive(edge);

    public void SetEquip(bool equipped) => _equipIcon?.SetActive(equipped);

    public void SetBadge(BadgeState state) => _badge?.SetBadge(state);

    public void RefreshIconBySKillID() => _icon.ShowIcon(Design.GetData_Skill(_skillID)?.Icon);

    public void ShowLevelupFX() => _fx_levelUp.Restart(_icon, Transform);

    protected override void OnCreate() => SceneObject.OnTap(OnTouch);

    /// <summary>
    /// The effect is hidden with the entry, so that it doesn't carry on when the entry is enabled
    /// again.
    /// </summary>
    protected override void OnDisable() => _fx_levelUp.Hide();

    private static string LevelText(int level) => T_WINDOW_SKILL_SKILLINFOLEVELFORMAT.Text(level);

    private void OnTouch()
    {
        if (_skillID == 0)
            Prompts.Tell(T_REFUSED_NO_SKILL);
        // TakePickedSkill is tried on an unlocked quick slot; when it returns false the tap goes
        // on as a normal selection.
        if (_skillID == 0 || (_isQuickSlot && !_isLock && TakePickedSkill()))
            return;

        Logic.ActiveSkill.SkillInfoSetting(_skillID);
        SelectCallback?.Invoke(_skillID);
        Logic.ActiveSkill.SkillInfoID = _skillID;
        // A locked skill can be looked at but not picked, and 0 keeps a later tap on a quick slot
        // from placing it.
        Logic.ActiveSkill.SelectedSkillID = _isLock ? 0 : _skillID;
    }

    /// <summary>False when the player holds no other skill of this slot's kind.</summary>
    private bool TakePickedSkill()
    {
        var picked = Logic.ActiveSkill.SelectedSkillID;
        if (picked == 0 || picked == _skillID || SkillLearnData.CurrentData is not { } table)
            return false;

        // Both skills must be of the same type, or a first skill could land in a secondary slot
        // and the reverse.
        var type = table.getSkillType(_skillID);
        if (table.getSkillType(picked) != type)
            return false;

        if (MySkills?.UseableSecondarySkill(is_auto: false) == true)
            Prompts.Tell(T_MESSAGE_DONOT_CHANGE_SKILL);
        else
            Logic.ActiveSkill.ChangeSkillSlot(type, picked, _skillID);
        // True even when the change was refused with a message, so that the tap is used up and the
        // picked skill stays picked.
        return true;
    }
}
