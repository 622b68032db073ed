/*
 * Fills a popup with the unique bonuses of one item. ShowReulst opens it and, by the item's grade,
 * shows either the lists built by UniqueTextsOf or the single description built by ImmortalTextOf.
 * Its button closes it through Clear, and OnClosed then empties the slot, runs the follow-up that
 * ShowReulst may have left in _closeCallback, and lets the popup manager check for its own popup.
 */
namespace ZV.UI;

/// <summary>The unique bonuses that an item has after crafting or a succession.</summary>
public sealed class WigUniqueCraftResult : WorkPopup
{
    private ItemSlot _slot = null!;
    private Label _itemName = null!;
    private Label _title = null!;
    private Label _option1 = null!;
    private Label _option2 = null!;
    private Grid _optionGrid = null!;
    private Label _immortalDBDesc = null!;
    private SceneObject _configBtn = null!;

    /// <summary>
    /// The title follows isSuccession first, so isCraft matters only when that is false.
    /// </summary>
    public void ShowReulst(Item item, bool isCraft, bool isSuccession)
    {
        Open();
        _slot.ShowNamed(_itemName, item);
        _title.Text = (
            isSuccession ? T_WINDOW_DESC_IMMORTAL_UNIQUE_INHERIT_05
            : isCraft ? T_WINDOW_UNIQUE_MAKE_BUTTON
            : T_WINDOW_UNIQUE_OPTION_CHANGE_RESULT
        ).Text();
        var isImmortal = item.Data.Grade >= ItemHelper.ImmortalGrade;
        // An immortal item gets two empty texts here, which become null below, so neither heading
        // is joined to an empty list.
        var (bonuses, skills) = isImmortal ? ("", "") : UniqueTextsOf(item);
        _option1.Show(bonuses == "" ? null : T_WINDOW_UNIQUE_OPTION.Text() + bonuses);
        _option2.Show(skills == "" ? null : T_WINDOW_UNIQUE_SKILL.Text() + skills);
        // Comes after both option texts are set, since the layout has to fit the new ones.
        _optionGrid.Reposition();
        _immortalDBDesc.Show(isImmortal ? ImmortalTextOf(item) : null);
        // The overlap notice waits in _closeCallback, so it appears once the result has been
        // closed and not on top of it.
        if (isImmortal && Logic.Items.IsWornBesideItsOption(item))
            _closeCallback = () => Prompts.Notice(T_MESSAGE_IMMORTAL_ACC_UNIQUE_OVERLAP_CAUTION);
    }

    public void Clear() => Close();

    /// <summary>
    /// The empty body makes the escape key do nothing here; the player leaves by the button.
    /// </summary>
    public override void OnTouchEscapeKey() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        _configBtn.OnTap(Clear);
    }

    protected override void OnClosed()
    {
        _slot.EmptySlot();
        OneShot.Run(ref _closeCallback);
        BMPopupManager.Instance.CheckBMPopup(BMActiveType.BM_UpgradeUnique);
    }

    /// <summary>
    /// Every entry starts with its own line break, so the texts can be put straight after a
    /// heading. Stats come first in Bonuses, followed by the passives and skills whose level is
    /// raised.
    /// </summary>
    private static (string Bonuses, string Skills) UniqueTextsOf(Item item)
    {
        var bonuses = string.Concat(
            item.GetUniqueStatInfoList()
                .Where(stat => stat._type != STAT_None)
                .Select(stat => $"\n{stat.Texts().Name} +{stat.Texts().Value}".Tinted(Formats.Special))
        );
        var skills = "";
        foreach (var option in item.UniqueOptionSkillList)
        {
            var id = option.ZParamID;
            // An id is looked up as a passive first, then as a learnable skill. If it is neither,
            // raised is null and the id is tried as a plain skill for the second list; an id
            // unknown there too is left out.
            var raised =
                Design.GetData_Passive(id) is not null ? BloodTexts.ReplacedName(id) ?? Names.Passive(id)
                : ZParam.GetSkillLearnData(id) is not null ? BloodTexts.SkillName(id)
                : null;
            if (raised is not null)
                bonuses += T_WINDOW_UNIQUE_SKILL_LVUP_OPTION.Text(raised, option.Level);
            else if (Design.GetData_Skill(id) is not null)
                skills +=
                    $"\n{BloodTexts.SkillName(id)}\n{Logic.Items.GetSkillItemDesc(option, item.Data.Grade)}".Tinted(
                        Formats.Special
                    );
        }

        return (bonuses, skills);
    }

    /// <summary>
    /// Returns null for a category not listed, a weapon without options, or an accessory whose
    /// index lies past its options.
    /// </summary>
    private static string? ImmortalTextOf(Item item)
    {
        var options = item.UniqueOptionSkillList;
        // Index of the name and option that an accessory shows: 0 if the first name has text,
        // otherwise 1. With an empty first name, two options show the second, while a single
        // option gives null because 1 < 1 fails.
        var named = item.GetImmortalDBName(0) == "" ? 1 : 0;
        return item.MiddleCategory switch
        {
            IC_Middle_Accessory when named < options.Count =>
                $"{item.GetImmortalDBName(named)}\n\n{BloodTexts.OfAccessory(item, options[named])}\n",
            IC_Middle_Armor => $"{item.GetImmortalDBName(0)}\n\n{BloodTexts.OfArmor(item)}",
            IC_Middle_Weapon when options is [var first, ..] =>
                $"{BloodTexts.SkillName(first.ZParamID)} {T_TEXT_LEVEL_TEXT_DEFAULT.Text(first.Level)}\n{Names.SkillDescription(first.ZParamID)}\n"
                    + string.Concat(
                        options.Select(option => "\n" + Logic.Items.GetSkillItemDesc(option, item.Data.Grade))
                    ),
            _ => null,
        };
    }
}
