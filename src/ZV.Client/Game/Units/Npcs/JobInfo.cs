using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>A service that an NPC offers.</summary>
public sealed class JobInfo
{
    public _ID_NpcJob JobID;
    public JobType JobType;
    public string Name = "";
    public string Desc = "";
    public string Icon = "";
    public int CheckHeroLevel;

    /// <summary>The main quest that opens it; 0 for none.</summary>
    public int CheckMainQuestZParamID;
    public _ID_Talk StartTalkID;
    public _ID_Talk EndTalkID;
    public _ID_Talk DisableTalkID;
    public _ID_ShopBase ShopBaseID;
    public ContentsType ContentsTypeId;
    public bool Closeup;
    public bool Working;
}
