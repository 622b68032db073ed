using Shared;

namespace ZV.UI;

/// <summary>How a Plus enchant went, and what it did to the stats.</summary>
public sealed class WigItemEnchantPlusResult : StatResultPopup
{
    private Label _lblResult = null!;
    private Result _result;

    public enum Result
    {
        Success,
        Fail,
        FailBreak,
    }

    public void SetResult(Error_Extra result) =>
        _result = result switch
        {
            Error_Extra.SUCCESS => Result.Success,
            Error_Extra.FAILED_ENCHANT => Result.Fail,
            Error_Extra.FAILED_BROKEN_ENCHANT => Result.FailBreak,
            _ => _result,
        };

    protected override (string Color, string? Mark) ShowOutcome(Item item)
    {
        var (text, color, mark) = _result switch
        {
            Result.Success => (T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT_SUCCESS, Formats.Gain, SmithyLook.Rising),
            Result.Fail => (T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT_FAIL, Formats.White, SmithyLook.Level),
            _ => (T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT_BIG_FAIL, Formats.Short, SmithyLook.Falling),
        };
        _lblResult.Text = text.Text();
        return (color, mark);
    }
}
