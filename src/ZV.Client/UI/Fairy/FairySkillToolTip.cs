/*
 * Fills a box with a skill's name, description, effect, cost and cooldown, and places it beside a
 * given point. SetSkillInfo does both, or hides the box and logs an error if the skill table has
 * no such row. A tap on the touch area or a reconnection to the game server closes the popup.
 */
namespace ZV.UI;

/// <summary>Explains a fairy skill beside its icon, on the side of the screen's centre.</summary>
public sealed class FairySkillToolTip : OneTimePopup, IConnectListner
{
    private SceneObject _touchArea = null!;
    private Element _tooltipBoxRoot = null!;
    private Label _titleLabel = null!;
    private Label _effectLabel = null!;
    private Label _costLabel = null!;
    private Label _descLabel = null!;
    private Label _cooltimeLabel = null!;

    public void SetSkillInfo(FairySkillInfo fairySkillInfo, Vector3 position, Vector2 offset)
    {
        var row = Design.GetData_Skill(fairySkillInfo.SkillID);
        _tooltipBoxRoot.SetShown(row is not null);
        if (row is null)
        {
            Logger.error(
                "수호요정 스킬 툴팁 팝업을 띄우려고 했는데 수호요정 스킬 SkillID : {0}는 스킬 테이블에없는 값이다.",
                fairySkillInfo.SkillID
            );
            return;
        }

        _titleLabel.Text = Names.Skill(row.ID);
        _descLabel.Text = Names.SkillDescription(row.ID);
        _effectLabel.Text = T_WINDOW_FAIRY_SKILL_TOOL_TIP_ENERGY_EFFECT_FORMAT.Text(
            fairySkillInfo.SkillUseRate.Unscaled()
        );
        _costLabel.Text = T_WINDOW_FAIRY_SKILL_TOOL_TIP_ENERGY_COST_FORMAT.Text(fairySkillInfo.UseEnergy);
        _cooltimeLabel.Text = T_WINDOW_SKILL_SKILLINFOCOOLTIMEFORMAT.Text(row.Cooltime.Unscaled());

        var onScreen = Manager.Instance.UICamera.WorldToViewportPoint(position);
        // Viewport coordinates run from 0 to 1, so a point at X 0.8 and Y 0.3 gives (-1, 1), which
        // moves the box left and up.
        var towardsCenter = new Vector2(onScreen.X > 0.5f ? -1 : 1, onScreen.Y > 0.5f ? -1 : 1);
        _tooltipBoxRoot.Transform.Position = position;
        // The shift comes after the world position is set, since setting Position afterwards would
        // undo it.
        _tooltipBoxRoot.Transform.LocalPosition += new Vector3((offset + _tooltipBoxRoot.Size / 2) * towardsCenter, 0);
    }

    public void OnReconnectedGameServer() => Close();

    public void OnDisconnectedGameServer() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        _touchArea.OnTap(Close, offset: false);
    }
}
