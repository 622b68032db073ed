namespace ZV.UI;

/// <summary>Counts levels to gain at once. The button for the most goes only as far as the player can pay.</summary>
public sealed class WigEnchantCounter : WigCounter
{
    private int _levelsLeft;
    private Func<int, bool> _canPay = _ => true;

    // What the player holds may change at any time.
    protected override int MaxCount =>
        Math.Min(_levelsLeft, Math.Max(1, Enumerable.Range(1, _levelsLeft).TakeWhile(_canPay).Count()));

    public void Begin(int levelsLeft, Func<int, bool> canPay, int count = 1)
    {
        (_levelsLeft, _canPay) = (levelsLeft, canPay);
        Set_MinMax(1, levelsLeft, count);
    }
}
