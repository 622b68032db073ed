/*
 * Draws one icon of a tree row with its level text and its locked and active marks. Skills and
 * enchants share it, and each SetData call replaces the whole state.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>One skill or enchant of a row.</summary>
public sealed class WigGuildSkillTreeItem : Widget
{
    private Picture _imgSkillIcon = null!;
    private SceneObject _lockState = null!;
    private SceneObject _ActiveState = null!;
    private Label _lblSkillLevel = null!;
    /// <summary>
    /// Set by the latest SetData: the design id for an enchant, 0 for a guild skill.
    /// </summary>
    private int _zparamID;

    public int GetZParamID() => _zparamID;

    public void SetData(string skillIconName, int skillLevel, bool bEnable, bool bActivated, int zparamID)
    {
        _imgSkillIcon.ShowIcon(skillIconName);
        _ActiveState.SetActive(bActivated);
        _lockState.SetActive(!bEnable);
        (_lblSkillLevel.Text, _zparamID) = (LevelNeeded(skillLevel), zparamID);
    }
}
