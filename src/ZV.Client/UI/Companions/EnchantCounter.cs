/*
 * Holds a level count between 1 and the levels left, and redraws its label and buttons at each
 * change. Begin must run first, since it sets the bound that Set clamps to and that Afford counts
 * up to. The buttons go through Set, which ends by raising CountChanged.
 */
namespace ZV.UI;

/// <summary>How many levels to enchant at once. "Max" goes only as far as the player can pay.</summary>
public sealed class EnchantCounter : Component
{
    public Action? CountChanged;

    private Label _enchantCountLabel = null!;
    private SceneObject _enchantCountPlusButton = null!;
    private SceneObject _enchantCountMinusButton = null!;
    private SceneObject _enchantCountMinButton = null!;
    private SceneObject _enchantCountMaxButton = null!;
    private int _left;
    private int _affordable;

    public int Count { get; private set; }

    public void Begin(int levelsLeft, Func<int, bool> canPay)
    {
        _left = levelsLeft;
        Afford(canPay);
        Set(1);
    }

    /// <summary>
    /// Stops at the first refused count: payable at 1, 2 and 3 but not 4 gives 3. A negative _left
    /// would make Range throw.
    /// </summary>
    public void Afford(Func<int, bool> canPay) => _affordable = Enumerable.Range(1, _left).TakeWhile(canPay).Count();

    protected override void OnCreate()
    {
        _enchantCountPlusButton.OnTap(() => Set(Count + 1));
        _enchantCountMinusButton.OnTap(() => Set(Count - 1));
        _enchantCountMinButton.OnTap(() => Set(1));
        _enchantCountMaxButton.OnTap(() => Set(_affordable));
    }

    private void Set(int count)
    {
        // The upper bound is applied last, so with _left at 0 the count is 0, not 1.
        Count = Math.Min(Math.Max(1, count), _left);
        _enchantCountLabel.Text = $"{Count}";
        _enchantCountPlusButton.SetSteps(Count < _left);
        _enchantCountMinusButton.SetSteps(Count > 1);
        _enchantCountMinButton.SetSteps(_left > 0);
        _enchantCountMaxButton.SetSteps(_left > 0);
        CountChanged?.Invoke();
    }
}
