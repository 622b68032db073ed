/*
 * Adds to a unit what a talking character needs: its design row, its jobs, its realm and the way
 * it faced at first. SetNpcData has to run before the getters, since they read the row directly.
 * AddJob turns design rows into JobInfo entries, and IsEnabledJob decides for each of them, at the
 * time of asking, whether the player may use it. NpcManager reads the reach, the realm and the
 * first direction to choose a focus and to turn the character.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>A character that stands in the map, turns to the player and offers jobs and quests.</summary>
public sealed class Npc : Unit
{
    private readonly List<JobInfo> _jobInfoList = [];
    /// <summary>
    /// Null until SetNpcData has run, in spite of its type.
    /// </summary>
    private Data_Npc _npcData = null!;
    private Vector3 _originDirection = Constants.MODEL_FORWARD;
    /// <summary>
    /// Zero means that none was set, and getPosition then gives the unit's own place.
    /// </summary>
    private Vector3 _interactionPos;
    private string _npcTag = "";
    /// <summary>
    /// Worked out once in SetNpcData for the realm of that moment; a later change of realm does not
    /// alter it.
    /// </summary>
    private bool _isQuestNpc;
    private AllianceType _allianceType;

    public Npc(int handle)
        : base(handle, UnitType.Npc) => _meshRender = new UnitRender();

    /// <summary>
    /// Stays -1 until someone sets it.
    /// </summary>
    public int MapObjHandle { get; set; } = -1;

    /// <summary>
    /// Read anew each time, so IsInteractionNpc follows a change of realm at once.
    /// </summary>
    private static AllianceType PlayersRealm => Me.CurrentAlliance;

    public override void appear(UnitDescription desc, bool async, ModelLoadCompleteCallback? callback)
    {
        Name = desc.Name;
        base.appear(desc, async, callback);
        getRootObject().Name = $"Npc_{Name}";
    }

    /// <summary>Where it counts as standing, which for one behind a counter is not where its model is.</summary>
    public override Vector3 getPosition() => _interactionPos != Vector3.Zero ? _interactionPos : base.getPosition();

    public override bool IsForceHidden() => HasUnitVisibleKey(UnitVisibleKey.UnitTopRoot | UnitVisibleKey.Event_Action);

    public void SetNpcData(Data_Npc data)
    {
        _npcData = data;
        // Either end of a quest is enough: an NPC that only completes one counts as well.
        _isQuestNpc = Realms
            .QuestsOf(PlayersRealm)
            .Any(quest => quest.StartNpcID == data.ID || quest.CompleteNpcID == data.ID);
    }

    public Data_Npc GetNpcData() => _npcData;

    public _ID_Npc GetZParamID() => (_ID_Npc)_npcData.ID;

    public string GetName() => _npcData.Name;

    public _ID_Talk GetBaseTalkID() => (_ID_Talk)_npcData.BaseTalkID;

    public int GetLabelHeight() => _npcData.LabelHeight;

    public int GetCutsceneID() => _npcData.CutSceneID;

    public float GetInteractionRadius() => _npcData.InteractionRadius.Unscaled();

    public float GetInteractionStopRadius() => _npcData.InteractionStopRadius.Unscaled();

    public void setInteractionPos(Vector3 position) => _interactionPos = position;

    public bool IsImportantNpc() => _npcData.Important == 1;

    public bool IgnoreRotaion() => _npcData.IgnoreRotation == 1;

    /// <summary>A main or daily quest of the player's realm starts or ends here.</summary>
    public bool IsQuestNpc() => _isQuestNpc;

    /// <summary>
    /// None and All are open to everyone; any other value must be the player's own realm.
    /// </summary>
    public bool IsInteractionNpc() =>
        _allianceType is AllianceType.None or AllianceType.All || _allianceType == PlayersRealm;

    public string getNpcTag() => _npcTag;

    public void setNpcTag(string tag) => _npcTag = tag;

    public AllianceType GetAllianceType() => _allianceType;

    public void SetAlliance(AllianceType alliance) => _allianceType = alliance;

    public Vector3 GetOriginDirection() => _originDirection;

    /// <summary>
    /// Up crossed with forward: an NPC that faces (0, 0, 1) has its right at (1, 0, 0).
    /// </summary>
    public Vector3 GetOriginRight() => Vector3.Cross(Vector3.Up, _originDirection);

    public void SetOriginDirection(Vector3 direction)
    {
        // A direction without a level part has no heading to normalize, so the old one stays.
        // Otherwise only the heading counts: (3, 0, 4) is kept as (0.6, 0, 0.8).
        if (direction.Flat != Vector3.Zero)
            _originDirection = direction.Flat.Normalized;
    }

    public bool HasJob() => _jobInfoList.Count > 0;

    /// <summary>
    /// Asks every job again, so the answer can change as the hero gains levels or finishes quests.
    /// </summary>
    public bool HasEnabledJob() => _jobInfoList.Exists(IsEnabledJob);

    public List<JobInfo> GetJobInfoList() => _jobInfoList;

    public JobInfo? GetJobInfo(int index)
    {
        // A negative index, or one past the end, gives null and a log entry, not an exception.
        var job = _jobInfoList.ElementAtOrDefault(index);
        if (job is null)
            Logger.error("알 수 없는 Npc잡 index : {0}", index);
        return job;
    }

    public bool IsEnabledJob(JobInfo job)
    {
        // A job without a contents type (below 1) opens by the hero's level, and without a hero it
        // stays closed, as a comparison with null is false. With a contents type the gate decides
        // and CheckHeroLevel is not looked at.
        var open =
            (int)job.ContentsTypeId < 1
                ? MyHero?.getLevel() >= job.CheckHeroLevel
                : ContentsGate.IsOpen(job.ContentsTypeId, true);
        return open && Logic.Quest.IsCompletedMainQuest(job.CheckMainQuestZParamID);
    }

    /// <summary>
    /// An unknown ID is passed over without a log entry. The same ID added twice gives two entries.
    /// </summary>
    public void AddJob(_ID_NpcJob jobId)
    {
        if (Design.GetData_NpcJob(jobId) is not { } row)
            return;

        // Picks one of the two realms' quests when the job is added, so the entry keeps that quest
        // afterwards.
        var quest = Realms.Own(row.OpenQuestID_Verere, row.OpenQuestID_Zedezure);
        _jobInfoList.Add(
            new JobInfo
            {
                JobID = jobId,
                JobType = (JobType)row.Type,
                Name = Names.NpcJob(row.ID),
                Desc = row.Desc,
                Icon = row.Icon,
                CheckHeroLevel = row.OpenLevel,
                CheckMainQuestZParamID = Math.Max(quest, 0),
                StartTalkID = (_ID_Talk)row.StartTalkID,
                EndTalkID = (_ID_Talk)row.EndTalkID,
                DisableTalkID = (_ID_Talk)row.DisableTalkID,
                ShopBaseID = (_ID_ShopBase)row.ShopBaseID,
                ContentsTypeId = (ContentsType)row.ContentsTypeID,
                Closeup = row.Closeup != 0,
            }
        );
    }

    protected override string _getModelPath() => Constants.NPC_MODEL_PATH;

    protected override void _modelLoadCompleted(SceneObject? asset)
    {
        asset.OrNull()?.Name = ModelName;
        // The visible state is brought up to date only for a model that was really adopted.
        if (TryAdopt(asset, _isFieldUnit))
            UpdateVisibleState();
    }
}
