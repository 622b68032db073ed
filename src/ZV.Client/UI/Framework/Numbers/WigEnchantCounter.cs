namespace ZV.UI;

/// <summary>Counts levels to gain at once. The button for the most goes only as far as the player can pay.</summary>
public sealed class WigEnchantCounter : WigCounter
{
    private int _levelsLeft;
    private int _affordable;

    protected override int Most => _affordable;

    public void Begin(int levelsLeft, Func<int, bool> canPay, int count = 1)
    {
        _levelsLeft = levelsLeft;
        _affordable = Math.Min(levelsLeft, Math.Max(1, Enumerable.Range(1, levelsLeft).TakeWhile(canPay).Count()));
        Set_MinMax(1, levelsLeft, count);
    }

    /// <summary>The player may have come by more, or by less.</summary>
    public void Afford(Func<int, bool> canPay) => Begin(_levelsLeft, canPay, GetCount());
}
