/*
 * Shows a main, sub or event quest as a row of the journal and opens its details on a tap.
 * UpdateItem stores the quest's key, shows or hides the row and fills it from the quest container.
 * The tap handler passes the stored key to the WigQuestMenuMain that holds the row. The selection
 * and helper marks have setters of their own, and UpdateItem leaves them alone.
 */
namespace ZV.UI;

/// <summary>A main, sub or event quest in the journal's list.</summary>
public sealed class QuestMenuMainItem : Behaviour
{
    private Label _labelTitle = null!;
    private Label _labelTarget = null!;
    private SceneObject _selectedImg = null!;
    private SceneObject _helperRegisterImg = null!;
    private SceneObject _progressImg = null!;
    private SceneObject _achieveImg = null!;
    private BadgeItem _badgeItem = null!;
    private SimpleQuestInfo? _simpleInfo;

    public SimpleQuestInfo? GetSimpleInfo() => _simpleInfo;

    public void ItemSelected(bool selected) => _selectedImg.SetActive(selected);

    public void ItemRegisterHelper(bool registered) => _helperRegisterImg.SetActive(registered);

    /// <summary>Without a quest the row is hidden.</summary>
    public void UpdateItem(SimpleQuestInfo? info)
    {
        _simpleInfo = info;
        this.SetShown(info is not null);
        // Without info the row has just been hidden, so there is nothing to fill.
        if (info is null || Me.QuestContainer.Find(info) is not { } quest)
            return;
        // Checked before the texts are written, so a quest of another type is logged and its data
        // never reaches the labels.
        if (info.QuestType is not (QuestType.Main or QuestType.Sub or QuestType.Event))
        {
            Logger.error("퀘스트 메뉴 아이템에 잘못된 타입세팅 {0}", info.QuestType);
            return;
        }

        (_labelTitle.Text, _labelTitle.Color) = (quest.NumberedTitle, QuestLook.ColorOf(info.QuestType));
        _labelTarget.Text = quest.TargetText;
        _badgeItem.SetBadge(awaits: info.IsActiveBadge);
        _progressImg.SetActive(quest.ShownState == QuestState.Progress);
        _achieveImg.SetActive(quest.ShownState == QuestState.Achieve);

        var button = GetComponent<ButtonHandler>();
        button?.SetupUIWidget();
        // Changes only the colour setting of a completed quest's row; the tap handler stays
        // attached, so its details can still be asked for.
        button?.IsDisableColor = quest.ShownState == QuestState.Completed;
    }

    protected override void OnCreate() =>
        SceneObject.OnTap(
            () => GetComponentInParent<WigQuestMenuMain>()?.ShowQuestMenuInfo(_simpleInfo),
            offset: false
        );
}
