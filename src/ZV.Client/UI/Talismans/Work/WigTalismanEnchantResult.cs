/*
 * Popup that compares a talisman's option values before and after an enchant. The old options are
 * stored with SetBeforeStat before the request; afterwards SetResult stores the outcome and
 * SetResultInfo builds the rows from both. The earlier values are not stored but computed from the
 * level the talisman must have had. Closing forgets the old options, so each enchant has to supply
 * them anew.
 */
using Shared;

namespace ZV.UI;

/// <summary>A talisman's options before and after an enchant.</summary>
public sealed class WigTalismanEnchantResult : WorkPopup
{
    private readonly List<TalismanOptionData> _beforeStatList = [];
    private ItemSlot _slot = null!;
    private Label _itemName = null!;
    private Label _lblResult = null!;
    private SceneObject _prefab_statInfo = null!;
    private Grid _statInfo_grid = null!;
    private SceneObject _button = null!;
    private Result _result;

    /// <summary>
    /// The order is fixed, because SetResult casts the received byte straight to these values.
    /// </summary>
    public enum Result
    {
        Success,
        Fail,
        FailBreak,
    }

    public void SetBeforeStat(List<TalismanOptionData> statList) => _beforeStatList.Replace(statList);

    /// <summary>
    /// 0 to 2 map to Success, Fail and FailBreak; a larger byte, such as 3, leaves the previous
    /// outcome in place.
    /// </summary>
    public void SetResult(byte result) => _result = result <= (byte)Result.FailBreak ? (Result)result : _result;

    public void SetResultInfo(TalismanData? resultTalisman)
    {
        if (resultTalisman is null)
        {
            Close();
            return;
        }
        // levelsGained is taken off the present level to find the old one. At level 5, a success
        // compares with 4 and a fail with 5; after a break down to 4, subtracting -1 gives 5.
        var (text, levelsGained, color, arrow) = _result switch
        {
            Result.Success => (T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT_SUCCESS, 1, Formats.Gain, SmithyLook.Rising),
            Result.Fail => (T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT_FAIL, 0, Formats.White, SmithyLook.Level),
            _ => (T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT_BIG_FAIL, -1, Formats.Short, SmithyLook.Falling),
        };
        _slot.ShowTalisman(resultTalisman, _itemName);
        _lblResult.Text = text.Text();
        _statInfo_grid.Fill(
            _prefab_statInfo,
            resultTalisman.TalismanOptionDataList,
            (row, option) =>
            {
                var stat = TalismanRules.StatOf(option);
                // An option missing from the stored list was gained by this enchant, so its
                // earlier value is shown as 0. With an empty list each row would count as new.
                var isNew = !_beforeStatList.Exists(before => before.OptionIndex == option.OptionIndex);
                row.Name = $"statInfo_{(int)stat}";
                // The parts are found by name, so the row prefab must keep Name, Before, After,
                // New and Arrow.
                row.Part<Label>("Name").Text = Names.Stat(stat);
                row.Part<Label>("Before").Text = Utility.GetStatValueToString(
                    stat,
                    isNew ? 0 : ValueAt(resultTalisman.EnchantLevel - levelsGained)
                );
                row.Part<Label>("After").Text = Utility
                    .GetStatValueToString(stat, ValueAt(resultTalisman.EnchantLevel))
                    .Tinted(color);
                row.Part<Sprite>("New").SetShown(isNew);
                row.Part<Sprite>("Arrow").SpriteName = arrow;

                int ValueAt(int level) => ItemHelper.GetTalismanStatValue(option.OptionIndex, level);
            }
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _button.OnTap(Close).AnswerTo(Key.Enter);
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        // Stops the next result from being compared with this talisman's options.
        _beforeStatList.Clear();
    }
}
