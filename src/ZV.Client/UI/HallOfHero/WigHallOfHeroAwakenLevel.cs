/*
 * Draws the awakening level and its percentage, and asks the server again when the share falls
 * outside 0 to 1. Two static flags carry this check from call to call: _reqAwakenExp says that a
 * new read was requested, _resAwakenExp that its answer also failed to give a valid share.
 */
namespace ZV.UI;

/// <summary>The account's awakening level and its progress.</summary>
public sealed class WigHallOfHeroAwakenLevel : Widget
{
    private static bool _reqAwakenExp;
    private static bool _resAwakenExp;

    private Sprite _spriteExpBar = null!;
    private Label _labelLevel = null!;
    private SceneObject _labelOpenLevel = null!;
    private Label _labelExp = null!;

    public void UpdateUI(int level, long exp)
    {
        var open = level >= 1;
        _labelOpenLevel.SetActive(!open);
        _labelLevel.Show(open ? $"{level}" : null);
        var ratio = open ? _ValidateExp((float)Logic.LevelProgress.OfAwakening(exp).Share) : 0;
        _spriteExpBar.FillAmount = ratio;
        _labelExp.Text = Formats.Percent(Formats.CutPercent(ratio));
    }

    /// <summary>An impossible progress is asked for once more before it is believed.</summary>
    private float _ValidateExp(float ratio)
    {
        if (ratio is >= 0 and <= 1)
        {
            _reqAwakenExp = _resAwakenExp = false;
            return ratio;
        }

        if (_resAwakenExp)
        {
            Logger.error(
                ratio > 1
                    ? "각성경험치가 100%가 넘었다!! 그러나 서버에서 요청한 데이터에도 문제가 있다!!"
                    : "각성경험치가 마이너스가 나왔다!! 그러나 서버에서 요청한 데이터에도 문제가 있다!!"
            );
            _resAwakenExp = false;
        }
        // One request per run of bad values is enough; later ones are returned as they are until a
        // valid share resets the flags.
        if (_reqAwakenExp)
            return ratio;

        _reqAwakenExp = true;
        Logic.HallOfHero.ReqHollOfHeros(data =>
        {
            Logic.HallOfHero.UpdateAwakenLevelUI(data.AwakenLevel, data.AwakenExp);
            // Copied after the update: if that led to a valid share, both flags are already false
            // and stay so; otherwise the next bad share is logged.
            _resAwakenExp = _reqAwakenExp;
        });
        return 0;
    }
}
