/*
 * Stores the quest and a yes-or-no callback for the quest window; both are null until assigned.
 */
namespace ZV.UI;

public class WinQuestInfo : WindowBase
{
    public Action<bool>? ButtonCallback { get; set; }

    public QuestBase? CurrentQuest { get; set; }

    public void Open(QuestBase quest) => NotBuilt.Call();

    public void ShowAcceptButton() => NotBuilt.Call();

    public void ShowCompleteButton() => NotBuilt.Call();
}
