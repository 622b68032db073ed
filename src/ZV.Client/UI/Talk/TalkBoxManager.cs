/*
 * Turns a talk id or a ready line into an open box and tracks the boxes until they close. OnCreate
 * loads one prefab per kind; Show reuses that box, except for bubbles, which are copied from it
 * and kept in a list of their own. Boxes advance by calling Show again with the next id, so a
 * chain runs through here line by line. lateUpdate drives the boxes' timers and then destroys the
 * bubbles that have closed. The places table gives each kind its depth and height.
 */
namespace ZV.UI;

/// <summary>Shows every line of dialogue: it owns one box of each kind, and any number of bubbles.</summary>
public sealed class TalkBoxManager : SingletonMB<TalkBoxManager>
{
    /// <summary>The share of a line's time during which a touch does not advance it.</summary>
    public const float FAST_SKIP_BLOCK_RATE = 0.05f;

    private const float VoiceFadeSeconds = 0.3f;

    // In the order in which they are closed.
    private static readonly OrderedDictionary<eTalkBoxType, (int Depth, float Y)> _places = new()
    {
        [eTalkBoxType.Quest] = (Constants.DEPTH_TALKBOX_QUEST, 0),
        [eTalkBoxType.MiniPortrait] = (Constants.DEPTH_TALKBOX_MINIPORTRAIT, -29),
        [eTalkBoxType.Portrait] = (Constants.DEPTH_TALKBOX_PORTRAIT, 0),
        [eTalkBoxType.Bubble] = (Constants.DEPTH_TALKBOX_BUBBLE_MAX, 0),
        [eTalkBoxType.CutScene] = (Constants.DEPTH_TALKBOX_CUTSCENE, 0),
        [eTalkBoxType.Model] = (Constants.DEPTH_TALKBOX_MODEL, 0),
        [eTalkBoxType.TutorialMiniPortrait] = (Constants.DEPTH_TALKBOX_TUTORIAL_MINIPORTRAIT, 0),
    };

    /// <summary>Goes on with the chain when a cut scene ends.</summary>
    public Action<bool>? ReserveNextTalkCallback;

    /// <summary>
    /// The Bubble entry serves as a template for copies; the others are the very boxes shown.
    /// </summary>
    private readonly Dictionary<eTalkBoxType, TalkBox> _prefabBoxTable = [];
    private readonly Dictionary<string, ModelTalkData> _modelTalkDataTable = [];

    [Runtime]
    private readonly List<TalkBox> _bubbleBoxList = [];

    /// <summary>
    /// Filled in OnCreate and unchanged afterwards, so it can be enumerated while its boxes move on
    /// to other lines.
    /// </summary>
    [Runtime]
    private readonly List<TalkBox> _updateList = [];
    private SoundHelper? _old_sound;

    public bool PauseAutoNextTalk { get; private set; }
    public bool IsHideBubble { get; private set; }

    /// <summary>
    /// An id of 0 is the normal end of a chain and returns null silently; an unknown id is logged.
    /// </summary>
    public TalkBox? Show(
        _ID_Talk id,
        int unitIdx,
        SimpleQuestInfo? questInfo = null,
        _ID_Talk prevTalkId = 0,
        bool isMute = false
    )
    {
        if (id == 0)
            return null;
        if (Design.GetData_Talk(id) is { } row)
            return Show(new TalkInfo(row, unitIdx, questInfo, prevTalkId, isMute));

        Logger.error("알 수 없는 _ID_Talk:{0}", id);
        return null;
    }

    /// <summary>Null for a bubble that its unit is showing already.</summary>
    public TalkBox? Show(TalkInfo info)
    {
        var isBubble = info.BoxType == eTalkBoxType.Bubble;
        if (!isBubble)
            Manager.Instance.CloseViewMode();
        Logic.RefreshUI.CloseOtherHeroMenu();

        if (
            isBubble
            && _bubbleBoxList.Find(bubble => bubble.IsBoxOpened && bubble.GetUnitHandle() == info.UnitIDX) is { } shown
        )
        {
            if (shown.GetTalkID() == info.TalkID)
                return null;

            // The closed bubble stays in the list until lateUpdate, and the new line gets a fresh
            // copy.
            shown.CloseImmediately();
        }

        var box = _CreateTalkBox(info.BoxType);
        box.Open(info);
        // A chain that stays in one open box replaces the callback at each line without running
        // it, so closing is reported once, with the last line.
        box.ClosedCallback = (_, closed) => Logic.NPC.TalkBoxClosedCallback(closed);
        return box;
    }

    public TalkBox? ShowSimpleBubble(string desc, int unitIdx) =>
        Show(new TalkInfo(desc, eTalkBoxType.Bubble, unitIdx));

    public void Close(eTalkBoxType type)
    {
        foreach (var box in BoxesOf(type).Where(box => box.IsBoxOpened))
        {
            box.SetForceClosed();
            box.Close();
        }
    }

    public void CloseImmediately(eTalkBoxType type, bool clearClosedCallback)
    {
        foreach (var box in BoxesOf(type))
        {
            // Dropped even from boxes that are closed already, and before closing, since closing
            // runs it.
            if (clearClosedCallback)
                box.ClosedCallback = null;
            if (!box.IsBoxOpened)
                continue;

            box.SetForceClosed();
            box.CloseImmediately();
        }
    }

