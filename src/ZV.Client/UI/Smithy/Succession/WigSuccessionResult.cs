/*
 * Shows the heir's stats before and after in one popup with two modes. SetPreviewInfo works out
 * the stats to come, and SetResultInfo compares two actual items; both pass their lines to Show,
 * which swaps the buttons and fills the grid, and then label the slot. The preview's OK runs the
 * confirm callback, and closing runs the blood callback if the window is still active.
 */
namespace ZV.UI;

/// <summary>
/// The heir's stats before and after a succession: first as a preview to confirm, then as the result.
/// </summary>
public sealed class WigSuccessionResult : WorkPopup
{
    private readonly InterfaceEffect _objBackFX = new("FX_UI_Succession_Result", InterfaceEffect.Behind);
    private ItemSlot _slot = null!;
    private Label _itemName = null!;
    private Label _labelTitle = null!;
    private Label _text = null!;
    private Grid _statInfo_grid = null!;
    private SuccessionStatInfo _prefab_statInfo = null!;
    private SceneObject _buttonOK = null!;
    private SceneObject _buttonPreviewOK = null!;
    private SceneObject _buttonPreviewCancel = null!;
    private Action? _confirmCallback;
    private Action? _dbSkillResultCallback;

    /// <param name="After">Null while it is not known.</param>
    private readonly record struct Line(_ID_StatInfo Stat, int Before, int? After, bool IsBase = false);

    public void SetConfirmCallback(Action? callback) => _confirmCallback = callback;

    public void SetDBSkillResultCallback(Action? callback) => _dbSkillResultCallback = callback;

    public void ActiveWorkEffect() => _objBackFX.Show(_slot.GetFrameSprite());

    public void SetPreviewInfo(
        Item item_target,
        Item item_rsc,
        int enchantLv,
        int breakLimitCount,
        int extraLv,
        bool useStatSuccession
    )
    {
        // An heir above the giver keeps its own level: with 5 passed on and the heir at 7, the
        // preview shows 7. The break limit below is treated alike, but the Plus level is taken as
        // given.
        enchantLv = Math.Max(enchantLv, item_target.EnchantLV);
        var after = ItemHelper.GetBaseStatInfoList(
            item_target.ZParamID,
            enchantLv,
            Math.Max(breakLimitCount, item_target.BreakLimitCount),
            extraLv
        );
        // Kept stats come from the giver with an unknown new value, so those rows end in a
        // question mark. Otherwise the heir's bonus stats are listed only if its Plus level rises,
        // each with the sum gained between the old and new levels.
        var options =
            useStatSuccession ? item_rsc.GetBonusStatInfoList().Select(stat => new Line(stat._type, stat._value, null))
            : item_target.ExtraLevel < extraLv
                ? item_target
                    .GetBonusStatInfoList()
                    .Select(stat => new Line(
                        stat._type,
                        stat._value,
                        stat._value
                            + ItemHelper.GetSumPlusAddStat(
                                item_target.Data,
                                (int)stat._type,
                                item_target.ExtraLevel,
                                extraLv
                            )
                    ))
            : [];
        var text =
            useStatSuccession ? T_WINDOW_ITEM_CONTENTS_SUCCESSION_POPUP_DESC_03
            : item_rsc.HasImmortalBlood ? T_WINDOW_ITEM_CONTENTS_SUCCESSION_POPUP_DESC_04
            : T_WINDOW_ITEM_CONTENTS_SUCCESSION_POPUP_DESC_02;
        Show(true, text.Text(), Paired(item_target.GetBaseStatInfoList(), after, true).Concat(options));
        SetItemSlot(item_target, enchantLv, extraLv);
    }

    public void SetResultInfo(Item beforeItem, Item afterItem, bool useStatSuccession)
    {
        var plusRose = beforeItem.ExtraLevel < afterItem.ExtraLevel;
        // Kept stats get 0 as the old value, which the row leaves blank, so they are not compared
        // with the heir's former ones.
        var options =
            useStatSuccession ? afterItem.GetBonusStatInfoList().Select(stat => new Line(stat._type, 0, stat._value))
            : plusRose ? Paired(beforeItem.GetBonusStatInfoList(), afterItem.GetBonusStatInfoList(), false)
            : [];
        var text = plusRose
            ? T_WINDOW_ITEM_CONTENTS_SUCCESSION_RESULT_INFO_PLUS.Text(
                afterItem.EnchantLV,
                Utility.ToRoman(afterItem.ExtraLevel)
            )
            : T_WINDOW_ITEM_CONTENTS_SUCCESSION_RESULT_INFO.Text(afterItem.EnchantLV);
        Show(
            false,
            text,
            Paired(beforeItem.GetBaseStatInfoList(), afterItem.GetBaseStatInfoList(), true).Concat(options)
        );
        SetItemSlot(afterItem, afterItem.EnchantLV, afterItem.ExtraLevel);
    }

    /// <summary>
    /// The levels are passed apart from the item because the preview shows ones that the item may
    /// not have yet.
    /// </summary>
    public void SetItemSlot(Item item, int enchantLv, int extraLv)
    {
        _slot.ShowNamed(_itemName, item);
        _slot.SetLabelEnchantLevel(enchantLv);
        _slot.SetLabelExtraLevel(extraLv);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttonOK.OnTap(Close).AnswerTo(Key.Enter);
        _buttonPreviewCancel.OnTap(Close);
        // The popup is not closed here; WigItemSuccession.Confirm, which the callback leads to,
        // closes it.
        _buttonPreviewOK.OnTap(() => OneShot.Run(ref _confirmCallback));
    }

    protected override void OnClosed()
    {
        _objBackFX.Hide();
        base.OnClosed();
        // When the window is no longer active the callback is dropped, so that no further popup
        // opens from it.
        if (GetParentWindow()?.IsActive() != true)
            _dbSkillResultCallback = null;
        OneShot.Run(ref _dbSkillResultCallback);
    }

    /// <summary>
    /// Pairs by position, so both lists must hold the same stats in the same order; a longer list
    /// loses its tail. Show also drops a pair whose second stat is STAT_None.
    /// </summary>
    private static IEnumerable<Line> Paired(List<ItemStatInfo> before, List<ItemStatInfo> after, bool isBase) =>
        before
            .Zip(after)
            .Where(pair => pair.First._type != STAT_None)
            .Select(pair => new Line(pair.Second._type, pair.First._value, pair.Second._value, isBase));

    private void Show(bool isPreview, string text, IEnumerable<Line> lines)
    {
        _labelTitle.Text = (
            isPreview ? T_WINDOW_ITEM_CONTENTS_SUCCESSION_CONFIRM_TITLE : T_WINDOW_ITEM_CONTENTS_SUCCESSION_RESULT_TITLE
        ).Text();
        _text.Text = text;
        _buttonOK.ShowInsteadOf(_buttonPreviewOK, !isPreview);
        _buttonPreviewCancel.SetActive(isPreview);
        _statInfo_grid.Fill(
            _prefab_statInfo,
            lines.Where(line => line.Stat != STAT_None),
            (row, line) => row.SetInfo(line.Stat, line.Before, line.After ?? 0, line.IsBase, line.After is null)
        );
    }
}
