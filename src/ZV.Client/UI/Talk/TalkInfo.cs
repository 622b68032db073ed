/*
 * Gathers what a box needs for one line, from a talk row, from plain text or from two model names,
 * and works out its place in the chain on construction. For a model row or a pair of models it
 * also asks TalkBoxManager for the framing of both sides, so that table must be loaded before such
 * a line is made. Afterwards the state flags change as TalkBox opens and closes, and Open calls
 * PickLine for the text and voice.
 */
namespace ZV.UI;

/// <summary>
/// One line of dialogue as a box shows it: a row of the talk table, and where in its chain it stands.
/// </summary>
public sealed class TalkInfo
{
    public const int NoUnit = int.MaxValue;

    /// <summary>Stands for the player's hero, as a name, a portrait or a model.</summary>
    public const string MyHero = "MyHero";
    public const string MyHeroUltra = "MyHeroUltra";

    private const string CutSceneGroup = "CutSceneGroup";

    public TalkInfo(string desc, eTalkBoxType type, int unitIdx) => (Desc, BoxType, UnitIDX) = (desc, type, unitIdx);

    /// <summary>
    /// CutSceneName splits at a single slash: "a/b" gives file a and scene b, while a name with no
    /// slash, or with more than one, fills both.
    /// </summary>
    public TalkInfo(Data_Talk data, int unitIdx, SimpleQuestInfo? simpleInfo, _ID_Talk prevTalkId, bool isMute)
    {
        (TalkID, NextTalkID, PrevTalkID) = ((_ID_Talk)data.ID, (_ID_Talk)data.NextTalkID, prevTalkId);
        (BoxType, UnitIDX, SimpleInfo, IsMute) = ((eTalkBoxType)data.TalkBoxType, unitIdx, simpleInfo, isMute);
        (Desc, SoundName, BgPrefabPath) = (TextInfo.Talk.Desc.Of(data.ID), data.SoundName, data.BgPrefabPath);
        RandomLines =
        [
            (TextInfo.Talk.RandomDesc1.Of(data.ID), data.SoundName1),
            (TextInfo.Talk.RandomDesc2.Of(data.ID), data.SoundName2),
            (TextInfo.Talk.RandomDesc3.Of(data.ID), data.SoundName3),
            (TextInfo.Talk.RandomDesc4.Of(data.ID), data.SoundName4),
        ];
        Left = new(TextInfo.Talk.TalkerName.Of(data.ID), data.SpeakerName1, data.SpeakerActive1 == 1, data.ModelAni1);
        Right = new(TextInfo.Talk.TalkerName2.Of(data.ID), data.SpeakerName2, data.SpeakerActive2 == 1, data.ModelAni2);
        // Needs Left and Right to be set, as FrameModels replaces them with framed copies.
        if (BoxType == eTalkBoxType.Model)
            FrameModels("모델대화의 PrefabName을 TalkBoxModel.txt에서 찾을수 없다, {0}");

        (CutSceneFileName, CutSceneName) = data.CutSceneName.Split('/') is [var file, var scene]
            ? (file, scene)
            : (data.CutSceneName, data.CutSceneName);
        IsCutSceneGroup = _CheckCutSceneGroup(data);
        (IsStartTalk, IsLastTalk) = (prevTalkId == 0, data.NextTalkID == 0);
        // A box stays open for the next line only if the kinds match. A next row that does not
        // exist compares as null, which counts as different.
        NextBoxTypeIsNotSame = !IsLastTalk && Design.GetData_Talk(data.NextTalkID)?.TalkBoxType != data.TalkBoxType;
    }

    /// <summary>Two models facing each other, without a row or words.</summary>
    public TalkInfo(string speakerName1, string speakerName2)
        : this("", eTalkBoxType.Model, NoUnit)
    {
        (Left, Right) = (Idling(speakerName1), Idling(speakerName2));
        FrameModels("모델대화의 PrefabName을 데이타에서 찾을수 없다, {0}");
        IsStartTalk = IsLastTalk = true;

        // The asset name of any hero class is turned into MyHero, so the framing is looked up for
        // the player's current hero and the hero idle animation is used.
        static TalkSpeaker Idling(string model) =>
            model == MyHero || Logic.HeroClass.All.Exists(heroClass => heroClass.AssetName == model)
                ? new("", MyHero, true, Constants.HERO_TALK_IDLE_ANI_NAME)
                : new("", model, true, Constants.UNIT_IDLE_ANI_NAME);
    }