    public void CloseImmediatelyAll(bool clearClosedCallback)
    {
        PauseAutoNextTalk = false;
        foreach (var type in _places.Keys)
            CloseImmediately(type, clearClosedCallback);
    }

    public void Pause() => PauseAutoNextTalk = true;

    public void Resume() => PauseAutoNextTalk = false;

    public void HideBubble() => IsHideBubble = true;

    public void ShowBubble() => IsHideBubble = false;

    /// <summary>
    /// A closed bubble still counts until lateUpdate has removed it.
    /// </summary>
    public bool IsBoxOpen(eTalkBoxType type) =>
        type == eTalkBoxType.Bubble
            ? _bubbleBoxList.Count > 0
            : _prefabBoxTable.GetValueOrDefault(type)?.IsBoxOpened == true;

    public bool IsBoxOpenExceptBubbleType()
    {
        // Asked in every frame.
        foreach (var (type, box) in _prefabBoxTable)
        {
            if (type is not (eTalkBoxType.Bubble or eTalkBoxType.TutorialMiniPortrait) && box.IsBoxOpened)
                return true;
        }
        return false;
    }

    public void ExecuteReservedNextTalk() => OneShot.Run(ref ReserveNextTalkCallback, false);

    public ModelTalkData? GetModelTalkData(string key) => _modelTalkDataTable.GetValueOrDefault(key);

    /// <summary>
    /// One voice is followed at a time: the previous one fades out as the next starts, placed at
    /// the rig, or at the origin without a rig.
    /// </summary>
    public void PlaySound(string soundName)
    {
        _old_sound.OrNull()?.stopFadeOut(VoiceFadeSeconds);
        var at = Rig?.Transform.Position ?? Vector3.Zero;
        _old_sound = SoundHelper.startSound(soundName, SceneObject, at.X, at.Y, at.Z, ignoreInCutScene: false);
    }

    public void lateUpdate(float elapsed_time)
    {
        // Indexed because a bubble's update may show another one, and adding to a list breaks a
        // foreach over it.
        for (var i = 0; i < _bubbleBoxList.Count; i++)
            _bubbleBoxList[i].lateUpdate(elapsed_time);
        foreach (var box in _updateList)
            box.lateUpdate(elapsed_time);

        // Goes backwards, as RemoveAt shifts the later entries down. It runs after the updates, so
        // bubbles closed in them go in the same pass.
        for (var i = _bubbleBoxList.Count - 1; i >= 0; i--)
        {
            if (_bubbleBoxList[i].IsBoxOpened)
                continue;

            _bubbleBoxList[i].SceneObject.Destroy();
            _bubbleBoxList.RemoveAt(i);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // A new kind needs a prefab named after it, such as UIPrefab_TalkBox_Quest, and an entry
        // in _places, which _CreateTalkBox indexes without a check.
        foreach (var type in Enum.GetValues<eTalkBoxType>())
        {
            var box = ResourceManager.Instance.Load<TalkBox>($"{Manager.UIPrefabPath}/UIPrefab_TalkBox_{type}")!;
            box.Transform.SetParent(Transform, keepWorldPose: false);
            box.SetShown(false);
            _prefabBoxTable[type] = box;
            if (box is TimedTalkBox)
                _updateList.Add(box);
        }
        ReadModelTalkData();
    }

    /// <summary>
    /// Bubbles come as a copy of the list, since a closing callback may show another bubble and
    /// change the list while it is walked.
    /// </summary>
    private List<TalkBox> BoxesOf(eTalkBoxType type) =>
        type == eTalkBoxType.Bubble ? [.. _bubbleBoxList] : [_prefabBoxTable[type]];

    private TalkBox _CreateTalkBox(eTalkBoxType type)
    {
        var box = _prefabBoxTable[type];
        if (type == eTalkBoxType.Bubble)
        {
            box = box.SceneObject.CopyAs<TalkBox>(Transform);
            _bubbleBoxList.Add(box);
        }

        box.Transform.LocalPosition = new(0, _places[type].Y, 0);
        box.SetShown(true);
        box.GetComponent<Panel>()?.Depth = _places[type].Depth;
        return box;
    }

    /// <summary>
    /// A null document leaves the table empty; a PrefabName listed twice keeps its last entry.
    /// </summary>
    private void ReadModelTalkData()
    {
        var document = ResourceManager.Instance.LoadJson<Dictionary<string, object>>(
            "GameData/TalkBoxData",
            "TalkBoxModel"
        );
        foreach (
            var model in (document?.GetValueOrDefault("Model") as object[] ?? []).OfType<Dictionary<string, object>>()
        )
        {
            _modelTalkDataTable[$"{model.GetValueOrDefault("PrefabName")}"] = new(
                Number("PivotY"),
                Number("FOV"),
                Number("RotationX"),
                Number("RotationY_L"),
                Number("RotationY_R")
            );

            float Number(string key) => Utility.ConvertToSingle(model.GetValueOrDefault(key));
        }
    }
}
