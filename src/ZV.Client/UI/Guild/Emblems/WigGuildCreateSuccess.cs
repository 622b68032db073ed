/*
 * Shows the new guild's emblem and name, fades three parts in one after another and fades the
 * whole panel out after _duration seconds. Init resets the panel first, so that it can be shown
 * again after an earlier fade. OnCreate must have attached the effect to the emblem before Init
 * restarts it.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>Celebrates a guild that has just been founded, and fades by itself.</summary>
public sealed class WigGuildCreateSuccess : Widget
{
    private const float FadeStaggerSeconds = 0.3f;

    private readonly InterfaceEffect _fxEmblem = new("FX_UI_Guild_SetUp");
    private Element _uiWidgetEmblem = null!;
    private Element _uiWidgetCenterDesc = null!;
    private Element _uiWidgetBottomDesc = null!;
    private Panel _panel = null!;
    private Picture _texEmblem = null!;
    private Picture _texEmblemBg = null!;
    private Label _lblGuildName = null!;
    private float _duration = 5;

    public void Init()
    {
        ShowEmblem(_texEmblem, _texEmblemBg, MyGuild.EmblemSymbol, MyGuild.EmblemBackground);
        _lblGuildName.Text = MyGuild.GuildName;
        this.SetShown(true);
        var fadeOut = _panel.GetComponent<AlphaTween>();
        // The closing fade is stopped and rewound before the panel is made opaque, so that it
        // cannot go on changing the alpha.
        fadeOut?.Enabled = false;
        fadeOut?.ResetToBeginning();
        _panel.Alpha = 1;
        _fxEmblem.Restart(_texEmblem);
        foreach (var (index, part) in new[] { _uiWidgetEmblem, _uiWidgetCenterDesc, _uiWidgetBottomDesc }.Index())
        {
            // The parts start at 0, 0.3 and 0.6 seconds, and an alpha of 0 keeps each unseen until
            // its turn.
            var fadeIn = part.GetComponent<AlphaTween>()!;
            (part.Alpha, fadeIn.Delay) = (0, index * FadeStaggerSeconds);
            fadeIn.Restart();
        }
        CallLater(_duration, () => FadeAway(fadeOut));
    }

    public override void OnCloseWindowDone() => this.SetShown(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        _fxEmblem.Show(_texEmblem, parent: _panel.Transform);
        _fxEmblem.Transform?.Position = _uiWidgetEmblem.Transform.Position;
        _fxEmblem.Hide();
    }

    private void FadeAway(AlphaTween? fade)
    {
        // The delayed call can arrive after the widget is destroyed.
        if (IsDestroyed)
            return;
        if (fade is null)
        {
            Logger.error("WigGuildCreateSuccess의 tweenPanel이 null 이다!!!");
            return;
        }
        fade.Finished = () => this.SetShown(false);
        fade.Restart();
    }
}