    public string Desc { get; }
    public string SoundName { get; } = "";

    /// <summary>What may be said in place of <see cref="Desc"/>.</summary>
    public IReadOnlyList<(string Text, string Sound)> RandomLines { get; } = [];
    public eTalkBoxType BoxType { get; }
    public _ID_Talk TalkID { get; }
    public _ID_Talk NextTalkID { get; }
    public _ID_Talk PrevTalkID { get; }
    public TalkSpeaker Left { get; private set; } = TalkSpeaker.Nobody;
    public TalkSpeaker Right { get; private set; } = TalkSpeaker.Nobody;
    public string CutSceneFileName { get; } = "";
    public string CutSceneName { get; } = "";
    public bool IsCutSceneGroup { get; }
    public string BgPrefabPath { get; } = "";
    public int UnitIDX { get; }
    public SimpleQuestInfo? SimpleInfo { get; }
    public bool IsStartTalk { get; }
    public bool IsLastTalk { get; }
    public bool NextBoxTypeIsNotSame { get; }
    public bool IsMute { get; }
    public bool IsOpening { get; set; }

    /// <summary>Closed on request, rather than by reaching its end.</summary>
    public bool IsForceClosed { get; set; }

    /// <summary>A quest box has shown its last line, and waits for the quest logic.</summary>
    public bool IsFinishedQuestTalk { get; set; }

    /// <summary>
    /// Each text stays paired with its sound. Empty texts drop out: a Desc and one filled random
    /// line give a pool of two. With no text at all, Desc is returned with its own sound.
    /// </summary>
    internal (string Text, string Sound) PickLine() =>
        RandomLines.Prepend((Text: Desc, Sound: SoundName)).Where(line => line.Text != "").ToList()
            is { Count: > 0 } lines
            ? lines.Random()
            : (Desc, SoundName);

    /// <summary>
    /// An empty result means that there is no speaker, or that the current hero's class was not
    /// found.
    /// </summary>
    private static string _GetModelName(string speakerName) =>
        speakerName == MyHero ? Logic.HeroClass.Of(Me.CurrentHeroID)?.AssetName ?? "" : speakerName;

    /// <summary>
    /// Wrong names are only logged. For a cut-scene box any name that is not empty gives true; for
    /// other boxes only the exact name CutSceneGroup does.
    /// </summary>
    private static bool _CheckCutSceneGroup(Data_Talk data)
    {
        var isCutScene = data.TalkBoxType == (int)eTalkBoxType.CutScene;
        if (isCutScene && data.CutSceneName == "")
            Logger.error("컷신 이름이 비었다, {0}", data.ID);
        else if (!isCutScene && data.CutSceneName is not ("" or CutSceneGroup))
            Logger.error("컷신그룹명에 잘못된 이름이 들어가있다, {0}", data.ID);
        return isCutScene ? data.CutSceneName != "" : data.CutSceneName == CutSceneGroup;
    }

    /// <summary>
    /// Pivot, field of view and X rotation depend on the model alone; only the Y turn depends on
    /// the side, RotationY_L for the left and RotationY_R for the right.
    /// </summary>
    private void FrameModels(string complaint)
    {
        Left = Framed(Left, data => data.RotationY_L);
        Right = Framed(Right, data => data.RotationY_R);

        TalkSpeaker Framed(TalkSpeaker speaker, Func<ModelTalkData, float> turn)
        {
            var key = _GetModelName(speaker.SpeakerName);
            if (TalkBoxManager.Instance.GetModelTalkData(key) is { } data)
                return speaker with
                {
                    ModelPivotY = data.PivotY,
                    ModelFOV = data.FOV,
                    ModelRotX = data.RotationX,
                    ModelRotY = turn(data),
                };
            // An empty key names no model, so nothing is logged. With or without the log, the
            // speaker is returned with its framing values unchanged.
            if (key != "")
                Logger.error(complaint, key);
            return speaker;
        }
    }
}
