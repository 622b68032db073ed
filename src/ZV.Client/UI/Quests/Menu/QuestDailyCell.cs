/*
 * Fills the titles, the pay and the progress mark that rows of daily and repeatable quests have in
 * common. A subclass calls Describe from its own Draw once it has found the quest, and then sets
 * what is particular to its list.
 */
namespace ZV.UI;

/// <summary>A row that tells of a daily or repeatable quest and its pay.</summary>
public abstract class QuestDailyCell<T> : RecordCell<T>
    where T : IReuseCellData
{
    private Label questTitle = null!;
    private Label questTargetDesc = null!;
    private Label questDesc = null!;
    private QuestRewards _rewards = null!;
    private SceneObject _progressImg = null!;

    protected void Describe(QuestBase quest)
    {
        (questTitle.Text, questTitle.Color) = (quest.TitleWithMap, QuestLook.ColorOf(quest.GetQuestType()));
        (questTargetDesc.Text, questDesc.Text) = (quest.TargetText, quest.GetDescription());
        _rewards.Show(quest.GetRewardIndex());
        _progressImg.SetActive(quest.ShownState == QuestState.Progress);
    }
}
