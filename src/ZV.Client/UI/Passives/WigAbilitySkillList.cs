/*
 * Draws the board of passives and bonus lines, and describes the selected field. OnCreate gives
 * each field its handle from the tables and passes its taps to a static callback. RefreshUI then
 * marks the fields that are picked, selected or part of a completed line, and fills either the
 * skill text or the stat levels. The reset button appears only for a confirmed set.
 */
using Shared;

namespace ZV.UI;

/// <summary>The passive board of the current hero's class, and what its selected field does.</summary>
public sealed class WigAbilitySkillList : Widget
{
    /// <summary>The passives in the order of their table, then the bonus groups in the order of theirs.</summary>
    private List<AbilitySkillListItem> _abilitySkillList = [];
    private SceneObject _resetBtn = null!;
    private SceneObject _skillInfoRoot = null!;
    private Label _skillInfo = null!;
    private SceneObject _statInfoRoot = null!;
    private Label _currentStatInfo = null!;
    private Label _nextStatInfo = null!;
    private SceneObject _statInfoArrow = null!;

    /// <summary>The present line's effect has played.</summary>
    private bool _bingoComplete;

    public static Action<PassiveType, int>? OnTouchPassiveItemCallback { get; set; }

    public void RefreshUI(List<PassiveData> passives, PassiveInfo? selection, bool confirmed)
    {
        _refreshPassiveItemList(passives, selection, confirmed);
        _refreshSelectedInfo(selection);
        _resetBtn.SetActive(confirmed);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _resetBtn.OnTap(OnReset);

        var heroID = (int)Me.CurrentHeroID;
        var handles = Design
            .GetAllData_Passive()
            .Values.Where(row => row.OwnerHero == heroID)
            .Select(row => row.ID)
            .Concat(
                Design
                    .GetAllData_PassiveBonusGroup()
                    .Values.Where(row => row.OwnerHero == heroID)
                    .Select(row => row.Group)
            );
        // Pairs fields and handles by position and stops at the shorter list. The fields must
        // therefore stand in the order of the handles, passives first, or a field would get
        // another's handle.
        foreach (var (item, handle) in _abilitySkillList.Zip(handles))
            item.Setup(handle, (type, value) => OnTouchPassiveItemCallback?.Invoke(type, value));
    }

    private void OnReset()
    {
        if (!Me.PassiveContainer.PassiveApplyComplete)
            return;

        // Unusable until the reply, so the reset isn't requested twice. The widget may be gone by
        // then, hence OrNull.
        _resetBtn.SetUsable(false);
        Logic.PassiveSkill.ReqResetPassiveSkills(() => _resetBtn.OrNull()?.SetUsable(true));
    }

    private void _refreshPassiveItemList(List<PassiveData> passives, PassiveInfo? selection, bool confirmed)
    {
        var bonus = PassiveTexts.BonusOf(passives)?.Group;
        // Cleared as soon as the picks form no bonus, so the next completed line plays its effect
        // again. It stays set as long as a bonus remains.
        _bingoComplete &= bonus is not null;
        foreach (var item in _abilitySkillList)
        {
            // A stat field is picked by its passive's ID, a bonus field by its group. Without a
            // bonus the comparison is with null, so no bonus field matches.
            var picked =
                item.Type == PassiveType.Stat
                    ? passives.Exists(passive => passive.ID == item.Handle)
                    : item.Handle == bonus;
            // Plays once when a line is completed during picking. Later refreshes find the flag
            // set, and a set already confirmed doesn't play it.
            if (item is AbilitySkillListItem_Skill line && picked && !confirmed && !_bingoComplete)
            {
                _bingoComplete = true;
                line.ShowBingofx();
            }

            // While picking, each stat field stays lit because it can still be chosen. After
            // confirmation only the picked ones are, and a bonus field is lit only by its own
            // line.
            item.Activate(picked || (item.Type == PassiveType.Stat && !confirmed));
            item.Select(selection?.Value == item.Handle);
            item.SetBingoFX(picked);
        }
    }

    private void _refreshSelectedInfo(PassiveInfo? selection)
    {
        _skillInfoRoot.SetActive(selection?.Type == PassiveType.Skill);
        _statInfoRoot.SetActive(selection?.Type == PassiveType.Stat);
        if (selection is null)
            return;

        if (selection.Type == PassiveType.Skill)
            _skillInfo.Text = PassiveTexts.Group(selection.Value) is { } group
                ? PassiveTexts.Skill(group.BonusSkill)
                : "";
        else if (Design.GetData_Passive(selection.Value) is { } row)
            ShowLevels(row, selection);
        else
            Logger.error("패시브UI 갱신중 선택한 패시브ID : {0}는 테이블에 없는 값이다.", selection.Value);
    }

    /// <summary>
    /// The next level is shown by adding to AddLevel, not Level, because Effect counts level 0 as
    /// 1. At level 0 with nothing added, this gives 1 and 2 levels; raising Level instead would
    /// give 1 twice.
    /// </summary>
    private void ShowLevels(Data_Passive row, PassiveInfo selection)
    {
        var (now, next) = (
            PassiveTexts.Effect(row, selection.Level, selection.AddLevel),
            PassiveTexts.Effect(row, selection.Level, selection.AddLevel + 1)
        );
        (_currentStatInfo.Text, _nextStatInfo.Text) = ($"{now.Name}\n{now.Value}", $"{next.Name}\n{next.Value}");
        // At the maximum there is no next level, so its text and the arrow are both hidden.
        _nextStatInfo.Enabled = selection.Level < row.MaxLevelup;
        _statInfoArrow.SetActive(_nextStatInfo.Enabled);
    }
}
