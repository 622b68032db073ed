/*
 * Writes values that the caller has already worked out into the labels and the experience bar.
 * Init itself decides only whether the hero is awakening, which selects the bar's sprite and shows
 * or hides the awakening group.
 */
namespace ZV.UI;

/// <summary>The summary of the player's selected hero.</summary>
public sealed class WigCharacterSelectHeroInfo : Widget
{
    private Label _lblName = null!;
    private Label _lblLevel = null!;
    private SceneObject _objInfoGroup = null!;
    private Label _lblAwakenLevel = null!;
    private Sprite _imgExp = null!;
    private Label _lblBattlePower = null!;
    private Label _lbl_2ndClassName = null!;
    private Label _lblCurrLocation = null!;

    /// <summary>
    /// expRate goes straight into FillAmount, so it is a share from 0 to 1 and not a percentage.
    /// </summary>
    public void Init(
        _ID_Hero hero_id,
        int level,
        int awakenLevel,
        string name,
        float expRate,
        int battlePower,
        string location,
        bool isNameTaken,
        int secondClassID
    )
    {
        this.SetShown(true);
        _lblLevel.Text = T_LOBBY_LEVEL.Text(level);
        _lblName.Text = T_LOBBY_NAME.Text(name) + (isNameTaken ? "\n" + T_LOBBY_NAME_TAKEN.Text() : "");

        // Reaching the maximum is enough: if it were 60, level 59 would show the ordinary gauge
        // and level 60 the awakening bar.
        var isAwakening = level >= Logic.Account.GetHeroMaxLevel();
        _objInfoGroup.SetActive(isAwakening);
        _lblAwakenLevel.Text = $"{awakenLevel}";
        (_imgExp.SpriteName, _imgExp.FillAmount) = (isAwakening ? "awaken_exp_bar" : "lobby_gauge_2", expRate);

        _lblBattlePower.Text = T_LOBBY_BATTLE_POWER.Text(Formats.Grouped(battlePower));
        _lbl_2ndClassName.Text = T_LOBBY_CURRENT_CLASS.Text(Logic.Heroes.GetHeroClassName(hero_id, secondClassID));
        _lblCurrLocation.Text = T_LOBBY_LOCATION.Text(location);
    }

    public void Hide() => this.SetShown(false);
}
