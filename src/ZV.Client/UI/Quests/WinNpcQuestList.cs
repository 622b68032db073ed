/*
 * Lists an NPC's quests in a fixed order of types and sends the chosen one to the step its state
 * calls for. Open fills the rows, plays the entrance and registers with NpcManager so that the
 * window closes when the NPC changes. A row reports its quest to Choose, which closes this window
 * and then completes, accepts or shows the quest.
 */
namespace ZV.UI;

/// <summary>The quests that an NPC has a part in, listed beside the dialogue.</summary>
public sealed class WinNpcQuestList() : WindowBase(ID), IWindow
{
    private const int MaxRows = 20;
    private const float Rise = 10;
    private const float RiseSeconds = 0.2f;

    private static readonly QuestType[] _order =
    [
        QuestType.Event,
        QuestType.Main,
        QuestType.Sub,
        QuestType.Daily,
        QuestType.Repeat,
    ];

    private NpcQuestListItem _rowTemplate = null!;
    private SceneObject btnClose = null!;
    private Label labelTitle = null!;
    private Grid uiGrid = null!;
    private SceneObject subContainer = null!;
    private Vector3 _originPos;

    public static WinID ID => WinID.NpcQuestList;

    public void Open(List<QuestBase> quests, string npcName)
    {
        Open();
        labelTitle.Text = T_WINDOW_NPCQUEST_LIST_TITLE.Text(npcName);
        // The first 20 quests are taken before unknown types are filtered out. OrderBy is stable:
        // Daily, Main, Event becomes Event, Main, Daily, and quests of one type keep the order
        // they came in.
        var listed = quests.Take(MaxRows).Where(IsListed).OrderBy(quest => Array.IndexOf(_order, quest.GetQuestType()));
        uiGrid.Fill(
            _rowTemplate,
            listed,
            (row, quest) =>
            {
                row.ClickItemCallback = Choose;
                row.UpdateItem(quest);
            }
        );

        GetComponent<Panel>()!.Alpha = 0;
        // The previous entrance left the container 10 units higher; without this reset the list
        // would not rise again.
        subContainer.Transform.LocalPosition = _originPos;
        Tween[] entrance =
        [
            AlphaTween.Begin(SceneObject, RiseSeconds, 1),
            PositionTween.Begin(subContainer, RiseSeconds, _originPos + Vector3.UnitY * Rise),
        ];
        foreach (var tween in entrance)
            (tween.Easing, tween.IgnoreTimeScale) = (Easing.CubicIn, false);
        NpcManager.Instance.NpcChangedCallback = () => Close();
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        // Dropped so that a later change of NPC does not act on a window that is already closed.
        NpcManager.Instance?.NpcChangedCallback = null;
    }

    public override UIBackShield.DisplayInfo? _GetBackShieldDisplayInfo() => null;

    protected override void OnCreate()
    {
        base.OnCreate();
        _originPos = subContainer.Transform.LocalPosition;
        btnClose.OnTap(() => Close());
    }

    private static bool IsListed(QuestBase quest)
    {
        var isKnown = _order.Contains(quest.GetQuestType());
        if (!isKnown)
            Logger.error("잘못된 퀘스트 타입 {0}", quest.GetQuestType());
        return isKnown;
    }

    private void Choose(SimpleQuestInfo info)
    {
        Close();
        // The row holds only a SimpleQuestInfo, so the state is looked up now. A quest that is
        // gone, or in a state not listed below, opens nothing further.
        var quest = Me.QuestContainer.Find(info);
        switch (quest?.GetState())
        {
            case QuestState.Achieve:
                Logic.Quest.QuestCompleteByUI(quest, showWindow: true, showCompleteButton: true);
                break;
            case QuestState.Ready:
                Logic.Quest.QuestAcceptByUI(quest, showWindow: true, showAcceptButton: true);
                break;
            case QuestState.Progress or QuestState.MainRegister:
                WorldScreen.Window<WinQuestInfo>()?.Open(quest);
                break;
        }
    }
}
