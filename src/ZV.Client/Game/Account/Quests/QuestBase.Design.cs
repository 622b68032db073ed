namespace ZV;

// What the design data says of the quest.
public abstract partial class QuestBase
{
    public QuestType GetQuestType() => _info.QuestType;

    public int GetQuestZParamID() => _info.QuestZParamID;

    public int GetNextQuestZParamID() => _info.NextQuestZParamID;

    public int GetPrevMainQuestZParamID() => _info.PrevMainQuestZParamID;

    public _ID_Npc GetStartNpcID() => _info.StartNpcID;

    public _ID_Talk GetStartTalkID() => _info.StartTalkID;

    public QuestAcceptType GetAcceptType() => _info.AcceptType;

    public QuestTargetType GetTargetType() => _info.TargetType;

    public int GetTargetZParamID() => _info.TargetZParamID;

    public int GetTargetValue() => _info.TargetValue;

    public _ID_Npc GetCompleteNpcID() => _info.CompleteNpcID;

    public _ID_Talk GetCompleteTalkID() => _info.CompleteTalkID;

    public string GetDescription() => _info.Desc;

    public string GetTitle() => _info.Title;

    public string GetQuestNum() => _info.QuestNum;

    public int GetRewardIndex() => _info.RewardIndex;

    public string GetTargetDesc() => _info.TargetDesc;

    public int GetOpenLevel() => _info.OpenLevel;

    public int GetOpenMaxLevel() => _info.OpenLevelMax;

    public int GetRecommandLevel() => _info.RecommandLv;

    public bool IsOpenBackCover() => _info.IsOpenBackCover;

    public bool ShowAutoAcceptBox() => _info.ShowAutoAcceptBox;

    public bool ShowAutoCount() => _info.ShowAutoCount;

    public int GetStartMapID() => _info.StartMapID;

    public int GetTargetMapID() => _info.TargetMapID;

    public int GetCompleteMapID() => _info.CompleteMapID;

    public int GetGroupID() => _info.GroupID;

    public ZParamData_Ziv.QuestGroupType GetGroupType() => _info.GroupType;

    public int GetIndex() => _info.Index;

    public QuestMoveType GetTargetMoveType() => _info.TargetMoveType;

    public int GetTargetOptionID() => _info.TargetOptionID;
}
