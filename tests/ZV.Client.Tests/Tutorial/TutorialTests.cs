/*
 * Tests how tutorials are read from JSON and when their completion is reported. Reading stores a
 * tutorial under its quest's id; playing one needs that quest in progress, and the server hears of
 * it at the last step.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class TutorialTests : ControllerTest
{
    [Fact]
    public void TutorialsAreKeptUnderTheMainQuestsOfEitherRealm()
    {
        Me.TutorialContainer.Clear();
        Tutorial.Read(
            """[{ "QuestID": "QM_B_0101001", "StepList": [{ "StepFXType": "NonTarget" }] }, { "QuestID": "M_Wolf" }, { "QuestID": "?" }]"""
        );
        // Neither M_Wolf nor the unknown "?" leaves an entry, and neither stops the reading of the
        // list.
        var (id, tutorial) = Assert.Single(Me.TutorialContainer.TutorialDatas);
        Assert.Equal((Id("QM_B_0101001"), true), (id, tutorial.Skippable));
        // The JSON gives no FrameAlpha, so the 1 is the default.
        Assert.Equal((StepFxType.NonTarget, 1f), (tutorial.StepList[0].StepFXType, tutorial.StepList[0].FrameAlpha));
    }

    [Fact]
    public void TheLastTutorialStepTellsTheServer()
    {
        HeroQuestData quest = new()
        {
            QuestCategory = (byte)QuestType.Main,
            QuestZParamID = Id("QM_Sporelings"),
            State = Shared.QuestState.Progress,
        };
        // The quest list has to be requested and answered before Quest.Init, so that the tutorial
        // finds its quest in progress.
        Quest.Req_HeroQuestList(null);
        Answer("ReqQuestList", ListOf(quest));
        Quest.Init();
        Tutorial.Read("""[{ "QuestID": "QM_Sporelings", "StepList": [{}, {}] }]""");
        Tutorial.InitTutorial(Id("QM_Sporelings"));
        Tutorial.StartTutorial();
        Tutorial.StepComplete(0);
        Assert.Equal(0, Count("ReqQuestTutorial"));

        // With two steps, index 1 is the last, so this one sends the request that step 0 did not.
        Tutorial.StepComplete(1);
        Answer("ReqQuestTutorial");
        Assert.Equal(0, Me.TutorialContainer.CurrTutorialQuestZParamID);
    }
}
