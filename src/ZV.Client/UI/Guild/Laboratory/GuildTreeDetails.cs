/*
 * Shows the chosen entry of a guild tree, either with its price or with its activated state. A
 * subclass fills the texts through Describe, then calls ShowPrice or ShowActivated, and supplies
 * Activate for the button. Those two calls also set _isDone, which decides what the next tap does.
 */
namespace ZV.UI;

/// <summary>The chosen skill or enchant, with its price or its state, and the button that activates it.</summary>
public abstract class GuildTreeDetails : Widget
{
    protected Label _lblLevel = null!;
    protected SceneObject _lockState = null!;

    private Label _lblName = null!;
    private Label _lblEffectDesc = null!;
    private Label _lblDesc = null!;
    private Label _lblCost = null!;
    private Label _lblRemainTime = null!;
    private SceneObject _costLine = null!;
    private SceneObject _stateLine = null!;
    private Picture _imgIcon = null!;
    private SceneObject _btnActive = null!;
    /// <summary>
    /// True when the entry is active and takes no further clicks; a tap then gets a message instead
    /// of reaching Activate.
    /// </summary>
    private bool _isDone;

    public void Leave() => _SetEmptySlot();

    protected abstract void Activate();

    protected void Describe(string icon, string name, string effect, string desc)
    {
        _imgIcon.ShowOrHide(icon);
        (_lblName.Text, _lblEffectDesc.Text, _lblDesc.Text) = (name, effect, desc);
    }

    protected void ShowPrice(string price, bool allowed, _ID_TextTable why)
    {
        _lblCost.Text = price;
        ShowLine(isActivated: false);
        _btnActive.SetUsable(allowed, ButtonFace.Plain, why: why);
        _isDone = false;
    }

    protected void ShowActivated(string state, bool takesClicks)
    {
        _lblRemainTime.Text = state;
        ShowLine(isActivated: true);
        // The button stays usable even when nothing is left to do, so that a tap can still be
        // answered with the reason.
        _btnActive.SetUsable(true, ButtonFace.Blue);
        _isDone = !takesClicks;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Clears the texts at once, so nothing shows before an entry is chosen.
        _SetEmptySlot();
        _btnActive.OnTap(() =>
        {
            if (_isDone)
                Prompts.Tell(T_REFUSED_ACTIVE);
            else
                Activate();
        });
    }

    private void ShowLine(bool isActivated)
    {
        _costLine.ShowInsteadOf(_stateLine, !isActivated);
        _btnActive.SetCaption(isActivated ? T_BUTTON_ACTIVE : T_WINDOW_GUILD_ACTIVATE);
    }

    private void _SetEmptySlot()
    {
        Describe("", "", "", "");
        _lblCost.Text = _lblLevel.Text = "";
        _lockState.SetActive(false);
    }
}
