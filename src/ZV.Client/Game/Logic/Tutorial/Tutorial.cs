/*
 * Loads tutorials from a JSON asset and runs one of them step by step. prepare fills TutorialDatas
 * by quest ID, InitTutorial picks the quest and hooks up the callbacks, and StartTutorial shows
 * step 0. Every finished step goes through _StartStep, which shows the next one or ends in
 * _CompleteTutorial; skipping ends there too. The current quest and step live in
 * Me.TutorialContainer, so InitTutorial has to run before StartTutorial.
 */
using System.Text.Json;
using ZV.UI;

namespace ZV.Logic;

/// <summary>Leads through the steps of a tutorial quest, then tells the server.</summary>
public static class Tutorial
{
    /// <summary>
    /// Null when no tutorial is stored for the quest. StartTutorial then treats it as skippable,
    /// and _StartStep completes it straight away.
    /// </summary>
    private static TutorialData? Current =>
        Me.TutorialContainer.TutorialDatas.GetValueOrDefault(Me.TutorialContainer.CurrTutorialQuestZParamID);

    public static void prepare() => _LoadTutorialData();

    public static void InitTutorial(int questZParamID)
    {
        if (TutorialManager.Instance is { } frame)
            (frame.StepCompleteCallback, frame.SkipCallback) = (_StepCompleteCallback, _SkipCallback);
        (Me.TutorialContainer.CurrTutorialQuestZParamID, Me.TutorialContainer.CurrTutorialStep) = (questZParamID, 0);
    }

    /// <summary>A tutorial without steps is complete at once, so that its quest cannot block the line.</summary>
    public static void StartTutorial()
    {
        TalkBoxManager.Instance?.CloseImmediatelyAll(false);
        // The tutorial covers the screen, so nobody could take the offer.
        Here?.GetGoodItemRecommander()?.Hide();
        // The frame opens before the first step, since _StartStep may find no step and end the
        // tutorial within the same call.
        TutorialManager.Instance?.StartTutorial(Current?.Skippable ?? true);
        _StartStep(Me.TutorialContainer.CurrTutorialQuestZParamID, 0);
    }

    public static void StepComplete(int step)
    {
        TalkBoxManager.Instance?.CloseImmediatelyAll(false);
        _StartStep(Me.TutorialContainer.CurrTutorialQuestZParamID, step + 1);
    }

    /// <summary>
    /// Sends nothing unless the tutorial's quest is the current main quest and is not yet achieved.
    /// The quest and step are reset to 0 when the answer comes, not when the request goes out.
    /// </summary>
    public static void ReqQuestTutorial()
    {
        var id = Me.TutorialContainer.CurrTutorialQuestZParamID;
        if (
            Me.QuestContainer.FindCurrentMainQuest() is not { } quest
            || quest.GetQuestZParamID() != id
            || quest.GetState() == QuestState.Achieve
        )
            return;

        Server.ReqQuestTutorial(
            id,
            (byte)quest.GetTargetValue(),
            () => (Me.TutorialContainer.CurrTutorialQuestZParamID, Me.TutorialContainer.CurrTutorialStep) = (0, 0)
        );
    }

    public static void ShowTalkOf(TutorialStepData step, int questZParamID)
    {
        // The document's IsPlaySound means the opposite of its name.
        if (!string.IsNullOrEmpty(step.TalkID))
            ShowTalk(Utility.stringToEnum<_ID_Talk>(step.TalkID), questZParamID, step.IsPlaySound, autoClose: false);
    }

    internal static void Read(string text)
    {
        // Empty text is passed over without an error; the text "null" is not, and ends in the
        // catch below.
        if (text.Length == 0)
            return;

        try
        {
            // The whole list is parsed before the first tutorial is stored, so malformed text
            // leaves the container as it was.
            var tutorials = Json.Deserialize<List<TutorialData>>(text) ?? throw new JsonException("There is no list.");
            tutorials.ForEach(Store);
        }
        catch (JsonException e)
        {
            Logger.error("parseData 가 null : {0}", e.Message);
        }
    }

    private static void Store(TutorialData tutorial)
    {
        // The document names quests by key. An unknown key becomes 0, and the tutorial is kept
        // only if one of the two main quest tables has a row with that ID.
        var id = ZParam.GetZPararmKeyTable()?.GetValueOrDefault(tutorial.QuestID) ?? 0;
        if (
            Design.GetAllData_QuestMain_Verere().ContainsKey(id)
            || Design.GetAllData_QuestMain_Zedezure().ContainsKey(id)
        )
            Me.TutorialContainer.TutorialDatas[id] = tutorial;
    }

    private static void _LoadTutorialData()
    {
        if (ResourceManager.Instance.Load<TextAsset>(Constants.TUTORIAL_JSON_FILE_NAME) is { } document)
            Read(document.Text);
        else
            Logger.error("Tutorial 데이터가 없다. Path = {0}", Constants.TUTORIAL_JSON_FILE_NAME);
    }

    /// <summary>
    /// Reads the step when the frame calls back, so one callback serves all steps.
    /// </summary>
    private static void _StepCompleteCallback() => StepComplete(Me.TutorialContainer.CurrTutorialStep);

    private static void _SkipCallback() => _CompleteTutorial();

    private static void _StartStep(int questZParamID, int step)
    {
        // An index past the end gives null, which is how the end is noticed. With three steps, 0
        // to 2 are shown and 3 completes the tutorial.
        if (Current?.StepList.ElementAtOrDefault(step) is not { } shown)
        {
            _CompleteTutorial();
            return;
        }

        // Set before the step is shown, because _StepCompleteCallback reads it to find the step
        // that follows.
        Me.TutorialContainer.CurrTutorialStep = step;
        TutorialManager.Instance?.ShowStep(shown);
        ShowTalkOf(shown, questZParamID);
        Mode<GameMode.RVROccupyTutorial>()?.RegistTutorialGimmick(shown.GimmickName);
    }

    private static void _CompleteTutorial()
    {
        TalkBoxManager.Instance?.CloseImmediately(eTalkBoxType.TutorialMiniPortrait, false);
        TutorialManager.Instance?.EndTutorial();
        Here?.GetGoodItemRecommander()?.Show();
        Here?.GetGoodItemRecommander()?.NextItem();
        Mode<GameMode.RVROccupyTutorial>()?.UnregistTutorialGimmick();

        var id = Me.TutorialContainer.CurrTutorialQuestZParamID;
        // A quest without a closing talk has null or 0 here, and none is shown.
        if (Realms.MainQuest(id)?.CompleteTalkID is { } talk and not 0)
            ShowTalk((_ID_Talk)talk, id, mute: false, autoClose: true);
        ReqQuestTutorial();
    }

    /// <summary>
    /// If no box opens, the quest is released from its hold here. Auto-close applies to the mini
    /// portrait box and is skipped for other kinds.
    /// </summary>
    private static void ShowTalk(_ID_Talk talk, int questID, bool mute, bool autoClose)
    {
        SimpleQuestInfo quest = new(QuestType.Main, questID);
        var box = TalkBoxManager.Instance?.Show(talk, TalkInfo.NoUnit, quest, 0, mute);
        if (box is null)
            Me.QuestContainer.ReleaseHoldingQuest(quest);
        (box as TalkBox_TutorialMiniPortrait)?.SetAutoClose(autoClose);
    }
}
