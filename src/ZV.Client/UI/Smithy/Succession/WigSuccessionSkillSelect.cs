/*
 * Asks in two steps whose immortal blood the heir ends up with. Open shows the selection,
 * SetSkillSelectInfo fills in both texts, and the select button moves on to the confirm group
 * through _SetConfirmGroup. The final OK hands _keepBlood to the callback: true for the giver's
 * blood, false for the heir's own or none.
 */
namespace ZV.UI;

/// <summary>Asks whose immortal blood the heir keeps, then has the choice confirmed.</summary>
public sealed class WigSuccessionSkillSelect : WorkPopup
{
    private SceneObject _skillSelectGroup = null!;
    private SceneObject _confirmGroup = null!;
    private SceneObject _skillObject2 = null!;
    private SceneObject _notInheritLabel = null!;
    private Label _selectSkillName1 = null!;
    private Label _selectSkillDesc1 = null!;
    private Label _selectSkillName2 = null!;
    private Label _selectSkillDesc2 = null!;
    private SceneObject _confirmSkillGroup = null!;
    private SceneObject _confirmNotInheritNotice = null!;
    private Label _confirmSkillName = null!;
    private Label _confirmSkillDesc = null!;
    private SceneObject _buttonSkill1 = null!;
    private SceneObject _buttonSkill2 = null!;
    private SceneObject _buttonSelectOK = null!;
    private SceneObject _buttonSelectCancel = null!;
    private SceneObject _buttonConfirmOK = null!;
    private SceneObject _buttonConfirmCancel = null!;
    private bool _keepBlood;
    private Item? _targetItem;
    private Item? _srcItem;
    private Action<bool>? _confirmCallback;

    public void SetConfirmCallback(Action<bool>? callback) => _confirmCallback = callback;

    public override void Open()
    {
        base.Open();
        _skillSelectGroup.SetActive(true);
        _confirmGroup.SetActive(false);
        // This must agree with the button turned on next: index 0 is the first one, which stands
        // for the giver's blood.
        _keepBlood = true;
        new List<SceneObject> { _buttonSkill1, _buttonSkill2 }.TurnOn(0);
    }

    public void SetSkillSelectInfo(Item targetItem, Item srcItem)
    {
        (_targetItem, _srcItem) = (targetItem.HasImmortalBlood ? targetItem : null, srcItem);
        (_selectSkillName1.Text, _selectSkillDesc1.Text) = _GetDBInfo(_srcItem);
        (_selectSkillName2.Text, _selectSkillDesc2.Text) = _GetDBInfo(_targetItem);
        // An heir without blood is stored as null, so the second choice then shows the label for
        // inheriting nothing.
        _skillObject2.ShowInsteadOf(_notInheritLabel, _targetItem is not null);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttonSkill1.HookTab(() => _keepBlood = true);
        _buttonSkill2.HookTab(() => _keepBlood = false);
        _buttonSelectOK.OnSingleTap(_SetConfirmGroup);
        _buttonConfirmOK.OnSingleTap(() => OneShot.Run(ref _confirmCallback, _keepBlood));
        _buttonSelectCancel.OnTap(Close);
        _buttonConfirmCancel.OnTap(Close);
    }

    private static (string Name, string Info) _GetDBInfo(Item? item)
    {
        if (item?.MiddleCategory == IC_Middle_Armor)
            return (item.GetImmortalDBName(0), BloodTexts.OfArmor(item));
        // The list pattern takes the last option and fails on an empty list, so null, other
        // categories and items without options get blank texts. Of three options, the one at index
        // 2 is used.
        if (
            item
            is not {
                MiddleCategory: IC_Middle_Weapon or IC_Middle_Accessory,
                UniqueOptionSkillList: [.., var option] options
            }
        )
            return ("", "");

        var name = BloodTexts.SkillName(option.ZParamID);
        var lesson = ZParam.GetSkillLearnData(option.ZParamID);
        // A skill without learn data is described from its own skill data; if it lacks that too,
        // the texts stay blank.
        if (lesson is null && Design.GetData_Skill(option.ZParamID) is not null)
            return (
                $"{name.Tinted(Formats.Special)}{(item.IsImmortal && item.Data.SkillID <= 0 ? $" - {item.GetImmortalDBName(0)}" : "")}",
                Logic.Items.GetSkillItemDesc(option, item.Data.Grade)
            );
        if (lesson is null)
            return ("", "");

        // Learn data exists from here on. The index options.Count - 1 is that of the last option,
        // the one picked above.
        return item.IsImmortal && item.MiddleCategory == IC_Middle_Accessory
            ? (item.GetImmortalDBName(options.Count - 1), BloodTexts.OfAccessory(item, option))
            : (BloodTexts.RaisedSkill(name, option.Level), "");
    }

    private void _SetConfirmGroup()
    {
        // Null means that the second choice was made for an heir without blood, which brings up
        // the notice in place of a skill.
        var kept = _keepBlood ? _srcItem : _targetItem;
        _skillSelectGroup.SetActive(false);
        _confirmGroup.SetActive(true);
        _confirmSkillGroup.ShowInsteadOf(_confirmNotInheritNotice, kept is not null);
        (_confirmSkillName.Text, _confirmSkillDesc.Text) = _GetDBInfo(kept);
    }
}
