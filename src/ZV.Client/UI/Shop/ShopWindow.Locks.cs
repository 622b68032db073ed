/*
 * Covers the shelves while the content a tab depends on is locked, and tells the player what is
 * still missing. ShowTab calls it for each tab it shows, after the goods are laid out, so the
 * cover follows the selected tab.
 */
namespace ZV.UI;

// What covers the shelves of a tab that waits for its content.
public abstract partial class ShopWindow
{
    private SceneObject _closeObject = null!;
    private Picture _closeIcon = null!;
    private Label _closeQuest = null!;
    private Label _closeMessage = null!;

    private void _UpdateCloseUI(Data_ShopTab tab)
    {
        var content = SaleRules.LockOf(tab);
        _closeObject.SetActive(content is not null);
        if (content is null)
            return;

        // A level or quest of 0 means there is no such requirement, so its check result is
        // ignored.
        var needsLevel = content.RequireOpenLevel != 0 && !content.IsCheckLevel;
        var needsQuest = content.RequireQuestID != 0 && !content.IsCheckQuest;
        var (number, title) = needsQuest ? Names.MainQuest(content.RequireQuestID) ?? ("", "") : ("", "");
        _closeIcon.ShowIcon(content.dataContentsControll.ShopIcon);
        _closeQuest.Text = number;
        // Names only what is still unmet: level 30 missing with the quest done gives the level
        // text with 30. If neither is missing, the cover stays but its message is blank.
        _closeMessage.Text = (needsLevel, needsQuest) switch
        {
            (true, true) => T_CONTENTS_SELL_LIMIT_LEVELNQUEST.Text(content.RequireOpenLevel, title),
            (false, true) => T_CONTENTS_OPEN_CONDITION_QUEST.Text(title),
            (true, false) => T_CONTENTS_OPEN_CONDITION_LEVEL.Text(content.RequireOpenLevel),
            _ => "",
        };
    }
}
