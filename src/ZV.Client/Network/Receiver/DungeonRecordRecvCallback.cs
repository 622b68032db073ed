using Shared;

namespace ZV.Network;

/// <summary>Who holds a dungeon's record.</summary>
public delegate void DungeonRecordRecvCallback(
    ErrorResult error_result,
    int dungeonZParamId,
    int heroType,
    string name,
    int level,
    int clearTime,
    int secondClassID
);
