/*
 * Groups the counters for gold, experience, beyond experience and a third gain. Choose shows one
 * of a screen's two blocks, Prepare and PrepareThird set the targets, and the counting then begins
 * either through Start, all together, or one by one through the exposed counters as the result's
 * steps end. Parts that a block may lack are nullable and skipped when absent.
 */
namespace ZV.UI;

/// <summary>
/// A block of counters for what a run brought. A screen has one without beyond experience and one with it.
/// </summary>
public sealed class ResultGains : Component
{
    /// <summary>
    /// The play time counts with this duration too, so it keeps pace with the gains.
    /// </summary>
    public const float CountSeconds = 3;

    private AutoIncreaseNumber _gold = null!;
    private AutoIncreaseNumber _exp = null!;
    private AutoIncreaseNumber? _beyondExp = null;
    private AutoIncreaseNumber? _third = null;
    private SceneObject? _thirdRow = null;
    private Picture _goldIcon = null!;
    private SceneObject _goldBoost = null!;
    private SceneObject _expBoost = null!;
    private SceneObject? _beyondExpBoost = null;
    private List<Label> _rate = [];

    public AutoIncreaseNumber Gold => _gold;
    public AutoIncreaseNumber Exp => _exp;
    public AutoIncreaseNumber? BeyondExp => _beyondExp;

    /// <summary>Tower points or ether.</summary>
    public AutoIncreaseNumber? Third => _third;

    /// <summary>Shows the block that suits the gain, and hides the other.</summary>
    public static ResultGains Choose(ResultGains plain, ResultGains beyond, int beyondExp)
    {
        // A beyond gain of 0 shows the plain block, and 1 or more the other. DungeonResult.Gains
        // repeats this limit and must change with it.
        plain.SetShown(beyondExp < 1);
        beyond.SetShown(beyondExp >= 1);
        return beyondExp < 1 ? plain : beyond;
    }

    public void Prepare(int gold, int exp, int beyondExp, bool isBeyondBoosted)
    {
        _goldIcon.ShowCoin(CurrencyType.Gold);
        // Sets the target only; nothing counts until Increase is called.
        _gold.SetData(gold, CountSeconds);
        _exp.SetData(exp, CountSeconds);
        _beyondExp?.SetData(beyondExp, CountSeconds);
        _goldBoost.SetActive(Hud.HeroHas(_ID_Buff.BUFF_HotTime_GoldBoost));
        _expBoost.SetActive(Hud.HeroHas(_ID_Buff.BUFF_HotTime_ExpBoost));
        _beyondExpBoost?.SetActive(isBeyondBoosted);
    }

    public void PrepareThird(bool shown, int amount)
    {
        _thirdRow?.SetActive(shown);
        // The amount is set even when the row is hidden, so Start finds the counter prepared.
        _third?.SetData(amount, CountSeconds);
    }

    public void ShowRate(string text) => _rate.ForEach(label => label.Text = text);

    /// <summary>
    /// For screens without clips, where no step would start the counters one after another.
    /// </summary>
    public void Start()
    {
        _gold.Increase();
        _exp.Increase();
        _beyondExp?.Increase();
        _third?.Increase();
    }

    public void Complete()
    {
        _gold.SetComplete();
        _exp.SetComplete();
        _beyondExp?.SetComplete();
    }
}
