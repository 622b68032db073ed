/*
 * Fills one row of the emblem list from its design data and compares the guild's level with the
 * one the emblem needs.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>One symbol or background, locked while the guild's level is too low.</summary>
public sealed class WigGuildEmblemItem : Widget
{
    private Picture _imgEmblem = null!;
    private Label _lblEmblemName = null!;
    private SceneObject _lockState = null!;
    private Label _lblReqLevel = null!;

    public void SetData(Data_GuildEmblemInfo emblemInfo)
    {
        _lblEmblemName.Text = emblemInfo.EmblemName;
        _imgEmblem.ShowIcon(emblemInfo.EmbleListmImage);
        // Reaching the level is enough: for level 5, a guild at 4 sees the lock and one at 5 does
        // not.
        _lockState.SetActive(MyGuild.GuildLevel < emblemInfo.ReqGuildLv);
        _lblReqLevel.Text = LevelNeeded(emblemInfo.ReqGuildLv);
    }
}
